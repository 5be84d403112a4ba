using SkiaSharp;

namespace Drawing;

/// How large something is that a method draws. To find out, the method draws it on a canvas that nobody sees.
public sealed partial class Canvas
{
    /// Whether this is such a canvas, and whether the light around things counts there.
    bool _measures,
        _halos;

    /// The box around what was drawn until now.
    SKRect? _reach;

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

    /// Draws on a canvas that nobody sees. `place` is where that is in a whole.
    static Canvas Try(Action<Canvas> draw, SKMatrix? place = null, bool halos = true)
    {
        const int Far = 10000;
        using var recorder = new SKPictureRecorder();
        var hidden = recorder.BeginRecording(new(-Far, -Far, Far, Far));
        var trial = new Canvas(hidden)
        {
            _whole = place == null ? null : SKMatrix.Identity,
            _measures = true,
            _halos = halos,
        };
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
