namespace Engine;

/// <summary>How a movement gets from one key to the next. The programs in content/ write it behind a key.</summary>
public enum Arrival
{
    /// <summary>Starts and ends slowly.</summary>
    Soft,

    /// <summary>Always equally fast.</summary>
    Line,

    /// <summary>Starts slowly, like something that falls.</summary>
    In,

    /// <summary>Ends slowly, like something that was thrown up.</summary>
    Out,

    /// <summary>Goes too far and comes back.</summary>
    Over,

    /// <summary>Stays until the key's time, and is there at once.</summary>
    Jump,
}

static class ArrivalExtensions
{
    /// <summary>Returns which part of the way is behind it after this part of the time, both from 0 to 1.</summary>
    public static float Way(this Arrival arrival, float t) => arrival switch
    {
        Arrival.Line => t,
        Arrival.In => t * t,
        Arrival.Out => t * (2 - t),
        Arrival.Over => 1 + 2.7f * (t - 1) * (t - 1) * (t - 1) + 1.7f * (t - 1) * (t - 1),
        Arrival.Jump => t < 1 ? 0 : 1,
        _ => t * t * (3 - 2 * t),
    };
}
