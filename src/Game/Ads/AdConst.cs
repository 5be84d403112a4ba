/// <summary>What the ad network calls this application and its places for ads.</summary>
public static class AdConst
{
    public const string AdwellAppId = "duskvane-films", RewardVideoPlacementId = "film-for-goods",
        InterstitialPlacementId = "between-scenes", BannerPlacementId = "lobby-edge-001";

    /// <summary>A secret, so the machine that runs the game has it and not the code.</summary>
    public static string AdwellAppKey => Environment.GetEnvironmentVariable("ADWELL_APP_KEY") ?? "";
}

/// <summary>What a film is for; the texts are the network's scenarios.</summary>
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
    /// <summary>Nothing for the default one.</summary>
    public static Dictionary<string, string>? Extras(Enum scenario) =>
        PropertyUtil.GetEnumStringValue(scenario) is { Length: > 0 } id ? new() { ["Scenario"] = id } : null;
}
