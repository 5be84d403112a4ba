namespace Engine;

/// <summary>A movement that plays or is queued.</summary>
public sealed class TrackEntry
{
    public required string Animation { get; init; }
    public required int Track { get; init; }
    public bool Loop { get; set; }

    /// <summary>
    /// How many seconds the movement before takes to blend into this one. This can still be changed right after <see cref="SkeletonPlayer.Play"/>.
    /// </summary>
    public float MixSeconds { get; set; } = 0.1f;
    public float Speed { get; set; } = 1;

    /// <summary>Seconds since the movement began, over all its loops.</summary>
    public float Time { get; set; }
    public float Length => Movement.Length;

    internal Movement Movement { get; init; } = null!;

    /// <summary>The seconds between the end of the movement before and the start of this one.</summary>
    internal float Delay { get; set; }

    /// <summary>
    /// For a queued movement: the <see cref="Time"/> at which the movement before ends. The delay is counted from there. Null until the movement
    /// before plays.
    /// </summary>
    internal float? Room { get; set; }

    internal float Mixed { get; set; }

    /// <summary>The movement that this one replaces, while they are blended.</summary>
    internal TrackEntry? From { get; set; }

    internal float TimeInLoop => Loop && Length > 0 ? Time % Length : MathF.Min(Time, Length);
}
