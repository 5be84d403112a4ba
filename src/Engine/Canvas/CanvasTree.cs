using System.Numerics;

namespace Engine;

/// <summary>
/// Everything that a canvas (or a part of one) shows, in the order of the hierarchy. The list is made again only when the scene's tree has changed.
/// </summary>
sealed class CanvasTree(Canvas? canvas, Transform? part = null)
{
    internal enum ItemKind { Graphic, Renderer, SortedRenderers, MaskBegin, MaskEnd, Whole }

    /// <summary>Something that fades or hides everything below it: a group, or a canvas inside the canvas.</summary>
    struct Cover
    {
        public CanvasGroup? Group;
        public Canvas? Canvas;
        public int Outer;
        public float Alpha;
        public bool Blocks;
    }

    public struct Item
    {
        internal Component Component;
        internal ItemKind Kind;
        internal int Cover;

        /// <summary>For a group that is drawn as a whole: the index of the first item after it.</summary>
        internal int End;
        internal WorldList.Group? Sorted;

        /// <summary>The mask on the graphic's own object, if there is one. If its ShowShape is off, the graphic isn't drawn.</summary>
        internal Mask? Mask;

        /// <summary>Draws the shape of a mask: the picture on the same object, or the rectangle.</summary>
        public readonly void DrawShape(Painter painter)
        {
            painter.World = Component.Transform.Matrix;
            painter.Alpha = 1;
            if (Component is Mask { UseImageShape: true } && Component.GetComponent<Graphic>() is { } shape)
            {
                shape.Draw(painter);
                return;
            }
            var a = Component.Rect.Area;
            painter.Quad(Texture.White, new(a.X, a.Y, a.Right, a.Top), new(0, 0, 1, 1), Color.White);
        }
    }

    readonly List<Item> _items = [];

    /// <summary>Inner layouts come first, because outer ones need to know their size.</summary>
    readonly List<LayoutComponent> _layouts = [];
    Cover[] _covers = new Cover[8];
    int _coverCount;

    public bool Stale { get; set; } = true;

    void Refresh()
    {
        if (Stale)
        {
            Stale = false;
            _items.Clear();
            _layouts.Clear();
            Array.Clear(_covers, 0, _coverCount);   // old groups in this array would keep a closed page in memory
            _coverCount = 0;
            Gather(part ?? canvas!.Transform, AddCover(null, null, -1));
        }
        for (int i = 0; i < _coverCount; i++)
        {
            ref var cover = ref _covers[i];
            bool outermost = cover.Outer < 0;
            cover.Alpha = outermost ? 1 : _covers[cover.Outer].Alpha;
            cover.Blocks = outermost || _covers[cover.Outer].Blocks;
            if (cover.Group is { Enabled: true } group)
            {
                if (!group.AsWhole) cover.Alpha *= Math.Clamp(group.Alpha, 0, 1);
                cover.Blocks &= group.BlocksPointer;
            }
            if (cover.Canvas is { Enabled: false }) (cover.Alpha, cover.Blocks) = (0, false);
        }
    }

    int AddCover(CanvasGroup? group, Canvas? inner, int outer)
    {
        if (_coverCount == _covers.Length) Array.Resize(ref _covers, _coverCount * 2);
        _covers[_coverCount] = new() { Group = group, Canvas = inner, Outer = outer };
        return _coverCount++;
    }

    void Gather(Transform at, int cover)
    {
        if (!at.Object.ActiveSelf) return;
        Mask? mask = null;
        SortingGroup? sorted = null;
        int whole = -1;
        foreach (var component in at.Object.OwnComponents)
            if (component is CanvasGroup group)
            {
                cover = AddCover(group, null, cover);
                if (!group.AsWhole) continue;
                whole = _items.Count;
                _items.Add(new() { Component = group, Kind = ItemKind.Whole, Cover = cover });
            }
            else if (component is Canvas inner && inner != canvas) cover = AddCover(null, inner, cover);
            else if (component is Mask m) mask = m;
            else if (component is SortingGroup s) sorted = s;
        if (sorted == null) GatherInside(at, cover, mask);
        else _items.Add(new() { Component = sorted, Kind = ItemKind.SortedRenderers, Cover = cover, Sorted = WorldList.Group.Of(at) });
        if (whole >= 0) _items[whole] = _items[whole] with { End = _items.Count };
    }

