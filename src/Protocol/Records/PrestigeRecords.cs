public class ServerPrestigeInfo
{
    public long seasonId, seasonOverTime;

    /// <summary>The season sleeps between its end and this.</summary>
    public long seasonSleepTime;
    public int stars, lastStars;

    /// <summary>By level: 1 when the reward for reaching it was claimed, 0 when it waits.</summary>
    public OrderedDictionary<int, int>? levelSet;
    public int taskDailyWin;
    public List<int>? taskDailyRewards;
    public int taskPvpCnt;
    public List<int>? taskSeasonRewards;

    /// <summary>Not empty while a settlement is due.</summary>
    public OrderedDictionary<int, int>? lastSeasonLevelReward;
    public OrderedDictionary<int, int>? lastSeasonRankReward;
    public long dailyTaskUpdateTime;
}

public class PrestigeRank
{
    public long uid;
    public string? name;
    public int power, avatar, rankChange;
}

public class ServerPrestigeRankInfo
{
    public List<PrestigeRank>? rankList, lastRankList;
}
