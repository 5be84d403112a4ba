namespace RoRid.Api;

/// <summary>
/// Gives the game access to the native SDK: accounts, payments, analytics and error reports. This object stays when the launcher starts over, so
/// pages must remove their event handlers themselves.
/// </summary>
public sealed class SdkClient : SdkEvents
{
    static SdkClient? instance;
    static Host? s_host;
    readonly ISdkClient? client;

    public static SdkClient Instance
    {
        get
        {
            if (instance != null && s_host == Host.Current) return instance;
            s_host = Host.Current;
            return instance = new SdkClient();
        }
    }

    SdkClient()
    {
        var receiver = new SceneObject("QoGameSDK").AddComponent<QoGameSDK>();
        if (QoGameSDK.Instance != receiver)
        {
            Log.Warning("Please remove QoGameSDK from your scene.");
            return;
        }
        client = SdkClientFactory.BuildSdkClient();
        LogService.CrashReport(this);
        client.Raised += Raise;
    }

    // Without a client these methods do nothing and return empty values.
    public void InitDc(string dcHost) => client?.InitDc(dcHost);
    public void SubmitRoleData(QoSubmitUserInfo userInfo) => client?.SubmitRoleData(userInfo);
    public void CallPay(QoPaymentInfo paymentInfo) => client?.CallPay(paymentInfo);

    /// <param name="channelName">The text of a <see cref="LoginChannel"/>.</param>
    public void Login(string channelName) => client?.Login(channelName);
    public void Logout() => client?.Logout();
    public void SwitchAccount(string channelName) => client?.SwitchAccount(channelName);
    public void GetVerifiedInfo() => client?.GetVerifiedInfo();
    public void ReportAntiAddict(QoLimitNotifyInfo limitNotifyInfo) => client?.ReportAntiAddict(limitNotifyInfo);
    public void QueryPurchaseHistory() => client?.QueryPurchaseHistory();
    public void QueryAllProducts() => client?.QueryAllProducts();
    public void ExitGame() => client?.ExitGame();
    public void ShareTo(QoShareInfo shareInfo) => client?.ShareTo(shareInfo);
    public void RequestPermissions(string[] permissions) => client?.RequestPermissions(permissions);
    public bool HasPermissions(string[] permissions) => client?.HasPermissions(permissions) ?? false;
    public void OpenSettingAuthorization() => client?.OpenSettingAuthorization();
    public void KillProcess() => client?.KillProcess();
    public void DC(string ac_type, IDictionary<string, string?>? dicExtract) => client?.DC(ac_type, dicExtract);

    /// <summary>The name of the distribution channel, for example "googleplay".</summary>
    public string GetDcPlatform() => client?.GetDcPlatform() ?? "";
    public bool HasPrivacyDialog() => client?.HasPrivacyDialog() ?? false;
    public void SetConsent(bool agree) => client?.SetConsent(agree);

    /// <summary>JSON text with the SDK's session ("dcsession_id") and the device's id ("udid").</summary>
    public string GetDcCommonInfo() => client?.GetDcCommonInfo() ?? "";
    public void GDPRSetting() => client?.GDPRSetting();
    public void SetPushTopics(string[] topics) => client?.SetPushTopics(topics);
    public void ShowCommunity(QoCommunityInfo userInfo) => client?.ShowCommunity(userInfo);
    public void OpenStoreReview() => client?.OpenStoreReview();
    public void GameUpdate(bool openStore, string appUrl) => client?.GameUpdate(openStore, appUrl);
    public void SaveCrashInfo(string msg, string stacktrace, string type) => client?.SaveCrashInfo(msg, stacktrace, type);
    public void SaveLogInfo(string msg, string stacktrace, string type) => client?.SaveLogInfo(msg, stacktrace, type);
    public void BindAccount(string bindLoginChannelName) => client?.BindAccount(bindLoginChannelName);
    public void SetDefaultLanguage(QOLocaleLanguageCode languageCode) => client?.SetDefaultLanguage(languageCode);
    public string? GetApplePurchaseData() => client?.GetApplePurchaseData();
    public void SetPasteboardText(string textContent) => client?.SetPasteboardText(textContent);
    public void ShowWebPage(string url, string orientation) => client?.ShowWebPage(url, orientation);
    public string GetCachePath() => client?.GetCachePath() ?? "";
    public void TrackEventAnalytics(string[] trackNetworks, string eventId, IDictionary<string, string?>? eventParameters) =>
        client?.TrackEventAnalytics(trackNetworks, eventId, eventParameters);
}

public static class SdkClientFactory
{
    public static ISdkClient BuildSdkClient() => new Android.SdkClient();
}
