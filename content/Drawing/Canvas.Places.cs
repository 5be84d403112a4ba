using SkiaSharp;

namespace Drawing;

/// Where things are drawn, and how large. All methods that return something to dispose count for what is drawn until then:
/// using (canvas.At(30, 40)) ...
public sealed partial class Canvas
{
    // What was drawn until now, on a canvas that only measures
    bool _measures,
        _halos;
    SKRect? _reach;

    (double Line, double Scale)? _fine;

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

    /// Makes the dark outlines thinner, for a picture that is shown larger than others. Call it before anything is drawn.
    public void Fine(double line = .55) => _fine = (line, Scale);

    /// Parts that are drawn smaller have thin outlines anyway. A thick outline lies under a coloured line, so only its
    /// visible edge becomes thinner.
    double Inked(double width) =>
        _fine is var (line, scale) ? width - Math.Min(width, 9) * (1 - Math.Min(1, line * scale / Scale)) : width;

    double Scale => ScaleOf(canvas.TotalMatrix);

    static double ScaleOf(SKMatrix place) => Math.Sqrt(Math.Abs(place.ScaleX * place.ScaleY - place.SkewX * place.SkewY));

    /// Draws a thing in the middle of a picture, and smaller if it's too large for that. If only a part of the thing is
    /// drawn, `whole` draws all of it, so that the part is where it belongs.
    public void Center(double width, double height, Action<Canvas> draw, Action<Canvas>? whole = null)
    {
        const double Margin = 3.5;
        var box = Around(whole ?? draw, halos: false);
        var scale = Math.Min(1, Math.Min((width - 2 * Margin) / box.Width, (height - 2 * Margin) / box.Height));
        using (At(width / 2 - scale * box.MidX, height / 2 - scale * box.MidY, scale: scale))
            draw(this);
    }

    /// The box around everything that a method draws, outlines included.
    public static SKRect Around(Action<Canvas> draw, bool halos = true) => Try(draw, halos: halos)._reach ?? SKRect.Empty;

    /// Draws on a canvas that nobody sees, to find out what is drawn. `place` is where that is in a whole.
    static Canvas Try(Action<Canvas> draw, SKMatrix? place = null, bool halos = true)
    {
        const int Far = 10000;
        using var recorder = new SKPictureRecorder();
        var hidden = recorder.BeginRecording(new(-Far, -Far, Far, Far));
        var trial = new Canvas(hidden) { _whole = place == null ? null : SKMatrix.Identity, _measures = true, _halos = halos };
        hidden.SetMatrix(place ?? SKMatrix.Identity);
        draw(trial);
        return trial;
    }

    void Measure(Shape shape, SKPaint brush)
    {
        if (!_measures)
            return;
        var box = Seen(shape);
        if (brush.Style == SKPaintStyle.Stroke)
        {
            var half = brush.StrokeWidth / 2 * (float)Scale;
            box.Inflate(half, half);
        }
        box.Intersect(canvas.DeviceClipBounds);
        if (!box.IsEmpty)
            _reach = _reach is { } reach ? SKRect.Union(reach, box) : box;
    }

    /// The bounds of a clip are too wide if it has curves, so this adds the box around it.
    void Narrow(Shape clip)
    {
        var (place, box) = (canvas.TotalMatrix, Seen(clip));
        canvas.ResetMatrix();
        canvas.ClipRect(box);
        canvas.SetMatrix(place);
    }

    SKRect Seen(Shape shape) => shape.Changed(canvas.TotalMatrix).Path.TightBounds;
}
