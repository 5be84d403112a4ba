namespace Kx.Battle;

public partial class BattleShotSystem
{
    /// <summary>
    /// For the current bullet: the damage to each element, in the order of the hits, and how many projectiles hit each body part of opponents.
    /// </summary>
    readonly Dictionary<int, int> m_ElemTotalDamage = new(4);
    readonly CountMap<BattlePlayerHitPart> m_HitPartSumBullets = new();

    void UpdateBullets(BattleModel world)
    {
        var bullets = world.m_Bullets;
        for (int i = 0; i < bullets.Count; i++)
            if (bullets[i].state == BattleBullet.State.Damaged) Apply(world, bullets[i]);
        for (int i = bullets.Count - 1; i >= 0; i--)
            if (bullets[i].state == BattleBullet.State.Ended) bullets.RemoveAt(i);
    }

    void Apply(BattleModel world, BattleBullet bullet)
    {
        bullet.state = BattleBullet.State.Ended;
        if (world.GetElement(bullet.srcElemInsId) is not { weapon: { } weapon } shooter) return;
        var player = world.GetPlayer(shooter.userId);
        if (weapon.reload == null || bullet.emitFrame > weapon.reload.emptiedFrame) weapon.shot.bulletLeft--;

        var record = new BattleViewActionElemOnHitBullet { srcElemInsId = shooter.insId, srcElemSide = shooter.side, worldPos = bullet.emitAt };
        world.AddViewAction(record);
        CollectHits(world, player, shooter, bullet, record);
        CountParts(weapon.shot);

        shooter.Fire(EventNoticeType.ElemShootBefore, world, record);
        foreach (var (insId, damage) in m_ElemTotalDamage)
        {
            var info = record.elemOnHitInfos[insId];
            info.damage = damage;
            OnElementBeShootBefore(world, player, shooter, world.GetElement(insId)!, record, info);
        }
        record.aimCenter = bullet.emitAt;
        record.bulletLeft = bullet.bulletLeft;
        record.bulletMax = bullet.bulletMax;
        record.projectileCount = bullet.projectileCount;
        OnElementShootAfter(world, player, shooter, record);
    }

    void CollectHits(BattleModel world, BattlePlayer? player, BattleElement shooter, BattleBullet bullet, BattleViewActionElemOnHitBullet record)
    {
        m_ElemTotalDamage.Clear();
        m_HitPartSumBullets.Clear();
        foreach (var hit in bullet.hittedInfos!)
        {
            if (hit.hitPart is BattlePlayerHitPart.None or BattlePlayerHitPart.Miss || world.GetElement(hit.hitElemInsId) is not { } target)
            {
                record.projectiles.Add(new()
                {
                    elemInsId = hit.hitElemInsId, hitPart = BattlePlayerHitPart.Miss, worldPos = hit.emitAt, projectileIndex = hit.projectileIndex,
                });
                m_HitPartSumBullets.Add(BattlePlayerHitPart.None, 1);
                continue;
            }
            var outcome = OnProjectileHitTarget(world, player, shooter, target, bullet, hit);
            record.projectiles.Add(outcome);
            if (target.elemType == BattleElemType.Player) m_HitPartSumBullets.Add(hit.hitPart, 1);
            if (outcome.damage >= 1) record.hitProjectileCount++;
            if (!m_ElemTotalDamage.TryGetValue(target.insId, out int total)) record.elemOnHitInfos.Add(target.insId, new BattleElementOnHitInfo());
            m_ElemTotalDamage[target.insId] = total + outcome.damage;
            if (outcome.hitPart == BattlePlayerHitPart.Head) record.elemOnHitInfos[target.insId].hasHeadHit = true;
        }
    }

    void CountParts(BattleShot shot)
    {
        foreach (var (part, count) in m_HitPartSumBullets.RawMap)
        {
            shot.AddHitPartBullets(part, count);
            shot.AddHitPartShots(part, 1);
        }
    }

    /// <summary>Computes the damage of one hit, which is at least 1. Fractions are kept and added to later hits as whole points.</summary>
    public BattleProjectileHitInfo OnProjectileHitTarget(
        BattleModel world, BattlePlayer? player, BattleElement shooter, BattleElement target, BattleBullet bullet, BattleBulletHitted hit)
    {
        var shot = shooter.weapon!.shot;
        float rate = world.Config.Need<TblBodyPart>((int)hit.hitPart).rate;
        float kept = Math.Min(1, (float)(target.defense.GetDefBaseFactor(hit.hitPart) + target.defense.GetDefFactor(hit.hitPart)));
        float damage = (float)(rate * shot.GetDamage(hit.hitPart));
        damage = (float)(damage * (float)(1 - kept));
        damage = (float)((float)(damage * (player?.phaseChargeRateCur ?? 1)) * 1000);
        float rounded = MathF.Round((float)((float)(MathF.Round(damage) / 1000) * 100)) / 100;
        int whole = Math.Max(1, (int)MathF.Floor(rounded));
        shot.modDamage = (float)(shot.modDamage + (float)(rounded - whole));
        if (shot.modDamage > world.CommonConfig.atkMod1)
        {
            shot.modDamage -= 1;
            whole++;
        }
        return new()
        {
            elemInsId = target.insId, damage = whole, hitPart = hit.hitPart, worldPos = hit.emitAt, projectileIndex = hit.projectileIndex,
        };
    }
}
