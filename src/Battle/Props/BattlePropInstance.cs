using System.Numerics;

namespace Kx.Battle;

/// <summary>One use of a prop. Most kinds take effect and end in the frame in which they are used.</summary>
public abstract partial class BattlePropInstance
{
    public BattleSourceTrace srcTrace = null!;
    public int startFrame;
    public BattleProperty propData = null!;

    /// <summary>Where the user aimed. This is a copy, because the next use has another aim.</summary>
    public Vector2 aimCenter;

    /// <summary>Whether the use is over. A use that is over is removed in the same frame.</summary>
    public bool IsEnd { get; set; }

    /// <summary>Whether the prop acts on the opponent, even if another target was chosen.</summary>
    public virtual bool AffectRange => false;

    public virtual void OnEnter() { }
    public virtual void Update(BattleModel world) { }

    protected BattleElement? Caster(BattleModel world) => world.GetElement(srcTrace.elementInsId);

    protected BattleElement? FirstTarget(BattleModel world) => srcTrace.targetIds.Count == 0 ? null : world.GetElement(srcTrace.targetIds[0]);

    protected BattleViewActionElemOnBombHit NewHit(BattleElement target, int damage) => new()
    {
        elemInsId = target.insId,
        damage = damage,
        srcSumKey = propData.useSumKey,
        srcSumInsId = propData.insId,
        srcType = BattleDamageSrcType.Prop,
        propId = (int)propData.propId,
        propType = propData.propConf.type,
        propSubType = propData.propConf.subType,
    };

    protected void Heal(BattleModel world, BattleElement target, int amount) =>
        world.OnElementBeHeal(Caster(world), target, new BattleViewActionElemOnHeal { amount = amount, sumInsId = propData.insId });

    protected static void GiveBuff(BattleModel world, BattleElement target, int buffId) =>
        target.buffList.AddOne(world, target, BattleBuff.CreateBuff(world, buffId));
}
