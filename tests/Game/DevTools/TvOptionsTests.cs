using Kx.Battle;
using Xunit;

public sealed class TvOptionsTests : IDisposable
{
    readonly GameRun _game = new();

    public void Dispose()
    {
        UserStorage.DeleteAll();
        TvOptions.LoadFromLocal();
        _game.Dispose();
    }

    static void Store(string text)
    {
        UserStorage.SetString(TvOptionsLocalInfo.SaveKey, text, device: true);
        TvOptions.LoadFromLocal();
    }

    static string? Stored => UserStorage.GetString(TvOptionsLocalInfo.SaveKey, device: true);

    [Fact]
    public void WhatIsStoredIsKeptAndTheRestIsAsAtFirst()
    {
        Store("");
        var options = TvOptions.LocalInfo;
        Assert.Equal((true, true, BattlePropId.ThrowBomb, 3, 4),
            (options.EnableGuide, options.EnableAiEnemyAttack, options.InBattlePropId, options.EnemyCarryPropIds!.Count,
            options.EnemyCarryDrones!.Count));

        Store("""{"EnemyCarryPropIds":[1100041,1100042],"SelfCarryDrones":[0,5000001,0,0],"SelfCarryGunId":1003001,"Unknown":1}""");
        options = TvOptions.LocalInfo;
        Assert.Equal([ActivePropId.None, ActivePropId.None, ActivePropId.None], options.EnemyCarryPropIds!);
        Assert.Equal((DronePropId.Drone45, GunId.Shotgun, true), (options.SelfCarryDrones![1], options.SelfCarryGunId, options.EnableGuide));

        TvOptions.Current.EnemyCarryDrone2 = DronePropId.Avenger49;
        Assert.Contains("\"SelfCarryDirty\":false", Stored);
        TvOptions.Current.EnableGuide = false;
        Assert.Contains("\"SelfCarryDirty\":true", Stored);
        TvOptions.LoadFromLocal();
        options = TvOptions.LocalInfo;
        Assert.Equal((DronePropId.Avenger49, DronePropId.Drone45, false),
            (options.EnemyCarryDrones![1], options.SelfCarryDrones![1], options.EnableGuide));

        Store("{ nonsense");
        Assert.True(TvOptions.LocalInfo.EnableGuide);
        Assert.Empty(_game.Errors);
    }

    /// <summary>
    /// The full log must take records with an element, although an element leads to the whole fight and to numbers that JSON can't write.
    /// </summary>
    [Fact]
    public void TheFullLogTakesEveryRecord()
    {
        TvOptions.Current.EnableQaLog = true;
        var logger = new BattleViewActionLogger();
        logger.Init();
        logger.AppendViewActions([new BattleViewActionPlayerSpawn { element = new() { insId = 3, name = "Duck", transform3D = new() } },
            new BattleViewActionElemStay { elemInsId = 3 }], 7);
        Assert.StartsWith("Frame7\nPlayerSpawn{\"type\":3,\"element\":\"3 Duck\"", logger.DebugDump.ReplaceLineEndings("\n"));
        Assert.Contains("ElemStay{", logger.DebugDump);
    }
}
