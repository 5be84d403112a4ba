using System.Numerics;

namespace Engine;

/// <summary>
/// The transform of canvas objects: a rectangle that is held by anchors in its parent's rectangle. 100 canvas units are 1 world unit. When the parent
/// isn't a rectangle, all anchors lie at its origin and <see cref="SizeDelta"/> is the whole size.
/// </summary>
public sealed partial class UiRect : Transform
{
    static readonly Vector2 s_middle = new(0.5f, 0.5f);

    Vector2 _anchorMin = s_middle, _anchorMax = s_middle, _pivot = s_middle, _anchored, _sizeDelta = new(100, 100);
    float _z;

    /// <summary>Computed by <see cref="LayOut"/> on demand. While it is stale, so are the areas of all rectangles below.</summary>
    Area _area;
    Vector3 _local;
    bool _areaStale = true;

    /// <summary>
    /// The lower left anchor, from 0 to 1 in the parent's rectangle. Where both anchors are equal the size is fixed, otherwise it follows the
    /// parent's.
    /// </summary>
    public Vector2 AnchorMin { get => _anchorMin; set => Set(ref _anchorMin, value); }

    public Vector2 AnchorMax { get => _anchorMax; set => Set(ref _anchorMax, value); }

    /// <summary>The point to which position, rotation and scale refer, from 0 to 1 in this rectangle.</summary>
    public Vector2 Pivot { get => _pivot; set => Set(ref _pivot, value); }

    /// <summary>The pivot's distance from the anchors. If these differ, it counts from the point between them that matches the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchored;
        set
        {
            if (_anchored == value) return;
            _local += new Vector3(value - _anchored, 0);
            _anchored = value;
            MarkMoved();
        }
    }

    /// <summary>
    /// The anchored position together with the depth. An object that leaves its parent for a while must go back to this place and not to its old
    /// local position, because the parent's size may have changed.
    /// </summary>
    public Vector3 PlaceInParent
    {
        get => new(_anchored, _z);
        set
        {
            LocalPosition = LocalPosition with { Z = value.Z };
            AnchoredPosition = new(value.X, value.Y);
        }
    }

    /// <summary>The size minus the distance between the anchors. With equal anchors this is the size itself.</summary>
    public Vector2 SizeDelta { get => _sizeDelta; set => Set(ref _sizeDelta, value); }

    /// <summary>Lower left corner's distance from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _anchored - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>Upper right corner's distance from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => _anchored + _sizeDelta * (Vector2.One - _pivot);
        set => SetOffsets(OffsetMin, value);
    }

    public override Vector3 LocalPosition
    {
        get
        {
            LayOut();
            return _local;
        }
        set
        {
            LayOut();
            if (_z != value.Z)
            {
                _z = _local.Z = value.Z;
                MarkMoved();
            }
            AnchoredPosition += new Vector2(value.X - _local.X, value.Y - _local.Y);
        }
    }

    /// <summary>The rectangle in the object's own coordinates, in which the pivot is (0, 0). It is always up to date.</summary>
    public Area Area
    {
        get
        {
            LayOut();
            return _area;
        }
    }

    public float Width => Area.Width;

    public float Height => Area.Height;

    public void SetWidth(float width) => SizeDelta = _sizeDelta with { X = width - ParentArea.Width * (_anchorMax.X - _anchorMin.X) };

    public void SetHeight(float height) => SizeDelta = _sizeDelta with { Y = height - ParentArea.Height * (_anchorMax.Y - _anchorMin.Y) };

    /// <summary>The order is lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var a = Area;
        corners[0] = ToWorld(new(a.X, a.Y, 0));
        corners[1] = ToWorld(new(a.X, a.Top, 0));
        corners[2] = ToWorld(new(a.Right, a.Top, 0));
        corners[3] = ToWorld(new(a.Right, a.Y, 0));
    }

    /// <summary>Lays out this object and all below it now.</summary>
    public void RebuildLayout()
    {
        for (int i = 0; i < ChildCount; i++)
            if (GetChild(i) is UiRect child) child.RebuildLayout();
        foreach (var component in Object.OwnComponents)
            if (component is LayoutComponent { IsActiveAndEnabled: true } layout) layout.LayoutNow();
    }

    Area ParentArea => Parent is UiRect parent ? parent.Area : default;

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        MarkAreaStale();
    }

    void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + _sizeDelta * _pivot;
    }

    internal override void ParentChanged() => MarkAreaStale();

    void MarkAreaStale()
    {
        MarkMoved();
        if (_areaStale) return;
        _areaStale = true;
        foreach (var child in ChildList)
            if (child is UiRect rect) rect.MarkAreaStale();
    }

    void LayOut()
    {
        if (!_areaStale) return;
        var outer = ParentArea;
        Vector2 corner = new(outer.X, outer.Y), outerSize = new(outer.Width, outer.Height);
        var size = (_anchorMax - _anchorMin) * outerSize + _sizeDelta;
        _area = new(-_pivot.X * size.X, -_pivot.Y * size.Y, size.X, size.Y);
        _local = new(corner + outerSize * (_anchorMin + (_anchorMax - _anchorMin) * _pivot) + _anchored, _z);
        _areaStale = false;
    }

    internal override void CopyPlaceFrom(Transform other)
    {
        base.CopyPlaceFrom(other);
        if (other is not UiRect from) return;
        (_anchorMin, _anchorMax, _pivot, _anchored, _sizeDelta, _z) =
            (from._anchorMin, from._anchorMax, from._pivot, from._anchored, from._sizeDelta, from._z);
    }
}

public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public bool Contains(Vector2 p) => p.X >= X && p.X < Right && p.Y >= Y && p.Y < Top;
}
