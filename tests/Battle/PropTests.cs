using System.Numerics;

public class PropTests
{
    static Arena With(int prop, bool alive = false) => new(new() { Props = [prop] }, new(), alive: alive);

    /// <summary>Uses the first carried prop as soon as it's ready, aimed at the other player.</summary>
    static int UseWhenReady(Arena arena)
    {
        while (arena.Self.carryProps![0]!.status != BattlePropStatus.Idle) arena.Step();
        arena.Use(arena.Self, 0, arena.Other);
        arena.Step();
        return arena.World.FrameId;
    }

    [Fact]
    public void APropGoesThroughItsCooldowns()
    {
        using var arena = new Arena(new() { Props = [1100041] }, new());
        var prop = arena.Self.carryProps![0]!;
        (prop.initCountDownDt, prop.initCountDownFrame, prop.delayFrame, prop.countDownFrame) = (0, 0, 40, 200);
        arena.Step();
        Assert.Equal(BattlePropStatus.Idle, prop.status);
        arena.StepTo(99);
        arena.Use(arena.Self, 0);
        List<string> changes = [];
        for (var last = prop.status; arena.World.FrameId < 400; last = prop.status)
        {
            arena.Step();
            if (prop.status != last) changes.Add($"{arena.World.FrameId}:{prop.status}");
            if (arena.World.FrameId == 120) arena.Use(arena.Self, 0); // ignored, because the prop is still in use
        }
        Assert.Equal("100:Casting 141:CountDown 342:Idle", string.Join(' ', changes));
        Assert.Equal((1, 300), (arena.Self.usePropTimes, arena.Self.nextUsePropFrame));
        Assert.Single(arena.All<BattleViewActionElemUseProp>());
    }

    [Fact]
    public void ABombHitsWhoeverStandsWhereItWasAimed()
    {
        using var arena = With(1100042);
        int used = UseWhenReady(arena);
        arena.Step(50);
        Assert.Equal($"{used + 1}:{arena.Other.insId}", arena.Told<BattleViewActionPropSufferWarning>(r => r.elemInsId));
        Assert.Equal($"{used + 50}:1", arena.Told<BattleViewActionPropArrive>(r => r.targetInsIds.Count));
        var arrival = arena.All<BattleViewActionPropArrive>()[0];
        Assert.Equal(arena.All<BattleViewActionElemOnBombHit>().Sum(hit => hit.damage), arrival.damageTotal);
        Assert.Equal(BattleBuffId.Dizzy, Assert.Single(arena.Other.buffList.buffs).BuffLogicId);
        Assert.Empty(arena.World.m_PropInstances);

        UseWhenReady(arena);
        arena.Other.transform3D.pos3d = new(250, 0, 964);
        arena.Step(50);
        Assert.Empty(arena.All<BattleViewActionPropArrive>()[1].targetInsIds);
    }

    [Fact]
    public void ABombKeepsItsAimWhateverIsUsedMeanwhile()
    {
        using var arena = new Arena(new() { Props = [1100042, 1100042] });
        while (arena.Self.carryProps!.Any(prop => prop!.status != BattlePropStatus.Idle)) arena.Step();
        arena.Use(arena.Self, 0, arena.Other);
        arena.Step(10);
        arena.Other.transform3D.pos3d = new(250, 0, 964);
        arena.Use(arena.Self, 1, arena.Other);
        arena.Step(10);
        arena.Use(arena.Self, BattleSpawnerSystem.DodgeKey);
        arena.Step(50);
        Assert.Equal([0, 1], arena.All<BattleViewActionPropArrive>().Select(arrival => arrival.targetInsIds.Count));
    }

