using System.Numerics;

public class GunTests
{
    [Fact]
    public void DamageComesFromPartDefenceAndCharge()
    {
        using var arena = new Arena(change: stage => stage.players[0].weapon!.baseDamage = 10.3333f);
        var other = arena.Other;
        int Damage(BattlePlayerHitPart part) => arena.Shoot(arena.Self, other, part).damage;

        // The exact damage is 20.67, 10.33 and 7.23. The fractions are added up. When their sum exceeds 0.99, the damage gets one more point.
        Assert.Equal([20, 11, 7], new[] { BattlePlayerHitPart.Head, BattlePlayerHitPart.Body, BattlePlayerHitPart.Limbs }.Select(Damage));
        Assert.Equal([10, 10, 11], Enumerable.Repeat(BattlePlayerHitPart.Body, 3).Select(Damage));

        other.defense.ModifyDefFactor(2, BattlePlayerHitPart.None);
        Assert.Equal(1, Damage(BattlePlayerHitPart.Head));
        other.defense.ModifyDefFactor(-2, BattlePlayerHitPart.None);
        arena.World.GetPlayer(Duel.SelfId)!.phaseChargeRateCur = 2;
        Assert.InRange(Damage(BattlePlayerHitPart.Head), 41, 42);
    }

    [Fact]
    public void ABulletHitsAnElementOnceHoweverManyPellets()
    {
        using var arena = new Arena(new() { Gun = 1003001 });
        int health = arena.Other.health.cur;
        var record = arena.Shoot(arena.Self, arena.Other, projectiles: 5);
        var info = Assert.Single(record.elemOnHitInfos).Value;
        Assert.Equal(5, record.hitProjectileCount);
        Assert.Equal((health - record.damage, record.damage, 1), (arena.Other.health.cur, info.damage, arena.Other.health.bHittedCount));
        Assert.Equal(record.damage, arena.World.EntitySum.GetAmount(SumType.Deal, arena.Self.sumInsId));
        Assert.Equal(record.damage, arena.World.EntitySum.GetAmount(SumType.Taken, arena.Other.sumInsId));

        arena.Other.ModifyStateTag(ElemStateTag.ImmuneDamage, 1);
        record = arena.Shoot(arena.Self, arena.Other, projectiles: 5);
        Assert.Equal((0, 0, BattleOnHitReact.Immune),
            (record.damage, record.hitProjectileCount, record.elemOnHitInfos[arena.Other.insId].onHitReact));
        Assert.Equal(1, arena.World.GetPlayer(BattleStageConfig_Player.MachineUserId)!.dodgeTypeSum.Count("Gun"));
    }

    [Theory]
    [InlineData(10, new[] { 1, 1, 1 }, 10)]
    [InlineData(8, new[] { 1, 1 }, 8)]
    [InlineData(3, new[] { 1, 5 }, 3)]
    [InlineData(1, new[] { 1 }, 1)]
    public void PelletsFillTheirRings(int pellets, int[] rings, int expected)
    {
        using var arena = new Arena(new() { Gun = 1003001 });
        var shot = arena.Self.weapon!.shot;
        shot.shotgunProjectileCount = pellets;
        shot.shotgunDistributionCircleCountList = rings;
        shot.shotgunDistributionCircleCountWeight = rings.Sum();
        shot.shotgunDistributionRadius = 2;
        var center = new Vector2(1, 5);
        arena.World.AddInputAction(new BattleInputActionShoot { elemInsId = arena.Self.insId, center = center });
        var distances = arena.World.m_Bullets[0].projectiles.Select(p => Vector2.Distance(p.emitAt, center)).ToList();
        Assert.Equal(expected, distances.Count);
        Assert.Equal(0, distances[0]);
        Assert.All(distances, distance => Assert.InRange(distance, 0, 2.001f));
        Assert.Equal(distances.Order(), distances.OrderBy(distance => (int)(distance * 10) / 10f).Order());
    }

    [Fact]
    public void ReloadingGoesStepByStep()
    {
        using var arena = new Arena(change: stage =>
        {
            var gun = stage.players[0].weapon!;
            (gun.bulletCapacity, gun.reloadForwardDt, gun.reloadSingleDt, gun.reloadBackwardDt) = (2, 500, 200, 300);
        });
        var weapon = arena.Self.weapon!;
        arena.Shoot(arena.Self, arena.Other);
        arena.Shoot(arena.Self, arena.Other);
        Assert.True(arena.Self.HasStateTag(ElemStateTag.DisableAttack));
        arena.Step(40);
        Assert.Equal("2:Forward0 12:Reloading1 16:Reloading2 20:Backward2 26:None2",
            arena.Told<BattleViewActionElemReload>(r => $"{r.step}{r.bulletLeft}"));
        Assert.False(arena.Self.HasStateTag(ElemStateTag.DisableAttack));

        weapon.ModifySpeed(1);
        Assert.Equal((5, 2, 3), (weapon.reload!.finalForwardCostFrame, weapon.reload.finalSingleCostFrame, weapon.reload.finalBackwardCostFrame));
        weapon.ModifySpeed(20);
        Assert.Equal(5, weapon.shot.AttackSpeed);
    }

