namespace QoCore;

/// <summary>
/// The generator of the simulation: both players of a fight and its replay must draw the same numbers in the same order, so each
/// operation is rounded to single precision by itself. Helpers that need not be repeated are in the other half of the class.
/// </summary>
public partial class QORandom : HashObject
{
    /// <summary>Seeds below it give different numbers.</summary>
    public const int Modulus = 1026589;

    float _a, _b, _m, _x;
    int _seed;

    public int Seed => _seed;

    /// <summary>Equal states draw the same numbers from here on.</summary>
    public float State => _x;

    /// <summary>Told the state after each draw, to find out where two fights part.</summary>
    public Action<float>? Drawn { get; set; }

    public void Init(int seed)
    {
        _seed = seed;
        Drawn = null;
        _a = 10;
        _b = 7;
        _m = Modulus;
        // The remainder keeps the sign: a negative state would give draws below the minimum.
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

    /// <summary>Leaves the enumerator on an element drawn by its weight; false when nothing has a weight.</summary>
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
