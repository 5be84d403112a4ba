using Raylib_cs;

namespace Engine;

/// <summary>A host without window and sound. Its time and its wall clock go on only when a test advances them.</summary>
public sealed partial class HeadlessHost : Host
{
    /// <summary>The wall clock's start. It is always the same, so that a run can be repeated exactly.</summary>
    static readonly long s_start = new DateTimeOffset(2026, 1, 1, 12, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds();

    double _elapsed;

    int _width, _height;

    public HeadlessHost(HostOptions? options = null) : base(options ?? new HostOptions { Width = 540, Height = 960 })
    {
        Resize(Options.Width, Options.Height);
        Chance.Seed(1);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);   // otherwise raylib reports every sound file that it reads
    }

    public override bool HasWindow => false;
    public override int ScreenWidth => _width;
    public override int ScreenHeight => _height;
    public override long UtcMilliseconds => s_start + (long)(_elapsed * 1000);

    public void Resize(int width, int height) => (_width, _height) = (width, height);

    /// <summary>Runs one frame of this length, with the fixed steps that are due in it.</summary>
    public void Step(float seconds = 1 / 60f)
    {
        _elapsed += seconds;
        RunFrame(seconds);
    }

    /// <summary>Lets time pass without frames, as when the computer sleeps.</summary>
    public void Sleep(float seconds) => _elapsed += seconds;

    /// <summary>Runs frames until the condition is true. Returns false if it still isn't after that many seconds.</summary>
    public bool StepUntil(Func<bool> condition, float maxSeconds = 10)
    {
        for (double end = _elapsed + maxSeconds; !condition(); Step())
            if (_elapsed >= end) return false;
        return true;
    }
}
