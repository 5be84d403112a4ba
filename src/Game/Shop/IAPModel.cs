using System.Globalization;
using Kx.Shop;
using QoCore.Dc;
using RoRid.Api;

namespace Kx.IAP;

public static class IAPInfo
{
    public const string USD = "USD", CNY = "CNY", EUR = "EUR", JPY = "JPY";

    /// <summary>The signs of the currencies, for tools only: the shop shows names like "USD".</summary>
    public static readonly Dictionary<string, string> Symbol = new() { [USD] = "$", [CNY] = "￥", [EUR] = "€" };

    /// <summary>The currency of the store's prices. US dollars until the store has named its own.</summary>
    public static string Currency { get; set; } = USD;
}

/// <summary>Buys goods for real money, with the help of the native SDK.</summary>
public class IAPModel : BaseModel
{
    public enum PayResult { Fail = 0, Success = 1, Cancel = 2 }

    /// <summary>Names of stores, for tools.</summary>
    public const string APPLE = "apple", Android = "googleplay";

    /// <summary>The price of a product that the store hasn't listed.</summary>
    public const string Unlisted = "0.00";

    ShopGoodsInfo? m_BuyingGoods;
    QoProductInfo[]? m_ProductInfos;

    public override void InitData()
    {
        App.SdkClient.OnPayResult += DealPayResult;
        App.SdkClient.OnQueryAllProducts += DealProductsInfo;
        RequestProducts();
    }

    public override void InfoChange(object?[] obj) { }

    /// <summary>
    /// Stops listening to the SDK, which outlives this model. Otherwise a payment would be handled by this model and by the next one.
    /// </summary>
    public override void Recycle()
    {
        base.Recycle();
        App.SdkClient.OnPayResult -= DealPayResult;
        App.SdkClient.OnQueryAllProducts -= DealProductsInfo;
    }

    public void RequestProducts()
    {
        LogUtil.Instance?.Log(this, "IAPModel RequestProducts...");
        App.SdkClient.QueryAllProducts();
    }

    public string GetPriceByProductId(string productId) => Array.Find(m_ProductInfos ?? [], p => p.goodsId == productId)?.showPrice ?? Unlisted;

    public void Pay(IAPItemConfig iap, ShopGoodsInfo buyingGoods)
    {
        m_BuyingGoods = buyingGoods;
        LogUtil.Instance?.Log(this, "IAPModel Pay:", iap.serverId, iap.iapId, buyingGoods.goodData?.serverId);
        App.SdkClient.CallPay(new QoPaymentInfo
        {
            channelName = PropertyUtil.GetEnumStringValue(App.Channel), goodsId = iap.iapId, developerPayload = iap.serverId,
            desc = App.LocalizeManager.GetText(iap.desc), name = App.LocalizeManager.GetText(iap.name), price = GetPriceByProductId(iap.iapId),
        });
    }

    void DealPayResult(object? sender, PayEventArgs args)
    {
        Log.Info(FormattableString.Invariant($"IAPModel OnPayResult States: {args.States} OrderId: {args.OrderId} Message: {args.Message}"));
        var goods = m_BuyingGoods;
        if (args.States != (int)PayResult.Success)
        {
            if (goods != null) ShopModel.SendResult(goods, args.States == (int)PayResult.Cancel ? BuyResult.IAP_CANCEL : BuyResult.IAP_FAIL);
            LogUtil.Instance?.Log(" IAPModel OnPayResult return");
            App.EventManager.Fire("ShopUI:BuyFail", args.States.ToString(CultureInfo.InvariantCulture));
            return;
        }
        App.GameHttpManager.UpdateAssetInfo();
        if (goods == null) return;   // a payment from before a restart: the server has credited it, and no page waits for it
        App.ModelManager.GetModel<ShopModel>().LastCashBuyGoods = goods;
        string item = args.PaymentExtend?.developerPayload ?? goods.goodData!.content.GetAt(0).Key;
        var bought = new GoodsBuySuccessInfo
        {
            buyingGoods = goods, gains = new(App.GameConfigManager.GetConfigValue<IAPItemConfig>(item)?.content ?? []),
        };
        ShopModel.BuySuccessDC(bought);
        App.EventManager.Fire("ShopUI:BuySuccess", bought);
    }

    /// <summary>Takes over the store's list of products. If it's empty, the last list stays.</summary>
    void DealProductsInfo(object? sender, ProductInfosEventArgs args)
    {
        Log.Info(FormattableString.Invariant($"IAPModel OnQueryAllProducts  {args.ProductInfos?.Length ?? 0}"));
        if (args.ProductInfos is not { Length: > 0 } products) return;
        m_ProductInfos = products;
        IAPInfo.Currency = products[0].currency ?? IAPInfo.Currency;
        foreach (var product in products) LogUtil.Instance?.Log("IAPModel OnQueryAllProducts  QoProductInfo ", product.goodsId, product.showPrice);
        LogUtil.Instance?.Log("IAPModel Currnency set to:", IAPInfo.Currency);
    }
}
