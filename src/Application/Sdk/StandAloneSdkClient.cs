/*
 * Answers SDK calls from constants: most methods write a line through Log, and where the caller
 * waits for a result they then pass an event's name and filled arguments to the inherited Raise.
 * Handlers therefore run inside the call and have to be attached before it. Events of a QoGameSDK
 * that exists at construction go through the same Raise, so a handler is attached in one place for
 * both sources. The test token is the only state that this class adds.
 */
using RoRid.Api;

namespace RoRid.Common;

/// <summary>
/// A client for tests, without any native SDK. Each call is answered with fixed data before it returns. The game itself never uses this class.
/// </summary>
public sealed class SdkClient : SdkEvents, ISdkClient
{
    readonly string m_TestToken;

    /// <param name="testToken">The token of the test account.</param>
    public SdkClient(string testToken)
    {
        m_TestToken = testToken;
        // Without a receiver nothing is attached, and handlers get only the answers that this
        // client makes up itself.
        if (QoGameSDK.Instance is { } receiver) receiver.Raised += Raise;
    }

    static void Log(string text) => Debuger.Log("Dummy " + text);

    static string Text(IDictionary<string, string?>? map) => QOJson.Encode(map, compact: true);

    /// <summary>
    /// Both product queries share this answer and differ in the event name. The index runs from 0
    /// to 2, so the ids are googleplay_0 to googleplay_2. An expiry such as expiresTime_0 can't be
    /// parsed as a time, and fields not set here keep their defaults: price is null, autoRenew is
    /// false.
    /// </summary>
    void Products(string name) => Raise(name, new ProductInfosEventArgs
    {
        ProductInfos = Enumerable.Range(0, 3)
            .Select(i => new QoProductInfo { expiresTime = $"expiresTime_{i}", goodsId = $"googleplay_{i}", skuType = "subscription" })
            .ToArray(),
    });

    public void CallPay(QoPaymentInfo paymentInfo)
    {
        // Building this text reads the record, so a null paymentInfo throws here, before a result
        // is raised.
        Log("CallPay   QoPaymentInfo = " + QoPaymentInfo.toJsonString(paymentInfo));
        // The order id doesn't depend on paymentInfo, so two payments can't be told apart by it.
        Raise(nameof(OnPayResult), new PayEventArgs { OrderId = "asdfg" });
    }

    public void Login(string channelName)
    {
        Log("login  channelName = " + channelName);
        // The test token fills both token fields. UserInfo.channelName stays 0 whatever channel
        // was asked for; ClientModel.TakeAccount overwrites it with its own ChannelName before
        // storing the account.
        Raise(nameof(OnLogin), new AccountEventArgs
        {
            States = 1,
            UserInfo = new() { qamToken = m_TestToken, channelUserName = "test", channelToken = m_TestToken, headimgurl = "png" },
        });
    }

    public void Logout()
    {
        Log("login  Dummy logout ");
        // ClientModel.AccountLogout clears the stored account before it calls Logout, so on that
        // path handlers already find the account empty.
        Raise(nameof(OnLogout), new AccountEventArgs { States = 1 });
    }

    public void SwitchAccount(string channelName)
    {
        Log("SwitchAccount  channelName ：" + channelName);
        Log("login  channelName = " + channelName);
        // Unlike after Login, only qamToken holds the test token, and channelUserName stays null,
        // which ClientModel.TakeAccount turns into an empty text.
        Raise(nameof(OnSwitchAccount), new AccountEventArgs
        {
            States = 1, UserInfo = new() { qamToken = m_TestToken, channelToken = "test", headimgurl = "png" },
        });
    }

    public void GetVerifiedInfo()
    {
        Log("getVerifiedInfo ");
        // The event's spelling has to stay equal to the value of
        // QoEventConstants.onGetVarifiedInfo.
        Raise(nameof(OnGetVarifiedInfo), new VerifiedEventArgs { Varified = true, Adult = 1, Age = 20 });
    }

    public void QueryPurchaseHistory()
    {
        Log("queryPurchaseHistory  ");
        Products(nameof(OnQueryPurchaseHistory));
    }

    public void QueryAllProducts() => Products(nameof(OnQueryAllProducts));

    public void ExitGame()
    {
        Log("exitGame  ");
        // Only reports the exit; this method doesn't end the process itself.
        Raise(nameof(OnExitGame), new ExitEventArgs { States = 1 });
    }

    public void ShareTo(QoShareInfo shareInfo)
    {
        Log("ShareTo  ");
        Raise(nameof(OnShareResult), new ShareEventArgs { States = 1 });
    }

    public void RequestPermissions(string[] permissions)
    {
        Log("requestPermissions  permissions ： " + permissions.Length);
        // One state answers the whole request, whichever permissions it names.
        Raise(nameof(OnRequestPermissionResult), new PermissionEventArgs { States = 1 });
    }

