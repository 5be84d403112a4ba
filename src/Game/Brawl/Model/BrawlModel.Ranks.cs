using System.Globalization;

/// <summary>One player's place in a brawl; 1 is the champion.</summary>
public sealed class BrawlRank
{
    public long uid;
    public string name = "";
    public int avatar, weaponId, skin, winCnt;
    public long gameOverTime;
    public int rank;
}

// Who came how far.
public sealed partial class BrawlModel
{
    /// <summary>Looks of the guns that machine opponents have fought with, by their ids: the game picks them, not the server.</summary>
    readonly Dictionary<long, int> m_RivalGuns = [];
    List<BrawlRank> m_BrawlRanks = [];

    static long SelfUid => App.ModelManager.GetModel<PlatUserModel>().Uid;

    List<ServerBrawlRank> Eliminated => GetRankInfo.ServerInfo?.brawlRankList ?? [];

    /// <summary>Counted from the last place upwards: who was out first is last, and those who were out together share a place.</summary>
    public void GenRanks()
    {
        int place = Info.memberMax;
        var ranks = new List<BrawlRank>();
        foreach (var together in Eliminated.GroupBy(entry => entry.gameOverTime).OrderBy(group => group.Key))
        {
            ranks.AddRange(together.Select(entry => new BrawlRank
            {
                uid = entry.uid, name = entry.name, avatar = entry.avatar, weaponId = entry.weaponId, winCnt = entry.winCnt,
                skin = m_RivalGuns.GetValueOrDefault(entry.uid, entry.skin), gameOverTime = entry.gameOverTime, rank = place,
            }));
            place -= together.Count();
        }
        m_BrawlRanks = [.. ranks.OrderBy(entry => entry.rank)];
    }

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

    /// <summary>In the ranking as it was last made.</summary>
    public int GetSelfRankIndex() =>
        GetRankInfo.ServerInfo == null ? Info.memberMax - 1 : Math.Max(0, m_BrawlRanks.FindIndex(entry => entry.uid == SelfUid));

    /// <summary>-1 until everybody's brawl is over.</summary>
    public long GetChampionUid() => Eliminated is { Count: > 0 } all && all.Count >= Info.memberMax ? all[0].uid : -1;

    public int GetSelfKills() => Eliminated.Find(entry => entry.uid == SelfUid)?.winCnt ?? 0;

    public Promise GetRankInfoAgain() =>
        new((resolve, reject) => App.GameHttpManager.BrawlPvpRank()
        .Then(_ => resolve(), _ => reject(new InvalidOperationException("no ranking"))));
}
