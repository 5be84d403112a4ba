namespace Kx.Battle;

public partial class BattleAiSystem
{
    /// <summary>Finds what the bullets of machine players and drones hit. A person's hits are found on that person's device.</summary>
    public void UpdateBullet(BattleModel world)
    {
        foreach (var bullet in world.m_Bullets)
            if (world.FrameId >= bullet.endFrame && world.GetElement(bullet.srcElemInsId) is { ai: not null } shooter)
                FindHits(world, shooter, bullet);
    }

    void FindHits(BattleModel world, BattleElement shooter, BattleBullet bullet)
    {
        bullet.state = BattleBullet.State.Damaged;
        bullet.hittedInfos = new(bullet.projectiles.Count);
        m_TargetElements.Clear();
        world.GetTargetElemsWithPriority(shooter, BattleTargetType.EnemyAll, m_TargetElements);
        for (int i = 0; i < bullet.projectiles.Count; i++) FindHits(bullet, bullet.projectiles[i], i);
        m_TargetElements.Clear();
    }

    /// <summary>Finds what one projectile hits. It passes through targets whose armour is weaker than the bullet.</summary>
    void FindHits(BattleBullet bullet, BattleProjectile projectile, int index)
    {
        bool hitAny = false;
        foreach (var target in m_TargetElements)
        {
            var part = target.transform3D.CheckHit(projectile.emitAt);
            if (part is BattlePlayerHitPart.None or BattlePlayerHitPart.Miss) continue;
            hitAny = true;
            projectile.hitElemInsId = target.insId;
            projectile.hitPart = part;
            bullet.hittedInfos!.Add(new() { emitAt = projectile.emitAt, hitPart = part, hitElemInsId = target.insId, projectileIndex = index });
            if (target.armorLevel >= bullet.penetrateLevel) break;
        }
        if (!hitAny) bullet.hittedInfos!.Add(new()
        {
            emitAt = projectile.emitAt, hitPart = BattlePlayerHitPart.Miss, hitElemInsId = -1, projectileIndex = index,
        });
    }
}
