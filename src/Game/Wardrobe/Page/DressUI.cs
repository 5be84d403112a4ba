using static DressModel;
using static MainUISubView;

/// <summary>
/// The wardrobe page: groups and their tabs at the side, and the selected tab's items below the avatar. He puts on at once what the player taps. The
/// tab of a gun gives him this gun until the page closes.
/// </summary>
public sealed partial class DressUI : SidePageBase
{
    const string PageName = "MainUI_Dress";

    public ScrollView m_ScrollGroup = null!, m_ScrollClothPart = null!;
    public DressUIClothGroupTree m_GroupTree = null!;

    /// <summary>The background of the groups. It's activated after them, so that it has their height in the same frame.</summary>
    public SceneObject m_BackOfKinds = null!;

    /// <summary>The first item; the others are its copies.</summary>
    public DressUIClothPartCell m_ClothPartCellTemplate = null!;

    /// <summary>Sparks that fly from the avatar when he has put something on.</summary>
    public SceneObject m_Sparks = null!;

    /// <summary>The background of the items.</summary>
    public UiRect m_Panel = null!;

    /// <summary>An empty place. Copies of it fill up the rows of items.</summary>
    public Image m_Place = null!;
    public DressUIDetail m_ClothPartDetail = null!;
    public IntervalAnimationConfig m_TabCellSeqConfig = new(), m_PartCellSeqConfig = new(), m_PartCellChangeSeqConfig = new();

    RowPool<DressUIClothPartCell> m_Items = null!;
    RowPool<Image> m_Places = null!;
    bool m_ChangedAnyCloth;

    static DressModel Model => App.ModelManager.GetModel<DressModel>();

    ClothTabCellData? SelectedTab => Model.GroupDatas.SelectMany(group => group.ClothTabs)
        .FirstOrDefault(tab => tab.GroupType == Model.SelectGroupTabType && tab.PartType == Model.SelectClothTabType);

    DressUIClothGroupCell SelectedGroup =>
        m_GroupTree.Groups.FirstOrDefault(cell => cell.Data.Type == Model.SelectGroupTabType) ?? m_GroupTree.Groups.First();

    protected override void OnAwake() => (m_Items, m_Places) = (new(m_ClothPartCellTemplate), new(m_Place));

    public override void Pull()
    {
        base.Pull();
        m_Hearing.Hear("DressUI:OnBtnClothGroup", OnBtnClothGroup);
        m_Hearing.Hear("DressUI:OnBtnClothTab", OnBtnClothTab);
        m_Hearing.Hear("DressUI:OnBtnClothCell", OnBtnClothCell);
        m_Hearing.Hear("DressUI:ClothSeen", _ => ReadShownItems());
        var newest = Model.GoToNewest();
        Model.RefreshClothGroupData();
        if (newest != null) Model.SelectClothPartData = newest;
        if (SelectedTab is { GroupType: GroupType.Gun } gun && App.GameConfigExt.GetWeaponConfByClothSubType(gun.PartType) is { } shown)
            Model.TakeInHand(int.Parse(shown.serverId, System.Globalization.CultureInfo.InvariantCulture));
        if (Model.SelectClothPartData is { isOn: false } other)   // the selected item isn't worn, so the worn one must not look selected
            foreach (var cell in SelectedTab?.PartCells ?? []) cell.isOn = cell == other && other.clothInfo == null;
        m_GroupTree.RefreshView(Model.GroupDatas);
        m_GroupTree.Expand();
        foreach (var group in m_GroupTree.Groups) group.DefaultExpand();
        m_BackOfKinds.SetActive(true);
        PlayTabScrollSlideIn();
        RefreshClothPartScroll();
        PlayClothPartScrollSlideIn(isChange: false);
        if (newest is { isOn: false }) m_Items.Shown.First(cell => cell.Data == newest).m_TryMe.SetActive(true);
        m_ClothPartDetail.Object.SetActive(false);
        m_ClothPartDetail.Show(Model.SelectClothPartData);
        App.DCModel.ChangeScene("dressup", "dressup_main", Model.DcOperationId);
    }

    public override void Push()
    {
        Model.TakeBackOwnGun();
        ReadCurrentClothTab();
        Model.SendClothChoose();
        if (m_ChangedAnyCloth) Model.SendSaveChooseDCData();
        m_ChangedAnyCloth = false;
        base.Push();
    }

    public override void OnPulled()
    {
        App.EventManager.Fire("MainUI:SideViewPulled", MainUIType.Dress, this);
        App.EventManager.Fire("Gb:GuideOpenPage", PageName);
    }

    public override void OnPushed()
    {
        m_BackOfKinds.SetActive(false);
        m_Sparks.SetActive(false);
        Object.SetActive(false);
        App.EventManager.Fire("MainUI:SideViewPushed", MainUIType.Dress, this);
    }

    static void Tell(DressAction action) => App.EventManager.Fire("MainUI:BtnAlterCloth", action);

    /// <summary>Marks the selected tab's items as seen. Returns whether any of them was new.</summary>
    bool ReadCurrentClothTab() => Read(SelectedTab?.PartCells ?? []);

    /// <summary>Marks all that the avatar wears as seen, because a set also puts on parts of other tabs.</summary>
    void ReadWornClothes() => Read(Model.GroupDatas.Where(group => group.Type != GroupType.Gun).SelectMany(group => group.ClothTabs)
        .SelectMany(tab => tab.PartCells).Where(cell => Model.OriginDressData.PartSids.Contains(cell.ServerId)));

