namespace Kx.Battle;

/// <summary>A prop that takes effect and ends in its first update.</summary>
public abstract class BattlePropInstantInstance : BattlePropInstance
{
    public sealed override void Update(BattleModel world)
    {
        IsEnd = true;
        Act(world);
    }

    protected abstract void Act(BattleModel world);

    protected int Effect(int index) => (int)propData.effectList![index];
}

public class BattlePropInsThrowBomb : BattlePropInstantInstance
{
    public override bool AffectRange => true;

    protected override void Act(BattleModel world)
    {
        foreach (int id in srcTrace.targetIds)
        {
            if (world.GetElement(id) is not { } target || Caster(world) is not { } caster) continue;
            var hit = NewHit(target, Effect(0));
            if (propData.effectList!.Count > 2)
            {
                hit.hitbackFrame = world.Random.NextInt(world.Ms2Frame(Effect(1)), world.Ms2Frame(Effect(2)));
                hit.hitbackXDir = world.Random.NextInt(0, 100) % 2 == 1 ? -1 : 1;
                hit.hitbackDistance = Effect(0);
            }
            world.OnElementBeHitted(caster, target, hit);
            if (target is { health.isAlive: true, ai: not null }) GiveBuff(world, target, (int)BattleBuffId.Blind);
        }
    }
}

public class BattlePropInsFlashBomb : BattlePropInstantInstance
{
    public override bool AffectRange => true;

    protected override void Act(BattleModel world)
    {
        foreach (int id in srcTrace.targetIds)
            if (world.GetElement(id) is { } target) GiveBuff(world, target, (int)BattleBuffId.Blind);
    }
}

public class BattlePropInsMedicine : BattlePropInstantInstance
{
    protected override void Act(BattleModel world)
    {
        if (FirstTarget(world) is { } target) Heal(world, target, Effect(0));
    }
}

public class BattlePropInsGroupTreat : BattlePropInstantInstance
{
    public override bool AffectRange => true;

    protected override void Act(BattleModel world)
    {
        foreach (int id in srcTrace.targetIds)
            if (world.GetElement(id) is { } target) Heal(world, target, Effect(0));
    }
}

public class BattlePropInsHiding : BattlePropInstantInstance
{
    protected override void Act(BattleModel world)
    {
        if (FirstTarget(world) is { } target) GiveBuff(world, target, (int)BattleBuffId.Hiding);
    }
}

/// <summary>Adds time to a stage: to its clock, and to the time limit in the tree that ends it.</summary>
public class BattlePropInsAddLevelTime : BattlePropInstantInstance
{
    protected override void Act(BattleModel world)
    {
        if (world.m_Settlement is not { } settlement) return;
        world.m_BattleLevelInfo.gameTime += Effect(0);
        settlement.actionNotice.Fire("BehT:AddLevelTime", (float)Effect(0));
    }
}

/// <summary>Fills the magazine within the prop's time, instead of the gun's own reload.</summary>
public class BattlePropInsManualReload : BattlePropInstantInstance
{
    public BattleProperty m_ReloadPropData = null!;

    protected override void Act(BattleModel world)
    {
        if (FirstTarget(world)?.weapon is not { reload: { } reload, shot: var shot }) return;
        // A player who presses the button while the gun is nearly loaded must not wait longer for it. To begin and to end takes a frame each.
        int missing = shot.bulletMax - shot.bulletLeft, left = reload.FramesLeft(world.FrameId, missing) - 2;
        if (left < missing) return;   // a hand loads only one round in a frame, so a fast gun is ready earlier by itself
        reload.StartManualReload(Math.Min(m_ReloadPropData.lastFrame, left), int.MaxValue);
    }
}

/// <summary>Gives a buff that is lost when an active prop (a bomb or a barrage) hurts its holder.</summary>
public class BattlePropInsPotion : BattlePropInstantInstance
{
    TblPotionProp m_PotionPropConf = null!;

    public override void OnEnter() => m_PotionPropConf = (TblPotionProp)propData.effectConf!;

    protected override void Act(BattleModel world)
    {
        if (FirstTarget(world) is not { } target || BattleBuff.CreateBuff(world, m_PotionPropConf.buffId) is not { } buff) return;
        buff.SumInsId = propData.insId;
        buff.StateTag.Add((int)BuffStateTag.InterruptByActiveProp);
        target.buffList.AddOne(world, target, buff);
    }
}
