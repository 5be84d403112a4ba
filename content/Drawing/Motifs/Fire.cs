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
}
