using System.Globalization;
using Kx.IAP;
using QoCore.Dc;

namespace Kx.Shop;

/// <summary>Purchases for coins, diamonds and films. Each purchase keeps its own goods, so that two at the same time don't get mixed up.</summary>
public partial class ShopModel
{
    const string AccountPage = Assets.Root + "Prefabs/Main/UI/Account_Setting.prefab";
    const int ShortOfMoney = 3;

    ShopGoodsInfo? m_LastCashBuyGoods;

    /// <summary>The goods that were bought for real money last. After such a purchase a guest is asked to link an account.</summary>
    public ShopGoodsInfo? LastCashBuyGoods { set => m_LastCashBuyGoods = value; }

    /// <summary>Whether the player lacks the coins or diamonds for the goods.</summary>
    public static bool IsTooDear(ShopGoodsConfig conf) => Missing(conf) > 0;

    static double Missing(ShopGoodsConfig conf)
    {
        var assets = App.ModelManager.GetModel<UserAssetModel>();
        return (ShopGoodsPriceType)conf.priceType switch
        {
            ShopGoodsPriceType.Gold => conf.priceValue - assets.OwnCoin,
            ShopGoodsPriceType.Diamond => conf.priceValue - assets.OwnDiamond,
            _ => 0,
        };
    }

    /// <summary>
    /// Finds goods that bring the money which the player lacks for his wish, among those that he can buy now. Takes the smallest that bring enough,
    /// or else those that bring most.
    /// </summary>
    public ShopGoodsInfo? FindMoneyFor(ShopGoodsConfig wish)
    {
        string money = wish.priceType.ToString(CultureInfo.InvariantCulture);
        var ways = AllGoods().Where(goods => Brings(goods) > 0 && !IsTooDear(goods.goodData!) && IsGoodsEnabledById(goods.goodData!.serverId)).OrderBy(Brings).ToList();
        return ways.Find(goods => Brings(goods) >= Missing(wish)) ?? ways.LastOrDefault();

        int Brings(ShopGoodsInfo goods) => ((ShopGoodsPriceType)goods.goodData!.priceType == ShopGoodsPriceType.Cash
            ? App.GameConfigManager.GetConfigValue<IAPItemConfig>(goods.goodData.content.GetAt(0).Key)!.content : goods.goodData.content).GetValueOrDefault(money);
    }

    /// <param name="args">The goods and the id of their shelf.</param>
    public void CommonBuy(object?[] args)
    {
        var goods = (ShopGoodsInfo)args[0]!;
        var conf = goods.goodData!;
        if (IsTooDear(conf))
        {
            DealError(goods, ShortOfMoney);
            App.EventManager.Fire("ShopUI:BuyFail", "need_res_" + conf.priceType.ToString(CultureInfo.InvariantCulture));
            return;
        }
        App.GameHttpManager.ShopBuy(conf.serverId, (string)args[1]!).Then(answer =>
        {
            LogUtil.Instance?.Log(this, "Buy success:", answer);
            Bought(goods, answer);
        }, error => Refused(goods, "Buy error:", error));
    }

    public void AdPlay(object?[] args)
    {
        var goods = (ShopGoodsInfo)args[0]!;
        bool ready = App.AdManager.IsVideoReady();
        LogUtil.Instance?.Log(this, "AdPlay", ready);
        App.DCModel.CreateDcData<AdsPlayDCData>().SetData(goods, ready ? "0" : "1");
        App.DCModel.Send<AdsPlayDCData>();
        if (!ready) return;
        App.AdManager.ShowVideoAd(AdRewardVideoEnum.ShopBuy).Then(_ =>
        {
            LogUtil.Instance?.Log(this, "ShopVideo success:");
            AdBuy(goods, (string)args[1]!);
        }, error =>
        {
            LogUtil.Error(this, "ShopVideo error:", error.Message);
            SendResult(goods, BuyResult.ADS_FAIL);
        });
    }

    void AdBuy(ShopGoodsInfo goods, string shelf) => App.GameHttpManager.ShopAdBuy(goods.goodData!.serverId, shelf).Then(answer =>
    {
        LogUtil.Instance?.Log(this, "AdBuy success:", answer);
        SendAdReward("1", "0");
        Bought(goods, answer);
    }, error =>
    {
        Refused(goods, "AdBuy error:", error, () =>
        {
            SendAdReward("0", "3");
            SendResult(goods, BuyResult.ADS_FAIL);
        });
    });

    static void SendAdReward(string got, string error)
    {
        App.DCModel.CreateDcData<AdsRewardDCData>().SetData("reward_video", got, error);
        App.DCModel.Send<AdsRewardDCData>();
    }

