using System.Net;

namespace Server;

/// <summary>A fight between two people. The fight server decides it.</summary>
sealed class Match
{
    /// <summary>The <see cref="Winner"/> of a duel that ended before it had begun.</summary>
    public const long NeverBegan = 0;

    volatile bool m_IsOver;

    public Match(FightRoom room, string playId, long madeAt)
    {
        (Room, PlayId, MadeAt) = (room, playId, madeAt);
        room.Decided += winner =>
        {
            Winner = room.StoodUp == null ? winner : NeverBegan;
            m_IsOver = true;
        };
    }

    public FightRoom Room { get; }
    public string PlayId { get; }
    public long MadeAt { get; }
    public bool IsOver => m_IsOver;

    /// <summary>Null for a draw, and until the fight is over.</summary>
    public long? Winner { get; private set; }

    public FightPlayer OpponentOf(long uid) => Array.Find(Room.Players, player => player.Uid != uid)!;
}

/// <summary>
/// Pairs players who look for an opponent at the same time. A player who is alone on this server doesn't wait. Matches aren't stored: a restart of
/// the server ends them without a result.
/// </summary>
sealed class Matches : IDisposable
{
    /// <summary>
    /// Milliseconds. A player waits for an opponent for `LongestWait`. A search is given up when the game, which asks about once a second, is silent
    /// for `GoneAfter`. Players without a request for `AwayAfter` don't count as present. It's long, because the game asks nothing while a player
    /// looks at guns, clothes or the shop. A match is removed after `Forgotten`.
    /// </summary>
    const int LongestWait = 8000, GoneAfter = 4000, AwayAfter = 300_000, Forgotten = 3_600_000;

    sealed class Search(FightPlayer fighter, long since)
    {
        public readonly FightPlayer Fighter = fighter;
        public readonly long Since = since;
        public long Asked = since;
        public Match? Found;
    }

    readonly ServerOptions m_Options;
    readonly FightServer? m_Fights;
    readonly Dictionary<long, Search> m_Searches = [];
    readonly Dictionary<long, long> m_Seen = [];
    readonly Dictionary<string, Match> m_Running = [];

    public Matches(ServerOptions options)
    {
        m_Options = options;
        string settings = Path.Combine(options.ContentFolder, "Global", "FightServer.json");
        if (!File.Exists(settings)) return;   // without a fight server there are only machine opponents
        FightFrame.Load(settings);
        m_Fights = new FightServer(IPAddress.Loopback);
    }

    public int Port => m_Fights?.Port ?? -1;

    long Now => m_Options.Milliseconds();

    public void Saw(long uid) => m_Seen[uid] = Now;

    /// <summary>Called again and again during a search. The match is null unless the status is success.</summary>
    public (ServerFightMatchInfo.Status Status, Match? Match) Find(long uid, Func<FightPlayer> fighter)
    {
        // A search that the game has left is replaced by a new one, unless it has found a fight that isn't over.
        if (!m_Searches.TryGetValue(uid, out var search) || (search.Found?.IsOver ?? Now - search.Asked > GoneAfter)) m_Searches[uid] = search = new Search(fighter(), Now);
        search.Asked = Now;
        if (search.Found == null && m_Fights != null
            && m_Searches.Values.FirstOrDefault(other => other != search && other.Found == null
            && Now - other.Asked <= GoneAfter) is { } partner)
            search.Found = partner.Found = Open(partner.Fighter, search.Fighter);
        if (search.Found == null && !IsAlone(uid) && Now - search.Since < LongestWait) return (ServerFightMatchInfo.Status.Matching, null);
        m_Searches.Remove(uid);
        return search.Found == null ? (ServerFightMatchInfo.Status.Timeout, null) : (ServerFightMatchInfo.Status.Success, search.Found);
    }

    /// <summary>Returns success if an opponent has been found meanwhile, and null if there is no search.</summary>
    public (ServerFightMatchInfo.Status Status, Match? Match)? Cancel(long uid) =>
        !m_Searches.Remove(uid, out var search) ? null : search.Found is { IsOver: false } ? (ServerFightMatchInfo.Status.Success, search.Found)
            : (ServerFightMatchInfo.Status.Cancel, null);

    bool IsAlone(long uid) => m_Fights == null || !m_Seen.Any(seen => seen.Key != uid && Now - seen.Value < AwayAfter);

    /// <param name="forfeitAfter">See <see cref="FightRoom"/>.</param>
    public Match Open(FightPlayer first, FightPlayer second, int? forfeitAfter = null)
    {
        (first.Info.PlayerSide, second.Info.PlayerSide) = (1, 2);
        var room = new FightRoom(first, second, Seed(), forfeitAfter: forfeitAfter);
        // Both games choose the fight's background by the time at the beginning of this id.
        var match = new Match(room, FormattableString.Invariant($"{Now}_{first.Uid}_{second.Uid}"), Now);
        foreach (var old in m_Running.Values.Where(old => Now - old.MadeAt > Forgotten).ToArray()) m_Running.Remove(old.PlayId);
        m_Running.Add(match.PlayId, match);
        m_Fights!.Open(room);
        return match;
    }

    /// <summary>A seed for the fight's random numbers. It's never `stuck`, because that seed would make all of them the same.</summary>
    int Seed()
    {
        const int stuck = 456261;
        int seed = m_Options.Random.Next(1, QORandom.Modulus);
        return seed == stuck ? seed + 1 : seed;
    }

    public Match? Running(string playId) => m_Running.GetValueOrDefault(playId);

    public void Dispose() => m_Fights?.Dispose();
}