    void GatherInside(Transform at, int cover, Mask? mask)
    {
        foreach (var component in at.Object.OwnComponents)
            if (component is Graphic graphic)
            {
                (graphic as Image)?.Sprite?.Texture.Want();
                _items.Add(new() { Component = component, Kind = ItemKind.Graphic, Cover = cover, Mask = mask });
            }
            else if (component is Renderer) _items.Add(new() { Component = component, Kind = ItemKind.Renderer, Cover = cover });
        if (mask != null) _items.Add(new() { Component = mask, Kind = ItemKind.MaskBegin, Cover = cover });
        foreach (var child in at.ChildList) Gather(child, cover);
        foreach (var component in at.Object.OwnComponents)
            if (component is LayoutComponent layout) _layouts.Add(layout);
        if (mask != null) _items.Add(new() { Component = mask, Kind = ItemKind.MaskEnd, Cover = cover });
    }

    /// <summary>Runs the layouts until none changes any more, at most four times, because they can depend on one another.</summary>
    public void LayOut()
    {
        Refresh();
        for (int round = 0, changed = 1; round < 4 && changed > 0; round++)
        {
            changed = 0;
            foreach (var layout in _layouts)
                if (layout.LayOutIfChanged()) changed++;
        }
    }

    public void Draw(Painter painter)
    {
        Refresh();
        Draw(painter, 0, _items.Count);
        painter.Alpha = 1;
    }

    void Draw(Painter painter, int from, int end)
    {
        int pushed = 0;
        for (int i = from; i < end; i++)
        {
            var item = _items[i];
            float alpha = _covers[item.Cover].Alpha;
            switch (item.Kind)
            {
                case ItemKind.Graphic:
                    var graphic = (Graphic)item.Component;
                    if (alpha <= 0 || !graphic.Enabled || graphic.Color.A <= 0 || item.Mask is { ShowShape: false }) break;
                    painter.World = graphic.Transform.Matrix;
                    painter.Alpha = alpha;
                    if (painter.Sees(graphic.Bounds)) graphic.Draw(painter);
                    break;
                case ItemKind.Renderer when alpha > 0 && item.Component.Enabled:
                    painter.World = item.Component.Transform.Matrix;
                    painter.Alpha = alpha;
                    ((Renderer)item.Component).Draw(painter);
                    break;
                case ItemKind.SortedRenderers when alpha > 0:
                    painter.Alpha = alpha;
                    item.Sorted!.Draw(painter, null);
                    break;
                case ItemKind.MaskBegin when item.Component.Enabled:
                    painter.PushMask(item);
                    pushed++;
                    break;
                case ItemKind.MaskEnd when item.Component.Enabled && pushed > 0:
                    Targets.Pop(painter, item);
                    pushed--;
                    break;
                case ItemKind.Whole when item.Component is CanvasGroup { Enabled: true } group && (group.Alpha < 1 || group.Finish != null):
                    if (group.Alpha > 0 && alpha > 0) DrawApart(painter, group, i + 1, item.End);
                    i = item.End - 1;
                    break;
            }
        }
    }

    /// <summary>A method of its own, because its lambda would make the drawing loop allocate memory for every item.</summary>
    void DrawApart(Painter painter, CanvasGroup group, int from, int end) =>
        Drawing.DrawApart(painter, MathF.Min(group.Alpha, 1), () => Draw(painter, from, end), group.Finish);

    /// <summary>Returns the topmost graphic that the ray hits, of those that catch the pointer.</summary>
    public Graphic? Pick(Vector3 origin, Vector3 direction)
    {
        Refresh();
        Graphic? hit = null;
        int outside = 0;
        foreach (var item in _items)
            switch (item.Kind)
            {
                case ItemKind.MaskBegin when item.Component.Enabled:
                    if (outside > 0 || !Hits(item.Component.Rect, origin, direction)) outside++;
                    break;
                case ItemKind.MaskEnd when item.Component.Enabled:
                    if (outside > 0) outside--;
                    break;
                case ItemKind.Graphic when outside == 0:
                    var graphic = (Graphic)item.Component;
                    if (graphic.PointerTarget && graphic.Enabled && _covers[item.Cover].Blocks && Hits(graphic.Rect, origin, direction)
                        && !(graphic.Opening is { } opening && Hits(opening, origin, direction)))
                        hit = graphic;
                    break;
            }
        return hit;
    }

    static bool Hits(UiRect rect, Vector3 origin, Vector3 direction) => OnPlane(rect, (origin, direction)) is { } at && rect.Area.Contains(at);

    public static Vector2? OnPlane(UiRect rect, (Vector3 Origin, Vector3 Direction) ray)
    {
        if (!Matrix4x4.Invert(rect.Matrix, out var back)) return null;
        var o = Vector3.Transform(ray.Origin, back);
        var d = Vector3.TransformNormal(ray.Direction, back);
        if (d.Z == 0) return null;
        var at = o - d * (o.Z / d.Z);
        return new(at.X, at.Y);
    }
}
