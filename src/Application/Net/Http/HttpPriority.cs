namespace QoCore;

/// <summary>Says what the player notices of a request. It doesn't change the order of requests.</summary>
public enum HttpPriority
{
    /// <summary>The player can't press anything until the answer is there. After three failed tries a box asks whether to try again.</summary>
    High = 1,

    /// <summary>The player notices nothing. After three failed tries the request fails.</summary>
    Low = 2,

    /// <summary>Like <see cref="High"/>, but the player can still press buttons, for example to cancel the search for an opponent.</summary>
    Unmasked = 3,
}
