public class FightInfo : IInfo;

public class FightServerInfo : IInfo;

public class PveInfo : IInfo;

public class FightBroadcastInfo : IInfo;

/// <summary>The current match: status, fight server, opponent.</summary>
public class FightMatchInfo : IInfo<ServerFightMatchInfo>
{
    public override void ChangeData(object? serverData) => m_ServerData = serverData;

    /// <summary>Works without a match from the server, because a fight against a machine player needs no search.</summary>
    public void SetOpponent(string? name, int avatar, int stars)
    {
        ServerInfo ??= new();
        (ServerInfo.enemyNickname, ServerInfo.enemyAvatar, ServerInfo.enemyStars) = (name ?? "", avatar, stars);
    }
}

/// <summary>The player's results so far, such as the numbers of duels and victories.</summary>
public class FightOverInfo : IInfo<ServerFightOverInfo>
{
    public override void ChangeData(object? serverData) => m_ServerData = serverData;

    /// <summary>Whether fights still belong to the guide, because the player has won only a few.</summary>
    public bool IsInGuide() => ServerInfo.pvpWinCnt < ConfigConst.GetCommonConfig().guideSettlementPVPCount;
}
