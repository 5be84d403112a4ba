/// <summary>The two registries of managers: one object per class, made on first request.</summary>
public partial class App
{
    readonly OrderedDictionary<Type, HashObject> m_Objects = [];

    /// <summary>Released last, so that managers still reach these while they let go: event bus, scene-object pool, sprite cache.</summary>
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

    /// <summary>Recycles and drops every manager; the launcher then builds the core set anew.</summary>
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

    /// <summary>What a manager asks for again while it is released is dropped too.</summary>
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
