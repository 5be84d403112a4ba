namespace Drawing.Motifs;

/// Fire has a hot edge instead of an outline.
public static class Fire
{
    /// A burning fuse, or the place of a hit.
    public static void Spark(this Canvas canvas, double size, double turn = 10)
    {
        var outer = Star(0, 0, size, size * .46, 8, turn, uneven: .7).Soft(2);
        canvas.Fill(outer, Flame);
        canvas.Stroke(outer, Ember, 5);
        canvas.Fill(Star(0, 0, size * .74, size * .36, 8, turn, uneven: .7).Soft(1), Gold);
        canvas.Fill(Circle(0, 0, size * .27), Colors.Spark);
    }

    /// Flames in three layers, each hotter than the one around it. `edge` is the width of the line around them.
    public static void Flames(this Canvas canvas, Shape outer, Shape middle, Shape core, double edge = 7)
    {
        canvas.Fill(outer, Flame);
        canvas.Stroke(outer, Ember, edge);
        canvas.Fill(middle, Gold);
        canvas.Fill(core, Colors.Spark);
    }

    /// The light of a fire or a lamp. It's softer than a halo, and its middle is almost white.
    public static void Shine(this Canvas canvas, double x, double y, double radius, Color color, double opacity = .8, Color? middle = null)
    {
        var hot = middle ?? Mix(color, White, .5);
        var light = Paint.Glow(
            x,
            y,
            radius,
            (0, hot, opacity),
            (.12, Mix(hot, color, .5), opacity * .8),
            (.26, color, opacity * .5),
            (.42, color, opacity * .25),
            (.6, color, opacity * .09),
            (.8, color, opacity * .02),
            (1, color, 0)
        );
        canvas.Fill(Circle(x, y, radius), light);
    }
}
