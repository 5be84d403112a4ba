namespace Kx.Battle;

/// <summary>Makes the player's gun faster for as long as the drone that holds this buff lives.</summary>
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
