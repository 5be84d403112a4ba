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

    static IDisposable? Start(CommandLine wishes, string packageFolder)
    {
        try
        {
            return LocalServers.Start(new ServerOptions
            {
                Port = wishes.Port, DataFolder = Path.Combine(wishes.DataFolder, "server"), ContentFolder = packageFolder, Veterans = wishes.Veteran, Developers = wishes.Developer, Log = Log.Info,
            });
        }
        catch (IOException)
        {
            Log.Info($"another game's servers answer on port {wishes.Port}: this one uses them");
            return null;
        }
        catch (Exception e)
        {
            Log.Error("the servers don't start", e);
            return null;
        }
    }

    public void Dispose() => _own?.GetAwaiter().GetResult()?.Dispose();
}
