using Kx.StageEditor;
using static NodeResultType;

public class TreeTests
{
    /// <summary>Runs a tree for the first player. Returns one letter for each frame: R for running, S for success, F for failure.</summary>
    static string Run(Arena arena, BTNode node, int frames)
    {
        List<string> answers = [];
        object?[] args = [arena.World, arena.Self];
        node.Activate(args);
        for (int i = 0; i < frames; i++)
        {
            answers.Add(node.Execute(args).ToString()[1..2]);
            arena.Step();
        }
        return string.Concat(answers);
    }

    static BTNode Tree(string root) => AuthoredTree.Load($$"""{ "root": {{root}} }""", "test").Build();

    static string Of(char answer, int times) => new(answer, times);

    [Theory]
    [InlineData("""{ "node": "BTActBattleWaitSecNode", "m_Sec": 1 }""", "R21 S1 R8")]
    [InlineData("""{ "node": "BTDecBattleRepeatNode", "repeatType": "Custom", "times": 3, "interval": 0.2, "children": [{ "node": "BTActStopAttack" }] }""", "R8 S1 R8 S1 R8 S1 R3")]
    [InlineData("""{ "node": "BTDecBattleRepeatNode", "repeatType": "Once", "children": [{ "node": "BTActTieNever" }] }""", null)]
    [InlineData("""{ "node": "BTDecBattleRepeatNode", "repeatType": "Custom", "times": 0, "children": [{ "node": "BTActStopAttack" }] }""", "S30")]
    [InlineData("""{ "node": "BTDecBattleRepeatUntilSuccessNode", "interval": 0.25, "children": [{ "node": "BTActBattleWaitSecNode", "m_Sec": 0.5 }] }""", "R15 S1 R14")]
    [InlineData("""{ "node": "BTDecBattleRepeatUntilFailNode", "children": [{ "node": "BTCondBattleRandomNode", "Chance": 0, "IsBlock": false }] }""", "S30")]
    [InlineData("""{ "node": "BTCondBattleRandomNode", "Chance": 0 }""", "R30")]
    [InlineData("""{ "node": "BTCondBattleRandomNode", "Chance": 0, "OverlayChance": 50 }""", null)]
    [InlineData("""{ "node": "BTActMove", "startPos3D": [0, 0, 964], "endPos3D": [100, 0, 964], "moveSpeedType": "kTime" }""", "R19 S1 R10")]
    [InlineData("""{ "node": "BTActStay", "stayTime": 0.5 }""", "R10 S1 R10 S1 R8")]
    [InlineData("""{ "node": "BTCondStageElapsedDt", "seconds": 1 }""", "R20 S10")]
    [InlineData("""{ "node": "BTCondStageElapsedDt", "seconds": 1, "operatorType": "Greater", "IsBlock": false }""", "F21 S9")]
    public void NodesCountInFrames(string root, string? expected)
    {
        if (expected == null)
        {
            if (root.Contains("Never")) Assert.Contains("BTActTieNever", Assert.Throws<InvalidDataException>(() => Tree(root)).Message);
            else
            {
                using var random = new Arena();
                string answers = Run(random, Tree(root), 60);
                Assert.DoesNotContain("RRR", answers); // the chance of success grows: 0, 50, 100 percent
                Assert.Contains("RS", answers);
            }
            return;
        }
        using var arena = new Arena();
        Assert.Equal(string.Concat(expected.Split(' ').Select(part => Of(part[0], int.Parse(part[1..])))), Run(arena, Tree(root), 30));
    }

    [Fact]
    public void AChoiceIsKeptWhileItRuns()
    {
        using var arena = new Arena();
        var choice = Tree("""{ "node": "BTBattleRandomNode", "children": [{ "node": "BTActBattleWaitSecNode", "m_Sec": 0.2 }, { "node": "BTActBattleWaitSecNode", "m_Sec": 0.4 }] }""");
        var lengths = Run(arena, choice, 400).Split('S').SkipLast(1).Select(run => run.Length).Distinct().Order();
        Assert.Equal([5, 9], lengths);
    }

    [Fact]
    public void WhatHappenedMeanwhileIsMetLater()
    {
        using var arena = new Arena(other: new() { Props = [1100041] });
        while (arena.Other.carryProps![0]!.status != BattlePropStatus.Idle) arena.Step();
        var node = Tree("""{ "node": "BTCondElemUsePropNode", "EqType": "PropSubType", "IsBlock": false }""");
        object?[] args = [arena.World, arena.Self];
        Assert.Equal([kFail, kFail], [node.Execute(args), node.Execute(args)]);
        arena.Use(arena.Self, 1001);
        arena.Step();
        Assert.Equal(kFail, node.Execute(args));
        arena.Use(arena.Other, 0);
        arena.Step(30);
        Assert.Equal([kSuccess, kFail], [node.Execute(args), node.Execute(args)]);
    }

