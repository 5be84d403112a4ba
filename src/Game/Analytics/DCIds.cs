/// <summary>Ids that tie the events of one visit to the shop together. They live for the whole run.</summary>
public static partial class DCShopModel
{
    static string? shopping_unique_id, paying_unique_id, scene, subScene;

    public static string CreatePreDefinedUniqueId() => App.GameFuncUtils.GetSessionId();

    public static string GetShoppingUniqueId() => shopping_unique_id ??= CreatePreDefinedUniqueId();

    public static void ClearShoppingUniqueId() => shopping_unique_id = null;

    public static string CreatePayUniqueId() => paying_unique_id = CreatePreDefinedUniqueId();

    public static string? GetPayUniqueId() => paying_unique_id;

    /// <summary>Where the player came to the shop from.</summary>
    public static void SetRefer(string from, string subFrom) => (scene, subScene) = (from, subFrom);

    public static string GetRefer() => QOJson.Encode(new JsonMap { ["refer_scene"] = scene, ["refer_sub_scence"] = subScene });
}

public static class DCAdsModel
{
    static string? ads_unique_id;

    /// <summary>Of the goods last offered for a film.</summary>
    public static List<JsonMap>? rewardInfo;

    public static string CreateAdsUniqueId() => ads_unique_id = App.GameFuncUtils.GetSessionId();

    public static string? GetAdsUniqueId() => ads_unique_id;
}

public static class DCUserInfoModel
{
    static string? predefined_unique_id;

    public static string CreateUniqueId() => predefined_unique_id = App.GameFuncUtils.GetSessionId();

    public static string? UniqueId() => predefined_unique_id;
}
