/// <summary>
/// Stands in for an ad network on a desktop: films of the city's own shops (<see cref="FilmUI"/>). It asks nobody anything and knows
/// nothing of the player.
/// </summary>
sealed class HouseAds : IAdNetwork
{
    const float LoadSeconds = 1;

    readonly Dictionary<AdType, IAdListener> m_Listeners = [];
    readonly HashSet<string> m_Ready = [];

    public AdConsent Consent => AdConsent.Impersonal;
    public bool DebugLog { get; set; }

    public void SetChannel(string channel, string subChannel) { }

    public void SetCustomData(string? placement, Dictionary<string, string> data) { }

    public void AskLocation(Action<AdLocation> answer) => answer(AdLocation.Unknown);

    public void ShowConsentDialog() { }

    public void Init(string appId, string appKey, Action success, Action<string> fail) => success();

    public void SetListener(AdType type, IAdListener listener) => m_Listeners[type] = listener;

    public void Load(AdType type, string placement, Dictionary<string, string> extras)
    {
        if (type == AdType.kVideo) App.TimeManager.OnceTimer(LoadSeconds, () =>
        {
            m_Ready.Add(placement);
            m_Listeners[type].Loaded(placement);
        });
        else m_Listeners[type].LoadFailed(placement, "2004", "there are only films");
    }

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
        App.GameUIManager.ShowWidget(FilmUI.Path, new FilmParam
        {
            Watched = () =>
            {
                listener.Rewarded(placement, info);
                listener.PlayEnded(placement, info);
            },
            Closed = watched => listener.Closed(placement, watched, info),
        }).Then(() => listener.PlayStarted(placement, info)).Catch(e => listener.PlayFailed(placement, "3002", e.Message));
    }

    public void RemoveBanner(string placement) { }
}
