using System.Globalization;
using Kx;

/// <summary>
/// The page on which a box is opened. Each tap takes out one thing. At the end all of them are shown together and fly to their places.
/// </summary>
public sealed class GetTreatureUI : BaseUI
{
    public const string TreasureBoxUrl = Assets.Root + "Prefabs/TreasureBox/{0}.prefab";

    static readonly string Coins = ItemIds.COIN.ToString(CultureInfo.InvariantCulture);
    const int Rare = 5, PositionLayer = 1, RarityLayer = 1;

    /// <summary>The layer of the page's animator that brings the lobby back to light. <see cref="GetUI"/> has the same animator.</summary>
    internal const int DarkLayer = 1;
    const float GridStep = 0.06f;

    /// <summary>
    /// Seconds until the first thing has risen out of the box, and seconds in which the box then fades. It's gone before the thing lands.
    /// </summary>
    const float Rises = 0.16f, BoxFades = 0.15f;

    /// <summary>Up to these numbers of things, the overview at the end shows them larger.</summary>
    const int Few = 4, Some = 9;
    const float OneScale = 2.3f, FewScale = 1.75f, SomeScale = 1.2f;

    /// <summary>The cell of a reward; each thing gets a copy of it.</summary>
    public GetItem m_ItemClass = null!;
    public UiRect m_BoxPlace = null!, m_ShowPos = null!, m_ShowContainer = null!;

    /// <summary>Holds the front of the open box, which is drawn over the thing that comes out of it.</summary>
    public CanvasGroup m_FrontPlace = null!;
    public QOButton m_ConfirmBtn = null!, m_Panel = null!;

    /// <summary>Tells how many things are still in the box.</summary>
    public Label m_CountLabel = null!;

    /// <summary>Tells what the next tap does.</summary>
    public Label m_Tap = null!;

    /// <summary>The name of the box, shown over it until it's opened.</summary>
    public Label m_BoxName = null!;
    public SceneObject m_Count = null!, m_Heading = null!;

    /// <summary>
    /// The light behind a thing, in the colour of its quality, and the count of things left, which shakes when a rare one comes next.
    /// </summary>
    public Animator m_BgAnimator = null!, m_CountAnimator = null!;
    public float m_PlayFlyTimeGap = 0.25f;

