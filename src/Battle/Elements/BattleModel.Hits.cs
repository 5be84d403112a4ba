namespace Kx.Battle;

/// <summary>Healing, and hits by props and buffs. For hits by bullets see <see cref="BattleShotSystem"/>.</summary>
public partial class BattleModel
{
    /// <summary>
    /// Applies a hit by a prop or a buff, and completes its record. The caller has set the target, the base damage, the source and the intended
    /// knock-back.
    /// </summary>
    public void OnElementBeHitted(BattleElement srcElem, BattleElement onHitElem, BattleViewActionElemOnBombHit actOnHit)
    {
        if (Result.resultType != BattleResultType.None) return;
        BattlePlayer? srcPlayer = GetPlayer(srcElem.userId), hitPlayer = GetPlayer(onHitElem.userId);
        actOnHit.srcElemInsId = srcElem.insId;
        actOnHit.srcElemSide = srcElem.side;
        actOnHit.elemSide = onHitElem.side;
        actOnHit.damage = PropDamage(onHitElem, actOnHit.damage, srcPlayer?.phaseChargeRateCur ?? 1);
        srcElem.Fire(EventNoticeType.ElemHitBefore, this, actOnHit);
        onHitElem.Fire(EventNoticeType.ElemBeHitBefore, this, actOnHit);

        if (onHitElem.HasStateTag(ElemStateTag.ImmuneDamage))
        {
            hitPlayer?.dodgeDamageSum.Add(actOnHit.srcSumKey, actOnHit.damage);
            hitPlayer?.dodgeTypeSum.Add(actOnHit.propSubType.ToString(), 1);
            actOnHit.damage = 0;
            actOnHit.onHitReact |= BattleOnHitReact.Immune;
        }
        else hitPlayer?.injuredSum.Add(onHitElem.useSumKey, actOnHit.damage);

        actOnHit.realDamage = onHitElem.health.Take(actOnHit.damage);
        if (actOnHit.srcType == BattleDamageSrcType.Prop) onHitElem.health.pHittedCount++;
        KnockBack(onHitElem, actOnHit);
        actOnHit.hpCur = onHitElem.health.cur;
        actOnHit.hpMax = onHitElem.health.max;
        if (srcElem.side != onHitElem.side) CountDamage(srcPlayer, onHitElem, actOnHit);

        srcElem.Fire(EventNoticeType.ElemHitAfter, this, actOnHit);
        onHitElem.Fire(EventNoticeType.ElemBeHitAfter, this, actOnHit);
        AddViewAction(actOnHit);
        if (!onHitElem.health.isAlive) OnElementDead(onHitElem, srcElem, actOnHit);
    }

    /// <summary>Cuts the damage to thousandths before it's rounded up. Otherwise a tiny rounding error could add a whole point.</summary>
    static int PropDamage(BattleElement onHitElem, int damage, float chargeRate)
    {
        float x = (float)((float)(1 - onHitElem.defense.GetPropDefFactor) * damage);
        return FixedNumber.Create((float)(x * chargeRate), 1000).Ceil();
    }

    void KnockBack(BattleElement elem, BattleViewActionElemOnBombHit hit)
    {
        if (hit.damage >= 1 && hit.hitbackDistance >= 1 && elem.moveAssist is { CanBeHitback: true })
            hit.hitbackDistance = MoveSystemUtil.FireHitback(this, elem, hit.hitbackFrame, hit.hitbackXDir, hit.hitbackDistance);
        else hit.hitbackFrame = hit.hitbackXDir = hit.hitbackDistance = 0;
    }

    void CountDamage(BattlePlayer? srcPlayer, BattleElement onHitElem, BattleViewActionElemOnBombHit hit)
    {
        if (srcPlayer != null)
        {
            srcPlayer.totalDamage += hit.realDamage;
            srcPlayer.dealDamageSum.Add(hit.srcSumKey, hit.damage);
        }
        EntitySum.AddAmount(SumType.Deal, hit.srcSumInsId, hit.realDamage);
        EntitySum.AddAmount(SumType.Taken, onHitElem.sumInsId, hit.realDamage);
    }

    public void OnElementBeHeal(BattleElement? srcElem, BattleElement onHealElem, BattleViewActionElemOnHeal actOnHeal)
    {
        var health = onHealElem.health;
        actOnHeal.elemInsId = onHealElem.insId;
        onHealElem.Fire(EventNoticeType.ElemBeHealBefore, this, actOnHeal);
        int before = health.cur;
        health.cur = Math.Min(health.cur + actOnHeal.amount, health.max);
        actOnHeal.realAmount = health.cur - before;
        onHealElem.Fire(EventNoticeType.ElemBeHealAfter, this, actOnHeal);
        actOnHeal.hpCur = health.cur;
        actOnHeal.hpMax = health.max;
        EntitySum.AddAmount(SumType.Heal, actOnHeal.sumInsId, actOnHeal.realAmount);
        AddViewAction(actOnHeal);
    }
}
