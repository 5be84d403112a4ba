/*
 * Checks that boxes, goods and shelves agree with each other, and that item_obtain_way.json and
 * the real contents of shop and boxes match in both directions. Check goes through the boxes, then
 * the shelves, each of the goods and the items for money, and ends with CheckWays, which follows
 * each way to its goods or box. Given gathers what players can get and is public, so other rules
 * can ask for it too. Ids are numbers in some records and text in others; Text turns the numbers
 * into text before they are compared.
 */
using System.Globalization;

/// <summary>Checks boxes, the shop's shelves, and where clothes come from.</summary>
static class ShopRules
{
    public static void Check(TableSet set)
    {
        foreach (var box in set.Records.All<TblRewardBox>())
        {
            set.Must(box.boxIcon == box.serverId, "rewardbox", $"{box.serverId}.boxIcon", "must be its own id");
            set.Must(box.showType > 0 && box.showType <= box.content.Count, "rewardbox", $"{box.serverId}.showType",
                "draws more things than the box holds");
        }
        CheckShelves(set);
        foreach (var goods in set.Records.All<ShopGoodsConfig>()) CheckGoods(set, goods);
        foreach (var item in set.Records.All<IAPItemConfig>())
            set.Must(item.content.Keys.All(id => id == Text(TableSet.Diamonds)), "iapitem", $"{item.serverId}.content",
                "may hold diamonds only: nothing may need money");
        CheckWays(set);
    }

    static void CheckShelves(TableSet set)
    {
        foreach (var shelf in set.Records.All<ShopClassConfig>())
        {
            set.NeedText("storeclass", shelf.serverId, "shopclass_dscpt_" + shelf.serverId);
            // A shelf with 4 goods may show 1 to 4, one with 9 only up to 6. An empty shelf fails
            // with any number.
            set.Must(shelf.showNum > 0 && shelf.showNum <= Math.Min(6, shelf.goods.Count), "storeclass", $"{shelf.serverId}.showNum",
                "must be 1 to 6, and no more than there is");
            // Turns each of the goods into yes or no, for money or not; two different answers mean
            // a mixed shelf. Unknown goods count as not for money.
            bool mixed = shelf.goods.Select(id => set.Records.Get<ShopGoodsConfig>(id)?.priceType == (int)ShopGoodsPriceType.Cash)
                .Distinct().Count() > 1;
            set.Must(!mixed, "storeclass", $"{shelf.serverId}.goods", "mixes offers for money with others, which need a shelf of their own");
        }
        // Holds one entry for each mention, so goods that stand twice on the same shelf count as
        // two, and goods on no shelf as 0.
        var offered = set.Records.All<ShopClassConfig>().SelectMany(shelf => shelf.goods).ToLookup(id => id);
        foreach (var goods in set.Records.All<ShopGoodsConfig>())
            set.Must(offered[goods.serverId].Count() == 1, "goods", goods.serverId,
                $"stands on {offered[goods.serverId].Count()} shelves instead of one");
    }

    static void CheckGoods(TableSet set, ShopGoodsConfig goods)
    {
        void Must(bool holds, string field, string fault) => set.Must(holds, "goods", $"{goods.serverId}.{field}", fault);
        // Holds in both directions: goods for money must begin with an item of iapitem, and others
        // must not. First needs at least one entry in content.
        Must(goods.priceType == (int)ShopGoodsPriceType.Cash == (set.Records.Get<IAPItemConfig>(goods.content.Keys.First()) != null),
            "content", "begins with an item of iapitem exactly when it costs money");
        Must(goods.goodsType is 1 or 2, "goodsType", "must be 1, a picture of the shop, or 2, one of an item");
        // An original price of 0 means that none is shown as higher. Otherwise it must be above
        // the price: 100 passes for a price of 80, but 80 doesn't.
        Must(goods.priceOriginValue == 0 || goods.priceOriginValue > goods.priceValue, "priceOriginValue", "was never higher");
    }

    /// <summary>
    /// Checks that players can get all clothes above rarity 0 somewhere, that each way in item_obtain_way.json really leads to its items, and that it
    /// lists all goods with clothes.
    /// </summary>
    static void CheckWays(TableSet set)
    {
        foreach (var way in Ways(set))
        {
            // A linkId2 other than 0 leads into a box, whose contents count then; otherwise those
            // of the goods in linkId1 do. The result is null if the target doesn't exist.
            var content = way.linkId2 != 0 ? set.Records.Get<TblRewardBox>(way.linkId2)?.content.Keys.Select(Text)
                : set.Records.Get<ShopGoodsConfig>(way.linkId1)?.content.Keys;
            set.Must(set.Records.Get<ShopGoodsConfig>(way.linkId1) != null, "goods", Text(way.linkId1),
                "is missing: item_obtain_way.json leads there");
            // With null as content the comparison with true fails, so a missing target is reported
            // for each item that should be in it.
            foreach (int item in way.itemIdList)
                set.Must(content?.Contains(Text(item)) == true, way.linkId2 != 0 ? "rewardbox" : "goods",
                    Text(way.linkId2 != 0 ? way.linkId2 : way.linkId1), $"doesn't hold {item}, for which item_obtain_way.json leads there");
        }
        // Pairs of goods and item, for the opposite question: whether everything the shop sells
        // directly is listed. Only ids from the two tables of clothes are asked for below, so
        // things like diamonds need no line.
        var listed = Ways(set).SelectMany(way => way.itemIdList, (way, item) => (Text(way.linkId1), Text(item))).ToHashSet();
        foreach (var goods in set.Records.All<ShopGoodsConfig>())
            foreach (string item in goods.content.Keys.Where(item => set.HasId("clothpartauto", item) || set.HasId("clothset", item)))
                set.Must(listed.Contains((goods.serverId, item)), "goods", goods.serverId,
                    $"sells {item}, but the wardrobe doesn't know it: item_obtain_way.json needs a line for it");
        // New players wear initDress already, so its parts count as obtainable although nothing
        // gives them.
        HashSet<string> found = [.. Given(set), .. set.Records.Single<TblCommon>().initDress.Select(Text)];
        foreach (var part in set.Records.All<TblClothPart>().Where(part => part.type != ClothPartType.Weapon))
            set.Must(part.rarity == 0 || found.Contains(part.serverId), "clothpartauto", part.serverId, "can't be had anywhere");
        // An outfit is looked up by its own id. Being able to get its parts one by one doesn't
        // count.
        foreach (var outfit in set.Records.All<TblClothSet>())
            set.Must(outfit.rarity == 0 || found.Contains(outfit.serverId), "clothset", outfit.serverId, "can't be had anywhere");
    }

    /// <summary>The ids of the items that players get in the shop, in boxes or for reaching a season level.</summary>
    public static HashSet<string> Given(TableSet set) =>
    [
        .. Ways(set).SelectMany(way => way.itemIdList).Select(Text),
        .. set.Records.All<TblPrestigeLevel>().SelectMany(level => (level.firstlevelReward ?? []).Keys),
        .. set.Records.All<TblRewardBox>().SelectMany(box => box.content.Keys).Select(Text),
    ];

    /// <summary>
    /// Parses the list anew at each call, so callers get separate objects.
    /// </summary>
    static List<TblItemObtainWay> Ways(TableSet set) => JsonMapper.ToObject<List<TblItemObtainWay>>(set.Content.Read(TableFiles.ObtainWays));

    static string Text(int id) => id.ToString(CultureInfo.InvariantCulture);
}
