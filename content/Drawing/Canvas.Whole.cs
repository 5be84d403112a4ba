using SkiaSharp;

namespace Drawing;

/// Things that are made of many parts.
public sealed partial class Canvas
{
    /// Where the whole began that is being drawn.
    SKMatrix? _whole;

    /// The parts that were drawn, as they lie in the whole.
    readonly List<Shape> _parts = [];

    /// Draws a thing with an outline around all its parts together. Only lines, fire and light have none. Parts may be moved,
    /// turned and scaled: the light still comes from the upper left, and lines keep their width. If the thing stands `on` a
    /// shape, it casts a shadow on it. `draw` is called twice, because the outline lies below all parts.
    public void Whole(Action<Canvas> draw, double line = 15, Shape? on = null)
    {
        var outer = _whole;
        _whole ??= canvas.TotalMatrix;
        var parts = Try(draw, Place)._parts;
        if (on != null)
            using (Inside(on))
            using (Faded(.35))
                Outline(6, 9);
        Outline(0, 0);
        var before = _parts.Count;
        draw(this);
        _parts.RemoveRange(before, _parts.Count - before); // they have their outline
        _whole = outer;

        void Outline(double x, double y)
        {
            using var end = new SKAutoCanvasRestore(canvas);
            canvas.SetMatrix(_whole.Value);
            foreach (var part in parts)
                Inked(part.At(x, y), Ink, line);
        }
    }

    /// Parts may be moved, turned and scaled as in a whole, but there is no outline around them.
    public void Steady(Action<Canvas> draw)
    {
        var outer = _whole;
        _whole ??= canvas.TotalMatrix;
        draw(this);
        _whole = outer;
    }

    /// Remembers a part of the whole. `width` is that of a line.
    void Belongs(Shape part, double? width = null)
    {
        if (_whole == null)
            return;
        part = part.Changed(Place);
        _parts.Add(width is { } thick ? part.Thick(thick) : part);
    }

    /// How things are moved, turned and scaled inside the whole.
    SKMatrix Place => _whole is { } whole ? SKMatrix.Concat(whole.Invert(), canvas.TotalMatrix) : SKMatrix.Identity;

    /// Inside a whole, moves the points of a shape instead of the canvas, so that light and lines stay as they are.
    SKAutoCanvasRestore? Placed(ref Shape shape)
    {
        if (_whole is not { } whole)
            return null;
        shape = shape.Changed(Place);
        var end = new SKAutoCanvasRestore(canvas);
        canvas.SetMatrix(whole);
        return end;
    }

    /// Moves a shape in the picture's direction, even if the canvas is turned.
    Shape Shifted(Shape shape, double x, double y)
    {
        var way = Place.Invert().MapVector((float)x, (float)y);
        return shape.At(way.X, way.Y);
    }
}
