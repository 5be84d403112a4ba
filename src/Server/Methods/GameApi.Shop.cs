namespace Server;

/// <summary>The shop's shelves, whose goods are drawn for each player, and purchases.</summary>
sealed partial class GameApi
{
    const long Hour = 3_600_000, Minute = 60_000, Always = 4_102_444_800_000;   // the year 2100

    public void store_list() => TellShop();

    void TellShop()
    {
        foreach (var shelf in Tables.All<ShopClassConfig>()) Refill(shelf);
        // Purchases in the future were made while the clock was ahead.
        foreach (var early in p.shop.bought.Values.Where(bought => bought.lastBuyTime > Now)) early.cdOver = 0;
        Tell("shopInfo", new JsonMap { ["storeclass"] = Tables.All<ShopClassConfig>().OrderBy(s => s.order)
            .Where(s => p.shop.shelves[Id(s.serverId)].goods.Count > 0).Select(Describe).ToList() });
        Tell("userBuyInfo", new JsonMap { ["buyList"] = p.shop.bought.Values.ToList() });
    }

    JsonMap Describe(ShopClassConfig conf)
    {
        var shelf = p.shop.shelves[Id(conf.serverId)];
        return new()
        {
            ["classId"] = Id(conf.serverId), ["title"] = conf.title, ["order"] = conf.order, ["nextUpdateTime"] = shelf.nextUpdate,
            ["goodsList"] = shelf.goods.Select(id => new JsonMap
            {
                ["goodsId"] = id, ["startTime"] = OnSaleSince(conf, id), ["endTime"] = shelf.nextUpdate,
            }).ToList(),
        };
    }

    /// <summary>
    /// Returns 0 for goods on a shelf that is never renewed. Also for goods that can only be bought again after some time, because the client ignores
    /// that time if it knows when the sale began.
    /// </summary>
    long OnSaleSince(ShopClassConfig shelf, int goods) =>
        shelf.updateTime <= 0 || Conf<ShopGoodsConfig>(goods).cd >= 0 ? 0 : p.shop.shelves[Id(shelf.serverId)].nextUpdate - shelf.updateTime * Hour;

    /// <summary>
    /// Draws new goods when it's time, and those that were there before only if there aren't enough others. Removes goods that the player has got
    /// meanwhile and can't use twice. A shelf that is never renewed follows the table, so that all players find what is added there.
    /// </summary>
    void Refill(ShopClassConfig conf)
    {
        int id = Id(conf.serverId);
        var shelf = p.shop.shelves.GetValueOrDefault(id) ?? (p.shop.shelves[id] = new Shelf());
        var offers = conf.goods.Select(Id).Where(IsOffered);
        long period = conf.updateTime * Hour;
        if (period <= 0) (shelf.nextUpdate, shelf.goods) = (Always, [.. offers.Where(goods => !IsSoldOut(goods)).Take(conf.showNum)]);
        else if (Now >= shelf.nextUpdate || shelf.nextUpdate - Now > period)
        {
            shelf.nextUpdate = (Now / period + 1) * period;
            foreach (int goods in shelf.goods) p.shop.bought.Remove(goods);
            shelf.goods = Draw([.. offers.OrderBy(shelf.goods.Contains).ThenBy(_ => Random.Next())], conf.showNum);
            if (shelf.goods.Count == 0) shelf.nextUpdate = 0;   // so that the first drone is for sale as soon as the season has unlocked it
        }
        shelf.goods.RemoveAll(goods => !IsOffered(goods));
    }

    /// <summary>
    /// A third of the goods are the simplest and cheapest ones, so that players with few coins find something, too. All are sorted by quality and
    /// price.
    /// </summary>
    List<int> Draw(List<int> mixed, int count)
    {
        (int, double) Rank(int goods) => (Conf<ShopGoodsConfig>(goods).quality, Conf<ShopGoodsConfig>(goods).priceValue);
        return [.. mixed.OrderBy(Rank).Take(count / 3).Union(mixed).Take(count).OrderBy(Rank).ThenBy(goods => goods)];
    }

    bool IsSoldOut(int goods) =>
        Conf<ShopGoodsConfig>(goods).amountLimit is > 0 and var limit && p.shop.bought.GetValueOrDefault(goods)?.totalCount >= limit;

    /// <summary>Whether the player can use the goods. False also for goods that are no longer in the tables.</summary>
    bool IsOffered(int goodsId) =>
        Tables.Get<ShopGoodsConfig>(goodsId) is { } goods && goods.content.Keys.Select(Id).All(item => ItemClass.Of(item) switch
        {
            ItemClass.CLOTHPART or ItemClass.CLOTHSET => !p.clothes.ContainsKey(item),
            ItemClass.DRONE => IsDroneUnlocked(item),
            _ => true,
        });

    public void store_buy() => Buy(isFilm: false);

    /// <summary>Called when the player has watched a film for the goods. The server can't check that, but limits and waiting times count.</summary>
    public void store_ad_buy() => Buy(isFilm: true);

    void Buy(bool isFilm)
    {
        int id = Int("goodsId");
        var shelf = p.shop.shelves.GetValueOrDefault(Int("storeclassId"));
        Check(shelf != null && Now < shelf.nextUpdate && shelf.goods.Contains(id) && IsOffered(id), Codes.GoodsGone);
        var goods = Conf<ShopGoodsConfig>(id);
        Check(goods.priceType != (int)ShopGoodsPriceType.Cash && isFilm == (goods.priceType == (int)ShopGoodsPriceType.Ads));
        var bought = p.shop.bought.GetValueOrDefault(id) ?? new Purchase { goodsId = id };
        Check((goods.amountLimit <= 0 || bought.totalCount < goods.amountLimit) && Now >= bought.cdOver, Codes.GoodsLimit);
        if (!isFilm) Take(goods.priceType, (int)goods.priceValue);
        Give(goods.content);
        bought.totalCount++;
        bought.lastBuyTime = Now;
        if (goods.cd > 0) bought.cdOver = Now + goods.cd * Minute;
        p.shop.bought[id] = bought;
        Count(TaskAction.Purchases, 1);
        Tell("time", Now / 1000);   // from this time the client computes when the player can buy the goods again
    }

    /// <summary>
    /// Called when the store has sold something for real money. Each order is delivered once. There is no receipt, because the store here takes no
    /// money.
    /// </summary>
    public void store_deliver()
    {
        string order = Text("orderId");
        var item = Conf<IAPItemConfig>(Int("itemId"));
        Check(order.Length > 0);
        if (!p.shop.orders.Add(order)) return;
        Give(item.content);
        Count(TaskAction.Purchases, 1);
    }
}
