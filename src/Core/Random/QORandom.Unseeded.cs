namespace QoCore;

/// <summary>This part draws from <see cref="UnseededRandom"/>, for results that needn't be the same on every machine.</summary>
public partial class QORandom
{
    /// <summary>Swaps two random elements, as many times as the list has elements.</summary>
    public static void ShuffleList<T>(IList<T> list)
    {
        if (list.Count < 2) return;
        for (int i = 0; i < list.Count; i++)
        {
            int a = Position(list.Count), b = Position(list.Count);
            (list[a], list[b]) = (list[b], list[a]);
        }
    }

    public static T RandomFromArray<T>(T[] array) => array[Position(array.Length)];

    public static T RandomFromList<T>(IList<T> list) => list[Position(list.Count)];

    /// <summary>Picks an element at random by its weight and leaves the enumerator on it. Returns false when all weights are 0.</summary>
    public static bool RandomDistribute<K>(ref IEnumerator<K> en, Func<K, int> fnWeight)
    {
        int total = TotalWeight(en, fnWeight);
        return total > 0 && StopAt(en, fnWeight, (int)MathF.Floor((float)(UnseededRandom.Value * total)));
    }

    static int Position(int count) => count < 2 ? 0 : Math.Min((int)MathF.Floor(UnseededRandom.Value * count), count - 1);

    static int TotalWeight<K>(IEnumerator<K> en, Func<K, int> fnWeight)
    {
        int total = 0;
        en.Reset();
        while (en.MoveNext()) total += fnWeight(en.Current);
        return total;
    }

    static bool StopAt<K>(IEnumerator<K> en, Func<K, int> fnWeight, int drawn)
    {
        int sum = 0;
        en.Reset();
        while (en.MoveNext())
            if (drawn < (sum += fnWeight(en.Current))) return true;
        return false;
    }
}
