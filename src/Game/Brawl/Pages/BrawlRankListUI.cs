using System.Globalization;

/// <summary>The brawl's ranking. Rows flip in one after another; later ones come on top and push the others down.</summary>
public sealed class BrawlRankListUI : Component
{
    const float GAP = 8, AboveAll = 1000, ScrollTime = 0.1f;

    /// <summary>The first row; the others are its copies.</summary>
    public SceneObject m_ItemClass = null!;
    public UiRect m_Container = null!;

    readonly List<SceneObject> m_ItemPool = [];
    List<SceneObject> m_Items = [];
    List<BrawlRank>? m_Ranks;

    float RowStep => RowHeight + GAP;

    float RowHeight => ((UiRect)m_ItemClass.Transform).Height;

    protected override void OnEnable()
    {
        m_ItemClass.SetActive(false);
        foreach (var row in m_ItemPool) row.SetActive(false);
    }

    public void Expand(List<BrawlRank> list)
    {
        m_Ranks = [.. list];
        if (m_ItemPool.Count == 0) m_ItemPool.Add(m_ItemClass);
        while (m_ItemPool.Count < Math.Max(list.Count, App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo.memberMax))
            m_ItemPool.Add(SceneObject.Instantiate(m_ItemClass, m_Container));
        m_Items = m_ItemPool[..list.Count];
        for (int i = 0; i < m_ItemPool.Count; i++)
        {
            m_ItemPool[i].SetActive(i < list.Count);
            if (i < list.Count) Place(m_ItemPool[i], i);
        }
        ShowItems(list);
    }

    void ShowItems(List<BrawlRank> list)
    {
        for (int i = 0; i < list.Count; i++)
        {
            Row(m_Items[i]).SetData(list[i], delayRefresh: false);
            Row(m_Items[i]).Flip(i);
        }
    }

    /// <summary>One more row, on top.</summary>
    public void RefreshListAgain(List<BrawlRank> list)
    {
        if (m_Ranks == null || m_Ranks.Count == list.Count) return;
        m_Ranks = [.. list];
        AddOneItem();
        for (int i = 0; i < m_Items.Count; i++)
        {
            Row(m_Items[i]).SetData(m_Ranks[i], delayRefresh: true);
            if (i > 0) Row(m_Items[i]).MoveStep(i);
        }
        Row(m_Items[0]).FlipDelay(0.3f, isLast: true);
        Place(m_Items[0], 0);
        App.AudioPlayer.PlaySound("brawl_rank_list.ogg");
    }

    void AddOneItem()
    {
        if (m_ItemPool.Find(row => !row.ActiveSelf) is not { } added) return;
        added.SetActive(true);
        ((UiRect)added.Transform).AnchoredPosition = new(0, AboveAll);
        m_Items.Insert(0, added);
    }

    public float HeightOf(int amount) => GAP + RowStep * amount;

    public void InitListSize(int amount) => m_Container.SizeDelta = m_Container.SizeDelta with { Y = HeightOf(amount) };

    /// <summary>Back to its top.</summary>
    public void Contract() => GetComponent<ScrollRectDrag>()!.TweenPosition(default, m_Container.Object, ScrollTime);

    static BrawlRankItem Row(SceneObject row) => row.GetComponent<BrawlRankItem>()!;

    void Place(SceneObject row, int index) => ((UiRect)row.Transform).AnchoredPosition = new(0, RowHeight / 2 - RowStep * (index + 1));
}

public sealed class BrawlRankItem : Component
{
    const int FirstGun = 1001001;
    const float BetweenRows = 0.05f, Gap = 8;

    public Label m_Label = null!, m_Kill = null!;
    public Image m_Avatar = null!, m_Weapon = null!, m_bg = null!;
    public Sprite? m_OtherBg, m_SelfBg;

    /// <summary>The champion's.</summary>
    public SceneObject m_FirstBg = null!;

    BrawlRank m_Data = null!;

    Animator Moves => GetComponent<Animator>()!;

    /// <param name="delayRefresh">Drawn later, when the row flips in.</param>
    public void SetData(BrawlRank data, bool delayRefresh)
    {
        m_Data = data;
        if (delayRefresh) return;
        bool isSelf = data.uid == App.ModelManager.GetModel<PlatUserModel>().Uid, isFirst = !isSelf && data.rank == 1;
        m_FirstBg.SetActive(isFirst);
        m_bg.Object.SetActive(!isFirst);
        m_bg.Sprite = isSelf ? m_SelfBg : m_OtherBg;
        m_Label.Text = $"{data.rank.ToString(CultureInfo.InvariantCulture)}. {data.name}";
        m_Avatar.SetHead(data.avatar);
        m_Weapon.SetPicture(GunPicture(data.weaponId, data.skin), nativeSize: true);
        m_Kill.Text = data.winCnt.ToString(CultureInfo.InvariantCulture);
    }

    /// <param name="skin">Its look; 0 when nobody knows.</param>
    public static string GunPicture(int weaponId, int skin)
    {
        int shown = skin != 0 ? skin : weaponId != 0 ? weaponId : FirstGun;
        return $"{Assets.Root}Textures/BattleResultUI/CJ_wuqi_{shown.ToString(CultureInfo.InvariantCulture)}.png";
    }

    void Hide()
    {
        GetComponent<ItemLabelConverge>()!.Disable();
        Moves.Enabled = false;
        Object.GetOrAddComponent<CanvasGroup>().Alpha = 0;
    }

    public void Flip(int index)
    {
        Hide();
        this.After(index * BetweenRows, DoFilp);
    }

    void DoFilp()
    {
        GetComponent<ItemLabelConverge>()!.Disable();
        Moves.Enabled = true;
        Moves.Play("Flip");
        this.After(1, ConvergeLabels);
    }

    void ConvergeLabels()
    {
        Moves.Enabled = false;
        GetComponent<ItemLabelConverge>()!.Enable();
    }

    public void FlipDelay(float time, bool isLast)
    {
        if (isLast) Hide();
        this.After(time, DoFilpDelay);
    }

    void DoFilpDelay()
    {
        SetData(m_Data, delayRefresh: false);
        DoFilp();
    }

    public void MoveStep(int index)
    {
        var rect = (UiRect)Transform;
        rect.AnchorTo(rect.AnchoredPosition with { Y = rect.Height / 2 - (rect.Height + Gap) * (index + 1) }, 0.3f).SetEase(Ease.OutSine);
    }
}
