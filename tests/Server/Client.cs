using System.Text;
using Server;
using Xunit;

/// <summary>Speaks to a game server as the game does, by default to one of its own.</summary>
sealed class Client : IDisposable
{
    /// <summary>The servers' clock, which all players on them share.</summary>
    public long Now
    {
        get => m_Host?.Now ?? field;
        set
        {
            if (m_Host != null) m_Host.Now = value;
            else field = value;
        }
    }
        = new DateTimeOffset(2026, 3, 2, 12, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds();

    readonly Client? m_Host;
    LocalServers m_Servers;
    readonly HttpClient m_Http = new();
    readonly string m_Folder;
    string m_Secret = "", m_Token = "";

    /// <summary>The server's message about lost or damaged progress; empty when all is well.</summary>
    public string Notice => m_Servers.Notice;

    public long Number;
    public string Secret => m_Secret;
    public long Uid { get; private set; }

    readonly bool m_IsGuest;
    readonly ServerOptions? m_Options;

    public Client(string folder = "", string contentFolder = "", bool veterans = false)
    {
        m_Folder = folder;
        m_Options = new ServerOptions
        {
            DataFolder = folder, ContentFolder = contentFolder, Milliseconds = () => Now, Random = new Random(1), Developers = true,
            Veterans = veterans,
        };
        m_Servers = LocalServers.Start(m_Options);
    }

    public void RestartServers()
    {
        m_Servers.Dispose();
        m_Servers = LocalServers.Start(m_Options!);
    }

    /// <summary>Another player on the same server.</summary>
    public Client(Client host) => (m_Host, m_Folder, m_Servers, m_IsGuest) = (host, host.m_Folder, host.m_Servers, true);

    /// <summary>A player on the servers of a running game.</summary>
    public Client(LocalServers servers) => (m_Folder, m_Servers, m_IsGuest) = ("", servers, true);

    public JsonMap Header { get; private set; } = [];
    public JsonMap Result { get; private set; } = [];
    public JsonMap Info => (JsonMap)Result["info"]!;
    public JsonMap Change => (JsonMap)Result["changeInfo"]!;
    public long Code => (long)Result["retCode"]!;

    public T Get<T>(string holder) => JsonMapper.FromTree<T>(Info[holder]);

    /// <param name="meanwhile">Called between the two requests of a login.</param>
    public void LoginAsGuest(string device = "phone", Action? meanwhile = null)
    {
        m_Secret = m_Token = "";
        Number = 0;
        Call("login_getUid", ("openId", ""), ("udid", device));
        var user = (JsonMap)Info["platUserInfo"]!;
        m_Secret = (string)user["secretKey"]!;
        Uid = (long)user["uid"]!;
        m_Token = (string)Header["uk"]!;
        meanwhile?.Invoke();
        Call("login");
    }

    public Client Call(string method, params (string Key, object? Value)[] parameters)
    {
        if (m_Token.Length > 0) Number++;
        return Send(method, parameters);
    }

    public Client Send(string method, params (string Key, object? Value)[] parameters)
    {
        var call = new JsonMap();
        foreach (var (key, value) in parameters) call[key] = value;
        var header = new JsonMap
        {
            ["v"] = "1.0", ["st"] = Number, ["notify"] = true, ["sig"] = "", ["others"] = new JsonMap { ["time"] = Now / 1000 },
        };
        if (m_Token.Length > 0) header["uk"] = m_Token;
        header["sig"] = RequestSignature.Sign(header, call, method, m_Secret);
        string body = QOJson.Encode(new object[] { header, new object[] { new JsonMap { ["method"] = method, ["params"] = call } } });
        var answer = (List<object?>)QOJson.Decode(Post(body))!;
        Header = (JsonMap)answer[0]!;
        Result = ((List<object?>)answer[1]!).FirstOrDefault() as JsonMap ?? [];
        return this;
    }

    public string Post(string body)
    {
        using var response = m_Http.PostAsync(m_Servers.GameUrl, new StringContent(body, Encoding.UTF8, "application/json")).Result;
        return response.IsSuccessStatusCode ? response.Content.ReadAsStringAsync().Result
            : ((int)response.StatusCode).ToString(System.Globalization.CultureInfo.InvariantCulture);
    }

    /// <summary>Plays a whole duel. The last answer then contains its rewards.</summary>
    public Client Duel(BattleResultType result)
    {
        Call("fight_startFightWithAI");
        Now += 30_000;
        Call("fight_endFightWithAI", ("result", (int)result), ("fightSeq", ""));
        Call("fight_afterFight", ("headshot", 2), ("headshotKill", 1), ("useProp", 0), ("damage", 300));
        Assert.Equal(200, Code);
        return this;
    }

    /// <summary>
    /// Takes the next step in the brawl. A round against a machine player ends at once. Returns true when the opponent is a person.
    /// </summary>
    public bool MeetsAPersonInBrawl(BattleResultType result = BattleResultType.Win)
    {
        var info = Call("brawl_getInfo").Get<ServerBrawlInfo>("brawlInfo");
        if (info.playerStatus == ServerBrawlPlayerStatus.Matching) info = Call("brawl_doMatch").Get<ServerBrawlInfo>("brawlInfo");
        if (info.playerStatus != ServerBrawlPlayerStatus.Fighting) return false;
        if (info.targetUid != -1) return true;
        Call("brawl_endFightWithAI", ("result", (int)result), ("hp", 100), ("propList", new List<int>()));
        return false;
    }

    /// <summary>Signs all later requests with this secret.</summary>
    public void SignWith(string secret) => m_Secret = secret;

    public void Grant(int item, int count) => Assert.Equal(200, Call("gm_resource", ("resource", new Dictionary<int, int> { [item] = count })).Code);

    public void Dispose()
    {
        m_Http.Dispose();
        if (!m_IsGuest) m_Servers.Dispose();
    }
}
