using SkiaSharp;

namespace Drawing;

/// What a picture is drawn on. 0, 0 is the upper left corner, with x to the right and y down. This file has the basics:
/// fill a shape, draw its outline, clip, move. Canvas.Things.cs has whole things with light and shadow.
public sealed partial class Canvas(SKCanvas canvas)
{
    /// If another shape is given as `inside`, only what lies in it is drawn.
    public void Fill(Shape shape, Paint paint, double opacity = 1, Shape? inside = null)
    {
        using var brush = paint.Brush(shape, opacity);
        Draw(shape, brush, inside);
    }

    /// Draws a shape's outline: half of the line lies inside the shape. Lines have round corners, and round ends if they
    /// aren't dashed. `dash` is the length of the dashes and that of the gaps.
    public void Stroke(
        Shape shape,
        Paint paint,
        double width,
        double opacity = 1,
        Shape? inside = null,
        (double On, double Off)? dash = null
    )
    {
        using var brush = paint.Brush(shape, opacity);
        brush.Style = SKPaintStyle.Stroke;
        brush.StrokeWidth = (float)width;
        brush.StrokeJoin = SKStrokeJoin.Round;
        brush.StrokeCap = dash == null ? SKStrokeCap.Round : SKStrokeCap.Butt;
        using var dashes = dash is var (on, off) ? SKPathEffect.CreateDash([(float)on, (float)off], 0) : null;
        brush.PathEffect = dashes;
        Draw(shape, brush, inside);
    }

    // The following methods count for everything that is drawn until their result is disposed:
    // using (canvas.At(30, 40)) ...

    /// Moves what is drawn, turns it clockwise and scales it.
    public IDisposable At(double x, double y, double turn = 0, double scale = 1)
    {
        var end = new SKAutoCanvasRestore(canvas);
        canvas.Translate((float)x, (float)y);
        canvas.RotateDegrees((float)turn);
        canvas.Scale((float)scale);
        return end;
    }

    /// Turns what is drawn clockwise around a point.
    public IDisposable Turned(double degrees, double x, double y)
    {
        var end = new SKAutoCanvasRestore(canvas);
        canvas.RotateDegrees((float)degrees, (float)x, (float)y);
        return end;
    }

    /// Only what lies inside the shape is drawn.
    public IDisposable Inside(Shape shape)
    {
        var end = new SKAutoCanvasRestore(canvas);
        canvas.ClipPath(shape.Path, antialias: true);
        return end;
    }

    /// Makes everything together transparent, so that nothing shows through what lies over it.
    public IDisposable Faded(double opacity)
    {
        var end = new SKAutoCanvasRestore(canvas, doSave: false);
        using var layer = new SKPaint { Color = SKColors.Black.WithAlpha(Color.Byte(opacity)) };
        canvas.SaveLayer(layer);
        return end;
    }

    void Draw(Shape shape, SKPaint brush, Shape? inside)
    {
        using var clip = inside == null ? null : Inside(inside);
        canvas.DrawPath(shape.Path, brush);
    }
}
