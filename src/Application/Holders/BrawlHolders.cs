/// <summary>The player's state in a brawl.</summary>
public class BrawlInfo : IInfo<ServerBrawlInfo>
{
    const string brawlIdKeyStr = "brawlIdKeyStr:D2!hTFtduz3*Yw0O";

    public BrawlInfo() => ServerInfo = new ServerBrawlInfo();

    /// <summary>An id for analytics, which changes with each press of the brawl button. It isn't the brawl's own id.</summary>
    public string GetBrawlId()
    {
        if (UserStorage.GetString(brawlIdKeyStr) is { Length: > 0 } id) return id;
        ChangeBrawlId();
        return UserStorage.GetString(brawlIdKeyStr)!;
    }

    public void ChangeBrawlId() => UserStorage.SetString(brawlIdKeyStr, App.GameFuncUtils.GetSessionId());

    public string GetBrawlMatchId() => ServerInfo.brawlId;
}

public class SelectGunInfo : IInfo<ServerSelectGunInfo>;

public class SelectPropInfo : IInfo<ServerSelectPropInfo>;

public class SelectBuffInfo : IInfo<ServerSelectBuffInfo>;

public class BrawlBroadcastInfo : IInfo<ServerBrawlBroadcastInfo>;

public class BrawlRankInfo : IInfo<ServerFightRankInfo>;

public class BrawlDcInfo : IInfo<BrawlDCInfo>;
