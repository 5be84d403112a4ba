using QoCore.Dc;
using static MainUISubView;

public enum GearPage { Drone = 0, Skill = 1 }

/// <summary>Switch: the thing takes part in an exchange that waits for the player's choice.</summary>
public enum GearItemState { Normal = 0, Switch = 1 }

/// <summary>
/// The lobby's gear page: owned drones or skills, and above them the sets that carry them into a fight. See GearUI.Edits.cs for changing a
/// set.
/// </summary>
public sealed partial class GearUI : SidePageBase
{
    const string PageName = "MainUI_Gear";

    public List<GearUIPageTab> m_GearUIPageTabs = [];
    public SceneObject m_ResBar = null!, m_DroneNaviTab = null!, m_SetTabObj = null!;

    /// <summary>While there is only one set, instead of the tabs.</summary>
    public SceneObject m_OnlySet = null!;

    GearUIList m_GearUIList = null!;
    GearModel m_GearModel = null!;

    /// <summary>Which of the two it shows; kept while the page is away.</summary>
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

    /// <summary>The set that was looked at last is the one that fights, unless there is nothing in it.</summary>
    public override void OnPushed()
    {
        bool leadsHome = Object.GetComponentInParent<MainUISubView>() is { CurrentViewType: MainUIType.Gear };   // else the next page is there already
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

    /// <param name="changed">The only slot that changed; -1 all.</param>
    /// <param name="isStill">The filled slots don't move, because only an empty one is new.</param>
    void RefreshSets(int changed, bool isStill = false)
    {
        m_GearUISets.Refresh(CurrentGearPage, fromEnter: isStill, changed);
        RefreshList();
    }
}
