using System.Numerics;

namespace Engine;

/// <summary>What a camera draws in the world. Order: sorting layer, order, then farther ones first, then the hierarchy.</summary>
public abstract partial class Renderer : Component
{
    /// <summary>"Default" is behind "Element"; see content/Config/SortingLayers.txt for all.</summary>
    public string SortingLayer = "Default";

    public int SortingOrder;

    public Material? Material;

    /// <summary>Values over the material's, for this renderer alone.</summary>
    public PropertyBlock? Properties;

    public Color Color = Color.White;
}

public sealed partial class SpriteRenderer : Renderer
{
    public Sprite? Sprite;
    public bool FlipX, FlipY;

    /// <summary>Drawn size in world units; zero is the sprite's own.</summary>
    public Vector2 Size;
}

/// <summary>All renderers below are sorted among themselves and drawn as one.</summary>
public sealed class SortingGroup : Component
{
    public string SortingLayer = "Default";
    public int SortingOrder;
}

public sealed partial class LineRenderer : Renderer
{
    public List<Vector3> Points = [];
    public float StartWidth = 0.1f, EndWidth = 0.1f;
    public Color EndColor = Color.White;
    public bool WorldSpace = true;
    public Texture? Texture;
}

/// <summary>A point test in the world's plane.</summary>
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

/// <summary>Frames of an effect in turn, each with its own time: see content/FX/README.md.</summary>
public sealed partial class FrameEffect : Renderer
{
    /// <summary>Asset path of an effect.json.</summary>
    public string Effect = "";
    public bool Loop;
    public bool PlayOnEnable = true;

    public float Length => throw new NotImplementedException();
    public void Play() => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
    public bool IsPlaying => throw new NotImplementedException();
}

/// <summary>Small sprites that fly: sparks, smoke, speed lines.</summary>
public sealed partial class ParticleSystem : Renderer
{
    public Sprite? Sprite;
    public float Duration = 1, Rate = 10, LifeTime = 1, LifeTimeSpread, Speed = 1, SpeedSpread, StartSize = 0.2f, EndSize, Gravity, SpreadAngle = 360, Spin;
    public int Burst, MaxParticles = 200;
    public bool Loop, PlayOnEnable = true;
    public Color EndColor = Color.Clear;

    /// <summary>With all particle systems below.</summary>
    public void Play() => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
    public bool IsPlaying => throw new NotImplementedException();
}
