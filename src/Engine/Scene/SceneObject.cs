namespace Engine;

/// <summary>
/// An object of the scene: a name, one transform, any number of components, and children below the transform. Awake and OnEnable run inside the call
/// that makes the object active.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    internal readonly List<Component> OwnComponents = [];

    public SceneObject(string name = "", Transform? parent = null, bool ui = false)
    {
        Name = name;
        Transform = ui ? new UiRect() : new Transform();
        Transform.Attach(this);
        Transform.Place(parent);
        ActiveInHierarchy = parent == null || parent.Object.ActiveInHierarchy;
    }

    SceneObject(string name, bool ui, bool activeSelf)
    {
        Name = name;
        Transform = ui ? new UiRect() : new Transform();
        ActiveSelf = activeSelf;
        Transform.Attach(this);
    }

    /// <summary>
    /// Makes the root of a tree outside the scene. Objects in that tree are never active and never found; <see cref="Instantiate(SceneObject,
    /// Transform, bool)"/> makes living copies of them.
    /// </summary>
    public static SceneObject CreateTemplate(string name, bool ui = false) => new(name, ui, true);

    public Transform Transform { get; }

    /// <summary>The transform as a canvas rectangle. Fails on objects that don't lie on a canvas.</summary>
    public UiRect Rect => (UiRect)Transform;

    /// <summary>Cameras choose by layer what they draw (see <see cref="Layers"/>).</summary>
    public int Layer { get; set; }

    public IReadOnlyList<Component> Components => OwnComponents;

    /// <summary>Whether the object itself is switched on. It is still hidden while a parent is inactive.</summary>
    public bool ActiveSelf { get; private set; } = true;

    public bool ActiveInHierarchy { get; internal set; }

    /// <summary>The names from the root down to this object, as <see cref="Find"/> takes them.</summary>
    public string Path => Transform.Parent == null ? Name : $"{Transform.Parent.Object.Path}/{Name}";

    public void SetActive(bool active)
    {
        if (ActiveSelf == active || IsDestroyed) return;
        ActiveSelf = active;
        RefreshActive();
    }

    internal void RefreshActive()
    {
        bool active = ActiveSelf && !_ending && (Transform.Parent == null ? Transform.IsSceneRoot : Transform.Parent.Object.ActiveInHierarchy);
        if (active == ActiveInHierarchy) return;
        Scenes.Changed();
        if (active) Lifecycle.Activate(this);
        else Lifecycle.Deactivate(this);
    }

    public T AddComponent<T>() where T : Component, new() => (T)Add(new T());

    /// <summary>Awake and OnEnable have run when this method returns, if the object is active.</summary>
    public Component AddComponent(Type type) => Add((Component)Activator.CreateInstance(type)!);

    Component Add(Component component)
    {
        Attach(component);
        Scenes.Changed();
        Lifecycle.Wake(component);
        Lifecycle.Enable(component);
        return component;
    }

    internal void Attach(Component component)
    {
        component.Object = this;
        OwnComponents.Add(component);
    }

    /// <summary>
    /// Calls a method by name on every component of this object that has it, with one string or number at most. Returns false when no component has
    /// it.
    /// </summary>
    public bool SendMessage(string method, string? argument = null)
    {
        bool any = false;
        for (int i = 0; i < OwnComponents.Count; i++) any |= Methods.Call(OwnComponents[i], method, argument);
        return any;
    }

    /// <summary>Moves the object to the root of the scene, and keeps it with all its children when the scene is replaced.</summary>
    public static void KeepOverScenes(SceneObject obj)
    {
        obj.Transform.SetParent(null);
        obj.KeptOverScenes = true;
    }

    internal bool KeptOverScenes { get; private set; }
}

public static class Layers
{
    public const int Default = 0;
    public const int UI = 5;

    /// <summary>The layer of the gun in the player's hands. A separate camera that never moves draws this layer.</summary>
    public const int FirstPerson = 8;

    public static int Mask(int layer) => 1 << layer;

    public static int Named(string name) => name switch
    {
        nameof(Default) => Default,
        nameof(UI) => UI,
        nameof(FirstPerson) => FirstPerson,
        _ => throw new FormatException($"there is no layer {name}"),
    };
}
