namespace FX.DizzyBomb;

/// The dizzy bomb, a spinning top, and the whirl that it leaves.
static class SpinningTop
{
    [Sprite("turn", 216, 216, Scale = .5625, Frames = 8)]
    static void Flying(Canvas canvas, int frame) => Top(canvas, frame * 45);

    /// The bomb right in front of the player. It's three times as large, and has finer lines.
    [Sprite("near", 648, 648, Scale = 1.6875, Line = 8, Frames = 4)]
    static void Near(Canvas canvas, int frame) => Top(canvas, frame * 90);

    /// The top stands upright, and its upper end moves in a circle.
    static void Top(Canvas canvas, int turn)
    {
        using (canvas.At(-2, 6, 9 * Math.Cos(turn * Math.PI / 180), 1.08))
        {
            canvas.SpinningTop(turn, Marks);
            using (canvas.At(0, -84))
                canvas.Spark(turn % 90 == 0 ? 38 : 43, 10 + turn * .53);
        }
        foreach (var side in (int[])[-1, 1])
            using (canvas.At(0, 16 + 8 * Math.Cos(turn * Math.PI / 90), mirrored: side < 0))
                canvas.Outlined("M117,22 Q127,14 131,5", Cream, 7, 5);

        // A star and two dots run around the top. Only those in front are seen.
        void Marks()
        {
            Mark(turn, (x, y, _) => canvas.Fill(Star(x, y, 19, 9), Red));
            Mark(turn + 120, Dot);
            Mark(turn + 240, Dot);
        }

        void Dot(double x, double y, double width) => canvas.Fill(Oval(x, y, 7.7 * width, 7.7), "#9C2F78");

        static void Mark(int turn, Action<double, double, double> draw)
        {
            var (near, right) = Math.SinCos(turn * Math.PI / 180);
            if (near > -.1)
                draw(92 * right, 16 + 30 * near, Math.Max(.35, near));
        }
    }

    [Sprite("whirl", 400, 400)]
    static void Whirl(Canvas canvas)
    {
        canvas.Fill(Blades(196, 38), "#8A3F9E", .85);
        canvas.Fill(Blades(190, 18), "#FFD0E4", .9);
    }

    /// Four blades that curve outwards. `width` is an angle.
    static Shape Blades(double radius, double width)
    {
        const int Steps = 24;
        var way = Enumerable.Range(0, Steps + 1).Select(step => (double)step / Steps).ToArray();
        var front = way.Select(part => Corner.Around(0, 0, radius * part, 230 * part));
        var back = way.Reverse().Select(part => Corner.Around(0, 0, radius * part, 230 * part + width * (1 - part * .25)));
        var blade = Corners([.. front, .. back]);
        return Together(blade, blade.Turned(90), blade.Turned(180), blade.Turned(270));
    }
}
