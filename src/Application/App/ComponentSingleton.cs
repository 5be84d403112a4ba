/// <summary>
/// A component that exists once: found in the scene, else made on first use on an object that outlives scenes. Null once the application quits,
/// which only last hooks can see.
/// </summary>
public abstract class ComponentSingleton<T> : Component where T : ComponentSingleton<T>, new()
{
    static T? _instance;
    static bool applicationIsQuitting;
    static Host? s_host;

    public static T Instance
    {
        get
        {
            if (s_host != Host.Current) Forget();
            if (applicationIsQuitting) return null!;
            return _instance ?? Find();
        }
    }

    protected override void OnDestroy()
    {
        applicationIsQuitting = true;
        _instance = null;
    }

    static T Find()
    {
        var found = SceneObject.FindComponents<T>();
        if (found.Count > 0) return _instance = found[0];
        var holder = new SceneObject("(singleton) " + typeof(T).FullName);
        SceneObject.KeepOverScenes(holder);
        return _instance = holder.AddComponent<T>();
    }

    /// <summary>Another game runs now: the tests start many in one process.</summary>
    static void Forget()
    {
        s_host = Host.Current;
        _instance = null;
        applicationIsQuitting = false;
    }
}
