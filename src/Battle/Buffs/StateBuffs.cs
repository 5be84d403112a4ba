namespace Kx.Battle;

public class BattleBuffDodge : BattleBuff
{
    public override void OnAdded(BattleModel world, BattleElement holder) => Modify(holder, 1);
    public override void OnRemoved(BattleModel world, BattleElement holder) => Modify(holder, -1);

    static void Modify(BattleElement holder, int delta)
    {
        holder.ModifyStateTag(ElemStateTag.ImmuneDamage, delta);
        holder.ModifyStateTag(ElemStateTag.ImmuneDebuff, delta);
    }
}

/// <summary>The holder is invisible and can't be hurt, but can neither attack nor use props.</summary>
public class BattleBuffHiding : BattleBuff
{
    public override void OnAdded(BattleModel world, BattleElement holder) => Modify(holder, 1);
    public override void OnRemoved(BattleModel world, BattleElement holder) => Modify(holder, -1);

    static void Modify(BattleElement holder, int delta)
    {
        holder.ModifyStateTag(ElemStateTag.DisableAttack, delta);
        holder.ModifyStateTag(ElemStateTag.DisableUseProp, delta);
        holder.ModifyStateTag(ElemStateTag.ImmuneDamage, delta);
        holder.ModifyStateTag(ElemStateTag.ImmuneDebuff, delta);
        holder.ModifyStateTag(ElemStateTag.Invisible, delta);
    }
}

/// <summary>Reverses the aiming of a person; a machine player aims worse.</summary>
public class BattleBuffDizzy : BattleBuff
{
    public override void OnAdded(BattleModel world, BattleElement holder)
    {
        if (holder.weapon?.aim is { } aim) aim.directFactor = -1;
        holder.shootAccuracyFactor += m_BuffConf.aiEffectList[0];
    }

    public override void OnRemoved(BattleModel world, BattleElement holder)
    {
        if (holder.weapon?.aim is { } aim) aim.directFactor = 1;
        holder.shootAccuracyFactor -= m_BuffConf.aiEffectList[0];
    }
}

public class BattleBuffAddMoveSpeed : BattleBuff
{
    float m_AddSpeed;

    public override void OnAdded(BattleModel world, BattleElement holder)
    {
        m_AddSpeed = world.Speed2UnitSpeed((int)m_BuffConf.effectList[0]) * 100;
        if (holder.movement is { } movement) movement.deltaSpeed.X += m_AddSpeed;
    }

    public override void OnRemoved(BattleModel world, BattleElement holder)
    {
        if (holder.movement is { } movement) movement.deltaSpeed.X -= m_AddSpeed;
    }
}

/// <summary>Has no effect in the fight, because the server raises the health when the player chooses this buff in a brawl.</summary>
public class BattleBuffAddBrawlAddHpMax : BattleBuff;
