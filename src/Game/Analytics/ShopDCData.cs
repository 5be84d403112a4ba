using Kx.Shop;

namespace QoCore.Dc;

public enum BuyResult { Other = -1, Success = 1, IAP_FAIL = 2, RES_LACK = 3, TIME_OUT = 4, ADS_FAIL = 5, LIMIT_OUT = 6, IAP_CANCEL = 7 }

/// <summary>Sent when the lobby shows the button of the shop.</summary>
public class ShopEntryDCData() : EventDCData(UserEventAcType, "main_main", "main_main", "view_mainui_bottom_btn3")
{
    protected override void Fill() { }
}

public class ShopEntryClickDCData() : EventDCData(UserEventAcType, "main_main", "mainui_bottom_btn3", "click_mainui_bottom_btn3")
{
    protected override void Fill()
    {
        DCShopModel.SetRefer(Scene!, SubScene!);
        Add("shopping_id", DCShopModel.GetShoppingUniqueId());
    }
}

public class ShopShowDCData() : EventDCData(UserEventAcType, "store", "store_main", "view_store")
{
    protected override void Fill()
    {
        Add("shopping_id", DCShopModel.GetShoppingUniqueId());
        Add("refer_info", DCShopModel.GetRefer());
        Add("ad_flag", DCShopModel.HasAds());
        Add("goods_info", DCShopModel.GetGoods());
    }
}

public class ShopRefreshDCData() : EventDCData(UserEventAcType, "store", "store_main", "view_store_refresh")
{
    protected override void Fill()
    {
        Add("shopping_id", DCShopModel.GetShoppingUniqueId());
        Add("goods_info", DCShopModel.GetRefreshGoods());
    }
}

/// <summary>Base of events about goods of the shop. They report the price and whether the goods can be bought.</summary>
public abstract class GoodsDCData(string action) : EventDCData(UserEventAcType, "store", "store_goods", action)
{
    public string goodsId = "", goodsInfo = "";

    public void SetData(ShopGoodsInfo goods) => (goodsId, goodsInfo) = (goods.goodData!.serverId, Describe(goods));

    protected void AddGoods()
    {
        Add("goods_id", goodsId);
        Add("goods_info", goodsInfo);
    }

    static string Describe(ShopGoodsInfo goods)
    {
        var shop = App.ModelManager.GetModel<ShopModel>();
        var conf = goods.goodData!;
        long now = App.TimeManager.HttpLocalMilliTimeStamp;
        long shelfLeft = (shop.GetClassCDOverByGoods(goods) - now) / 1000, goodsLeft = (goods.endTime - now) / 1000;
        var text = new JsonMap { ["goods_id"] = conf.serverId, ["is_use"] = shop.IsGoodsEnabledById(conf.serverId) ? "1" : "0" };
        if (shelfLeft >= 1) text["storeclass_leave_time"] = shelfLeft;
        if (goodsLeft >= 1) text["limit_leave_time"] = goodsLeft;
        bool reduced = conf.priceOriginValue > 0;
        text["sale_type"] = conf.priceType;
        text["sale_price"] = conf.priceValue;
        text["original_price"] = reduced ? conf.priceOriginValue : conf.priceValue;
        text["discount"] = reduced ? conf.priceValue / conf.priceOriginValue : 1;
        return QOJson.Encode(text);
    }
}

public class ShopGoodsClickDCData() : GoodsDCData("click_goods")
{
    protected override void Fill()
    {
        Add("shopping_id", DCShopModel.GetShoppingUniqueId());
        AddGoods();
    }
}

public class ShopGoodsBuyDCData() : GoodsDCData("click_buy_goods")
{
    protected override void Fill()
    {
        Add("shopping_id", DCShopModel.GetShoppingUniqueId());
        Add("pay_id", DCShopModel.CreatePayUniqueId());
        AddGoods();
    }
}

public class ShopGoodsBuyResultDCData() : GoodsDCData("buy_goods_result")
{
    int m_PayResult, m_PriceType;
    List<JsonMap>? m_Costs, m_Gains;

    public void SetData(ShopGoodsInfo goods, int payResult, IDictionary<string, int>? cost, IDictionary<string, int>? gain)
    {
        SetData(goods);
        m_PayResult = payResult;
        m_PriceType = goods.goodData!.priceType;
        m_Costs = Items(cost, "consume");
        m_Gains = Items(gain, "obtain");
    }

    static List<JsonMap>? Items(IDictionary<string, int>? amounts, string verb) => amounts?.Select(a => new JsonMap
    {
        [verb + "_type"] = a.Key, [verb + "_id"] = a.Key, [verb + "_num"] = a.Value,
        [verb + "_cnt"] = App.ModelManager.GetModel<UserAssetModel>().GetOwnCount(a.Key),
    }).ToList();

    protected override void Fill()
    {
        Add("shopping_id", DCShopModel.GetShoppingUniqueId());
        Add("pay_id", DCShopModel.GetPayUniqueId());
        AddGoods();
        Add("pay_result", m_PayResult);
        if (m_PayResult != (int)BuyResult.Success || m_PriceType == (int)ShopGoodsPriceType.Ads) return;
        if (m_PriceType != (int)ShopGoodsPriceType.Cash) Add("use_info", QOJson.Encode(m_Costs));
        Add("get_info", QOJson.Encode(m_Gains));
    }
}

/// <summary>Sent when the player taps a link that leads to a way of getting a missing item.</summary>
public class ClickObtainDCData() : EventDCData(UserEventAcType, "unknown", "unknown", "click_obtain_button")
{
    string m_Scene = "unknown", m_SubScene = "unknown";

    public override string Scene => m_Scene;
    public override string SubScene => m_SubScene;

    protected override void Fill()
    {
        var place = App.DCModel.CurrentScene;
        (m_Scene, m_SubScene) = (place.Scene ?? "unknown", place.SubScene ?? "unknown");
        var way = App.ModelManager.GetModel<ItemObtainWayModel>();
        Add("itemid", way.ObtainWayItemSid);
        Add("operation_id", way.ObtainWayOperationId);
        Add("enter_icon_type", (int)way.CurrentObtainWay);
    }
}
