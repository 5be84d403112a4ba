namespace Kx.Battle;

public partial class BattleBuff
{
    /// <summary>
    /// Records an event for the view. Buffs that were chosen in a brawl record none, because they have a list of their own on the screen.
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