    void Bought(ShopGoodsInfo goods, JsonMap answer)
    {
        var bought = DealBuy(answer, goods);
        BuySuccessDC(bought);
        if (goods.goodData!.cd >= 0)
        {
            m_NeedUpdateCDInfo = true;
            DCShopModel.MarkCDGoods(goods.goodData.serverId);
        }
        App.EventManager.Fire("ShopUI:BuySuccess", bought);
    }

    static GoodsBuySuccessInfo DealBuy(JsonMap answer, ShopGoodsInfo buying)
    {
        var info = answer.GetValueOrDefault("info") as JsonMap ?? [];
        var gains = Amounts(info, "gainInfo");
        if (gains == null) App.GameHttpManager.UpdateAssetInfo();   // the purchase has worked, but the answer doesn't tell the gains
        var bought = new GoodsBuySuccessInfo { buyingGoods = buying, gains = gains ?? [], costs = Amounts(info, "costInfo") };
        DictUtil.CopyObject(out bought.time, info, "time");
        return bought;
    }

    public static void BuySuccessDC(GoodsBuySuccessInfo info) => SendResult(info.buyingGoods, BuyResult.Success, info.costs, info.gains);

    static OrderedDictionary<string, int>? Amounts(JsonMap info, string key)
    {
        if ((info.GetValueOrDefault(key) as JsonMap)?.GetValueOrDefault("resourceList") is not JsonMap list) return null;
        var amounts = new OrderedDictionary<string, int>();
        foreach (var (id, count) in list) amounts[id] = Convert.ToInt32(count, CultureInfo.InvariantCulture);
        return amounts;
    }

    void Refused(ShopGoodsInfo goods, string what, Exception error, Action? report = null)
    {
        LogUtil.Error(this, what, error.Message);
        DealError(goods, ServerError.Code(error));
        report?.Invoke();
        App.EventManager.Fire("ShopUI:BuyFail", error.Message);
    }

    void DealError(ShopGoodsInfo goods, int errorCode)
    {
        if (errorCode == Codes.GoodsGone) RequestShopClass();
        SendResult(goods, errorCode switch
        {
            ShortOfMoney or Codes.TooPoor => BuyResult.RES_LACK,
            Codes.GoodsGone => BuyResult.TIME_OUT,
            Codes.GoodsLimit => BuyResult.LIMIT_OUT,
            _ => BuyResult.Other,
        });
    }

    public static void SendResult(ShopGoodsInfo goods, BuyResult result, OrderedDictionary<string, int>? costs = null,
        OrderedDictionary<string, int>? gains = null)
    {
        App.DCModel.CreateDcData<ShopGoodsBuyResultDCData>().SetData(goods, (int)result, costs, gains);
        App.DCModel.Send<ShopGoodsBuyResultDCData>();
    }

    /// <summary>
    /// Called when the last effect of a purchase has ended. A guest who has paid real money is then asked to link an account, a little later, because
    /// the question darkens the money that is still counting up.
    /// </summary>
    public void OnBuyAnimOver(object?[] args)
    {
        const float readingSeconds = 0.9f;
        LogUtil.Instance?.Log("OnBuyAnimOver....1");
        if (m_LastCashBuyGoods == null) return;
        m_LastCashBuyGoods = null;
        LogUtil.Instance?.Log("OnBuyAnimOver....2", App.LoginChannel);
        if (App.LoginChannel == LoginChannel.kNone) App.TimeManager.OnceTimer(readingSeconds, AskToLinkAccount);
    }

    static void AskToLinkAccount()
    {
        LogUtil.Instance?.Log("OnBuyAnimOver....3");
        var texts = App.LocalizeManager;
        MessageBoxUI.Show(new()
        {
            Title = texts.GetText("SettingUI_AccountTitle"), Message = texts.GetText("SettingUI_ShopBindHitContent"),
            BtnYesText = texts.GetText("SettingUI_BtnBind"), BtnNoText = texts.GetText("SettingUI_BtnLater"),
            Callback = yes => { if (yes) App.GameUIManager.PushPage(AccountPage); },
        });
    }

    /// <summary>Returns the price as the store writes it, or the price of the tables when the store hasn't listed the product.</summary>
    public static string GetCashPriceByItemId(ShopGoodsInfo goods)
    {
        var item = App.GameConfigManager.GetConfigValue<IAPItemConfig>(goods.goodData!.content.GetAt(0).Key)!;
        string price = App.ModelManager.GetModel<IAPModel>().GetPriceByProductId(item.iapId);
        if (price != IAPModel.Unlisted) return price;
        var (currency, amount) = IAPInfo.Currency switch
        {
            IAPInfo.CNY => (IAPInfo.CNY, item.CNY),
            IAPInfo.EUR => (IAPInfo.EUR, item.EUR),
            IAPInfo.JPY => (IAPInfo.JPY, item.JPY),
            _ => (IAPInfo.USD, item.USD),
        };
        return FormattableString.Invariant($"{currency} {amount}");
    }
}
