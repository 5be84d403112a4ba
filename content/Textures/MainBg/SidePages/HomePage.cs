/*
 * Paints the side page MainBg/TY_Home. Draw spreads a faint pattern of houses, stars and cups,
 * then sets a dark skyline along the bottom and a string of lights across the top. Both cover the
 * pattern where they meet it.
 */
namespace Textures.MainBg;

/// The town after sunset, below a garland. It's behind pages that celebrate something.
static class HomePage
{
    const string Print = "#FFF1DD";

    [SidePage("Home", "#7F9ADE", "#4A3F92")]
    static void Draw(Canvas canvas)
    {
        canvas.Pattern(200, (172, 150), .16, House, Star, Cup);
        Town(canvas);
        Garland(canvas);
    }

    static void House(Canvas canvas) => canvas.Stroke("M-34,34 V-8 L0,-40 L34,-8 V34 Z M-9,34 V10 H9 V34", Print, 6);

    /// <summary>
    /// Shape has to be named here, because a plain Star would mean this method.
    /// </summary>
    static void Star(Canvas canvas) => canvas.Fill(Shape.Star(0, 0, 24, 10), Print);

    static void Cup(Canvas canvas)
    {
        const string Steam = "M-12,-28 q-6,-7 0,-14 M4,-28 q-6,-7 0,-14";
        canvas.Stroke("M-24,-18 H16 V6 Q16,26 -4,26 T-24,6 Z M16,-10 Q34,-10 16,8" + Steam, Print, 6);
    }

    /// Houses side by side. Some have a pointed roof.
    static void Town(Canvas canvas)
    {
        const int Ground = 1334;
        // The seed fixes the row of houses. Width, eaves and roof are drawn from the same chance,
        // so changing the order of these calls changes the town.
        var chance = new Chance(3);
        List<Corner> town = [(0, Ground)];
        var x = 0.0;
        while (x < 750)
        {
            double width = chance.Whole(54, 100),
                eaves = chance.Whole(1060, 1220),
                ridge = chance.Says(.6) ? eaves - 34 : eaves;
            // A house adds three corners. With x 0, width 60 and eaves 1100, a pointed roof gives
            // 0, 1100, then 30, 1066, then 60, 1100. A flat one has its middle corner at 1100 too.
            // The next house starts at the same x, which makes the upright step between them.
            town.AddRange((x, eaves), (x + width / 2, ridge), (x + width, eaves));
            x += width;
        }
        canvas.Fill(Corners([.. town, (x, Ground)]), Shade, .26);
    }

    static void Garland(Canvas canvas)
    {
        // The cable starts and ends outside the page, at -10 and 760, so its ends don't show.
        var cable = Hanging((-10, 40), (760, 64), 60, 20);
        canvas.Stroke(Line(cable), Ink, 4, .35);
        foreach (var (x, y) in cable.Where((_, i) => i % 2 == 1))
        {
            canvas.Glow(x, y + 12, 34, 34, (0, "#FFE9A8", .7), (1, "#FFD98A", 0));
            canvas.Fill(Circle(x, y + 12, 8), "#FFF4CC");
        }
    }
}
