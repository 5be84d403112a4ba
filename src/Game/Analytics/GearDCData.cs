using System.Globalization;

namespace QoCore.Dc;

public enum GearSetResult { Success = 1, GiveUp = 2, Other = 3 }

/// <summary>Base of events about skills, drones and their sets. An empty slot is reported as 0.</summary>
public abstract class GearDCData(string scene, string subScene, string action) : EventDCData(UserEventAcType, scene, subScene, action)
{
    protected GearDCData(string action) : this("gear_main", action, action) { }

    protected override void Fill() { }

    protected static string Join(IEnumerable<int> ids) => string.Join(',', ids.Select(id => id.ToString(CultureInfo.InvariantCulture)));

    protected void AddSet(GearSetUp set)
    {
        Add("skill_id", Join(set.Props.Select(p => p?.propId ?? 0)));
        Add("drone_id", Join(set.Drones.Select(d => d?.droneLevelId ?? 0)));
    }
}

public class GearSetupShowDCData() : GearDCData("main_main", "prewar_set", "prewar_set_click");

public class GearSetupCheckDroneDCData() : GearDCData("prewar_set", "click_drone_seat", "click_drone_seat")
{
    public int drone_id, set_id;

    protected override void Fill()
    {
        Add("drone_id", drone_id);
        Add("set_id", set_id);
    }
}

public class GearSetupCheckSkillDCData() : GearDCData("prewar_set", "click_skill_seat", "click_skill_seat")
{
    public int skill_id, set_id;

    protected override void Fill()
    {
        Add("skill_id", skill_id);
        Add("set_id", set_id);
    }
}

public class GearSetupSaveDCData() : GearDCData("prewar_set", "prewar_set_finish", "prewar_set_save")
{
    public GearSetUp set = null!;

    protected override void Fill()
    {
        AddSet(set);
        int gun = App.GameDataManager.GetInfo<UserInfo>().ServerInfo.weaponId;
        Add("select_gun", TblWeaponLevel.FromWeaponSid(App.GameConfigManager, gun,
            App.GameDataManager.GetInfo<WeaponListInfo>().GetOne(gun)!.weaponLevel)!.serverId);
        Add("set_id", set.Index);
    }
}

public class GearUIShowDCData() : GearDCData("gear_main_view");

public class GearUIExitCData() : GearDCData("gear_finish")
{
    public GearSetUp set = null!;

    protected override void Fill()
    {
        AddSet(set);
        Add("set_id", set.Index);
    }
}

public class GearUISetDCData() : GearDCData("gear_switch_set")
{
    public GearSetUp set = null!;

    protected override void Fill()
    {
        AddSet(set);
        Add("set_id", set.Index);
    }
}

public class GearUIAutoSetCData() : GearDCData("gear_auto_set")
{
    public List<int> skills = [], drones = [];
    public int setId;

    protected override void Fill()
    {
        Add("set_id", setId);
        Add("skill_id", Join(skills));
        Add("drone_id", Join(drones));
    }
}

public class GearUIDroneDetailDCData() : GearDCData("gear_drone_detail")
{
    public int droneId, setId;
    public bool can_level_up;

    protected override void Fill()
    {
        Add("drone_id", droneId);
        Add("set_id", setId);
        Add("can_level_up", can_level_up);
    }
}

public class GearUISkillDetailDCData() : GearDCData("gear_skill_detail")
{
    public int skillId, setId;
    public bool can_level_up;

    protected override void Fill()
    {
        Add("skill_id", skillId);
        Add("set_id", setId);
        Add("can_level_up", can_level_up);
    }
}

public class GearUIDroneRemoveDCData() : GearDCData("gear_drone_remove")
{
    public int droneId, setId;

    protected override void Fill()
    {
        Add("drone_id", droneId);
        Add("set_id", setId);
    }
}

public class GearUISkillRemoveDCData() : GearDCData("gear_skill_remove")
{
    public int skillId, setId;

    protected override void Fill()
    {
        Add("skill_id", skillId);
        Add("set_id", setId);
    }
}

public class GearUIDroneSellDCData() : GearDCData("gear_drone_sale")
{
    public int drone_id;

    protected override void Fill() => Add("drone_id", drone_id);
}
