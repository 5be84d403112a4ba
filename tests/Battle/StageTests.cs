public class StageTests
{
    const long Hats = 3;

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

    [Fact]
    public void GatheringAllThatIsWantedWins()
    {
        using var arena = Range(out _);
        Assert.Equal((60, LevelMode.kCollection), (arena.World.m_BattleLevelInfo.gameTime, arena.World.m_BattleLevelInfo.levelMode));
        for (int i = 0; i < Hats; i++)
        {
            while (arena.World.m_Elements.All(elem => elem.collect == null || elem.lifeStep != ElemLifeStep.Live)) arena.Step();
            arena.Shoot(arena.Self, arena.World.m_Elements.First(elem => elem.collect != null && elem.lifeStep == ElemLifeStep.Live), projectiles: 5);
        }
        Assert.Equal(BattleResultType.Win, arena.World.Result.resultType);
        Assert.Equal(Hats, arena.All<BattleViewActionCollect>().Count);
    }

    [Fact]
    public void ElementsDoWhatTheirTreesSay()
    {
        using var arena = Range(out var stage);
        var duck = Find(arena, "Duck");
        var droid = Find(arena, "Droid");
        Assert.Equal(stage.Elements[0].NodeInsId, duck.insId);
        arena.StepTo(30);
        Assert.InRange(duck.transform3D.pos3d.X, -20, 20);

        arena.StepTo(199);
        Assert.Equal((ElemLifeStep.WaitSpawn, false), (Find(arena, "Late duck").lifeStep, Find(arena, "Late duck").gameObject.Active));
        arena.StepTo(201);
        Assert.Equal(ElemLifeStep.Live, Find(arena, "Late duck").lifeStep);
        Assert.Single(arena.World.m_Elements, elem => elem.name == "Late duck");
        Assert.Equal(2, arena.World.m_Elements.Count(elem => elem.name == "Duck")); // one was made meanwhile
        arena.StepTo(325);
        Assert.DoesNotContain(arena.World.m_Elements, elem => elem.name == "Late duck");

        Assert.NotEqual(0, droid.transform3D.pos3d.X);
        Assert.False(droid.ai!.attack);
        arena.Shoot(arena.Self, droid);
        int health = arena.Self.health.cur;
        arena.Step(400);
        Assert.True(droid.ai.attack && arena.Self.health.cur < health);
        Assert.Contains(arena.All<BattleViewActionElemUseProp>(), use => use.propId == BattlePropId.ThrowBomb);
        Assert.Empty(arena.World.m_Makers);
        arena.Shoot(arena.Self, droid, projectiles: 30);
        Assert.Single(arena.All<BattleViewActionCloseTower>(), close => close.elemInsId == droid.insId);

        var light = Find(arena, "Light");
        arena.Shoot(arena.Self, light, projectiles: 30);
        Assert.True(light.health.isAlive);
        Assert.Equal((light.health.max, 0), (light.health.cur, arena.All<BattleViewActionElemOnHitBullet>()[^1].realDamage));
        arena.StepTo(1200);
        Assert.Equal(BattleResultType.Lose, arena.World.Result.resultType);
    }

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
