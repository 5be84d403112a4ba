using QoCore.Dc;

/// <summary>
/// The sets on the loadout page. A tap on a slot describes its item. The set that is shown is put into use when the player confirms the page.
/// </summary>
public sealed class MainSetUpCheckUI : Component
{
    public List<MainSetUpDrone> m_DroneSlots = [];
    public List<MainSetUpProp> m_SkillSlots = [];
    public List<MainSetUpIndexItem> m_SetSlots = [];
    public SceneObject m_Modal = null!, m_SkillFocusEffect = null!, m_DroneFocuseEffect = null!;
    public PropDetailUI m_Detail = null!;

    GearSetUp? m_SetupInfo;

    static GearModel Gear => App.ModelManager.GetModel<GearModel>();

    protected override void Start()
    {
        foreach (var button in GetComponentsInChildren<Button>(includeInactive: true)) button.Click.Add(() => OnItemClick(button));
    }

    protected override void OnEnable()
    {
        CloseDetail();
        Show(-1);
    }

    /// <summary>Shows a set; -1 means the one in use. If the server doesn't answer, the set that was shown stays.</summary>
    void Show(int index) => Gear.GetSetUpByIndex(set =>
    {
        if (!this.Alive() || set == null) return;
        m_SetupInfo = set;
        foreach (var (i, tab) in m_SetSlots.Index()) tab.SetData(i, set.Index);
        foreach (var (i, slot) in m_DroneSlots.Index()) slot.SetData(i, set.Drones.ElementAtOrDefault(i));
        foreach (var (i, slot) in m_SkillSlots.Index()) slot.SetData(i, set.Props.ElementAtOrDefault(i));
    }, index);

    void OnItemClick(Button button)
    {
        if (button.Object.Name is "Modal" or "CloseBtn") CloseDetail();
        else if (button.GetComponent<MainSetUpIndexItem>() is { } tab && tab.Index != m_SetupInfo?.Index) Show(tab.Index);
        else if (button.GetComponent<MainSetUpSlot>() is { Data: { } gear } slot) OpenDetail(gear, slot);
    }

    void OpenDetail(IServerGearInfo gear, MainSetUpSlot slot)
    {
        m_Modal.SetActive(true);
        m_Detail.Object.SetActive(true);
        m_Detail.SetData(gear, m_SetupInfo);
        m_Detail.GetComponent<Animator>()?.Play("Open");
        var focus = gear is ServerDroneInfo ? m_DroneFocuseEffect : m_SkillFocusEffect;
        focus.SetActive(true);
        focus.Transform.Position = slot.Transform.Position;
        focus.GetComponent<Image>()!.SetPicture(GearCommonItem.CellOf(GearCommonItem.Of(gear)!.Value.Level));
        focus.Transform.Find("Picture")!.Object.GetComponent<Image>()!.Sprite = slot.m_Icon.Sprite;
        focus.GetComponent<Animator>()?.Play("Start");
    }

    void CloseDetail()
    {
        foreach (var part in (SceneObject[])[m_Modal, m_Detail.Object, m_SkillFocusEffect, m_DroneFocuseEffect]) part.SetActive(false);
    }

    /// <summary>
    /// Offers to fill empty places, so that the player doesn't notice only in the fight that something is missing. If he accepts, he sees the filled
    /// set before he confirms the page again. If he declines, he is asked again when something else could go there.
    /// </summary>
    public void Confirm(Action confirmed)
    {
        if (m_SetupInfo is not { } set || !Gear.HasRoomForSkill(set) && !Gear.HasRoomForDrone(set) || Gear.IsLeftAsItIs(set))
        {
            confirmed();
            return;
        }
        var texts = App.LocalizeManager;
        MessageBoxUI.Show(new()
        {
            Message = texts.GetText(set.IsEmpty ? "setup_empty_set" : "setup_room_left", set.Index + 1), BtnYesText = texts.GetText("setup_pack"), BtnNoText = texts.GetText("setup_leave"),
            Callback = yes =>
            {
                if (yes)
                {
                    Gear.AutoSet(set.Index, onlyEmpty: true).Then(() =>
                    {
                        App.AudioPlayer.PlaySound("game_equip.ogg");
                        Show(set.Index);
                    });
                    return;
                }
                Gear.LeaveAsItIs(set);
                confirmed();
            },
            Unanswered = () => { },
        });
    }

    public void Save()
    {
        if (m_SetupInfo is not { } set) return;
        App.DCModel.CreateDcData<GearSetupSaveDCData>().set = set;
        App.DCModel.Send<GearSetupSaveDCData>();
        Gear.SaveDefaultSetId(set.Index);
    }
}
