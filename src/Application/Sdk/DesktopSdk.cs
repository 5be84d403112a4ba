using RoRid.Api;

namespace RoRid.Android;

/// <summary>
/// Stands in for the native SDK on a desktop. Each data folder has one account, analytics and error reports go to a file, and the store takes no
/// money (see <see cref="DesktopStore"/>). Answers come one frame later, as messages to <see cref="QoGameSDK"/>.
/// </summary>
sealed class DesktopSdk : IJavaObject
{
    const string Channel = "googleplay";
    const int Ok = 0, Cancelled = 2;

    readonly string m_Session = Guid.NewGuid().ToString("N");

    public object? CallStatic(string method, params object[] arguments)
    {
        switch (method)
        {
            case "getDcPlatform": return Channel;
            case "getDcCommonInfo": return QOJson.Encode(new JsonMap { ["dcsession_id"] = m_Session, ["udid"] = Host.Current.DeviceId },
                compact: true);
            case "getCachePath": return Path.GetTempPath();
            case "hasPermissions": return true;
            case "hasPrivacyDialog": return false;
            case "dc" or "saveLogInfo" or "saveCrashInfo": SdkReports.Add(method, arguments); break;
            case "setClipboard": Clipboard.Text = (string)arguments[0]; break;
            case "showWebPage": WebPage.Open((string)arguments[0]); break;
            case "gameUpdate": WebPage.Open((string)arguments[1]); break;
            case "login": Account("OnLogin", (string)arguments[0]); break;
            case "switchAccount": Account("OnSwitchAccount", (string)arguments[0]); break;
            case "bindAccount": Answer("OnBindAccount", ("States", Ok), ("ChannelUid", Host.Current.DeviceId)); break;
            case "logout": Answer("OnLogout", ("States", Ok)); break;
            case "callPay": DesktopStore.Sell((string)arguments[0]); break;
            case "requestAllProductInfo": Answer("OnQueryAllProducts", ("States", Ok), ("ProductInfos", "[]")); break;
            case "queryPurchaseHistory": Answer("OnQueryPurchaseHistory", ("States", Ok), ("ProductInfos", "[]")); break;
            case "requestPermissions": Answer("OnRequestPermissionResult", ("States", Ok)); break;
            case "getVerifiedInfo": Answer("OnGetVarifiedInfo", ("Varified", "true"), ("Adult", 1), ("Age", 18)); break;
            case "share": Answer("OnShareResult", ("States", Cancelled)); break;
            case "exit": Answer("OnExitGame", ("States", Ok)); break;
            case "killProcess": Host.Current.Quit(); break;
        }
        return null;
    }

    /// <summary>Even a guest's account gets a token, so that the game logs in by itself at the next start.</summary>
    static void Account(string name, string channel) => Answer(name, ("States", Ok), ("UserInfo", SdkJson.Write(new QoUserInfo
    {
        channelUserName = "Player",
        channelToken = $"{channel}-{Host.Current.DeviceId}",
        channelName = (int)Enum.GetValues<LoginChannel>().FirstOrDefault(c => PropertyUtil.GetEnumStringValue(c) == channel, LoginChannel.kNone),
    })));

    internal static void Answer(string name, params (string Key, object Value)[] values)
    {
        var message = new JsonMap { ["EventName"] = name };
        foreach (var (key, value) in values) message[key] = value;
        Host.Post(() => QoGameSDK.Instance?.Object.SendMessage("ForwardEvent", QOJson.Encode(message, compact: true)));
    }
}
