using System.Globalization;
using static DressModel;

/// <summary>
/// The panel about the selected item, which the avatar wears in a mirror. It tells where to get the item and what it brings, and describes it on a
/// second page. While the info button is held, it explains what the gained experience is for.
/// </summary>
public sealed class DressUIDetail : ADataViewer<ClothPartCellData>
{
    const float HeightTime = 0.12f, WellRim = 14, Rim = 28, WayGap = 4;

    public Label m_TxtName = null!, m_TxtDesc = null!, m_TxtExpReward = null!, m_TxtInfo = null!, m_TxtObtain = null!,
        m_TxtNoObtain = null!, m_TxtNotFirstRewardCount = null!;
    public SceneObject m_ObtainWays = null!, m_NotFirstReward = null!, m_ObjInfo = null!;
    public Image m_IconNotFirstRewardRes = null!, m_FoundIcon = null!;
    public DressMirror m_Mirror = null!;
    public UiRect m_Well = null!;
    public PagedView m_PageView = null!;
    public List<UiRect> m_Pages = [];
    public QOButton m_BtnInfo = null!;
    public Animator m_Animator = null!;

    /// <summary>The first way to get the item; the others are copies of this cell.</summary>
    public ObtainWayCell m_WayCell = null!;

    RowPool<ObtainWayCell>? m_Ways;
    Tween? m_Stretch;

    /// <summary>The panel's height with both pages, and the height of the dots below them.</summary>
    float m_FullHeight, m_DotsHeight;

    /// <summary>The height of the area that lists the ways to get the item, if there is only one.</summary>
    float m_WellHeight;

    protected override void Awake() => (m_FullHeight, m_DotsHeight, m_WellHeight) = (Rect.Height, m_PageView.Rect.OffsetMin.Y, m_Well.Height);

    protected override void OnEnable()
    {
        this.Hear(m_BtnInfo, OnBtnInfo);
        this.Hear("MainUI:ShopViewInfoChange", _ =>
        {
            if (App.ModelManager.GetModel<DressModel>().SelectClothPartData is { clothInfo: null } wish) ShowWays(wish);
        });
    }

    /// <summary>Shows an item. Null shows the avatar as he is, and invites the player to try something on.</summary>
    public void Show(ClothPartCellData? data)
    {
        bool wasOpen = Object.ActiveSelf;
        Object.SetActive(true);
        if (!wasOpen) PlayOpen();
        else if (data == null) PlayClose();
        else PlaySwitchItem();
        m_BtnInfo.Object.SetActive(data != null);
        if (data == null) Invite();
        else RefreshView(data);
        if (!wasOpen) m_Stretch?.Kill(complete: true);
    }

    void Invite()
    {
        m_TxtName.SetKey("cloth_ui_try");
        m_TxtDesc.SetKey("cloth_ui_try_how");
        m_TxtInfo.Text = "";
        m_Mirror.Show(null);
        ShowWordsAndMore(hasFind: false, hasPay: false);
    }

    public void PlayOpen() => m_Animator.Play("Open");

    public void PlayClose() => m_Animator.Play("Close");

    public void PlaySwitchItem() => m_Animator.Play("SwitchItem");

    public void PlayChangeToInfo() => m_Animator.Play("ChangeToInfo");

    public void PlayChangeToPage() => m_Animator.Play("ChangeToPage");

    public override void RefreshView(ClothPartCellData data)
    {
        var texts = App.LocalizeManager;
        m_TxtName.Text = texts.GetText($"name_{data.ServerId}");
        m_TxtDesc.Text = texts.GetText($"dscpt_{data.ServerId}");
        bool isOwned = data.clothInfo != null;
        m_Mirror.Show(data);
        var gift = isOwned && MayLackGift(data) ? [] : data.Conf.contentFirst ?? [];
        bool hasFind = ShowFind(gift.Where(entry => GameEnum.IsEquipExpItem(Id(entry.Key))).ToList(), isOwned);
        bool hasPay = isOwned ? ShowPay(data) : ShowWays(data);
        ShowWordsAndMore(hasFind, hasPay);
    }

