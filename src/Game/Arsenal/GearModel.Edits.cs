using QoCore.Dc;

/// <summary>Changes the sets. The model itself changes only after the server has agreed.</summary>
public partial class GearModel
{
    const int Reload = 1100037, Dodge = 1100038;   // every player has these two skills, and they take no place in a set

    IEnumerable<ServerDroneInfo> OwnDrones => (m_DroneListInfo.ServerInfo?.drones ?? []).Values.Where(d => d.droneCount > 0);

    /// <summary>The levels at which the player owns this drone, the lowest first.</summary>
    public IEnumerable<ServerDroneInfo> OwnLevels(int propId) => OwnDrones.Where(d => d.droneId == propId).OrderBy(d => d.droneLevel);

    IEnumerable<ServerPropInfo> OwnSkills => (m_PropListInfo.ServerInfo?.props ?? []).Values.Where(p => p.propId is not (Reload or Dodge));

    /// <summary>Whether the player owns anything that he could put into a set.</summary>
    public bool OwnsAny => OwnSkills.Any() && UnlockSkillSlotNum() > 0 || OwnDrones.Any() && UnlockDroneSlotNum() > 0;

    /// <summary>Whether a place for skills is empty, and the player has a skill that isn't in the set.</summary>
    public bool HasRoomForSkill(GearSetUp set) => HasRoom(set, set.Props, UnlockSkillSlotNum(), OwnSkills);

    public bool HasRoomForDrone(GearSetUp set) => HasRoom(set, set.Drones, UnlockDroneSlotNum(), OwnDrones);

    static bool HasRoom(GearSetUp set, IEnumerable<IServerGearInfo?> places, int unlocked, IEnumerable<IServerGearInfo> own) =>
        places.Take(unlocked).Contains(null) && own.Any(gear => !set.Holds(gear));

    /// <summary>
    /// Whether the player wants to leave places of the set empty. He is asked again when the set or what could go there has changed.
    /// </summary>
    public bool IsLeftAsItIs(GearSetUp set) => UserStorage.GetString(LeftKey(set)) == Offer(set);

    public void LeaveAsItIs(GearSetUp set) => UserStorage.SetString(LeftKey(set), Offer(set));

    static string LeftKey(GearSetUp set) => $"GearSetLeft{set.Index}";

    /// <summary>Lists the set's items and those that could fill its empty places. The list is stored, so that a change can be noticed.</summary>
    string Offer(GearSetUp set)
    {
        var (drones, skills) = Ids(set);
        var (bestDrones, bestSkills) = Best(set, onlyEmpty: true);
        return string.Join(',', [.. drones, .. skills, .. bestDrones, .. bestSkills]);
    }

    /// <summary>Fills the set with the best items that the player owns.</summary>
    /// <param name="onlyEmpty">Whether the items in the set stay.</param>
    public Promise AutoSet(int setIndex, bool onlyEmpty = false)
    {
        if (SetOf(setIndex) is not { } set) return NoSuchSet();
        var (drones, skills) = Best(set, onlyEmpty);
        var dc = App.DCModel.CreateDcData<GearUIAutoSetCData>();
        (dc.drones, dc.skills, dc.setId) = (drones, skills, setIndex);
        App.DCModel.Send<GearUIAutoSetCData>();
        return Choose(setIndex, drones, skills).Then(() =>
        {
            m_AllPropsInfoDirty = true;
            DealDronesData();   // at once, because the badge depends on the sets, and the page may show only skills
        });
    }

    /// <summary>Whether <see cref="AutoSet"/> would take something out of the set.</summary>
    public bool AutoSetUnpacks(GearSetUp set)
    {
        var (drones, skills) = Ids(set);
        var (bestDrones, bestSkills) = Best(set, onlyEmpty: false);
        return drones.Exists(id => id != 0 && !bestDrones.Remove(id)) || skills.Exists(id => id != 0 && !bestSkills.Remove(id));
    }

    /// <summary>Whether the set holds the best items already, in any order.</summary>
    public bool IsBest(GearSetUp set)
    {
        var (drones, skills) = Ids(set);
        var (bestDrones, bestSkills) = Best(set, onlyEmpty: false);
        return drones.Order().SequenceEqual(bestDrones.Order()) && skills.Order().SequenceEqual(bestSkills.Order());
    }

    /// <summary>
    /// Picks the items with the highest levels. Among equals, those in the set come first, so that the player's choice isn't changed needlessly.
    /// </summary>
    (List<int> Drones, List<int> Skills) Best(GearSetUp set, bool onlyEmpty)
    {
        var (ownDrones, ownSkills) = Ids(set);
        var (drones, skills) = onlyEmpty ? Ids(set) : ([.. new int[DRONE_SLOT_NUM]], [.. new int[SKILL_SLOT_NUM]]);
        Fill(drones, UnlockDroneSlotNum(), OwnDrones.OrderByDescending(d => d.droneLevel).ThenBy(d => PlaceIn(ownDrones, d.droneLevelId)).Select(d => d.droneLevelId));
        // Among skills of the same level that aren't in the set, the one that the season unlocks last comes first, so that a new player sees what he
        // has just got.
        Fill(skills, UnlockSkillSlotNum(), OwnSkills.OrderByDescending(p => p.propLevel).ThenBy(p => PlaceIn(ownSkills, p.propId))
            .ThenByDescending(p => m_SkillUnlockLevel.GetValueOrDefault(p.propId)).Select(p => p.propId));
        return (drones, skills);
    }

