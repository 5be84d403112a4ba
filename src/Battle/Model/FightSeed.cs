namespace Kx.Battle;

/// <summary>Seeds of fights that no server gives one to.</summary>
public static class FightSeed
{
    /// <summary>
    /// From the moment when the fight began. Its bits are mixed first: the generator's numbers for neighbouring seeds are close to each other,
    /// so that duels one after the other would go alike.
    /// </summary>
    public static int Of(long milliseconds)
    {
        ulong x = (ulong)(milliseconds / 1000);
        x = (x ^ (x >> 30)) * 0xbf58476d1ce4e5b9;
        x = (x ^ (x >> 27)) * 0x94d049bb133111eb;
        return (int)((x ^ (x >> 31)) % QORandom.Modulus);
    }
}
