using System.Diagnostics;
using System.Net.Sockets;
using System.Text.Json;
using Engine;

/// <summary>
/// One of two <see cref="ChancePlayer"/>s who fight each other, in a process of his own. The test tells him when to begin, and he reports what he has
/// seen.
/// </summary>
static class PairedPlayer
{
    /// <summary>The environment variable with the <see cref="Meeting"/>.</summary>
    public const string Variable = "PAIR_MEETING";

    /// <param name="Port">The test's port, where the player is told what to do.</param>
    public sealed record Meeting(int Seed, int Port, string GameUrl, string ContentUrl, string Folder);

    /// <param name="Frames">A hash of the fight's state for each logic frame that the player has seen.</param>
    public sealed record SeenFight(SortedDictionary<int, ulong> Frames)
    {
        /// <summary>0 as long as the player's game doesn't know the winner.</summary>
        public long Winner { get; set; }
    }

    /// <param name="Fault">What went wrong. Null if nothing did.</param>
    public sealed record Report(string? Fault, Dictionary<string, SeenFight> Fights);

    const int Deeds = 7;

    static readonly Dictionary<string, SeenFight> s_fights = [];

    public static void Play(string meeting)
    {
        var (seed, port, gameUrl, contentUrl, folder) = JsonSerializer.Deserialize<Meeting>(meeting)!;
        using var line = new TcpClient("127.0.0.1", port);
        using var reader = new StreamReader(line.GetStream());
        using var writer = new StreamWriter(line.GetStream()) { AutoFlush = true };
        GameRun.AfterStep = () =>
        {
            KeepPace();
            Look();
        };
        var game = ChancePlayer.Start(seed, elsewhere: new(gameUrl, contentUrl, folder));
        using var player = new ChancePlayer(seed, game);
        while (reader.ReadLine() is { } first)
        {
            s_fights.Clear();
            string? fault = null;
            try
            {
                for (int i = 0; i < 10 && FakePointer.Find(first) == null; i++) game.Play(0.5f);   // news may cover the lobby at first
                if (first == "BrawlBtn") player.FightBrawl();
                else player.GoOut(Deeds, first);
                player.ComeHome();
            }
            catch (Exception e) { fault = $"{e}\n{player.Story}"; }
            writer.WriteLine(JsonSerializer.Serialize(new Report(fault, s_fights)));
        }
    }

    static long s_start, s_began;

    /// <summary>Makes a second of the game last a real second, as on the fight server.</summary>
    static void KeepPace()
    {
        const int noticed = 250;
        long ahead = Host.Current.UtcMilliseconds - s_start - (long)Stopwatch.GetElapsedTime(s_began).TotalMilliseconds;
        if (ahead > 0 && s_began != 0) Thread.Sleep((int)ahead);
        else if (ahead < -noticed || s_began == 0) (s_start, s_began) = (Host.Current.UtcMilliseconds, Stopwatch.GetTimestamp());
    }

    static void Look()
    {
        if (PlayedGame.Fight is not { NetSystem: not null, FrameId: > 0, BattleModel: var model }) return;
        string id = App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo.playId!;
        if (!s_fights.TryGetValue(id, out var seen)) s_fights.Add(id, seen = new([]));
        if (model.Result.isServerConfirmed) seen.Winner = model.Result.winnerUserId;
        else seen.Frames.TryAdd(model.FrameId, model.StateHash(shared: true));
    }
}