    static int PlaceIn(List<int> places, int id) => places.IndexOf(id) is >= 0 and var place ? place : places.Count;

    static void Fill(List<int> places, int unlocked, IEnumerable<int> ids)
    {
        foreach (int id in ids.Except(places).ToList())
            if (places.IndexOf(0) is >= 0 and var empty && empty < unlocked) places[empty] = id;
    }

    /// <summary>Puts the item into the slot and replaces what was there.</summary>
    public Promise SwitchSet(IServerGearInfo item, int slotIndex, int setIndex) => Place(item, slotIndex, setIndex);

    /// <summary>Puts the item into the first empty slot. Resolves with the slot's index, or with -1 if none is empty.</summary>
    public Promise<int> AddToSet(IServerGearInfo item, int setIndex)
    {
        var set = SetOf(setIndex);
        int slot = item is ServerDroneInfo ? set?.Drones.IndexOf(null) ?? -1 : set?.Props.IndexOf(null) ?? -1;
        return Place(item, slot, setIndex).Then(() => PromiseUtil.Resolved(slot));
    }

    Promise Place(IServerGearInfo item, int slot, int setIndex)
    {
        if (SetOf(setIndex) is not { } set) return NoSuchSet();
        var (drones, skills) = Ids(set);
        var (oldDrones, oldSkills) = Ids(set);
        if (slot >= 0 && item is ServerDroneInfo drone) drones[slot] = drone.droneLevelId;
        if (slot >= 0 && item is ServerPropInfo skill) skills[slot] = skill.propId;
        var newSkillLevels = skills.ConvertAll(id => m_PropListInfo.GetOne(id) is { } owned ? GetPropLevelId(owned) : 0);
        void Report(GearSetResult result) => DCAddToSet(item, setIndex, oldDrones, drones, oldSkills, newSkillLevels, result);
        return Choose(setIndex, drones, skills).Failed(_ => Report(GearSetResult.Other)).Then(() =>
        {
            MarkDirty(item);
            Report(GearSetResult.Success);
        });
    }

    /// <param name="itemIndex">The drone's slot. A skill is removed from every slot that holds it.</param>
    public Promise RemoveFromSet(IServerGearInfo item, int itemIndex, int setIndex)
    {
        if (SetOf(setIndex) is not { } set) return NoSuchSet();
        var (drones, skills) = Ids(set);
        if (item is ServerDroneInfo drone)
        {
            if (drones[itemIndex] == drone.droneLevelId) drones[itemIndex] = 0;
            var dc = App.DCModel.CreateDcData<GearUIDroneRemoveDCData>();
            (dc.droneId, dc.setId) = (drone.droneLevelId, setIndex);
            App.DCModel.Send<GearUIDroneRemoveDCData>();
        }
        else if (item is ServerPropInfo skill)
        {
            skills = skills.ConvertAll(id => id == skill.propId ? 0 : id);
            var dc = App.DCModel.CreateDcData<GearUISkillRemoveDCData>();
            (dc.skillId, dc.setId) = (GetPropLevelId(skill), setIndex);
            App.DCModel.Send<GearUISkillRemoveDCData>();
        }
        return Choose(setIndex, drones, skills).Then(() => MarkDirty(item));
    }

    static (List<int> Drones, List<int> Skills) Ids(GearSetUp set) =>
        (set.Drones.ConvertAll(d => d?.droneLevelId ?? 0), set.Props.ConvertAll(p => p?.propId ?? 0));

    GearSetUp? SetOf(int index) => m_SetUpMap?.GetValueOrDefault(index);

    static Promise NoSuchSet() => PromiseUtil.Rejected("there is no such set");

    Promise Choose(int setIndex, List<int> drones, List<int> skills) =>
        App.GameHttpManager.EquipChoose(setIndex, drones, skills).Then(_ => UpdateSetupByIndex());

    void MarkDirty(IServerGearInfo item)
    {
        if (item is ServerDroneInfo) m_AllDronesInfoDirty = true;
        else m_AllPropsInfoDirty = true;
    }

    public static void DCAddToSet(IServerGearInfo data, int setIndex,
        List<int> beforeDrone, List<int> afterDrone, List<int> beforeSkill, List<int> afterSkill, GearSetResult result)
    {
        if (data is ServerDroneInfo)
        {
            var dc = App.DCModel.CreateDcData<GearUISetDroneDCData>();
            (dc.before_drone_ids, dc.after_drone_ids, dc.setId, dc.change_result) = (beforeDrone, afterDrone, setIndex, result);
            App.DCModel.Send<GearUISetDroneDCData>();
        }
        else if (data is ServerPropInfo)
        {
            var dc = App.DCModel.CreateDcData<GearUISetSkillDCData>();
            (dc.before_skill_ids, dc.after_skill_ids, dc.setId, dc.change_result) = (beforeSkill, afterSkill, setIndex, result);
            App.DCModel.Send<GearUISetSkillDCData>();
        }
    }
}
