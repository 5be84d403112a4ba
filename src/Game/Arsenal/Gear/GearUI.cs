using QoCore.Dc;
using static MainUISubView;

public enum GearPage { Drone = 0, Skill = 1 }

/// <summary>Switch marks the new item and the slots that it can take, while the player chooses one of these slots.</summary>
public enum GearItemState { Normal = 0, Switch = 1 }

/// <summary>
/// The lobby's gear page: the player's drones or skills, and above them the sets that he takes into fights. GearUI.Edits.cs changes the sets.
/// </summary>
public sealed partial class GearUI : SidePageBase
{
    const string PageName = "MainUI_Gear";

    public List<GearUIPageTab> m_GearUIPageTabs = [];
    public SceneObject m_ResBar = null!, m_DroneNaviTab = null!, m_SetTabObj = null!;

    /// <summary>The heading instead of the sets' tabs, while the player has only one set.</summary>
    public SceneObject m_OnlySet = null!;

    GearUIList m_GearUIList = null!;
    GearModel m_GearModel = null!;

    /// <summary>Whether the page shows drones or skills. Kept while the page is closed.</summary>
    public static GearPage CurrentGearPage { get; set; } = GearPage.Skill;

    static UserInfo User => App.GameDataManager.GetInfo<UserInfo>();

    protected override void OnAwake()
    {
        m_GearModel = App.ModelManager.GetModel<GearModel>();
        m_GearUIList = GetComponent<GearUIList>()!;
        m_GearUISets = GetComponent<GearUISets>()!;
        m_GearUISetSwitch = GetComponent<GearUISetSwitch>()!;
        m_AutoBtn.Click.Add(OnAutoClick);
        GetComponent<MainBgPointer>()!.ClickAction += () => HideTip([]);
    }

    public override void Pull()
    {
        Object.SetActive(true);
        base.Pull();
        App.DCModel.CreateAndSend<GearUIShowDCData>();
        App.EventManager.Fire("MainUI:ToggleOut", "GearUI");
        InitTab();
        m_GearUISets.Refresh(CurrentGearPage, true, -1);
        m_Hearing.Hear("GearUI:GearClicked", OnGearClick);
        foreach (string other in new[] { "GearUI:ListDrage", "GearUI:DroneTabSelected", "GearUI:TipClicked", "GearUI:SetTabChanged" })
            m_Hearing.Hear(other, HideTip);
        m_Hearing.Hear("GearUI:RemoveClick", OnRemoveClick);
        m_Hearing.Hear("GearUI:AddClick", OnAddClick);
        m_Hearing.Hear("Gear:SellSuccess", OnSold);
        m_Hearing.Hear("Gear:SellFail", OnSold);
        m_Hearing.Hear("Gear:Upgrade", OnUpgrade);
        bool hasSets = User.ServerInfo.userLevel >= ConfigConst.GetCommonConfig().setUnlockLevel;
        m_SetTabObj.SetActive(hasSets);
        m_OnlySet.SetActive(!hasSets);
    }

    public override void Push()
    {
        base.Push();
        m_OperateTip.Object.SetActive(false);
        App.EventManager.Fire("MainUI:ToggleIn", "GearUI");
        if (m_GearUISets.SetupInfo is { } set)
        {
            App.DCModel.CreateDcData<GearUIExitCData>().set = set;
            App.DCModel.Send<GearUIExitCData>();
        }
        LeavePage();
    }

    void LeavePage()
    {
        if (CurrentGearPage == GearPage.Drone) m_GearModel.LeaveDroneView();
    }

    public override void OnPulled()
    {
        App.EventManager.Fire("Gb:GuideOpenPage", PageName);
        App.EventManager.Fire("MainUI:SideViewPulled", MainUIType.Gear, this);
    }

    /// <summary>Called when the page has closed. Puts the set that it showed last into use, unless the set is empty.</summary>
    public override void OnPushed()
    {
        bool leadsHome = Object.GetComponentInParent<MainUISubView>() is { CurrentViewType: MainUIType.Gear };   // false if another side page follows
        Object.SetActive(false);
        int inUse = User.ServerInfo.equipSetId;
        if (m_GearUISets.SetupInfo is { IsEmpty: true } empty)
        {
            if (m_GearModel.OwnsAny)
                App.GameUIManager.ShowToast(App.LocalizeManager.GetText(empty.Index == inUse ? "gear_own_set_empty" : "gear_set_empty", empty.Index + 1, inUse + 1),
                    atTop: !leadsHome);
        }
        else if (m_GearUISets.SetupInfo is { } set && set.Index != inUse) m_GearModel.SaveDefaultSetId(set.Index);
        App.EventManager.Fire("MainUI:SideViewPushed", MainUIType.Gear, this);
    }

    public void InitTab()
    {
        foreach (var tab in m_GearUIPageTabs) tab.RegisterClickCall(OnTabClick);
        ShowPage();
        m_GearUIList.UpdatePage(CurrentGearPage, BattlePropSubType.None, false);
        if (CurrentGearPage == GearPage.Drone)
            m_DroneNaviTab.GetComponent<GearUIDroneNavi>()!.OnTabSelected(m_GearUIList.DroneSubType);
        m_GearUIPageTabs.First(tab => tab.PageType == CurrentGearPage).Seen();
    }

    public void OnTabClick(GearPage type)
    {
        m_OperateTip.Object.SetActive(false);
        if (type != CurrentGearPage) LeavePage();
        CurrentGearPage = type;
        ShowPage();
        m_GearUIList.UpdatePage(type, BattlePropSubType.None, false);
        m_GearUISets.OnPageChange(type, false, -1);
    }

    void ShowPage()
    {
        foreach (var tab in m_GearUIPageTabs) tab.SetSelected(tab.PageType == CurrentGearPage);
        m_ResBar.SetActive(CurrentGearPage == GearPage.Skill);
        m_DroneNaviTab.SetActive(CurrentGearPage == GearPage.Drone);
    }

    void HideTip(object?[] args) => m_OperateTip.Object.SetActive(false);

    void OnSold(object?[] args)
    {
        HideTip(args);
        RefreshList();
    }

    void OnUpgrade(object?[] args)
    {
        HideTip(args);
        RefreshSets(-1);
    }

    void RefreshList() => m_GearUIList.UpdatePage(CurrentGearPage, BattlePropSubType.None, true);

    /// <param name="changed">The only slot that has a new item; -1 if any may have one.</param>
    /// <param name="isStill">Whether the filled slots don't move, because an item was only taken out of the set.</param>
    void RefreshSets(int changed, bool isStill = false)
    {
        m_GearUISets.Refresh(CurrentGearPage, fromEnter: isStill, changed);
        RefreshList();
    }
}
