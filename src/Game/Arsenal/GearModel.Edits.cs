using QoCore.Dc;

/// <summary>Changing a set. Nothing changes here until the server has agreed.</summary>
public partial class GearModel
{
    const int Reload = 1100037, Dodge = 1100038;   // every fighter has these, in slots of their own

    IEnumerable<ServerDroneInfo> OwnDrones => (m_DroneListInfo.ServerInfo?.drones ?? []).Values.Where(d => d.droneCount > 0);

    IEnumerable<ServerPropInfo> OwnSkills => (m_PropListInfo.ServerInfo?.props ?? []).Values.Where(p => p.propId is not (Reload or Dodge));

    /// <summary>Something that could go into a set.</summary>
    public bool OwnsAny => OwnSkills.Any() && UnlockSkillSlotNum() > 0 || OwnDrones.Any() && UnlockDroneSlotNum() > 0;

    /// <summary>Fills the whole set with the best that the player owns.</summary>
    public Promise AutoSet(int setIndex)
    {
        if (SetOf(setIndex) == null) return NoSuchSet();
        var drones = Best(DRONE_SLOT_NUM, UnlockDroneSlotNum(), OwnDrones.OrderByDescending(d => d.droneLevel).Select(d => d.droneLevelId));
        var skills = Best(SKILL_SLOT_NUM, UnlockSkillSlotNum(), OwnSkills.OrderByDescending(p => p.propLevel).Select(p => p.propId));
        var dc = App.DCModel.CreateDcData<GearUIAutoSetCData>();
        (dc.drones, dc.skills, dc.setId) = (drones, skills, setIndex);
        App.DCModel.Send<GearUIAutoSetCData>();
        return Choose(setIndex, drones, skills).Then(() => { m_AllDronesInfoDirty = m_AllPropsInfoDirty = true; });
    }

    static List<int> Best(int slots, int unlocked, IEnumerable<int> ids)
    {
        var best = ids.Take(Math.Min(slots, unlocked)).ToList();
        best.AddRange(new int[slots - best.Count]);
        return best;
    }

    /// <summary>The item takes a slot, whatever was in it.</summary>
    public Promise SwitchSet(IServerGearInfo item, int slotIndex, int setIndex) => Place(item, slotIndex, setIndex);

    /// <summary>Into the first empty slot; resolves with it, or -1 when there is none.</summary>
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

    /// <param name="itemIndex">The drone's slot; a skill leaves every slot that holds it.</param>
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
