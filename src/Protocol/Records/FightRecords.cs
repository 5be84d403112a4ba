public class ServerFightOverInfo
{
    /// <summary>A Noob meets only machine opponents.</summary>
    public enum Identity { Noob = 0, Junior = 1, Senior = 2 }

    /// <summary>The player's strength, computed from the levels of the best gun and of the equipment.</summary>
    public int power;

    /// <summary>Duels so far, against machine players and persons. Brawls and the shooting range don't count.</summary>
    public int pvpCnt;

    /// <summary>Rises with victories and falls with defeats. The next machine opponent has about the same score.</summary>
    public int score;
    public long lastTarget, lastMatchTime;
    public Identity pvpIdentity;

    /// <summary>How many of the duels the player has won.</summary>
    public int pvpWinCnt;

    /// <summary>Brawls that the player has begun.</summary>
    public int brawlCnt;
    public int lastChangePower;
    public BattleResultType lastResult;

    /// <summary>Reputation stars won or lost by the last fight.</summary>
    public int lastChangeStars;

    /// <summary>Defeats in a row. After a certain number of them the next opponent is a machine player.</summary>
    public int mutiLostCnt;

    /// <summary>1 when the server has the result of the last fight, 0 until then.</summary>
    public int fightOverStatus;
}

public class ServerFightMatchInfo
{
    public enum Status { None = 0, Matching = 1, Success = 2, Cancel = 3, Timeout = 4, ConnectSocket = 5 }

    public Status matchStatus;

    /// <summary>The address of the fight server.</summary>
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

/// <summary>A machine opponent that the server has chosen.</summary>
public class ServerFightAiInfo
{
    /// <summary>The id of the fighter's model. It is used only if <see cref="aiPlayerModelId"/> names no record.</summary>
    public int roleId;
    public string? nickName;
    public int avatar, power, score, weaponId, weaponLv;
    public List<int>? droneSidList;

    /// <summary>The ids of the props' level records. -1 is an empty slot.</summary>
    public List<int>? propSidLists;
    public int unlockPropCnt;
    public List<int>? equipSidList;
    public int health, curHealth;

    /// <summary>The opponent's accuracy in percent of the usual one. A negative number means 100.</summary>
    public int shootAccuracyFactor;
    public List<int>? buffs;
    public List<int>? clothPartSids;

    /// <summary>The id of the record with character and behaviour. Below 1 there is none.</summary>
    public int aiPlayerModelId;
    public int prestigeStar, prestigeLevelId;
}
