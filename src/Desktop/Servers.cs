using System.Net;
using System.Net.Sockets;
using Engine;
using Server;

/// <summary>Game, fight and content server in the game's own process, or those that were asked for.</summary>
sealed class Servers : IDisposable
{
    /// <summary>Not typed as LocalServers: naming that class here would load the web server's code, which is the other thread's work.</summary>
    readonly Task<IDisposable?>? _own;
    readonly CancellationTokenSource _end = new();
    volatile string _problem = "", _news = "";

    /// <summary>They start beside the window; whoever asks them before they listen asks again.</summary>
    public Servers(CommandLine wishes, string packageFolder)
    {
        int port = wishes.Port > 0 ? wishes.Port : FreePort();
        Address = wishes.Server.Length > 0 ? wishes.Server.TrimEnd('/') : $"http://127.0.0.1:{port}";
        if (wishes.Server.Length == 0) _own = Task.Run(() => Start(wishes, port, packageFolder));
    }

    string Address { get; }

    public string GameUrl => $"{Address}/game";
    public string ContentUrl => $"{Address}/content";

    /// <summary>For the player; empty when all is well. News are told once, but why nothing answers is told until something does.</summary>
    public string TakeNotice() => _problem.Length > 0 ? _problem : Interlocked.Exchange(ref _news, "");

    /// <summary>Who named no port wants his own progress, not another game's servers, also when both start at once.</summary>
    static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    /// <summary>Another game's servers may have the port already. Whatever else is in the way may go, so it is tried until the game ends.</summary>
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
                string problem = $"The game's own server doesn't start: {e.Message}";
                if (problem != _problem) Log.Error("the servers don't start", e);
                _problem = problem;
            }
        } while (!_end.Token.WaitHandle.WaitOne(500));
        return null;
    }

    bool SomebodyAnswers()
    {
        using var client = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { Timeout = TimeSpan.FromSeconds(2) };
        try { return client.Send(new(HttpMethod.Post, GameUrl)).StatusCode == HttpStatusCode.BadRequest; }   // a game server, and not just anybody
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException) { return false; }
    }

    /// <summary>They go with the game that brought them, and the player shall read why nobody answers.</summary>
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
