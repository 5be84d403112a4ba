using System.Numerics;

/// <summary>Plays like a person: shoots whenever the gun can, hits more often than not, and now and then uses a prop that is ready.</summary>
sealed class Person(BattleModel world, long userId)
{
    readonly QORandom m_Hand = NewHand(userId);

    public int Hits { get; private set; }

    static QORandom NewHand(long userId)
    {
        var hand = new QORandom();
        hand.Init((int)userId * 1000 + 5);
        return hand;
    }

    /// <summary>Called between two logic frames. Fires shots in this world at once, and gives hits and prop uses to the caller.</summary>
    public void Play(Action<BattleInputAction> send)
    {
        var self = world.GetPlayer(userId)!.elem;
        var target = world.GetEnemyPlayer(self.side)!.elem;
        var shot = self.weapon!.shot;
        if (m_Hand.NextInt(0, 100) < 3) UseProp(self, target, send);
        if (self.HasStateTag(ElemStateTag.DisableAttack) || self.weapon.IsReloading || shot.bulletShooted >= shot.bulletMax) return;
        if (world.FrameId <= shot.lastShotFrame + shot.finalShootCooldownFrame) return;

        var box = target.transform3D.BoundingBox;
        var aim = new Vector2(box.X + m_Hand.NextFloat(-0.3f, 1.3f) * box.Width, box.Y + m_Hand.NextFloat(0.1f, 0.95f) * box.Height);
        world.AddInputAction(new BattleInputActionShoot { userId = userId, elemInsId = self.insId, center = aim });
        var bullet = world.m_Bullets.Last(b => b.srcElemInsId == self.insId);
        bullet.state = BattleBullet.State.Collisioned;
        var hit = new BattleInputActionBulletHit { userId = userId, elemInsId = self.insId, bulletInsId = bullet.insId, center = aim };
        foreach (var (index, projectile) in bullet.projectiles.Index())
        {
            var part = target.transform3D.CheckHit(projectile.emitAt);
            bool miss = part == BattlePlayerHitPart.Miss;
            if (!miss) Hits++;
            hit.hitInfos.Add(new() { emitAt = projectile.emitAt, hitPart = part, hitElemInsId = miss ? -1 : target.insId, projectileIndex = index });
        }
        send(hit);
    }

    void UseProp(BattleElement self, BattleElement target, Action<BattleInputAction> send)
    {
        if (self.AllProps.FirstOrDefault(prop => prop.status == BattlePropStatus.Idle) is not { } prop) return;
        var at = target.transform3D.pos;
        // Messages carry thousandths of a unit, so this place must not be more exact.
        send(new BattleInputActionUseProp
        {
            userId = userId, elemInsId = self.insId, propId = (int)prop.propId, propIndex = prop.useIndex,
            aimCenter = new((int)(at.X * 1000) / 1000f, (int)(at.Y * 1000) / 1000f, 0),
        });
    }
}
