namespace Textures.Common;

/// The page that shows who fights against whom: two slanted halves that meet, the emblem between them, and the plates
/// behind the portraits. The halves are 30 wider than the page at each side.
static class Versus
{
    const int Width = 810,
        Height = 780;

    /// How much the edge between the halves rises for each unit to the right.
    const double Slope = 180.0 / Width;

    /// A row of roofs, and the colour of its lit windows.
    record Roofs(string Color, string Lamps, int Lowest, int Highest, int Floors);

    [Picture("versus_rival", Width, Height)]
    static void Rival(Canvas canvas)
    {
        var area = Corners((0, 0), (Width, 0), (Width, 588), (0, 768));
        using (canvas.Inside(area))
        {
            Sky(canvas, Fade(0, 0, 324, Height, "#FF8A5C", "#C93557", "#5E2468"), "#FFE3A0", 560, 250);
            var chance = new Chance(5);
            Town(canvas, new("#9C2E5E", "#DE6F6C", Lowest: 120, Highest: 210, Floors: 3), x => 768 - x * Slope, chance);
            Town(canvas, new("#521F59", "#FFC27A", Lowest: 46, Highest: 120, Floors: 2), x => 768 - x * Slope, chance);
            Edge(canvas, 768, inwards: -1, chance);
        }
        canvas.Stroke(Line((-10, 768 + 10 * Slope), (Width + 10, 588 - 10 * Slope)), Ink, 10);
    }

    [Picture("versus_own", Width, Height)]
    static void Own(Canvas canvas)
    {
        var area = Corners((0, 192), (Width, 12), (Width, Height), (0, Height));
        using (canvas.Inside(area))
        {
            Sky(canvas, Fade(0, 0, 324, Height, "#7FC4FF", "#3F63C6", "#262E78"), "#D8F6FF", 250, 400);
            var chance = new Chance(11);
            Town(canvas, new("#33489F", "#5F86D6", Lowest: 120, Highest: 210, Floors: 3), _ => Height, chance);
            Town(canvas, new("#232A68", "#FFD98A", Lowest: 46, Highest: 120, Floors: 2), _ => Height, chance);
            Edge(canvas, 192, inwards: 1, chance);
        }
        canvas.Stroke(Line((-10, 192 + 10 * Slope), (Width + 10, 12 - 10 * Slope)), Ink, 10);
    }

    /// The sky, with rays from the light at x, y.
    static void Sky(Canvas canvas, Paint sky, string light, double x, double y)
    {
        canvas.Fill(Box(0, 0, Width, Height), sky);
        canvas.Fill(Rays(x, y, 1200, width: 10, apart: 24, from: 4, to: 364), light, .13);
        canvas.Glow(x, y, 330, 330, (0, light, .75), (.45, light, .25), (1, light, 0));
    }

    /// A row of houses. `ground` is the height on which a house at x stands.
    static void Town(Canvas canvas, Roofs roofs, Func<double, double> ground, Chance chance)
    {
        var houses = new List<Shape>();
        var lamps = new List<Shape>();
        for (int x = -10, width; x < Width; x += width)
        {
            width = chance.Whole(58, 104);
            var top = (int)ground(x + width / 2.0) - chance.Whole(roofs.Lowest, roofs.Highest);
            houses.Add(Box(x, top, x + width, Height + 10));
            for (var window = x + 12; window + 18 < x + width; window += 22)
            for (var floor = 0; floor < roofs.Floors; floor++)
                if (chance.Says(.34))
                    lamps.Add(Box(window, top + 16 + floor * 26, window + 10, top + 30 + floor * 26));
        }
        canvas.Fill(Together(houses), roofs.Color);
        canvas.Fill(Together(lamps), roofs.Lamps);
    }

    /// The stripes along the slanted edge, and trails of bullets beside them. The edge begins at this height at the left.
    /// `inwards` is 1 if the half lies below the edge, and -1 if it lies above it.
    static void Edge(Canvas canvas, double height, int inwards, Chance chance)
    {
        for (var i = 0; i < 5; i++)
        {
            var x = chance.Whole(0, Width - 200);
            var y = height - x * Slope + inwards * chance.Whole(60, 300);
            var length = chance.Whole(120, 260);
            var end = y - length * Slope;
            canvas.Fill(Corners((x, y), (x + length, end), (x + length, end + 6)), White, .35);
        }
        canvas.Fill(Stripe(0, 26), Gold);
        canvas.Fill(Stripe(17, 26), "#F2832E");
        canvas.Fill(Stripe(25.5, 32.5), Ink);

        Polygon Stripe(double from, double to)
        {
            double left = height + 10 * Slope,
                right = height - (Width + 10) * Slope;
            return Corners(
                (-10, left + inwards * from),
                (Width + 10, right + inwards * from),
                (Width + 10, right + inwards * to),
                (-10, left + inwards * to)
            );
        }
    }

    /// The plate behind a portrait. Its inner line is where the portrait ends.
    [Picture("versus_plate_own", 404, 450, "#A6EBFF", "#3F7FE0")]
    [Picture("versus_plate_rival", 404, 450, "#FFC27A", "#E0455A")]
    static void Plate(Canvas canvas, string light, string deep)
    {
        var rim = Hexagon(205);
        canvas.Fill(rim.At(12, 12), Ink, .4);
        canvas.Inked(rim, "#FFF6E2", 12);
        canvas.Edge(rim, -5, -6, Shade, .4);
        var plate = Hexagon(186);
        canvas.Fill(plate, Down(33, 405, light, deep));
        canvas.Fill(Rays(196, 219, 300, width: 15, apart: 30), White, .16, inside: plate);
        canvas.Edge(plate, 9, 11, Ink, .35);
        canvas.Stroke(plate, Ink, 8);
    }

    static Polygon Hexagon(double radius)
    {
        var corners = Ring(196, 219, radius, 6).All;
        return Corners([corners[0] with { Radius = 40 }, .. corners.Skip(1)]).Soft(16);
    }
}
