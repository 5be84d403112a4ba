using System.Runtime.InteropServices;

/// <summary>A count for each key, in the order in which the keys were added.</summary>
public class CountMap<T> : HashObject where T : notnull
{
    readonly Dictionary<T, int> m_Dict = [];

    public Dictionary<T, int> RawMap => m_Dict;

    /// <summary>A negative delta can take the count below 0.</summary>
    public int Add(T key, int delta) => CollectionsMarshal.GetValueRefOrAddDefault(m_Dict, key, out _) += delta;

    /// <summary>The count stops at 0. An unknown key isn't added.</summary>
    public int Sub(T key, int delta) => m_Dict.TryGetValue(key, out int count) ? m_Dict[key] = Math.Max(0, count - delta) : 0;

    public int Count(T key) => m_Dict.GetValueOrDefault(key);

    public void ResetCount(T key) => m_Dict[key] = 0;

    public void Clear() => m_Dict.Clear();

    public override void Recycle() => Clear();

    /// <summary>Finds the first key with a count above 0. Returns false when there is none.</summary>
    public bool NextValidKey(out T key)
    {
        foreach (var (candidate, count) in m_Dict)
        {
            if (count <= 0) continue;
            key = candidate;
            return true;
        }
        key = default!;
        return false;
    }
}
