using static DressModel;
using static MainUISubView;

/// <summary>
/// The wardrobe: groups and their tabs at the side, the chosen tab's items below the avatar, who wears at once what is clicked. A gun tab hands him that gun;
/// when the page closes he gets his own back.
/// </summary>
public sealed class DressUI : SidePageBase
{
    const string PageName = "MainUI_Dress";
    const float ItemInterval = 0.02f;

    /// <summary>The first of each; the others are copies.</summary>
    public DressUIClothGroupCell m_GroupCell = null!;
    public DressUIClothPartCell m_ClothPartCellTemplate = null!;
    public ScrollView m_ScrollClothPart = null!;
    public DressUIDetail m_ClothPartDetail = null!;

    RowPool<DressUIClothGroupCell> m_Groups = null!;
    RowPool<DressUIClothPartCell> m_Items = null!;
    (string Event, NoticeHandler Handler)[] m_Heard = [];
    bool m_ChangedAnyCloth;

    static DressModel Model => App.ModelManager.GetModel<DressModel>();

    ClothTabCellData? SelectedTab => Model.GroupDatas.SelectMany(group => group.ClothTabs).FirstOrDefault(tab => tab.GroupType == Model.SelectGroupTabType && tab.PartType == Model.SelectClothTabType);

    protected override void OnAwake()
    {
        m_Groups = new(m_GroupCell);
        m_Items = new(m_ClothPartCellTemplate);
        m_Heard = [("DressUI:OnBtnClothGroup", OnBtnClothGroup), ("DressUI:OnBtnClothTab", OnBtnClothTab), ("DressUI:OnBtnClothCell", OnBtnClothCell)];
    }

    public override void Pull()
    {
        base.Pull();
        foreach (var (name, handler) in m_Heard) App.EventManager.Add(name, handler);
        Model.RefreshClothGroupData();
        m_Groups.Clear();
        // Copied before they are filled, or the second would have the first one's tabs.
        var cells = Model.GroupDatas.ConvertAll(_ => m_Groups.Next());
        foreach (var (cell, group) in cells.Zip(Model.GroupDatas)) cell.RefreshView(group);
        RefreshItems();
        ShowDetail(Model.SelectClothPartData);
        App.DCModel.ChangeScene("dressup", "dressup_main", Model.DcOperationId);
    }

    public override void Push()
    {
        if (Model.CheckSwitchBackGunSkin())
        {
            Model.AfterDressUp();
            Tell(new(DressAction.ActionType.PutOn, ClothPartType.Weapon, Model.OriginDressData.GetClothPart((int)ClothPartType.Weapon)));
        }
        ReadCurrentClothTab();
        Model.SendClothChoose();
        if (m_ChangedAnyCloth) Model.SendSaveChooseDCData();
        m_ChangedAnyCloth = false;
        foreach (var (name, handler) in m_Heard) App.EventManager.Remove(name, handler);
        base.Push();
    }

    public override void OnPulled()
    {
        App.EventManager.Fire("MainUI:SideViewPulled", MainUIType.Dress, this);
        App.EventManager.Fire("Gb:GuideOpenPage", PageName);
    }

    public override void OnPushed()
    {
        Object.SetActive(false);
        App.EventManager.Fire("MainUI:SideViewPushed", MainUIType.Dress, this);
    }

    static void Tell(DressAction action) => App.EventManager.Fire("MainUI:BtnAlterCloth", action);

    void RefreshItems()
    {
        m_Items.Clear();
        foreach (var (i, cell) in (SelectedTab?.PartCells ?? []).Index())
        {
            var item = m_Items.Next();
            item.RefreshView(cell);
            item.SlideIn(i * ItemInterval);
        }
        m_ScrollClothPart.VerticalPosition = 1;
    }

    void ShowDetail(ClothPartCellData? data)
    {
        Model.SelectClothPartData = data;
        m_ClothPartDetail.Object.SetActive(data != null);
        if (data != null) m_ClothPartDetail.RefreshView(data);
    }

    /// <summary>What the player has looked at is no longer new.</summary>
    bool ReadCurrentClothTab()
    {
        if (SelectedTab is not { NewCount: > 0 } tab) return false;
        var ids = tab.PartCells.Where(cell => cell.clothInfo?.state == ServerClothInfo.State.New).Select(cell => cell.ServerId).ToList();
        foreach (var cell in tab.PartCells)
            if (cell.clothInfo != null) cell.clothInfo.state = ServerClothInfo.State.Read;
        tab.Refresh();
        Model.GroupDatas.ForEach(group => group.Refresh());
        Model.ReadNewClothPart(ids);
        RefreshGroups();
        return true;
    }

    void RefreshGroups()
    {
        foreach (var cell in m_Groups.Shown) cell.RefreshView(cell.Data);
    }

    void OnBtnClothGroup(object?[] args)
    {
        var cell = (DressUIClothGroupCell)args[0]!;
        cell.Data.IsExpand = !cell.Data.IsExpand;
        cell.RefreshView(cell.Data);
        Model.LocalStorage.SetGroupTabState((int)cell.Data.Type, cell.Data.IsExpand ? 1 : 0);
        Model.SaveLocalStorage();
    }

    void OnBtnClothTab(object?[] args)
    {
        var tab = ((DressUIClothTabCell)args[0]!).Data;
        if (tab == SelectedTab) return;
        ReadCurrentClothTab();
        (Model.SelectGroupTabType, Model.SelectClothTabType) = (tab.GroupType, tab.PartType);
        Model.SaveLocalStorage();
        Model.RefreshClothGroupData();
        RefreshGroups();
        RefreshItems();
        var worn = tab.PartCells.Find(cell => cell.isOn);
        ShowDetail(worn);
        if (worn?.clothPartConf is not { type: ClothPartType.Weapon } skin || worn.ServerId == Model.OriginDressData.GetClothPart((int)ClothPartType.Weapon)) return;
        Model.PutOnClothPart(skin);
        Changed(new(DressAction.ActionType.PutOn, ClothPartType.Weapon, worn.ServerId));
    }

    void Changed(DressAction action)
    {
        Model.AfterDressUp();
        Tell(action);
        m_ChangedAnyCloth = true;
    }

    /// <summary>The cell has changed its own mark already.</summary>
    void OnBtnClothCell(object?[] args)
    {
        var cell = ((DressUIClothPartCell)args[0]!).Data;
        if (ReadCurrentClothTab())
            foreach (var item in m_Items.Shown) item.RefreshView(item.Data);
        if (cell.clothInfo == null) App.GameUIManager.ShowToast(App.LocalizeManager.GetText("cloth_ui_part_locked"));
        else if (cell.clothPartConf is { } part)
        {
            if (cell.isOn) Model.PutOnClothPart(part);
            else Model.TakeOffClothPart(part);
            Changed(new(cell.isOn ? DressAction.ActionType.PutOn : DressAction.ActionType.TakeOff, part.type, cell.ServerId));
        }
        else
        {
            bool wears = Model.OriginDressData.SetId == cell.ServerId;
            if (wears) Model.OriginDressData.TakeOffClothSet();
            else Model.OriginDressData.PutOnClothSet(cell.ServerId);
            Changed(new(wears ? DressAction.ActionType.TakeOff : DressAction.ActionType.PutOn, ClothPartType.Set, cell.ServerId));
        }
        ShowDetail(cell.isOn ? cell : null);
        Model.SendClickClothPartDCData();
    }
}
