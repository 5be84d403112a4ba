/// <summary>Starts the ad network's SDK.</summary>
public class Adwell(IAdNetwork network, Action success) : HashObject
{
    const string m_Channel = "desktop", m_SubChannel = "test", m_PlacementID = AdConst.RewardVideoPlacementId;
    const int MostStarts = 3;

    int m_Starts;
    bool m_Gone;

    public bool InitSDKSuccess { get; private set; }

    public Action InitSDKSuccessCallback { get; } = success;

    public void InitSDK()
    {
        m_Starts++;
        network.SetChannel(m_Channel, m_SubChannel);
        network.SetCustomData(null, new() { ["test"] = "test_data" });
        network.SetCustomData(m_PlacementID, new() { ["test"] = "test_data_pl" });
        network.AskLocation(didGetUserLocation);
        network.Init(AdConst.AdwellAppId, AdConst.AdwellAppKey, () => Host.Post(initSuccess), message => Host.Post(() => initFail(message)));
        network.DebugLog = App.WhiteList;
    }

    void didGetUserLocation(AdLocation location)
    {
        LogUtil.Instance?.Log("Developer callback didGetUserLocation: ", location);
        if (location == AdLocation.InEurope && network.Consent == AdConsent.Unknown) network.ShowConsentDialog();
    }

    void initSuccess()
    {
        LogUtil.Instance?.Log("Developer Develop callback SDK initSuccess");
        if (m_Gone || InitSDKSuccess) return;
        InitSDKSuccess = true;
        InitSDKSuccessCallback();
    }

    void initFail(string message)
    {
        LogUtil.Instance?.Log("Developer callback SDK initFail:", message);
        InitSDKSuccess = false;
        if (!m_Gone && m_Starts < MostStarts) InitSDK();
    }

    public override void Recycle() => m_Gone = true;
}
