using Server;
using Xunit;

/// <summary>A player who is logged in at a game server of his own.</summary>
sealed class SignedIn : IDisposable
{
    readonly LocalServers _servers;

    public GameRun Game { get; } = new();

    /// <param name="veteran">Whether the player has money and everything unlocked.</param>
    public SignedIn(bool veteran)
    {
        _servers = LocalServers.Start(new ServerOptions { Veterans = veteran, Developers = true, Random = new Random(1), Log = line => Game.Info("SERVER " + line) });
        App.GlobalData.Init("test", new JsonMap { ["test"] = new JsonMap { ["HttpUrl"] = _servers.GameUrl } });
        App.SettingManager.AgreePrivacy = true;
        App.GameConfigManager.Tables = ConfigTables.FromFolder(Path.Combine(AppContext.BaseDirectory, "ServerTables"));
        _ = App.GameDataManager;
        Do(App.GameHttpManager.LoginGetUid());
        Do(App.GameHttpManager.Login());
    }

    /// <summary>Waits for the answer to a request. Returns "yes", or the reason why it was refused.</summary>
    public string Ask(Promise request)
    {
        string? outcome = null;
        request.Then(() => outcome = "yes", e => outcome = e.Message);
        Game.Wait(() => outcome != null);
        return outcome!;
    }

    public string Ask<T>(Promise<T> request) => Ask(request.Then(_ => { }));

    public void Do(Promise request) => Assert.Equal("yes", Ask(request));

    public void Do<T>(Promise<T> request) => Assert.Equal("yes", Ask(request));

    /// <summary>Fires an event and waits for another one that answers it. Returns the answer's first argument.</summary>
    public object? Fire(string answer, string name, params object?[] args)
    {
        object?[]? heard = null;
        void Hear(object?[] told) => heard ??= told;
        App.EventManager.Add(answer, Hear);
        App.EventManager.Fire(name, args);
        Game.Wait(() => heard != null);
        App.EventManager.Remove(answer, Hear);
        return heard!.FirstOrDefault();
    }

    public void Dispose()
    {
        _servers.Dispose();
        Game.Dispose();
    }
}
