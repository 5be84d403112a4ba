namespace Kx.Battle;

public class BattleBuffAddGunDefense : BattleBuff
{
    float m_DeltaFactor;

    public override void OnAdded(BattleModel world, BattleElement holder)
    {
        m_DeltaFactor = m_BuffConf.effectList[0];
        holder.defense.ModifyDefFactor(m_DeltaFactor, BattlePlayerHitPart.None);
    }

    public override void OnRemoved(BattleModel world, BattleElement holder) =>
        holder.defense.ModifyDefFactor(-m_DeltaFactor, BattlePlayerHitPart.None);
}

public class BattleBuffAddGunDefenseByPart : BattleBuff
{
    float m_DeltaFactor;
    BattlePlayerHitPart m_Part;

    public override void OnAdded(BattleModel world, BattleElement holder)
    {
        m_Part = (BattlePlayerHitPart)(int)m_BuffConf.effectList[0];
        m_DeltaFactor = m_BuffConf.effectList[1];
        holder.defense.ModifyDefFactor(m_DeltaFactor, m_Part);
    }

    public override void OnRemoved(BattleModel world, BattleElement holder) => holder.defense.ModifyDefFactor(-m_DeltaFactor, m_Part);
}

/// <summary>Protects body and limbs against guns, but not the head.</summary>
public class BattleBuffAddGunDefenseBody : BattleBuff
{
    float m_DeltaRatio;

    public override void OnAdded(BattleModel world, BattleElement holder)
    {
        m_DeltaRatio = m_BuffConf.effectList[0];
        Modify(holder, m_DeltaRatio);
    }

    public override void OnRemoved(BattleModel world, BattleElement holder) => Modify(holder, -m_DeltaRatio);

    static void Modify(BattleElement holder, float value)
    {
        holder.defense.ModifyDefFactor(value, BattlePlayerHitPart.Body);
        holder.defense.ModifyDefFactor(value, BattlePlayerHitPart.Limbs);
    }
}
