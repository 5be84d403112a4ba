namespace Engine;

/// <summary>Random draws for looks and sounds; the fight has its own seeded ones. A run with a fixed step repeats them.</summary>
public static class Chance
{
    /// <summary>From min up to, but without, max.</summary>
    public static int Range(int min, int max) => UnseededRandom.Range(min, max);

    /// <summary>Both ends included.</summary>
    public static float Range(float min, float max) => UnseededRandom.Range(min, max);

    /// <summary>0 to 1, both included.</summary>
    public static float Value => UnseededRandom.Value;

    public static void Seed(int seed) => UnseededRandom.Source = new Random(seed);
}
