namespace Server;

/// <summary>
/// A knock-out among people who have joined at about the same time, with machine players in the places that stayed free.
/// Everybody fights once in a round, and the next one begins when all who are left are ready for it.
/// </summary>
sealed class BrawlRoom
{
    const string KnockOut = "fight_Broadcast1", BothOut = "fight_Broadcast2";

    /// <summary>Milliseconds from a round's end to the next: result, healing, new skill and choice take 22 seconds.</summary>
    const int TimeToGetReady = 34_000;

    public string id = "";
    public long startTime;
    public int size;
    public List<BrawlMember> members = [];

    /// <summary>Of the round that began last.</summary>
    public List<BrawlPair> pairs = [];
    public long roundStart;

    /// <summary>Who isn't ready for the next round by then has gone.</summary>
    public long readyBy;
    public List<ServerBrawlReport> reports = [];

    public int People => members.Count(m => !m.IsMachine);

    public IEnumerable<BrawlMember> Left => members.Where(m => m.outAt == 0);

    public BrawlMember Member(long uid) => members.Find(m => m.uid == uid)!;

    /// <summary>The fight that he is in.</summary>
    public BrawlPair? FightOf(long uid) => pairs.Find(pair => !pair.isOver && pair.Has(uid));

    /// <summary>A person takes the place of a machine player, of his double if there is one.</summary>
    public void Join(BrawlMember person)
    {
        if (members.Count >= size) members.Remove(members.Find(m => m.IsMachine && m.avatar == person.avatar) ?? members.Last(m => m.IsMachine));
        members.Add(person);
    }

    public void WaitFor(long roundEnd) => readyBy = roundEnd + TimeToGetReady;

    /// <summary>
    /// People fight the weakest machine players who are left, so that each round is harder than the one before, and each other when there are too few
    /// of them. With an odd number the strongest machine player has a rest, if there is one.
    /// </summary>
    public void BeginRound(Random random, long now)
    {
        roundStart = now;
        var left = Left.OrderBy(_ => random.Next()).ToList();
        if (left.Count % 2 == 1 && left.Where(m => m.IsMachine).MaxBy(m => m.model) is { } resting) left.Remove(resting);
        var people = left.Where(m => !m.IsMachine);
        var weakest = left.Where(m => m.IsMachine).OrderBy(m => m.model).Take(people.Count());
        var drawn = people.Zip(weakest).SelectMany(two => new[] { two.First, two.Second }).ToList();
        pairs = [.. drawn.Concat(left.Except(drawn)).Chunk(2).Where(two => two.Length == 2)
            .Select(two => new BrawlPair { first = two[0].uid, second = two[1].uid })];
    }

    /// <param name="winner">0 when the time has ended the fight: both are out.</param>
    public void Decide(BrawlPair pair, long winner, Random random, long now)
    {
        EndMachineFights(random, roundStart, now);
        End(pair, winner, now);
        WaitFor(now);
        var left = Left.ToList();
        if (left.TrueForAll(m => m.IsMachine)) PlayToTheEnd(random, now);
        else if (left.Count == 1) left[0].outAt = now + 1;   // the champion is the last one
    }

    /// <summary>He stayed away; his place is empty.</summary>
    public void Leave(BrawlMember member, long now)
    {
        member.outAt = now;
        if (Left.Count() == 1) Left.Single().outAt = now + 1;
    }

    void End(BrawlPair pair, long winner, long time)
    {
        pair.isOver = true;
        long loser = winner == pair.second ? pair.first : pair.second;
        foreach (long uid in new[] { pair.first, pair.second })
            if (uid == winner) Member(uid).wins++;
            else Member(uid).outAt = time;
        if (winner == 0 && Left.Any()) Member(pair.first).outAt--;   // each has a place of his own; in a final neither is the better one
        var (first, second) = (Member(winner == 0 ? pair.first : winner), Member(loser));
        reports.Add(new()
        {
            fightReportId = reports.Count + 1, contentName = winner == 0 ? BothOut : KnockOut, uids = [first.uid, second.uid],
            time = (int)(time / 1000),
            paramList = [first.name, second.name, Text(first.weaponId), Text(first.skin)],
        });
    }

    static string Text(int id) => id.ToString(System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>Machines don't keep anybody waiting: their fights have ended some time within the round. The stronger one wins two of three.</summary>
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

    /// <summary>Without people, quickly: they wait for the ranking.</summary>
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
    /// <summary>Machine players have small numbers, unlike people.</summary>
    const int LastMachine = 1000;

    public long uid;

    /// <summary>Of a machine player: his record among the opponents.</summary>
    public int model;
    public string name = "";
    public int avatar, weaponId, skin, wins;

    /// <summary>Milliseconds; 0 while he is in.</summary>
    public long outAt;

    public bool IsMachine => uid <= LastMachine;
}

sealed class BrawlPair
{
    public long first, second;

    /// <summary>Of a fight between two people.</summary>
    public string playId = "";
    public bool isOver;

    public bool Has(long uid) => first == uid || second == uid;

    public long OpponentOf(long uid) => first == uid ? second : first;
}
