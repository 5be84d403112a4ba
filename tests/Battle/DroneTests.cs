public class DroneTests
{
    static readonly int[] s_all = [1100045, 1100046, 1100047, 1100048, 1100049, 1100050];

    [Fact]
    public void DronesComeOnceInCarryOrder()
    {
        using var arena = new Arena(new() { Drones = s_all[..4] }, change: stage =>
        {
            stage.players[0].carryDrones!.Insert(1, null);
            foreach (var drone in stage.players[0].carryDrones!)
                if (drone != null) drone.activeDelay = 3000;
        });
        arena.Step(400);
        Assert.Equal("60:0 Live 60:2 Live 60:3 Live 60:4 Live", arena.Told<BattleViewActionDroneLifeEvent>(r => $"{r.carryIndex} {r.lifeStep}"));

        var drone = arena.World.m_Elements.First(elem => elem.elemSubType == BattleElemSubType.DroneDef);
        arena.Shoot(arena.Other, drone, projectiles: 30);
        arena.Step(400);
        Assert.Equal("3 Dead", arena.Told<BattleViewActionDroneLifeEvent>(r => $"{r.carryIndex} {r.lifeStep}").Split(':')[^1]);
        Assert.DoesNotContain(drone, arena.World.m_Elements);
        Assert.Equal(BattleResultType.None, arena.World.Result.resultType);
    }

    [Fact]
    public void OnlyArmedDronesShoot()
    {
        foreach (int id in s_all)
        {
            using var arena = new Arena(new() { Drones = [id] });
            arena.Step(400);
            var drone = arena.All<BattleViewActionPlayerSpawn>()[^1].element;
            bool armed = GameContent.Tables.Need<TblDroneProp>(drone.useSumKey) is { damage: >= 1, attackInterval: >= 1 };
            Assert.Equal(armed, drone.weapon != null);
            Assert.Equal(armed, arena.All<BattleViewActionElemOnHitBullet>().Any(shot => shot.srcElemInsId == drone.insId));
        }
    }

    [Fact]
    public void TheAvengersShieldGoesOnAndOffAndHitsBack()
    {
        using var arena = new Arena(new() { Drones = [1100049] }, new() { Drones = [1100045] });
        arena.Step(150);
        var shield = (BattleBuffDroneAvenge)arena.World.m_Elements.Single(elem =>
            elem.elemSubType == BattleElemSubType.DroneAvenge).buffList.buffs[0];
        var drone = shield.HoldElem;
        int up = arena.All<BattleViewActionElemBuffEvent>().First(r => r.eventData == "ToOn").frameId, health = drone.health.cur,
            own = arena.Other.health.cur;
        arena.StepTo(up + 20);
        var shot = arena.Shoot(arena.Other, drone);
        Assert.Equal(BattleOnHitReact.Immune | BattleOnHitReact.Avenge, shot.elemOnHitInfos[drone.insId].onHitReact);
        Assert.Equal((health, own - shield.Damage), (drone.health.cur, arena.Other.health.cur));

        arena.StepTo(up + shield.OnDurationFrame + 20);
        arena.Shoot(arena.Other, drone);
        Assert.True(drone.health.cur < health);
        Assert.Equal(own - shield.Damage, arena.Other.health.cur);
        arena.StepTo(up + shield.OnDurationFrame * 2 + shield.OffDurationFrame + 1);
        Assert.Equal($"ToOn:{up} ToOff:{up + shield.OnDurationFrame} ToOn:{up + shield.OnDurationFrame + shield.OffDurationFrame} ToOff:{up + shield.OnDurationFrame * 2 + shield.OffDurationFrame}",
            string.Join(' ', arena.All<BattleViewActionElemBuffEvent>().Where(r => r.eventData is "ToOn" or "ToOff")
                .Select(r => $"{r.eventData}:{r.frameId}")));
    }

    [Fact]
    public void DronesTrailTheirOwner()
    {
        using var arena = new Arena(new() { Drones = [1100045] });
        arena.Step(110);
        var drone = arena.World.m_Elements.Single(elem => elem.elemType == BattleElemType.Drone);
        float gap = drone.movement!.initPosition.X - arena.Self.transform3D.pos3d.X;
        for (int i = 0; i < 300; i++)
        {
            arena.Self.moveAssist.delta.X = 1; // as if the player ran
            arena.Self.transform3D.pos3d.X = 100;
            arena.Step();
        }
        Assert.InRange(drone.movement.initPosition.X, 100 + gap - 14, 100 + gap + 14);   // the drone also hovers
    }

    [Fact]
    public void TheLastBeeFliesRoundsInOnePlace()
    {
        using var arena = new Arena(new() { Drones = [1100050] });
        while (!arena.World.m_Elements.Exists(elem => elem.elemType == BattleElemType.Drone)) arena.Step();
        var bee = arena.World.m_Elements.Single(elem => elem.elemType == BattleElemType.Drone);
        var middle = bee.movement!.initPosition;
        HashSet<(bool, bool)> quarters = [];
        for (int i = 0; i < 70; i++, arena.Step())
        {
            arena.Self.moveAssist.delta.X = 1; // as if the player ran
            var from = bee.transform3D.pos3d - middle;
            Assert.InRange(from.Length(), 25, 43);
            quarters.Add((from.X > 0, from.Y > 0));
        }
        Assert.Equal(4, quarters.Count);
    }
}