    bool Read(IEnumerable<ClothPartCellData> seen)
    {
        var cells = seen.Where(cell => cell.clothInfo?.state == ServerClothInfo.State.New).ToArray();
        if (cells.Length == 0) return false;
        foreach (var cell in cells) cell.clothInfo!.state = ServerClothInfo.State.Read;
        foreach (var group in Model.GroupDatas)
        {
            group.ClothTabs.ForEach(tab => tab.Refresh());
            group.Refresh();
        }
        Model.ReadNewClothPart([.. cells.Select(cell => cell.ServerId)]);
        RefreshGroups();
        return true;
    }

    /// <summary>Called when the player taps any item: all items of the tab lose their badges together, and so does the tab.</summary>
    void ReadShownItems()
    {
        if (!ReadCurrentClothTab()) return;
        foreach (var item in m_Items.Shown) item.RefreshView(item.Data);
    }

    void RefreshGroups()
    {
        foreach (var group in m_GroupTree.Groups)
        {
            group.RefreshNewCount();
            group.RefreshBtnState();
            foreach (var tab in group.Tabs) tab.RefreshView(tab.Data);
        }
    }

    void OnBtnClothGroup(object?[] args)
    {
        var group = (DressUIClothGroupCell)args[0]!;
        group.Data.IsExpand = !group.Data.IsExpand;
        if (group.Data.IsExpand)
        {
            FocusOn(group.Rect);
            group.Expand(ClearFocus);
        }
        else
        {
            ClearFocus();
            group.Collapse();
        }
        group.RefreshNewCount();
        group.RefreshBtnState();
        Model.LocalStorage.SetGroupTabState((int)group.Data.Type, group.Data.IsExpand ? 1 : 0);
        Model.SaveLocalStorage();
    }

    /// <summary>Selects a tab. If it's a gun's tab, the avatar takes this gun.</summary>
    void OnBtnClothTab(object?[] args)
    {
        var tab = ((DressUIClothTabCell)args[0]!).Data;
        if (tab == SelectedTab) return;
        App.GameUIManager.HideToast();   // the toast is about an item that disappears now
        ReadCurrentClothTab();
        (Model.SelectGroupTabType, Model.SelectClothTabType) = (tab.GroupType, tab.PartType);
        Model.SaveLocalStorage();
        Model.RefreshClothGroupData();
        RefreshGroups();
        ShowWhole(((DressUIClothTabCell)args[0]!).Rect);
        RefreshClothPartScroll();
        PlayClothPartScrollSlideIn(isChange: true);
        var worn = tab.PartCells.Find(cell => cell.isOn);
        Select(worn);
        if (worn?.clothPartConf is not { type: ClothPartType.Weapon } skin
            || worn.ServerId == Model.OriginDressData.GetClothPart((int)ClothPartType.Weapon))
            return;
        Model.PutOnClothPart(skin);
        Changed(new(DressAction.ActionType.PutOn, ClothPartType.Weapon, worn.ServerId));
    }

    void Select(ClothPartCellData? data)
    {
        Model.SelectClothPartData = data;
        m_ClothPartDetail.Show(data);
    }

    void Changed(DressAction action)
    {
        App.AudioPlayer.PlaySound("game_dress.ogg");
        Model.AfterDressUp();
        Tell(action);
        m_ChangedAnyCloth = true;
    }

    /// <summary>Called when a cell was tapped and has already changed its own selection.</summary>
    void OnBtnClothCell(object?[] args)
    {
        var cell = ((DressUIClothPartCell)args[0]!).Data;
        App.GameUIManager.HideToast();
        ReadShownItems();
        if (cell.clothInfo == null) Say("cloth_ui_part_locked");
        else Changed(cell.clothPartConf is { } part ? Wear(part, cell.isOn) : WearSet(cell.ServerId, cell.isOn));
        m_Sparks.SetActive(false);
        m_Sparks.SetActive(cell is { isOn: true, clothInfo: not null });
        ReadWornClothes();
        Select(cell.isOn ? cell : null);
        Model.SendClickClothPartDCData();
    }

    /// <summary>Shows a toast at the foot of the items, where the player has just tapped.</summary>
    public void Say(string key, params object[] args) => App.GameUIManager.ShowToast(App.LocalizeManager.GetText(key, args), atFootOf: m_Panel);

    /// <summary>
    /// Puts a part on or takes it off. If the part belongs to the set that is worn, it isn't put on again, because that would take off the rest of
    /// the set.
    /// </summary>
    DressAction Wear(TblClothPart part, bool on)
    {
        int set = Model.OriginDressData.SetId, id = int.Parse(part.serverId, System.Globalization.CultureInfo.InvariantCulture);
        if (!on) Model.TakeOffClothPart(part);
        else if (!Model.OriginDressData.SetParts.ContainsValue(id)) Model.PutOnClothPart(part);
        if (set != Model.OriginDressData.SetId) Say("cloth_ui_set_off", GameEnum.GetItemNameById(set));
        return new(on ? DressAction.ActionType.PutOn : DressAction.ActionType.TakeOff, part.type, id);
    }

    static DressAction WearSet(int set, bool on)
    {
        if (on) Model.OriginDressData.PutOnClothSet(set);
        else Model.OriginDressData.TakeOffClothSet();
        return new(on ? DressAction.ActionType.PutOn : DressAction.ActionType.TakeOff, ClothPartType.Set, set);
    }
}
