namespace Kx.Battle;

public partial class BattleBuff
{
    /// <summary>Brawl picks last the whole round and are shown in a list of their own, so they file nothing.</summary>
    protected internal void AddEventViewAction(BattleModel world, BuffEventType buffEvent, string? eventData)
    {
        if (BuffType == BattlePropType.BrawlBuff) return;
        world.AddViewAction(new BattleViewActionElemBuffEvent
        {
            elemInsId = HoldElem.insId,
            elemSide = HoldElem.side,
            buffInsId = InsId,
            buffId = m_ServerId,
            buffLogicId = m_LogicId,
            buffEvent = buffEvent,
            eventData = eventData,
        });
    }

    protected BattleViewActionElemOnHeal NewViewActionElemOnHeal() => new() { sumInsId = SumInsId };

    protected BattleViewActionElemOnBombHit NewViewActionElemOnBombHit() => new() { srcSumKey = HoldElem.useSumKey, srcSumInsId = HoldElem.sumInsId };
}
