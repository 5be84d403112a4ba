using SkiaSharp;

namespace Drawing;

/// Moved, turned and changed shapes.
public partial class Shape
{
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

    /// The outline of a convex shape that has a depth: all that it covers if it moves by x, y.
    public Shape Deep(double x, double y)
    {
        using var outline = new SKPathMeasure(Path);
        var across = Enumerable
            .Range(0, 200)
            .Select(i => outline.GetPosition(outline.Length * i / 200))
            .OrderBy(point => point.X * y - point.Y * x)
            .Select(point => new Corner(point.X, point.Y))
            .ToList();
        Corner first = across[0],
            last = across[^1];
        return Merged(this, At(x, y), Corners(first, (first.X + x, first.Y + y), (last.X + x, last.Y + y), last));
    }

    internal Shape Changed(SKMatrix matrix)
    {
        var changed = new SKPath();
        Path.Transform(in matrix, changed);
        return new(changed);
    }
}
