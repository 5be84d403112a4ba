using System.Numerics;

namespace Engine;

/// <summary>Finds what a pointer hits at a point of the screen, and where an object can be hit.</summary>
static class Picking
{
    /// <summary>
    /// The points of an object where a press is tried, as parts of its size. The middle comes first, because corners are often round or covered.
    /// </summary>
    static readonly Vector2[] s_tries =
        [new(0.5f, 0.5f), new(0.5f, 0.25f), new(0.5f, 0.75f), new(0.25f, 0.5f), new(0.75f, 0.5f), new(0.2f, 0.2f), new(0.8f, 0.8f)];

    public static Graphic? At(Vector2 position)
    {
        if (position.X < 0 || position.Y < 0 || position.X >= Host.Current.ScreenWidth || position.Y >= Host.Current.ScreenHeight) return null;
        Drawing.World.Refresh();
        Graphic? hit = null;
        Canvas? from = null;
        foreach (var canvas in Drawing.World.Canvases)
        {
            if (!canvas.Enabled || canvas.Camera is { Target: not null } || from != null && Below(canvas, from)) continue;
            var (origin, direction) = canvas.RayThrough(position);
            if (canvas.Tree.Pick(origin, direction) is { } graphic) (hit, from) = (graphic, canvas);
        }
        return hit;
    }

    /// <summary>
    /// Screen canvases without a camera lie over all others. Otherwise the camera's depth decides, then the sorting layer and order, then the
    /// hierarchy.
    /// </summary>
    static bool Below(Canvas canvas, Canvas other)
    {
        int DepthOf(Canvas c) => c.Camera.Alive() ? c.Camera.Depth : c.Mode == CanvasMode.Screen ? int.MaxValue : int.MinValue;
        int depth = DepthOf(canvas).CompareTo(DepthOf(other));
        if (depth == 0) depth = SortingLayers.IndexOf(canvas.SortingLayer).CompareTo(SortingLayers.IndexOf(other.SortingLayer));
        return (depth == 0 ? canvas.SortingOrder.CompareTo(other.SortingOrder) : depth) < 0;
    }

    /// <summary>Returns where a press hits the topmost object with this name or end of path. Null while none can be hit.</summary>
    public static Vector2? Find(string name)
    {
        Vector2? found = null;
        var path = name.Split('/');
        foreach (var root in Scenes.Roots) Search(root, path, ref found);
        return found;
    }

    /// <summary>Goes through the whole tree, because the last object in the hierarchy lies on top.</summary>
    static void Search(Transform at, string[] path, ref Vector2? found)
    {
        if (!at.Object.ActiveSelf) return;
        if (IsNamed(at, path) && PlaceOf(at) is { } place) found = place;
        foreach (var child in at.ChildList) Search(child, path, ref found);
    }

    static bool IsNamed(Transform? at, string[] path)
    {
        for (int i = path.Length - 1; i >= 0; i--, at = at.Parent)
            if (at == null || at.Object.Name != path[i]) return false;
        return true;
    }

    static Vector2? PlaceOf(Transform target)
    {
        if (target is not UiRect rect || rect.Object.GetComponentInParent<Canvas>() == null) return null;
        var area = rect.Area;
        foreach (var part in s_tries)
        {
            var screen = ToScreen(rect, new(area.X + area.Width * part.X, area.Y + area.Height * part.Y));
            if (At(screen) is { } hit && hit.Transform.IsChildOf(target)) return screen;
        }
        return null;
    }

    /// <summary>
    /// Returns where a point of the screen lies on the rectangle's plane, in the rectangle's coordinates. Null when the plane is seen from its edge.
    /// </summary>
    public static Vector2? OnRect(UiRect rect, Vector2 screen) =>
        Outermost(rect) is { } canvas ? CanvasTree.OnPlane(rect, canvas.RayThrough(screen)) : null;

    public static Vector2 ToScreen(UiRect rect, Vector2 point)
    {
        var canvas = Outermost(rect);
        var world = rect.ToWorld(new(point, 0));
        if ((canvas?.Camera.OrNull() ?? (canvas is { Mode: CanvasMode.World } ? Camera.Main : null)) is { } camera)
            return camera.WorldToScreen(world);
        if (canvas == null) return new(-1);
        var view = Vector3.Transform(world, canvas.OverlayView);
        return (new Vector2(view.X, view.Y) + Vector2.One) / 2 * new Vector2(canvas.PixelWidth, canvas.PixelHeight);
    }

    static Canvas? Outermost(Transform at)
    {
        Canvas? canvas = null;
        for (var t = at; t != null; t = t.Parent) canvas = t.Object.GetComponent<Canvas>() ?? canvas;
        return canvas;
    }
}
