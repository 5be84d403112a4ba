/// <summary>
/// Hands out objects and takes them back, with a pool for each class. Each time an object is handed out, its "Init" method gets the creation
/// arguments. Each time it comes back, its <see cref="HashObject.Recycle"/> runs. Main thread only.
/// </summary>
public class ObjectPool : HashObject
{
    readonly Dictionary<Type, OPool> m_Pools = [];

    public T Create<T>(params object?[] args) where T : HashObject, new() => GetPool<T>().UseObject<T>(args);

    /// <summary>Makes objects in advance, before they are needed.</summary>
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

    /// <summary>Takes back all objects that are in use and keeps them for reuse.</summary>
    public override void Recycle()
    {
        base.Recycle();
        foreach (var pool in m_Pools.Values.ToArray()) pool.ReleaseUsedObjects();
    }
}
