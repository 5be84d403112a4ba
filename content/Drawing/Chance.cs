namespace Drawing;

/// Numbers by chance, for what is scattered over a picture. The same seed always gives the same numbers, on every machine
/// and with every .NET, so that a picture never changes by itself. They come from a Mersenne Twister.
public sealed class Chance
{
    const int Size = 624;

    readonly uint[] _state = new uint[Size];
    int _next = Size;

    public Chance(int seed)
    {
        _state[0] = 19650218;
        for (var i = 1; i < Size; i++)
            _state[i] = 1812433253 * Mixed(i) + (uint)i;
        for (var i = 1; i <= Size; i++)
            Set(i, (uint)seed, 1664525);
        for (var i = 2; i <= Size; i++)
            Set(i, (uint)-(i < Size ? i : 1), 1566083941);
        _state[0] = 0x80000000;

        uint Mixed(int i) => _state[i - 1] ^ _state[i - 1] >> 30;

        void Set(int i, uint more, uint factor)
        {
            if (i == Size)
                (_state[0], i) = (_state[Size - 1], 1);
            _state[i] = (_state[i] ^ Mixed(i) * factor) + more;
        }
    }

    /// A number between these two.
    public double Between(double least, double most) =>
        least + (most - least) * ((Bits(27) * 67108864.0 + Bits(26)) / 9007199254740992);

    /// A whole number, `least` and `most` included.
    public int Whole(int least, int most)
    {
        var count = (uint)(most - least + 1);
        var bits = 32 - System.Numerics.BitOperations.LeadingZeroCount(count);
        uint number;
        do
            number = Bits(bits);
        while (number >= count);
        return least + (int)number;
    }

    /// Whether something happens that happens so often: 0 is never, 1 always.
    public bool Says(double often) => Between(0, 1) < often;

    public T Of<T>(params IReadOnlyList<T> choices) => choices[Whole(0, choices.Count - 1)];

    uint Bits(int count)
    {
        if (_next == Size)
            Turn();
        var bits = _state[_next++];
        bits ^= bits >> 11;
        bits ^= bits << 7 & 0x9D2C5680;
        bits ^= bits << 15 & 0xEFC60000;
        bits ^= bits >> 18;
        return bits >> 32 - count;
    }

    void Turn()
    {
        for (var i = 0; i < Size; i++)
        {
            var pair = _state[i] & 0x80000000 | _state[(i + 1) % Size] & 0x7FFFFFFF;
            _state[i] = _state[(i + 397) % Size] ^ pair >> 1 ^ (pair % 2 == 0 ? 0 : 0x9908B0DF);
        }
        _next = 0;
    }
}
