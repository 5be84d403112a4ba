/// <summary>The badges on buttons that have something new. The text is a path: "Home" shows when any badge below it does.</summary>
public enum RedPointConst
{
    [EnumStringValue("Equip")] kEquip = 1,
    [EnumStringValue("Equip.LevelUp")] kEquipLevelUp = 2,
    [EnumStringValue("Dress")] kDress = 3,
    [EnumStringValue("Dress.ClothNew")] kDressClothNew = 4,
    [EnumStringValue("Setting")] kSetting = 5,
    [EnumStringValue("Home")] kHome = 6,
    [EnumStringValue("Home.Reputation")] kHomeReputation = 7,
    [EnumStringValue("Home.Reputation.Record")] kHomeReputationRecord = 8,
    [EnumStringValue("Home.Reputation.Record.Task")] kHomeReputationRecordTask = 9,
    [EnumStringValue("Gear")] kGear = 10,
    [EnumStringValue("Gear.Skill")] kGearSkill = 11,
    [EnumStringValue("Gear.Skill.Cell")] kGearSkillCell = 12,
    [EnumStringValue("Gear.Drone")] kGearDrone = 13,
    [EnumStringValue("Gear.Drone.Cell")] kGearDroneCell = 14,
    [EnumStringValue("Home.Task")] kHomeTask = 15,
    [EnumStringValue("Home.Task.Daily")] kHomeTaskDaily = 16,
    [EnumStringValue("Home.Task.Normal")] kHomeTaskNormal = 17,
    [EnumStringValue("Home.Setup")] kHomeSetup = 18,
}
