public class StageTests
{
    /// <summary>The game's shooting range, with a player who only does what the test says.</summary>
    static Arena Range(out AuthoredStage stage)
    {
        string file = Path.Combine(GameContent.Folder, "PvE", "Stages", "1600101", "1600101.json");
        var loaded = stage = AuthoredStage.Load(File.ReadAllText(file), "1600101");
        var numbering = GameContent.NewServices().Pool.Create<BattleModel>(GameContent.NewServices());
        return new(change: config =>
        {
            config.players.RemoveAt(1);
            config.settlement = loaded.GetSettlement();
            config.elements = loaded.GetElements(numbering);
            config.makers = loaded.GetMakers(numbering);
        });
    }

    static BattleElement Find(Arena arena, string name) => arena.World.m_Elements.First(elem => elem.name == name);

    /// <summary>Plays on until the element is in the street.</summary>
    static BattleElement WaitFor(Arena arena, string name)
    {
        while (Find(arena, name).lifeStep != ElemLifeStep.Live) arena.Step();
        return Find(arena, name);
    }

    static List<BattleElement> Ducks(Arena arena) => arena.World.m_Elements.FindAll(elem => elem is { collect: not null, lifeStep: ElemLifeStep.Live });

    /// <summary>Also waits until the next group has come.</summary>
    static void ShootAllDucks(Arena arena)
    {
        while (Ducks(arena) is [var duck, ..]) arena.Shoot(arena.Self, duck, projectiles: 9);
        for (int i = 0; i < 40 && Ducks(arena).Count == 0; i++) arena.Step();
    }

    [Fact]
    public void GatheringAllThatIsWantedWins()
    {
        using var arena = Range(out _);
        Assert.Equal((60, LevelMode.kCollection), (arena.World.m_BattleLevelInfo.gameTime, arena.World.m_BattleLevelInfo.levelMode));
        while (arena.World.Result.resultType == BattleResultType.None)
        {
            if (Ducks(arena) is [var duck, ..])
                arena.Shoot(arena.Self, duck, projectiles: 5);
            else arena.Step();
        }
        Assert.Equal(BattleResultType.Win, arena.World.Result.resultType);
        Assert.Equal(0, arena.World.m_BattleLevelInfo.collGoals!["hat"]);
    }

    /// <summary>
    /// At the shooting range one hit in five seconds is enough to win. There are never more than three ducks, also after the droid has fallen.
    /// </summary>
    [Fact]
    public void ASlowPlayerWinsToo()
    {
        using var arena = Range(out _);
        int most = 0;
        while (arena.World.Result.resultType == BattleResultType.None)
        {
            if (arena.World.FrameId == 300) arena.Shoot(arena.Self, Find(arena, "Droid"), projectiles: 30);
            if (arena.World.FrameId % 100 == 99) arena.Shoot(arena.Self, Ducks(arena)[0], projectiles: 9);
            else arena.Step();
            most = Math.Max(most, Ducks(arena).Count);
        }
        Assert.Equal((BattleResultType.Win, 3), (arena.World.Result.resultType, most));
    }

    /// <summary>
    /// At the shooting range flying things stay above the ducks' hats, one at a time. Otherwise they would catch shots that are meant for the ducks.
    /// </summary>
    [Fact]
    public void NothingFliesBeforeAHat()
    {
        const float hat = 1.2f;   // the height of a duck with its hat, as a multiple of its hit box's height
        using var arena = Range(out _);
        HashSet<string> flying = [];
        while (arena.World.Result.resultType == BattleResultType.None)
        {
            arena.Step();
            var ducks = Ducks(arena).ConvertAll(static duck => duck.transform3D.BoundingBox);
            var others = arena.World.m_Elements.FindAll(static elem =>
                elem is { lifeStep: ElemLifeStep.Live, name: "Pepper" or "First aid" or "Bright idea" or "Moth" or "Bomb" });
            Assert.InRange(others.Count, 0, 1);
            foreach (var other in others)
            {
                flying.Add(other.name);
                Assert.False(ducks.Exists(duck => Meet(duck with { Height = duck.Height * hat }, other.transform3D.BoundingBox)), other.name);
            }
        }
        Assert.Equal(5, flying.Count);
    }

    static bool Meet(BattleRect a, BattleRect b) => a.X < b.X + b.Width && b.X < a.X + a.Width && a.Y < b.Y + b.Height && b.Y < a.Y + a.Height;

    /// <summary>It's always clear what a shot will hit: the ducks of a group never cover each other or the droid's face.</summary>
    [Fact]
    public void DucksKeepApart()
    {
        using var arena = Range(out _);
        HashSet<string> seen = [];
        for (int group = 0; group < 3; group++)
        {
            if (group > 0) ShootAllDucks(arena);
            arena.Step(50);
            for (int i = 0; i < 150; i++, arena.Step())
            {
                var face = Find(arena, "Droid").transform3D.HeadBoundingBox;
                var boxes = Ducks(arena).ConvertAll(static duck => (duck.name, Box: duck.transform3D.BoundingBox));
                Assert.Equal(3, boxes.Count);
                foreach (var (name, box) in boxes)
                {
                    seen.Add(name);
                    Assert.False(Meet(box, face), $"{name} covers the droid's face");
                    Assert.DoesNotContain(boxes, other => other.Box != box && Meet(box, other.Box));
                }
            }
        }
        Assert.Equal(5, seen.Count);
    }

