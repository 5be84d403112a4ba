namespace Engine;

/// <summary>One playing (or queued) movement.</summary>
public sealed class TrackEntry
{
    public required string Animation { get; init; }
    public required int Track { get; init; }
    public bool Loop { get; set; }

    /// <summary>How long the movement before goes over into this one. May still be changed right after playing.</summary>
    public float MixSeconds { get; set; } = 0.1f;
    public float Speed { get; set; } = 1;

    /// <summary>Seconds since it began, all loops together.</summary>
    public float Time { get; set; }
    public float Length { get; init; }

    internal Movement Movement { get; init; } = null!;

    /// <summary>A queued one begins so long after the one before it has come to an end.</summary>
    internal float Delay { get; set; }

    /// <summary>At this time of the one before it there is room for it; known once that one plays.</summary>
    internal float? Room { get; set; }

    internal float Mixed { get; set; }

    /// <summary>What it replaces, as long as that still shows.</summary>
    internal TrackEntry? From { get; set; }

    internal float TimeInLoop => Loop && Length > 0 ? Time % Length : MathF.Min(Time, Length);
}
