using SkiaSharp;

namespace Drawing;

/// Icons and effects. They are made of many glossy parts, which have one thick outline together.
public sealed partial class Canvas
{
    /// The shadow on glossy parts.
    const string Mauve = "#43267C";

    /// Where the whole began that is being drawn.
    SKMatrix? _whole;

    /// The parts that were drawn, as they lie in the whole.
    readonly List<Shape> _parts = [];

    /// Draws a thing that is made of many parts, with an outline around all of them. Only lines, fire and light have none. Parts
    /// may be moved, turned and scaled: the light still comes from the upper left, and lines keep their width. If the thing
    /// stands `on` a shape, it casts a shadow on it. `draw` is called twice, because the outline lies below all parts.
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

    /// A part with a shadow at its lower right, and a thin light that runs beside its outline. `inside` draws on the shape,
    /// above that shadow.
    public void Glossy(Shape shape, Paint paint, double line = 7, double shadow = 11, double light = .5, Action? inside = null)
    {
        Fill(shape, Shining(paint));
        Edge(shape, -shadow, -shadow, Mauve, .42);
        if (inside != null)
            using (Inside(shape))
                inside();
        var apart = line / 2 + 3.5;
        if (light > 0)
            Stroke(Shifted(shape, apart, apart), Light, 4, light, inside: shape);
        Stroke(shape, Ink, line);
        Belongs(shape);
    }

    /// A round part, like a can that stands upright: stripes of light and shadow run down on it.
    public void Can(Shape shape, Paint paint, double line = 7, double shadow = 6, double light = .5, Action? inside = null)
    {
        Glossy(shape, paint, line, shadow, light, Stripes);

        void Stripes()
        {
            var box = shape.Path.TightBounds;
            var half = box.Width / 2;
            var right = Place.MapVector(1, 0);
            using (At(box.MidX, 0, mirrored: right.X + right.Y < 0))
            {
                Fill(Shape.Box(-half * .66, box.Top, -half * .34, box.Bottom), "#FFF3C0", .7);
                Fill(Shape.Box(half * .42, box.Top, half, box.Bottom), Mauve, .3);
            }
            inside?.Invoke();
        }
    }

    /// A surface that lies deeper than what surrounds it, like a clock's face.
    public void Hollow(Shape shape, Paint paint, double shadow = 7)
    {
        Fill(shape, Shining(paint));
        Edge(shape, shadow, shadow, Mauve, .28);
        Stroke(shape, Ink, 7);
    }

    static Paint Shining(Paint paint) => paint.Softened(color => Paint.Soft(color, Mix(color, Mauve, .12)));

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

    /// Moves the points of a shape instead of the canvas, so that light and lines stay as they are.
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
