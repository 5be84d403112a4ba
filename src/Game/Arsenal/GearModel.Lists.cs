/// <summary>The lists of drones and skills that the gear page shows.</summary>
public partial class GearModel
{
    const string m_NewGearKey = "NewGearKey";

    List<GearInfo>? m_AllDroneInfos, m_AllPropInfos;

    /// <summary>Drones that the player got since he last looked at his drones: the id of the drone's level, once for each copy.</summary>
    readonly List<int> m_NewGains = [];

    List<int> m_AnnouncedGears = [];

    /// <summary>The skills that the season has unlocked, each with the season's level that unlocked it.</summary>
    readonly Dictionary<int, int> m_SkillUnlockLevel = [];
    int m_HistoryLevelId = -1;

    public List<GearInfo>? AllDroneInfos => m_AllDroneInfos;

    public override void InfoChange(object?[] obj)
    {
        foreach (var (id, count) in m_GainInfo.ServerInfo.resourceList)
            if (GameEnum.GetItemType(id) == ItemClass.DRONE) m_NewGains.AddRange(Enumerable.Repeat(id, Math.Max(0, count)));
    }

    void LoadNewGears() => m_AnnouncedGears =
        [.. (UserStorage.GetString(m_NewGearKey) ?? "").Split('_').Where(id => int.TryParse(id, out _)).Select(Id)];

    /// <summary>Remembers that the player has this drone or skill. Returns true only the first time ever.</summary>
    bool Announce(int gear)
    {
        if (m_AnnouncedGears.Contains(gear)) return false;
        m_AnnouncedGears.Insert(0, gear);
        UserStorage.SetString(m_NewGearKey, string.Join('_', m_AnnouncedGears.Select(Text)));
        return true;
    }

    void CheckUnlockSkills(object?[] args)
    {
        int reached = App.ModelManager.GetModel<ReputationModel>().HistoryLevelId;
        if (reached == m_HistoryLevelId) return;
        m_HistoryLevelId = reached;
        foreach (var level in App.GameConfigExt.GetPrestigeRankConfigs().Where(l => l.level <= reached && l.unlocksSkills?.FirstOrDefault() > 0))
            foreach (int skill in level.unlocksSkills) m_SkillUnlockLevel.TryAdd(skill, level.level);
        m_SkillInfoDirty = true;
    }

    void DealDronesData()
    {
        bool isStart = m_AllDroneInfos == null;
        m_AllDroneInfos = [];
        App.EventManager.Fire("RedPoint:RedPointReset", RedPointConst.kGearDroneCell);
        var drones = (m_DroneListInfo.ServerInfo?.drones ?? []).Values.ToArray();
        foreach (var drone in drones.Where(drone => drone.droneCount > 0 && Announce(drone.droneId)))
        {
            App.EventManager.Fire("RedPoint:RedPointOnceOpen", RedPointConst.kGearDroneCell);
            // A drone that the season gives isn't listed among the gains, so it's added here.
            if (!isStart && !m_NewGains.Contains(drone.droneLevelId)) m_NewGains.Add(drone.droneLevelId);
        }
        var newGains = m_NewGains.ToList();
        foreach (var drone in drones)
        {
            for (int copy = 0; copy < drone.droneCount; copy++)
            {
                int set = GearInSet(drone, copy);
                m_AllDroneInfos.Add(new()
                {
                    gearType = GearType.DRONE, data = drone, inSet = set, inUse = set != -1,
                    isNew = set == -1 && newGains.Remove(drone.droneLevelId),
                });
            }
            if (drone.droneCount < 1) continue;
            if (DroneLevelUpRequiresAttr(drone, GetInUseCount(drone.droneLevelId) > 0) is { Enough: true } && IsDroneTypeInUse(drone))
                App.EventManager.Fire("RedPoint:RedPointChange", RedPointConst.kGearDroneCell, drone.droneCount);
        }
        m_AllDronesInfoDirty = false;
    }

    /// <summary>Called when the player has seen the new drones, so that they no longer count as new.</summary>
    public void LeaveDroneView()
    {
        m_NewGains.Clear();
        m_AllDronesInfoDirty = true;
    }

    void DealPropsData()
    {
        m_AllPropInfos = [];
        App.EventManager.Fire("RedPoint:RedPointReset", RedPointConst.kGearSkillCell);
        foreach (var skill in (m_PropListInfo.ServerInfo?.props ?? []).Values.Where(p =>
            p.propId is not (Reload or Dodge) && m_SkillUnlockLevel.ContainsKey(p.propId)))
        {
            if (PropLevelUpRequiresAttr(skill) is { Enough: true }) App.EventManager.Fire("RedPoint:RedPointChange", RedPointConst.kGearSkillCell);
            int set = GearInSet(skill, 0);
            m_AllPropInfos.Add(new() { gearType = GearType.SKILL, data = skill, inSet = set, inUse = set != -1 });
            if (Announce(skill.propId)) App.EventManager.Fire("RedPoint:RedPointOnceOpen", RedPointConst.kGearSkillCell);
        }
        m_AllPropsInfoDirty = false;
    }

    /// <summary>
    /// Calls <paramref name="callBack"/> at once if the list is known, otherwise after asking the server. The list is null if the server doesn't
    /// answer. There is no call at all if the sets can't be fetched.
    /// </summary>
    public void GetAllDrones(Action<List<GearInfo>?> callBack, BattlePropSubType subType = BattlePropSubType.None) => GetAll(
        () => m_AllDronesInfoDirty ? null : m_AllDroneInfos, () =>
            m_DroneListInfo.ServerInfo?.drones != null, DealDronesData, App.GameHttpManager.DroneList,
        list => callBack(subType == BattlePropSubType.None ? list
            : list?.FindAll(g => GameEnum.GetDroneType(((ServerDroneInfo)g.data).droneId) == subType)));

    public void GetAllProps(Action<List<GearInfo>?> callBack) => GetAll(
        () => m_AllPropsInfoDirty ? null : m_AllPropInfos, () =>
            m_PropListInfo.ServerInfo != null, DealPropsData, App.GameHttpManager.FightPropList, callBack);

    void GetAll(Func<List<GearInfo>?> ready, Func<bool> known, Action build, Func<Promise<JsonMap>> request, Action<List<GearInfo>?> callBack)
    {
        if (ready() is { } list) callBack(list);
        else if (m_SetUpMap == null || AreSetsOld) RequestSetUps(() => GetAll(ready, known, build, request, callBack), null);
        else if (known())
        {
            build();
            callBack(ready());
        }
        else request().Then(_ =>
        {
            if (known()) build();
            callBack(ready());
        }, _ => callBack(null));
    }
}
