/// <summary>The two registries of managers: one object per class, made on first request.</summary>
public partial class App
{
    readonly OrderedDictionary<Type, HashObject> m_Objects = [];

    /// <summary>Released last, so that managers still reach these while they let go: event bus, scene-object pool, sprite cache.</summary>
    readonly OrderedDictionary<Type, HashObject> m_DelayObjects = [];

    public T GetManager<T>() where T : HashObject, new() => Get<T>(m_Objects);

    public T GetDelayManager<T>() where T : HashObject, new() => Get<T>(m_DelayObjects);

    public bool HasManager<T>() where T : HashObject => m_Objects.ContainsKey(typeof(T));

    static T Get<T>(OrderedDictionary<Type, HashObject> registry) where T : HashObject, new()
    {
        if (registry.TryGetValue(typeof(T), out var manager)) return (T)manager;
        var made = new T();
        registry.Add(typeof(T), made);
        return made;
    }

    /// <summary>Recycles and drops every manager; the launcher then builds the core set anew.</summary>
    public void ReleaseAllManager()
    {
        ReleaseAll(m_Objects);
        m_ObjectPool.Recycle();
        ReleaseAll(m_DelayObjects);
        m_TimeManager = null;
        m_BTManager = null;
        m_UpdateManager = null;
        m_DeltaTimeUtil = null;
    }

    /// <summary>What a manager asks for again while it is released is dropped too.</summary>
    void ReleaseAll(OrderedDictionary<Type, HashObject> registry)
    {
        foreach (var manager in registry.Values.ToArray()) ReleaseManager(manager, registry);
        registry.Clear();
    }

    public void ReleaseManager(HashObject manager, OrderedDictionary<Type, HashObject> registry)
    {
        if (registry.ContainsKey(manager.GetType()))
        {
            manager.Recycle();
            registry.Remove(manager.GetType());
        }
        else global::LogUtil.Error(this, "can not find manager, manager name is ", manager.GetType().FullName);
    }
}
