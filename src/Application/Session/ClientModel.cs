using RoRid.Api;

/// <summary>Holder of the server's versions. Also keeps the player's channel account on the device, which holds secrets.</summary>
public sealed class ClientInfo : IInfo
{
    const string AccountKey = "ObofZihdQyp:JNBRAK6Bd3Lfd3hX";

    public static void SaveUserInfo(string text) => ProtectedStore.Save(AccountKey, text);

    public static string LoadUserInfo() => ProtectedStore.Load(AccountKey);

    public static void ClearUserInfo() => ProtectedStore.Delete(AccountKey);
}

/// <summary>Which versions there are, and the player's account at his channel (a store's login).</summary>
public sealed class ClientModel : BaseModel
{
    /// <summary>As the server announced it: "1.0.25_3046".</summary>
    public string ResVersion { get; set; } = "";
    public string GameVersion { get; private set; } = "1.0.0";
    public string MinVersion { get; set; } = "0.0.0";
    public string LatestVersion { get; set; } = "1.0.0";
    public bool HadNewGameVersion { get; private set; }

    /// <summary>kNone is a guest.</summary>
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

    /// <summary>What the channel's login answered, for the channel that was asked; stored for the next start.</summary>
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
