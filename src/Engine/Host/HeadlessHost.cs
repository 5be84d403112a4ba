using Raylib_cs;

namespace Engine;

/// <summary>No window, no sound; time goes on by hand, and so does the wall clock.</summary>
public sealed partial class HeadlessHost : Host
{
    /// <summary>A date that never changes, so that a run can be repeated exactly.</summary>
    static readonly long s_start = new DateTimeOffset(2026, 1, 1, 12, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds();

    double _elapsed;

    int _width, _height;

    public HeadlessHost(HostOptions? options = null) : base(options ?? new HostOptions { Width = 540, Height = 960 })
    {
        Resize(Options.Width, Options.Height);
        Chance.Seed(1);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);   // it reads sounds, and says so each time
    }

    public override bool HasWindow => false;
    public override int ScreenWidth => _width;
    public override int ScreenHeight => _height;
    public override long UtcMilliseconds => s_start + (long)(_elapsed * 1000);

    /// <summary>As if the player had drawn the window larger or smaller.</summary>
    public void Resize(int width, int height) => (_width, _height) = (width, height);

    /// <summary>One frame of this length, with the fixed steps that fall into it.</summary>
    public void Step(float seconds = 1 / 60f)
    {
        _elapsed += seconds;
        RunFrame(seconds);
    }

    /// <summary>Time in which the game doesn't run, as while its window is minimised.</summary>
    public void Sleep(float seconds) => _elapsed += seconds;

    /// <summary>Steps frames until it is true; false after that many game seconds.</summary>
    public bool StepUntil(Func<bool> condition, float maxSeconds = 10)
    {
        for (double end = _elapsed + maxSeconds; !condition(); Step())
            if (_elapsed >= end) return false;
        return true;
    }
}
