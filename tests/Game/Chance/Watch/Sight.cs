using System.Numerics;
using Engine;

/// <summary>
/// The objects that can be seen, and their pictures. An object can't be seen while it's transparent or empty, outside a canvas or its masks, or
/// behind an opaque picture of its own canvas.
/// </summary>
static class Sight
{
    /// <summary>Anything more transparent can't be seen.</summary>
    const float LeastAlpha = 0.03f;

    public readonly record struct Place(Graphic Graphic, Area Area, float Alpha);

    /// <summary>Returns the graphics on canvases that can be seen.</summary>
    public static List<Place> Seen(List<Component> components) =>
        [.. components.OfType<Canvas>().Where(canvas => canvas.Transform.Parent?.Object.GetComponentInParent<Canvas>() == null).SelectMany(Seen)];

    public static IEnumerable<string> Met(List<Component> components, List<Place> seen)
    {
        foreach (var component in components)
            if (component is Graphic or Renderer && !IsTouchArea(component) && ShowsSomething(component)) yield return $"{Watch.Made}object {Reach.NameOf(component.Object)}";
        var inWorld = components.OfType<Renderer>().Where(renderer => renderer.Enabled && renderer.Color.A > LeastAlpha);
        foreach (var component in inWorld.Concat<Component>(seen.Select(place => place.Graphic)).Where(ShowsSomething))
        {
            yield return $"object {Reach.NameOf(component.Object)}";
            if (Loaded.PathOf(PictureOf(component)) is { } picture) yield return Loaded.NameOf(picture);
        }
    }

    static Sprite? PictureOf(Component component) => component switch
    {
        Image image => image.GetComponent<Selectable>() switch
        {
            { Interactable: false, DisabledSprite: { } disabled } => disabled,
            { IsPressed: true, PressedSprite: { } pressed } => pressed,
            _ => image.Sprite,
        },
        SpriteRenderer renderer => renderer.Sprite,
        _ => null,
    };

    /// <summary>Whether the component is only there to be pressed or to give a mask its shape.</summary>
    static bool IsTouchArea(Component component) =>
        component is Image { PointerTarget: true, Color.A: 0 } || component.GetComponent<Mask>() is { ShowShape: false };

    static bool ShowsSomething(Component component) => component switch
    {
        Image { Type: ImageType.Filled, FillAmount: <= 0 } or Label { Text: "" } or SpriteRenderer { Sprite: null } => false,
        FrameEffect effect => Hidden.In(effect, "_state") != null,
        _ => true,
    };

    static List<Place> Seen(Canvas canvas)
    {
        List<Place> places = [];
        Gather(canvas, canvas.Transform, 1, canvas.Mode == CanvasMode.Screen ? canvas.Rect.Area : new(-1e6f, -1e6f, 2e6f, 2e6f), places);
        List<Place> seen = [];
        List<Area> covers = [];
        for (int i = places.Count - 1; i >= 0; i--)
        {
            var (graphic, area, alpha) = places[i];
            if (alpha < LeastAlpha || area.Width <= 0 || area.Height <= 0 || covers.Exists(cover => Cut(area, cover) == area)) continue;
            seen.Add(places[i]);
            if (alpha >= 1 && graphic is Image { Material: null, Type: not ImageType.Filled } image && (image.Sprite == null || image.Opaque)) covers.Add(area);
        }
        return seen;
    }

    /// <summary>Collects the graphics in the order in which they are drawn.</summary>
    static void Gather(Canvas canvas, Transform at, float alpha, Area within, List<Place> places)
    {
        if (!at.Object.ActiveSelf) return;
        foreach (var component in at.Object.Components)
            if (component is CanvasGroup { Enabled: true } group) alpha *= group.Alpha;
            else if (component is Canvas { Enabled: false }) alpha = 0;
        foreach (var component in at.Object.Components)
            if (component is Graphic { Enabled: true } graphic)
                places.Add(new(graphic, graphic is SkeletonGraphic ? within : Cut(AreaOf(canvas, graphic.Rect), within), alpha * graphic.Color.A));
        if (at.Object.GetComponent<Mask>() is { Enabled: true }) within = Cut(AreaOf(canvas, at.Object.Rect), within);
        for (int i = 0; i < at.ChildCount; i++) Gather(canvas, at.GetChild(i), alpha, within, places);
    }

    /// <summary>Returns the area in the canvas's own units.</summary>
    static Area AreaOf(Canvas canvas, UiRect rect)
    {
        var corners = new Vector3[4];
        rect.GetWorldCorners(corners);
        for (int i = 0; i < corners.Length; i++) corners[i] = canvas.Transform.ToLocal(corners[i]);
        Vector3 low = corners.Aggregate(Vector3.Min), high = corners.Aggregate(Vector3.Max);
        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    static Area Cut(in Area one, in Area other)
    {
        float x = MathF.Max(one.X, other.X), y = MathF.Max(one.Y, other.Y);
        return new(x, y, MathF.Min(one.Right, other.Right) - x, MathF.Min(one.Top, other.Top) - y);
    }
}
