namespace Engine;

/// <summary>The frame's clocks. Seconds. Everything but the real clock stands still at scale 0 and slows down with the scale.</summary>
public static partial class Time
{
    /// <summary>The length of a fixed step and of a logic frame.</summary>
    public const float FixedDelta = 0.05f;

    /// <summary>Game time, constant within a frame. Inside a fixed step it is the step's own time.</summary>
    public static float Now { get; internal set; }

    /// <summary>Length of the last frame in game time; inside a fixed step <see cref="FixedDelta"/>.</summary>
    public static float Delta { get; internal set; }

    public static float RealNow { get; internal set; }

    public static float RealDelta { get; internal set; }

    public static int Frame { get; internal set; }

    public static float Scale { get; set; } = 1;

    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>Wall clock, milliseconds since 1970 in UTC.</summary>
    public static long UtcMilliseconds => Host.Current.UtcMilliseconds;
}
