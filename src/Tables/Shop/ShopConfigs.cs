public enum ShopGoodsPriceType { Gold = ItemIds.COIN, Diamond = ItemIds.DIAMOND, Ads = 3, Cash = 4 }

[Table("storeclass")]
public class ShopClassConfig
{
    public string serverId = "";
    public string title = null!;
    public int updateTime, order, showNum;
    public List<string> goods = null!;
}

[Table("storebanner")]
public class ShopBannerConfig
{
    public string serverId = "";
    public string bannerRes = null!, detailRes = null!, goodsId = null!;
    public bool visible;
}

[Table("goods")]
public class ShopGoodsConfig
{
    public string serverId = "";

    /// <summary>The amount of each item. The shop shows the first one.</summary>
    public OrderedDictionary<string, int> content = null!;
    public string icon = null!;
    public int priceType;
    public double priceValue, priceOriginValue;
    public bool showSale;
    public int amountLimit;
    public long cd = -1;
    public int bonus, quality;
    public string name = null!, descript = null!, anim = null!;
    public int goodsType, isTimeLimit;
    public string timeLimitStart = null!, timeLimitEnd = null!;
}

[Table("iapitem")]
public class IAPItemConfig
{
    public string serverId = "";
    public string iapId = null!;
    public OrderedDictionary<string, int> content = null!;
    public string desc = null!, name = null!;
    public float USD, CNY, EUR, JPY;
}
