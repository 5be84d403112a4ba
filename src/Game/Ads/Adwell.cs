/// <summary>Starts the ad network's SDK.</summary>
public class Adwell(IAdNetwork network, Action success) : HashObject
{
    const string m_Channel = "desktop", m_SubChannel = "test", m_PlacementID = AdConst.RewardVideoPlacementId;
    const int MostStarts = 3;

    int _starts;
    bool _gone;

    public bool InitSDKSuccess { get; private set; }

    public Action InitSDKSuccessCallback { get; } = success;

    public void InitSDK()
    {
        _starts++;
        network.SetChannel(m_Channel, m_SubChannel);
        network.SetCustomData(null, new() { ["test"] = "test_data" });
        network.SetCustomData(m_PlacementID, new() { ["test"] = "test_data_pl" });
        network.AskLocation(didGetUserLocation);
        network.Init(AdConst.AdwellAppId, AdConst.AdwellAppKey, () => Host.Post(initSuccess), message => Host.Post(() => initFail(message)));
        network.DebugLog = App.WhiteList;
    }

    void didGetUserLocation(AdLocation location)
    {
        App.LogUtil?.Log("Developer callback didGetUserLocation: ", location);
        if (location == AdLocation.InEurope && network.Consent == AdConsent.Unknown) network.ShowConsentDialog();
    }

    void initSuccess()
    {
        App.LogUtil?.Log("Developer Develop callback SDK initSuccess");
        if (_gone || InitSDKSuccess) return;
        InitSDKSuccess = true;
        InitSDKSuccessCallback();
    }

    void initFail(string message)
    {
        App.LogUtil?.Log("Developer callback SDK initFail:", message);
        InitSDKSuccess = false;
        if (!_gone && _starts < MostStarts) InitSDK();
    }

    public override void Recycle() => _gone = true;
}
