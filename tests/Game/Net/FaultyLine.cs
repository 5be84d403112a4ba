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
    readonly HttpClient _server = new();
    readonly FakePeer _peer;
    readonly Lock _gate = new();
    readonly List<(string Method, Fault Fault, float Late, int Times)> _orders = [];
    readonly List<string> _heard = [];
    string _target = "";

    public FaultyLine() => _peer = FakePeer.Http(Carry);

    /// <summary>Decides about the requests for which <see cref="Spoil"/> says nothing: the fault, and by how many seconds the answer is late.</summary>
    public Func<string, (Fault Fault, float Late)>? Otherwise { get; set; }

    /// <summary>Returns the address at which the game reaches this server through the line.</summary>
    public string To(string gameUrl)
    {
        _target = new Uri(gameUrl).GetLeftPart(UriPartial.Authority);
        return $"http://127.0.0.1:{_peer.Port}{new Uri(gameUrl).AbsolutePath}";
    }

    /// <summary>Spoils the next requests for this server method. The game itself sends a request up to three times before it asks the player.</summary>
    /// <param name="late">Seconds by which the answer is late.</param>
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

    string? Carry(string target, string body)
    {
        string method = target.Split("medhod=")[1].Split('&')[0];
        var (fault, late) = Next(method);
        if (Host.Current is not { } game) return null;   // the game has been closed
        long due = game.UtcMilliseconds + (long)(late * 1000);
        string? answer = fault switch
        {
            Fault.NeverArrives => null,
            Fault.Refused => Refusal(body, 0, method, Codes.NotAllowed),
            Fault.DiskFull => Refusal(body, 0, method, Codes.DiskFull),
            Fault.ServerError => Refusal(body, Codes.InternalError),
            _ => Ask(target, body),
        };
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
        catch (HttpRequestException) { return null; }   // the test has stopped the servers
    }

    static string Refusal(string body, int error, string? method = null, int code = 0)
    {
        var header = (JsonMap)((List<object?>)QOJson.Decode(body)!)[0]!;
        return QOJson.Encode(new List<object?>
        {
            new JsonMap { ["errCode"] = error, ["ts"] = ((JsonMap)header["others"]!)["time"], ["st"] = header["st"] },
            method == null ? new List<object?>() : new List<object?> { new JsonMap { ["method"] = method, ["retCode"] = code } },
        });
    }

    public void Dispose()
    {
        _peer.Dispose();
        _server.Dispose();
    }
}
