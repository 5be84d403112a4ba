using static EnumDefine.GearAttri;

/// <summary>The attributes of drones and skills that the detail pages show.</summary>
public partial class GearModel
{
    static T? Conf<T>(int id) where T : class => App.GameConfigManager.GetConfigValue<T>(id);

    static BattlePropSubType SubType(int propId) => Conf<TblPropertyData>(propId)?.subType ?? BattlePropSubType.None;

    /// <summary>Returns the id of the skill's current level in the table of barrages, bombs or potions.</summary>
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

    /// <summary>Returns the attributes in the order in which pages show them; null if the level has no record.</summary>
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
                (ACTIFVE_DELAY, level.activeDelay), (DAMAGE, level.damage), (HP, level.hp), (ATTACK_FREQUENCY, 1000f / level.attackInterval),
                (BUFF_DURATION, buff?.duration == -1 ? null : buff?.duration),
            ],
            BattlePropSubType.DefDrone => [(ACTIFVE_DELAY, level.activeDelay), (HP, level.hp)],
            BattlePropSubType.AvengeDrone =>
                [(ACTIFVE_DELAY, level.activeDelay), (DAMAGE, level.damage), (HP, level.hp), (FLY_DURACTION, buff?.duration)],
            BattlePropSubType.SupportDrone => [(ACTIFVE_DELAY, level.activeDelay), (HP, level.hp), (BUFF_RATE, buff?.effectList[0])],
            _ => [],
        };
    }

    static List<(string Name, float? Value)>? GetSkillAtts(ServerPropInfo skill) => Effect(skill, 0) switch
    {
        TblBarrageProp swarm =>
        [
            (COUNT_DOWN, swarm.countDown), (DAMAGE, swarm.damage), (DURATION, swarm.duration),
            (BARRAGE_AMOUNT, swarm.formationIdList.Sum(id => Conf<TblBarrageFormation>(id)?.amount ?? 0)), (BARRAGE_HP, swarm.hp),
        ],
        TblBombProp bomb =>
        [
            (COUNT_DOWN, bomb.countDown), (DAMAGE, bomb.damage), (DURATION, bomb.activeDelay), (AFFECT_RANGE, bomb.affectRange),
            (BUFF_DURATION, bomb.enemyBuffId == -1 ? null : Conf<TblFightBuff>(bomb.enemyBuffId)?.duration),
        ],
        TblPotionProp potion =>
        [
            (COUNT_DOWN, potion.countDown), (BENEFIT, Conf<TblFightBuff>(potion.buffId)?.effectList[0]),
            (BUFF_DURATION, potion.buffId == -1 ? -1 : Conf<TblFightBuff>(potion.buffId)?.duration),
        ],
        _ => SubType(skill.propId) is BattlePropSubType.BarrageProp or BattlePropSubType.BombProp or BattlePropSubType.PotionProp ? null : [],
    };
}
