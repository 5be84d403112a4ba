namespace FX.Words;

/// The plates under short words such as "HEADSHOT!". The words themselves are texts of the game. Each plate has a calm area for
/// its word, whose size is `word` in effect.json.
static class Plates
{
    [Sprite("boom", 420, 260)]
    static void Explosion(Canvas canvas)
    {
        foreach (var (x, y, size) in new[] { (-140, 48, 36), (146, 40, 34), (-96, -62, 30), (104, -66, 32), (0, 78, 34) })
            canvas.Cloud([(x, y, size), (x - size * .8, y + size * .3, size * .7), (x + size * .8, y + size * .35, size * .66)]);
        var middle = Flames(.72, 68);
        canvas.Plate(12, (Flames(1, 76), Red), (Flames(.86, 72), Flame), (middle, Gold));
        canvas.Dots(middle, "#FFF0B0", 15, 6);

        static Shape Flames(double size, double ball) =>
            Burst(ball, Spikes(15, 116 * size, less: .72, start: 6, chance: 6)).Stretched(1.62, 1).At(0, 4);
    }

    /// The plate for headshots. It's so low that it hides neither the number of the damage nor the street.
    [Sprite("crit", 350, 112)]
    static void Strip(Canvas canvas)
    {
        canvas.Plate(11, (Corners((-141, -36), (159, -36), (141, 36), (-159, 36)).Soft(6), Red));
        canvas.Fill(Corners((-135, -30), (153, -30), (150, -18), (-138, -18)).Soft(6), "#FF9A6B");
    }

    [Sprite("miss", 320, 166)]
    static void Puff(Canvas canvas)
    {
        canvas.Outlined("M-134,-24 H-104 M-146,4 H-112 M-130,30 H-96", Cream, 9, 4.5);
        Puff[] puffs = [(-76, 6, 34), (-30, -14, 42), (26, -10, 44), (78, 8, 33), (44, 26, 34), (-16, 28, 38), (-54, 24, 28)];
        using (canvas.At(5, 7))
            canvas.Puffs(puffs, Ink, edge: 6);
        canvas.Cloud(puffs, 6.5, "#8D82C4", "#D8D5FF", "#F4F2FF");
    }

    /// Splinters of a mirror, for a shot that is thrown back.
    [Sprite("counter", 370, 226)]
    static void Mirror(Canvas canvas)
    {
        const string Glass = "#6A5FC0";
        var tips = Spikes(13, 90, less: .74, start: 10, chance: 11)
            .Select(spike => Corner.Around(0, 0, spike.Length, spike.Turn))
            .ToArray();
        var edge = Corners([.. tips.Select(tip => new Corner(tip.X * 1.75, tip.Y))]);
        canvas.Plate(11, (edge, Glass));
        string[] reflections = ["#A3C5F0", "#AE92D5", "#F0EFF9", "#81A7D3", "#DA9DD9", "#B5AFE0"];
        for (var i = 0; i < tips.Length; i++)
        {
            var splinter = Corners((-14, 4), edge.All[i], edge.All[(i + 1) % tips.Length]);
            canvas.Fill(splinter, reflections[i % reflections.Length]);
            canvas.Stroke(splinter, Plum, 2);
        }
        var middle = Corners([.. edge.All.Select(corner => new Corner(corner.X * .66 - 4, corner.Y * .6 + 2))]).Soft(8);
        canvas.Inked(middle, "#8A3F9E", 6);
        canvas.Dots(middle, "#C77FD6", 11, 4);
    }

    /// The plate under words for something that helps.
    [Sprite("heal", 290, 170, Line = 0)]
    static void SoftBubble(Canvas canvas)
    {
        Bubble(canvas, "#2F9F8E", Mint, "#A5F2D8");
        using (canvas.At(-118, -44, -14))
            canvas.Glossy(Heart(0, 0, 17), "#FF6A58", 5, shadow: 4);
        using (canvas.At(122, 42, 14))
            canvas.Glossy(Heart(0, 0, 14), "#FF6A58", 5, shadow: 4);
    }

    /// The plate under words for something that harms.
    [Sprite("harm", 290, 170)]
    static void RedBubble(Canvas canvas) => Bubble(canvas, "#A82A4E", Red, Flame);

    static void Bubble(Canvas canvas, string edge, string color, string dots)
    {
        var middle = Outline(.93).At(-2, -3);
        canvas.Plate(10, (Outline(1), edge), (middle, color));
        canvas.Dots(middle, dots, 12, 4.6);

        static Shape Outline(double size)
        {
            return Smooth([.. Enumerable.Range(0, 24).Select(i => Point(i * 15, i % 2 == 0 ? .98 : 1.045))]);

            Corner Point(double turn, double bump) => Rounded.Point(turn, 116 * size * bump, 62 * size * bump, sharp: 3);
        }
    }

    // The small plates for the words of the guns

    [Sprite("shot1", 220, 160)]
    static void Jagged(Canvas canvas) => Shot(canvas, Star(0, 0, 84, 61, 12, 6).Soft(2).Stretched(1, .74), Gold, "#FFF0B0");

    [Sprite("shot2", 220, 160)]
    static void Burning(Canvas canvas) =>
        Shot(canvas, Burst(42, Spikes(11, 66, less: .76, start: 10, chance: 4)).Stretched(1.36, 1), Flame, "#FFC98A");

    [Sprite("shot3", 220, 160)]
    static void Cloudy(Canvas canvas)
    {
        var bumps = Enumerable.Range(0, 16).Select(i => Corner.Around(0, 0, i % 2 == 0 ? 61 : 50, i * 22.5));
        Shot(canvas, Smooth([.. bumps]).Stretched(1.42, 1), "#8FD3FF", "#E0F6FF");
    }

    static void Shot(Canvas canvas, Shape shape, string edge, string color) =>
        canvas.Plate(9, (shape, edge), (shape.Scaled(.8), color));
}