    public void GameUpdate(bool openStore, string appUrl)
    {
        Log($"GameUpdate  {openStore}   {appUrl}");
        // The answer is the same for either value of openStore, and no store or address is opened.
        Raise(nameof(OnUpdateResult), new UpdateEventArgs { States = 1, Progress = 200 });
    }

    public bool HasPermissions(string[] permissions)
    {
        Log("hasRequestPermissions   permissions = " + permissions.Length);
        // Stays false even after RequestPermissions has answered, because no grant is remembered.
        return false;
    }

    public string? GetDcPlatform()
    {
        Log("GetDcPlatform   ");
        return "Dummy";
    }

    public string? GetApplePurchaseData()
    {
        Log("GetApplePurchaseData ");
        return null;
    }

    public string? GetCachePath()
    {
        Log("GetCachePath: ");
        return Path.GetTempPath();
    }

    public void DC(string ac_type, IDictionary<string, string?>? dicExtract)
    {
        Debuger.Log("打点功能因为schema校验等原因 目前暂时只支持log输出，以下为游戏的打点信息 ");   // "analytics only go to the log for now; here are the game's"
        Log("DC   ac_type = " + ac_type);
        Log("DC   extra = " + Text(dicExtract));
    }

    public void SaveCrashInfo(string msg, string stacktrace, string type) => Save("saveCrashInfo", msg, stacktrace, type);
    public void SaveLogInfo(string msg, string stacktrace, string type) => Save("saveLogInfo", msg, stacktrace, type);

    static void Save(string kind, string msg, string stacktrace, string type)
    {
        Log($"{kind} msg = {msg}");
        Log($"{kind} stacktrace = {stacktrace}");
        Log($"{kind} type = {type}");
    }

    public bool HasPrivacyDialog() => false;
    public string? GetDcCommonInfo() => "";
    public void SetPushTopics(string[] topics) { }
    public void ShowCommunity(QoCommunityInfo userInfo) { }
    public void OpenStoreReview() { }
    public void InitDc(string dcHost) => Log("DC   InitDc = " + dcHost);
    /// <summary>
    /// SdkJson.Write reads the public fields and writes null texts as empty ones, so a partly
    /// filled record can be logged.
    /// </summary>
    public void SubmitRoleData(QoSubmitUserInfo userInfo) => Log("submitRoleData  userInfo ：" + SdkJson.Write(userInfo));
    public void ReportAntiAddict(QoLimitNotifyInfo limitNotifyInfo) => Log("GameUpdate  ReportAntiAddict ");
    public void OpenSettingAuthorization() => Log("GameUpdate  openSettingAuthorization ");
    public void KillProcess() => Log("KillProcess ");
    public void SetConsent(bool agree) => Log("SetConsent: " + agree);
    public void GDPRSetting() => Log("GDPR");
    public void BindAccount(string bindLoginChannelName) => Log("GameUpdate  BindAccount ");
    public void SetDefaultLanguage(QOLocaleLanguageCode languageCode) => Log("SetDefaultLanguage " + languageCode);
    public void SetPasteboardText(string textContent) => Log("SetPasteboardText: " + textContent);
    public void ShowWebPage(string url, string orientation) => Log("ShowWebPage: " + url);

    // These methods aren't part of <see cref="ISdkClient"/>. Most of them are reports for a single social network.
    public void ReportAntiAddict() => Log("GameUpdate  ReportAntiAddict ");
    public void SetGameUserIdForGSP(string userId, string userName) => Log($"SetGameUserIdForGSP  userId ：{userId}    userName : {userName}");
    public void SetEventForVk(string key, string value, string info) => Log("GameUpdate  SetEventForVk ");
    public void SetAdForVk(string source, string type, string status, string ecpm, string currency, string id) => Log("GameUpdate  SetAdForVk ");
    public void SetUserRegisterAccountIDForVk(string id) => Log("SetUserRegisterAccountIDForVk");
    /// <summary>
    /// Only products reaches the log, and it must not be null. An item "a" with count 2 appears as
    /// [{"item_id":"a","item_cnt":"2"}], with the count as text.
    /// </summary>
    public void SetPaymentStatusForVk(string status, string orderId, string source, string currency, string amount, string level,
        string envId, List<QoVkProductDetail> products) =>
        Log("SetPaymentStatusForVk : " + QoVkProductDetail.toJsonString(products));

    public string GetUserAttSourceForVk()
    {
        Log("GetUserAttSourceForVk");
        return "Demmy type";
    }

    /// <summary>
    /// The id follows the list directly, as in ["adjust"]start; eventParameters isn't logged.
    /// </summary>
    public void TrackEventAnalytics(string[] trackNetworks, string eventId, IDictionary<string, string?>? eventParameters) =>
        Log("TrackEventAnalytics: " + QOJson.Encode(trackNetworks, compact: true) + eventId);
}
