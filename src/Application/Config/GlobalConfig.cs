using System.Globalization;

/// <summary>
/// Settings of the current server environment, above all the addresses of the game server and the content server. They come from
/// Global/GlobalConfig.json.
/// </summary>
public sealed class GlobalConfig
{
    JsonMap? m_Dicts;
    string? m_GameServer, m_ContentServer;
    Func<string>? m_Notice;
    string m_Env = "";

    public bool IsDebug { get; private set; }
    public string? SecretKey { get; set; } = "";
    public string? DCPlatformFinder { get; private set; } = "";
    public string? LogCenterKey { get; private set; } = "";
    public string? LogCenterUrl { get; private set; } = "";
    public string? DCAppKey_IOS { get; private set; } = "";
    public string? DCAppKey_Android { get; private set; } = "";
    public string? DCUrl { get; private set; } = "";
    public string? CDNUrl { get; private set; } = "";
    public string? HttpUrl { get; private set; } = "";

    /// <summary>The web page that offers newer applications, or an empty text if there is none.</summary>
    /// <param name="channel">The text of an <see cref="EnumChannel"/>.</param>
    public string StorePage(string channel) => (m_Dicts?.GetValueOrDefault("StorePages") as JsonMap)?.GetValueOrDefault(channel) as string ?? "";

    /// <summary>
    /// Replaces the addresses from GlobalConfig.json with those of the servers on this machine, or with those that the command line names.
    /// </summary>
    /// <param name="notice">Returns a message of the servers to the player, usually an empty text.</param>
    public void UseServers(string httpUrl, string cdnUrl, Func<string>? notice = null)
    {
        (HttpUrl, CDNUrl) = (m_GameServer, m_ContentServer) = (httpUrl, cdnUrl);
        m_Notice = notice;
    }

    public string TakeNotice() => m_Notice?.Invoke() ?? "";

    /// <summary>If <paramref name="content"/> has no block for the environment, the settings stay as they are.</summary>
    public void Init(string env, JsonMap? content)
    {
        m_Dicts = content;
        m_Env = env;
        if (content?.GetValueOrDefault(env) is not JsonMap block)
        {
            LogUtil.Error("can not find platform:", env);
            return;
        }
        IsDebug = Convert.ToBoolean(Find(block, "IsDebug", false), CultureInfo.InvariantCulture);
        SecretKey = Text(block, "secretKey");
        DCPlatformFinder = Text(block, "DCPlatformFinder");
        LogCenterKey = Text(block, "LogCenterKey");
        LogCenterUrl = Text(block, "LogCenterUrl");
        DCAppKey_IOS = Text(block, "IOS_DCAppKey");
        DCAppKey_Android = Text(block, "Android_DCAppKey");
        DCUrl = Text(block, "DCUrl");
        CDNUrl = m_ContentServer ?? Text(block, "CDNUrl");
        HttpUrl = m_GameServer ?? Text(block, "HttpUrl");
    }

    public void ChangeEnv(string env)
    {
        LogUtil.Instance?.Log("change env, pre env:", m_Env, "cur env:", env);
        if (m_Dicts != null) Init(env, m_Dicts);
    }

    static object? Find(JsonMap block, string key, object missing)
    {
        if (block.TryGetValue(key, out var value)) return value;
        LogUtil.Instance?.Warn("can not find key:", key);
        return missing;
    }

    static string? Text(JsonMap block, string key) => Find(block, key, "") as string;
}
