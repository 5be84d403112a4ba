using System.Reflection;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// Answers the game's requests, one at a time. When a method succeeds, the player's new state and the answer are stored in one transaction. When it
/// fails, nothing has changed. A request that comes again gets the stored answer.
/// </summary>
sealed class GameServer(ServerOptions options) : IDisposable
{
    /// <summary>The server methods by name.</summary>
    static readonly Dictionary<string, Action<GameApi>> s_methods = typeof(GameApi)
        .GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
        .Where(m => m.GetParameters().Length == 0 && m.ReturnType == typeof(void))
        .ToDictionary(m => m.Name, m => m.CreateDelegate<Action<GameApi>>());

    /// <summary>An error code of SQLite.</summary>
    const int DiskFull = 13;

    readonly Lock m_Lock = new();
    readonly PlayerStore m_Store = new(options.DataFolder, options.Log);

    public ServerOptions Options => options;
    public PlayerStore Store => m_Store;
    public Matches Matches { get; } = new(options);
    public BrawlLobby Brawls { get; } = new(options);

    const int ReportsKept = 20;

    readonly Queue<FightReport> m_Reports = [];

    /// <summary>How many duels have been reported so far, and how many of them each player has been told of or was too late for.</summary>
    int m_Reported;
    readonly Dictionary<long, int> m_Told = [];

    /// <summary>Returns the reports of others' duels since that time. Each player gets a report only once.</summary>
    public List<FightReport> ReportsFor(long uid, long since)
    {
        int unheard = m_Reported - m_Told.GetValueOrDefault(uid);
        m_Told[uid] = m_Reported;
        return [.. m_Reports.TakeLast(unheard).Where(report => report.At > since && !report.Uids.Contains(uid))];
    }

    public void Report(FightReport report)
    {
        m_Reported++;
        m_Reports.Enqueue(report);
        if (m_Reports.Count > ReportsKept) m_Reports.Dequeue();
    }

    /// <summary>Returns null if the request can't be read.</summary>
    public string? Answer(string body)
    {
        if (GameRequest.Read(body) is not { } request) return null;
        lock (m_Lock)
        {
            try { return Answer(request); }
            catch (Exception e)
            {
                options.Log($"server method {request.Method} failed: {e}");
                return e is SqliteException { SqliteErrorCode: DiskFull } ? Refuse(request, Codes.DiskFull) : Text(request, Codes.InternalError);
            }
        }
    }

    string Answer(GameRequest request)
    {
        if (ApplicationVersion.IsLessThan(request.Version, options.LeastApplication)) return Text(request, Codes.ApplicationTooOld);
        if (!s_methods.TryGetValue(request.Method, out var method)) return Text(request, Codes.UnknownMethod);
        var session = request.Token.Length > 0 ? m_Store.FindSession(request.Token) : null;
        if (request.Token.Length > 0 && session == null) return Text(request, Codes.SessionLost);
        if (!request.IsSignedWith(session?.Player.secret ?? "")) return Text(request, Codes.Forbidden);
        if (session == null && !GameApi.BeforeLogin.Contains(request.Method)) return Text(request, Codes.SessionLost);
        if (session != null && request.Number <= session.Number)
            return request.Number == session.Number && request.Method == session.Method ? session.Answer : Text(request, Codes.Forbidden);

        if (session != null) Matches.Saw(session.Player.uid);
        var api = new GameApi(this, request, session?.Player);
        string answer;
        try
        {
            method(api);
            answer = Text(request, 0, api.Result(), api.NewSession?.Token);
            if ((api.NewSession ?? session) is { } current) m_Store.Save(current, request.Number, request.Method, answer);
        }
        catch (Refusal refusal)
        {
            m_Store.Forget(session?.Player);   // drops what the method has changed
            return Refuse(request, refusal.Code);
        }
        catch
        {
            m_Store.Forget((api.NewSession ?? session)?.Player, api.NewSession);
            throw;
        }
        return answer;
    }

    string Refuse(GameRequest request, int code) => Text(request, 0, new JsonMap { ["method"] = request.Method, ["retCode"] = code });

    string Text(GameRequest request, int errCode, JsonMap? result = null, string? token = null)
    {
        var header = new JsonMap { ["errCode"] = errCode, ["ts"] = options.Milliseconds() / 1000, ["st"] = request.Number };
        if (token != null) header["uk"] = token;
        if (options.ResourceVersion.Length > 0) header["cv"] = options.ResourceVersion;
        return JsonMapper.ToText(new List<object?> { header, result == null ? new List<object?>() : new List<object?> { result } });
    }

    public void Dispose()
    {
        Matches.Dispose();
        m_Store.Dispose();
    }
}
