/*
 * Draws two rows of spectators, the barrier before them and the garlands overhead as separate
 * pictures, which the Piece attributes name and size. Both rows go through Fans, which hands a
 * single Chance from figure to figure, so that clothes and poses vary. People and barrier stand on
 * y = 0, are drawn in centimetres and share the distance Crowd. Garlands keeps the default
 * distance and gets its positions from Street.Camera instead.
 */
using Prefabs.Battle.Bg;

namespace FX.Places;

/// The spectators of a brawl's last fight, and the lights that hang over it.
static class Final
{
    /// How far away the crowd is.
    const double Crowd = 15;

    [Piece("fans_back", 230, 160, 230, 10, Distance = Crowd)]
    static void BackRow(Canvas canvas) => Fans(canvas, count: 8, seed: 5);

    /// <summary>
    /// Seven fans reach from -198 to 198 and eight from -231 to 231, so each one in front stands
    /// midway between two behind.
    /// </summary>
    [Piece("fans_front", 230, 160, 230, 10, Distance = Crowd)]
    static void FrontRow(Canvas canvas) => Fans(canvas, count: 7, seed: 18);

    static void Fans(Canvas canvas, int count, int seed)
    {
        // The fans draw from this in turn, so a draw that is added or moved in Fan changes those
        // that come after it.
        var chance = new Chance(seed);
        for (var i = 0; i < count; i++)
            using (canvas.At((i - (count - 1) / 2.0) * 66, 0))
                Fan(canvas, chance);
    }

    /// A spectator, 175 cm tall. He stands in the dark.
    static void Fan(Canvas canvas, Chance chance)
    {
        var coat = Dim(chance.Of("#E4574F", "#3D7FC4", "#F2B13C", "#3F8A6E", "#A9536A", Steel), .5);
        var skin = Dim(chance.Of("#F2B28A", "#A9684A", "#8F8BD6"), .3);
        // Each arm has its own roll, so none, one or both are up. They come before the coat, which
        // covers their shoulders.
        foreach (var mirrored in new[] { true, false })
            if (chance.Says(.45))
                using (canvas.At(0, 0, mirrored: mirrored))
                {
                    canvas.Outlined("M22,-112 L36,-142 L30,-192", coat, 9.5, 3.25);
                    canvas.Inked(Circle(30, -200, 10), skin, 2.5);
                }
        canvas.Inked("M-33,0 V-104 C-33,-134 33,-134 33,-104 V0 Z", coat, 2.5);
        canvas.Inked("M-25,-152 C-25,-190 25,-190 25,-152 C25,-120 -25,-120 -25,-152 Z", skin, 2.5);
        canvas.Stroke("M-9,-149 v4 M9,-149 v4", Ink, 3.4);
        canvas.Inked("M-8,-137 Q0,-124 8,-137 Z", "#FFF1DD", 1.4);
        var hat = chance.Of(
            "M-28,-156 C-30,-198 30,-198 28,-156 Q0,-168 -28,-156 Z",
            "M-31,-160 V-170 Q0,-206 31,-170 V-160 Z",
            "M-27,-152 Q-34,-192 -8,-184 Q6,-206 20,-184 Q34,-180 27,-152 Q10,-172 -27,-152 Z"
        );
        canvas.Inked(hat, Dim(chance.Of(Amber, Red, "#FFF1DD", Mint, Blue)), 2.5);
    }

    /// The barrier in front of the crowd.
    [Piece("barrier", 230, 90, 230, 20, Distance = Crowd)]
    static void Barrier(Canvas canvas)
    {
        canvas.Fill(Oval(0, 4, 290, 14), Ink, .4);
        canvas.Inked(Box(-270, -92, 270, 0), "#3C3478", 3.5, shade: Box(-270, -30, 270, 4), light: Box(-270, -92, 270, -85));
        for (var x = -225; x <= 225; x += 90)
            canvas.Inked(Star(x, -46, 24, 10), Amber, 2.5);
    }

    /// Light bulbs and pennants on ropes between six poles.
    [Piece("garlands", 600, 800, 600, 160)]
    static void Garlands(Canvas canvas)
    {
        // This undoes the shift to 600, 800 that Piece makes, so the camera's points fit as they
        // are. It relies on the default distance, where the scale is 1.
        using var place = canvas.At(-600, -800);
        // Poles get thinner with distance: 60 / z is 6 at 10 metres and 4 at 15.
        foreach (var x in new[] { -2.75, 2.75 })
        foreach (var z in new[] { 15, 10 })
            canvas.Outlined(Street.Camera.Front(z).On(Line((x, 0), (x, 5))), "#6A62B4", 60 / z, 35 / z);
        foreach (var x in new[] { -2.75, 2.75 })
        {
            Rope(canvas, At(x, 6.5), At(x, 10));
            Rope(canvas, At(x, 10), At(x, 15));
        }
        Rope(canvas, At(-2.75, 10), At(2.75, 10));
        Rope(canvas, At(-2.75, 15), At(2.75, 15));

        static Corner At(double x, double z) => Street.Camera.At(x, 4.9, z);
    }

    static void Rope(Canvas canvas, Corner from, Corner to)
    {
        var points = Hanging(from, to, 34, 14);
        canvas.Stroke(Line(points), Ink, 3);
        string[] colors = [Red, Amber, Mint, Blue];
        // The rope's two ends stay bare. Pennants hang at even i, so i is halved to reach all four
        // colours: 0, 2, 4, 6 give red, amber, mint, blue.
        foreach (var (i, (x, y)) in points[1..^1].Index())
            if (i % 2 == 0)
                canvas.Inked(Corners((x - 9, y), (x + 9, y), (x, y + 24)), colors[i / 2 % 4], 2.5);
            else
            {
                canvas.Shine(x, y + 6, 34, "#FFD98A");
                canvas.Inked(Circle(x, y + 6, 6), "#FFF4CC", 2);
            }
    }
}
