namespace Engine;

/// <summary>
/// Random numbers for looks and sounds, which a run with a fixed step repeats. <see cref="QORandom"/> has those that two players' games must share.
/// </summary>
public static class Chance
{
    /// <summary>In [min, max).</summary>
    public static int Range(int min, int max) => UnseededRandom.Range(min, max);

    /// <summary>Both ends included.</summary>
    public static float Range(float min, float max) => UnseededRandom.Range(min, max);

    /// <summary>0 to 1, both included.</summary>
    public static float Value => UnseededRandom.Value;

    public static void Seed(int seed) => UnseededRandom.Source = new Random(seed);
}
