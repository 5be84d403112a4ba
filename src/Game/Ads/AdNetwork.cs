/// <summary>What an ad network reports about an ad: values of its own, and the reward for watching.</summary>
public sealed record AdInfo(JsonMap Values, string RewardName = "", int RewardNumber = 0);

/// <summary>Gets the events of one kind of ad. The ad network may call it on any thread.</summary>
public interface IAdListener
{
    void Loaded(string unitId);
    void LoadFailed(string unitId, string code, string message);
    void PlayStarted(string unitId, AdInfo info);
    void PlayEnded(string unitId, AdInfo info);
    void PlayFailed(string unitId, string code, string message);
    void Closed(string unitId, bool isReward, AdInfo info);
    void Clicked(string unitId, AdInfo info);
    void Rewarded(string unitId, AdInfo info);
}

public enum AdType { kVideo = 0, kInterstitial = 1, kBanner = 2 }

public enum AdLocation { Unknown, InEurope, Elsewhere }

public enum AdConsent { Unknown, Personal, Impersonal }

/// <summary>What the game needs of an ad network's SDK.</summary>
public interface IAdNetwork
{
    AdConsent Consent { get; }
    bool DebugLog { set; }
    void SetChannel(string channel, string subChannel);

    /// <param name="placement">The place for ads to which the data belongs. Null means the whole application.</param>
    void SetCustomData(string? placement, Dictionary<string, string> data);
    void AskLocation(Action<AdLocation> answer);
    void ShowConsentDialog();
    void Init(string appId, string appKey, Action success, Action<string> fail);

    void SetListener(AdType type, IAdListener listener);
    void Load(AdType type, string placement, Dictionary<string, string> extras);
    bool IsReady(AdType type, string placement);
    void Show(AdType type, string placement, Dictionary<string, string>? extras);
    void RemoveBanner(string placement);
}
