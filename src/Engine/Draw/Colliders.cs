using System.Numerics;

namespace Engine;

/// <summary>An area in the world's xy plane, for testing whether a point hits an object.</summary>
public abstract class Collider : Component
{
    public abstract bool Contains(Vector2 worldPoint);
}

public sealed partial class BoxCollider : Collider
{
    public Vector2 Offset, Size = Vector2.One;

    public override bool Contains(Vector2 worldPoint)
    {
        var p = Transform.ToLocal(new(worldPoint, Transform.Position.Z));
        return MathF.Abs(p.X - Offset.X) <= Size.X / 2 && MathF.Abs(p.Y - Offset.Y) <= Size.Y / 2;
    }
}

public sealed partial class PolygonCollider : Collider
{
    public List<Vector2> Points = [];

    public override bool Contains(Vector2 worldPoint)
    {
        var p = Transform.ToLocal(new(worldPoint, Transform.Position.Z));
        bool inside = false;
        for (int i = 0, j = Points.Count - 1; i < Points.Count; j = i++)
        {
            Vector2 a = Points[i], b = Points[j];
            if (a.Y > p.Y != b.Y > p.Y && p.X < (b.X - a.X) * (p.Y - a.Y) / (b.Y - a.Y) + a.X) inside = !inside;
        }
        return inside;
    }
}

public sealed partial class CircleCollider : Collider
{
    public Vector2 Offset;
    public float Radius = 0.5f;

    public override bool Contains(Vector2 worldPoint)
    {
        var p = Transform.ToLocal(new(worldPoint, Transform.Position.Z));
        return Vector2.DistanceSquared(new(p.X, p.Y), Offset) <= Radius * Radius;
    }
}
