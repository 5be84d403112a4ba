/// <summary>Fetches the sets from the server and tells what they hold.</summary>
public partial class GearModel
{
    /// <summary>The sets by index; null after a request for them has failed.</summary>
    Dictionary<int, GearSetUp>? m_SetUpMap = [];

    /// <summary>What the player had when the sets were read. The server fills the sets that he has never used with the best of it.</summary>
    HashSet<(int Id, int Level)> m_GearOfSets = [];

    IEnumerable<(int Id, int Level)> OwnGear => [.. OwnDrones.Select(d => (d.droneId, d.droneLevel)), .. OwnSkills.Select(s => (s.propId, s.propLevel))];

    /// <summary>Whether the sets must be fetched again.</summary>
    bool AreSetsOld => m_UserInfo.SetUpChanged || !m_GearOfSets.SetEquals(OwnGear);

    /// <param name="index">-1 means the set in use.</param>
    public void GetSetUpByIndex(Action<GearSetUp?> callBack, int index)
    {
        if (index == -1) index = m_UserInfo.ServerInfo.equipSetId;
        if (!m_UserInfo.WeaponPropChanged && !AreSetsOld && SetOf(index) is { } known) callBack(known);
        else RequestSetUps(() => callBack(m_SetUpMap!.GetValueOrDefault(index)), () => callBack(null));
    }

    public void RequestSetUps(Action callBack, Action? failCallback) => App.GameHttpManager.GetSetUp().Then(
        _ =>
        {
            SetUpsTold();
            callBack();
        },
        _ =>
        {
            m_SetUpMap = null;
            failCallback?.Invoke();
        });

    void SetUpsTold()
    {
        m_UserInfo.SetUpChanged = false;
        DealAllSetUpInfo();
        m_AllDronesInfoDirty = m_AllPropsInfoDirty = true;   // the lists tell which set holds an item, so they are out of date
    }

    void DealAllSetUpInfo()
    {
        m_GearOfSets = [.. OwnGear];
        var sets = App.GameDataManager.GetInfo<EquipSetInfo>().ServerInfo;
        m_SetUpMap = Enumerable.Range(0, SETUP_SLOT_NUM).ToDictionary(i => i, i => new GearSetUp
        {
            Index = i,
            Drones = sets?.droneSets?.GetValueOrDefault(i) ?? [.. new ServerDroneInfo?[DRONE_SLOT_NUM]],
            Props = sets?.propSets?.GetValueOrDefault(i) ?? [.. new ServerPropInfo?[SKILL_SLOT_NUM]],
        });
    }

    /// <summary>Reads the set that was just changed. The server has put it into use, so its items are in the user's record.</summary>
    void UpdateSetupByIndex()
    {
        var user = m_UserInfo.ServerInfo;
        (m_SetUpMap ??= [])[user.equipSetId] = new()
        {
            Index = user.equipSetId, Drones = [.. user.droneList ?? []], Props = [.. user.propSidList ?? []],
        };
    }

    /// <summary>Puts the set into use. If the player has never used it before, the server fills it now, so the sets are read again.</summary>
    public void SaveDefaultSetId(int index) => App.GameHttpManager.SetDefaultSetUpId(index).Then(_ => SetUpsTold());

    public bool IsSetFull(int index, IServerGearInfo data) => SetOf(index) is { } set && data switch
    {
        ServerDroneInfo => set.Drones.Count(d => d != null) >= UnlockDroneSlotNum(),
        ServerPropInfo => set.Props.Count(p => p != null) >= UnlockSkillSlotNum(),
        _ => false,
    };

    public bool CanGearTakeOn(GearInfo data, int setUpIndex)
    {
        if (SetOf(setUpIndex) is not { } set) return false;
        return data.data is ServerDroneInfo drone
            ? set.Drones.Count(d => d?.droneLevelId == drone.droneLevelId) < (m_DroneListInfo.GetOne(drone.droneLevelId)?.droneCount ?? 0)
            : data.data is ServerPropInfo skill && !set.Props.Exists(p => p?.propId == skill.propId);
    }

    /// <summary>The highest number of copies of this drone level that any one set holds.</summary>
    public int GetInUseCount(int droneLevelId) => m_SetUpMap?.Values.Max(set => set.Drones.Count(d => d?.droneLevelId == droneLevelId)) ?? 0;

    /// <summary>Returns the index of the first set that holds the item; -1 if none does.</summary>
    /// <param name="droneIndex">The number of the drone's copy, from 0. All sets share the first copies, so later copies are in no set.</param>
    public int GearInSet(IServerGearInfo gear, int droneIndex)
    {
        if (gear is ServerDroneInfo drone && droneIndex >= GetInUseCount(drone.droneLevelId)) return -1;
        return m_SetUpMap?.Values.OrderBy(set => set.Index).FirstOrDefault(set => set.Holds(gear))?.Index ?? -1;
    }

    /// <summary>Whether any set holds this drone, at whatever level.</summary>
    public bool IsDroneTypeInUse(ServerDroneInfo drone) =>
        m_SetUpMap?.Values.Any(set => set.Drones.Exists(d => d?.droneId == drone.droneId)) ?? false;
}
