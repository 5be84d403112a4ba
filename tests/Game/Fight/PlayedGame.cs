using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;
using Engine;
using Microsoft.Data.Sqlite;
using Server;
using Xunit;

/// <summary>The real game with its real content and servers, played without a window by a player who logs in as a guest.</summary>
sealed class PlayedGame : IDisposable
{
    public static readonly string Package =
        Path.Combine(AppContext.BaseDirectory.Replace(Path.Combine("tests", "Game"), Path.Combine("src", "Desktop")), "content");

    /// <summary>Buttons that lead back to the lobby, the surest first.</summary>
    public static readonly string[] WaysHome =
        ["BtnSkip", "BtnClose", "BtnBack", "BtnConfirm", "BtnNo", "BtnCancel", "BtnYes", "BtnYes2", "BtnOk", "BtnTap", "BtnNext", "CloseBtn", "BtnHeadBack",
        "BtnNameBack", "BtnQuit", "PullOutBottomBtn", "TabHome", "Panel", "ConfirmBtn", "ScreenBtn", "ScreenClick", "BtnVisitor", "BtnAgree"];

    readonly ServersElsewhere? _elsewhere;
    readonly bool _veteran;
    readonly Random _chance;
    readonly KeptPort _port = new();
    LocalServers? _servers;

    public LocalServers Servers => _servers!;

    /// <summary>Carries the requests to the game server. If it's null, nothing disturbs them.</summary>
    public FaultyLine? Line { get; }

    public GameRun Run { get; private set; }

    /// <summary>Whether another player uses the same servers. Then this game can neither stop them nor set their clock.</summary>
    public bool HasCompany => _elsewhere != null;

