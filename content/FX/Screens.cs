namespace FX;

/// Marks a method that draws a frame over the whole screen while something happens to the player. The middle stays free for
/// aiming. Each frame has a shape of its own, so that the player can tell them apart without their colours.
sealed class ScreenAttribute(string name, params object[] values)
    : SpriteAttribute(name, 2 * Screens.Width, 2 * Screens.Height, values);

/// What frames are made of. All sizes are measured from the middle of the screen.
static class Screens
{
    public const int Width = 375;
    public const int Height = 667;

    /// A colour that becomes stronger towards the edges. It begins at `from`, where 0 is the middle and 1 a little beyond the
    /// edges. `edge` is the colour there.
    public static void Mist(this Canvas canvas, Color color, double strength, double from = .62, Color? edge = null)
    {
        const double Beyond = 1.56;
        canvas.Fill(
            Box(-Width * Beyond, -Height * Beyond, Width * Beyond, Height * Beyond),
            Outwards((from, color, 0), (from + (1 - from) * .45, color, strength * .35), (1, edge ?? color, strength))
        );
    }

    /// A point near the screen's edge, in this direction and so many units inside.
    public static Corner Edge(double turn, double inside) => Rounded.Point(turn, Width - inside, Height - inside, sharp: 5);

    /// Everything outside of a hole.
    public static Shape Around(Shape hole) => Box(-Width - 9, -Height - 9, Width + 9, Height + 9).Except(hole);

    /// Thin rays that point from the edges to the middle, as if everything rushed past. `longest` is the length of the longest
    /// ones, and `gap` leaves this angle free at the top.
    public static void Streaks(this Canvas canvas, string[] colors, int count, double longest, int chance, double gap = 0)
    {
        const int Outside = 60;
        var fall = new Chance(chance);
        for (var i = 0; i < count; i++)
        {
            var turn = i * 360.0 / count + fall.Between(-2, 2);
            var (length, width) = (Outside + fall.Between(.3, 1) * longest, fall.Between(3, 12));
            if (Math.Abs(turn - 360) < gap / 2 || turn < gap / 2)
                continue;
            var (x, y) = Rounded.Point(turn, Width + Outside, Height + Outside, sharp: 8);
            using (canvas.At(x, y, Math.Atan2(-x, y) * 180 / Math.PI))
                canvas.Fill(Corners((-width, 0), (0, -length), (width, 0)), colors[i % colors.Length], .85);
        }
    }
}
