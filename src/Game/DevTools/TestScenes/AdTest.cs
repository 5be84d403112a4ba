using Component = Engine.Component;

/// <summary>Buttons that show advertising films and banners.</summary>
public sealed class AdTest : Component
{
    protected override void Awake()
    {
        var (ads, network) = (App.AdManager, new HouseAds());
        ads.Init(network);
        ads.AdInterstitial = new(AdConst.InterstitialPlacementId, network);
        ads.AdBanner = new(AdConst.BannerPlacementId, network);
    }

    public void ShowVideo() => App.AdManager.ShowVideoAd(AdRewardVideoEnum.Default).Then(
        static _ => LogUtil.Instance?.Log("show Video success"),
        static error => LogUtil.Instance?.Log("show Video fail:", error.Message));

    public void ShowInterstitial() => App.AdManager.ShowInterstitialAd(AdInterstitialEnum.Default);

    public void ShowBanner() => App.AdManager.ShowBannerAd(bottom: true);

    public void CloseBanner() => App.AdManager.CloseBannerAd();
}
