/// <summary>Base of banners and of ads between scenes. Loads the next one in advance.</summary>
public abstract class PlainAd : HashObject, IAdListener
{
    const int MostFailures = 3;

    readonly AdType m_Type;
    readonly string m_PlacementId;
    int m_Failures;

    protected readonly IAdNetwork Network;
    public AdReadyDelegate? adReadyDelegate;

    protected PlainAd(AdType type, string placementId, IAdNetwork network)
    {
        (m_Type, m_PlacementId, Network) = (type, placementId, network);
        network.SetListener(type, this);
        Load();
    }

    protected abstract Dictionary<string, string> Size { get; }

    protected void Load() => Network.Load(m_Type, m_PlacementId, Size);

    protected void Show(Dictionary<string, string>? extras)
    {
        adReadyDelegate?.Invoke(false);
        Network.Show(m_Type, m_PlacementId, extras);
    }

    protected bool IsReady => Network.IsReady(m_Type, m_PlacementId);

    protected void Remove() => Network.RemoveBanner(m_PlacementId);

    void Log(string what) => LogUtil.Instance?.Log(this, what, m_PlacementId);

    public virtual void Loaded(string unitId) => Host.Post(() =>
    {
        m_Failures = 0;
        Log("loaded");
        adReadyDelegate?.Invoke(true);
    });

    public void LoadFailed(string unitId, string code, string message) => Host.Post(() =>
    {
        Log($"load failed {code} {message}");
        if (++m_Failures < MostFailures) Load();
    });

    public void Closed(string unitId, bool isReward, AdInfo info) => Host.Post(() =>
    {
        Log("closed");
        Load();
    });

    public void PlayStarted(string unitId, AdInfo info) => Log("play started");
    public void PlayEnded(string unitId, AdInfo info) => Log("play ended");
    public void PlayFailed(string unitId, string code, string message) => Log($"play failed {code} {message}");
    public void Clicked(string unitId, AdInfo info) => Log("clicked");
    public void Rewarded(string unitId, AdInfo info) => Log("rewarded");
}

public sealed class AdInterstitial(string placementId, IAdNetwork network) : PlainAd(AdType.kInterstitial, placementId, network)
{
    protected override Dictionary<string, string> Size => [];

    public bool IsInterstitialReady() => IsReady;

    public void ShowInterstitial(AdInterstitialEnum scenario) => Show(AdScenario.Extras(scenario));
}

public sealed class AdBanner(string placementId, IAdNetwork network) : PlainAd(AdType.kBanner, placementId, network)
{
    const int Height = 100;

    bool m_IsReady;

    protected override Dictionary<string, string> Size => new() { ["size"] = FormattableString.Invariant($"{Host.Current.ScreenWidth}x{Height}") };

    public bool IsBannerReady() => m_IsReady;

    public void ShowBanner(bool bottom) => Show(new() { ["place"] = bottom ? "bottom" : "top" });

    public void CloseBanner()
    {
        Remove();
        Load();
        m_IsReady = false;
    }

    public override void Loaded(string unitId)
    {
        m_IsReady = true;
        base.Loaded(unitId);
    }
}

/// <summary>Keeps a button disabled until an ad of this kind has been loaded.</summary>
public sealed class ButtonAd : Component
{
    public AdType m_AdType;

    Button m_Button = null!;

    protected override void Start()
    {
        m_Button = GetComponent<Button>()!;
        var ads = App.AdManager;
        switch (m_AdType)
        {
            case AdType.kVideo when ads.AdVideo is { } video: Follow(video.IsVideoReady(), ref video.adReadyDelegate); break;
            case AdType.kInterstitial when ads.AdInterstitial is { } ad: Follow(ad.IsInterstitialReady(), ref ad.adReadyDelegate); break;
            case AdType.kBanner when ads.AdBanner is { } banner: Follow(banner.IsBannerReady(), ref banner.adReadyDelegate); break;
            default: m_Button.Interactable = false; break;
        }
    }

    void Follow(bool isReady, ref AdReadyDelegate? changes)
    {
        m_Button.Interactable = isReady;
        changes += AdReadyCallback;
    }

    void AdReadyCallback(bool ready)
    {
        if (m_Button.Alive()) m_Button.Interactable = ready;
    }
}
