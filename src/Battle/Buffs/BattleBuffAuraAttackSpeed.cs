namespace Kx.Battle;

/// <summary>The holder is a drone. As long as it lives, its owner's gun is faster.</summary>
public class BattleBuffAuraAttackSpeed : BattleBuff
{
    BattleBuffAttackSpdUp? m_AddedBuff;

    public override void OnAdded(BattleModel world, BattleElement holder)
    {
        m_AddedBuff = null;
        if (world.GetPlayer(holder.userId)?.elem is not { } owner) return;
        m_AddedBuff = (BattleBuffAttackSpdUp)CreateBuff(world, (int)BattleBuffId.AttackSpdUp)!;
        m_AddedBuff.UpRatio = m_BuffConf.effectList[0];
        m_AddedBuff.SetDurationFrame(-1);
        owner.buffList.AddOne(world, owner, m_AddedBuff);
    }

    public override void OnRemoved(BattleModel world, BattleElement holder)
    {
        m_AddedBuff?.SetEnd();
        m_AddedBuff = null;
    }
}
