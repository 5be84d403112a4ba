using System.Net.Http;
using System.Text;
using Engine;

/// <summary>What happens to a request on its way to the game server and back.</summary>
enum Fault
{
    None,

    /// <summary>The line breaks before the server has heard of the request.</summary>
    NeverArrives,

    /// <summary>The line breaks after the server has done what was asked.</summary>
    AnswerLost,

    /// <summary>The server refuses the request, which then has no effect.</summary>
    Refused,

    /// <summary>As <see cref="Refused"/>, because the server's disk is full.</summary>
    DiskFull,

    /// <summary>The server fails, and nothing has changed.</summary>
    ServerError,
}

/// <summary>
/// A line between a game and the game server that spoils chosen requests. Delays are counted on the game's own clock, because tests play faster than
/// real time.
/// </summary>
sealed class FaultyLine : IDisposable
{
    /// <summary>The seconds that the game waits for an answer. Its own time-out counts real seconds, in which a test plays for minutes.</summary>
    static readonly float s_patience = new QoCore.HttpRequest().Timeout;

    readonly HttpClient _server = new();
    readonly FakePeer _peer;
    readonly Lock _gate = new();
    readonly List<(string Method, Fault Fault, float Late, int Times)> _orders = [];
    readonly List<string> _heard = [];

    /// <summary>Faults that the game writes into its log, by method and what its line then says.</summary>
    readonly List<(string Method, string Text)> _logged = [];
    string _target = "";

    /// <summary>
    /// The latest request that the server has answered. If it comes again, because the answer was lost or too late for the game, the server can't refuse
    /// it, but gives the same answer.
    /// </summary>
    string _done = "";

    public FaultyLine() => _peer = FakePeer.Http(Carry);

    /// <summary>Decides about the requests for which <see cref="Spoil"/> says nothing: the fault, and by how many seconds the answer is late.</summary>
    public Func<string, (Fault Fault, float Late)>? Otherwise { get; set; }

    /// <summary>
    /// The server's clock in milliseconds, if it isn't that of the game. The game follows the time in each answer, also in those that this line makes.
    /// </summary>
    public Func<long>? ServersClock { get; set; }

    /// <summary>Returns the address at which the game reaches this server through the line.</summary>
    public string To(string gameUrl)
    {
        _target = new Uri(gameUrl).GetLeftPart(UriPartial.Authority);
        return $"http://127.0.0.1:{_peer.Port}{new Uri(gameUrl).AbsolutePath}";
    }

    /// <summary>Spoils the next requests for this server method. The game itself sends a request up to three times before it asks the player.</summary>
    /// <param name="late">Seconds by which the answer is late. From 5 seconds on the game has given it up, and the answer is lost.</param>
    public void Spoil(string method, Fault fault, int times = 1, float late = 0)
    {
        lock (_gate) _orders.Add((method, fault, late, times));
    }

    /// <summary>Forgets what <see cref="Spoil"/> has ordered.</summary>
    public void Heal()
    {
        lock (_gate) _orders.Clear();
    }

    /// <summary>Whether all that <see cref="Spoil"/> has ordered has begun to happen.</summary>
    public bool IsHealed
    {
        get { lock (_gate) return _orders.Count == 0; }
    }

    /// <summary>Returns how often the game has sent a request for this method, also if it never arrived.</summary>
    public int Count(string method)
    {
        lock (_gate) return _heard.Count(heard => heard == method);
    }

    (Fault Fault, float Late) Next(string method)
    {
        lock (_gate)
        {
            _heard.Add(method);
            int at = _orders.FindIndex(order => order.Method == method);
            if (at < 0) return Otherwise?.Invoke(method) ?? default;
            var order = _orders[at];
            if (order.Times > 1) _orders[at] = order with { Times = order.Times - 1 };
            else _orders.RemoveAt(at);
            return (order.Fault, order.Late);
        }
    }

    /// <summary>Whether the game reports with this error what the line has done to a request. Each fault explains one error.</summary>
    public bool Explains(string error)
    {
        lock (_gate)
        {
            int at = _logged.FindIndex(fault => error.Contains(fault.Method) && error.Contains(fault.Text));
            if (at >= 0) _logged.RemoveAt(at);
            return at >= 0;
        }
    }

    string? Carry(string target, string body)
    {
        if (Host.Current is not { } game) return null;   // it was closed meanwhile
        string method = target.Split("medhod=")[1].Split('&')[0];
        var (fault, late) = Next(method);
        if (late >= s_patience) (fault, late) = (fault == Fault.NeverArrives ? fault : Fault.AnswerLost, s_patience);
        var header = Header(body);
        string request = $"{header.GetValueOrDefault("uk")} {header["st"]} {method}";
        if (request == _done && fault is Fault.Refused or Fault.DiskFull or Fault.ServerError) fault = Fault.None;
        long due = game.UtcMilliseconds + (long)(late * 1000);
        string? answer = fault switch
        {
            Fault.NeverArrives => null,
            Fault.Refused => Refusal(body, method, Codes.NotAllowed),
            Fault.DiskFull => Refusal(body, method, Codes.DiskFull),
            Fault.ServerError => Failure(body, method),
            _ => Ask(target, body),
        };
        if (fault is Fault.AnswerLost or Fault.None) _done = request;
        while (Host.Current == game && game.UtcMilliseconds < due) Thread.Sleep(1);
        return fault == Fault.AnswerLost || answer == null ? null : FakePeer.Ok(answer);
    }

    string? Ask(string target, string body)
    {
        try
        {
            using var answer = _server.PostAsync(_target + target, new StringContent(body, Encoding.UTF8, "application/json")).GetAwaiter().GetResult();
            return answer.IsSuccessStatusCode ? answer.Content.ReadAsStringAsync().GetAwaiter().GetResult() : null;
        }
        // The test has stopped the servers, or is over.
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException or ObjectDisposedException) { return null; }
    }

    string Refusal(string body, string method, int code)
    {
        lock (_gate) _logged.Add((method, $"\"retCode\":{code}"));
        return Text(body, 0, new JsonMap { ["method"] = method, ["retCode"] = code });
    }

    string Failure(string body, string method)
    {
        lock (_gate) _logged.Add((method, $"OnResponseError: {Codes.InternalError}"));
        return Text(body, Codes.InternalError);
    }

    static JsonMap Header(string body) => (JsonMap)((List<object?>)QOJson.Decode(body)!)[0]!;

    string Text(string body, int error, params JsonMap[] results)
    {
        var header = Header(body);
        return QOJson.Encode(new List<object?>
        {
            new JsonMap { ["errCode"] = error, ["ts"] = ServersClock?.Invoke() / 1000 ?? ((JsonMap)header["others"]!)["time"], ["st"] = header["st"] },
            new List<object?>(results),
        });
    }

    public void Dispose()
    {
        _peer.Dispose();
        _server.Dispose();
    }
}
