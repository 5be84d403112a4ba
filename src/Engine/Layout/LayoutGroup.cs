using System.Numerics;

namespace Engine;

/// <summary>Places its children, for example in a row, a column or a grid. When it is disabled, they stay where they are.</summary>
public abstract partial class LayoutGroup : LayoutComponent
{
    readonly List<UiRect> _children = [];

    /// <summary>The free space at the left, bottom, right and top edges.</summary>
    public Vector4 Padding;
    public TextAlign Align = TextAlign.Left;
    public TextAnchor Anchor = TextAnchor.Top;

    /// <summary>
    /// Control gives children the size that they prefer. Expand shares the remaining space among them. UseChildScale counts their scale, too.
    /// </summary>
    public bool ControlWidth, ControlHeight, ExpandWidth, ExpandHeight, UseChildScale;

    /// <summary>The size that has room for all children.</summary>
    public abstract Vector2 PreferredSize { get; }

    private protected List<UiRect> Placed()
    {
        _children.Clear();
        foreach (var child in Transform.ChildList)
            if (child is UiRect rect && child.Object.ActiveSelf && child.Object.GetComponent<LayoutElement>() is not { Ignore: true })
                _children.Add(rect);
        return _children;
    }

    /// <summary>Forgets the children, so that objects of a closed page aren't kept in memory.</summary>
    protected internal override void OnDisable() => _children.Clear();

    private protected override int Inputs()
    {
        var hash = new HashCode();
        hash.Add(Rect.Area);
        hash.Add(Padding);
        hash.Add((Align, Anchor, ControlWidth, ControlHeight, ExpandWidth, ExpandHeight, UseChildScale));
        foreach (var child in Placed())
        {
            hash.Add(child.Object.InstanceId);
            hash.Add(SizeOf(child));
        }
        AddInputs(ref hash);
        return hash.ToHashCode();
    }

    private protected abstract void AddInputs(ref HashCode hash);

    /// <summary>Returns how much room the child takes in the group.</summary>
    private protected Vector2 SizeOf(UiRect child)
    {
        var size = new Vector2(child.Width, child.Height);
        if (ControlWidth || ControlHeight)
        {
            var preferred = PreferredOf(child);
            size = new(ControlWidth ? preferred.X : size.X, ControlHeight ? preferred.Y : size.Y);
        }
        return UseChildScale ? size * new Vector2(child.LocalScale.X, child.LocalScale.Y) : size;
    }

    /// <summary>Places a child. <paramref name="corner"/> is its upper left corner, counted from that of the group, with y down.</summary>
    private protected void Put(UiRect child, Vector2 corner, Vector2 size)
    {
        var scale = UseChildScale ? new Vector2(child.LocalScale.X, child.LocalScale.Y) : Vector2.One;
        var own = Rect.Area;
        child.LocalPosition = new(own.X + corner.X + child.Pivot.X * size.X, own.Top - corner.Y - (1 - child.Pivot.Y) * size.Y,
            child.LocalPosition.Z);
        if (ControlWidth && scale.X != 0) child.SetWidth(size.X / scale.X);
        if (ControlHeight && scale.Y != 0) child.SetHeight(size.Y / scale.Y);
    }

    private protected float Across(float free) => Align switch { TextAlign.Left => 0, TextAlign.Right => free, _ => free / 2 };

    private protected float Down(float free) => Anchor switch { TextAnchor.Top => 0, TextAnchor.Bottom => free, _ => free / 2 };
}

/// <summary>Places its children one after the other, in a row or a column.</summary>
public abstract class LinearLayout : LayoutGroup
{
    public float Spacing;

    private protected abstract bool Vertical { get; }

    private protected override void AddInputs(ref HashCode hash) => hash.Add(Spacing);

