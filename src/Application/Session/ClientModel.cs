using RoRid.Api;

/// <summary>
/// Holder for the newest versions of the game and its resources, as the server names them. Also keeps the player's account at a login channel,
/// encrypted on this device.
/// </summary>
public sealed class ClientInfo : IInfo
{
    const string AccountKey = "ObofZihdQyp:JNBRAK6Bd3Lfd3hX";

    public static void SaveUserInfo(string text) => ProtectedStore.Save(AccountKey, text);

    public static string LoadUserInfo() => ProtectedStore.Load(AccountKey);

    public static void ClearUserInfo() => ProtectedStore.Delete(AccountKey);
}

/// <summary>The newest versions of the game and its resources, and the player's account at a login channel, such as a store.</summary>
public sealed class ClientModel : BaseModel
{
    /// <summary>The resource version that the server wants, and the size of its version file: "1.0.25_3046".</summary>
    public string ResVersion { get; set; } = "";
    public string GameVersion { get; private set; } = "1.0.0";
    public string MinVersion { get; set; } = "0.0.0";
    public string LatestVersion { get; set; } = "1.0.0";
    public bool HadNewGameVersion { get; private set; }

    /// <summary>For guests it is kNone.</summary>
    public LoginChannel ChannelName { get; set; } = LoginChannel.kNone;
    public string ChannelUserName { get; set; } = "";
    public string ChannelToken { get; set; } = "";
    public string Headimgurl { get; set; } = "";
    public string QamToken { get; set; } = "";

    public override void InitData()
    {
        Follow<ClientInfo>();
        if (ClientInfo.LoadUserInfo() is not { Length: > 0 } stored) return;
        var account = JsonMapper.ToObject<QoUserInfo>(stored);
        ChannelUserName = account.channelUserName ?? "";
        ChannelToken = account.channelToken ?? "";
        Headimgurl = account.headimgurl ?? "";
        QamToken = account.qamToken ?? "";
        ChannelName = (LoginChannel)account.channelName;
    }

    public override void InfoChange(object?[] obj)
    {
        var info = (JsonMap)obj[0]!;
        ResVersion = Text(info, "configVersion", ResVersion);
        GameVersion = Text(info, "version", GameVersion);
        MinVersion = Text(info, "minVersion", MinVersion);
        LatestVersion = Text(info, "latestVersion", LatestVersion);
        VersionCheck();
    }

    static string Text(JsonMap info, string key, string old) => info.TryGetValue(key, out var value) ? value as string ?? "" : old;

    public void VersionCheck()
    {
        HadNewGameVersion = IsLessThan(App.AppBuildInfo.Version, LatestVersion);
        App.EventManager.Fire("RedPoint:RedPointChange", RedPointConst.kSetting, HadNewGameVersion);
    }

    public static bool IsLessThan(string v1, string v2) => ApplicationVersion.IsLessThan(v1, v2);

    /// <summary>Takes over the account with which the login channel has answered, and stores it for the next start.</summary>
    public void TakeAccount(QoUserInfo userInfo)
    {
        ChannelUserName = userInfo.channelUserName ?? "";
        ChannelToken = userInfo.channelToken ?? "";
        Headimgurl = userInfo.headimgurl ?? "";
        QamToken = userInfo.qamToken ?? "";
        userInfo.channelName = (int)ChannelName;
        SaveClientUserInfo(userInfo);
    }

    public void SaveClientUserInfo(QoUserInfo userInfo) => ClientInfo.SaveUserInfo(QOJson.Encode(JsonMapper.ToTree(userInfo)));

    public void ClearClientUserInfo()
    {
        ChannelName = LoginChannel.kNone;
        ChannelToken = Headimgurl = QamToken = ChannelUserName = "";
        ClientInfo.ClearUserInfo();
    }

    public void AccountLogout()
    {
        App.DCModel.CreateAndSend<QoCore.Dc.LoginOutDCData>();
        ClearClientUserInfo();
        App.SdkClient.Logout();
    }
}
