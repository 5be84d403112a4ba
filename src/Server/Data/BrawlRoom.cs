namespace Server;

/// <summary>
/// A knock-out match of people who joined at about the same time, with machine players in the free places. Everybody fights at most once in a round.
/// The next round begins when all people who are left are ready.
/// </summary>
sealed class BrawlRoom
{
    const string KnockOut = "fight_Broadcast1", BothOut = "fight_Broadcast2";

    /// <summary>Milliseconds that people have from one round to the next. Result, healing, new skill and choice take 20 seconds of them.</summary>
    const int TimeToGetReady = 34_000;

    public string id = "";
    public long startTime;
    public int size;
    public List<BrawlMember> members = [];

    /// <summary>How many rounds have begun.</summary>
    public int rounds;

    /// <summary>The fights of the current round.</summary>
    public List<BrawlPair> pairs = [];
    public long roundStart;

    /// <summary>The uids of those who have won the next round without a fight.</summary>
    public List<long> walkovers = [];

    /// <summary>People who don't ask for the next round before this time are out.</summary>
    public long readyBy;
    public List<ServerBrawlReport> reports = [];

    public int People => members.Count(m => !m.IsMachine);

    public IEnumerable<BrawlMember> Left => members.Where(m => m.outAt == 0);

    public BrawlMember Member(long uid) => members.Find(m => m.uid == uid)!;

    /// <summary>The player's running fight, or null.</summary>
    public BrawlPair? FightOf(long uid) => pairs.Find(pair => !pair.isOver && pair.Has(uid));

    /// <summary>In a full room a person replaces a machine player, if possible one with the same portrait.</summary>
    public void Join(BrawlMember person)
    {
        if (members.Count >= size) members.Remove(members.Find(m => m.IsMachine && m.avatar == person.avatar) ?? members.Last(m => m.IsMachine));
        members.Add(person);
    }

    public void WaitFor(long roundEnd) => readyBy = roundEnd + TimeToGetReady;

    public void TurnBack(long milliseconds)
    {
        (startTime, roundStart, readyBy) = (startTime - milliseconds, roundStart - milliseconds, readyBy - milliseconds);
        foreach (var member in members.Where(m => m.outAt != 0)) member.outAt -= milliseconds;
        foreach (var report in reports) report.time -= (int)(milliseconds / 1000);
    }

    /// <summary>
    /// Pairs people with the weakest machine players who are left, so that each round is harder than the one before. If there are too few of these,
    /// people fight each other. With an odd number of players the strongest machine player has a rest.
    /// </summary>
    public void BeginRound(Random random, long now)
    {
        rounds++;
        roundStart = now;
        var left = Left.Where(m => !walkovers.Contains(m.uid)).OrderBy(_ => random.Next()).ToList();
        walkovers.Clear();
        if (left.Count % 2 == 1 && left.Where(m => m.IsMachine).MaxBy(m => m.model) is { } resting) left.Remove(resting);
        var people = left.Where(m => !m.IsMachine);
        var weakest = left.Where(m => m.IsMachine).OrderBy(m => m.model).Take(people.Count());
        var drawn = people.Zip(weakest).SelectMany(two => new[] { two.First, two.Second }).ToList();
        pairs = [.. drawn.Concat(left.Except(drawn)).Chunk(2).Where(two => two.Length == 2)
            .Select(two => new BrawlPair { first = two[0].uid, second = two[1].uid })];
    }

    /// <param name="winner">The winner's uid. 0 means that nobody has won, and both are out.</param>
    public void Decide(BrawlPair pair, long winner, Random random, long now)
    {
        EndMachineFights(random, roundStart, now);
        End(pair, winner, now);
        WaitFor(now);
        CheckEnd(random, now);
    }

    /// <summary>Ends the brawl if it's decided, or if nobody is left whose fights have to be waited for.</summary>
    void CheckEnd(Random random, long now)
    {
        var left = Left.ToList();
        if (left.TrueForAll(m => m.IsMachine)) PlayToTheEnd(random, now);
        else if (left.Count == 1) left[0].outAt = now + 1;   // so that the champion is the last one out
    }

    /// <summary>
    /// Called for a person who hasn't come to the next round. Somebody, if possible the strongest machine player, wins it against him without a fight. So
    /// the others are told that he's out, and their number is right.
    /// </summary>
    public void Leave(BrawlMember member, Random random, long now)
    {
        long winner = Left.Where(m => m != member).OrderBy(m => walkovers.Contains(m.uid)).ThenByDescending(m => m.model).First().uid;
        walkovers.Add(winner);
        End(new() { first = winner, second = member.uid }, winner, now);
        CheckEnd(random, now);
    }

    void End(BrawlPair pair, long winner, long time)
    {
        pair.isOver = true;
        long loser = winner == pair.second ? pair.first : pair.second;
        foreach (long uid in new[] { pair.first, pair.second })
            if (uid == winner) Member(uid).wins++;
            else Member(uid).outAt = time;
        if (winner == 0 && Left.Any()) Member(pair.first).outAt--;   // the two get different places, except in a final
        var (first, second) = (Member(winner == 0 ? pair.first : winner), Member(loser));
        reports.Add(new()
        {
            fightReportId = reports.Count + 1, contentName = winner == 0 ? BothOut : KnockOut, uids = [first.uid, second.uid],
            time = (int)(time / 1000),
            paramList = [first.name, second.name, Text(first.weaponId), Text(first.skin)],
        });
    }

    static string Text(int id) => id.ToString(System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>Ends the fights between machine players at random moments of the round. The stronger one wins two of three.</summary>
    void EndMachineFights(Random random, long from, long to)
    {
        var open = pairs.Where(pair => !pair.isOver && Member(pair.first).IsMachine && Member(pair.second).IsMachine).ToList();
        var times = open.Select(_ => random.NextInt64(from, Math.Max(from + 1, to))).Order().ToList();
        foreach (var (pair, time) in open.Zip(times))
        {
            var (weaker, stronger) = Member(pair.first).model < Member(pair.second).model ? (pair.first, pair.second) : (pair.second, pair.first);
            End(pair, random.Next(3) == 0 ? weaker : stronger, time);
        }
    }

    /// <summary>
    /// Decides the remaining rounds in advance when no people are left. Each takes only ten seconds, because people wait for the ranking.
    /// </summary>
    void PlayToTheEnd(Random random, long now)
    {
        const int round = 10_000;
        while (Left.Count() > 1)
        {
            BeginRound(random, now);
            EndMachineFights(random, now + round / 2, now += round);
        }
        long final = members.Max(m => m.outAt);
        foreach (var champion in Left.ToList()) champion.outAt = final + 1;
    }
}

sealed class BrawlMember
{
    /// <summary>The highest uid of a machine player.</summary>
    const int LastMachine = 1000;

    public long uid;

    /// <summary>A machine player's record in <see cref="TblAiPlayerData"/>.</summary>
    public int model;
    public string name = "";
    public int avatar, weaponId, skin, wins;

    /// <summary>When the brawl ended for this player, in milliseconds; 0 before that. It ends last for the champion.</summary>
    public long outAt;

    public bool IsMachine => uid <= LastMachine;
}

sealed class BrawlPair
{
    public long first, second;

    /// <summary>Only set for a fight between two people.</summary>
    public string playId = "";
    public bool isOver;

    public bool Has(long uid) => first == uid || second == uid;

    public long OpponentOf(long uid) => first == uid ? second : first;
}
