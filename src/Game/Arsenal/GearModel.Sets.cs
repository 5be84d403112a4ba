/// <summary>Asking for the sets.</summary>
public partial class GearModel
{
    /// <summary>Missing after a fetch that failed.</summary>
    Dictionary<int, GearSetUp>? m_SetUpMap = [];

    /// <param name="index">-1 is the set in use.</param>
    public void GetSetUpByIndex(Action<GearSetUp?> callBack, int index)
    {
        if (index == -1) index = m_UserInfo.ServerInfo.equipSetId;
        if (!m_UserInfo.WeaponPropChanged && !m_UserInfo.SetUpChanged && SetOf(index) is { } known) callBack(known);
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
        m_AllDronesInfoDirty = m_AllPropsInfoDirty = true;   // they say which set holds what
    }

    void DealAllSetUpInfo()
    {
        var sets = App.GameDataManager.GetInfo<EquipSetInfo>().ServerInfo;
        m_SetUpMap = Enumerable.Range(0, SETUP_SLOT_NUM).ToDictionary(i => i, i => new GearSetUp
        {
            Index = i,
            Drones = sets?.droneSets?.GetValueOrDefault(i) ?? [.. new ServerDroneInfo?[DRONE_SLOT_NUM]],
            Props = sets?.propSets?.GetValueOrDefault(i) ?? [.. new ServerPropInfo?[SKILL_SLOT_NUM]],
        });
    }

    /// <summary>After an edit: the answer has put the edited set into the user's record.</summary>
    void UpdateSetupByIndex()
    {
        var user = m_UserInfo.ServerInfo;
        (m_SetUpMap ??= [])[user.equipSetId] = new()
        {
            Index = user.equipSetId, Drones = [.. user.droneList ?? []], Props = [.. user.propSidList ?? []],
        };
    }

    /// <summary>A set that the player has never packed holds from now on what the server finds best, which may have come since.</summary>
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

    /// <summary>The most copies of a drone level that one set uses.</summary>
    public int GetInUseCount(int droneLevelId) => m_SetUpMap?.Values.Max(set => set.Drones.Count(d => d?.droneLevelId == droneLevelId)) ?? 0;

    /// <summary>The first set that holds it; -1 none.</summary>
    /// <param name="droneIndex">Which copy: no more are held than one set uses.</param>
    public int GearInSet(IServerGearInfo gear, int droneIndex)
    {
        if (gear is ServerDroneInfo drone && droneIndex >= GetInUseCount(drone.droneLevelId)) return -1;
        return m_SetUpMap?.Values.OrderBy(set => set.Index).FirstOrDefault(set => set.Holds(gear))?.Index ?? -1;
    }

    /// <summary>The same drone at any level.</summary>
    public bool IsDroneTypeInUse(ServerDroneInfo drone) =>
        m_SetUpMap?.Values.Any(set => set.Drones.Exists(d => d?.droneId == drone.droneId)) ?? false;
}