    void ShowWordsAndMore(bool hasFind, bool hasPay)
    {
        SetPage0Enable(hasFind || hasPay);
        Fit(hasFind, hasFind || hasPay);
        ShowInfo(false);
        m_PageView.ShowPage(0, atOnce: true);
    }

    /// <summary>Makes the panel as high as its content. Only its lower edge moves.</summary>
    void Fit(bool hasFind, bool hasBothPages)
    {
        foreach (var content in new[] { m_PageView.Rect, m_ObjInfo.Rect })
            content.OffsetMin = content.OffsetMin with { Y = hasBothPages ? m_DotsHeight : Rim };
        float around = Rect.Height - m_PageView.Rect.Height, words = MathF.Max(m_TxtDesc.PreferredHeight, m_TxtInfo.PreferredHeight);
        float full = m_FullHeight + m_Well.Height - m_WellHeight;
        float height = hasFind ? full : hasBothPages ? full - m_TxtExpReward.Rect.Height : around + words + 2 * WellRim;
        m_Stretch?.Kill();
        m_Stretch = Tween.Value(() => Rect.Height, now => Rect.OffsetMin = Rect.OffsetMin with { Y = Rect.OffsetMax.Y - now }, height, HeightTime);
    }

    /// <summary>Shows the experience that comes with the first copy of the item. For an owner the text is in the past tense.</summary>
    bool ShowFind(List<KeyValuePair<string, string>> found, bool isOwned)
    {
        var texts = App.LocalizeManager;
        string tense = isOwned ? "_owned" : "";
        string name = found.Count == 1 ? texts.GetText(App.GameConfigManager.GetConfigValue<TblEquipExp>(found[0].Key)!.name) : "";
        m_TxtExpReward.Object.SetActive(found.Count > 0);
        if (found.Count > 0)
        {
            m_TxtExpReward.Text = found.Count == 1 ? texts.GetText("cloth_ui_exp1" + tense, name, found[0].Value)
                : texts.GetText("cloth_ui_exp2" + tense, found[0].Value);
            m_FoundIcon.SetPicture(GameEnum.GetItemIconPathS(Id(found[0].Key)));
        }
        m_TxtInfo.Text = found.Count switch
        {
            0 => texts.GetText("cloth_ui_exp5"),
            1 => texts.GetText("cloth_ui_exp3", name),
            _ => texts.GetText("cloth_ui_exp4"),
        };
        return found.Count > 0;
    }

    /// <summary>Shows what the player gets for each further copy of the item, or that there is none to be found.</summary>
    bool ShowPay(ClothPartCellData data)
    {
        var again = (data.Conf.content ?? []).FirstOrDefault(entry => !GameEnum.IsEquipExpItem(Id(entry.Key)) && Id(entry.Value) > 0);
        bool hasPay = again.Key != null, comesAgain = hasPay && ComesAgain(data.ServerId);
        m_Well.SetHeight(m_WellHeight);
        m_ObtainWays.SetActive(false);
        m_TxtNoObtain.Object.SetActive(hasPay && !comesAgain);
        m_NotFirstReward.SetActive(comesAgain);
        m_TxtObtain.Object.SetActive(hasPay);
        if (!hasPay) return false;
        m_TxtObtain.SetKey(comesAgain ? "cloth_ui_obtain2" : "ui_yours");
        m_TxtNoObtain.SetKey("cloth_ui_only_one");
        m_IconNotFirstRewardRes.SetPicture($"{Assets.Root}Textures/Common/icon_{again.Key}.png");
        m_TxtNotFirstRewardCount.Text = "+" + again.Value;
        return true;
    }

