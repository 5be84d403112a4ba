/// <summary>One step of the season's ladder.</summary>
[Table("prestigelevel")]
public class TblPrestigeLevel
{
    public string serverId = null!;
    public int level, medal;
    public int starsMin, starsMax;

    /// <summary>Stars that a defeat costs.</summary>
    public int lostStar;
    public OrderedDictionary<string, int> firstlevelReward = null!, seasonReward = null!;
    public int seasonReset;
    public List<int> unlocksDrones = null!, unlocksSkills = null!;
    List<int>? m_unlocksGears;

    bool OpensSkills => unlocksSkills?.FirstOrDefault() > 0;

    bool OpensDrones => unlocksDrones?.FirstOrDefault() > 0;

    /// <summary>The skills, then the drones that this step unlocks.</summary>
    public List<int> unlocksGears => m_unlocksGears ??=
        OpensSkills || OpensDrones ? [.. OpensSkills ? unlocksSkills : [], .. OpensDrones ? unlocksDrones : []] : unlocksDrones;

    public bool HasFirstLevelReward() => starsMin > 0 && firstlevelReward is { Count: > 0 } && !firstlevelReward.ContainsKey("-1");

    public bool HasUnlockGears() => starsMin > 0 && (OpensSkills || OpensDrones);
}

[Table("prestigerankreward")]
public class TblPrestigeRankReward
{
    /// <summary>The player's data names a record of this table by its id minus this number.</summary>
    public const int FirstId = 5600000;

    public string serverId = null!;
    public int rank;
    public OrderedDictionary<string, int> rewardContent = null!;
}
