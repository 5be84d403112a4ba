/// <summary>
/// Takes the place of an ad network on a desktop: shows films (<see cref="FilmUI"/>) and banners of the city's own shops. It contacts no server and
/// knows nothing about the player.
/// </summary>
sealed class HouseAds : IAdNetwork
{
    const string BannerPath = Assets.Root + "Prefabs/Ads/Banner.prefab";
    const float LoadSeconds = 1;

    readonly Dictionary<AdType, IAdListener> m_Listeners = [];
    readonly HashSet<string> m_Ready = [];
    SceneObject? m_Banner;

    public AdConsent Consent => AdConsent.Impersonal;
    public bool DebugLog { get; set; }

    public void SetChannel(string channel, string subChannel) { }

    public void SetCustomData(string? placement, Dictionary<string, string> data) { }

    public void AskLocation(Action<AdLocation> answer) => answer(AdLocation.Unknown);

    public void ShowConsentDialog() { }

    public void Init(string appId, string appKey, Action success, Action<string> fail) => success();

    public void SetListener(AdType type, IAdListener listener) => m_Listeners[type] = listener;

    public void Load(AdType type, string placement, Dictionary<string, string> extras) => App.TimeManager.OnceTimer(LoadSeconds, () =>
    {
        m_Ready.Add(placement);
        m_Listeners[type].Loaded(placement);
    });

    public bool IsReady(AdType type, string placement) => m_Ready.Contains(placement);

    public void Show(AdType type, string placement, Dictionary<string, string>? extras)
    {
        var listener = m_Listeners[type];
        if (!m_Ready.Remove(placement))
        {
            listener.PlayFailed(placement, "3001", "nothing is loaded");
            return;
        }
        var info = new AdInfo(new JsonMap { ["network"] = "house" }, extras?.GetValueOrDefault("Scenario") ?? "", 1);
        if (type == AdType.kBanner) ShowBanner(extras?.GetValueOrDefault("place") == "top");
        else ShowFilm(listener, placement, info, type == AdType.kVideo);
    }

    static void ShowFilm(IAdListener listener, string placement, AdInfo info, bool pays) => App.GameUIManager.ShowWidget(FilmUI.Path, new FilmParam
    {
        Pays = pays,
        Watched = () =>
        {
            if (pays) listener.Rewarded(placement, info);
            listener.PlayEnded(placement, info);
        },
        Closed = watched => listener.Closed(placement, watched, info),
    }).Then(() => listener.PlayStarted(placement, info)).Catch(e => listener.PlayFailed(placement, "3002", e.Message));

    void ShowBanner(bool atTop)
    {
        RemoveBanner("");
        m_Banner = App.GameResManager.GetRes<Template>(BannerPath)?.Instantiate(App.GameUIManager.FrontFxLayer);
        if (!atTop || m_Banner == null) return;
        var rect = m_Banner.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
    }

    public void RemoveBanner(string placement) => SceneObject.Destroy(m_Banner);
}
