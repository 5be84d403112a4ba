public class StageTests
{
    /// <summary>The shooting range of the game, with a person in it.</summary>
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

    /// <summary>Steps until it has come into play.</summary>
    static BattleElement WaitFor(Arena arena, string name)
    {
        while (Find(arena, name).lifeStep != ElemLifeStep.Live) arena.Step();
        return Find(arena, name);
    }

    [Fact]
    public void GatheringAllThatIsWantedWins()
    {
        using var arena = Range(out _);
        Assert.Equal((60, LevelMode.kCollection), (arena.World.m_BattleLevelInfo.gameTime, arena.World.m_BattleLevelInfo.levelMode));
        while (arena.World.Result.resultType == BattleResultType.None)
        {
            if (arena.World.m_Elements.Find(elem => elem is { collect: not null, lifeStep: ElemLifeStep.Live }) is { } duck)
                arena.Shoot(arena.Self, duck, projectiles: 5);
            else arena.Step();
        }
        Assert.Equal(BattleResultType.Win, arena.World.Result.resultType);
        Assert.Equal(0, arena.World.m_BattleLevelInfo.collGoals!["hat"]);
    }

    /// <summary>One hit in five seconds, and the droid falls on the way: nobody has to be quick, and the street never gets full.</summary>
    [Fact]
    public void ASlowPlayerWinsToo()
    {
        using var arena = Range(out _);
        List<BattleElement> Ducks() => arena.World.m_Elements.FindAll(elem => elem is { collect: not null, lifeStep: ElemLifeStep.Live });
        int most = 0;
        while (arena.World.Result.resultType == BattleResultType.None)
        {
            if (arena.World.FrameId == 300) arena.Shoot(arena.Self, Find(arena, "Droid"), projectiles: 30);
            if (arena.World.FrameId % 100 == 99) arena.Shoot(arena.Self, Ducks()[0], projectiles: 9);
            else arena.Step();
            most = Math.Max(most, Ducks().Count);
        }
        Assert.Equal((BattleResultType.Win, 3), (arena.World.Result.resultType, most));
    }

    /// <summary>One sees what one aims at: hats are below, and above them is one thing at a time.</summary>
    [Fact]
    public void NothingFliesBeforeAHat()
    {
        const float hat = 1.2f;   // above the box that a duck is hit in
        using var arena = Range(out _);
        HashSet<string> flying = [];
        int most = 0;
        float highest = 0, lowest = float.MaxValue;
        while (arena.World.Result.resultType == BattleResultType.None)
        {
            arena.Step();
            int inTheAir = 0;
            foreach (var elem in arena.World.m_Elements.Where(static elem => elem.lifeStep == ElemLifeStep.Live))
            {
                var box = elem.transform3D.BoundingBox;
                if (elem.collect != null) highest = MathF.Max(highest, box.Y + box.Height * hat);
                else if (elem.name is "Pepper" or "First aid" or "Bright idea" or "Moth" or "Bomb")
                {
                    flying.Add(elem.name);
                    lowest = MathF.Min(lowest, box.Y);
                    inTheAir++;
                }
            }
            most = Math.Max(most, inTheAir);
        }
        Assert.Equal((5, 1), (flying.Count, most));
        Assert.True(highest < lowest, $"hats reach {highest}, and something flies at {lowest}");
    }

    [Fact]
    public void ElementsDoWhatTheirTreesSay()
    {
        using var arena = Range(out var stage);
        var duck = Find(arena, "Duck");
        var droid = Find(arena, "Droid");
        Assert.Equal(stage.Elements[0].NodeInsId, duck.insId);
        arena.StepTo(30);
        Assert.InRange(duck.transform3D.pos3d.X, 10, 30);

        arena.StepTo(80);
        Assert.Equal((ElemLifeStep.WaitSpawn, false), (Find(arena, "Pepper").lifeStep, Find(arena, "Pepper").gameObject.Active));
        arena.StepTo(90);
        Assert.Equal(ElemLifeStep.Live, Find(arena, "Pepper").lifeStep);
        Assert.Single(arena.World.m_Elements, elem => elem.name == "Pepper");
        Assert.Equal(2, arena.World.m_Elements.Count(elem => elem.name == "Duck")); // one was made meanwhile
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

    /// <summary>Each goes with what it had, and the player has it at once.</summary>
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
        Assert.Equal(BattleResultType.None, arena.World.Result.resultType); // the snail's seconds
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
        var dandy = WaitFor(arena, "Dandy");
        arena.Shoot(arena.Self, dandy);
        arena.Step();
        arena.Shoot(arena.Self, dandy, projectiles: 9);
        Assert.True(Has(dandy, BattleBuffId.Hiding) && dandy.health.isAlive);
        arena.Step(61);
        arena.Shoot(arena.Self, dandy, projectiles: 9);
        Assert.False(dandy.health.isAlive);

        while (!Has(arena.Self, BattleBuffId.Blind)) arena.Step();
        Assert.InRange(arena.World.FrameId, 330, 360);
    }

    /// <summary>Whoever lets the ducks flock gets a bomb that reaches them all, and him too.</summary>
    [Fact]
    public void AFlockBringsABombForAll()
    {
        using var arena = Range(out _);
        bool IsThere(string name) => arena.World.m_Elements.Exists(elem => elem.name == name);
        while (!IsThere("Bomb")) arena.Step();
        Assert.Equal(3, arena.World.m_Elements.Count(elem => elem is { collect: not null, lifeStep: ElemLifeStep.Live }));

        var dandy = Find(arena, "Dandy");
        arena.Shoot(arena.Self, Find(arena, "Bomb"));
        int health = arena.Self.health.cur, hats = arena.World.m_BattleLevelInfo.collGoals!["hat"], used = arena.World.FrameId;
        while (IsThere("Bomb")) arena.Step();
        Assert.InRange(arena.World.FrameId - used, 45, 60);
        Assert.True(arena.Self.health.cur < health);
        Assert.InRange(arena.World.m_BattleLevelInfo.collGoals["hat"], 0, hats - 2);
        Assert.Equal((true, 1), (dandy.health.isAlive, dandy.health.cur));

        // Hardly anything is left of him: he flutters about.
        List<float> heights = [];
        for (int i = 0; i < 26; i++, arena.Step()) heights.Add(dandy.transform3D.pos3d.Y);
        Assert.InRange(heights.Max() - heights.Min(), 25, 40);
        Assert.Contains(arena.All<BattleViewActionPropSufferWarning>(), warning => warning.elemInsId == arena.Self.insId);
    }

    /// <summary>Half of the hats are worth a draw.</summary>
    [Fact]
    public void WithoutTheDroidTheDandysFriendsDareToCome()
    {
        using var arena = Range(out _);
        arena.Shoot(arena.Self, Find(arena, "Droid"), projectiles: 30);
        arena.Step(8);
        var friends = arena.World.m_Elements.FindAll(elem => elem.name == "Friend");
        Assert.Equal(2, friends.Count);
        foreach (var friend in friends) arena.Shoot(arena.Self, friend, projectiles: 9);
        arena.StepTo(1200);
        Assert.Equal((BattleResultType.Draw, true), (arena.World.Result.resultType, arena.World.Result.isOverTime));
    }

    /// <summary>What no stage and no behaviour uses, nobody meets.</summary>
    [Fact]
    public void EveryKindOfNodeStandsSomewhere()
    {
        // Props don't tell whom they reach, so the first would wait for ever; the other one marks a tree for an editor and is no part of it.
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
