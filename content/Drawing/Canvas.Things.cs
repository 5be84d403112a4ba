namespace Drawing;

/// Whole things in the game's style: the light comes from the upper left, shadows are violet with hard edges, and
/// everything has a dark outline.
public sealed partial class Canvas
{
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

    /// A shape with an outline, a shadow at its lower right, and a thin light at its upper left. Both are measured from the
    /// outline, and 0 means none. `dark` and `bright` are their strengths. `inside` draws on the shape, below its shadow.
    public void Solid(
        Shape shape,
        Paint paint,
        double line = 4.5,
        Width? shadow = null,
        Width? light = null,
        double dark = .42,
        double bright = .6,
        Action? inside = null
    )
    {
        Fill(shape, paint);
        if (inside != null)
            using (Inside(shape))
                inside();
        var (right, down) = shadow ?? (4, 5);
        if ((right, down) != (0, 0))
            Edge(shape, -line / 2 - right, -line / 2 - down, Shade, dark);
        var (left, up) = light ?? 2;
        if ((left, up) != (0, 0))
            Edge(shape, line / 2 + left, line / 2 + up, Light, bright);
        Stroke(shape, Ink, line);
        Belongs(shape);
    }

    /// A thing as figures wear it and shops sell it: rounder than the parts of pages, with thicker lines. A plain colour
    /// becomes a soft gradient.
    public void Body(
        Shape shape,
        Paint paint,
        double line = 9,
        Width? shadow = null,
        Width? light = null,
        double dark = .36,
        double bright = .45,
        Action? inside = null
    ) => Solid(shape, paint.Softened(color => Paint.Soft(color)), line, shadow ?? 9.5, light ?? 4.5, dark, bright, inside);

    /// A small part of such a thing, like a pocket or a buckle.
    public void Part(
        Shape shape,
        Paint paint,
        double line = 6,
        Width? shadow = null,
        Width? light = null,
        Action? inside = null
    ) => Body(shape, paint, line, shadow ?? 1.5, light ?? 2, inside: inside);

    /// A part without light and shadow, because it's flat, very small, or shines itself.
    public void Flat(Shape shape, Paint paint, double line = 6, Action? inside = null) =>
        Body(shape, paint, line, 0, 0, inside: inside);

    /// Several shapes that form one body of a plain colour, like the parts of a hand.
    public void Joined(Color color, double line, Width shadow, Width light, params Shape[] parts) =>
        Solid(Shape.Merged(parts), color, line, shadow, light, dark: .36, bright: .45);

    /// Colours one side of a shape: the part that stays uncovered if the shape moves by x, y. So with positive numbers
    /// it's the upper left side, and with negative numbers the lower right one.
    public void Edge(Shape shape, double x, double y, Paint paint, double opacity = 1)
    {
        if (opacity > 0 && (x, y) != (0, 0))
            Fill(shape.Except(Shifted(shape, x, y)), paint, opacity, inside: shape);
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
        Stroke(Shifted(shape, -width * .1, -width * .1), color, width * .78);
        if (bright > 0)
            Stroke(Shifted(shape, -width * .2, -width * .2), Lit(color, .75), width * .17, bright);
        Belongs(shape, width + line);
    }

    /// An arm or a leg. Unlike a cord, it becomes thinner if the whole figure is drawn smaller.
    public void Limb(Shape shape, Color color, double width, double line = 5) =>
        Cord(shape, color, width * ScaleOf(Place), line, bright: .45);

    /// The shadow of a surface on the page below it. `line` is the width of the surface's outline.
    public void Shadow(Shape shape, double line, double down, double opacity = .38)
    {
        using (Faded(opacity))
            Inked(shape.At(0, down), Ink, line);
    }
}

/// How wide a shadow or a light is. One number is its width on both sides. Of two numbers, the first one is for the left or
/// right side, and the second one for top or bottom.
public readonly record struct Width(double Across, double Down)
{
    public static implicit operator Width(double both) => new(both, both);

    public static implicit operator Width((double Across, double Down) width) => new(width.Across, width.Down);
}
