namespace Kx.Battle;

/// <summary>
/// The shield of the avenge drone, which switches itself on and off. While it is on, the drone attracts fire, and players who hit the drone are hurt
/// themselves.
/// </summary>
public class BattleBuffDroneAvenge : BattleBuff
{
    public enum EventData
    {
        Avenge = 0,
        ToOn = 1,
        ToOff = 2,
    }

    /// <summary>The damage to a player who hits the drone while its shield is on. Set by the creator of the drone.</summary>
    public int Damage;
    public int OnDurationFrame, OffDurationFrame;
    public float TauntDeltaFactor;

    bool m_IsOn = true;
    int m_NextAlterFrame;

    public override void Init(BattleModel world, TblFightBuff config)
    {
        base.Init(world, config);
        Damage = 0;
    }

    public override void OnAdded(BattleModel world, BattleElement holder)
    {
        holder.actionNotice.Add(nameof(EventNoticeType.ElemBeShootBefore), OnHolderShot);
        OnDurationFrame = world.Ms2Frame((int)m_BuffConf.effectList[0]);
        OffDurationFrame = world.Ms2Frame((int)m_BuffConf.effectList[1]);
        TauntDeltaFactor = m_BuffConf.effectList[2] / 100;
        Switch(world, holder, true);
    }

    public override void OnRemoved(BattleModel world, BattleElement holder) =>
        holder.actionNotice.Remove(nameof(EventNoticeType.ElemBeShootBefore), OnHolderShot);

    public override void Update(BattleModel world, BattleElement holder)
    {
        if (world.FrameId >= m_NextAlterFrame) Switch(world, holder, !m_IsOn);
    }

    void Switch(BattleModel world, BattleElement holder, bool on)
    {
        m_IsOn = on;
        m_NextAlterFrame = world.FrameId + (on ? OnDurationFrame : OffDurationFrame);
        holder.ModifyStateTag(ElemStateTag.ImmuneDamage, on ? 1 : -1);
        holder.tauntValueFactor += on ? TauntDeltaFactor : -TauntDeltaFactor;
        AddEventViewAction(world, BuffEventType.Triggered, on ? nameof(EventData.ToOn) : nameof(EventData.ToOff));
    }

    void OnHolderShot(object?[] args)
    {
        var world = (BattleModel)args[0]!;
        var shot = (BattleViewActionElemOnHitBullet)args[1]!;
        if (!m_IsOn || world.GetElement(shot.srcElemInsId) is not { elemType: BattleElemType.Player } shooter) return;
        AddEventViewAction(world, BuffEventType.Triggered, nameof(EventData.Avenge));
        if (shot.elemOnHitInfos.TryGetValue(HoldElem.insId, out var info)) info.onHitReact |= BattleOnHitReact.Avenge;
        var hit = NewViewActionElemOnBombHit();
        hit.elemInsId = shooter.insId;
        hit.damage = Damage;
        hit.srcType = BattleDamageSrcType.Avenge;
        hit.propId = int.Parse(HoldElem.useSumKey);
        hit.propType = BuffType;
        hit.propSubType = BuffSubType;
        hit.worldPos = shot.worldPos;
        world.OnElementBeHitted(HoldElem, shooter, hit);
    }
}
