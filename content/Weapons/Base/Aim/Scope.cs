namespace Weapons.Base.Aim;

/// The rifle's telescopic sight.
static class Scope
{
    const string Glass = "#BFF6FF";

    /// The rim around the crosshair. It's wider than the screen, so that all of the opponent is seen in it.
    [Picture("sight", 1200, 1200)]
    static void Sight(Canvas canvas)
    {
        const double Radius = 560;
        using var middle = canvas.At(600, 600);
        canvas.Fill(Circle(0, 0, Radius), Outwards((.78, Ink, 0), (.9, Ink, .2), (.96, Ink, .5), (1, Ink, .9)));
        canvas.Stroke(Circle(0, 0, 118), Ink, 3, .35);
        // There is no needle at the top, where it would cover a face. The lower one is longer, because the screen is higher than
        // wide
        Needle(canvas, 90, 290);
        Needle(canvas, 180, 420);
        Needle(canvas, 270, 290);
        Gleam(canvas, Radius - 36, -43, -22, Glass, 16, .42);
        canvas.Stroke(Arc(0, 0, Radius - 36, 142, 154), Glass, 10, .22);
        canvas.Stroke(Circle(0, 0, Radius + 14), Ink, 36);
        var metal = Fade(-300, -560, 300, 560, Lit(Steel, .45), (.4, Steel), "#2F2A63");
        canvas.Stroke(Circle(0, 0, Radius + 15), metal, 25);
        canvas.Stroke(Circle(0, 0, Radius + 5), "#2F2A63", 4);
        canvas.Stroke(Circle(0, 0, Radius - 1), Amber, 6);
        Gleam(canvas, Radius + 20, -39, -13, Light, 6, .75);
    }

    /// A thin line with a scale, and the needle to which it leads.
    static void Needle(Canvas canvas, double turn, double length)
    {
        const double End = 560;
        using var turned = canvas.At(0, 0, turn);
        canvas.Stroke(Line((0, -132), (0, -length)), Ink, 3, .7);
        for (var mark = 170; mark < length - 10; mark += 40)
            canvas.Stroke(Line((-7, -mark), (7, -mark)), Ink, 3, .7);
        canvas.Fill(Corners((0, 10 - length), (8, -length - 50), (10, -End), (-10, -End), (-8, -length - 50)), Ink);
    }

    /// The darkness around the sight. It's shown four times as large.
    [Picture("sight_dark", 700, 500)]
    static void Dark(Canvas canvas) => canvas.Fill(Box(0, 0, 700, 500).Except(Circle(350, 250, 143.5)), "#130E28", .9);

    /// A dark screen with a round opening.
    [Picture("scope", 750, 1334)]
    static void Opening(Canvas canvas)
    {
        const double Radius = 322;
        using var middle = canvas.At(375, 667);
        var screen = Box(-375, -667, 375, 667);
        canvas.Fill(screen.Except(Circle(0, 0, Radius)), Fade(-375, -667, 145, 667, "#2B2555", Ink, "#140F2B"));
        Reflections(canvas, screen.Except(Circle(0, 0, Radius + 40)));
        canvas.Stroke(Circle(0, 0, Radius - 46), Outwards(0, 0, Radius, (.74, Ink, 0), (.9, Ink, .3), (1, Ink, .85)), 92);
        canvas.Stroke(Circle(0, 0, Radius + 18), Ink, 44);
        var metal = Fade(-255, -267, 265, 273, Lit(Steel), (.4, Steel), "#2F2A63");
        canvas.Stroke(Circle(0, 0, Radius + 18), metal, 32);
        canvas.Stroke(Circle(0, 0, Radius + 7), Ink, 4);
        canvas.Stroke(Circle(0, 0, Radius + 4), Amber, 5);
        Gleam(canvas, Radius + 27, -76, -10, Light, 5, .6);
        for (var notch = 0; notch < 48; notch++)
            using (canvas.At(0, 0, notch * 7.5))
                canvas.Stroke(Line((0, Radius + (notch % 4 == 0 ? 11 : 14)), (0, Radius + 24)), Ink, 3.4, .75);
        Gleam(canvas, Radius - 20, -68, -33, Glass, 12, .3);
    }

    static void Reflections(Canvas canvas, Shape metal)
    {
        foreach (var (x, width, opacity) in new[] { (-435, 70, .25), (-265, 30, .18), (235, 90, .14) })
            canvas.Fill(Corners((x, -667), (x + width, -667), (x + width - 240, 667), (x - 240, 667)), "#6B5BB0", opacity, metal);
    }

    /// A long reflection on something round, and a short one behind it.
    static void Gleam(Canvas canvas, double radius, double from, double to, string color, double width, double opacity)
    {
        // The short one and the gap before it are as long on each radius: 31 units
        var apart = 1800 / radius;
        canvas.Stroke(Arc(0, 0, radius, from, to), color, width, opacity);
        canvas.Stroke(Arc(0, 0, radius, to + apart, to + 2 * apart), color, width, opacity);
    }

    /// The lines in the opening: four needles, and a thread in the eye of the left one.
    [Picture("scope_needles", 644, 644)]
    static void Needles(Canvas canvas)
    {
        using var middle = canvas.At(322, 322);
        for (var turn = 0; turn < 360; turn += 90)
            using (canvas.At(0, 0, turn))
            {
                canvas.Inked(Corners((38, 0), (190, -3.4), (298, -5), (315, 0), (298, 5), (190, 3.4)), "#B6AEC6", 5);
                canvas.Fill(Corners((38, 0), (190, -3.4), (298, -5), (315, 0)), "#E2D6D4");
                canvas.Fill(Corners((270, 0), (280, -2.4), (298, 0), (280, 2.4)), Ink);
            }
        canvas.Outlined("M-22,44 H22 M-18,88 H18 M-14,132 H14 M-10,176 H10", "#FFF1DD", 2.4, 1.8);
        canvas.Outlined("M-285,0 C-285,46 -250,52 -256,96 S-226,120 -232,150", Red, 3.4, 1.8);
        canvas.Outlined(Circle(0, 0, 12), Crosshair.Hit, 3, 1.5);
        canvas.Inked(Circle(0, 0, 3), Crosshair.Hit, 1.5);
    }
}
