namespace Kx.Battle;

/// <summary>Turns a world into one number, so that two devices can compare their worlds. The order of the values counts.</summary>
public struct StateHash()
{
    const ulong Prime = 1099511628211;

    public ulong Value { get; private set; } = 14695981039346656037;

    public void Add(int value) => Value = (Value ^ (uint)value) * Prime;

    /// <summary>Adds the exact bits, because numbers that look the same can still differ.</summary>
    public void Add(float value) => Add(BitConverter.SingleToInt32Bits(value));

    public void Add(bool value) => Add(value ? 1 : 0);

    public void Add(System.Numerics.Vector3 value)
    {
        Add(value.X);
        Add(value.Y);
        Add(value.Z);
    }
}