    [Fact]
    public void ElementsDoWhatTheirTreesSay()
    {
        using var arena = Range(out var stage);
        var duck = Find(arena, "Duck");
        var droid = Find(arena, "Droid");
        Assert.Equal(stage.Elements[0].NodeInsId, duck.insId);
        float from = duck.transform3D.pos3d.X;
        arena.StepTo(30);
        Assert.InRange(duck.transform3D.pos3d.X - from, 100, 120);

        arena.StepTo(80);
        Assert.Equal((ElemLifeStep.WaitSpawn, false), (Find(arena, "Pepper").lifeStep, Find(arena, "Pepper").gameObject.Active));
        arena.StepTo(90);
        Assert.Equal(ElemLifeStep.Live, Find(arena, "Pepper").lifeStep);
        Assert.Single(arena.World.m_Elements, elem => elem.name == "Pepper");
        arena.StepTo(280);
        Assert.DoesNotContain(arena.World.m_Elements, elem => elem.name == "Pepper");

        Assert.NotEqual(0, droid.transform3D.pos3d.X);
        Assert.False(droid.ai!.attack);
        arena.Shoot(arena.Self, droid);
        int health = arena.Self.health.cur;
        arena.Step(180);
        Assert.True(droid.ai.attack && arena.Self.health.cur < health);
        Assert.Contains(arena.All<BattleViewActionElemUseProp>(), use => use.propId == BattlePropId.ThrowBomb);
        arena.Shoot(arena.Self, droid, projectiles: 30);
        Assert.Single(arena.All<BattleViewActionCloseTower>(), close => close.elemInsId == droid.insId);
        arena.StepTo(1200);
        Assert.Equal(BattleResultType.Lose, arena.World.Result.resultType);
    }

    /// <summary>
    /// At the shooting range the player who hits the pepper, the snail or the first aid gets its help: blinding shots, more time or health.
    /// </summary>
    [Fact]
    public void TreatsAreForWhoeverHitsThem()
    {
        using var arena = Range(out _);
        var droid = Find(arena, "Droid");
        arena.Shoot(arena.Self, WaitFor(arena, "Pepper"));
        arena.Step();
        for (int i = 0; i < 8 && !Has(droid, BattleBuffId.Blind); i++) arena.Shoot(arena.Self, droid);
        Assert.True(Has(droid, BattleBuffId.Blind));

        arena.Shoot(arena.Self, WaitFor(arena, "Snail"));
        arena.Step(2);
        Assert.Equal(70, arena.World.m_BattleLevelInfo.gameTime);

        arena.Self.health.cur = 100;
        arena.Shoot(arena.Self, WaitFor(arena, "First aid"));
        arena.Step(2);
        Assert.Contains(arena.All<BattleViewActionElemOnHeal>(), heal => heal.elemInsId == arena.Self.insId && heal.realAmount == 40);
        Assert.DoesNotContain(arena.World.m_Elements, elem => elem.name is "Snail" or "First aid");
        arena.StepTo(1200);
        Assert.Equal(BattleResultType.None, arena.World.Result.resultType); // the snail that was hit has added time
        arena.StepTo(1400);
        Assert.Equal(BattleResultType.Lose, arena.World.Result.resultType);
    }

    [Fact]
    public void TheStandHasSoupForWhoeverHitsTheDroidAndNothingBreaksTheRoadblock()
    {
        using var arena = Range(out _);
        var roadblock = Find(arena, "Roadblock");
        arena.Shoot(arena.Self, roadblock, projectiles: 50);
        arena.StepTo(200);
        Assert.True(roadblock.health.isAlive && arena.World.m_Elements.Contains(roadblock));
        Assert.Empty(arena.All<BattleViewActionElemOnHeal>());

        arena.Self.health.cur = 100;
        arena.Shoot(arena.Self, Find(arena, "Droid"));
        arena.Step(40);
        Assert.Equal(30, Assert.Single(arena.All<BattleViewActionElemOnHeal>(), heal => heal.elemInsId == arena.Self.insId).realAmount);
    }

    [Fact]
    public void TricksAreForWhoeverMissesThem()
    {
        using var arena = Range(out _);
        ShootAllDucks(arena);
        ShootAllDucks(arena);
        var dandy = WaitFor(arena, "Dandy");
        arena.Shoot(arena.Self, dandy);
        arena.Step();
        arena.Shoot(arena.Self, dandy, projectiles: 9);
        Assert.True(Has(dandy, BattleBuffId.Hiding) && dandy.health.isAlive);
        arena.Step(61);

        // With so little health this duck flies to and fro.
        dandy.health.cur = 10;
        List<float> heights = [];
        for (int i = 0; i < 80; i++, arena.Step()) heights.Add(dandy.transform3D.pos3d.Y);
        Assert.InRange(heights.Max() - heights.Min(), 12, 20);
        arena.Shoot(arena.Self, dandy, projectiles: 9);
        Assert.False(dandy.health.isAlive);

        while (!Has(arena.Self, BattleBuffId.Blind)) arena.Step();
        Assert.InRange(arena.World.FrameId, 330, 360);
    }

