public class ServerPrestigeInfo
{
    public long seasonId, seasonOverTime;

    /// <summary>When the next season begins. Between <see cref="seasonOverTime"/> and this time no stars can be won.</summary>
    public long seasonSleepTime;
    public int stars, lastStars;

    /// <summary>The season levels that the player has reached, by id: 0 while the reward can be claimed, otherwise 1.</summary>
    public OrderedDictionary<int, int>? levelSet;
    public int taskDailyWin;
    public List<int>? taskDailyRewards;
    public int taskPvpCnt;
    public List<int>? taskSeasonRewards;

    /// <summary>The level at the last season's end, by id: 0 while its reward can be claimed, otherwise 1. Empty in the first season.</summary>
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
