using System.Numerics;

namespace Engine;

public partial class Transform
{
    public Transform? Parent { get; private set; }

    /// <summary>
    /// Whether this is a root of the scene. If it isn't and has no parent either, it belongs to a template or was destroyed, and is never active.
    /// </summary>
    internal bool IsSceneRoot { get; private set; }

    List<Transform> Siblings => Parent?.ChildList ?? Scenes.Roots;

    /// <summary>
    /// Moves the object below another parent; null is the root of the scene. Keeps either its place in the world or its local values.
    /// </summary>
    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        if (parent == Parent && (parent != null || IsSceneRoot)) return;
        if (parent != null && parent.IsChildOf(this))
            throw new InvalidOperationException($"{parent.Object.Path} lies below {Object.Name} and can't be its parent");
        if (Object.IsDestroyed || parent is { Object.IsDestroyed: true })
            throw new InvalidOperationException($"{Object.Name} or its new parent is destroyed");
        var world = keepWorld ? (Position, Rotation, WorldScale) : default;
        Leave();
        Place(parent);
        if (keepWorld) StandAt(world);
        Object.RefreshActive();
    }

    internal void StandLike(Transform other) => StandAt((other.Position, other.Rotation, other.WorldScale));

    void StandAt((Vector3 Position, Quaternion Rotation, Vector3 Scale) world)
    {
        Rotation = world.Rotation;
        var outer = Parent?.WorldScale ?? Vector3.One;
        LocalScale = new(Ratio(world.Scale.X, outer.X), Ratio(world.Scale.Y, outer.Y), Ratio(world.Scale.Z, outer.Z));
        Position = world.Position;
    }

    static float Ratio(float a, float b) => b == 0 ? a : a / b;

    /// <summary>Adds the transform to the tree without running hooks.</summary>
    internal void Place(Transform? parent)
    {
        Parent = parent;
        IsSceneRoot = parent == null;
        Siblings.Add(this);
        ParentChanged();
        Scenes.Changed();
    }

    /// <summary>Takes the transform out of the tree without running hooks.</summary>
    internal void Leave()
    {
        if (Parent != null || IsSceneRoot) Siblings.Remove(this);
        Parent = null;
        IsSceneRoot = false;
        Scenes.Changed();
    }

    internal virtual void ParentChanged() => MarkMoved();

    public int ChildCount => ChildList.Count;

    public Transform GetChild(int index) => ChildList[index];

    public IReadOnlyList<Transform> Children => ChildList;

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            int at = siblings.IndexOf(this), to = Math.Clamp(value, 0, siblings.Count - 1);
            if (at == to) return;
            siblings.RemoveAt(at);
            siblings.Insert(to, this);
            Scenes.Changed();
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>All children go to the root of the scene and stay where they are in the world.</summary>
    public void DetachChildren()
    {
        while (ChildList.Count > 0) ChildList[0].SetParent(null);
    }

    public bool IsChildOf(Transform other)
    {
        for (var t = this; t != null; t = t.Parent)
            if (t == other) return true;
        return false;
    }

    /// <summary>Finds a child by name, or a deeper descendant by path ("Panel/Title"), active or not. Null when there is none.</summary>
    public Transform? Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
        {
            at = at.ChildList.Find(c => c.Object.Name == name);
            if (at == null) return null;
        }
        return at;
    }
}
