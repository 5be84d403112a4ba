namespace QoCore;

/// <summary>
/// The random numbers of a fight. Both players' games and a replay must draw the same numbers in the same order, so each operation is rounded to
/// single precision by itself. The other part of the class has helpers without a seed.
/// </summary>
public partial class QORandom : HashObject
{
    /// <summary>
    /// Different seeds below this limit give different random numbers. They repeat after 23940 numbers at the latest, but with a few seeds much earlier,
    /// and with one seed all are the same. So never draw until a certain number comes.
    /// </summary>
    public const int Modulus = 1026589;

    float _a, _b, _m, _x;
    int _seed;

    public int Seed => _seed;

    /// <summary>Two generators with the same state draw the same numbers from here on.</summary>
    public float State => _x;

    /// <summary>Called with the new state after each random number, to find out where two fights begin to differ.</summary>
    public Action<float>? Drawn { get; set; }

    public void Init(int seed)
    {
        _seed = seed;
        Drawn = null;
        _a = 10;
        _b = 7;
        _m = Modulus;
        // A negative seed must become positive, because a negative state would give numbers below the minimum.
        _x = seed >= 0 ? seed : seed % Modulus + Modulus;
    }

    /// <summary>In [min, max).</summary>
    public float NextFloat(float min, float max)
    {
        Step();
        float r = (float)(_x / _m);
        float part = (float)((float)(max - min) * r);
        return (float)(min + part);
    }

    /// <summary>In [min, max).</summary>
    public int NextInt(int min, int max) => (int)MathF.Floor(NextFloat((float)min, (float)max));

    /// <summary>Picks an element at random by its weight and leaves the enumerator on it. Returns false when all weights are 0.</summary>
    public bool NextDistribute<K>(ref IEnumerator<K> en, Func<K, int> fnWeight)
    {
        int total = TotalWeight(en, fnWeight);
        return total > 0 && StopAt(en, fnWeight, (int)MathF.Floor((float)(NextFloat(0, 1) * total)));
    }

    void Step()
    {
        float product = (float)(_x * _a);
        float sum = (float)(product + _b);
        _x = sum % _m;
        Drawn?.Invoke(_x);
    }
}
