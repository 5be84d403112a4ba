// What the game server tells about the player's account. Field names are the keys of the JSON. Times are milliseconds since 1970.

public class ServerUserInfo
{
    public long uid;

    /// <summary>URL-encoded in the server's answers.</summary>
    public string? nickname;
    public int avatar;

    /// <summary>The id of the player's basic values in fights, such as speed and size.</summary>
    public int playerSid;
    public int weaponId;

    /// <summary>The props in use, by slot. Null is an empty slot.</summary>
    public List<ServerPropInfo?>? propSidList;
    public List<int>? clothpart;
    public List<ServerDroneInfo?>? droneList;
    public int clothset;
    public int userLevel;
    public long lastLoginTime;

    /// <summary>When the name can be changed again.</summary>
    public long changeNameCd;
    public int changeNameCnt;
    public int equipSetId;
}

public class ServerResourceInfo
{
    /// <summary>The amount of each resource, by its id.</summary>
    public Dictionary<int, int>? resource;
}

public class ServerAssetInfo
{
    /// <summary>The new amount of each item, by its id.</summary>
    public Dictionary<int, int>? asset;
}

public class ServerAvatarInfo
{
    /// <summary>The ids of the unlocked portraits.</summary>
    public List<int>? avatarList;
}

public class ServerGainInfo
{
    /// <summary>Amounts by item, in the order in which they are shown.</summary>
    public OrderedDictionary<int, int> resourceList = [];
}

public class ServerCostInfo
{
    public OrderedDictionary<int, int> resourceList = [];
}

public class ServerBoxGainInfo
{
    /// <summary>One entry for each thing that was in the boxes.</summary>
    public List<ServerGainInfo> boxGainList = [];
}

public class ServerBoxInfo
{
    public int boxId, boxCount;

    /// <summary>How many of these boxes the player has ever received.</summary>
    public int totalCount;
}

public class ServerBoxListInfo
{
    public OrderedDictionary<int, ServerBoxInfo>? boxList;
}

public class ServerGuideInfo
{
    /// <summary>By the guide's id: above 0 if the guide was finished.</summary>
    public Dictionary<int, int>? guides;
}

public class ServerTaskInfo
{
    /// <summary>The progress of each task, by its id.</summary>
    public OrderedDictionary<int, int>? dailyTasks, normalTasks;

    /// <summary>The tasks whose reward was claimed.</summary>
    public List<int>? gainedDailyTasks, gainedNormalTasks;
    public long dailyUpdateTime;
}
