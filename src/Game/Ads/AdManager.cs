/// <summary>What a film was worth.</summary>
public record struct AdReawrd(string RewardName, int RewardCount);

/// <summary>The game's one way to ads: films that pay with goods of the shop. Only the developers' scene has a banner and an ad between scenes.</summary>
public class AdManager : HashObject
{
    Adwell? m_Adwell;

    /// <summary>There once the network has started.</summary>
    public AdVideo? AdVideo { get; private set; }
    public AdInterstitial? AdInterstitial { get; set; }
    public AdBanner? AdBanner { get; set; }

    /// <summary>Analytics know a film by it, from its loading to its end.</summary>
    public string ad_session_id_video { get; set; } = "";
    public string ad_session_id_inster { get; set; } = "";
    public string ad_session_id_banner { get; set; } = "";

    public void Init() => Init(new HouseAds());

    public void Init(IAdNetwork network)
    {
        LogUtil.Instance?.Log(this, "AdManager Init:");
        m_Adwell = new Adwell(network, () => AdVideo = new AdVideo(AdConst.RewardVideoPlacementId, this, network));
        m_Adwell.InitSDK();
    }

    public bool InitSdkSuccess()
    {
        if (m_Adwell is { InitSDKSuccess: true }) return true;
        LogUtil.Instance?.Log(this, "the ad network has not started yet");
        return false;
    }

    public bool IsVideoReady() => InitSdkSuccess() && AdVideo!.IsVideoReady();

    /// <summary>Resolves when a film that was watched to its reward has closed. Ask <see cref="IsVideoReady"/> first.</summary>
    public Promise<AdReawrd> ShowVideoAd(AdRewardVideoEnum scenario)
    {
        LogUtil.Instance?.Log(this, "AdManager ShowVideoAd:");
        return new((resolve, reject) =>
        {
            var video = AdVideo ?? throw new InvalidOperationException("the ad network has not started yet");
            video.ShowRewardVideo(scenario, (success, reward, name, number) =>
            {
                video.DelayLoadVideo(1);
                if (success && reward) resolve(new(name, number));
                else reject(new Exception(success ? "video interrupt" : name));
            });
        });
    }

    public void CloseVideoAd() { }

    public bool IsInterstitialReady() => InitSdkSuccess() && AdInterstitial is { } ad && ad.IsInterstitialReady();

    public void ShowInterstitialAd(AdInterstitialEnum scenario) => AdInterstitial?.ShowInterstitial(scenario);

    public bool IsBannerReady()
    {
        InitSdkSuccess();
        return false;
    }

    public void ShowBannerAd(bool bottom) => AdBanner?.ShowBanner(bottom);

    public void CloseBannerAd() => AdBanner?.CloseBanner();

    public override void Recycle() => m_Adwell?.Recycle();
}

public static class AdServices
{
    extension(App)
    {
        public static AdManager AdManager => App.GetManager<AdManager>();
    }
}
