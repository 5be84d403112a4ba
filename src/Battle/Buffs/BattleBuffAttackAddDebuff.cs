namespace Kx.Battle;

/// <summary>Gives another buff, by chance, to the elements that the holder's bullets hurt.</summary>
public class BattleBuffAttackAddDebuff : BattleBuff
{
    public override void OnAdded(BattleModel world, BattleElement holder) =>
        holder.actionNotice.Add(nameof(EventNoticeType.ElemShootAfter), OnHolderShoots);

    public override void OnRemoved(BattleModel world, BattleElement holder) =>
        holder.actionNotice.Remove(nameof(EventNoticeType.ElemShootAfter), OnHolderShoots);

    void OnHolderShoots(object?[] args)
    {
        var world = (BattleModel)args[0]!;
        var shot = (BattleViewActionElemOnHitBullet)args[1]!;
        int chance = (int)m_BuffConf.effectList[0], buffId = (int)m_BuffConf.effectList[1];
        foreach (var (elemInsId, info) in shot.elemOnHitInfos)
        {
            if (info.damage < 1 || world.GetElement(elemInsId) is not { health.isAlive: true } target) continue;
            if (world.Random.NextInt(0, 100) < chance) target.buffList.AddOne(world, target, CreateBuff(world, buffId));
        }
    }
}
