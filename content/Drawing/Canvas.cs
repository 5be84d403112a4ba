using SkiaSharp;

namespace Drawing;

/// What a picture is drawn on. 0, 0 is the upper left corner, with x to the right and y down. README.md says which of the
/// canvas's methods is for what. This file has the two on which all others are built.
public sealed partial class Canvas(SKCanvas canvas)
{
    /// If another shape is given as `inside`, only what lies in it is drawn.
    public void Fill(Shape shape, Paint paint, double opacity = 1, Shape? inside = null) =>
        Draw(shape, paint, opacity, inside, _ => { });

    /// Draws a shape's outline: half of the line lies inside the shape. Lines have round corners. Their ends are round, too,
    /// if they aren't `flat` or dashed. `dash` is the length of the dashes and that of the gaps.
    public void Stroke(
        Shape shape,
        Paint paint,
        double width,
        double opacity = 1,
        Shape? inside = null,
        (double On, double Off)? dash = null,
        bool flat = false
    )
    {
        using var dashes = dash is var (on, off) ? SKPathEffect.CreateDash([(float)on, (float)off], 0) : null;
        Draw(shape, paint, opacity, inside, brush =>
        {
            brush.Style = SKPaintStyle.Stroke;
            brush.StrokeWidth = (float)(paint.IsInk ? FineWidth(width) : width);
            brush.StrokeJoin = SKStrokeJoin.Round;
            brush.StrokeCap = flat || dash != null ? SKStrokeCap.Butt : SKStrokeCap.Round;
            brush.PathEffect = dashes;
        });
    }

    void Draw(Shape shape, Paint paint, double opacity, Shape? inside, Action<SKPaint> prepare)
    {
        using var clip = inside == null ? null : Inside(inside);
        var place = Place;
        using var steady = Placed(ref shape);
        using var brush = paint.Brush(shape, opacity, place);
        prepare(brush);
        canvas.DrawPath(shape.Path, brush);
        Measure(shape, brush);
    }
}