    readonly List<GetItem> m_Items = [];
    GetItemsData m_GetData = null!;
    List<Gain> m_gainList = [];
    SceneObject? m_Box, m_Front;
    GetItem? m_LastItem;
    int m_ItemDispatchCount, m_PlayGotCount;
    bool m_IsBoxOpening, m_IsBoxOpen, m_LastItemShowing;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        m_GetData = (GetItemsData)param[0]!;
        string box = App.GameConfigManager.GetConfigValue<TblRewardBox>(m_GetData.boxSid)?.boxIcon
            ?? m_GetData.boxSid.ToString(CultureInfo.InvariantCulture);
        m_Box = App.GameResManager.GetInstGameObject(string.Format(CultureInfo.InvariantCulture, TreasureBoxUrl, box));
        m_BoxPlace.Object.SetActive(true);
        m_FrontPlace.Object.SetActive(true);
        m_FrontPlace.Alpha = 1;
        if (m_Box != null)
        {
            m_Box.Transform.SetParent(m_BoxPlace, keepWorld: false);
            m_Box.GetComponent<QOAnimator>()!.OnEvent += OnBoxAnimationEvent;
        }
        m_gainList = WithoutCoinsOfDuplicates([.. m_GetData.gains.OrderBy(_ => Chance.Range(0, int.MaxValue))]);
        m_gainList.ForEach(GetItem.Expect);
        (m_ItemDispatchCount, m_PlayGotCount) = (0, 0);
        m_IsBoxOpening = m_IsBoxOpen = m_LastItemShowing = false;
        m_ItemClass.Object.SetActive(false);
        m_ConfirmBtn.Object.SetActive(false);
        m_Heading.SetActive(false);
        m_BoxName.Text = GameEnum.GetItemNameById(m_GetData.boxSid);
        m_BoxName.Object.GetComponent<CanvasGroup>()!.Alpha = 0;
        m_ConfirmBtn.Interactable = true;
        m_Panel.Object.SetActive(true);
        m_Tap.SetKey("ui_box_tap");
        m_Tap.Object.SetActive(true);
        ShowGoodAmount();
    }

    /// <summary>Leaves out the coins that the player gets for clothes which he has already, because they are shown with these clothes.</summary>
    static List<Gain> WithoutCoinsOfDuplicates(List<Gain> gains)
    {
        var assets = App.ModelManager.GetModel<UserAssetModel>();
        int coins = gains.Sum(gain => assets.CoinsInsteadOf(Id(gain), gain.count));
        if (gains.Find(gain => gain.id == Coins && gain.count == coins) is { } same) gains.Remove(same);
        return gains;
    }

    protected override Promise WillOpen(object?[] param)
    {
        App.EventManager.Fire("Mainui:TreasrueUIShow");
        m_BgAnimator.Play("TreatureBoxBGBox");
        m_CountAnimator.Play("Box", PositionLayer);
        return AwaitPlayAnimation("Open");
    }

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        App.EventManager.Fire("ShopUI:BuyAnimationOver");
        if (m_gainList.Count == 0)
        {
            App.ModelManager.GetModel<UserAssetModel>().TakeOutOfBox();
            DoClose();
        }
        else if (!m_IsBoxOpening) m_BoxName.Object.GetComponent<CanvasGroup>()!.FadeTo(1, BoxFades);   // only now, because the box fell past the name
    }

    protected override void OnClick(Button button)
    {
        if (button == m_Panel) OnPanelClick();
        else if (button == m_ConfirmBtn)
        {
            m_ConfirmBtn.Interactable = false;
            App.ModelManager.GetModel<UserAssetModel>().TakeOutOfBox();
            m_QoAnimator!.Play("Give");
            foreach (var (i, item) in m_Items.Index()) item.After(m_PlayFlyTimeGap * i, () => PlayGot(item));
        }
    }

    void OnPanelClick()
    {
        if (!m_IsBoxOpening)
        {
            m_IsBoxOpening = true;
            m_Tap.Object.SetActive(false);
            m_BoxName.Object.GetComponent<CanvasGroup>()!.FadeTo(0, BoxFades);
            App.AudioPlayer.PlaySound(FormattableString.Invariant($"store_box_{m_GetData.boxSid}.ogg"));
            if (m_Box?.GetComponent<QOAnimator>()?.Play("OpenFirst") ?? false) return;
        }
        if (m_LastItem is { } last && m_LastItemShowing)
        {
            OnItemAnimEvent(last);
            HideBox();
            last.GetComponent<QOAnimator>()!.Play($"Show{last.Quality}", 0, 1);
            return;
        }
        // A tap while the box opens takes out the first thing at once.
        m_IsBoxOpen = true;
        HideBox();
        m_LastItem?.Object.SetActive(false);
        if (m_ItemDispatchCount < m_gainList.Count) Reveal();
        else ShowAll();
    }

    void OnBoxAnimationEvent(string name)
    {
        if (name == "BeforeDispatch") m_CountAnimator.Play("TipDisappear", PositionLayer);
        if (name != "DispatchItem" || m_IsBoxOpen) return;
        m_IsBoxOpen = true;
        m_Front = m_Box!.Transform.Find("Picture/Front")!.Object;
        m_Front.Transform.SetParent(m_FrontPlace.Transform, keepWorld: true);
        this.After(Rises, () => m_FrontPlace.FadeTo(0, BoxFades));
        this.After(Rises + BoxFades, HideBox);
        Reveal();
    }

    void HideBox()
    {
        m_BoxPlace.Object.SetActive(false);
        m_FrontPlace.Object.SetActive(false);
    }

    void Reveal()
    {
        var item = SceneObject.Instantiate(m_ItemClass, m_ShowPos);
        item.Object.SetActive(true);
        item.SetData(m_gainList[m_ItemDispatchCount++], GetItemShowType.Shop);
        item.PlayParticle();
        m_Items.Add(m_LastItem = item);
        m_LastItemShowing = true;
        var animator = item.GetComponent<QOAnimator>()!;
        animator.OnEvent += _ => OnItemAnimEvent(item);
        animator.Play($"Show{item.Quality}");
        m_BgAnimator.Play($"TreatureBoxBGLv{item.Quality}");
        App.AudioPlayer.PlaySound(item.Quality >= Rare ? "store_item_rare.ogg" : "store_item_show.ogg");
        ShowGoodAmount();
        m_CountAnimator.Play(item.Quality >= Rare ? "RareWait" : "Normal", PositionLayer);
        if (m_ItemDispatchCount < m_gainList.Count)
            m_CountAnimator.Play(GameEnum.GetItemQuality(Id(m_gainList[m_ItemDispatchCount])) >= Rare ? "TreasureTipLv5" : "TreasureTip");
    }

    /// <summary>Called when a thing has come to rest. The count of things left, which is hidden while a rare thing moves, shows again.</summary>
    void OnItemAnimEvent(GetItem item)
    {
        if (item != m_LastItem || !m_LastItemShowing) return;
        m_LastItemShowing = false;
        m_Tap.SetKey("ui_box_next");
        m_Tap.Object.SetActive(true);
        if (item.Quality >= Rare) m_CountAnimator.Play("RareShow", PositionLayer);
    }

    void ShowGoodAmount()
    {
        int left = m_gainList.Count - m_ItemDispatchCount;
        m_CountLabel.SetKey(m_ItemDispatchCount == 0 ? "ui_box_inside" : "ui_box_left", left);
        m_Count.SetActive(left > 0);
    }

    void ShowAll()
    {
        LogUtil.Instance?.Log("ArrangeLayout", m_Items.Count);
        m_Panel.Object.SetActive(false);
        m_BgAnimator.Play("TreatureBoxBGItem");
        m_Heading.SetActive(true);
        m_QoAnimator!.Play("Result");
        m_LastItem = null;
        m_Items.Sort((a, b) => Place(a).CompareTo(Place(b)));
        foreach (var coins in m_Items.Where(item => item.ItemId == Coins).Skip(1).ToArray())
        {
            m_Items.Find(item => item.ItemId == Coins)!.AddCount(coins.Amount);
            m_Items.Remove(coins);
            SceneObject.Destroy(coins.Object);
        }
        var (scale, columns) = m_Items.Count switch
        {
            1 => (OneScale, 1),
            <= Few => (FewScale, (m_Items.Count + 1) / 2),
            <= Some => (SomeScale, 3),
            _ => (1, 4),
        };
        m_ShowContainer.LocalScale = new Vector3(scale);
        m_ShowContainer.Object.GetComponent<GridLayout>()!.Columns = columns;
        foreach (var (i, item) in m_Items.Index())
        {
            item.Transform.SetParent(m_ShowContainer, keepWorld: false);
            item.Object.SetActive(true);
            item.ShowSmallSize();
            item.RefreshIcon(new Gain(item.ItemId, item.Amount), GetItemIconSize.Large);   // large, because the whole cell is scaled down
            item.PreHide();
            item.After(GridStep * i, () =>
            {
                item.EnableAni();
                var animator = item.GetComponent<QOAnimator>()!;
                animator.Play("Wrap");
                animator.Play($"Wrap{item.Quality}", RarityLayer);
            });
        }
        this.After(GridStep * m_Items.Count + 0.2f, () =>
        {
            m_ConfirmBtn.Object.SetActive(true);
            m_QoAnimator.Play("ResultIn");
        });
    }

    /// <summary>
    /// The order in the overview: by kind, and new things first. The cell is asked, because for the model nothing is new any more once it was shown.
    /// </summary>
    static (int, bool) Place(GetItem item) => (GameEnum.GetItemTypeOrder(Id(item)), !item.IsFirstObtain);

    void PlayGot(GetItem item)
    {
        if (item == m_Items[^1]) m_QoAnimator!.Play("Clear", DarkLayer);
        var (id, amount) = item.GainCoin > 0 ? (ItemIds.COIN, item.GainCoin) : (Id(item), item.Amount);
        item.FlyOut(id, amount, () =>
        {
            if (++m_PlayGotCount == m_Items.Count) DoClose();
        });
    }

    static void DoClose() => App.GameUIManager.PopPage(UiNameDefine.Main.GetTreatureUI);

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    protected override void DidClose(object?[] param)
    {
        base.DidClose(param);
        foreach (var item in m_Items) SceneObject.Destroy(item.Object);
        m_Items.Clear();
        if (m_Box.Alive()) SceneObject.Destroy(m_Box);
        if (m_Front.Alive()) SceneObject.Destroy(m_Front);
        (m_Box, m_Front, m_LastItem) = (null, null, null);
        LetNextOpen();
    }

    /// <summary>A brawl that goes on after a restart may have covered the open box. The lobby then shows it again.</summary>
    public override void Dispose()
    {
        if (IsShow) LetNextOpen();
    }

    void LetNextOpen()
    {
        App.ModelManager.GetModel<UserAssetModel>().OpeingBoxSid = -1;
        if (m_GetData.scene == "store") App.EventManager.Fire("ShopUI:BuyAnimationOver");
        else GameUIHarvest.OpenNext();
        App.EventManager.Fire("Mainui:TreasrueUIHide");
    }

    static int Id(Gain gain) => int.Parse(gain.id, CultureInfo.InvariantCulture);

    static int Id(GetItem item) => int.Parse(item.ItemId, CultureInfo.InvariantCulture);
}
