/// <summary>A slot of a set on the gear page: locked, empty, or with a drone or a skill.</summary>
public sealed class GearUISetItem : Component
{
    public SceneObject m_Lock = null!;
    public Image m_Icon = null!;

    /// <summary>The symbol of a drone or a skill, shown while the slot is empty.</summary>
    public Image m_Sign = null!;

    /// <summary>The item's level. Its plate is hidden while the slot is empty.</summary>
    public Label? m_Level;

    /// <summary>A pulsing frame, shown while an item could go into this slot or replace the one in it. Small slots have none.</summary>
    public SceneObject? m_Offer;

    readonly GearCommonItem m_IconLevelSetter = new();
    GearPage m_Page;
    bool inLock, m_IsWanted;
    int m_UnlockLevel = 1;

    public int Index { get; private set; }
    public IServerGearInfo? Data { get; private set; }

    public GearItemState State
    {
        get;
        set
        {
            field = value;
            m_Offer?.SetActive(value == GearItemState.Switch && !inLock);
        }
    }

    static GearModel Model => App.ModelManager.GetModel<GearModel>();

    /// <summary>Whether an animation will unlock the slot. Small slots have none: they are unlocked at once.</summary>
    bool IsNew => m_Offer != null && (m_Page == GearPage.Skill ? Model.NewUnlockSkillSlot(Index) : Model.NewUnlockDroneSlot(Index));

    protected override void Awake()
    {
        m_IconLevelSetter.RegisterIconAndLevel(m_Icon, m_Level, GetComponent<Image>());
        GetComponent<Button>()?.Click.Add(GearClicked);
    }

    void GearClicked()
    {
        if (inLock) LevelUnlockTarget.ShowLockToast(m_UnlockLevel, atTop: true);
        else App.EventManager.Fire("GearUI:GearClicked", this);
    }

    /// <param name="isWanted">Whether the player has an item for the slot, if it's empty.</param>
    public void SetData(int index, IServerGearInfo? data, GearPage page, bool isWanted)
    {
        (Index, Data, m_Page, m_IsWanted) = (index, data, page, isWanted);
        bool skills = page == GearPage.Skill;
        inLock = index >= (skills ? Model.UnlockSkillSlotNum() : Model.UnlockDroneSlotNum());
        if (inLock) m_UnlockLevel = skills ? Model.GetSkillSlotUnlockLevel(index) : Model.GetDroneSlotUnlockLevel(index);
        if (!inLock && IsNew)
        {
            if (m_Lock.ActiveSelf) Show(false);   // the slot looks locked until the animation has unlocked it
            return;
        }
        m_Lock.SetActive(inLock);
        Show(!inLock && data != null);
        m_IconLevelSetter.SetData(inLock ? null : data);
    }

    void Show(bool gear)
    {
        m_IconLevelSetter.ShowPlace(gear);
        bool isFree = !gear && !m_Lock.ActiveSelf;
        m_Sign.Object.SetActive(isFree);
        m_Offer?.SetActive(isFree && m_IsWanted);
    }

    public void PlayShow(bool firstShow)
    {
        if (Data != null && !firstShow) GetComponent<Animator>()?.Play("Switch");
    }

    public void PlayTakeOn()
    {
        GetComponent<Animator>()?.Play("Open");
        App.AudioPlayer.PlaySound("game_equip.ogg");
    }

    public void PlayUnlock(bool firstShow)
    {
        if (inLock || !IsNew) return;
        m_Lock.SetActive(true);
        Show(false);
        this.After(firstShow ? 1 : 0.4f, () =>
        {
            App.AudioPlayer.PlaySound("game_unlock.ogg");
            GetComponent<QOAnimator>()!.PlayAndOnComplete("Unlock", () =>
            {
                m_Lock.SetActive(false);
                Show(Data != null);
                m_IconLevelSetter.SetData(Data);
            });
        });
    }
}
