namespace Kx.Battle;

public partial class BattleBuff
{
    public static BattleBuff? CreateBuff(BattleModel world, int buffId) => CreateBuff(world, world.Config.Need<TblFightBuff>(buffId));

    /// <summary>Returns null for kinds without a class. Reload has none, because only the duration in its record is used.</summary>
    public static BattleBuff? CreateBuff(BattleModel world, TblFightBuff config)
    {
        switch ((BattleBuffId)config.logicId)
        {
            case BattleBuffId.Dodge: return New<BattleBuffDodge>(world, config);
            case BattleBuffId.Reload: return null;
            case BattleBuffId.DroneAvenge: return New<BattleBuffDroneAvenge>(world, config);
            case BattleBuffId.Barrage: return New<BattleBuffBarrage>(world, config);
            case BattleBuffId.HealOverTime: return New<BattleBuffHealOverTime>(world, config);
            case BattleBuffId.AttackUp: return New<BattleBuffAttackUp>(world, config);
            case BattleBuffId.Dizzy: return New<BattleBuffDizzy>(world, config);
            case BattleBuffId.Blind: return New<BattleBuffBlind>(world, config);
            case BattleBuffId.AttackAddDebuff: return New<BattleBuffAttackAddDebuff>(world, config);
            case BattleBuffId.AuraAttackSpeed: return New<BattleBuffAuraAttackSpeed>(world, config);
            case BattleBuffId.Hiding: return New<BattleBuffHiding>(world, config);
            case BattleBuffId.AttackSpdUp: return New<BattleBuffAttackSpdUp>(world, config);
            case BattleBuffId.AddGunAttack: return New<BattleBuffAddGunAttack>(world, config);
            case BattleBuffId.AddGunAttackByPart: return New<BattleBuffAddGunAttackByPart>(world, config);
            case BattleBuffId.AddGunAttackBody: return New<BattleBuffAddGunAttackBody>(world, config);
            case BattleBuffId.AddGunDefense: return New<BattleBuffAddGunDefense>(world, config);
            case BattleBuffId.AddGunDefenseByPart: return New<BattleBuffAddGunDefenseByPart>(world, config);
            case BattleBuffId.AddGunDefenseBody: return New<BattleBuffAddGunDefenseBody>(world, config);
            case BattleBuffId.AddMoveSpeed: return New<BattleBuffAddMoveSpeed>(world, config);
            case BattleBuffId.AddGunReloadSpeed: return New<BattleBuffAddGunReloadSpeed>(world, config);
            case BattleBuffId.BrawlAddHpMax: return New<BattleBuffAddBrawlAddHpMax>(world, config);
            default:
                LogUtil.Error("请实现当前buff, 类型：", config.logicId);   // "this kind of buff has no class yet:"
                return null;
        }
    }

    static T New<T>(BattleModel world, TblFightBuff config) where T : BattleBuff, new() => world.Pool.Create<T>(world, config);
}
