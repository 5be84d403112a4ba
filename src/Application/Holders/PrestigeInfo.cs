using System.Globalization;

/// <summary>The player's stars, tasks and rewards in the reputation season.</summary>
public class PrestigeInfo : IInfo<ServerPrestigeInfo>
{
    /// <summary>How many stars the player has above the minimum of the current season level.</summary>
    public int star;

    /// <summary>Whether the player's level is high enough for the season. Stars are won earlier, but neither shown nor rewarded.</summary>
    public static bool IsOpen =>
        App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel >= ConfigConst.GetCommonConfig().prestigeUnlockLevel;

    /// <summary>The stars that the player and others see: 0 while the season isn't open to the player.</summary>
    public static int OpenStars => IsOpen ? App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo?.stars ?? 0 : 0;

    public override void SetData(object? serverData)
    {
        base.SetData(serverData);
        GetDanGrading();
    }

    public override void ChangeData(object? serverData) => SetData(serverData);

    /// <summary>
    /// Returns the id of the season level for the player's stars, or an empty text if there is none. Also updates <see cref="star"/>.
    /// </summary>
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

    /// <summary>Levels whose reward for reaching them can be claimed, or null if there are none.</summary>
    public List<TblPrestigeLevel>? GetCanClaimLevelRewards()
    {
        var waiting = (ServerInfo.levelSet ?? []).Where(l => l.Value == 0)
            .Select(l => App.GameConfigManager.GetConfigValue<TblPrestigeLevel>(l.Key)).OfType<TblPrestigeLevel>()
                .Where(l => l.HasFirstLevelReward()).ToList();
        return waiting.Count > 0 ? waiting : null;
    }

    /// <summary>Whether it is the pause between two seasons.</summary>
    public bool IsInSeaonSleeping()
    {
        long now = App.TimeManager.HttpSerMilliTimeStampWithZone;
        return ServerInfo.seasonOverTime < now && now < ServerInfo.seasonSleepTime;
    }

    public bool HadSeasonSettlement() => ServerInfo.lastSeasonLevelReward is { Count: > 0 } rewards && rewards.GetAt(0).Value == 0;

    /// <summary>Marks the task's reward as claimed, until the server sends the season's data again.</summary>
    public void AwardRecord(TblPrestigeTask task)
    {
        int id = int.Parse(task.serverId, CultureInfo.InvariantCulture);
        var claimed = (int)task.taskType switch { 1 => ServerInfo.taskDailyRewards ??= [], 2 => ServerInfo.taskSeasonRewards ??= [], _ => null };
        if (claimed?.Contains(id) == false) claimed.Add(id);   // the answer to the claim may have brought it already
    }
}
