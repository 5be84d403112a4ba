using System.Runtime.InteropServices;

/// <summary>Counts per key, in the order in which keys first came.</summary>
public class CountMap<T> : HashObject where T : notnull
{
    readonly Dictionary<T, int> m_Dict = [];

    public Dictionary<T, int> RawMap => m_Dict;

    /// <summary>A negative delta can take the count below 0.</summary>
    public int Add(T key, int delta) => CollectionsMarshal.GetValueRefOrAddDefault(m_Dict, key, out _) += delta;

    /// <summary>Stops at 0; an unknown key stays unknown.</summary>
    public int Sub(T key, int delta) => m_Dict.TryGetValue(key, out int count) ? m_Dict[key] = Math.Max(0, count - delta) : 0;

    public int Count(T key) => m_Dict.GetValueOrDefault(key);

    public void ResetCount(T key) => m_Dict[key] = 0;

    public void Clear() => m_Dict.Clear();

    public override void Recycle() => Clear();

    /// <summary>The first key that has a count above 0.</summary>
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
