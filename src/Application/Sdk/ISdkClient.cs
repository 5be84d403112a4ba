namespace RoRid.Api;

/// <summary>The operations of the native SDK, with one class for each platform. Answers that take time come as events.</summary>
public interface ISdkClient : ISdkEvents
{
    void InitDc(string dcHost);
    void SubmitRoleData(QoSubmitUserInfo userInfo);
    void CallPay(QoPaymentInfo paymentInfo);
    void Login(string channelName);
    void Logout();
    void SwitchAccount(string channelName);
    void GetVerifiedInfo();
    void ReportAntiAddict(QoLimitNotifyInfo limitNotifyInfo);
    void QueryPurchaseHistory();
    void QueryAllProducts();
    void ExitGame();
    void ShareTo(QoShareInfo shareInfo);
    void RequestPermissions(string[] permissions);
    bool HasPermissions(string[] permissions);
    void OpenSettingAuthorization();
    void KillProcess();
    void DC(string ac_type, IDictionary<string, string?>? dicExtract);
    string? GetDcPlatform();
    bool HasPrivacyDialog();
    void SetConsent(bool agree);
    string? GetDcCommonInfo();
    void GDPRSetting();
    void SetPushTopics(string[] topics);
    void ShowCommunity(QoCommunityInfo userInfo);
    void OpenStoreReview();
    void GameUpdate(bool openStore, string appUrl);
    void SaveCrashInfo(string msg, string stacktrace, string type);
    void SaveLogInfo(string msg, string stacktrace, string type);
    void BindAccount(string bindLoginChannelName);
    void SetDefaultLanguage(QOLocaleLanguageCode languageCode);
    string? GetApplePurchaseData();
    void SetPasteboardText(string textContent);
    void ShowWebPage(string url, string orientation);
    string? GetCachePath();
    void TrackEventAnalytics(string[] trackNetworks, string eventId, IDictionary<string, string?>? eventParameters);
}
