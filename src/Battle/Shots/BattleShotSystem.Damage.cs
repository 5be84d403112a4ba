namespace Kx.Battle;

public partial class BattleShotSystem
{
    /// <summary>Applies all damage of one bullet to one element.</summary>
    public void OnElementBeShootBefore(
        BattleModel world, BattlePlayer? player, BattleElement shooter, BattleElement target, BattleViewActionElemOnHitBullet record,
            BattleElementOnHitInfo info)
    {
        if (world.Result.resultType != BattleResultType.None) return;
        shooter.targetElemInsId = info.insId = target.insId;
        target.Fire(EventNoticeType.ElemBeShootBefore, world, record);

        string gun = shooter.weapon!.useSumKey;
        var hitPlayer = world.GetPlayer(target.userId);
        if (target.HasStateTag(ElemStateTag.ImmuneDamage))
        {
            hitPlayer?.dodgeDamageSum.Add(gun, info.damage);
            hitPlayer?.dodgeTypeSum.Add(nameof(BattleDamageSrcType.Gun), 1);
            TakeBack(record, info);
        }
        else
        {
            hitPlayer?.injuredSum.Add(target.useSumKey, info.damage);
            player?.dealDamageSum.Add(gun, info.damage);
        }
        record.damage += info.damage;
        info.realDamage = target.health.Take(info.damage);
        record.realDamage += info.realDamage;
        target.health.bHittedCount++;
        info.hpCur = target.health.cur;
        info.hpMax = target.health.max;
        world.EntitySum.AddAmount(SumType.Taken, target.sumInsId, info.realDamage);
        if (info.damage >= 1) KnockBack(world, target, info);
    }

    static void TakeBack(BattleViewActionElemOnHitBullet record, BattleElementOnHitInfo info)
    {
        info.damage = 0;
        info.onHitReact |= BattleOnHitReact.Immune;
        foreach (var projectile in record.projectiles)
        {
            if (projectile.elemInsId != info.insId) continue;
            if (projectile.damage >= 1) record.hitProjectileCount--;
            projectile.damage = 0;
        }
    }

    static void KnockBack(BattleModel world, BattleElement target, BattleElementOnHitInfo info)
    {
        var assist = target.moveAssist;
        info.dodgeFrame = world.Random.NextInt(assist.hitbackFrameMin, assist.hitbackFrameMax);
        info.dodgeXDir = world.Random.NextInt(0, 100) % 2 == 1 ? -1 : 1;
        info.dodgeDistance = MoveSystemUtil.FireHitback(world, target, info.dodgeFrame, info.dodgeXDir, target.hitbackDistance);
    }

    public void OnElementShootAfter(BattleModel world, BattlePlayer? player, BattleElement shooter, BattleViewActionElemOnHitBullet record)
    {
        if (world.Result.resultType != BattleResultType.None) return;
        var shot = shooter.weapon!.shot;
        shot.dealDamageSum += record.damage;
        world.EntitySum.AddAmount(SumType.Deal, shooter.sumInsId, record.realDamage);
        if (player != null) player.totalDamage += record.realDamage;
        shooter.Fire(EventNoticeType.ElemShootAfter, world, record);
        foreach (int insId in record.elemOnHitInfos.Keys)
        {
            if (world.GetElement(insId) is not { } target) continue;
            target.Fire(EventNoticeType.ElemBeShootAfter, world, record);
            if (!target.health.isAlive) world.OnElementDead(target, shooter, record);
        }
        if (player != null && player.elemInsId == shooter.insId) player.AddPhaseCharge(record.hitProjectileCount * shot.phaseCharge);
    }
}
