using Google.Protobuf;
using Protobuf;

public class DeterminismTests
{
    [Fact]
    public void TheSameFightIsTheSameEverywhere()
    {
        using var errors = new Errors();
        var used = GameContent.NewServices();
        var expected = RecordedFight.All.Select(fight => fight.Play(GameContent.NewServices())).ToList();
        // The fights stay the same with pool objects of earlier fights, in another order, and beside other fights.
        foreach (var (fight, hashes) in RecordedFight.All.Zip(expected).Reverse()) Assert.Equal(hashes, fight.Play(used));
        Parallel.For(0, expected.Count, new() { MaxDegreeOfParallelism = 4 }, i =>
            Assert.Equal(expected[i], RecordedFight.All[i].Play(GameContent.NewServices())));
        Assert.NotEqual(expected[0], (RecordedFight.All[0] with { Seed = 99 }).Play(used));
    }

    /// <summary>
    /// Fails when a recorded fight goes another way, even if rules or tables were changed on purpose. Then `dotnet run --project tests/Battle` with
    /// KEEP_FIGHTS=1 records the fights anew.
    /// </summary>
    [Fact]
    public void RecordedFightsGoAsTheyWent()
    {
        string folder = Path.Combine(GameContent.Folder, "..", "tests", "Battle", "Fights");
        foreach (var fight in RecordedFight.All)
        {
            string file = Path.Combine(folder, fight.Name + ".txt");
            string[] hashes = [.. fight.Play(GameContent.NewServices()).Select(hash => ((uint)hash).ToString("x8"))];
            if (Environment.GetEnvironmentVariable("KEEP_FIGHTS") == "1")
                File.WriteAllLines(file, hashes.Chunk(20).Select(line => string.Join(' ', line)));
            string[] recorded = File.ReadAllText(file).Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries);
            int frame = hashes.Zip(recorded).TakeWhile(pair => pair.First == pair.Second).Count() + 1;
            Assert.True(hashes.SequenceEqual(recorded),
                $"""
                {fight.Name}: frame {frame} is not what it was. If that is meant, KEEP_FIGHTS=1 dotnet run --project tests/Battle writes the fights anew.
                Draws in it and the frame before:
                {Draws(fight, frame)}
                """);
        }
    }

    /// <summary>Lists the lines of code that drew random numbers in this frame and the one before, because usually their order has changed.</summary>
    static string Draws(RecordedFight fight, int frame)
    {
        List<string> draws = [];
        fight.Play(GameContent.NewServices(), world =>
        {
            world.Random.Drawn = world.FrameId == frame - 2 || world.FrameId == frame - 1
                ? state => draws.Add($"{world.FrameId} {state} {Environment.StackTrace.Split('\n').First(line => !line.Contains("Random") && !line.Contains("Environment") && !line.Contains("Draws"))}")
                : null;
        });
        return string.Join('\n', draws);
    }

    /// <summary>
    /// Each kind of buff, prop, drone, movement and gun must occur in a recorded fight. Otherwise nobody notices when its rules change. If a changed
    /// fight has lost one, another seed may bring it back.
    /// </summary>
    [Fact]
    public void TheRecordedFightsHaveEverythingInThem()
    {
        HashSet<Type> buffs = [];
        HashSet<int> props = [], drones = [];
        HashSet<ElemMoveRuleType> rules = [];
        HashSet<WeaponType> guns = [];
        foreach (var fight in RecordedFight.All) fight.Play(GameContent.NewServices(), world =>
        {
            foreach (var elem in world.m_Elements)
            {
                buffs.UnionWith(elem.buffList.buffs.Select(buff => buff.GetType()));
                props.UnionWith(elem.AllProps.Where(prop => prop.castFrameId > 0).Select(prop => (int)prop.propId));
                if (elem.weapon is { } weapon) guns.Add(weapon.weaponType);
                if (elem.movement is { } movement)
                    rules.UnionWith(movement.ruleList.Append(movement.ruleOverride).Append(movement.ruleFollow).OfType<ElemMoveRule>()
                        .Select(rule => rule.RuleType));
            }
            foreach (var player in world.m_Players)
                drones.UnionWith((player.drones ?? []).Where(drone => drone.elemInsId > 0).Select(drone => drone.droneConfig.propId));
        });
        Assert.Empty(typeof(BattleBuff).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(BattleBuff)) && !type.IsAbstract).Except(buffs));
        Assert.Empty(GameContent.Tables.All<TblPropertyData>().Select(prop => int.Parse(prop.serverId)).Except(props).Except(drones));
        Assert.Equal((5, 3), (rules.Count, guns.Count));
    }

    /// <summary>A duel that was cut off goes on from the person's saved shots and prop uses. First duels have rules of their own.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASavedFightIsPlayedAgain(bool isFirstFight)
    {
        var services = GameContent.NewServices();
        var stage = Duel.Stage(services, 21, new() { Gun = 1003001, Props = [1100041, 1100043, 1100039] }, new()
        {
            Gun = 1002001, Props = [1100042, 1100044],
        });
        stage.SetRules(services.Trees, isFirstFight);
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
        // This input comes after the last frame, so it isn't saved.
        duel.World.AddPlayerInputAction(new BattleInputActionUseProp { userId = Duel.SelfId, elemInsId = duel.World.SelfPlayerElemInsId });
        Assert.Equal(save, ProtoConvertUtil.SaveFight(duel.World));

        var again = ProtoConvertUtil.StageFromSave(services, save)!;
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