    [Fact]
    public void WhoPressesTwoButtonsAtOnceUsesBothProps()
    {
        using var arena = new Arena(new() { Props = [1100042, 1100043] });
        while (arena.Self.carryProps!.Any(prop => prop!.status != BattlePropStatus.Idle)) arena.Step();
        foreach (int index in (int[])[0, 1]) arena.World.AddPlayerInputAction(new BattleInputActionUseProp
        {
            userId = Duel.SelfId, elemInsId = arena.Self.insId, propIndex = index, frameId = arena.World.FrameId + 1,
        });
        arena.Step(2);
        Assert.Equal([0, 1], arena.All<BattleViewActionElemUseProp>().Select(use => use.useIndex));
    }

    [Theory]
    [InlineData(1100006, BattleBuffId.AttackUp)]
    [InlineData(1100007, BattleBuffId.AddGunDefense)]
    [InlineData(1100009, BattleBuffId.AttackSpdUp)]
    [InlineData(1100043, BattleBuffId.AttackUp)]
    [InlineData(1100044, BattleBuffId.HealOverTime)]
    public void PotionsGiveTheirBuffForAsLongAsTheyLast(int prop, BattleBuffId buff)
    {
        using var arena = With(prop);
        UseWhenReady(arena);
        var given = Assert.Single(arena.Self.buffList.buffs);
        Assert.Equal(buff, given.BuffLogicId);
        Assert.Equal(arena.Self.carryProps![0]!.insId, given.SumInsId);
        Assert.Equal(arena.Self.carryProps[0]!.GetCastEndFrameId, given.EndFrame);
    }

    [Fact]
    public void OfTwoDrinksThatStrengthenTheGunTheLastOneWorks()
    {
        using var arena = new Arena(new() { Props = [1100043, 1100006] });
        while (arena.Self.carryProps!.Any(prop => prop!.status != BattlePropStatus.Idle)) arena.Step();
        float plain = Damage();
        arena.Use(arena.Self, 0);
        arena.Step(10);
        Assert.InRange(Damage(), plain * 1.2f, plain * 1.4f);
        arena.Use(arena.Self, 1);
        arena.Step(10);
        var glove = Assert.Single(arena.Self.buffList.buffs);
        Assert.Equal(plain * (1 + GameContent.Tables.Need<TblFightBuff>(glove.BuffId).effectList[0]), Damage(), 2);

        float Damage() => arena.Self.weapon!.shot.GetDamage(BattlePlayerHitPart.Body);
    }

    [Theory]
    [InlineData(1100039)]
    [InlineData(1100040)]
    public void AWaveFliesInStrikesAndIsGone(int prop)
    {
        using var arena = With(prop);
        int used = UseWhenReady(arena), before = arena.Other.health.cur;
        var config = (TblBarrageProp)arena.Self.carryProps![0]!.effectConf!;
        int wave = config.formationIdList.Sum(id => arena.Services.Config.Need<TblBarrageFormation>(id).amount);
        int specials = 0, strikes = 0;
        for (int i = 0; i < 300; i++)
        {
            specials = Math.Max(specials, arena.World.m_Elements.Count(elem => elem.elemSubType == BattleElemSubType.BarrageS));
            arena.Step();
        }
        strikes = arena.All<BattleViewActionElemOnBombHit>().Count;
        Assert.Equal(wave, arena.All<BattleViewActionPlayerSpawn>().Count - 2);
        Assert.Equal(wave, strikes);
        Assert.InRange(specials, 1, 2);
        Assert.Equal(before - strikes * arena.All<BattleViewActionElemOnBombHit>()[0].damage, arena.Other.health.cur);
        Assert.Equal(2, arena.World.m_Elements.Count);
        int flight = arena.World.Ms2Frame(config.duration) + 8;
        Assert.Equal(used + flight, arena.All<BattleViewActionElemOnBombHit>()[0].frameId);
    }

