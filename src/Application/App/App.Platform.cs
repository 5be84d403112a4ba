/// <summary>Where the game runs: server environment, distribution channel, device.</summary>
public partial class App
{
    const string EnvironmentKey = "Environment", PlatformUidKey = "savedPlatUid";

    /// <summary>Logs show only this many letters of the device's id, because anybody who knows all of it could log in.</summary>
    const int ShownOfUid = 6;

    ServerEnvironment m_Environment;
    EnumChannel m_Channel;

    /// <summary>
    /// Stored on the device. A change deletes all other values in <see cref="UserStorage"/>, and takes effect when the launcher starts over.
    /// </summary>
    public static ServerEnvironment Environment
    {
        get
        {
            ref var environment = ref Root.m_Environment;
            if (environment == ServerEnvironment.kNone)
                environment = (ServerEnvironment)UserStorage.GetInt(EnvironmentKey, (int)ServerEnvironment.kNativeProd, device: true);
            return environment;
        }
        set
        {
            if (value == ServerEnvironment.kNone) return;
            Root.m_Environment = value;
            UserStorage.DeleteAll();
            UserStorage.SetInt(EnvironmentKey, (int)value, device: true);
            LogUtil?.Log(Root, "切换服务器环境至：", PropertyUtil.GetEnumStringValue(value));   // "server environment is now"
        }
    }

    /// <summary>Each read logs an error if the SDK's platform name is unknown or "local", because there is no distributor then.</summary>
    public static EnumChannel Channel
    {
        get
        {
            ref var channel = ref Root.m_Channel;
            if (channel != EnumChannel.kNone) return channel;
            string platform = SdkClient.GetDcPlatform();
            LogUtil?.Log(Root, "渠道名称：", platform);   // "channel name"
            channel = Enum.GetValues<EnumChannel>().FirstOrDefault(c => PropertyUtil.GetEnumStringValue(c) == platform);
            if (channel == EnumChannel.kNone) global::LogUtil.Error(Root, "channel error!");
            return channel;
        }
    }

    /// <summary>
    /// The id by which the servers know this device. Empty until the player has agreed to the privacy terms. Anybody who knows it can log in as this
    /// device's guest.
    /// </summary>
    public static string PlatformUid
    {
        get
        {
            if (!SettingManager.AgreePrivacy) return "";
            string uid = UserStorage.GetString(PlatformUidKey, "", device: true) ?? "";
            if (uid.Length > 0) return uid;
            uid = SdkDeviceId() ?? Host.Current.DeviceId;
            UserStorage.SetString(PlatformUidKey, uid, device: true);
            Log.Info("savedPlatUid:" + StringUtil.TruncateString(uid, ShownOfUid));
            return uid;
        }
    }

    static string? SdkDeviceId()
    {
        try
        {
            return QOJson.Decode(SdkClient.GetDcCommonInfo()) is JsonMap info
                && info.GetValueOrDefault("udid") is string { Length: > 0 } udid ? udid : null;
        }
        catch (System.Text.Json.JsonException) { return null; }
    }
}
