using System.Globalization;

/// <summary>The player's reputation season.</summary>
public class PrestigeInfo : IInfo<ServerPrestigeInfo>
{
    /// <summary>Stars above the lower bound of the current level.</summary>
    public int star;

    /// <summary>Stars are won from the first duel on; badges, and what they pay, wait for the level that opens the season.</summary>
    public static bool IsOpen =>
        App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel >= ConfigConst.GetCommonConfig().prestigeUnlockLevel;

    /// <summary>Those that the player and others see.</summary>
    public static int OpenStars => IsOpen ? App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo?.stars ?? 0 : 0;

    public override void SetData(object? serverData)
    {
        base.SetData(serverData);
        GetDanGrading();
    }

    /// <summary>Replaces the whole record too.</summary>
    public override void ChangeData(object? serverData) => SetData(serverData);

    /// <summary>The level that holds the player's stars; empty beyond the table.</summary>
    public string GetDanGrading()
    {
        int stars = ServerInfo.stars;
        if (App.GameConfigManager.GetConfigObjList<TblPrestigeLevel>()
            .FirstOrDefault(l => l.starsMin <= stars && stars <= l.starsMax) is not { } level)
        {
            LogUtil.Error("star error:", stars);
            return "";
        }
        star = stars - level.starsMin;
        return level.serverId;
    }

    public bool HasLevelRewardClaimed(string levelSid) =>
        ServerInfo.levelSet is { } levels && levels.TryGetValue(int.Parse(levelSid, CultureInfo.InvariantCulture), out int state) && state == 1;

    /// <summary>Levels whose first reward waits; null when there is none.</summary>
    public List<TblPrestigeLevel>? GetCanClaimLevelRewards()
    {
        var waiting = (ServerInfo.levelSet ?? []).Where(l => l.Value == 0)
            .Select(l => App.GameConfigManager.GetConfigValue<TblPrestigeLevel>(l.Key)).OfType<TblPrestigeLevel>()
                .Where(l => l.HasFirstLevelReward()).ToList();
        return waiting.Count > 0 ? waiting : null;
    }

    /// <summary>Between two seasons.</summary>
    public bool IsInSeaonSleeping()
    {
        long now = App.TimeManager.HttpSerMilliTimeStampWithZone;
        return ServerInfo.seasonOverTime < now && now < ServerInfo.seasonSleepTime;
    }

    public bool HadSeasonSettlement() => ServerInfo.lastSeasonLevelReward is { Count: > 0 } rewards && rewards.GetAt(0).Value == 0;

    /// <summary>Until the server's next answer.</summary>
    public void AwardRecord(TblPrestigeTask task)
    {
        int id = int.Parse(task.serverId, CultureInfo.InvariantCulture);
        if ((int)task.taskType == 1) (ServerInfo.taskDailyRewards ??= []).Add(id);
        else if ((int)task.taskType == 2) (ServerInfo.taskSeasonRewards ??= []).Add(id);
    }
}
