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

    /// <summary>The faces of the others in the room.</summary>
    public List<int>? memberAvatars;

    /// <summary>The faces of those who have been knocked out.</summary>
    public List<int>? outAvatars;
    public long createTime, startTime;

    /// <summary>The window of the current status.</summary>
    public long statusStart, statusEnd;

    /// <summary>0 is the first.</summary>
    public int round;
    public long targetUid = -1;
    public int gunId;

    /// <summary>A gun that was traded for fights at least at the level of the one that was given away.</summary>
    public int gunLevel = 1;

    /// <summary>While a buff is chosen, the last one is what the player gets if he doesn't.</summary>
    public List<int>? buffList;
    public List<ServerBrawlPropInfo>? propList;
    public int unlockPropCnt;

    /// <summary>Health goes on from round to round.</summary>
    public int hp, hpMax;
}

public class ServerBrawlPropInfo
{
    public int propId = -1, propCount, propLevel = 1;
}

public class ServerSelectGunInfo
{
    public List<int>? gunList;

    /// <summary>What the server takes when the player doesn't choose.</summary>
    public int defaultIndex;
}

public class ServerSelectPropInfo
{
    /// <summary>Each offer is a pair.</summary>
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

    /// <summary>The kind of line, for example "fight_Broadcast2".</summary>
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

    /// <summary>The gun's look; 0 when unknown.</summary>
    public int skin;
    public long gameOverTime;
}

public class ServerFightRankInfo
{
    public List<ServerBrawlRank> brawlRankList = [];

    /// <summary>Who is still in: only who he is.</summary>
    public List<ServerBrawlRank>? fightingList;
}

/// <summary>For analytics.</summary>
public class BrawlDCInfo
{
    public string? brawlId;
    public List<int>? roomPower, roomScore;
    public int aiCnt, playerCnt;
}
