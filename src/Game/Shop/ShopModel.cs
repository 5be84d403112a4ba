namespace Kx.Shop;

/// <summary>An empty model that the launcher creates before the shop's own one.</summary>
public class ShopConfModel : BaseModel
{
    public override void InitData() { }

    public override void InfoChange(object?[] obj) { }
}

/// <summary>
/// Knows the shop's shelves and what the player has bought. The page asks for shelves and buys goods through events; see ShopModel.Buy.cs.
/// </summary>
public partial class ShopModel : BaseModel
{
    List<ShopClassInfo> m_ShopClassDatas = [];

    /// <summary>What the player has bought. Null until the server has told it.</summary>
    List<GoodsBuyInfo>? m_BuyDatas;

    /// <summary>True while the lobby waits for the shelves, so that it can open the shop.</summary>
    bool m_WaitingOpenView;

    /// <summary>
    /// Set by a purchase that changes when goods can be bought again. At its next opening, the shop then asks the server for the new times.
    /// </summary>
    bool m_NeedUpdateCDInfo;

    /// <summary>Until this time the known shelves are up to date; 0 when it's unknown.</summary>
    long m_earliestUpdateTime;

    public List<ShopClassInfo> ShopClassDatas => m_ShopClassDatas;

    /// <summary>The goods to which the page scrolls when it opens.</summary>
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

    /// <summary>Asks the server for the shelves. A shop that is just opening gets the known ones at once, if they are still up to date.</summary>
    /// <param name="quietly">True if no player waits for the shelves. Then buttons can be pressed until the answer is there.</param>
    public void RequestShopClass(bool quietly = false)
    {
        if (!m_NeedUpdateCDInfo && m_WaitingOpenView && App.TimeManager.HttpLocalMilliTimeStamp < m_earliestUpdateTime)
        {
            Deliver();
            return;
        }
        m_earliestUpdateTime = 0;
        App.GameHttpManager.GetShopInfo(quietly).Then(_ =>
        {
            m_NeedUpdateCDInfo = false;
            Deliver();
        }, error =>
        {
            LogUtil.Instance?.Warn(this, "GetShopInfo error:", error.Message);
            if (quietly || !m_WaitingOpenView) return;   // a player who opens the shop meanwhile has sent his own request
            m_WaitingOpenView = false;   // shelves that come later mustn't open the shop by themselves
            App.EventManager.Fire("MainUI:ShopViewInfoFail");
        });
    }

    /// <summary>Asks for the new goods if the time of those that are known is over.</summary>
    public void RenewShelves()
    {
        if (m_earliestUpdateTime > 0 && App.TimeManager.HttpLocalMilliTimeStamp >= m_earliestUpdateTime) RequestShopClass(quietly: true);
    }

    void Deliver()
    {
        bool opens = m_WaitingOpenView;
        m_WaitingOpenView = false;
        App.EventManager.Fire(opens ? "MainUI:ShopViewInfoGot" : "MainUI:ShopViewInfoChange");
    }

    /// <summary>All goods on the shelves, except those that the tables don't know.</summary>
    public List<ShopGoodsInfo> AllGoods() => [.. m_ShopClassDatas.SelectMany(shelf => shelf.goods).Where(goods => goods.goodData != null)];

    GoodsBuyInfo? Bought(string id) => m_BuyDatas?.Find(b => b.goodsId == id);

    /// <summary>When the goods can be bought again; -1 if the player has never bought them.</summary>
    public long GetGoodsCDById(string id) => Bought(id)?.cdOverTime ?? -1;

    /// <summary>
    /// Makes the waiting time of the goods a moment longer, because a clock that runs ahead would ask the server too early. Returns the new end.
    /// </summary>
    public long UpdateGoodsCDById(string id)
    {
        const int moment = 100;
        if (Bought(id) is not { } bought) return -1;
        if (App.GameConfigManager.GetConfigValue<ShopGoodsConfig>(id) is { cd: > 0 }) bought.cdOverTime += moment;
        return bought.cdOverTime;
    }

    public int GetGoodsBuyCountById(string id) => Bought(id)?.count ?? 0;

    /// <summary>Counts a purchase here until the server tells its own count.</summary>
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

    /// <summary>When the shelf of these goods gets other goods; 0 if they are on no shelf.</summary>
    public long GetClassCDOverByGoods(ShopGoodsInfo goods) => m_ShopClassDatas.Find(shelf => shelf.goods.Contains(goods))?.updateTime ?? 0;
}
