/// <summary>
/// Ids and values that connect the events of one visit to the shop in analytics. They are kept even if the game goes back to the launcher.
/// </summary>
public static partial class DCShopModel
{
    static string? shopping_unique_id, paying_unique_id, scene, subScene;

    public static string CreatePreDefinedUniqueId() => App.GameFuncUtils.GetSessionId();

    public static string GetShoppingUniqueId() => shopping_unique_id ??= CreatePreDefinedUniqueId();

    public static void ClearShoppingUniqueId() => shopping_unique_id = null;

    public static string CreatePayUniqueId() => paying_unique_id = CreatePreDefinedUniqueId();

    public static string? GetPayUniqueId() => paying_unique_id;

    /// <summary>Remembers from where the player came to the shop.</summary>
    public static void SetRefer(string from, string subFrom) => (scene, subScene) = (from, subFrom);

    public static string GetRefer() => QOJson.Encode(new JsonMap { ["refer_scene"] = scene, ["refer_sub_scence"] = subScene });

    /// <summary>The goods that were last reported. "1" stands for goods that could be bought then, "0" for others.</summary>
    static JsonMap? showGoods;

    static JsonMap Snapshot()
    {
        var shop = App.ModelManager.GetModel<Kx.Shop.ShopModel>();
        var goods = new JsonMap();
        foreach (var one in shop.AllGoods()) goods.TryAdd(one.goodData!.serverId, shop.IsGoodsEnabledById(one.goodData.serverId) ? "1" : "0");
        return goods;
    }

    public static string GetGoods() => QOJson.Encode(showGoods = Snapshot());

    /// <summary>Returns the goods that can be bought now, but couldn't when goods were last reported.</summary>
    public static string GetRefreshGoods()
    {
        var before = showGoods ?? [];
        showGoods = Snapshot();
        var fresh = new JsonMap();
        foreach (var (id, enabled) in showGoods)
            if (enabled is "1" && before.GetValueOrDefault(id) is not "1") fresh.Add(id, "1");
        return QOJson.Encode(fresh);
    }

    public static void MarkCDGoods(string goodsId)
    {
        if (showGoods?.ContainsKey(goodsId) ?? false) showGoods[goodsId] = "0";
    }

    /// <summary>Returns "1" if some goods can be had for watching a film, otherwise "0".</summary>
    public static string HasAds()
    {
        var shop = App.ModelManager.GetModel<Kx.Shop.ShopModel>();
        return shop.AllGoods()
            .Exists(g => g.goodData!.priceType == (int)ShopGoodsPriceType.Ads && shop.IsGoodsEnabledById(g.goodData.serverId)) ? "1" : "0";
    }
}

public static class DCAdsModel
{
    static string? ads_unique_id;

    /// <summary>What the player gets for the film that was offered last.</summary>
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