    [Fact]
    public void ABarrageShotDownTakesItsNeighboursAlong()
    {
        using var arena = With(1100039);
        UseWhenReady(arena);
        arena.Step(40);
        var wave = arena.World.m_Elements.Where(elem => elem.elemType == BattleElemType.Barrage).ToList();
        foreach (var elem in wave) elem.transform3D.pos3d = wave[0].transform3D.pos3d;
        wave[^1].transform3D.pos3d += new Vector3(5000, 0, 0);
        arena.Shoot(arena.Other, wave[0], projectiles: 20);
        var deaths = arena.All<BattleViewActionElemDead>();
        Assert.Equal(wave.Count - 1, deaths.Count);
        Assert.Equal(1, deaths.Count(death => death.damageSrcType == BattleDamageSrcType.Gun));
        Assert.True(wave[^1].health.isAlive);
    }

    [Fact]
    public void ReloadingByHandFillsTheMagazineWhileItLasts()
    {
        using var arena = new Arena();
        arena.Step(100);
        var shot = arena.Self.weapon!.shot;
        (shot.bulletLeft, shot.bulletShooted) = (1, shot.bulletMax - 1);
        arena.Use(arena.Self, BattleSpawnerSystem.ManualReloadKey);
        arena.Step(2);
        Assert.True(arena.Self.weapon.IsReloading);
        arena.Step(arena.Self.nativeProps![BattleSpawnerSystem.ManualReloadKey].lastFrame + 1);
        Assert.Equal((shot.bulletMax, 0, false), (shot.bulletLeft, shot.bulletShooted, arena.Self.weapon.IsReloading));
        Assert.Equal(shot.bulletMax, arena.All<BattleViewActionElemReload>().Count);
    }

    /// <summary>Against a person, the hits of the last shots come back from the server when the gun is already being loaded.</summary>
    [Fact]
    public void ReloadingByHandFillsTheMagazineEvenIfHitsComeLate()
    {
        using var arena = new Arena(new() { Gun = 1005001 });
        while (arena.Self.nativeProps![BattleSpawnerSystem.ManualReloadKey].status != BattlePropStatus.Idle) arena.Step();
        for (int i = 0; i < 5; i++) arena.Shoot(arena.Self, arena.Other);
        arena.Use(arena.Self, BattleSpawnerSystem.ManualReloadKey);
        for (int i = 0; i < 2; i++) arena.World.AddInputAction(new BattleInputActionShoot { elemInsId = arena.Self.insId });
        var late = arena.World.m_Bullets.TakeLast(2).ToList();
        arena.Step(4);
        foreach (var bullet in late) (bullet.state, bullet.hittedInfos) = (BattleBullet.State.Damaged, []);
        arena.Step();
        while (arena.Self.weapon!.IsReloading) arena.Step();
        Assert.Equal((30, 0), (arena.Self.weapon.shot.bulletLeft, arena.Self.weapon.shot.bulletShooted));
    }

    [Theory, InlineData(1), InlineData(15), InlineData(30), InlineData(7, 1005001, 0.9f)]
    public void ReloadingByHandNeverTakesLongerThanTheGunAlone(int pressedAfter, int gun = 1001001, float faster = 0)
    {
        int Loaded(bool byHand)
        {
            using var arena = new Arena(new() { Gun = gun });
            arena.Self.weapon!.ModifySpeed(faster);
            arena.Step(100);
            arena.Self.weapon.shot.bulletLeft = 0;
            arena.Step(pressedAfter);
            if (byHand) arena.Use(arena.Self, BattleSpawnerSystem.ManualReloadKey);
            while (arena.Self.weapon.IsReloading) arena.Step();
            return arena.World.FrameId;
        }
        Assert.InRange(Loaded(byHand: true), 100, Loaded(byHand: false));
    }

