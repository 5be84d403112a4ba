using System.Diagnostics;
using Engine;
using Xunit;

/// <summary>The game without a window, with a data folder of its own. What comes over the network needs real time, so waiting is told in real seconds.</summary>
sealed class GameRun : ILogSink, IDisposable
{
    readonly List<string> _lines = [];

    public string Folder { get; } = Directory.CreateTempSubdirectory("game-").FullName;
    public HeadlessHost Host { get; private set; }
    public List<string> Errors { get; } = [];

    /// <param name="package">The installation; without one the game has no files.</param>
    public GameRun(string? package = null)
    {
        Host = new HeadlessHost(new HostOptions { DataFolder = Path.Combine(Folder, "data"), PackageFolder = package ?? Path.Combine(Folder, "package"), Width = 540, Height = 960 });
        Engine.Log.Written += Hear;
        OpenApp();
        LogUtil.Error("a new run", Folder); // the log drops an error that repeats the one before, even that of another test
        Errors.Clear();
    }

    /// <summary>As if the player closed the game and opened it again.</summary>
    public void Restart()
    {
        var options = Host.Options;
        Host.Dispose();
        Host = new HeadlessHost(options);
        OpenApp();
    }

    void OpenApp()
    {
        _ = App.Instance;
        LogUtil.Sink = this;
        LogUtil.Instance = new LogUtil(); // developers see everything
    }

    public string Log
    {
        get { lock (_lines) return string.Join("\n", _lines); }
    }

    bool ILogSink.EnableLog => true;

    public void Info(string line)
    {
        lock (_lines) _lines.Add(line);
    }

    public void Warning(string line) => Info(line);

    public void Error(string line)
    {
        Info("ERROR " + line);
        Errors.Add(line);
    }

    public void Collect(string message, string stack, string type) { }

    public void Wait(Func<bool> done, double seconds = 10)
    {
        for (var clock = Stopwatch.StartNew(); !done(); Thread.Sleep(1))
        {
            if (clock.Elapsed.TotalSeconds > seconds) Assert.Fail("it never came; the log says:\n" + Log);
            Host.Step();
        }
    }

    /// <summary>What the engine says by itself, such as exceptions in hooks.</summary>
    void Hear(LogLevel level, string line)
    {
        if (level >= LogLevel.Error) Error(line);
    }

    public void Dispose()
    {
        Engine.Log.Written -= Hear;
        LogUtil.Instance = null;
        Host.Dispose();
        Directory.Delete(Folder, recursive: true);
    }
}
