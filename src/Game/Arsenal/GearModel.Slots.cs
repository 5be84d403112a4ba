/// <summary>The slots that the player's level unlocks, and the badges for new ones.</summary>
public partial class GearModel
{
    // The names of stored values. They aren't secrets.
    const string m_NewDroneSlotStr = "KypQgysyZhykPxw:Itndt3&GfS$tLZVr6";
    const string m_NewSkillSlotStr = "EylIudhtHmpzQcj:q%LRZAqNAzR5E6GD8";
    const string m_SetupRedotStr = "UimhaHzwtc:5e1f*R*EladU$Z#L";

    /// <summary>How many slots were unlocked at the login, or when the gear page showed them last.</summary>
    int m_UnlockDroneRecord, m_UnlockSkillRecord;

    static IDictionary<int, int> DroneSlots => ConfigConst.GetCommonConfig().droneUnlockOrder;
    static IDictionary<int, int> SkillSlots => ConfigConst.GetCommonConfig().skillUnlockOrder;

    int Level => m_UserInfo.ServerInfo.userLevel;

    public int UnlockDroneSlotNum() => Unlocked(DroneSlots);

    public int UnlockSkillSlotNum() => Unlocked(SkillSlots);

    int Unlocked(IDictionary<int, int> levelOfCount) =>
        levelOfCount.Where(s => s.Value <= Level).OrderByDescending(s => s.Value).FirstOrDefault().Key;

    /// <summary>The player's level that unlocks the slot; -1 if there is no such slot.</summary>
    public int GetDroneSlotUnlockLevel(int slotIndex) => LevelOf(DroneSlots, slotIndex);

    public int GetSkillSlotUnlockLevel(int slotIndex) => LevelOf(SkillSlots, slotIndex);

    static int LevelOf(IDictionary<int, int> levelOfCount, int slotIndex) =>
        slotIndex < 0 || slotIndex >= levelOfCount.Count ? -1 : levelOfCount.Values.Order().ElementAt(slotIndex);

    public bool NewUnlockDroneSlot(int index) => index < UnlockDroneSlotNum() && index >= m_UnlockDroneRecord;

    public bool NewUnlockSkillSlot(int index) => index < UnlockSkillSlotNum() && index >= m_UnlockSkillRecord;

    public void RecordUnlockDrone() => m_UnlockDroneRecord = UnlockDroneSlotNum();

    public void RecordUnlockSkill() => m_UnlockSkillRecord = UnlockSkillSlotNum();

    public void EnterDroneView() => UserStorage.SetInt(m_NewDroneSlotStr, UnlockDroneSlotNum());

    public void EnterSkillView() => UserStorage.SetInt(m_NewSkillSlotStr, UnlockSkillSlotNum());

    public void EnterSetupUI() => UserStorage.SetBool(m_SetupRedotStr, true);

    void CheckNewUnlockSlot()
    {
        if (UserStorage.GetInt(m_NewDroneSlotStr) < UnlockDroneSlotNum())
            App.EventManager.Fire("RedPoint:RedPointOnceOpen", RedPointConst.kGearDroneCell);
        if (UserStorage.GetInt(m_NewSkillSlotStr) < UnlockSkillSlotNum())
            App.EventManager.Fire("RedPoint:RedPointOnceOpen", RedPointConst.kGearSkillCell);
    }

    void CheckSetupRedot()
    {
        if (!UserStorage.GetBool(m_SetupRedotStr) && Level >= ConfigConst.GetCommonConfig().changeUnlockLevel)
            App.EventManager.Fire("RedPoint:RedPointOnceOpen", RedPointConst.kHomeSetup);
    }
}
