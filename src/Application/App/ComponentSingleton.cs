/// <summary>
/// A component that exists only once. It is found in the scene, or made on first use on an object that outlives scenes. <see cref="Instance"/> is
/// null while the application quits, which only hooks such as OnDestroy can notice.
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

    /// <summary>Forgets the instance of the previous game, because tests start many games in one process.</summary>
    static void Forget()
    {
        s_host = Host.Current;
        _instance = null;
        applicationIsQuitting = false;
    }
}
