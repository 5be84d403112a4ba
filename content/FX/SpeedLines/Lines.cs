namespace FX.SpeedLines;

/// Lines around the screen, in several pictures that follow each other, so that they flicker.
static class Lines
{
    [Screen("circle", Frames = 3)]
    static void AllAround(Canvas canvas, int frame) => canvas.Streaks([White, Cream, White], 84, longest: 250, chance: 41 + frame);

    /// Lines at the left side. Mirrored, they are at the right one.
    [Screen("side", Frames = 2)]
    static void Left(Canvas canvas, int frame)
    {
        const int Edge = -Screens.Width - 20;
        var fall = new Chance(61 + frame);
        for (var i = 0; i < 30; i++)
        {
            var y = i * 46 - Screens.Height + fall.Between(-14, 14);
            var length = fall.Between(180, 520) * (1 - Math.Abs(y) / 1480);
            var (width, lean) = (fall.Between(3, 11), (y - 40) * .18);
            var line = Corners((Edge, y + lean - width), (Edge + 20 + length, y), (Edge, y + lean + width));
            canvas.Fill(line, i % 2 == 0 ? White : Cream, fall.Between(.7, .95));
        }
    }
}
