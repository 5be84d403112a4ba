public enum AdRewardVideoEnum { Default = 0, DailySign = 1, ShopBuy = 2 }

/// <summary>What a film was worth.</summary>
public record struct AdReawrd(string RewardName, int RewardCount);

/// <summary>Films that pay with goods of the shop. This build has no ad network, so none is ever ready and the shop offers none.</summary>
public class AdManager : HashObject
{
    public void Init() => App.LogUtil?.Log(this, "AdManager Init:");

    public bool IsVideoReady() => false;

    public Promise<AdReawrd> ShowVideoAd(AdRewardVideoEnum scenario) => new((_, reject) => reject(new InvalidOperationException("there is no ad network")));
}

public partial class App
{
    public static AdManager AdManager => GetManager<AdManager>();
}
