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
    /// light's width are measured from the outline. `dark` and `bright` are their strengths. `inside` draws on the shape,
    /// below its shadow.
    public void Solid(
        Shape shape,
        Paint paint,
        double line = 4.5,
        (double X, double Y)? shadow = null,
        double light = 2,
        double dark = .42,
        double bright = .6,
        Action? inside = null
    )
    {
        var (x, y) = shadow ?? (4, 5);
        Fill(shape, paint);
        if (inside != null)
            using (Inside(shape))
                inside();
        Edge(shape, -line / 2 - x, -line / 2 - y, Shade, dark);
        Edge(shape, line / 2 + light, line / 2 + light, Light, bright);
        Stroke(shape, Ink, line);
    }

    /// A thing as figures wear it and shops sell it: rounder than the parts of pages, with thicker lines. A plain colour
    /// becomes a soft gradient.
    public void Body(
        Shape shape,
        Paint paint,
        double line = 7,
        (double X, double Y)? shadow = null,
        double light = 4,
        double dark = .36,
        double bright = .45,
        Action? inside = null
    ) => Solid(shape, paint.Softened, line, shadow ?? (5.5, 5.5), light, dark, bright, inside);

    /// Colours one side of a shape: the part that stays uncovered if the shape moves by x, y. So with positive numbers
    /// it's the upper left side, and with negative numbers the lower right one.
    public void Edge(Shape shape, double x, double y, Paint paint, double opacity = 1)
    {
        if (opacity > 0 && (x, y) != (0, 0))
            Fill(shape.Except(shape.At(x, y)), paint, opacity, inside: shape);
    }

    /// A thick line with an outline.
    public void Outlined(Shape shape, Paint paint, double width, double line = 3)
    {
        Stroke(shape, Ink, width + 2 * line);
        Stroke(shape, paint, width);
    }

    /// A thick line with an outline, shadow and light, like a rope or an arm.
    public void Cord(Shape shape, Color color, double width, double line = 6, double bright = .5)
    {
        Outlined(shape, Dim(color, .36), width, line);
        Stroke(shape.At(-width * .1, -width * .1), color, width * .78);
        if (bright > 0)
            Stroke(shape.At(-width * .2, -width * .2), Lit(color, .75), width * .17, bright);
    }

    /// A light that fades out towards its edge.
    public void Halo(double x, double y, double radius, Color color, double opacity = .8) =>
        Fill(
            Shape.Circle(x, y, radius),
            Paint.Glow(x, y, radius, (0, color, opacity), (.45, color, opacity * .4), (1, color, 0))
        );

    /// The shadow of a surface on the page below it. `line` is the width of the surface's outline.
    public void Shadow(Shape shape, double line, double down, double opacity = .38)
    {
        using (Faded(opacity))
            Inked(shape.At(0, down), Ink, line);
    }
}
