using SkiaSharp;

namespace Drawing;

/// What a shape is filled with: a colour or a gradient. A gradient depends on the box around the shape, or on the place to which
/// the canvas has moved it.
public sealed class Paint(Color color, Func<SKRect, SKMatrix, SKShader>? gradient = null)
{
    public static implicit operator Paint(string color) => new(color);

    public static implicit operator Paint(Color color) => new(color);

    /// A gradient from one point to another.
    public static Paint Fade(double x, double y, double toX, double toY, params Stop[] stops) =>
        Straight((x, y), (toX, toY), stops, OnCanvas);

    /// A gradient from one height to another.
    public static Paint Down(double top, double bottom, params Stop[] stops) => Fade(0, top, 0, bottom, stops);

    /// A gradient over the box around the shape, from its upper left corner to the point x, y. 1, 1 is its lower right
    /// corner.
    public static Paint Across(double x, double y, params Stop[] stops) => Straight((0, 0), (x, y), stops, FromCorner);

    /// A gradient from the upper left of the shape to its lower right, for things that are lit from there.
    public static Paint Across(params Stop[] stops) => Across(.8, 1, stops);

    /// A colour that is a little brighter at the upper left of the shape, and darker at its lower right.
    public static Paint Soft(Color color, double light = .2, double dark = .16) =>
        Across(Lit(color, light), color, Dim(color, dark));

    /// A gradient for something round and shining. The first colour is at the upper left, in a warm light.
    public static Paint Soft(Color from, Color to) => Across(1, 1, Mix(from, "#FFE3B0", .22), to);

    /// A gradient from a point in all directions.
    public static Paint Outwards(double x, double y, double radius, params Stop[] stops) =>
        Round((x, y), radius, stops, OnCanvas);

    /// A gradient from the middle of the shape to its edges. In an oval the colours are ovals, too.
    public static Paint Outwards(params Stop[] stops) => Round((0, 0), 1, stops, FromMiddle);

    internal bool IsInk => gradient == null && color == Ink;

    /// Makes a gradient of a plain colour.
    internal Paint Softened(Func<Color, Paint> soft) => gradient == null ? soft(color) : this;

    internal SKPaint Brush(Shape shape, double opacity, SKMatrix place)
    {
        var brush = new SKPaint { IsAntialias = true, Color = color.Seen(opacity) };
        using var shader = gradient?.Invoke(shape.Path.TightBounds, place);
        brush.Shader = shader;
        return brush;
    }

    static Paint Straight(Corner from, Corner to, Stop[] stops, Func<SKRect, SKMatrix, SKMatrix> units) =>
        new(Ink, (box, place) =>
            SKShader.CreateLinearGradient(
                from.Place,
                to.Place,
                Seen(stops),
                Places(stops),
                SKShaderTileMode.Clamp,
                units(box, place)
            )
        );

    static Paint Round(Corner middle, double radius, Stop[] stops, Func<SKRect, SKMatrix, SKMatrix> units) =>
        new(Ink, (box, place) =>
            SKShader.CreateRadialGradient(
                middle.Place,
                (float)radius,
                Seen(stops),
                Places(stops),
                SKShaderTileMode.Clamp,
                units(box, place)
            )
        );

    // In which units the places of a gradient are written: those of the canvas, or parts of the box around the shape, counted
    // from its upper left corner or from its middle
    static SKMatrix OnCanvas(SKRect box, SKMatrix place) => place;

    static SKMatrix FromCorner(SKRect box, SKMatrix place) => new(box.Width, 0, box.Left, 0, box.Height, box.Top, 0, 0, 1);

    static SKMatrix FromMiddle(SKRect box, SKMatrix place) =>
        new(box.Width / 2, 0, box.MidX, 0, box.Height / 2, box.MidY, 0, 0, 1);

    static SKColor[] Seen(Stop[] stops) => [.. stops.Select(stop => stop.Color.Seen(stop.Opacity))];

    static float[] Places(Stop[] stops) => [.. stops.Select((stop, i) => (float)(stop.Place ?? (double)i / (stops.Length - 1)))];
}

/// A colour of a gradient, and its place between the beginning (0) and the end (1). Without places, all colours are
/// equally far apart.
public readonly record struct Stop(Color Color, double? Place = null, double Opacity = 1)
{
    public static implicit operator Stop(string color) => new(color);

    public static implicit operator Stop(Color color) => new(color);

    public static implicit operator Stop((double Place, string Color) stop) => new(stop.Color, stop.Place);

    public static implicit operator Stop((double Place, Color Color) stop) => new(stop.Color, stop.Place);

    public static implicit operator Stop((double Place, string Color, double Opacity) stop) =>
        new(stop.Color, stop.Place, stop.Opacity);

    public static implicit operator Stop((double Place, Color Color, double Opacity) stop) =>
        new(stop.Color, stop.Place, stop.Opacity);
}
