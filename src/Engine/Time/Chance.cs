namespace Engine;

/// <summary>Random draws for looks and sounds; the fight has its own seeded ones. A run with a fixed step repeats them.</summary>
public static class Chance
{
    static Random s_random = new();

    /// <summary>From min up to, but without, max.</summary>
    public static int Range(int min, int max) => min >= max ? min : s_random.Next(min, max);

    /// <summary>Both ends included.</summary>
    public static float Range(float min, float max) => min + (max - min) * Value;

    /// <summary>0 to 1, both included.</summary>
    public static float Value => s_random.Next(0, (1 << 24) + 1) / (float)(1 << 24);

    public static void Seed(int seed) => s_random = new Random(seed);
}
