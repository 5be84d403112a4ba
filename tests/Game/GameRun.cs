using System.Diagnostics;
using Engine;
using Xunit;

/// <summary>
/// The game without a window, with a data folder of its own. What comes over the network needs real time, so waiting is told in real
/// seconds.
/// </summary>
sealed class GameRun : ILogSink, IDisposable
{
    /// <summary>Servers may take their time, and only a failure waits for it.</summary>
    const int Patience = 4;

    /// <summary>Whoever plays for hours would have more of them than of all else.</summary>
    const int LinesKept = 20_000;

    readonly List<string> _lines = [];

    /// <summary>For who plays against another process, which has its own pace.</summary>
    public static Action? AfterStep { get; set; }

    public string Folder { get; }
    public HeadlessHost Host { get; }
    public List<string> Errors { get; } = [];

    /// <param name="package">The installation; without one the game has no files.</param>
    /// <param name="folder">Of a run that was closed and now goes on.</param>
    public GameRun(string? package = null, string? folder = null, int width = 540, int height = 960)
    {
        Folder = folder ?? Directory.CreateTempSubdirectory("game-").FullName;
        Host = new HeadlessHost(new HostOptions
        {
            DataFolder = Path.Combine(Folder, "data"), PackageFolder = package ?? Path.Combine(Folder, "package"), Width = width,
            Height = height,
        });
        Engine.Log.Written += Hear;
        _ = App.Instance;
        LogUtil.Sink = this;
        LogUtil.Instance = new LogUtil(); // developers see everything
        LogUtil.Error("a new run", Folder); // the log drops an error that repeats the one before, even that of another test
        Errors.Clear();
    }

    public string Log
    {
        get { lock (_lines) return string.Join("\n", _lines); }
    }

    bool ILogSink.EnableLog => true;

    public void Info(string line)
    {
        lock (_lines)
        {
            if (_lines.Count == LinesKept) _lines.RemoveRange(0, LinesKept / 2);
            _lines.Add(line);
        }
    }

    /// <summary>A text that the game's own language lacks is an error, because players would read its key.</summary>
    public void Warning(string line)
    {
        if (line.StartsWith("can not find lang key", StringComparison.Ordinal) && App.LocalizeManager.Locate == App.Locate) Error(line);
        else Info(line);
    }

    public void Error(string line)
    {
        Info("ERROR " + line);
        Errors.Add(line);
    }

    public void Collect(string message, string stack, string type) { }

    public void Step()
    {
        Host.Step();
        AfterStep?.Invoke();
    }

    /// <summary>On a machine that gives the process little of its time, the seconds last longer.</summary>
    public void Wait(Func<bool> done, double seconds = 10)
    {
        var clock = Stopwatch.StartNew();
        var (own, limit) = (Environment.CpuUsage.TotalTime, TimeSpan.FromSeconds(seconds));
        for (int frames = 0; !done(); frames++, Thread.Sleep(1))
        {
            if (clock.Elapsed > limit * Patience && Environment.CpuUsage.TotalTime - own > limit / Patience) Assert.Fail($"it never came in {frames} frames; the log says:\n{Log}");
            Step();
        }
    }

    /// <summary>
    /// What the engine says by itself, such as exceptions in hooks. It warns of names that don't exist: a state, a trigger, a picture. The game goes on
    /// then and players' reports don't tell it, but something that was meant for the player is missing.
    /// </summary>
    void Hear(LogLevel level, string line)
    {
        if (level >= LogLevel.Warning) Error(line);
    }

    /// <summary>Whoever provokes errors on purpose clears them.</summary>
    public void ExpectNoErrors() => Assert.True(Errors.Count == 0, string.Join('\n', Errors));

    /// <summary>Ends the game; what it has saved stays.</summary>
    public void Close()
    {
        Host.Dispose();
        Engine.Log.Written -= Hear;
        LogUtil.Instance = null;
        Bundle.UnloadAll(withObjects: false);   // hundreds of open files a run
    }

    public void Dispose()
    {
        Close();
        Directory.Delete(Folder, recursive: true);
    }
}
