using System.Globalization;

/// <summary>One player's line in the ranking of a brawl. The champion's rank is 1; 0 means that the player still fights.</summary>
public sealed record BrawlRank
{
    public long uid;
    public string name = "";
    public int avatar, weaponId, skin, winCnt;
    public long gameOverTime;
    public int rank;
}

// The ranking of the players.
public sealed partial class BrawlModel
{
    /// <summary>
    /// The looks of the guns of machine opponents, by the opponents' ids. The game picks these looks, so the server doesn't know them.
    /// </summary>
    readonly Dictionary<long, int> m_RivalGuns = [];
    List<BrawlRank> m_BrawlRanks = [];

    static long SelfUid => App.ModelManager.GetModel<PlatUserModel>().Uid;

    List<ServerBrawlRank> Eliminated => GetRankInfo.ServerInfo?.brawlRankList ?? [];

    /// <summary>Makes the ranking. The player who was out first gets the last place, and players who were out at the same time share one.</summary>
    public void GenRanks()
    {
        int place = Info.memberMax;
        var ranks = new List<BrawlRank>();
        foreach (var together in Eliminated.GroupBy(entry => entry.gameOverTime).OrderBy(group => group.Key))
        {
            ranks.AddRange(together.Select(entry => Rank(entry, place)));
            place -= together.Count();
        }
        m_BrawlRanks = [.. ranks.OrderBy(entry => entry.rank)];
    }

    BrawlRank Rank(ServerBrawlRank entry, int place) => new()
    {
        uid = entry.uid, name = entry.name, avatar = entry.avatar, weaponId = entry.weaponId, winCnt = entry.winCnt,
        skin = m_RivalGuns.GetValueOrDefault(entry.uid, entry.skin), gameOverTime = entry.gameOverTime, rank = place,
    };

    public IEnumerable<BrawlRank> GetFighting() => (GetRankInfo.ServerInfo?.fightingList ?? []).Select(entry => Rank(entry, 0));

    void RememberGun(BattleModel battle)
    {
        if (battle.GetPlayer(battle.EnemyUserId)?.elem.weapon is { } gun
            && long.TryParse(GetFightMatchInfo.ServerInfo.targetUid, CultureInfo.InvariantCulture, out long rival)) m_RivalGuns[rival] = gun.clothPartId;
    }

    public List<BrawlRank> GetRanks()
    {
        GenRanks();
        return m_BrawlRanks;
    }

    public int GetSelfRank()
    {
        if (GetRankInfo.ServerInfo == null) return Info.memberMax;
        return GetRanks().Find(entry => entry.uid == SelfUid)?.rank ?? Info.memberMax;
    }

    /// <summary>The player's index in the ranking that was made last.</summary>
    public int GetSelfRankIndex() =>
        GetRankInfo.ServerInfo == null ? Info.memberMax - 1 : Math.Max(0, m_BrawlRanks.FindIndex(entry => entry.uid == SelfUid));

    /// <summary>Returns -1 until the brawl is over for all players.</summary>
    public long GetChampionUid() => Eliminated is { Count: > 0 } all && all.Count >= Info.memberMax ? all[0].uid : -1;

    public int GetSelfKills() => Eliminated.Find(entry => entry.uid == SelfUid)?.winCnt ?? 0;

    public Promise GetRankInfoAgain() =>
        new((resolve, reject) => App.GameHttpManager.BrawlPvpRank()
        .Then(_ => resolve(), _ => reject(new InvalidOperationException("no ranking"))));
}
