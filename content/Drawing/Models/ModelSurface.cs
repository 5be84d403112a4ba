namespace Drawing.Models;

/// A side of a solid. Shapes are drawn on it as on a canvas, but y goes up, and widths are those of the model.
public sealed class ModelSurface
{
    readonly Solid _solid;
    readonly Func<Corner, Spot>[] _places;

    /// Finds the places of a shape's points. If there are several places, everything is drawn on each of them.
    internal ModelSurface(Solid solid, params Func<Corner, Spot>[] places) => (_solid, _places) = (solid, places);

    public void Fill(Shape shape, Color color, double opacity = 1) => Draw(new(shape, Fill: color, Opacity: opacity));

    public void Stroke(Shape shape, Color color, double width, bool dashed = false) =>
        Draw(new(shape, Line: color, Width: width, IsDashed: dashed));

    /// A shape with an outline.
    public void Inked(Shape shape, Color color, double line = .12) => Draw(new(shape, color, Ink, line));

    void Draw(Mark mark)
    {
        foreach (var place in _places)
            _solid.Marks.Add((mark, place));
    }
}

/// A point of a surface, and the direction in which the surface looks there.
readonly record struct Spot(Point Place, Point Normal);

/// What is drawn on a surface.
sealed record Mark(
    Shape Shape,
    Color? Fill = null,
    Color? Line = null,
    double Width = 0,
    double Opacity = 1,
    bool IsDashed = false
)
{
    public void Draw(Canvas canvas, ModelCamera camera, Func<Corner, Spot> place)
    {
        var middle = place((Shape.Bounds.MidX, Shape.Bounds.MidY));
        if (!camera.Sees(middle.Place, middle.Normal) || Fill == null && Width < camera.Finest)
            return;
        var seen = Shape.Moved(point => camera.At(place(point).Place));
        if (Fill is { } fill)
            canvas.Fill(seen, fill, Opacity);
        var width = Math.Max(.9, Width * camera.Scale(middle.Place));
        if (Line is { } line)
            canvas.Stroke(seen, line, width, dash: IsDashed ? (3.6 * width, 1.8 * width) : null);
    }
}
