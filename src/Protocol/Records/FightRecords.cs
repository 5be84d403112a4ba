public class ServerFightOverInfo
{
    /// <summary>A Noob meets opponents that the server plays.</summary>
    public enum Identity { Noob = 0, Junior = 1, Senior = 2 }

    /// <summary>Of his guns and equipment, as others see it.</summary>
    public int power;

    /// <summary>Duels so far, against machines and people, won or not. Brawls and the range don't count.</summary>
    public int pvpCnt;

    /// <summary>Rises with victories and falls with defeats: the next machine opponent has about as much.</summary>
    public int score;
    public long lastTarget, lastMatchTime;
    public Identity pvpIdentity;

    /// <summary>How many of those duels he has won.</summary>
    public int pvpWinCnt;

    /// <summary>Brawls that he has begun.</summary>
    public int brawlCnt;
    public int lastChangePower;
    public BattleResultType lastResult;

    /// <summary>Reputation stars won or lost by the last fight.</summary>
    public int lastChangeStars;

    /// <summary>Losses in a row; at a limit the next opponent is one that the server plays.</summary>
    public int mutiLostCnt;

    /// <summary>1 when the server has taken the last result.</summary>
    public int fightOverStatus;
}

public class ServerFightMatchInfo
{
    public enum Status { None = 0, Matching = 1, Success = 2, Cancel = 3, Timeout = 4, ConnectSocket = 5 }

    public Status matchStatus;

    /// <summary>Of the fight server.</summary>
    public string host = "";
    public int port;
    public string playId = "";
    public int matchId;
    public long enemyPlayTimes;
    public int enemyStrengthScore;
    public string targetUid = "";
    public int enemyScore;
    public string enemyNickname = "";
    public int enemyAvatar = -1, enemyStars = -1;
    public int targetBrawlRound;
}

/// <summary>An opponent that the server has chosen and the machine plays.</summary>
public class ServerFightAiInfo
{
    /// <summary>The base character, when there is no preset.</summary>
    public int roleId;
    public string? nickName;
    public int avatar, power, score, weaponId, weaponLv;
    public List<int>? droneSidList;

    /// <summary>Level records of props; -1 is an empty slot.</summary>
    public List<int>? propSidLists;
    public int unlockPropCnt;
    public List<int>? equipSidList;
    public int health, curHealth;

    /// <summary>Percent; negative means 100.</summary>
    public int shootAccuracyFactor;
    public List<int>? buffs;
    public List<int>? clothPartSids;

    /// <summary>The preset with character and behaviour; below 1 is none.</summary>
    public int aiPlayerModelId;
    public int prestigeStar, prestigeLevelId;
}
