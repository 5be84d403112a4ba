/// <summary>A slot of the set on the loadout page: locked, empty, or with a drone or a skill.</summary>
public abstract class MainSetUpSlot : Component
{
    public Image m_Icon = null!, m_Lock = null!, m_Sign = null!;
    public Label m_Level = null!;

    /// <summary>The text below the slot: the item's name, "Empty", or the player's level that unlocks the slot.</summary>
    public Label m_Says = null!;

    static readonly Color s_Nothing = Color.Parse("#C9C2F5");

    const float Small = 0.6f, ArriveTime = 0.22f;

    readonly GearCommonItem m_Look = new();

    /// <summary>The item in the slot; null if the slot is empty or locked.</summary>
    public IServerGearInfo? Data { get; private set; }

    protected static GearModel Gear => App.ModelManager.GetModel<GearModel>();

    protected override void Awake() => m_Look.RegisterIconAndLevel(m_Icon, m_Level);

    /// <param name="opensAt">The player's level that unlocks the slot.</param>
    protected void Show(IServerGearInfo? record, bool isLocked, int opensAt)
    {
        Data = isLocked ? null : record;
        m_Icon.Object.SetActive(Data != null);
        m_Level.Object.SetActive(Data != null);
        m_Lock.Object.SetActive(isLocked);
        m_Sign.Object.SetActive(!isLocked && record == null);
        m_Look.SetData(Data);
        m_Icon.Transform.LocalScale = new(Small, Small, 1);
        m_Icon.Transform.ScaleTo(Vector3.One, ArriveTime).SetEase(Ease.OutBack);
        GetComponent<Button>()!.Interactable = Data != null;
        m_Says.Color = Data == null ? s_Nothing : Color.White;
        if (GearCommonItem.Of(Data) is { } gear) m_Says.SetKey(FormattableString.Invariant($"name_{gear.Id}"));
        else if (isLocked) m_Says.SetKey("ui_lobby_season_opens", opensAt);
        else m_Says.SetKey("setup_empty_place");
    }
}

public sealed class MainSetUpDrone : MainSetUpSlot
{
    public void SetData(int index, ServerDroneInfo? record) => Show(record, index >= Gear.UnlockDroneSlotNum(), Gear.GetDroneSlotUnlockLevel(index));
}

public sealed class MainSetUpProp : MainSetUpSlot
{
    public void SetData(int index, ServerPropInfo? record) => Show(record, index >= Gear.UnlockSkillSlotNum(), Gear.GetSkillSlotUnlockLevel(index));
}
