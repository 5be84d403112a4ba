namespace Drawing;

/// Things with light and shadow, which follow their outline by themselves: what figures wear, what shops sell, and heads.
public sealed partial class Canvas
{
    /// A large part of such a thing. A plain colour becomes a soft gradient. `inside` draws on the part, below its shadow.
    public void Body(
        Shape shape,
        Paint paint,
        double line = 9,
        Width? shadow = null,
        Width? light = null,
        double dark = .36,
        double bright = .45,
        Action? inside = null
    ) => Solid(shape, paint.Softened(color => Soft(color)), line, shadow ?? 9.5, light ?? 4.5, dark, bright, inside);

    /// A small part, like a pocket or a buckle.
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
        Solid(Merged(parts), color, line, shadow, light, dark: .36, bright: .45);

    /// A body with thinner lines and a plain colour, for the small icons of pages. The shadow is at its lower right, and the
    /// light at its upper left. Both are measured from the outline, and 0 means none. `dark` and `bright` are their strengths.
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
}

/// How wide a shadow or a light is. One number is its width on both sides. Of two numbers, the first one is for the left or
/// right side, and the second one for top or bottom.
public readonly record struct Width(double Across, double Down)
{
    public static implicit operator Width(double both) => new(both, both);

    public static implicit operator Width((double Across, double Down) width) => new(width.Across, width.Down);
}
