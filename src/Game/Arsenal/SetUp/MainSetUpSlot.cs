/// <summary>A place of the set that is looked at: locked, empty, or with what the player takes into the fight.</summary>
public abstract class MainSetUpSlot : Component
{
    public Image m_Icon = null!, m_Lock = null!, m_Sign = null!;

    /// <summary>Null while it's empty or locked.</summary>
    public IServerGearInfo? Data { get; private set; }

    public bool IsEmpty { get; private set; }

    protected static GearModel Gear => App.ModelManager.GetModel<GearModel>();

    protected void Show(IServerGearInfo? record, bool isLocked)
    {
        Data = isLocked ? null : record;
        IsEmpty = !isLocked && record == null;
        GearCommonItem.ShowPlace(this, Data != null);
        m_Lock.Object.SetActive(isLocked);
        m_Icon.Object.SetActive(Data != null);
        m_Sign.Object.SetActive(IsEmpty);
        if (GearCommonItem.Of(Data) is { } gear) m_Icon.SetPicture(gear.Icon);
    }
}

public sealed class MainSetUpDrone : MainSetUpSlot
{
    public void SetData(int index, ServerDroneInfo? record) => Show(record, index >= Gear.UnlockDroneSlotNum());
}

public sealed class MainSetUpProp : MainSetUpSlot
{
    public void SetData(int index, ServerPropInfo? record) => Show(record, index >= Gear.UnlockSkillSlotNum());
}
