using SkiaSharp;

namespace Drawing;

/// Where things are drawn, and how large. What these methods return ends their effect when it's disposed:
/// using (canvas.At(30, 40)) ...
public sealed partial class Canvas
{
    /// Moves what is drawn, turns it clockwise and scales it. `mirrored` exchanges left and right before that.
    public IDisposable At(double x, double y, double turn = 0, double scale = 1, bool mirrored = false)
    {
        var end = new SKAutoCanvasRestore(canvas);
        canvas.Translate((float)x, (float)y);
        canvas.RotateDegrees((float)turn);
        canvas.Scale((float)(mirrored ? -scale : scale), (float)scale);
        return end;
    }

    /// Turns what is drawn clockwise around a point.
    public IDisposable Turned(double degrees, double x, double y)
    {
        var end = new SKAutoCanvasRestore(canvas);
        canvas.RotateDegrees((float)degrees, (float)x, (float)y);
        return end;
    }

    /// Stretches what is drawn by these factors: (1, .4) is the view of something round that lies on the ground.
    public IDisposable Stretched(double width, double height, double x = 0, double y = 0) =>
        Plane((x, y), (width, 0), (0, height));

    /// Draws on a plane in space. `right` and `down` are where these directions of the plane point to in the picture.
    public IDisposable Plane(Corner middle, Corner right, Corner down)
    {
        var end = new SKAutoCanvasRestore(canvas);
        SKPoint at = middle.Place,
            x = right.Place,
            y = down.Place;
        canvas.Concat(new SKMatrix(x.X, y.X, at.X, x.Y, y.Y, at.Y, 0, 0, 1));
        return end;
    }

    /// Only what lies inside the shape is drawn.
    public IDisposable Inside(Shape shape)
    {
        var end = new SKAutoCanvasRestore(canvas);
        canvas.ClipPath(shape.Path, antialias: true);
        if (_measures)
            Narrow(shape);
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

    double Scale => ScaleOf(canvas.TotalMatrix);

    static double ScaleOf(SKMatrix place) => Math.Sqrt(Math.Abs(place.ScaleX * place.ScaleY - place.SkewX * place.SkewY));
}
