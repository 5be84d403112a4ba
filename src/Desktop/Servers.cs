using Engine;
using Server;

/// <summary>Game, fight and content server in the game's own process, or those that were asked for.</summary>
sealed class Servers : IDisposable
{
    /// <summary>Told no more exactly, since the web server's code takes a while to load: that is the other thread's work.</summary>
    readonly Task<IDisposable?>? _own;

    /// <summary>They start beside the window; whoever asks them before they listen asks again.</summary>
    public Servers(CommandLine wishes, string packageFolder)
    {
        Address = wishes.Server.Length > 0 ? wishes.Server.TrimEnd('/') : $"http://127.0.0.1:{wishes.Port}";
        if (wishes.Server.Length == 0) _own = Task.Run(() => Start(wishes, packageFolder));
    }

    string Address { get; }

    public string GameUrl => $"{Address}/game";
    public string ContentUrl => $"{Address}/content";

    /// <summary>Another game's servers may have the port already. When something else holds it, that is over soon.</summary>
    IDisposable? Start(CommandLine wishes, string packageFolder)
    {
        for (int tries = 1; ; tries++)
        {
            try
            {
                return LocalServers.Start(new ServerOptions
                {
                    Port = wishes.Port, DataFolder = Path.Combine(wishes.DataFolder, "server"), ContentFolder = packageFolder,
                    Veterans = wishes.Veteran, Developers = wishes.Developer, Log = Log.Info,
                });
            }
            catch (IOException) when (SomebodyAnswers())
            {
                Log.Info($"another game's servers answer on port {wishes.Port}: this one uses them");
                return null;
            }
            catch (IOException) when (tries < 10) { Thread.Sleep(500); }
            catch (Exception e)
            {
                Log.Error("the servers don't start", e);
                return null;
            }
        }
    }

    bool SomebodyAnswers()
    {
        using var client = new HttpClient { Timeout = TimeSpan.FromSeconds(2) };
        try { return client.Send(new(HttpMethod.Get, ContentUrl)).StatusCode > 0; }
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException) { return false; }
    }

    public void Dispose() => _own?.GetAwaiter().GetResult()?.Dispose();
}