    /// <summary>Whether the owner can find the item again. Only boxes have things that he owns already.</summary>
    static bool ComesAgain(int item) => App.GameConfigManager.GetConfigObjList<TblRewardBox>().Any(box => box.content.ContainsKey(item));

    /// <summary>
    /// Whether the player may have got the item without its gift: a piece with its outfit, or an outfit because he had all its pieces.
    /// </summary>
    static bool MayLackGift(ClothPartCellData item) => item.clothSetConf != null || App.GameConfigManager.GetConfigObjList<TblClothSet>().Any(set =>
        set.partList.Contains(item.ServerId.ToString(CultureInfo.InvariantCulture)) && App.GameDataManager.GetInfo<ClothListInfo>().GetClothPart(set.serverId) != null);

    bool ShowWays(ClothPartCellData data)
    {
        App.ModelManager.GetModel<Kx.Shop.ShopModel>().RenewShelves();   // otherwise yesterday's goods would close all ways
        var ways = App.ModelManager.GetModel<ItemObtainWayModel>().GetWaysByItemSid(data.ServerId);
        m_NotFirstReward.SetActive(false);
        m_ObtainWays.SetActive(ways != null);
        m_TxtNoObtain.Object.SetActive(ways == null);
        m_TxtNoObtain.Text = HowToEarn(data);
        m_TxtObtain.Object.SetActive(true);
        m_TxtObtain.SetKey("cloth_ui_obtain1");
        (m_Ways ??= new(m_WayCell)).Clear();
        var kinds = (ways ?? []).GroupBy(way => way.wayType).ToArray();
        foreach (var kind in kinds)
        {
            var cell = m_Ways.Next();
            cell.ItemSid = data.ServerId;
            cell.RefreshView([.. kind]);
        }
        m_Well.SetHeight(m_WellHeight + Math.Max(0, kinds.Length - 1) * (m_WayCell.Rect.Height + WayGap));
        return true;
    }

    /// <summary>Tells how to get an item that no shop sells: with a level of a gun or of the season.</summary>
    static string HowToEarn(ClothPartCellData data)
    {
        var (texts, tables) = (App.LocalizeManager, App.GameConfigManager);
        string id = data.ServerId.ToString(CultureInfo.InvariantCulture);
        if (tables.GetConfigObjList<TblWeaponLevel>().FirstOrDefault(level => level.clothPartId == id) is { } gun)
            return texts.GetText("cloth_ui_way_gun", GameEnum.GetItemNameById(Id(gun.weaponId)), gun.level);
        if (tables.GetConfigObjList<TblPrestigeLevel>().FirstOrDefault(step => step.firstlevelReward?.ContainsKey(id) == true) is { } step)
            return texts.GetText("cloth_ui_way_season", SeasonPage.NameOf(step));
        return texts.GetText("cloth_ui_no_way");
    }

    /// <summary>Shows or hides the first page, which tells what the item brings and how to get it. The second page describes the item.</summary>
    public void SetPage0Enable(bool en)
    {
        int first = en ? 0 : 1;
        if (m_PageView.PageCount == m_Pages.Count - first) return;
        m_PageView.RemoveAllPages();
        foreach (var page in m_Pages.Skip(first)) m_PageView.AddPage(page);
        m_PageView.Bar!.Object.SetActive(en);
    }

    void OnBtnInfo(QOButton button, QOButton.PointerState state)
    {
        if (state == QOButton.PointerState.PointerDown)
        {
            ShowInfo(true);
            PlayChangeToInfo();
        }
        else if (state is QOButton.PointerState.PointerUp or QOButton.PointerState.PointerClick)
        {
            ShowInfo(false);
            PlayChangeToPage();
        }
    }

    void ShowInfo(bool shows)
    {
        m_ObjInfo.SetActive(shows);
        m_PageView.Object.SetActive(!shows);
    }

    static int Id(string id) => int.Parse(id, CultureInfo.InvariantCulture);
}
