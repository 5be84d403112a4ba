namespace QoCore;

/// <summary>Never reorders requests; says what the player sees of them.</summary>
public enum HttpPriority
{
    /// <summary>The screen is masked meanwhile; after three failed tries a box asks whether to go on.</summary>
    High = 1,

    /// <summary>Nothing is shown; three failed tries are a failure.</summary>
    Low = 2,

    /// <summary>As high, but the screen stays free: the player looks for others to fight, and may change his mind.</summary>
    Unmasked = 3,
}
