namespace Kx.Shop;

/// <summary>Made before the shop; it has nothing of its own.</summary>
public class ShopConfModel : BaseModel
{
    public override void InitData() { }

    public override void InfoChange(object?[] obj) { }
}

/// <summary>The shop's shelves and what the player has bought. The page asks for them and buys through events; see ShopModel.Buy.cs.</summary>
public partial class ShopModel : BaseModel
{
    List<ShopClassInfo> m_ShopClassDatas = [];

    /// <summary>Null until the server has told of them.</summary>
    List<GoodsBuyInfo>? m_BuyDatas;

    /// <summary>The lobby wants the page and waits for the shelves.</summary>
    bool m_WaitingOpenView;

    /// <summary>A purchase changed when goods can be bought again, so the server is asked next time.</summary>
    bool m_NeedUpdateCDInfo;

    /// <summary>Until then the shelves look as they do now; 0 is not known.</summary>
    long m_earliestUpdateTime;

    public List<ShopClassInfo> ShopClassDatas => m_ShopClassDatas;

    /// <summary>Goods that the page scrolls to when it opens.</summary>
    public string? ScrollToFocusGoodsSid { get; set; }

    public override void InitData()
    {
        InitSystem();
        Follow<ShopInfo>();
        Follow<UserBuyInfo>(InfoUserChange);
        var bus = App.EventManager;
        bus.Add("MainUI:ShopViewInfo", OnShopViewInfo);
        bus.Add("ShopUI:Buy", CommonBuy);
        bus.Add("ShopUI:AdBuy", AdPlay);
        bus.Add("ShopUI:BuyAnimationOver", OnBuyAnimOver);
    }

    static void InitSystem() => new ShopSystem().Start();

    public override void InfoChange(object?[] obj)
    {
        m_ShopClassDatas = [];
        foreach (object? entry in Entries(obj[0], "storeclass"))
        {
            var shelf = ShopClassInfo.Create([entry]);
            m_ShopClassDatas.Add(shelf);
            if (shelf.EarliestUpdateTime == 0) continue;
            m_earliestUpdateTime = m_earliestUpdateTime <= 0 ? shelf.EarliestUpdateTime : Math.Min(m_earliestUpdateTime, shelf.EarliestUpdateTime);
        }
    }

    public void InfoUserChange(object?[] obj) => m_BuyDatas = [.. Entries(obj[0], "buyList").Select(entry => GoodsBuyInfo.Create([entry]))];

    static List<object?> Entries(object? map, string key) => (map as JsonMap)?.GetValueOrDefault(key) as List<object?> ?? [];

    public void OnShopViewInfo(object?[] args)
    {
        m_WaitingOpenView = true;
        RequestShopClass();
    }

    /// <summary>A page that only opens gets the shelves as they are known, while they are current.</summary>
    public void RequestShopClass()
    {
        if (!m_NeedUpdateCDInfo && m_WaitingOpenView && App.TimeManager.HttpLocalMilliTimeStamp < m_earliestUpdateTime)
        {
            Deliver();
            return;
        }
        m_earliestUpdateTime = 0;
        App.GameHttpManager.GetShopInfo().Then(_ =>
        {
            m_NeedUpdateCDInfo = false;
            Deliver();
        }, error =>
        {
            LogUtil.Instance?.Warn(this, "GetShopInfo error:", error.Message);
            if (!m_WaitingOpenView) return;
            m_WaitingOpenView = false;   // shelves that come later mustn't open the shop by themselves
            App.EventManager.Fire("MainUI:ShopViewInfoFail");
        });
    }

    void Deliver()
    {
        bool opens = m_WaitingOpenView;
        m_WaitingOpenView = false;
        App.EventManager.Fire(opens ? "MainUI:ShopViewInfoGot" : "MainUI:ShopViewInfoChange");
    }

    /// <summary>Without those that the tables don't know.</summary>
    public List<ShopGoodsInfo> AllGoods() => [.. m_ShopClassDatas.SelectMany(shelf => shelf.goods).Where(goods => goods.goodData != null)];

    GoodsBuyInfo? Bought(string id) => m_BuyDatas?.Find(b => b.goodsId == id);

    /// <summary>When the goods can be bought again; -1 if they never were.</summary>
    public long GetGoodsCDById(string id) => Bought(id)?.cdOverTime ?? -1;

    /// <summary>A moment more, so that a clock that runs ahead doesn't ask too early.</summary>
    public long UpdateGoodsCDById(string id)
    {
        const int moment = 100;
        if (Bought(id) is not { } bought) return -1;
        if (App.GameConfigManager.GetConfigValue<ShopGoodsConfig>(id) is { cd: > 0 }) bought.cdOverTime += moment;
        return bought.cdOverTime;
    }

    public int GetGoodsBuyCountById(string id) => Bought(id)?.count ?? 0;

    /// <summary>Counts a purchase until the server tells its own count.</summary>
    public int AddGoodsBuyCount(string id)
    {
        if (m_BuyDatas == null) return 0;
        var bought = Bought(id);
        if (bought == null) m_BuyDatas.Add(bought = new GoodsBuyInfo { goodsId = id });
        return ++bought.count;
    }

    public bool IsGoodsEnabledById(string id)
    {
        const int nearlyOver = 2000;
        if (App.TimeManager.HttpLocalMilliTimeStamp + nearlyOver < GetGoodsCDById(id)) return false;
        int limit = App.GameConfigManager.GetConfigValue<ShopGoodsConfig>(id)?.amountLimit ?? 0;
        return limit < 1 || GetGoodsBuyCountById(id) < limit;
    }

    /// <summary>When the goods' shelf is renewed; 0 for goods on none.</summary>
    public long GetClassCDOverByGoods(ShopGoodsInfo goods) => m_ShopClassDatas.Find(shelf => shelf.goods.Contains(goods))?.updateTime ?? 0;
}
