using QoCore.Dc;

/// <summary>
/// Shows one of the five sets at the top of the gear page: large slots for what the page lists (drones or skills), small slots for the other kind.
/// </summary>
public sealed class GearUISets : Component
{
    const int SecondSet = 1;
    const string SetsHint = "5403011";

    public SceneObject m_DroneBar = null!, m_SkillBar = null!, m_MiniDroneBar = null!, m_MiniSkillBar = null!;

    /// <summary>Holds one <see cref="MainSetUpIndexItem"/> for each set.</summary>
    public SceneObject m_SetSlots = null!;

    /// <summary>Kept here because a guide takes the tab that it shows out of its row.</summary>
    List<MainSetUpIndexItem> m_Tabs = [];

    GearModel m_GearModel = null!;
    GearSetUp? m_SetupInfo;
    GearPage m_Page;

    /// <summary>
    /// Whether the items appear without an animation, because the page has just opened or an item was taken out. If so, newly unlocked slots begin
    /// their animation a little later.
    /// </summary>
    bool m_fromEnterUI;

    /// <summary>The only slot that has just got an item; -1 if any may have changed.</summary>
    int m_OnlyChangeIndex = -1;

    /// <summary>The set that is shown; null until the server has sent the sets.</summary>
    public GearSetUp? SetupInfo => m_SetupInfo;
    public int SetIndex => m_SetupInfo?.Index ?? 0;

    protected override void Awake()
    {
        m_GearModel = App.ModelManager.GetModel<GearModel>();
        m_Tabs = m_SetSlots.GetComponentsInChildren<MainSetUpIndexItem>(includeInactive: true);
        foreach (var (index, item) in m_Tabs.Index())
        {
            item.GetComponent<Button>()!.Click.Add(() => DealSetSelect(index));
            if (index == SecondSet) item.Object.GetOrAddComponent<WeakGuideFlag>().SetKey(SetsHint);
        }
    }

    public void Refresh(GearPage page, bool fromEnter, int onlyChangeIndex)
    {
        m_Page = page;
        m_GearModel.GetSetUpByIndex(set =>
        {
            if (!this.Alive() || set == null) return;
            m_SetupInfo = set;
            OnPageChange(m_Page, fromEnter, onlyChangeIndex);
        }, fromEnter || m_SetupInfo == null ? -1 : m_SetupInfo.Index);
    }

    public void OnPageChange(GearPage page, bool fromEnter, int onlyChangeIndex)
    {
        (m_Page, m_fromEnterUI, m_OnlyChangeIndex) = (page, fromEnter, onlyChangeIndex);
        bool drones = page == GearPage.Drone;
        m_DroneBar.SetActive(drones);
        m_MiniSkillBar.SetActive(drones);
        m_SkillBar.SetActive(!drones);
        m_MiniDroneBar.SetActive(!drones);
        UpdateData();
    }

    public void UpdateData()
    {
        if (m_SetupInfo is not { } set) return;
        UpdateSetUpSlots(set.Index);
        if (m_Page == GearPage.Drone)
        {
            UpdateBar(m_DroneBar, set.Drones, GearPage.Drone, isMini: false, m_GearModel.HasRoomForDrone(set));
            UpdateBar(m_MiniSkillBar, set.Props, GearPage.Skill, isMini: true);
            m_GearModel.RecordUnlockDrone();
        }
        else
        {
            UpdateBar(m_SkillBar, set.Props, GearPage.Skill, isMini: false, m_GearModel.HasRoomForSkill(set));
            UpdateBar(m_MiniDroneBar, set.Drones, GearPage.Drone, isMini: true);
            m_GearModel.RecordUnlockSkill();
        }
        App.EventManager.Fire("GearUI:SetTabChanged");
    }

    void UpdateSetUpSlots(int shown)
    {
        foreach (var (index, item) in m_Tabs.Index()) item.SetData(index, shown);
    }

    void UpdateBar(SceneObject bar, IReadOnlyList<IServerGearInfo?> gears, GearPage kind, bool isMini, bool hasRoom = false)
    {
        foreach (var (i, slot) in Slots(bar).Index())
        {
            slot.SetData(i, gears.ElementAtOrDefault(i), kind, hasRoom);
            if (m_OnlyChangeIndex == -1) slot.PlayShow(m_fromEnterUI);
            else if (i == m_OnlyChangeIndex && !isMini) slot.PlayTakeOn();
            if (isMini) continue;
            slot.PlayUnlock(m_fromEnterUI);
            if (kind == GearPage.Skill) slot.Object.GetOrAddComponent<GuideFlag>().SetKey($"SkillSetBar_{i + 1}");
        }
    }

    static List<GearUISetItem> Slots(SceneObject bar) => bar.GetComponentsInChildren<GearUISetItem>(includeInactive: true);

    void DealSetSelect(int index)
    {
        m_fromEnterUI = false;
        if (index == m_SetupInfo?.Index) return;
        m_GearModel.GetSetUpByIndex(set =>
        {
            if (!this.Alive() || set == null) return;
            (m_SetupInfo, m_OnlyChangeIndex) = (set, -1);
            UpdateData();
            App.DCModel.CreateDcData<GearUISetDCData>().set = set;
            App.DCModel.Send<GearUISetDCData>();
        }, index);
    }

    public void HightLightDroneItems(bool on, Transform above) => LightItems(m_DroneBar, on, above);

    public void HightLightSkillItems(bool on, Transform above) => LightItems(m_SkillBar, on, above);

    /// <summary>Lifts the slots of a bar above everything else while the player chooses one of them, or puts them back.</summary>
    void LightItems(SceneObject bar, bool on, Transform above)
    {
        bar.GetComponent<HorizontalLayout>()!.Enabled = !on;
        foreach (var slot in on ? Slots(bar) : m_Lifted)
        {
            slot.Transform.SetParent(on ? above : bar.Transform);
            slot.State = on ? GearItemState.Switch : GearItemState.Normal;
        }
        m_Lifted = on ? [.. above.Object.GetComponentsInChildren<GearUISetItem>()] : [];
    }

    List<GearUISetItem> m_Lifted = [];
}

/// <summary>The tab with the number of one of the five sets.</summary>
public sealed class MainSetUpIndexItem : Component
{
    static readonly Color s_dark = new(0.698f, 0.765f, 0.914f);

    public Label m_Label = null!;
    public SceneObject m_SelectedBar = null!;

    public int Index { get; private set; }

    public void SetData(int index, int currentIndex)
    {
        Index = index;
        m_Label.Text = (index + 1).ToString(System.Globalization.CultureInfo.InvariantCulture);
        m_Label.Color = index == currentIndex ? Color.White : s_dark;
        m_SelectedBar.SetActive(index == currentIndex);
        Object.GetOrAddComponent<GuideFlag>().SetKey($"Main_Gears_Suit_Index_{index + 1}");
    }
}
