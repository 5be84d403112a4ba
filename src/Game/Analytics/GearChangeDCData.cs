namespace QoCore.Dc;

/// <summary>Base of events about an upgrade and whether it succeeded. Drones are reported with the keys of skills.</summary>
public abstract class GearUpgradeDCData(string action) : GearDCData(action)
{
    public bool result;

    /// <summary>The items that were missing for the upgrade, and how many of each.</summary>
    public IDictionary<int, int>? lacks;

    protected void AddUpgrade(int before, int after)
    {
        Add("before_skill_id", before);
        Add("after_skill_id", after);
        Add("change_result", result);
        Add("resource", string.Join(',', (lacks ?? new Dictionary<int, int>()).Select(l => FormattableString.Invariant($"{l.Key}:{l.Value}"))));
    }
}

public class GearUIDroneUpgradeCData() : GearUpgradeDCData("gear_drone_level_up")
{
    public int before_drone_id, after_drone_id;

    protected override void Fill() => AddUpgrade(before_drone_id, after_drone_id);
}

public class GearUISkillUpgradeCData() : GearUpgradeDCData("gear_skill_level_up")
{
    public int before_skill_id, after_skill_id;

    protected override void Fill() => AddUpgrade(before_skill_id, after_skill_id);
}

public class GearUISetDroneDCData() : GearDCData("gear_drone_place")
{
    public List<int> before_drone_ids = [], after_drone_ids = [];
    public GearSetResult change_result;
    public int setId;

    protected override void Fill()
    {
        Add("before_drone_id", Join(before_drone_ids));
        Add("after_drone_id", Join(after_drone_ids));
        Add("set_id", setId);
        Add("change_result", (int)change_result);
    }
}

public class GearUISetSkillDCData() : GearDCData("gear_skill_place")
{
    public List<int> before_skill_ids = [], after_skill_ids = [];
    public GearSetResult change_result;
    public int setId;

    protected override void Fill()
    {
        Add("before_skill_id", Join(before_skill_ids));
        Add("after_skill_id", Join(after_skill_ids));
        Add("set_id", setId);
        Add("change_result", (int)change_result);
    }
}
