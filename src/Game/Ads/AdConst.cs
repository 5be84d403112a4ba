/// <summary>The ad network's names for this application and for its places for ads.</summary>
public static class AdConst
{
    public const string AdwellAppId = "duskvane-films", RewardVideoPlacementId = "film-for-goods",
        InterstitialPlacementId = "between-scenes", BannerPlacementId = "lobby-edge-001";

    /// <summary>The application's secret key at the ad network. It's read from the environment, because it mustn't stand in the code.</summary>
    public static string AdwellAppKey => Environment.GetEnvironmentVariable("ADWELL_APP_KEY") ?? "";
}

/// <summary>What a film is shown for. The texts are the ad network's names of these scenarios.</summary>
public enum AdRewardVideoEnum
{
    [EnumStringValue("")] Default = 0,
    [EnumStringValue("daily-sign-in-1")] DailySign = 1,
    [EnumStringValue(AdConst.RewardVideoPlacementId)] ShopBuy = 2,
}

public enum AdInterstitialEnum
{
    [EnumStringValue("")] Default = 0,
    [EnumStringValue("change-of-scene")] ChangeScene = 1,
}

static class AdScenario
{
    /// <summary>Names the scenario for the ad network. Null for the default one.</summary>
    public static Dictionary<string, string>? Extras(Enum scenario) =>
        PropertyUtil.GetEnumStringValue(scenario) is { Length: > 0 } id ? new() { ["Scenario"] = id } : null;
}
