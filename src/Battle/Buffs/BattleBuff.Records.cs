namespace Kx.Battle;

public partial class BattleBuff
{
    /// <summary>
    /// Records an event for the view. Brawl picks record none: they last the whole round and have a list of their own on the screen.
    /// </summary>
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
