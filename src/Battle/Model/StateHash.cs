namespace Kx.Battle;

/// <summary>Boils a world down to one number, so that two machines can compare theirs. The order of what is added counts.</summary>
public struct StateHash()
{
    const ulong Prime = 1099511628211;

    public ulong Value { get; private set; } = 14695981039346656037;

    public void Add(int value) => Value = (Value ^ (uint)value) * Prime;

    /// <summary>Bit for bit: that two numbers look alike isn't enough.</summary>
    public void Add(float value) => Add(BitConverter.SingleToInt32Bits(value));

    public void Add(bool value) => Add(value ? 1 : 0);

    public void Add(System.Numerics.Vector3 value)
    {
        Add(value.X);
        Add(value.Y);
        Add(value.Z);
    }
}
