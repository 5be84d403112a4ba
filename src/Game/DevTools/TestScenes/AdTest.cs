using Component = Engine.Component;

/// <summary>Asks for films and banners.</summary>
public sealed class AdTest : Component
{
    protected override void Awake() => App.AdManager.Init();

    public void ShowVideo() => App.AdManager.ShowVideoAd(AdRewardVideoEnum.Default).Then(
        static _ => LogUtil.Instance?.Log("show Video success"),
        static error => LogUtil.Instance?.Log("show Video fail:", error.Message));

    public void ShowInterstitial() => App.AdManager.ShowInterstitialAd(AdInterstitialEnum.Default);

    public void ShowBanner() => App.AdManager.ShowBannerAd(bottom: true);

    public void CloseBanner() => App.AdManager.CloseBannerAd();
}
