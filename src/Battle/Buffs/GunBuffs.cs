namespace Kx.Battle;

/// <summary>Adds a share of the gun's base damage to the damage on every hit part.</summary>
public class BattleBuffAttackUp : BattleBuff
{
    float m_AddDamage;

    public override void OnAdded(BattleModel world, BattleElement holder)
    {
        m_AddDamage = holder.weapon == null ? 0 : holder.weapon.shot.baseDamage * m_BuffConf.effectList[0];
        holder.weapon?.shot.RefreshDamage(m_AddDamage, BattlePlayerHitPart.None);
    }

    public override void OnRemoved(BattleModel world, BattleElement holder) =>
        holder.weapon?.shot.RefreshDamage(-m_AddDamage, BattlePlayerHitPart.None);
}

/// <summary>Works like <see cref="BattleBuffAttackUp"/>, but only for the gun that the record names.</summary>
public class BattleBuffAddGunAttack : BattleBuff
{
    float m_AddDamage, m_DeltaFactor;

    public override void OnAdded(BattleModel world, BattleElement holder)
    {
        m_AddDamage = 0;
        if (holder.weapon?.config == null || int.Parse(holder.weapon.config.serverId) != (int)m_BuffConf.effectList[0]) return;
        m_DeltaFactor = m_BuffConf.effectList[1];
        m_AddDamage = holder.weapon.shot.baseDamage * m_DeltaFactor;
        holder.weapon.shot.RefreshDamage(m_AddDamage, BattlePlayerHitPart.None);
    }

    public override void OnRemoved(BattleModel world, BattleElement holder)
    {
        holder.weapon?.shot.RefreshDamage(-m_AddDamage, BattlePlayerHitPart.None);
        m_AddDamage = 0;
    }
}

public class BattleBuffAddGunAttackByPart : BattleBuff
{
    float m_AddDamage, m_DeltaFactor;
    BattlePlayerHitPart m_Part;

    public override void OnAdded(BattleModel world, BattleElement holder)
    {
        m_Part = (BattlePlayerHitPart)(int)m_BuffConf.effectList[0];
        m_DeltaFactor = m_BuffConf.effectList[1];
        m_AddDamage = holder.weapon == null ? 0 : holder.weapon.shot.baseDamage * m_DeltaFactor;
        holder.weapon?.shot.RefreshDamage(m_AddDamage, m_Part);
    }

    public override void OnRemoved(BattleModel world, BattleElement holder) => holder.weapon?.shot.RefreshDamage(-m_AddDamage, m_Part);
}

/// <summary>Raises the gun's damage to body and limbs, but not to the head.</summary>
public class BattleBuffAddGunAttackBody : BattleBuff
{
    float m_AddDamage, m_DeltaFactor;

    public override void OnAdded(BattleModel world, BattleElement holder)
    {
        m_DeltaFactor = m_BuffConf.effectList[0];
        m_AddDamage = holder.weapon == null ? 0 : holder.weapon.shot.baseDamage * m_DeltaFactor;
        Refresh(holder, m_AddDamage);
    }

    public override void OnRemoved(BattleModel world, BattleElement holder)
    {
        Refresh(holder, -m_AddDamage);
        m_AddDamage = 0;
    }

    static void Refresh(BattleElement holder, float value)
    {
        holder.weapon?.shot.RefreshDamage(value, BattlePlayerHitPart.Body);
        holder.weapon?.shot.RefreshDamage(value, BattlePlayerHitPart.Limbs);
    }
}

public class BattleBuffAttackSpdUp : BattleBuff
{
    /// <summary>The share by which the gun gets faster. An aura sets it before the buff is added; 0 means the record's value.</summary>
    public float UpRatio;

    public override void Init(BattleModel world, TblFightBuff config)
    {
        base.Init(world, config);
        UpRatio = 0;
    }

    public override void OnAdded(BattleModel world, BattleElement holder)
    {
        if (holder.weapon == null) return;
        if (UpRatio == 0) UpRatio = m_BuffConf.effectList[0];
        holder.weapon.ModifySpeed(UpRatio);
    }

    public override void OnRemoved(BattleModel world, BattleElement holder) => holder.weapon?.ModifySpeed(-UpRatio);
}

public class BattleBuffAddGunReloadSpeed : BattleBuff
{
    float m_DeltaFactor;

    public override void OnAdded(BattleModel world, BattleElement holder)
    {
        m_DeltaFactor = m_BuffConf.effectList[0];
        holder.weapon?.reload?.ModifySpeed(m_DeltaFactor);
    }

    public override void OnRemoved(BattleModel world, BattleElement holder) => holder.weapon?.reload?.ModifySpeed(-m_DeltaFactor);
}