    /// <summary>Each step alone is rounded to logic frames. The player must not notice it, even if a gun loads many rounds or fires fast.</summary>
    [Theory]
    [InlineData(30, 50), InlineData(12, 100)]
    public void AFasterGunIsFasterByTheShareThatItsBuffNames(int capacity, int single)
    {
        using var arena = new Arena(change: stage =>
        {
            var gun = stage.players[0].weapon!;
            (gun.bulletCapacity, gun.reloadForwardDt, gun.reloadSingleDt, gun.reloadBackwardDt, gun.shootCooldownDt) = (capacity, 300, single, 300, 150);
        });
        var weapon = arena.Self.weapon!;
        weapon.ModifySpeed(0.4f);
        int pauses = 0;
        for (int i = 0; i < capacity; i++)
        {
            pauses += weapon.shot.finalShootCooldownFrame;
            arena.Shoot(arena.Self, arena.Other);
        }
        Assert.InRange(pauses * 50 - capacity * 150 / 1.4, -50, 50);
        int begun = arena.World.FrameId;
        while (weapon.IsReloading) arena.Step();
        Assert.InRange((arena.World.FrameId - begun) * 50 - (600 + capacity * single) / 1.4, -50, 50);
    }

    [Fact]
    public void ABurstEndsWithALongPause()
    {
        using var arena = new Arena(change: stage =>
        {
            var gun = stage.players[0].weapon!;
            (gun.comboShootCount, gun.comboShootCD, gun.shootCooldownDt, gun.bulletCapacity) = (3, 200, 1000, 30);
        });
        List<int> pauses = [];
        for (int i = 0; i < 5; i++)
        {
            arena.Shoot(arena.Self, arena.Other);
            pauses.Add(arena.Self.weapon!.shot.finalShootCooldownFrame);
        }
        Assert.Equal([4, 4, 20, 4, 4], pauses);
    }

    [Fact]
    public void BulletsOfAPlayerAndHisDroneAreTwoThings()
    {
        using var arena = new Arena(new() { Drones = [1100045] });
        while (!arena.World.m_Bullets.Any(b => b.srcElemInsId != arena.Self.insId)) arena.Step();
        var drones = arena.World.m_Bullets[0];
        arena.World.AddInputAction(new BattleInputActionShoot { elemInsId = arena.Self.insId });
        Assert.Equal(drones.insId, arena.World.m_Bullets[^1].insId);
        Assert.Same(drones, arena.World.GetBullet(drones.srcElemInsId, drones.insId));
        Assert.Equal(arena.Self.insId, arena.World.GetBullet(arena.Self.insId, drones.insId)!.srcElemInsId);
    }

    [Fact]
    public void HitsChargeThePlayerUp()
    {
        var player = new BattlePlayer { phaseChargeMax = [0, 100, 250], phaseChargeRate = [1, 1.2f, 1.4f] };
        List<string> phases = [];
        foreach (int amount in new[] { 60, 60, 250, 900 })
        {
            player.AddPhaseCharge(amount);
            phases.Add($"{player.phaseChargeIndex}/{player.phaseChargeCur}");
        }
        Assert.Equal("0/60 1/0 2/0 2/900", string.Join(' ', phases));
        Assert.Equal(1.4f, player.phaseChargeRateCur);
    }

    [Fact]
    public void MachinesChooseByTauntAndAimAsWellAsTheyCan()
    {
        using var arena = new Arena(new() { Drones = [1100047, 1100045] }, alive: true, change: stage =>
        {
            Arena.Calm(stage.players[0]);
            stage.players[1].shootAccuracyFactor = 1000;
            stage.players[1].logicBehaviorData = null;
        });
        arena.Self.health.hpMaxBase = arena.Self.health.cur = 100000;
        foreach (var (id, taunt) in new[] { (BattleElemSubType.DroneDef, 200), (BattleElemSubType.DroneAtk, 1) })
        {
            while (arena.World.m_Elements.All(elem => elem.elemSubType != id)) arena.Step();
            arena.World.m_Elements.First(elem => elem.elemSubType == id).tauntValue = taunt;
        }
        var wanted = arena.World.m_Elements.First(elem => elem.elemSubType == BattleElemSubType.DroneDef);
        arena.Step(60);
        var shots = arena.All<BattleViewActionElemOnHitBullet>()
            .Where(shot => shot.srcElemInsId == arena.Other.insId && shot.frameId > arena.World.FrameId - 15).ToList();
        Assert.All(shots, shot => Assert.True(shot.elemOnHitInfos.ContainsKey(wanted.insId) || !wanted.health.isAlive));
        Assert.Equal(100, arena.Other.ai!.shootAccuracy >= 100 ? 100 : 0);
    }
}
