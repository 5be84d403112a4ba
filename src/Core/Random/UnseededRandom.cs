/// <summary>
/// Random numbers that needn't be the same on every machine. The engine can replace the source, so that a run with a fixed step repeats them.
/// </summary>
public static class UnseededRandom
{
    public static Random Source { get; set; } = Random.Shared;

    /// <summary>In [min, max).</summary>
    public static int Range(int min, int max) => min >= max ? min : Source.Next(min, max);

    /// <summary>Both ends included.</summary>
    public static float Range(float min, float max) => min + (max - min) * Value;

    /// <summary>0 to 1, both included.</summary>
    public static float Value => Source.Next(0, (1 << 24) + 1) / (float)(1 << 24);
}
