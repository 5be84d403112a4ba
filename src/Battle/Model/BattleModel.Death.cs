namespace Kx.Battle;

public partial class BattleModel
{
    /// <summary>Removes a dead element. The death of an avatar decides the fight, and after that nobody dies any more.</summary>
    /// <param name="actReason">The hit of a prop or a bullet that killed the element. Null if the element ended by itself.</param>
    public void OnElementDead(BattleElement deadElem, BattleElement killerElem, BattleViewAction? actReason)
    {
        // An element that has died can be hit by another bullet in the same frame, but must not die again.
        if (Result.resultType != BattleResultType.None || m_DeElements.Contains(deadElem)) return;
        if (deadElem.insId == SelfPlayerElemInsId) Decide(BattleResultType.Lose);
        else if (deadElem.insId == EnemyPlayerElemInsId) Decide(BattleResultType.Win);

        var actDead = new BattleViewActionElemDead
        {
            elemInsId = deadElem.insId,
            killerElemInsId = killerElem.insId,
            isSuicide = deadElem == killerElem,
        };
        TellReason(actDead, deadElem, killerElem, actReason);

        deadElem.Fire(EventNoticeType.ElemDead, this, actDead);
        deadElem.buffList.OnHoldElemDead(this, deadElem);
        if (!actDead.isSuicide) killerElem.Fire(EventNoticeType.ElemKill, this, actDead);
        AddViewAction(actDead);
        RemoveElement(deadElem);
    }

    /// <param name="result">The result from the local player's point of view.</param>
    internal void Decide(BattleResultType result)
    {
        Result.resultType = result;
        (Result.winnerSide, Result.winnerUserId) = result switch
        {
            BattleResultType.Win => (SelfSide, SelfUserId),
            BattleResultType.Lose => (EnemySide, EnemyUserId),
            _ => (0, -1),
        };
    }

    void TellReason(BattleViewActionElemDead actDead, BattleElement deadElem, BattleElement killerElem, BattleViewAction? actReason)
    {
        bool decided = Result.resultType != BattleResultType.None;
        if (actReason is BattleViewActionElemOnBombHit hit)
        {
            actDead.damageSrcType = hit.srcType;
            if (!decided) return;
            actDead.lastEnemy = true;
            Result.finisherSumInsId = hit.srcSumInsId;
        }
        else if (actReason is BattleViewActionElemOnHitBullet shot)
        {
            actDead.damageSrcType = BattleDamageSrcType.Gun;
            if (!decided) return;
            shot.lastShoot = actDead.lastEnemy = true;
            Result.finisherSumInsId = killerElem.sumInsId;
            Result.isHeadShot = shot.elemOnHitInfos.TryGetValue(deadElem.insId, out var info) && info.hasHeadHit;
        }
    }
}
