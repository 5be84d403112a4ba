using System.Numerics;

namespace Engine;

/// <summary>The transform of canvas objects: a rectangle held by anchors in its parent's rectangle. 100 canvas units are 1 world unit.</summary>
public sealed partial class UiRect : Transform
{
    /// <summary>0..1 in the parent's rectangle; equal corners give a rectangle of fixed size, unequal ones stretch it.</summary>
    public Vector2 AnchorMin { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public Vector2 AnchorMax { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>0..1 in the own rectangle: the point that position, rotation and scale are about.</summary>
    public Vector2 Pivot { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>The pivot's distance from the anchors.</summary>
    public Vector2 AnchoredPosition { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>The size beyond the distance of the anchors; with equal anchors simply the size.</summary>
    public Vector2 SizeDelta { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Lower left corner's distance from the lower left anchor.</summary>
    public Vector2 OffsetMin { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Upper right corner's distance from the upper right anchor.</summary>
    public Vector2 OffsetMax { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>In own units about the pivot. Laid out on demand, so it is right at any time.</summary>
    public Area Area => throw new NotImplementedException();

    public float Width => Area.Width;

    public float Height => Area.Height;

    public void SetWidth(float width) => throw new NotImplementedException();

    public void SetHeight(float height) => throw new NotImplementedException();

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners) => throw new NotImplementedException();

    /// <summary>Lays out this object and all below it now.</summary>
    public void RebuildLayout() => throw new NotImplementedException();
}

public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public bool Contains(Vector2 p) => p.X >= X && p.X < Right && p.Y >= Y && p.Y < Top;
}
