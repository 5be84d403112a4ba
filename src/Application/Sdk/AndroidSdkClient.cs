using RoRid.Api;

namespace RoRid.Android;

/// <summary>
/// Uses the native SDK of the phone: each operation calls one static method of a Java class. The answers come through <see cref="QoGameSDK"/>.
/// </summary>
public sealed class SdkClient : SdkEvents, ISdkClient
{
    readonly IJavaObject androidSdkClient;

    public SdkClient()
    {
        QoGameSDK.Instance!.Raised += Raise;
        androidSdkClient = JavaBridge.New("com.corvantis.qam.quarry.SdkQuarryClient");
    }

    void Call(string method, params object[] arguments) => androidSdkClient.CallStatic(method, arguments);

    T? Ask<T>(string method, params object[] arguments) => (T?)androidSdkClient.CallStatic(method, arguments);

    static string Text(IDictionary<string, string?>? map) => map is { Count: > 0 } ? QOJson.Encode(map, compact: true) : "";

    public void InitDc(string dcHost) => Call("initDc", dcHost);
    public void SubmitRoleData(QoSubmitUserInfo userInfo) => Call("submitRoleData", SdkJson.Write(userInfo));
    public void CallPay(QoPaymentInfo paymentInfo) => Call("callPay", QoPaymentInfo.toJsonString(paymentInfo));
    public void Login(string channelName) => Call("login", channelName);
    public void Logout() => Call("logout");
    public void SwitchAccount(string channelName) => Call("switchAccount", channelName);
    public void GetVerifiedInfo() => Call("getVerifiedInfo");
    public void ReportAntiAddict(QoLimitNotifyInfo limitNotifyInfo) => Call("reportAntiAddictExecute", SdkJson.Write(limitNotifyInfo));
    public void ReportAntiAddict() => Call("reportAntiAddictExecute");
    public void QueryPurchaseHistory() => Call("queryPurchaseHistory");
    public void QueryAllProducts() => Call("requestAllProductInfo");
    public void ExitGame() => Call("exit");
    public void ShareTo(QoShareInfo shareInfo) => Call("share", SdkJson.Write(shareInfo));
    public void RequestPermissions(string[] permissions) => Call("requestPermissions", [permissions]);
    public bool HasPermissions(string[] permissions) => Ask<bool>("hasPermissions", [permissions]);
    public void OpenSettingAuthorization() => Call("openAppPermissionSetting");
    public void KillProcess() => Call("killProcess");
    public string? GetDcPlatform() => Ask<string>("getDcPlatform");
    public bool HasPrivacyDialog() => Ask<bool>("hasPrivacyDialog");
    public void SetConsent(bool agree) => Call("setConsent", agree);
    public string? GetDcCommonInfo() => Ask<string>("getDcCommonInfo");
    public void GDPRSetting() => Call("gdprSetting");
    public void SetPushTopics(string[] topics) => Call("setPushTopics", [topics]);
    public void ShowCommunity(QoCommunityInfo userInfo) => Call("showCommunity", SdkJson.Write(userInfo));
    public void OpenStoreReview() => Call("openStoreReview");
    public void GameUpdate(bool openStore, string appUrl) => Call("gameUpdate", openStore, appUrl);
    public void SaveCrashInfo(string msg, string stacktrace, string type) => Call("saveCrashInfo", msg, stacktrace, type);
    public void SaveLogInfo(string msg, string stacktrace, string type) => Call("saveLogInfo", msg, stacktrace, type);
    public void BindAccount(string bindLoginChannelName) => Call("bindAccount", bindLoginChannelName);
    public void SetDefaultLanguage(QOLocaleLanguageCode languageCode) => Call("setDefaultLanguage", languageCode.ToString());
    public void SetPasteboardText(string textContent) => Call("setClipboard", textContent);
    public void ShowWebPage(string url, string orientation) => Call("showWebPage", url, orientation);
    public string? GetCachePath() => Ask<string>("getCachePath");

    public void DC(string ac_type, IDictionary<string, string?>? dicExtract)
    {
        string extra = Text(dicExtract);
        Log.Info("DC  Android ac_type = " + ac_type);
        Log.Info("DC  Android extra = " + extra);
        Call("dc", ac_type, extra);
    }

    public string? GetApplePurchaseData()
    {
        Debuger.Log("Android not support GetApplePurchaseData ");
        return null;
    }

    public void TrackEventAnalytics(string[] trackNetworks, string eventId, IDictionary<string, string?>? eventParameters)
    {
        if (trackNetworks is { Length: > 0 })
            Call("trackEventAnalytics", eventId, QOJson.Encode(trackNetworks, compact: true), Text(eventParameters));
        else Log.Error("TrackEventAnalytics method trackNetworks is nil");
    }
}
