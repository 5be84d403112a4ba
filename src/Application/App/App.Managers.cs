/// <summary>The two registries of managers. There is one object of each class, made on first request.</summary>
public partial class App
{
    readonly OrderedDictionary<Type, HashObject> m_Objects = [];

    /// <summary>
    /// Managers that are released last, because the other managers still use them during their own release: event bus, scene-object pool, sprite
    /// cache.
    /// </summary>
    readonly OrderedDictionary<Type, HashObject> m_DelayObjects = [];

    public static T GetManager<T>() where T : HashObject, new() => Get<T>(Root.m_Objects);

    public static T GetDelayManager<T>() where T : HashObject, new() => Get<T>(Root.m_DelayObjects);

    public static bool HasManager<T>() where T : HashObject => Root.m_Objects.ContainsKey(typeof(T));

    static T Get<T>(OrderedDictionary<Type, HashObject> registry) where T : HashObject, new()
    {
        if (registry.TryGetValue(typeof(T), out var manager)) return (T)manager;
        var made = new T();
        registry.Add(typeof(T), made);
        return made;
    }

    /// <summary>Releases every manager. The launcher then makes the necessary ones anew.</summary>
    public static void ReleaseAllManager()
    {
        var app = Root;
        ReleaseAll(app.m_Objects);
        app.m_ObjectPool.Recycle();
        ReleaseAll(app.m_DelayObjects);
        app.m_TimeManager = null;
        app.m_BTManager = null;
        app.m_UpdateManager = null;
        app.m_DeltaTimeUtil = null;
    }

    /// <summary>Also drops managers that were made again during the release because others asked for them.</summary>
    static void ReleaseAll(OrderedDictionary<Type, HashObject> registry)
    {
        foreach (var manager in registry.Values.ToArray()) ReleaseManager(manager, registry);
        registry.Clear();
    }

    public static void ReleaseManager(HashObject manager, OrderedDictionary<Type, HashObject> registry)
    {
        if (registry.ContainsKey(manager.GetType()))
        {
            manager.Recycle();
            registry.Remove(manager.GetType());
        }
        else global::LogUtil.Error(Root, "can not find manager, manager name is ", manager.GetType().FullName);
    }
}
