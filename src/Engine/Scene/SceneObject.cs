namespace Engine;

/// <summary>
/// A named thing in the scene: one transform, any number of components, children through the transform.
/// Hooks run when an object is first active in the hierarchy, inside the very call that makes it so.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    readonly List<Component> _components = [];

    public SceneObject(string name = "", Transform? parent = null, bool ui = false)
    {
        Name = name;
        Transform = ui ? new UiRect() : new Transform();
        Transform.Attach(this);
        Scenes.Add(this);
        if (parent != null) Transform.SetParent(parent, keepWorld: false);
    }

    public Transform Transform { get; }

    /// <summary>The transform as a canvas rectangle. Fails on objects that don't lie on a canvas.</summary>
    public UiRect Rect => (UiRect)Transform;

    /// <summary>Cameras choose by layer what they draw (see <see cref="Layers"/>).</summary>
    public int Layer { get; set; }

    public IReadOnlyList<Component> Components => _components;

    /// <summary>The object's own flag; its parents may still hide it.</summary>
    public bool ActiveSelf { get; private set; } = true;

    public bool ActiveInHierarchy { get; private set; } = true;

    public void SetActive(bool active) => throw new NotImplementedException();

    public T AddComponent<T>() where T : Component, new() => (T)AddComponent(typeof(T));

    /// <summary>Awake and OnEnable have run when this returns, if the object is active.</summary>
    public Component AddComponent(Type type) => throw new NotImplementedException();

    /// <summary>The first component that is a T: class, base class or interface.</summary>
    public T? GetComponent<T>() where T : class
    {
        foreach (var c in _components)
            if (c is T found) return found;
        return null;
    }

    public Component? GetComponent(Type type) => _components.Find(type.IsInstanceOfType);

    public T GetOrAddComponent<T>() where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();

    /// <summary>Depth first, own object first, siblings in order.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy) return null;
        if (GetComponent<T>() is { } own) return own;
        for (int i = 0; i < Transform.ChildCount; i++)
            if (Transform.GetChild(i).Object.GetComponentInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    /// <summary>The nearest T on the object itself or on an ancestor.</summary>
    public T? GetComponentInParent<T>() where T : class
    {
        for (var t = Transform; t != null; t = t.Parent)
            if (t.Object.GetComponent<T>() is { } found) return found;
        return null;
    }

    void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy) return;
        foreach (var c in _components)
            if (c is T t) found.Add(t);
        for (int i = 0; i < Transform.ChildCount; i++)
            Transform.GetChild(i).Object.Collect(found, includeInactive);
    }

    /// <summary>
    /// A deep copy of a living object or of a template's root: component fields copied, references inside the copy pointed at the copy,
    /// run-time state (routines, listeners added by code) not copied. Without a parent it stands at the root of the scene.
    /// </summary>
    public static SceneObject Instantiate(SceneObject original, Transform? parent = null, bool keepWorld = false) => throw new NotImplementedException();

    public static T Instantiate<T>(T original, Transform? parent = null, bool keepWorld = false) where T : Component
    {
        int index = original.Object._components.IndexOf(original);
        return (T)Instantiate(original.Object, parent, keepWorld)._components[index];
    }

    /// <summary>Takes effect at the end of the frame (or after the delay in game seconds); hooks run then.</summary>
    public static void Destroy(EngineObject? obj, float delay = 0) => throw new NotImplementedException();

    public static void DestroyNow(EngineObject? obj) => throw new NotImplementedException();

    /// <summary>The object and all below it stay when the scene is replaced.</summary>
    public static void KeepOverScenes(SceneObject obj) => throw new NotImplementedException();

    /// <summary>By name ("Canvas") or path ("Canvas/TopLayer/Box"), active objects only; null when there is none.</summary>
    public static SceneObject? Find(string path) => throw new NotImplementedException();

    public static T? FindComponent<T>(bool includeInactive = false) where T : class => throw new NotImplementedException();

    public static List<T> FindComponents<T>(bool includeInactive = false) where T : class => throw new NotImplementedException();

    /// <summary>Calls a method by name on every component of this object that has it; one text at most. False when none has.</summary>
    public bool SendMessage(string method, string? argument = null) => throw new NotImplementedException();
}

public static class Layers
{
    public const int Default = 0;
    public const int UI = 5;
    public static int Mask(int layer) => 1 << layer;
}
