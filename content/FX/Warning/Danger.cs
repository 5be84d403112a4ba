namespace FX.Warning;

/// The player is warned of a shot or a bomb. There are no letters, so there is nothing to translate.
static class Danger
{
    /// A triangle with a cartridge.
    [Thing("marker", 78, 92)]
    static void Sign(Canvas canvas)
    {
        var sign = Corners((0, -122, 22), (96, 112, 26), (-96, 112, 26));
        canvas.Glossy(sign, Red, 9, shadow: 14, inside: () => canvas.Stroke(sign, "#FFB072", 22, .9));
        using (canvas.At(0, 16, scale: .92))
            canvas.Cartridge(112, 42);
        canvas.Glossy(Oval(0, 90, 15, 14), Brass, shadow: 5);
    }

    /// The band behind the icon of the bomb that comes. It's wider than any screen.
    [Sprite("banner", 1040, 100, Line = 0)]
    static void Banner(Canvas canvas)
    {
        var band = Corners((-492, -30), (512, -44), (492, 30), (-512, 44));
        canvas.Fill(band.At(0, 6), Ink, .45);
        canvas.Inked(band, Down(-40, 40, Red, "#A82A4E"), 9);
        Edge(canvas, -492, -30);
        Edge(canvas, -512, 44);
    }

    /// A golden edge with black stripes. Its left end is at x, y.
    static void Edge(Canvas canvas, double x, double y)
    {
        using var tilted = canvas.At(x, y, -.8);
        var edge = Box(0, -7, 1004, 7);
        canvas.Fill(edge, Gold);
        for (var stripe = 0; stripe < 1000; stripe += 36)
            canvas.Fill(Corners((stripe + 4, -7), (stripe + 22, -7), (stripe + 18, 7), (stripe, 7)), Ink);
        canvas.Stroke(edge, Ink, 5);
    }

    /// The warning lamp beside the icon.
    [Sprite("lamp", 96, 86, X = 48, Y = 48, Scale = .62)]
    static void Lamp(Canvas canvas)
    {
        canvas.Glossy("M-44,20 C-44,-64 44,-64 44,20 Z", "#FF6A4A", 8);
        canvas.Fill(Oval(0, -6, 17, 22), "#FFE0A0");
        canvas.Glossy(Box(-58, 16, 58, 46).Soft(9), "#3A3474", 8, shadow: 6);
    }

    /// The lamp's light, which turns.
    [Sprite("beam", 360, 120)]
    static void Beam(Canvas canvas)
    {
        foreach (var end in (int[])[-176, 176])
            canvas.Fill(
                Corners((0, -6), (end, -54), (end, 54), (0, 6)),
                Fade(0, 0, end, 0, (0, "#FFD0A0", .95), (.4, "#FF7A4A", .5), (1, "#FF5B4A", 0))
            );
    }
}
