namespace Kx.Battle;

/// <summary>Makes seeds for fights that get none from a server.</summary>
public static class FightSeed
{
    /// <summary>
    /// Makes a seed from the moment when the fight began. Its bits are mixed, because the generator draws similar numbers for neighbouring seeds, and
    /// duels in a row would be alike.
    /// </summary>
    public static int Of(long milliseconds)
    {
        ulong x = (ulong)(milliseconds / 1000);
        x = (x ^ (x >> 30)) * 0xbf58476d1ce4e5b9;
        x = (x ^ (x >> 27)) * 0x94d049bb133111eb;
        return (int)((x ^ (x >> 31)) % QORandom.Modulus);
    }
}
