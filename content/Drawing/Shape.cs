using SkiaSharp;

namespace Drawing;

/// An outline. Each method returns a new shape and doesn't change the old one. Text with the commands of SVG paths is a
/// shape, too: "M8,7 L15,14 L22,7". Shape.Forms.cs makes simple shapes.
public partial class Shape(SKPath path)
{
    internal SKPath Path => path;

    /// The box around the shape, as if its corners weren't rounded.
    public SKRect Bounds => path.Bounds;

    public static implicit operator Shape(string commands) =>
        new(SKPath.ParseSvgPathData(commands) ?? throw new FormatException($"{commands} isn't a path"));

    /// Both shapes as one.
    public static Shape operator +(Shape a, Shape b) => Together(a, b);

    public static Shape Together(params IEnumerable<Shape> shapes)
    {
        using var all = new SKPathBuilder();
        foreach (var shape in shapes)
            all.AddPath(shape.Path, SKPathAddMode.Append);
        return new(all.Detach());
    }

    /// What lies in only one of the two shapes.
    public Shape Except(Shape other)
    {
        var both = this + other;
        both.Path.FillType = SKPathFillType.EvenOdd;
        return both;
    }

    /// What lies in both shapes.
    public Shape Common(Shape other)
    {
        var common = new SKPath();
        Path.Op(other.Path, SKPathOp.Intersect, common);
        return new(common);
    }

    public Shape At(double x, double y) => Changed(SKMatrix.CreateTranslation((float)x, (float)y));

    /// Turns the shape clockwise around a point.
    public Shape Turned(double degrees, double x = 0, double y = 0) =>
        Changed(SKMatrix.CreateRotationDegrees((float)degrees, (float)x, (float)y));

    public Shape Scaled(double factor, double x = 0, double y = 0) =>
        Changed(SKMatrix.CreateScale((float)factor, (float)factor, (float)x, (float)y));

    /// Makes the shape so many times as wide and as high.
    public Shape Stretched(double wide, double high) => Changed(SKMatrix.CreateScale((float)wide, (float)high));

    /// Exchanges left and right of the vertical line at x.
    public Shape Mirrored(double x = 0) => Changed(SKMatrix.CreateScale(-1, 1, (float)x, 0));

    /// The shape and its mirror image, for ears, sleeves and whatever else is there twice. The right one is given.
    public static Shape[] Both(Shape right) => [right.Mirrored(), right];

    /// What a line of this width along the outline covers. Its ends are round if they aren't `flat`.
    public Shape Thick(double width, bool flat = false)
    {
        using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = (float)width };
        (pen.StrokeJoin, pen.StrokeCap) = (SKStrokeJoin.Round, flat ? SKStrokeCap.Butt : SKStrokeCap.Round);
        return new(pen.GetFillPath(Path));
    }

    internal Shape Changed(SKMatrix matrix)
    {
        var changed = new SKPath();
        Path.Transform(in matrix, changed);
        return new(changed);
    }
}
