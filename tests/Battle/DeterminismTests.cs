using Google.Protobuf;
using Protobuf;

public class DeterminismTests
{
    /// <summary>Fights that have everything in them between them.</summary>
    public static readonly (string Name, int Seed, Loadout Self, Loadout Other)[] Fights =
    [
        ("pistols", 11, new() { Gun = 1001001 }, new() { Gun = 1002001 }),
        ("swarms", 12, new() { Gun = 1003001, Props = [1100039, 1100040, 1100041] }, new() { Gun = 1005001, Props = [1100040, 1100042, 1100007], Level = 5 }),
        ("drones", 13, new() { Gun = 1004001, Drones = [1100045, 1100046, 1100047, 1100048] }, new() { Gun = 1003001, Drones = [1100049, 1100050, 1100045, 1100048] }),
        ("potions", 14, new() { Props = [1100006, 1100009, 1100043] }, new() { Gun = 1002001, Props = [1100044, 1100007, 1100041] }),
        ("brawl", 15, new() { Picks = [3400001, 3400007, 3400010] }, new() { Gun = 1004001, Picks = [3400012, 3400015] }),
        ("viper", 16, new() { Level = 10, Props = [1100041, 1100042, 1100040], Drones = [1100049] }, new() { Level = 10, Character = GameContent.Tables.Need<TblAiPlayerData>(1310020), Props = [1100041, 1100039, 1100044] }),
    ];

    static List<ulong> Play(BattleServices services, (string Name, int Seed, Loadout Self, Loadout Other) fight)
    {
        using var duel = new Duel(services, Duel.Stage(services, fight.Seed, fight.Self, fight.Other));
        List<ulong> hashes = [];
        duel.Begin();
        while (!duel.IsOver)
        {
            duel.Step();
            hashes.Add(duel.World.StateHash());
        }
        return hashes;
    }

    [Fact]
    public void TheSameFightIsTheSameEverywhere()
    {
        using var errors = new Errors();
        var used = GameContent.NewServices();
        var expected = Fights.Select(fight => Play(GameContent.NewServices(), fight)).ToList();
        // In a pool that has seen other fights, backwards, and side by side.
        foreach (var (fight, hashes) in Fights.Zip(expected).Reverse()) Assert.Equal(hashes, Play(used, fight));
        Parallel.For(0, 8, new() { MaxDegreeOfParallelism = 4 }, i => Assert.Equal(expected[i % expected.Count], Play(GameContent.NewServices(), Fights[i % expected.Count])));
        Assert.NotEqual(expected[0], Play(used, Fights[0] with { Seed = 99 }));
    }

    /// <summary>
    /// Rules and tables that change on purpose change these fights: then `dotnet run --project tests/Battle` with KEEP_FIGHTS=1 writes them anew.
    /// </summary>
    [Fact]
    public void RecordedFightsGoAsTheyWent()
    {
        string folder = Path.Combine(GameContent.Folder, "..", "tests", "Battle", "Fights");
        foreach (var fight in Fights)
        {
            string file = Path.Combine(folder, fight.Name + ".txt");
            string[] hashes = [.. Play(GameContent.NewServices(), fight).Select(hash => ((uint)hash).ToString("x8"))];
            if (Environment.GetEnvironmentVariable("KEEP_FIGHTS") == "1") File.WriteAllLines(file, hashes.Chunk(20).Select(line => string.Join(' ', line)));
            string[] recorded = File.ReadAllText(file).Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries);
            int frame = hashes.Zip(recorded).TakeWhile(pair => pair.First == pair.Second).Count() + 1;
            Assert.True(hashes.SequenceEqual(recorded), $"{fight.Name}: frame {frame} is not what it was. Draws in it and the frame before:\n{Draws(fight, frame)}");
        }
    }

    /// <summary>Who drew which number: the order of draws is the usual culprit.</summary>
    static string Draws((string Name, int Seed, Loadout Self, Loadout Other) fight, int frame)
    {
        var services = GameContent.NewServices();
        using var duel = new Duel(services, Duel.Stage(services, fight.Seed, fight.Self, fight.Other));
        duel.Begin();
        duel.Run(frame - 2);
        List<string> draws = [];
        duel.World.Random.Drawn = state => draws.Add($"{duel.World.FrameId} {state} {Environment.StackTrace.Split('\n').First(line => !line.Contains("Random") && !line.Contains("Environment") && !line.Contains("Draws"))}");
        duel.Run(2);
        return string.Join('\n', draws);
    }

    /// <summary>A person's shots and prop uses, through the saved message and back.</summary>
    [Fact]
    public void ASavedFightIsPlayedAgain()
    {
        var services = GameContent.NewServices();
        var stage = Duel.Stage(services, 21, new() { Gun = 1003001, Props = [1100041, 1100043, 1100039] }, new() { Gun = 1002001, Props = [1100042, 1100044] });
        stage.players[0].player.enableAi = false;
        stage.players[0].logicBehaviorData = null;
        using var duel = new Duel(services, stage);
        duel.Begin();
        var person = new Person(duel.World, Duel.SelfId);
        List<ulong> hashes = [];
        while (!duel.IsOver && duel.World.FrameId < 900)
        {
            person.Play(duel.World.AddPlayerInputAction);
            duel.Step();
            hashes.Add(duel.World.StateHash(shared: true));
        }
        Assert.True(person.Hits > 20 && duel.World.m_PlayerInputActions.OfType<BattleInputActionUseProp>().Count() > 3);

        var save = FightSave.Parser.ParseFrom(ProtoConvertUtil.SaveFight(duel.World).ToByteArray());
        var again = ProtoConvertUtil.StageFromMatchSuccessProto(services, save.MatchSuccess, save.PlayerUid)!;
        again.players[0].player.enableAi = false;
        using var replay = new Duel(services, again);
        replay.Begin(save);
        foreach (ulong hash in hashes)
        {
            replay.Step();
            Assert.Equal((replay.World.FrameId, hash), (replay.World.FrameId, replay.World.StateHash(shared: true)));
        }
        Assert.Equal(duel.World.Result.resultType, replay.World.Result.resultType);
    }
}
