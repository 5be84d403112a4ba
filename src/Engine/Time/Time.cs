namespace Engine;

/// <summary>The clocks of the frame, in seconds. All except the real-time ones follow <see cref="Scale"/>, and stand still while it is 0.</summary>
public static partial class Time
{
    /// <summary>The length of a fixed step and of a logic frame.</summary>
    public const float FixedDelta = 0.05f;

    /// <summary>
    /// After this many seconds, looping animations subtract their finished loops from their time. Otherwise rounding errors would grow, and in a
    /// lobby that is left open for days everything would race or stand still.
    /// </summary>
    internal const float LongRun = 3600;

    static double s_game, s_real;
    static long s_steps;

    /// <summary>Game time, constant within a frame. Inside a fixed step it is the step's own time.</summary>
    public static float Now => (float)Exact;

    /// <summary>
    /// <see cref="Now"/> before it is rounded. Movements use this, because after a day of running the rounded time advances in uneven steps.
    /// </summary>
    internal static double Exact { get; private set; }

    internal static double ExactReal => s_real;

    /// <summary>The length of the last frame in game time. Inside a fixed step it is <see cref="FixedDelta"/>.</summary>
    public static float Delta { get; internal set; }

    public static float RealNow { get; internal set; }

    public static float RealDelta { get; internal set; }

    public static int Frame { get; internal set; }

    public static float Scale { get; set; } = 1;

    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>
    /// The seconds that a frame takes to make, without waiting. The shortest of the last frames counts, because it shows what the machine can do. 0
    /// while this isn't known, and without a window.
    /// </summary>
    public static float Work { get; internal set; }

    /// <summary>Wall clock, milliseconds since 1970 in UTC.</summary>
    public static long UtcMilliseconds => Host.Current.UtcMilliseconds;

    internal static void BeginFrame(double realSeconds, bool paused)
    {
        double game = paused ? 0 : realSeconds * Scale;
        s_real += realSeconds;
        s_game += game;
        Frame++;
        RealNow = (float)s_real;
        RealDelta = (float)realSeconds;
        Exact = s_game;
        Delta = (float)game;
    }

    /// <summary>
    /// Sets the clocks to the next fixed step that is due in this frame. If none is due, sets them back to the frame's time and returns false.
    /// </summary>
    internal static bool NextFixedStep(float frameDelta)
    {
        const double step = 0.05, rounding = 1e-6;
        bool due = (s_steps + 1) * step <= s_game + rounding;
        if (due) s_steps++;
        Exact = due ? s_steps * step : s_game;
        Delta = due ? FixedDelta : frameDelta;
        return due;
    }

    internal static void Reset()
    {
        s_game = s_real = 0;
        s_steps = 0;
        Exact = Delta = RealNow = RealDelta = 0;
        Frame = 0;
        Scale = 1;
        TargetFrameRate = 60;
        Work = 0;
    }
}