    [Fact]
    public void HealthAndBuffsOfWhomeverIsMeant()
    {
        using var arena = new Arena();
        string Ask(string node) => Run(arena, Tree(node), 2);
        Assert.Equal("RR", Ask("""{ "node": "BTCondHostHpPercent", "percent": 50 }"""));
        Assert.Equal("RR", Ask("""{ "node": "BTCondHostHitted" }"""));
        arena.Hit(arena.Self, arena.Self.health.max / 2 + 5);
        Assert.Equal("SS", Ask("""{ "node": "BTCondHostHpPercent", "percent": 50 }"""));
        Assert.Equal("SR", Ask("""{ "node": "BTCondHostHitted" }"""));
        Assert.Equal("SS", Ask("""{ "node": "BTCondPlayerHpPercent", "operatorType": "Less", "percent": 50 }"""));
        Assert.Equal("FF", Ask("""{ "node": "BTCondHostHpValue", "hostType": "PresetElem" }"""));

        const string hasBuff = """{ "node": "BTCondElemHasBuffNode", "EqType": "Positive" }""";
        Assert.Equal("RR", Ask(hasBuff));
        arena.Give(arena.Other, BattleBuffId.Dodge);
        Assert.Equal("RS", Ask(hasBuff));
        Assert.Equal("SS", Ask("""{ "node": "BTCondExistElements", "whichSide": "HostEnemy" }"""));
        Assert.Equal("RR", Ask("""{ "node": "BTCondIsSideAllDeadNode" }"""));
        Assert.Equal("SS", Ask("""{ "node": "BTCondIsSideAllDeadNode", "sideType": "S5" }"""));
    }

    [Fact]
    public void ATreeThatEndsIsGone()
    {
        using var arena = new Arena(change: stage =>
            stage.players[0].logicBehaviorData = Tree("""{ "node": "BTCondStageElapsedDt", "seconds": 0.1, "IsBlock": true }"""));
        arena.Step();
        Assert.NotNull(arena.Self.behaviorTree);
        arena.Step();
        Assert.Null(arena.Self.behaviorTree);
    }

    [Theory]
    [InlineData("""{ "node": "BTActUseCarryPropNode", "propId": 1100099 }""", "1100099")]
    [InlineData("""{ "node": "BTActUseCarryPropNode", "prop": 1100041 }""", "\"prop\"")]
    [InlineData("""{ "node": "BTActMove", "startPos3D": "left" }""", "startPos3D")]
    [InlineData("""{ "node": "BTActMove", "moveTime": "soon" }""", "moveTime")]
    [InlineData("""{ "node": "BTSequence", "children": [{ "does": "nothing" }] }""", "nothing")]
    [InlineData("""{ "node": "BTActStay", "children": [{ "node": "BTActStay" }] }""", "BTActStay")]
    [InlineData("""{ "node": "BTCondHostHpValue", "presetElem": "Nobody" }""", "Nobody")]
    [InlineData("""{ "node": BTSequence }""", "test")]
    public void WhatDoesNotExistIsNamedWhenATreeIsLoaded(string root, string named) =>
        Assert.Contains(named, Assert.Throws<InvalidDataException>(() => Tree(root)).Message);

    [Fact]
    public void EveryBehaviourThatTheTablesNameIsThere()
    {
        var services = GameContent.NewServices();
        var named = services.Config.All<TblAiPlayerData>().SelectMany(ai => ai.behaviourId)
            .Concat(services.Config.All<TblPropertyLevel>().Select(level => level.aiBehaviourId));
        foreach (int id in named.Distinct().Where(id => id != -1)) Assert.IsType<BTDecBattleRepeatNode>(services.Trees.CreateBehaviourNode(id));
        Assert.Null(services.Trees.CreateBehaviourNode(-1));
        Assert.Equal(services.Config.Single<TblCommon>().pvpTime, services.Trees.CreateSettlement("FakeBattleSettle").time);
        Assert.Contains("Nowhere", Assert.Throws<FileNotFoundException>(() => services.Trees.CreateSettlement("Nowhere")).Message);
    }

    /// <summary>
    /// A machine opponent's behaviour tree stops his shooting or movement for a while. If it doesn't start them again, he is harmless.
    /// </summary>
    [Fact]
    public void EveryOpponentGoesOnShootingAndMoving()
    {
        foreach (var character in GameContent.Tables.All<TblAiPlayerData>())
        {
            using var arena = new Arena(new() { Gun = 1004001 }, Season.Opponent(character, 1), stage => Arena.Calm(stage.players[0]), alive: true);
            HashSet<float> places = [];
            var quarters = new int[4];
            for (int second = 0; second < 60; second++)
            {
                foreach (var elem in new[] { arena.Self, arena.Other }) elem.health.cur = elem.health.max;
                if (second % 5 == 4) arena.Shoot(arena.Self, arena.Other);
                int before = arena.Other.weapon!.shot.shotTimesTotal;
                arena.Step(20);
                quarters[second / 15] += arena.Other.weapon.shot.shotTimesTotal - before;
                places.Add(arena.Other.transform3D.pos3d.X);
            }
            Assert.True(quarters.Min() >= 2 && places.Count > 10, $"{character.nickName}: {string.Join(' ', quarters)} shots, {places.Count} places");
        }
    }

    [Fact]
    public void OnlyClumsyOpponentsHealWhileTheyAreWell()
    {
        const int clumsy = 12;
        foreach (var character in GameContent.Tables.All<TblAiPlayerData>().Where(character => !character.behaviourId.Contains(clumsy)))
        {
            var opponent = Season.Opponent(character, 1) with { Props = [(int)BattlePropId.HealthPotion, (int)BattlePropId.DizzyBomb] };
            using var arena = new Arena(new(), opponent, stage => Arena.Calm(stage.players[0]), alive: true);
            for (int second = 0; second < 40; second++)
            {
                arena.Self.health.cur = arena.Self.health.max;
                if (second % 10 == 9) arena.Use(arena.Self, 1001);
                arena.Step(20);
            }
            Assert.False(arena.All<BattleViewActionElemUseProp>().Exists(use => use.propId == BattlePropId.HealthPotion), character.nickName);
        }
    }
}
