/// <summary>The reward for watching a film.</summary>
public record struct AdReawrd(string RewardName, int RewardCount);

/// <summary>
/// Shows advertising films, for which the player gets goods of the shop. Banners and ads between scenes are only used by a developers' scene.
/// </summary>
public class AdManager : HashObject
{
    Adwell? m_Adwell;

    /// <summary>Null until the ad network has started.</summary>
    public AdVideo? AdVideo { get; private set; }
    public AdInterstitial? AdInterstitial { get; set; }
    public AdBanner? AdBanner { get; set; }

    /// <summary>The analytics session of the film that was requested last. The next film begins a new one.</summary>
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

    /// <summary>
    /// Shows a film. Resolves when it has closed after the player has watched it to the end, otherwise rejects. Ask <see cref="IsVideoReady"/> first.
    /// </summary>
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
