namespace Kx.Battle;

/// <summary>
/// Controls a barrage, which is one flyer of a swarm: it flies in, stands still for a moment, hits the opposing player and disappears. If a gun
/// destroys it before that, it destroys the barrages near it too.
/// </summary>
public class BattleBuffBarrage : BattleBuff
{
    const string StartHitEvent = "StartHit";

    /// <summary>Set by the creator of the barrage, like the two values below.</summary>
    public int Damage;
    public float ExplosionRange;
    public int HitDurationFrame;

    int m_StartHitFrame;

    public override void Init(BattleModel world, TblFightBuff config)
    {
        base.Init(world, config);
        Damage = 0;
        ExplosionRange = 0;
        HitDurationFrame = 0;
    }

    public override void OnAdded(BattleModel world, BattleElement holder)
    {
        holder.actionNotice.Add(nameof(EventNoticeType.ElemDead), OnHolderDead);
        m_StartHitFrame = m_EndFrame - HitDurationFrame;
    }

    public override void Update(BattleModel world, BattleElement holder)
    {
        if (world.FrameId < m_StartHitFrame) return;
        m_StartHitFrame = int.MaxValue;
        holder.movement?.Disable();
        holder.ModifyStateTag(ElemStateTag.ImmuneDamage, 1);
        AddEventViewAction(world, BuffEventType.Triggered, StartHitEvent);
    }

    public override void OnRemoved(BattleModel world, BattleElement holder)
    {
        holder.actionNotice.Remove(nameof(EventNoticeType.ElemDead), OnHolderDead);
        if (RemoveType != BuffRemoveType.TimeOver) return;
        if (Damage > 0 && world.GetEnemyPlayer(holder.side) is { } enemy && world.GetElement(enemy.elemInsId) is { } target)
            Hit(world, holder, target, Damage, int.Parse(holder.useSumKey));
        holder.health.cur = 0;
        world.OnElementDead(holder, holder, null);
    }

    void OnHolderDead(object?[] args)
    {
        var world = (BattleModel)args[0]!;
        var death = (BattleViewActionElemDead)args[1]!;
        if (death.isSuicide || death.damageSrcType != BattleDamageSrcType.Gun) return;
        var dead = HoldElem;
        foreach (var near in world.FindElementsNearBy(dead, ExplosionRange))
            if (near.side == dead.side && near.elemType == BattleElemType.Barrage) Hit(world, dead, near, near.health.cur, m_ServerId);
    }

    void Hit(BattleModel world, BattleElement source, BattleElement target, int damage, int propId)
    {
        var hit = NewViewActionElemOnBombHit();
        hit.srcElemInsId = source.insId;
        hit.elemInsId = target.insId;
        hit.damage = damage;
        hit.srcType = BattleDamageSrcType.Prop;
        hit.propId = propId;
        hit.propType = BattlePropType.ActiveProp;
        hit.propSubType = BattlePropSubType.BarrageProp;
        world.OnElementBeHitted(source, target, hit);
    }
}
