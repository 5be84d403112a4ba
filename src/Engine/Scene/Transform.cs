using System.Numerics;

namespace Engine;

/// <summary>Place, rotation and scale in the parent, and the tree of children. Y points up, larger z is farther away.</summary>
public partial class Transform
{
    readonly List<Transform> _children = [];

    public SceneObject Object { get; private set; } = null!;

    internal void Attach(SceneObject obj) => Object = obj;

    public Transform? Parent { get; private set; }

    public virtual Vector3 LocalPosition { get; set; }

    public Quaternion LocalRotation { get; set; } = Quaternion.Identity;

    public Vector3 LocalScale { get; set; } = Vector3.One;

    /// <summary>Degrees about x, y and z.</summary>
    public Vector3 LocalEuler { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public Vector3 Position { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public Quaternion Rotation { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>The scale as it shows in the world.</summary>
    public Vector3 WorldScale => throw new NotImplementedException();

    /// <summary>From local to world.</summary>
    public Matrix4x4 Matrix => throw new NotImplementedException();

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 ToWorld(Vector3 localPoint) => throw new NotImplementedException();

    public Vector3 ToLocal(Vector3 worldPoint) => throw new NotImplementedException();

    /// <summary>Keeps either the place in the world or the local values. Null puts the object at the root of the scene.</summary>
    public void SetParent(Transform? parent, bool keepWorld = true) => throw new NotImplementedException();

    public int ChildCount => _children.Count;

    public Transform GetChild(int index) => _children[index];

    public IReadOnlyList<Transform> Children => _children;

    public int SiblingIndex { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public void DetachChildren() => throw new NotImplementedException();

    public bool IsChildOf(Transform other)
    {
        for (var t = this; t != null; t = t.Parent)
            if (t == other) return true;
        return false;
    }

    /// <summary>A descendant by name or path ("Panel/Title"), inactive ones too; null when there is none.</summary>
    public Transform? Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
        {
            at = at._children.Find(c => c.Object.Name == name);
            if (at == null) return null;
        }
        return at;
    }
}
