public class FightInfo : IInfo;

public class FightServerInfo : IInfo;

public class PveInfo : IInfo;

public class FightBroadcastInfo : IInfo;

/// <summary>The current match: status, fight server, opponent.</summary>
public class FightMatchInfo : IInfo<ServerFightMatchInfo>
{
    public override void ChangeData(object? serverData) => m_ServerData = serverData;

    /// <summary>A machine can be the opponent before any search was made.</summary>
    public void SetOpponent(string? name, int avatar, int stars)
    {
        ServerInfo ??= new();
        (ServerInfo.enemyNickname, ServerInfo.enemyAvatar, ServerInfo.enemyStars) = (name ?? "", avatar, stars);
    }
}

/// <summary>The player's history of fights.</summary>
public class FightOverInfo : IInfo<ServerFightOverInfo>
{
    public override void ChangeData(object? serverData) => m_ServerData = serverData;

    /// <summary>The first fights belong to the tutorial.</summary>
    public bool IsInGuide() => ServerInfo.pvpWinCnt < ConfigConst.GetCommonConfig().guideSettlementPVPCount;
}
