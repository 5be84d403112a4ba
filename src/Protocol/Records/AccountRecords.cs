// What the game server tells of the account. Field names are the keys of its JSON; times are milliseconds since 1970.

public class ServerUserInfo
{
    public long uid;

    /// <summary>URL-encoded on the wire.</summary>
    public string? nickname;
    public int avatar;

    /// <summary>The base character.</summary>
    public int playerSid;
    public int weaponId;

    /// <summary>Loadout in use; null is an empty slot.</summary>
    public List<ServerPropInfo?>? propSidList;
    public List<int>? clothpart;
    public List<ServerDroneInfo?>? droneList;
    public int clothset;
    public int userLevel;
    public long lastLoginTime;

    /// <summary>The name can't be changed before.</summary>
    public long changeNameCd;
    public int changeNameCnt;
    public int equipSetId;
}

public class ServerResourceInfo
{
    /// <summary>Amounts by resource.</summary>
    public Dictionary<int, int>? resource;
}

public class ServerAssetInfo
{
    /// <summary>New counts by item.</summary>
    public Dictionary<int, int>? asset;
}

public class ServerAvatarInfo
{
    /// <summary>Those that are unlocked.</summary>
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
    /// <summary>One entry for each drawing.</summary>
    public List<ServerGainInfo> boxGainList = [];
}

public class ServerBoxInfo
{
    public int boxId, boxCount;

    /// <summary>Ever received.</summary>
    public int totalCount;
}

public class ServerBoxListInfo
{
    public OrderedDictionary<int, ServerBoxInfo>? boxList;
}

public class ServerGuideInfo
{
    /// <summary>How often each guide was finished.</summary>
    public Dictionary<int, int>? guides;
}

public class ServerTaskInfo
{
    /// <summary>Progress by task.</summary>
    public OrderedDictionary<int, int>? dailyTasks, normalTasks;

    /// <summary>Those whose reward was claimed.</summary>
    public List<int>? gainedDailyTasks, gainedNormalTasks;
    public long dailyUpdateTime;
}