    public override Vector2 PreferredSize
    {
        get
        {
            float along = 0, across = 0;
            var children = Placed();
            foreach (var child in children)
            {
                var size = SizeOf(child);
                along += Vertical ? size.Y : size.X;
                across = MathF.Max(across, Vertical ? size.X : size.Y);
            }
            along += Spacing * Math.Max(0, children.Count - 1);
            return (Vertical ? new Vector2(across, along) : new Vector2(along, across)) + new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);
        }
    }

    private protected override void Apply()
    {
        var room = new Vector2(Rect.Width - Padding.X - Padding.Z, Rect.Height - Padding.Y - Padding.W);
        var used = PreferredSize - new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);
        var children = Placed();
        float free = Vertical ? room.Y - used.Y : room.X - used.X, share = 0, flexible = 0;
        if (free > 0 && (Vertical ? ExpandHeight : ExpandWidth) && children.Count > 0) (share, free) = (free / children.Count, 0);
        else if (free > 0 && (Vertical ? ControlHeight : ControlWidth))
        {
            foreach (var child in children) flexible += Flexible(child);
            if (flexible > 0) (share, free) = (free / flexible, 0);
        }
        float give = free < 0 && (Vertical ? ControlHeight : ControlWidth) ? GiveWay(children, ref free, Vertical ? used.Y : used.X) : 1;
        float at = (Vertical ? Padding.W + Down(free) : Padding.X + Across(free));
        foreach (var child in children)
        {
            var size = SizeOf(child) * (Vertical ? new Vector2(1, give) : new Vector2(give, 1));
            float more = flexible > 0 ? share * Flexible(child) : share;
            bool stretch = Vertical ? ControlHeight : ControlWidth;
            if (stretch) size += Vertical ? new Vector2(0, more) : new Vector2(more, 0);
            if (Vertical && ControlWidth && ExpandWidth) size.X = room.X;
            if (!Vertical && ControlHeight && ExpandHeight) size.Y = room.Y;
            float inset = stretch ? 0 : more / 2;
            Put(child, Vertical ? new(Padding.X + Across(room.X - size.X), at + inset) : new(at + inset, Padding.W + Down(room.Y - size.Y)), size);
            at += (Vertical ? size.Y : size.X) + (stretch ? 0 : more) + Spacing;
        }
    }

    /// <summary>Called when there isn't room for all children. Returns the share of its preferred size that each one gets.</summary>
    float GiveWay(List<UiRect> children, ref float free, float used)
    {
        float sizes = used - Spacing * (children.Count - 1), share = MathF.Max(0, (sizes + free) / MathF.Max(1, sizes));
        free = 0;
        return share;
    }

    float Flexible(UiRect child) =>
        child.Object.GetComponent<LayoutElement>() is { } e ? MathF.Max(0, Vertical ? e.FlexibleHeight : e.FlexibleWidth) : 0;
}

public sealed partial class HorizontalLayout : LinearLayout
{
    private protected override bool Vertical => false;
}

public sealed partial class VerticalLayout : LinearLayout
{
    private protected override bool Vertical => true;
}

public sealed partial class GridLayout : LayoutGroup
{
    public Vector2 CellSize = new(100, 100), Spacing;

    /// <summary>The number of columns. With 0 there are as many as fit.</summary>
    public int Columns;

    /// <summary>Whether the last row is centred if it isn't full.</summary>
    public bool CenterLast;

    private protected override void AddInputs(ref HashCode hash) => hash.Add((CellSize, Spacing, Columns, CenterLast));

    /// <summary>The number of children in a full row.</summary>
    public int PerRow => ColumnsIn(Rect.Width - Padding.X - Padding.Z);

    int ColumnsIn(float width) => Columns > 0 ? Columns : Math.Max(1, (int)((width + Spacing.X + 0.01f) / (CellSize.X + Spacing.X)));

    public override Vector2 PreferredSize
    {
        get
        {
            int count = Placed().Count, columns = PerRow, rows = (count + columns - 1) / columns;
            return new(Padding.X + Padding.Z + Math.Min(count, columns) * (CellSize.X + Spacing.X) - Spacing.X,
                Padding.Y + Padding.W + MathF.Max(0, rows * (CellSize.Y + Spacing.Y) - Spacing.Y));
        }
    }

    private protected override void Apply()
    {
        int columns = PerRow, i = 0;
        var children = Placed();
        var all = PreferredSize;
        float left = Padding.X + Across(Rect.Width - all.X), top = Padding.W + Down(Rect.Height - all.Y);
        int last = children.Count % columns, missing = CenterLast && last > 0 && children.Count > columns ? columns - last : 0;
        foreach (var child in children)
        {
            child.SetWidth(CellSize.X);
            child.SetHeight(CellSize.Y);
            if (missing > 0 && i == children.Count - last) left += missing * (CellSize.X + Spacing.X) / 2;
            Put(child, new Vector2(left, top) + new Vector2(i % columns, i / columns) * (CellSize + Spacing), CellSize);
            i++;
        }
    }
}
