using System.Diagnostics;
using Engine;
using Xunit;

/// <summary>
/// The game without a window, with a data folder of its own. <see cref="Wait"/> counts real seconds, because answers from the network need real time.
/// </summary>
sealed class GameRun : ILogSink, IDisposable
{
    /// <summary><see cref="Wait"/> multiplies its seconds by this before it fails, because servers may be slow.</summary>
    const int Patience = 4;

    /// <summary>The most log lines that are kept, because those of a long run would fill the memory.</summary>
    const int LinesKept = 20_000;

    readonly List<string> _lines = [];

    /// <summary>Called after each step, to keep pace with another process.</summary>
    public static Action? AfterStep { get; set; }

    public string Folder { get; }
    public HeadlessHost Host { get; }
    public List<string> Errors { get; } = [];

    /// <param name="package">The installed game. Without it there are no files.</param>
    /// <param name="folder">The folder of a run that was closed and now goes on.</param>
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
        LogUtil.Instance = new LogUtil(); // logs information and warnings, too
        LogUtil.Error("a new run", Folder); // or the log would drop the first error if the last test ended with the same one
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

    public void Step(float seconds = 1 / 60f)
    {
        Host.Step(seconds);
        AfterStep?.Invoke();
    }

    /// <summary>
    /// Plays until `done` is true. Fails after <see cref="Patience"/> times these seconds, or even later if a busy machine gives the process little
    /// computing time.
    /// </summary>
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
    /// Counts the engine's warnings as errors. It warns of names that don't exist, such as a state, a trigger or a picture. The game goes on then,
    /// but players miss something that was made for them.
    /// </summary>
    void Hear(LogLevel level, string line)
    {
        if (level >= LogLevel.Warning) Error(line);
    }

    /// <summary>Tests that cause errors on purpose must clear them first.</summary>
    public void ExpectNoErrors() => Assert.True(Errors.Count == 0, string.Join('\n', Errors));

    /// <summary>Ends the game, but keeps what it has saved.</summary>
    public void Close()
    {
        Host.Dispose();
        Engine.Log.Written -= Hear;
        LogUtil.Instance = null;
        Bundle.UnloadAll(withObjects: false);   // or each run would leave hundreds of files open
    }

    public void Dispose()
    {
        Close();
        Directory.Delete(Folder, recursive: true);
    }
}
