using System.Text.Json.Nodes;
using Server;
using Xunit;

/// <summary>Two <see cref="PairedPlayer"/>s with the servers and the bad lines between them.</summary>
sealed partial class Pair : IDisposable
{
    /// <summary>Average seconds between two standstills or breaks. Requests to the game server are rarer than a fight's frames.</summary>
    const double FightTrouble = 15, GameTrouble = 60;

    readonly string _folder = Directory.CreateTempSubdirectory("pair-").FullName;
    readonly LocalServers _servers;
    readonly BadLine _fightLine;
    readonly Half[] _halves;
    readonly int _duelsOfNewcomer;

    /// <summary>The fights of which a player has seen at least one frame.</summary>
    readonly HashSet<string> _begun = [];

    public Pair(int seed)
    {
        _servers = LocalServers.Start(new ServerOptions
        {
            DataFolder = _folder, ContentFolder = PlayedGame.Package, Veterans = true, Random = new(seed),
        });
        int port = FightPort();
        _duelsOfNewcomer = DuelsOf(Players().Single());
        _fightLine = new(port, seed, FightTrouble);
        _halves = [new(this, 2 * seed, port), new(this, 2 * seed + 1, port)];
    }

    int FightPort()
    {
        using var client = new Client(_servers);
        client.LoginAsGuest("somebody");
        return (int)(long)((JsonMap)client.Call("fight_preFight").Info["fightServerInfo"]!)["serverPort"]!;
    }

    /// <summary>Lets both players begin at the same time, and waits until they are home. Returns a line that says what happened.</summary>
    /// <param name="first">The name of the button that both press first.</param>
    public string GoOut(string first)
    {
        foreach (var half in _halves) half.Tell(first);
        var reports = Array.ConvertAll(_halves, half => half.Hear());
        if (string.Join('\n', reports.Select(report => report.Fault).OfType<string>()) is { Length: > 0 } faults) Assert.Fail(faults);
        var met = reports[0].Fights.Keys.Intersect(reports[1].Fights.Keys).ToList();
        _begun.UnionWith(reports.SelectMany(report => report.Fights.Keys));
        int frames = met.Sum(id => Compare(id, reports[0].Fights[id], reports[1].Fights[id]));
        CheckPay();
        var lines = _halves.Select(half => half.GameLine).Append(_fightLine).ToList();
        return $"{first}, {met.Count} fights with {frames} equal frames, {lines.Sum(line => line.Cuts)} cuts and {lines.Sum(line => line.Stalls)} stalls so far";
    }

    /// <returns>The number of logic frames that both players have seen.</returns>
    static int Compare(string id, PairedPlayer.SeenFight one, PairedPlayer.SeenFight other)
    {
        var both = one.Frames.Keys.Intersect(other.Frames.Keys).ToList();
        foreach (int frame in both) Assert.Equal((id, frame, one.Frames[frame]), (id, frame, other.Frames[frame]));
        if (one.Winner != 0 && other.Winner != 0) Assert.Equal((id, one.Winner), (id, other.Winner));
        return both.Count;
    }

    /// <summary>
    /// Checks that both results of a duel fit together, and that it was paid once, at the latest when the next one began. Leaving a duel against a
    /// machine player pays nothing, and neither does leaving one against a person before it has begun.
    /// </summary>
    void CheckPay()
    {
        var players = Players();
        var told = _halves.SelectMany(half => half.Duels).ToList();
        int paid = players.Sum(player => DuelsOf(player) - _duelsOfNewcomer + (player["duel"] is { } duel && !(bool)duel["isPaid"]! ? 1 : 0));
        Assert.InRange(paid, told.Count(_begun.Contains), told.Count);
        foreach (var sides in players.Select(player => player["duel"]).OfType<JsonNode>().Where(duel => (bool)duel["isOver"]! && !(bool)duel["neverBegan"]!)
            .GroupBy(duel => (string)duel["playId"]!, duel => (BattleResultType)(int)duel["result"]!).Where(sides => sides.Count() == 2))
            Assert.True(sides.All(result => result == BattleResultType.Draw) || sides.Order().SequenceEqual([BattleResultType.Win, BattleResultType.Lose]),
                $"{sides.Key}: {string.Join(", ", sides)}");
    }

    static int DuelsOf(JsonNode player) => (int)player["fights"]!["pvpCnt"]!;

    /// <summary>The players' records from the server's database.</summary>
    List<JsonNode> Players() =>
        [.. JsonNode.Parse((string)PlayedGame.Ask(_folder, "SELECT json_group_array(json(state)) FROM player")!)!.AsArray().OfType<JsonNode>()];

    public void Dispose()
    {
        foreach (var half in _halves) half.Dispose();
        _fightLine.Dispose();
        _servers.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
