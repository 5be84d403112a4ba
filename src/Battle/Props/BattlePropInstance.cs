using System.Numerics;

namespace Kx.Battle;

/// <summary>One use of a prop on its way. Most kinds act in the frame of the use and end at once.</summary>
public abstract partial class BattlePropInstance
{
    public BattleSourceTrace srcTrace = null!;
    public int startFrame;
    public BattleProperty propData = null!;

    /// <summary>Where its user aimed; his next use has an aim of its own.</summary>
    public Vector2 aimCenter;

    /// <summary>It is dropped at the end of the frame.</summary>
    public bool IsEnd { get; set; }

    /// <summary>Acts on the opposing player, whoever was chosen.</summary>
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