    [Fact]
    public void ReloadingByHandFreesTheTriggerThatAnAutomaticReloadHolds()
    {
        using var arena = new Arena();
        arena.Step(100);
        arena.Self.weapon!.shot.bulletLeft = 0;
        arena.Step();
        Assert.True(arena.Self.HasStateTag(ElemStateTag.DisableAttack));
        arena.Use(arena.Self, BattleSpawnerSystem.ManualReloadKey);
        arena.Step(2);
        Assert.False(arena.Self.HasStateTag(ElemStateTag.DisableAttack));

        // With a full magazine the reload is over at once, and the gun isn't blocked.
        arena.Step(300);
        arena.Use(arena.Self, BattleSpawnerSystem.ManualReloadKey);
        arena.Step(2);
        Assert.False(arena.Self.weapon.IsReloading);
    }

    [Fact]
    public void StagePropsActAtOnce()
    {
        using var arena = new Arena(change: stage => stage.players[0].carryProps =
            [.. Enumerable.Range(1100001, 8).Select(id => TblPropertyLevel.FromPropSid(GameContent.Tables, id, 1))]);
        arena.Services.LocalPvpCount = 10;
        foreach (var prop in arena.Self.carryProps!) prop!.status = BattlePropStatus.Idle;
        void Use(BattlePropId prop)
        {
            arena.Use(arena.Self, arena.Self.carryProps!.FindIndex(p => p!.propId == prop));
            arena.Step();
        }

        int health = arena.Other.health.cur;
        Use(BattlePropId.ThrowBomb);
        Assert.True(arena.Other.health.cur < health);
        Use(BattlePropId.FlashBomb);
        Assert.Contains(arena.Other.buffList.buffs, buff => buff.BuffLogicId == BattleBuffId.Blind);

        arena.Self.health.cur = arena.Other.health.cur = 1;
        Use(BattlePropId.Medicine);
        Use(BattlePropId.GroupTreat);
        Assert.True(arena.Self.health.cur > 1 && arena.Other.health.cur > 1);
        Use(BattlePropId.Hiding);
        Assert.True(arena.Self.HasStateTag(ElemStateTag.Invisible));

        float time = arena.World.m_BattleLevelInfo.gameTime;
        Use(BattlePropId.AddLevelTime);
        float added = arena.World.m_BattleLevelInfo.gameTime - time;
        Assert.True(added > 0);
        arena.StepTo(20 * (int)time + 1);
        Assert.Equal(BattleResultType.None, arena.World.Result.resultType);
        arena.StepTo(20 * (int)(time + added));
        Assert.True(arena.World.Result.isOverTime);
    }

    [Fact]
    public void RequestsForWhatIsNotThereAreIgnored()
    {
        using var arena = With(1100041);
        foreach (int index in new[] { 5, 1002, -1 })
        {
            arena.Use(arena.Self, index);
            arena.Step();
        }
        Assert.Empty(arena.All<BattleViewActionElemUseProp>());
    }

    [Fact]
    public void TheNearerOfTwoUnderTheCrosshairIsMeant()
    {
        using var arena = new Arena(new() { Drones = [1100047] }, new() { Drones = [1100047] });
        arena.Step(110);
        var drones = arena.World.m_Elements.Where(elem => elem.elemType == BattleElemType.Drone).ToList();
        Assert.Equal(2, drones.Count);
        var instance = new BattlePropInsHiding { propData = arena.Self.nativeProps![1000] };
        arena.Self.input.shootCenter = drones[0].transform3D.BoundingBox.Center;
        Assert.Equal(drones.MinBy(drone => drone.transform3D.pos3d.Z)!.insId, instance.GetCenterPlayer(arena.World, arena.Self));
        arena.Self.input.shootCenter = new(-50, 3);
        Assert.Contains(instance.GetCenterPlayer(arena.World, arena.Self), arena.World.m_Elements.Select(elem => elem.insId));

        instance.propData.affectRange = 300;
        Assert.Equal(2, instance.GetAffectTargets(arena.World, arena.Other.insId).Count);
        instance.propData.affectRange = 1;
        Assert.Equal([arena.Other.insId], instance.GetAffectTargets(arena.World, arena.Other.insId));
    }
}
