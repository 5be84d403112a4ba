namespace Textures.Common;

/// Parts that many pictures of the interface have.
static class Parts
{
    /// A box whose upper right and lower left corners are cut off, as slanted as all edges of the interface. `cut` is the size of
    /// what is missing there.
    public static Polygon CutBox(double left, double top, double right, double bottom, (double Width, double Height)? cut = null)
    {
        var (width, height) = cut ?? (11, 34);
        return Corners(
            (left, top),
            (right - width, top),
            (right, top + height),
            (right, bottom),
            (left + width, bottom),
            (left, bottom - height)
        );
    }

    /// A surface on which other things lie. `stretched` are the heights between which it can be stretched. Its colour
    /// changes most between them, so that it changes evenly in a high picture, too.
    public static void Plate(
        this Canvas canvas,
        Polygon shape,
        string light,
        string deep,
        (double Top, double Bottom)? stretched = null,
        double line = 6,
        double shadow = 5,
        double shine = 12,
        double bright = .45
    )
    {
        canvas.Shadow(shape, line, shadow);
        canvas.Fill(shape, Face(shape, light, deep, stretched));
        canvas.Edge(shape, -line / 2 - 4, -line / 2 - 4, Shade, .6);
        if (shine > 0)
            canvas.Gleam(shape, line / 2, shine);
        canvas.Edge(shape, line / 2 + 2, line / 2 + 2, Light, bright);
        canvas.Stroke(shape, Ink, line);
    }

    public static Paint Face(Shape shape, string light, string deep, (double Top, double Bottom)? stretched)
    {
        var box = shape.Bounds;
        if (stretched is not var (top, bottom))
            return Down(box.Top, box.Bottom, light, deep);
        return Down(
            box.Top,
            box.Bottom,
            (0, light),
            ((top - box.Top) / box.Height, Mix(light, deep, .18)),
            ((bottom - box.Top) / box.Height, Mix(light, deep, .82)),
            (1, deep)
        );
    }

    /// The light along a surface's upper edge. At the right it's divided by two slanted lines.
    static void Gleam(this Canvas canvas, Shape shape, double below, double height)
    {
        var box = shape.Bounds;
        double top = box.Top + below,
            right = box.Right - 12;
        foreach (var (from, to) in new[] { (box.Left - 12, right - 24), (right - 19, right - 13), (right - 9, right - 3) })
            canvas.Fill(Slanted(from - height * Lean, top, to, top + height), White, .16, inside: shape);
    }

    /// A neon tube around a surface, which marks what is chosen.
    public static void Tube(this Canvas canvas, Shape shape, double width = 3, string color = Gold, string glow = Flame)
    {
        canvas.Stroke(shape, glow, width + 6, .3);
        canvas.Stroke(shape, color, width);
        canvas.Stroke(shape, Spark, width * .35, .9);
    }

    /// The head of a screw, with a slanted slot.
    public static void Screw(this Canvas canvas, double x, double y, double radius)
    {
        canvas.Inked(Circle(x, y, radius), Fade(x - radius, y - radius, x + radius, y + radius, "#E4DFFF", "#7E78C4"), 3);
        canvas.Stroke(Line((x + radius * .25, y - radius * .5), (x - radius * .25, y + radius * .5)), Ink, 2.5);
    }

    /// A check mark, like one stroke of a flat brush.
    public static void Check(this Canvas canvas, double x, double y, double size)
    {
        var mark = Corners((-21, 3, 3), (-13, -5, 3), (-5, 3, 1), (14, -21, 3), (23, -14, 3), (-4, 20, 3));
        using (canvas.At(x, y, scale: size))
        {
            canvas.Inked(mark, Ink, 9 / size);
            canvas.Fill(mark, Down(-20, 20, "#A6F8CE", "#2DB795"));
            canvas.Edge(mark, -2.5, -4.5, "#17596A", .5);
            canvas.Edge(mark, 2, 2.5, "#FFFBE6", .75);
        }
    }
}
