namespace Drawing.Scenes;

public static class Lights
{
    /// The light around a lamp.
    public static void Lamplight(this Canvas canvas, double x, double y, double radius, Color color, double opacity = .8) =>
        canvas.Glow(
            x,
            y,
            radius,
            radius,
            (0, Mix(color, White, .5), opacity),
            (.3, color, opacity * .45),
            (.65, color, opacity * .13),
            (1, color, 0)
        );

    /// A soft oval of light or mist. The colours go from its middle to its edge.
    public static void Glow(this Canvas canvas, double x, double y, double width, double height, params Stop[] colors) =>
        canvas.Fill(Oval(x, y, width, height), Outwards(colors));

    /// A tube of glass that shines: a glow, the colour, and a white line in the middle.
    public static void Neon(this Canvas canvas, Shape shape, Color color, double width = 5)
    {
        canvas.Stroke(shape, color, width * 3.6, .22);
        canvas.Stroke(shape, color, width);
        canvas.Stroke(shape, Mix(color, White, .75), width * .42);
    }
}
