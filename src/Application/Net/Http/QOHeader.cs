namespace QoCore;

/// <summary>The data about the sender that goes with every request to the game server. All requests of a session share one object.</summary>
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

    /// <summary>The number of the request. It stays 0 while <see cref="UniqueToken"/> is empty.</summary>
    public int St
    {
        get => m_St;
        set => m_St = UniqueToken.Length == 0 ? 0 : value;
    }

    /// <summary>The resource version that the server has named last.</summary>
    public string Cv { get; set; } = "";

    /// <summary>Used to sign the requests, but never sent.</summary>
    public string SecretKey { get; set; } = "";

    public JsonMap OthersInfos { get; } = [];

    public void AddOthersInfo(string key, object value) => OthersInfos[key] = value;

    public void ClearOthersInfo() => OthersInfos.Clear();

    /// <summary>Returns a new map each time. The keys are in the order in which they are sent.</summary>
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
            data["sig"] = ""; // replaced when the request is signed
            data["cv"] = Cv;
            data["others"] = OthersInfos;
            return data;
        }
    }
}
