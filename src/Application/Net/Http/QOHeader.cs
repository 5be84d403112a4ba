namespace QoCore;

/// <summary>What every request to the game server says about its sender. One object for all requests of a session.</summary>
public sealed class QOHeader
{
    string m_PlatformFinder = "";
    int m_St;

    public string Version { get; set; } = "1.0";
    public int ClientType { get; set; } = 1;
    public string AppId { get; set; } = "1";
    public string Language { get; set; } = "";

    public string PlatformFinder
    {
        get => m_PlatformFinder;
        set => m_PlatformFinder = value.ToLowerInvariant();
    }

    public bool Notify { get; set; } = true;
    public string SessionKey { get; set; } = "";

    /// <summary>Issued by the server at login.</summary>
    public string UniqueToken { get; set; } = "";

    /// <summary>Number of the request; stays 0 while there is no token.</summary>
    public int St
    {
        get => m_St;
        set => m_St = UniqueToken.Length == 0 ? 0 : value;
    }

    /// <summary>Version of the installed resources as the server named it.</summary>
    public string Cv { get; set; } = "";

    /// <summary>Signs requests and is never sent.</summary>
    public string SecretKey { get; set; } = "";

    public JsonMap OthersInfos { get; } = [];

    public void AddOthersInfo(string key, object value) => OthersInfos[key] = value;

    public void ClearOthersInfo() => OthersInfos.Clear();

    /// <summary>Built anew on each call. The order is the wire's.</summary>
    public JsonMap HeaderData
    {
        get
        {
            var data = new JsonMap
            {
                ["v"] = Version,
                ["ct"] = ClientType,
                ["sk"] = SessionKey,
                ["st"] = St,
                ["aid"] = AppId,
                ["lang"] = Language,
                ["pf"] = PlatformFinder,
            };
            if (UniqueToken.Length > 0) data["uk"] = UniqueToken;
            data["notify"] = Notify;
            data["sig"] = ""; // the signature takes this place
            data["cv"] = Cv;
            data["others"] = OthersInfos;
            return data;
        }
    }
}
