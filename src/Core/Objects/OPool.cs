using System.Runtime.CompilerServices;

/// <summary>The pool of one class: the objects in use, and those ready for reuse. The object that came back last is reused first.</summary>
public class OPool
{
    /// <summary>
    /// Weak references, because some code never gives its objects back. Strong ones would keep everything in memory to which these objects refer,
    /// such as the whole street of a duel.
    /// </summary>
    readonly ConditionalWeakTable<HashObject, object?> m_UsedObjects = [];
    readonly Stack<HashObject> m_UnusedObjects = new();

    public T UseObject<T>(params object?[] args) where T : HashObject, new()
    {
        var obj = m_UnusedObjects.TryPop(out var ready) ? (T)ready : new T();
        PoolInit<T>.Call?.Invoke(obj, args);
        m_UsedObjects.Add(obj, null);
        return obj;
    }

    public void CreateBatch<T>(int count) where T : HashObject, new()
    {
        for (int i = 0; i < count; i++) m_UnusedObjects.Push(new T());
    }

    public void UnuseObject(HashObject obj)
    {
        if (!m_UsedObjects.Remove(obj))
        {
            LogUtil.Instance?.Warn(this, "destroy object error! the object didn't create from this pool. type:" + obj.GetType().FullName);
            return;
        }
        m_UnusedObjects.Push(obj);
        obj.Recycle();
    }

    public void ReleaseUsedObjects()
    {
        foreach (var (obj, _) in m_UsedObjects.ToArray()) UnuseObject(obj);
    }

    /// <summary>Forgets all objects without calling their <see cref="HashObject.Recycle"/>.</summary>
    public void Release()
    {
        m_UsedObjects.Clear();
        m_UnusedObjects.Clear();
    }
}
