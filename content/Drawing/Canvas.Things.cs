using static Drawing.Colors;

namespace Drawing;

/// Whole things in the game's style: the light comes from the upper left, shadows are violet with hard edges, and
/// everything has a dark outline.
public sealed partial class Canvas
{
    /// A shape with an outline.
    public void Inked(Shape shape, Paint paint, double line = 4)
    {
        Fill(shape, paint);
        Stroke(shape, Ink, line);
    }

    /// A shape with an outline, a shadow at its lower right, and a thin light at its upper left. The shadow's size and the
    /// light's width are measured from the outline. `dark` and `bright` are their strengths.
    public void Solid(
        Shape shape,
        Paint paint,
        double line = 4.5,
        (double X, double Y)? shadow = null,
        double light = 2,
        double dark = .42,
        double bright = .6
    )
    {
        var (x, y) = shadow ?? (4, 5);
        Fill(shape, paint);
        Edge(shape, -line / 2 - x, -line / 2 - y, Shade, dark);
        Edge(shape, line / 2 + light, line / 2 + light, Light, bright);
        Stroke(shape, Ink, line);
    }

    /// Colours one side of a shape: the part that stays uncovered if the shape moves by x, y. So with positive numbers
    /// it's the upper left side, and with negative numbers the lower right one.
    public void Edge(Shape shape, double x, double y, Paint paint, double opacity = 1)
    {
        if (opacity > 0)
            Fill(shape.Except(shape.At(x, y)), paint, opacity, inside: shape);
    }

    /// A thick line with an outline.
    public void Outlined(Shape shape, Paint paint, double width, double line = 3)
    {
        Stroke(shape, Ink, width + 2 * line);
        Stroke(shape, paint, width);
    }

    /// The shadow of a surface on the page below it. `line` is the width of the surface's outline.
    public void Shadow(Shape shape, double line, double down, double opacity = .38)
    {
        using (Faded(opacity))
            Inked(shape.At(0, down), Ink, line);
    }
}
