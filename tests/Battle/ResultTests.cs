public class ResultTests
{
    [Fact]
    public void TheFirstDeathOfAFigureDecides()
    {
        using var arena = new Arena();
        arena.Self.health.cur = arena.Other.health.cur = 1;
        var shot = arena.Shoot(arena.Self, arena.Other, BattlePlayerHitPart.Head);
        arena.Hit(arena.Self, 100);
        var result = arena.World.Result;
        Assert.Equal((BattleResultType.Win, 1, Duel.SelfId, true, arena.Self.sumInsId),
            (result.resultType, result.winnerSide, result.winnerUserId, result.isHeadShot, result.finisherSumInsId));
        Assert.True(shot.lastShoot && arena.All<BattleViewActionElemDead>().Single().lastEnemy);
        Assert.Equal(1, arena.Self.health.cur);
    }

    [Fact]
    public void AtTheTimeLimitHealthAndDamageCount()
    {
        foreach (var (damage, expected) in new[] { (0, BattleResultType.Draw), (5, BattleResultType.Lose) })
        {
            // The drone stands before its owner, but only the players' health and damage decide the result.
            using var arena = new Arena(other: new() { Drones = [1100047] });
            arena.StepTo(2390);
            if (damage > 0) arena.Hit(arena.Self, damage);
            arena.StepTo(2400);
            Assert.Equal((expected, true), (arena.World.Result.resultType, arena.World.Result.isOverTime));
        }
    }

    [Fact]
    public void ADeathInTheLastFrameCountsMoreThanTheClock()
    {
        using var arena = new Arena();
        arena.StepTo(2399);
        (arena.Self.health.cur, arena.Other.health.cur) = (1, 1);
        arena.Other.weapon!.shot.dealDamageSum = 1000;
        arena.Shoot(arena.Self, arena.Other);
        Assert.Equal((2400, BattleResultType.Win, false), (arena.World.FrameId, arena.World.Result.resultType, arena.World.Result.isOverTime));
    }

    [Fact]
    public void PropsHurtByTheWeakestDefenceAndPushOnlyWhoIsNotPushedYet()
    {
        using var arena = new Arena(change: stage => stage.players.ForEach(player => player.player.moveSpeed = 100));
        arena.Other.defense.SetDef(BattlePlayerHitPart.Head, 100);
        arena.Other.defense.SetDef(BattlePlayerHitPart.Body, 50);
        // The weakest defence, 50, keeps off 0.5 * 50 / 150 of the damage.
        Assert.Equal(84, arena.Hit(arena.Other, 100).damage);

        BattleViewActionElemOnBombHit Push()
        {
            var hit = new BattleViewActionElemOnBombHit
            {
                elemInsId = arena.Other.insId, damage = 1, hitbackFrame = 10, hitbackXDir = 1, hitbackDistance = 50,
            };
            arena.World.OnElementBeHitted(arena.Self, arena.Other, hit);
            return hit;
        }
        Assert.Equal([50, 0], new[] { Push().hitbackDistance, Push().hitbackDistance });
        float x = arena.Other.transform3D.pos3d.X;
        arena.Step(10);
        Assert.Equal(x + 9 * 0.05f, arena.Other.transform3D.pos3d.X, 3);
        Assert.Equal(0, arena.Other.moveAssist.hitBackXDir);
    }

    [Fact]
    public void WhoIsDeadDoesNotDieAgain()
    {
        using var arena = new Arena(new() { Drones = [1100047] });
        arena.Step(110);
        var drone = arena.World.m_Elements.Single(elem => elem.elemType == BattleElemType.Drone);
        arena.Hit(drone, 1000);
        arena.Hit(drone, 1000);
        Assert.Equal(2, arena.World.GetElementCount(1));
        arena.Step();
        Assert.Single(arena.All<BattleViewActionElemDead>());
        Assert.Equal(1, arena.World.GetElementCount(1));
    }

    [Fact]
    public void TheFirstDuelsHaveNoClock()
    {
        var services = GameContent.NewServices();
        services.LocalPvpCount = 0;
        Assert.Equal(-1, new BattleLevelInfo(services) { gameTime = 120 }.gameTime);
        services.LocalPvpCount = 100;
        Assert.Equal(120, new BattleLevelInfo(services) { gameTime = 120 }.gameTime);
    }
}
