public enum ServerBrawlPlayerStatus
{
    None = 0, Joining = 1, Matching = 2, Fighting = 3, FightResult = 4, SelectGun = 5, SelectBuff = 6, SelectProp = 7, Ended = 8,
    MatchSuccess = 9, JoinSuccess = 10, MatchPvpSuccess = 11, AddWinHp = 12,
}

public enum ServerBrawlRoomStatus { None = 0, Creating = 1, Fighting = 2, Ended = 3 }

public class ServerBrawlInfo
{
    public ServerBrawlPlayerStatus playerStatus;
    public ServerBrawlRoomStatus roomStatus;
    public string brawlId = "";
    public int memberCnt, memberMax;

    /// <summary>The portraits of the others who are still in the brawl.</summary>
    public List<int>? memberAvatars;

    /// <summary>The portraits of the players who have been knocked out.</summary>
    public List<int>? outAvatars;
    public long createTime, startTime;

    /// <summary>When the player's current status began, and when it ends.</summary>
    public long statusStart, statusEnd;

    /// <summary>0 is the first round.</summary>
    public int round;
    public long targetUid = -1;
    public int gunId;

    /// <summary>The level at which the gun fights. It never falls when a buff changes the gun.</summary>
    public int gunLevel = 1;

    /// <summary>The chosen buffs. During a choice the last one is what the player gets if he doesn't choose.</summary>
    public List<int>? buffList;
    public List<ServerBrawlPropInfo>? propList;
    public int unlockPropCnt;

    /// <summary>The player's health. Between two rounds only some of it is restored.</summary>
    public int hp, hpMax;
}

public class ServerBrawlPropInfo
{
    public int propId = -1, propCount, propLevel = 1;
}

public class ServerSelectGunInfo
{
    public List<int>? gunList;

    /// <summary>The index in <see cref="gunList"/> of the gun that the player gets if he doesn't choose.</summary>
    public int defaultIndex;
}

public class ServerSelectPropInfo
{
    /// <summary>The offers. Each is a pair of props. The player gets both props of the chosen pair.</summary>
    public List<List<int>>? propsList;
    public int defaultIndex;
    public List<int>? lastPropList;
    public bool canSkip;
}

public class ServerSelectBuffInfo
{
    public List<int>? buffList;
    public int defaultIndex;
}

public class ServerBrawlReport
{
    public int fightReportId;

    /// <summary>The kind of report, for example "fight_Broadcast2".</summary>
    public string contentName = "";
    public List<string> paramList = [];
    public List<long> uids = [];
    public int time;
}

public class ServerBrawlBroadcastInfo
{
    public List<ServerBrawlReport> fightReportList = [];
}

public class ServerBrawlRank
{
    public long uid = -1;
    public string name = "";
    public int avatar, weaponId = -1, winCnt;

    /// <summary>The cloth part that is the gun's look. 0 if unknown.</summary>
    public int skin;
    public long gameOverTime;
}

public class ServerFightRankInfo
{
    public List<ServerBrawlRank> brawlRankList = [];

    /// <summary>The players who are still in the brawl. Only uid, name and avatar are set.</summary>
    public List<ServerBrawlRank>? fightingList;
}

/// <summary>For analytics.</summary>
public class BrawlDCInfo
{
    public string? brawlId;
    public List<int>? roomPower, roomScore;
    public int aiCnt, playerCnt;
}
