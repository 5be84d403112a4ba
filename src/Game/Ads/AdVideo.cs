using QoCore.Dc;

/// <param name="ready">Whether an ad could be shown now.</param>
public delegate void AdReadyDelegate(bool ready);

/// <summary>Keeps one advertising film loaded, shows it, and reports each step to analytics.</summary>
public sealed partial class AdVideo : HashObject
{
    const string Kind = "reward_video";

    readonly string m_PlacementId;
    readonly IAdNetwork m_Network;
    Action<bool, bool, string, int>? m_PlayCallback;
    bool m_Loading;

    /// <summary>The analytics session of the film that is being shown. The next film's session already begins before this film has closed.</summary>
    string? m_Shown;

    public AdReadyDelegate? adReadyDelegate;

    public AdManager AdManager { get; }

    public AdVideo(string placementId, AdManager adManager, IAdNetwork network)
    {
        (m_PlacementId, AdManager, m_Network) = (placementId, adManager, network);
        network.SetListener(AdType.kVideo, new RewardedVideoListener(this));
        LoadRewardVideo(newLoad: true);
    }

    public bool IsVideoReady()
    {
        bool ready = m_Network.IsReady(AdType.kVideo, m_PlacementId);
        LogUtil.Instance?.Log(this, "IsVideoReady", ready);
        return ready;
    }

    /// <param name="newLoad">Whether a new session begins in analytics. Another try to load the same film belongs to the old one.</param>
    public void LoadRewardVideo(bool newLoad)
    {
        LogUtil.Instance?.Log(this, "LoadRewardVideo", m_PlacementId);
        if (m_Loading || IsVideoReady()) return;
        if (newLoad) AdManager.ad_session_id_video = App.GameFuncUtils.GetSessionId();
        Report("sdkrequest");
        m_Loading = true;
        m_Network.Load(AdType.kVideo, m_PlacementId, []);
    }

    /// <param name="completion">
    /// Gets whether the film was shown, whether it was watched to the end, then the reward's name or the reason of a failure, and the reward's
    /// number.
    /// </param>
    public void ShowRewardVideo(AdRewardVideoEnum scenario, Action<bool, bool, string, int> completion)
    {
        LogUtil.Instance?.Log(this, "ShowRewardVideo", m_PlacementId);
        (m_PlayCallback, m_Shown) = (completion, AdManager.ad_session_id_video);
        m_Network.Show(AdType.kVideo, m_PlacementId, AdScenario.Extras(scenario));
    }

    public void LoadingFinished() => m_Loading = false;

    public void CleanVideo() { }

    public void DelayLoadVideo(float seconds) => App.TimeManager.OnceTimer(seconds, () => LoadRewardVideo(newLoad: false));

    void InvokePlayCallback(bool success, bool reward, string name, int number)
    {
        var callback = m_PlayCallback;
        m_PlayCallback = null;
        callback?.Invoke(success, reward, name, number);
    }

    void Report(string action, params (string Key, string Value)[] entries) => Report(action, null, entries);

    void Report(string action, AdInfo? info, params (string Key, string Value)[] entries)
    {
        var record = App.DCModel.CreateDcData<AdwellSdkDCData>();
        (record.action, record.ad_session_id, record.ad_type) = (action, info == null ? AdManager.ad_session_id_video : m_Shown ?? "", Kind);
        foreach (var (key, value) in entries) record.AddExtractMap(key, value);
        foreach (var (key, value) in info?.Values ?? []) record.AddExtractMap(key, QOJson.Encode(value));
        App.DCModel.Send<AdwellSdkDCData>();
    }

    static void ReportEnd(string result, string error)
    {
        App.DCModel.CreateDcData<AdsEndDCData>().SetData(Kind, result, error);
        App.DCModel.Send<AdsEndDCData>();
    }
}