    /// <param name="veteran">Whether the player has everything, and no tutorial.</param>
    /// <param name="seed">For all that the servers leave to chance.</param>
    /// <param name="chance">Used instead of a seed.</param>
    /// <param name="elsewhere">Servers to use instead of own ones.</param>
    public PlayedGame(bool veteran = true, int width = 540, int height = 960, int? seed = null, Random? chance = null, ServersElsewhere? elsewhere = null,
        FaultyLine? line = null)
    {
        (_elsewhere, Line) = (elsewhere, line);
        if (elsewhere != null && line != null) line.ServersClock = () => SteadyClock.Milliseconds;
        Run = new(Package, width: width, height: height);
        _chance = chance ?? (seed is { } known ? new(known) : new());
        _veteran = veteran;
        StartServers();
        Launch();
        Click("BtnAgree");
        Run.Wait(() =>
        {
            if (FakePointer.Find("BtnSkip") != null) Click("BtnSkip");
            return FakePointer.Find("FightBtn") != null;
        }, 20);
        // Until the game has reported the guides that a veteran doesn't need, answers still come. Each one sets the clock, and a test may stop the servers.
        if (Line == null) Run.Wait(() => Reported(App.GuideManager).State != PromiseState.Pending);
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "m_Reported")]
    static extern ref Promise Reported(GuideManager guides);

    void Launch(bool signsIn = true)
    {
        Assets.OpenFolder(Path.Combine(Package, "Android"));
        string gameUrl = _elsewhere?.GameUrl ?? Servers.GameUrl;
        App.GlobalData.UseServers(Line?.To(gameUrl) ?? gameUrl, _elsewhere?.ContentUrl ?? Servers.ContentUrl);
        Scenes.Load("Launcher");
        if (signsIn) Click("BtnVisitor");
    }

    /// <summary>Closes the window and starts the game again some time later.</summary>
    public void Reopen(float secondsLater, bool signsIn = true)
    {
        long closed = Run.Host.UtcMilliseconds;
        Run.Close();
        Run.ExpectNoErrors();
        Run = new(Package, Run.Folder);
        Run.Host.Sleep((closed - Run.Host.UtcMilliseconds) / 1000f + secondsLater);
        Launch(signsIn);
    }

    /// <summary>Changes the player's progress on the server, and starts the game again.</summary>
    /// <param name="progress">The new values as JSON. Others stay.</param>
    public void ComeBack(string progress, bool signsIn = true)
    {
        StopServers();
        var player = Saved();
        Change(player, JsonNode.Parse(progress)!.AsObject());
        Ask("UPDATE player SET state = $state WHERE uid = $uid", ("$state", player.ToJsonString()), ("$uid", Uid));
        StartServers();
        Reopen(10, signsIn);
    }

    /// <summary>Returns what the server has saved of the player.</summary>
    public JsonObject Saved() => JsonNode.Parse((string)Ask("SELECT state FROM player WHERE uid = $uid", ("$uid", Uid))!)!.AsObject();

    static long Uid => App.ModelManager.GetModel<PlatUserModel>().Uid;

    string ServerFolder => _elsewhere?.Folder ?? Path.Combine(Run.Folder, "server");

    object? Ask(string sql, params (string Name, object Value)[] values) => Ask(ServerFolder, sql, values);

    public static object? Ask(string serverFolder, string sql, params (string Name, object Value)[] values)
    {
        using var saved = new SqliteConnection($"Data Source={Path.Combine(serverFolder, "server.db")};Pooling=False");
        saved.Open();
        using var command = saved.CreateCommand();
        command.CommandText = sql;
        foreach (var (name, value) in values) command.Parameters.AddWithValue(name, value);
        return command.ExecuteScalar();
    }

    static void Change(JsonObject old, JsonObject by)
    {
        foreach (var (key, value) in by)
            if (value is JsonObject part && old[key] is JsonObject had) Change(had, part);
            else old[key] = value!.DeepClone();
    }

    /// <summary>Returns when the sound last began, in real seconds since the game's start. 0 if it hasn't been heard.</summary>
    public static float LastHeard(string sound) =>
        ((Dictionary<string, float>)typeof(AudioPlayer).GetField("m_Begun", BindingFlags.NonPublic | BindingFlags.Instance)!.GetValue(App.AudioPlayer)!)
        .GetValueOrDefault(sound);

    public static FightWorld? Fight => WorldRoot.Instance.OrNull()?.FightWorld;

    public void WaitFor(string name, double seconds = 20) => Run.Wait(() => FakePointer.Find(name) != null, seconds);

    /// <summary>The name of a button in reach that leads back to the lobby, the surest first. Null if there is none.</summary>
    public static string? WayHome => WaysHome.FirstOrDefault(way => FakePointer.Find(way) != null);

    /// <summary>Presses again if a request has covered the page meanwhile, because simulated time runs ahead of the servers.</summary>
    public void Click(string name)
    {
        WaitFor(name);
        while (!Press(name) && ComesBack(name)) { }
    }

    /// <summary>Presses once. Returns false if something has covered the object meanwhile.</summary>
    public bool Press(string name)
    {
        FakePointer.Down(name);
        Play(0.1f);
        FakePointer.Up();
        Play(0.1f);
        return !FakePointer.Missed();
    }

    /// <summary>Does the same as <see cref="Click"/> for one of several objects that share a name.</summary>
    public void Tap(SceneObject target) => Tap(FakePointer.PlaceOf(target)!.Value);

    public void Tap(Vector2 place) => Run.Wait(() =>
    {
        FakePointer.Down(place);
        Play(0.1f);
        FakePointer.Up();
        Play(1 / 60f);
        return !FakePointer.Missed();
    });

    /// <summary>Waits while something covers the object. Returns false if the object has gone meanwhile.</summary>
    bool ComesBack(string name)
    {
        Run.Wait(() => FakePointer.Find(name) != null || SceneObject.Find(name) == null, 20);
        return FakePointer.Find(name) != null;
    }

    public void Play(float seconds)
    {
        for (int i = 0; i < seconds * 60; i++) Run.Step();
    }

    /// <summary>Starts a duel and waits until shots can be fired.</summary>
    public FightWorld StartDuel() => Start("FightBtn");

    /// <summary>Starts a duel in which nobody dies. The maximum is raised, too, because healing never leaves more health than that.</summary>
    public FightWorld StartEndlessDuel()
    {
        var fight = StartDuel();
        foreach (long player in (long[])[fight.BattleModel.SelfUserId, fight.BattleModel.EnemyUserId])
        {
            var health = fight.BattleModel.GetPlayer(player)!.elem.health;
            health.cur = health.max = 50_000;
        }
        return fight;
    }

    /// <summary>Starts a round at the shooting range.</summary>
    public FightWorld StartRound() => Start("PvEBtn", "BtnFire");

    FightWorld Start(params string[] buttons)
    {
        foreach (string button in buttons) Click(button);
        Run.Wait(() => Fight?.FightStatus == FightStatus.kFighting, 30);
        return Fight!;
    }

    /// <summary>Gives the opponent a new drone, and returns it once it has come.</summary>
    public BattleTargetView SendRivalDrone(BattleWorldView view)
    {
        var model = view.World;
        var rival = model.GetPlayer(model.EnemyUserId)!;
        var config = model.Config.Need<TblDroneProp>(5000003);
        rival.drones =
        [
            new() { insId = model.AllocInsId(rival.side), droneConfig = config, propConf = model.Config.Need<TblPropertyData>(config.propId), LifeStepEndFrame = model.FrameId },
        ];
        Play(1.5f);
        return view.TargetLayer.FindTargetView(rival.drones[0].elemInsId)!;
    }

    public static bool Walks(BattleTargetView figure) => figure.m_Skeleton!.Player.Current(0)?.Animation.Contains("walk") == true;

    /// <summary>Plays until the figure has walked for a moment. The shot of a drone that is still on its way would stop it.</summary>
    public void AwaitSteps(BattleTargetView figure)
    {
        int steady = 0;
        Run.Wait(() => (steady = Walks(figure) ? steady + 1 : 0) == 20, 20);
    }

    /// <summary>Keeps the finger down and the crosshair on the opponent until the condition is true.</summary>
    public void Shoot(Func<bool> until, double seconds = 60)
    {
        var finger = new AimingFinger();
        Run.Wait(() =>
        {
            Aim(finger);
            return until();
        }, seconds);
        finger.Up();
    }

    /// <summary>Aims at the opponent, if he is seen.</summary>
    public static void Aim(AimingFinger finger)
    {
        if (SceneObject.Find("Opponent") is { } opponent && FakePointer.PlaceOf(opponent) is { } target)
            finger.Follow(target, SceneObject.Find("Crosshair") is { } crosshair ? FakePointer.PlaceOf(crosshair) : null);
    }

    public void StartServers()
    {
        if (!HasCompany) _servers = LocalServers.Start(new ServerOptions
        {
            Port = _port.Number, DataFolder = ServerFolder, ContentFolder = Package, Veterans = _veteran,
            Milliseconds = () => Run.Host.UtcMilliseconds, Random = _chance,
        });
    }

    /// <summary>Removes an asset, as if the installation lacked its file.</summary>
    public static void Lose(string asset)
    {
        var map = (Dictionary<string, string>)typeof(GameResManager)
            .GetField("m_ResMap", BindingFlags.NonPublic | BindingFlags.Instance)!.GetValue(App.GameResManager)!;
        Assert.True(map.Remove(Assets.Root + asset));
    }

    public void StopServers()
    {
        _servers?.Dispose();
        _servers = null;
    }

    public void Dispose()
    {
        StopServers();
        _port.Dispose();
        Run.Dispose();
        Run.ExpectNoErrors();
    }
}

/// <param name="Folder">The folder with the servers' data.</param>
sealed record ServersElsewhere(string GameUrl, string ContentUrl, string Folder);
