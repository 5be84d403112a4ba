using System.Net;
using System.Net.Sockets;
using Engine;
using Server;

/// <summary>The game, fight and content server in the game's own process, or other ones that the player asked for.</summary>
sealed class Servers : IDisposable
{
    /// <summary>Its type isn't LocalServers, because naming that class here would load the web server's code on the main thread.</summary>
    readonly Task<IDisposable?>? _own;
    readonly CancellationTokenSource _end = new();
    volatile string _problem = "", _news = "";

    /// <summary>The servers start while the window opens. A request that comes before they listen is sent again.</summary>
    public Servers(CommandLine wishes, string packageFolder)
    {
        int port = wishes.Port > 0 ? wishes.Port : FreePort();
        Address = wishes.Server.Length > 0 ? wishes.Server.TrimEnd('/') : $"http://127.0.0.1:{port}";
        if (wishes.Server.Length == 0) _own = Task.Run(() => Start(wishes, port, packageFolder));
    }

    string Address { get; }

    public string GameUrl => $"{Address}/game";
    public string ContentUrl => $"{Address}/content";

    /// <summary>
    /// A message for the player; empty when all is well. News is returned only once. The reason why no server answers is returned each time.
    /// </summary>
    public string TakeNotice() => _problem.Length > 0 ? _problem : Interlocked.Exchange(ref _news, "");

    /// <summary>
    /// Without --port the game must have its own servers, with the player's own progress, even if another game starts at the same moment.
    /// </summary>
    static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    /// <summary>
    /// If another game's servers have the port, this game uses them. After any other problem the servers try again, until they run or the game ends.
    /// </summary>
    IDisposable? Start(CommandLine wishes, int port, string packageFolder)
    {
        do
        {
            try
            {
                var servers = LocalServers.Start(new ServerOptions
                {
                    Port = port, DataFolder = Path.Combine(wishes.DataFolder, "server"), ContentFolder = packageFolder,
                    Veterans = wishes.Veteran, Developers = wishes.Developer, Log = Log.Info,
                });
                (_news, _problem) = (servers.Notice, "");
                return servers;
            }
            catch (IOException) when (wishes.Port > 0 && SomebodyAnswers())
            {
                Log.Info($"another game's servers answer on port {port}: this one uses them");
                _ = WatchOthers();
                return null;
            }
            catch (Exception e)
            {
                string problem = Problem.LacksFiles(e) ? Problem.Explain(e) : $"The game's own server doesn't start: {e.Message}";
                if (problem != _problem) Log.Error("the servers don't start", e);
                _problem = problem;
                if (e.GetBaseException() is DllNotFoundException) return null;   // the runtime wouldn't look for it again
            }
        } while (!_end.Token.WaitHandle.WaitOne(500));
        return null;
    }

    bool SomebodyAnswers()
    {
        using var client = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { Timeout = TimeSpan.FromSeconds(2) };
        try { return client.Send(new(HttpMethod.Post, GameUrl)).StatusCode == HttpStatusCode.BadRequest; }   // only a game server answers like this
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException) { return false; }
    }

    /// <summary>The other game's servers end with that game. Then the player must read why no server answers.</summary>
    async Task WatchOthers()
    {
        while (!_end.IsCancellationRequested)
        {
            _problem = SomebodyAnswers() ? "" : "The game that you joined was closed, and its server with it.";
            await Task.Delay(1000);
        }
    }

    public void Dispose()
    {
        _end.Cancel();
        _own?.GetAwaiter().GetResult()?.Dispose();
        _end.Dispose();
    }
}
