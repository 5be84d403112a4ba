namespace Drawing;

/// Shapes and lines with a dark outline, as almost everything in the game has one.
public sealed partial class Canvas
{
    (double Line, double Scale)? _fine;

    /// A shape with an outline. What lies in `shade` is in the shadow, and what lies in `light` shines.
    public void Inked(
        Shape shape,
        Paint paint,
        double line = 4,
        Shape? shade = null,
        Shape? light = null,
        double dark = .38,
        double bright = .5
    )
    {
        Fill(shape, paint);
        if (shade != null)
            Fill(shade, Shade, dark, inside: shape);
        if (light != null)
            Fill(light, Light, bright, inside: shape);
        Stroke(shape, Ink, line);
    }

    /// A thick line with an outline.
    public void Outlined(Shape shape, Paint paint, double width, double line = 3)
    {
        Stroke(shape, Ink, width + 2 * line);
        Stroke(shape, paint, width);
    }

    /// A thick line with an outline, shadow and light, like a rope.
    public void Cord(Shape shape, Color color, double width, double line = 6, double bright = .5)
    {
        Outlined(shape, Dim(color, .36), width, line);
        Stroke(Shifted(shape, -width * .1, -width * .1), color, width * .78);
        if (bright > 0)
            Stroke(Shifted(shape, -width * .2, -width * .2), Lit(color, .75), width * .17, bright);
        Belongs(shape, width + line);
    }

    /// An arm or a leg. Unlike a cord, it becomes thinner if the whole figure is drawn smaller.
    public void Limb(Shape shape, Color color, double width, double line = 5) =>
        Cord(shape, color, width * ScaleOf(Place), line, bright: .45);

    /// Colours one side of a shape: the part that stays uncovered if the shape moves by x, y. So with positive numbers
    /// it's the upper left side, and with negative numbers the lower right one.
    public void Edge(Shape shape, double x, double y, Paint paint, double opacity = 1)
    {
        if (opacity > 0 && (x, y) != (0, 0))
            Fill(shape.Except(Shifted(shape, x, y)), paint, opacity, inside: shape);
    }

    /// The shadow of a surface on the page below it. `line` is the width of the surface's outline.
    public void Shadow(Shape shape, double line, double down, double opacity = .38)
    {
        using (Faded(opacity))
            Inked(shape.At(0, down), Ink, line);
    }

    /// Makes the dark outlines thinner, for a picture that is shown larger than others. Call it before anything is drawn.
    public void Fine(double line = .55) => _fine = (line, Scale);

    /// Parts that are drawn smaller have thin outlines anyway. A thick outline lies under a coloured line, so only its
    /// visible edge becomes thinner.
    double FineWidth(double width) =>
        _fine is var (line, scale) ? width - Math.Min(width, 9) * (1 - Math.Min(1, line * scale / Scale)) : width;
}
