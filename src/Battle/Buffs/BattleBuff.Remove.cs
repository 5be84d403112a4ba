namespace Kx.Battle;

public partial class BattleBuff
{
    public void BeTimeover(BattleModel world) => Remove(world, BuffRemoveType.TimeOver);
    public void BeInterrupt(BattleModel world) => Remove(world, BuffRemoveType.Interrupt);
    public void BeDisperse(BattleModel world) => Remove(world, BuffRemoveType.Disperse);
    public void BeHoldElemDead(BattleModel world) => Remove(world, BuffRemoveType.HolderDead);
    public void BeMutexed(BattleModel world) => Remove(world, BuffRemoveType.BeMutexed);

    public void Remove(BattleModel world, BuffRemoveType removeType)
    {
        if (m_StateTag.Has((int)BuffStateTag.InterruptByActiveProp))
            HoldElem.actionNotice.Remove(nameof(EventNoticeType.ElemBeHitAfter), OnHolderHit);
        RemoveType = removeType;
        OnRemoved(world, HoldElem);
        if (removeType != BuffRemoveType.HolderDead) AddEventViewAction(world, BuffEventType.Removed, null);
        if (BuffSubType == BattlePropSubType.NegativeBuff && world.GetPlayer(HoldElem.userId) is { } owner)
            owner.debuffLastMis += world.Frame2Ms(world.FrameId - m_StartFrame);
    }

    internal void ListenForInterrupt()
    {
        if (m_StateTag.Has((int)BuffStateTag.InterruptByActiveProp)) HoldElem.actionNotice.Add(nameof(EventNoticeType.ElemBeHitAfter), OnHolderHit);
    }

    /// <summary>Ends a potion's buff when an active prop (a bomb or a barrage) hurts the holder.</summary>
    void OnHolderHit(object?[] args)
    {
        var hit = (BattleViewActionElemOnBombHit)args[1]!;
        if (hit.propType == BattlePropType.ActiveProp && (hit.onHitReact & BattleOnHitReact.Immune) == 0) BeInterrupt((BattleModel)args[0]!);
    }
}
