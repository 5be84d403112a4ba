using System.Globalization;

/// <summary>Goods on a shelf of the shop.</summary>
public class ShopGoodsInfo
{
    public static readonly Dictionary<int, Color> GoodQuality = new()
    {
        [1] = Color.Parse("#6BB183"), [2] = Color.Parse("#629CF6"), [3] = Color.Parse("#D369E0"), [4] = Color.Parse("#E3A967"),
    };

    /// <summary>When the sale of the goods begins and ends, in milliseconds of the server's clock. With 0 it has no beginning or no end.</summary>
    public long startTime, endTime;

    /// <summary>Null when this game's tables don't know the goods yet. Such goods aren't shown.</summary>
    public ShopGoodsConfig? goodData;

    public static ShopGoodsInfo Create(object?[] args)
    {
        var map = (JsonMap)args[0]!;
        var goods = new ShopGoodsInfo();
        DictUtil.CopyObject(out int id, map, "goodsId");
        DictUtil.CopyObject(out goods.startTime, map, "startTime");
        DictUtil.CopyObject(out goods.endTime, map, "endTime");
        goods.goodData = App.GameConfigManager.GetConfigValue<ShopGoodsConfig>(id.ToString(CultureInfo.InvariantCulture));
        LogUtil.Instance?.Log("ShopGoodsInfo:", map);
        LogUtil.Instance?.Log("ShopGoodsInfo goodData:", goods.goodData?.serverId, goods.goodData?.name);
        return goods;
    }
}

/// <summary>A shelf of the shop with what is on sale now.</summary>
public class ShopClassInfo
{
    public string serverId = "";
    public string? title;

    /// <summary>When the shelf gets other goods, in milliseconds of the server's clock; 0 means never.</summary>
    public long updateTime;
    public int order;
    public List<ShopGoodsInfo> goods = [];

    /// <summary>
    /// When this shelf changes next, because it gets other goods or because a sale ends. 0 when it never gets other goods, even if a sale ends.
    /// </summary>
    public long EarliestUpdateTime;

    public static ShopClassInfo Create(object?[] args)
    {
        var map = (JsonMap)args[0]!;
        var shelf = new ShopClassInfo();
        DictUtil.CopyObject(out int id, map, "classId");
        shelf.serverId = id.ToString(CultureInfo.InvariantCulture);
        DictUtil.CopyObject(out shelf.title, map, "title");
        DictUtil.CopyObject(out shelf.order, map, "order");
        DictUtil.CopyObject(out shelf.updateTime, map, "nextUpdateTime");
        shelf.EarliestUpdateTime = shelf.updateTime;
        foreach (object? entry in map.GetValueOrDefault("goodsList") as List<object?> ?? [])
        {
            var goods = ShopGoodsInfo.Create([entry]);
            if (goods.endTime != 0 && goods.endTime < App.TimeManager.HttpLocalMilliTimeStamp) continue;
            shelf.goods.Add(goods);
            if (goods.endTime != 0 && goods.endTime < shelf.EarliestUpdateTime) shelf.EarliestUpdateTime = goods.endTime;
        }
        return shelf;
    }
}

/// <summary>How often the player has bought certain goods, and when he can buy them again.</summary>
public class GoodsBuyInfo
{
    public string goodsId = "";
    public long lastBuyTime, cdOverTime;
    public int count;

    public static GoodsBuyInfo Create(object?[] args)
    {
        var map = (JsonMap)args[0]!;
        var bought = new GoodsBuyInfo();
        DictUtil.CopyObject(out int id, map, "goodsId");
        bought.goodsId = id.ToString(CultureInfo.InvariantCulture);
        DictUtil.CopyObject(out bought.lastBuyTime, map, "lastBuyTime");
        DictUtil.CopyObject(out bought.cdOverTime, map, "cdOver");
        DictUtil.CopyObject(out bought.count, map, "totalCount");
        return bought;
    }
}

public class GoodsBuySuccessInfo
{
    public OrderedDictionary<string, int> gains = [];

    /// <summary>What was paid in coins or diamonds. Null after a purchase for real money or for a film.</summary>
    public OrderedDictionary<string, int>? costs;

    /// <summary>When the server has sold the goods, in seconds of its clock; 0 after a purchase for real money.</summary>
    public long time;
    public ShopGoodsInfo buyingGoods = null!;
}
