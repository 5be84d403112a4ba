namespace Engine;

/// <summary>Knows the loaded scene and replaces it. A scene has the name of its template; upper and lower case don't matter.</summary>
public static partial class Scenes
{
    static readonly Dictionary<string, Func<SceneObject?>> s_builders = new(StringComparer.OrdinalIgnoreCase);
    static SceneOperation? s_next;
    static bool s_anyLoaded;

    internal static readonly List<Transform> Roots = [];

    public static string ActiveName { get; private set; } = "";

    /// <summary>
    /// Changes whenever an object or component is added or removed, and when an object moves in the tree or becomes active or inactive.
    /// </summary>
    public static int Version { get; private set; }

    /// <summary>Fires once, after the first scene has loaded.</summary>
    public static event Action? FirstSceneLoaded;

    /// <summary>
    /// Sets the template of a scene, in place of the one from the content. The children of the returned root become the scene's roots; null makes an
    /// empty scene.
    /// </summary>
    public static void Register(string name, Func<SceneObject?> template) => s_builders[name] = template;

    /// <summary>
    /// Loads a scene. It replaces the old one between two frames, so the caller's objects still exist until the current call has ended.
    /// </summary>
    public static void Load(string name) => s_next = new SceneOperation { SceneName = name, AllowActivation = true, Progress = 0.9f };

    /// <summary>
    /// Prepares a scene. The progress rises to 0.9 and stays there until <see cref="SceneOperation.AllowActivation"/> is set; the scene starts in a
    /// later frame. Only one scene can wait: the next call replaces it.
    /// </summary>
    public static SceneOperation LoadInBackground(string name) => s_next = new SceneOperation { SceneName = name };

    internal static void Changed() => Version++;

    /// <summary>Starts the next scene when it is ready. Called at the beginning of each frame.</summary>
    internal static void Advance()
    {
        if (s_next is not { } next) return;
        if (next.Progress < 0.9f) next.Progress = 0.9f;
        else if (next.AllowActivation) Start(next);
    }

    static void Start(SceneOperation next)
    {
        s_next = null;
        foreach (var root in Roots.ToArray())
            if (!root.Object.KeptOverScenes) SceneObject.DestroyNow(root.Object);
        ActiveName = next.SceneName;
        Host.Guard(() => Fill(next.SceneName));
        next.Progress = 1;
        next.IsDone = true;
        if (s_anyLoaded) return;
        s_anyLoaded = true;
        if (FirstSceneLoaded != null) Host.Guard(FirstSceneLoaded);
    }

    static void Fill(string name)
    {
        string path = $"{Assets.Root}Scenes/{name}.prefab";
        var template = s_builders.TryGetValue(name, out var build) ? build()
            : Assets.Load<Template>(Assets.Paths.FirstOrDefault(known => known.Equals(path, StringComparison.OrdinalIgnoreCase)) ?? path)?.Root;
        if (template != null) SceneObject.InstantiateChildren(template);
    }

    internal static void Clear()
    {
        foreach (var root in Roots.ToArray()) SceneObject.DestroyNow(root.Object);
        Roots.Clear();
        s_builders.Clear();
        s_next = null;
        s_anyLoaded = false;
        ActiveName = "";
        FirstSceneLoaded = null;
    }
}

public sealed class SceneOperation : AsyncOperation
{
    public string SceneName { get; init; } = "";
    public bool AllowActivation { get; set; }
}
