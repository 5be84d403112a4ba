/// <summary>What the detail pages say of a drone or a skill.</summary>
public partial class GearModel
{
    static T? Conf<T>(int id) where T : class => App.GameConfigManager.GetConfigValue<T>(id);

    static BattlePropSubType SubType(int propId) => Conf<TblPropertyData>(propId)?.subType ?? BattlePropSubType.None;

    /// <summary>The record of a skill's level in its own table: swarms, bombs or potions.</summary>
    public static int GetPropLevelId(ServerPropInfo serverInfo) =>
        serverInfo.propLevel + (int)(Conf<TblPropertyLevel>(Id(Conf<TblPropertyData>(serverInfo.propId)!.lvStartId))?.effectList?.FirstOrDefault() ?? 0) - 1;

    static PropEffect? Effect(ServerPropInfo skill, int levels) => SubType(skill.propId) switch
    {
        BattlePropSubType.BarrageProp => Conf<TblBarrageProp>(GetPropLevelId(skill) + levels),
        BattlePropSubType.BombProp => Conf<TblBombProp>(GetPropLevelId(skill) + levels),
        BattlePropSubType.PotionProp => Conf<TblPotionProp>(GetPropLevelId(skill) + levels),
        _ => null,
    };

    public static bool CanGearUpgrade(IServerGearInfo serverInfo) =>
        serverInfo is ServerDroneInfo drone ? Conf<TblDroneProp>(drone.droneLevelId + 1) != null
            : serverInfo is ServerPropInfo skill && Effect(skill, 1) != null;

    public static bool IsSpecialLevel(IServerGearInfo serverInfo) =>
        (serverInfo is ServerDroneInfo drone ? Conf<TblDroneProp>(drone.droneLevelId)?.specialLvlUp
            : serverInfo is ServerPropInfo skill ? Effect(skill, 0)?.specialLvlUp : 0) == 1;

    /// <summary>In the order in which they are shown; null when the level has no record.</summary>
    public static OrderedDictionary<string, GearAttr>? GetGearAttrs(IServerGearInfo data)
    {
        var values = data is ServerDroneInfo drone ? GetDroneAtts(drone) : data is ServerPropInfo skill ? GetSkillAtts(skill) : null;
        return values == null ? null : new(values.Where(v => v.Value != null).Select(v => KeyValuePair.Create(v.Name, new GearAttr
        {
            name = v.Name, value = v.Value!.Value, skill = (data as ServerPropInfo)?.propId ?? 0,
        })));
    }

    static List<(string Name, float? Value)>? GetDroneAtts(ServerDroneInfo drone)
    {
        if (Conf<TblDroneProp>(drone.droneLevelId) is not { } level) return null;
        var buff = level.buffId == -1 ? null : Conf<TblFightBuff>(level.buffId);
        return SubType(drone.droneId) switch
        {
            BattlePropSubType.AtkDrone =>
            [
                ("active_delay", level.activeDelay), ("damage", level.damage), ("hp", level.hp), ("attack_frequency", 1000f / level.attackInterval),
                ("buff_duration", buff?.duration == -1 ? null : buff?.duration),
            ],
            BattlePropSubType.DefDrone => [("active_delay", level.activeDelay), ("hp", level.hp)],
            BattlePropSubType.AvengeDrone =>
                [("active_delay", level.activeDelay), ("damage", level.damage), ("hp", level.hp), ("fly_duration", buff?.duration)],
            BattlePropSubType.SupportDrone => [("active_delay", level.activeDelay), ("hp", level.hp), ("buff_rate", buff?.effectList[0])],
            _ => [],
        };
    }

    static List<(string Name, float? Value)>? GetSkillAtts(ServerPropInfo skill) => Effect(skill, 0) switch
    {
        TblBarrageProp swarm =>
        [
            ("count_down", swarm.countDown), ("damage", swarm.damage), ("duration", swarm.duration),
            ("barrage_amount", swarm.formationIdList.Sum(id => Conf<TblBarrageFormation>(id)?.amount ?? 0)), ("barrage_hp", swarm.hp),
        ],
        TblBombProp bomb =>
        [
            ("count_down", bomb.countDown), ("damage", bomb.damage), ("duration", bomb.activeDelay), ("affect_range", bomb.affectRange),
            ("buff_duration", bomb.enemyBuffId == -1 ? null : Conf<TblFightBuff>(bomb.enemyBuffId)?.duration),
        ],
        TblPotionProp potion =>
        [
            ("count_down", potion.countDown), ("benefit", Conf<TblFightBuff>(potion.buffId)?.effectList[0]),
            ("buff_duration", potion.buffId == -1 ? -1 : Conf<TblFightBuff>(potion.buffId)?.duration),
        ],
        _ => SubType(skill.propId) is BattlePropSubType.BarrageProp or BattlePropSubType.BombProp or BattlePropSubType.PotionProp ? null : [],
    };
}