    /// <summary>
    /// After a while a bomb appears when three ducks are in the street at once. If the player shoots it, it hits the ducks and the player.
    /// </summary>
    [Fact]
    public void AFlockBringsABombForAll()
    {
        using var arena = Range(out _);
        bool IsThere(string name) => arena.World.m_Elements.Exists(elem => elem.name == name);
        while (!IsThere("Bomb")) arena.Step();
        Assert.Equal(3, Ducks(arena).Count);

        arena.Shoot(arena.Self, Find(arena, "Bomb"));
        int health = arena.Self.health.cur, hats = arena.World.m_BattleLevelInfo.collGoals!["hat"], used = arena.World.FrameId;
        while (IsThere("Bomb")) arena.Step();
        Assert.InRange(arena.World.FrameId - used, 45, 60);
        Assert.True(arena.Self.health.cur < health);
        Assert.Equal(hats - 3, arena.World.m_BattleLevelInfo.collGoals["hat"]);
        Assert.Contains(arena.All<BattleViewActionPropSufferWarning>(), warning => warning.elemInsId == arena.Self.insId);
    }

    /// <summary>When the time at the shooting range is over, half of the hats needed for a win are enough for a draw.</summary>
    [Fact]
    public void WithoutTheDroidTheDandysFriendsDareToCome()
    {
        using var arena = Range(out _);
        arena.Shoot(arena.Self, Find(arena, "Droid"), projectiles: 30);
        foreach (var duck in Ducks(arena)[1..]) arena.Shoot(arena.Self, duck, projectiles: 9);
        arena.Step(8);
        var friends = arena.World.m_Elements.FindAll(elem => elem.name == "Friend");
        Assert.Equal(2, friends.Count);
        for (int i = 0; i < 60; i++, arena.Step())
        {
            var boxes = Ducks(arena).ConvertAll(static duck => duck.transform3D.BoundingBox);
            Assert.DoesNotContain(boxes, box => boxes.Exists(other => other != box && Meet(box, other)));
        }
        arena.Shoot(arena.Self, friends[0], projectiles: 9);
        arena.StepTo(1200);
        Assert.Equal((BattleResultType.Draw, true), (arena.World.Result.resultType, arena.World.Result.isOverTime));
    }

    /// <summary>Each kind of tree node must be used by a stage or a behaviour, because otherwise players never see what it does.</summary>
    [Fact]
    public void EveryKindOfNodeStandsSomewhere()
    {
        // Two exceptions: props don't report whom they reach, so the first would wait for ever. The second only marks places in trees for an editor.
        HashSet<string> unmet = [nameof(BTCondHostAffectByPropNode), nameof(BTActAfterDie)];
        string written = string.Concat(new[] { "PvE/Stages", "Prefabs/Battle/AiBehaviour" }
            .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(GameContent.Folder, folder), "*.json", SearchOption.AllDirectories)).Select(File.ReadAllText));
        var kinds = typeof(BTActBirth).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(BTNode)) && !type.IsAbstract).Select(type => type.Name);
        Assert.Equal([], kinds.Where(kind => !unmet.Contains(kind) && !written.Contains($"\"{kind}\"", StringComparison.Ordinal)));
    }

    static bool Has(BattleElement elem, BattleBuffId kind) => elem.buffList.buffs.Exists(buff => buff.BuffLogicId == kind);

    [Theory]
    [InlineData("""{ "elements": [{ "kind": "BTTank" }] }""", "BTTank")]
    [InlineData("""{ "elements": [{ "Name": "A" }, { "Name": "A" }] }""", "\"A\"")]
    [InlineData("""{ "stage": { "levelMode": "kFun" } }""", "kFun")]
    [InlineData("""{ "elements": [{ "PlayerLogic": { "node": "BTActUseProp", "presetElem": "Tower" } }] }""", "Tower")]
    [InlineData("""{ "settlement": { "node": "BTActWin" } }""", "BTActWin")]
    public void WhatDoesNotExistIsNamedWhenAStageIsLoaded(string text, string named) =>
        Assert.Contains(named, Assert.Throws<InvalidDataException>(() => AuthoredStage.Load(text, "test")).Message);

    [Fact]
    public void UnknownRecordsAreNamed()
    {
        using var arena = new Arena();
        var element = new BTElement { Name = "Duck", playerId = "1" };
        Assert.Contains("player model 1", Assert.Throws<InvalidDataException>(() => element.GetPlayerConfig(arena.World)).Message);
    }
}
