using System.Numerics;

namespace Engine;

/// <summary>
/// Position, rotation and scale relative to the parent, and the tree of children. Y points up; things with a larger z are farther away.
/// </summary>
public partial class Transform
{
    internal readonly List<Transform> ChildList = [];

    Vector3 _position, _scale = Vector3.One;
    Vector3? _euler;
    Quaternion _rotation = Quaternion.Identity;
    Matrix4x4 _matrix = Matrix4x4.Identity;

    /// <summary>Whether the matrix is out of date. If it is, so are all matrices below it, and <see cref="MarkMoved"/> goes no further.</summary>
    bool _stale = true;

    public SceneObject Object { get; private set; } = null!;

    internal void Attach(SceneObject obj) => Object = obj;

    /// <summary>
    /// Changes when the object has moved in the world. Later moves count only after <see cref="Matrix"/> was read, so read it after each change.
    /// </summary>
    public int Version { get; private set; }

    public virtual Vector3 LocalPosition
    {
        get => _position;
        set
        {
            if (_position == value) return;
            _position = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => _rotation;
        set
        {
            _euler = null;
            if (_rotation == value) return;
            _rotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => _scale;
        set
        {
            if (_scale == value) return;
            _scale = value;
            MarkMoved();
        }
    }

    /// <summary>
    /// The rotation in degrees about x, y and z. Returns angles as they were set (720 stays 720); computed ones lie between -180 and 180.
    /// </summary>
    public Vector3 LocalEuler
    {
        get => _euler ??= Angles.ToEuler(_rotation);
        set
        {
            if (_euler == value) return;
            LocalRotation = Angles.FromEuler(value);
            _euler = value;
        }
    }

    public Vector3 Position
    {
        get => Matrix.Translation;
        set => LocalPosition = Parent == null ? value : Parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? _rotation : Parent.Rotation * _rotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    public Vector3 WorldScale => Parent == null ? _scale : Parent.WorldScale * _scale;

    /// <summary>Converts local points to world points.</summary>
    public Matrix4x4 Matrix
    {
        get
        {
            if (_stale) Refresh();
            return _matrix;
        }
    }

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, Matrix);

    /// <summary>Converts a world point to a local one. Returns the origin when a scale of zero makes that impossible.</summary>
    public Vector3 ToLocal(Vector3 worldPoint) => Matrix4x4.Invert(Matrix, out var back) ? Vector3.Transform(worldPoint, back) : Vector3.Zero;

    internal void MarkMoved()
    {
        if (_stale) return;
        _stale = true;
        Version++;
        foreach (var child in ChildList) child.MarkMoved();
    }

    void Refresh()
    {
        var local = _rotation.IsIdentity ? Matrix4x4.CreateScale(_scale) : Matrix4x4.CreateScale(_scale) * Matrix4x4.CreateFromQuaternion(_rotation);
        local.Translation = LocalPosition;
        _matrix = Parent == null ? local : local * Parent.Matrix;
        _stale = false;
    }

    internal virtual void CopyPlaceFrom(Transform other)
    {
        _position = other._position;
        _rotation = other._rotation;
        _euler = other._euler;
        _scale = other._scale;
    }
}

static class Angles
{
    const float Degrees = 180 / MathF.PI;

    /// <summary>Takes degrees, and turns about z first, then about x, then about y.</summary>
    public static Quaternion FromEuler(Vector3 e) => Quaternion.CreateFromYawPitchRoll(e.Y / Degrees, e.X / Degrees, e.Z / Degrees);

    public static Vector3 ToEuler(Quaternion q)
    {
        float sinX = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        if (MathF.Abs(sinX) > 0.99999f) return new(sinX * 90, 2 * MathF.Atan2(q.Y, q.W) * Degrees, 0);
        return new Vector3(MathF.Asin(sinX),
            MathF.Atan2(2 * (q.X * q.Z + q.W * q.Y), 1 - 2 * (q.X * q.X + q.Y * q.Y)),
            MathF.Atan2(2 * (q.X * q.Y + q.W * q.Z), 1 - 2 * (q.X * q.X + q.Z * q.Z))) * Degrees;
    }
}
