/// <summary>
/// Hands out plain objects and takes them back, one sub-pool per class. An object's own "Init" runs with the creation
/// arguments each time it is handed out, its <see cref="HashObject.Recycle"/> each time it comes back. Main thread only.
/// </summary>
public class ObjectPool : HashObject
{
    readonly Dictionary<Type, OPool> m_Pools = [];

    public T Create<T>(params object?[] args) where T : HashObject, new() => GetPool<T>().UseObject<T>(args);

    /// <summary>Makes objects ahead of the moment when they are needed.</summary>
    public void CreateBatch<T>(int count) where T : HashObject, new() => GetPool<T>().CreateBatch<T>(count);

    public void Destroy(HashObject obj)
    {
        if (m_Pools.TryGetValue(obj.GetType(), out var pool)) pool.UnuseObject(obj);
        else LogUtil.Error(this, "can not find pool, pool name is " + obj.GetType().FullName);
    }

    public OPool GetPool<T>() where T : HashObject, new()
    {
        if (!m_Pools.TryGetValue(typeof(T), out var pool)) m_Pools.Add(typeof(T), pool = new OPool());
        return pool;
    }

    /// <summary>Takes back everything that is in use; the objects stay ready for the next creations.</summary>
    public override void Recycle()
    {
        base.Recycle();
        foreach (var pool in m_Pools.Values.ToArray()) pool.ReleaseUsedObjects();
    }
}
