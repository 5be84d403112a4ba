/*
 * Paints the poster bg_06: a tram on a street at sunset. Draw lays down sky, hills, houses and
 * street first, all in the sheet's coordinates, and then the tram in a place of its own that is
 * tilted and enlarged. Side and Front share that place and have to meet at its x 60 to 64. The
 * wire and the pale frame come last, untilted, and lie over everything else.
 */
namespace Textures.MainBg;

/// The tram that drives uphill.
static class Tram
{
    const string Lamp = "#FFE9A8";
    const string Dark = "#7A3F86";

    [Poster(6)]
    static void Draw(Canvas canvas)
    {
        Evening(canvas);
        Houses(canvas);
        Street(canvas);
        // A positive turn is clockwise, so -7 lifts the right side, as if the tram stood on a
        // slope. The shadow, both walls and the pole tilt together.
        using (canvas.At(148, 410, turn: -7, scale: 1.16))
        {
            canvas.Fill("M-70,18 H74 L110,30 H-50 Z", Ink, .4);
            Side(canvas);
            Front(canvas);
            canvas.Stroke("M-3,-154 L-24,-196 H30", Ink, 6);
        }
        const string Wire = "M0,190 Q150,232 330,200";
        canvas.Stroke(Wire, Ink, 2.5, .7);
        // The frame keeps 12 from each edge: 330 - 12 = 318 and 455 - 12 = 443.
        canvas.Stroke(Box(12, 12, 318, 443), "#FFF3DC", 5);
    }

    static void Evening(Canvas canvas)
    {
        // The gradient ends at 300, but the farther hill begins at 250 or higher, so the sky's
        // lower end is covered.
        canvas.Fill(Poster.Sheet, Down(0, 300, "#3A4A9E", "#C96A9C", "#FFC98A"));
        // The three discs have one colour, so the faint ones leave the solid sun unchanged. Round
        // it they add up: about .43 out to 92, where two overlap, and .18 from there to 126.
        foreach (var (radius, opacity) in new[] { (62, 1), (92, .3), (126, .18) })
            canvas.Fill(Circle(226, 150, radius), "#FFF3C4", opacity);
        canvas.Fill("M0,250 Q80,176 170,214 T330,176 V455 H0 Z", "#B9608C");
        canvas.Fill("M0,300 Q110,214 210,262 T330,236 V455 H0 Z", "#8A4A86");
    }

    /// Somebody is at home in every second house.
    static void Houses(Canvas canvas)
    {
        // Roofs are 30 wide, so houses 30 apart touch at their eaves: 36 + 15 = 66 - 15. The
        // windows at 66 and 126 are lit.
        House(canvas, 36, 236, "#F2A58A", Dark);
        House(canvas, 66, 222, "#FFD0A0", Lamp);
        House(canvas, 96, 214, "#F0786A", Dark);
        House(canvas, 126, 212, "#FFD0A0", Lamp);
        House(canvas, 276, 214, "#F2A58A", Dark);
        House(canvas, 304, 206, "#F0786A", Dark);
    }

    /// x, y is the middle of the wall's upper edge.
    static void House(Canvas canvas, double x, double y, string wall, string window)
    {
        using var place = canvas.At(x, y);
        canvas.Fill(Box(-12, 0, 12, 26), wall);
        // The roof starts 1 below the wall's upper edge, so no gap shows between them, and it juts
        // out by 3 on both sides.
        canvas.Fill("M-15,1 L0,-17 L15,1 Z", "#5A3480");
        canvas.Fill(Box(-4, 8, 3, 17), window);
    }

    static void Street(Canvas canvas)
    {
        canvas.Fill("M330,240 Q200,262 180,300 T40,380 L-20,455 H330 Z", "#5A3A82");
        // Both rails are in one path. They are 12 apart at the right edge and 106 at the bottom,
        // which gives the street its depth.
        const string Rails = "M330,246 Q214,268 196,306 T110,400 L80,455 M330,258 Q250,276 236,312 T200,400 L186,455";
        canvas.Stroke(Rails, "#FFD9B0", 5);
    }

    /// The side of the tram, with two bars between its windows.
    static void Side(Canvas canvas)
    {
        // The near edge at x 60 lies under the front, which is drawn later and reaches 64. The
        // wall gets lower towards the right, and the windows follow that slope.
        canvas.Inked("M60,-150 L128,-132 Q136,-130 136,-120 V-12 L60,10 Z", "#B03A4E", 6);
        canvas.Inked("M64,-106 L134,-94 V-58 L64,-62 Z", "#FFE08A", 4.5);
        canvas.Stroke("M88,-102 V-62 M112,-98 V-60", Ink, 5);
    }

    static void Front(Canvas canvas)
    {
        canvas.Inked(
            "M-70,8 V-132 Q-70,-154 -46,-154 H40 Q64,-154 64,-132 V8 Z",
            Across(1, 1, "#FFFAF0", "#E8C9C0"),
            6.5,
            shade: "M24,-160 H70 V14 H-6 Q40,-60 24,-160 Z"
        );
        canvas.Inked(
            "M-70,-50 Q-3,-34 64,-50 V8 H-70 Z",
            "#E4574F",
            5,
            shade: "M24,-42 L64,-50 V8 H6 Q28,-14 24,-42 Z",
            dark: .35
        );
        canvas.Inked(
            "M-56,-64 V-112 Q-56,-120 -48,-120 H42 Q50,-120 50,-112 V-64 Q-3,-54 -56,-64 Z",
            Across(1, 1, "#BFE8FF", "#5A7FD0"),
            5,
            light: "M-44,-120 H-24 L-50,-60 H-60 V-90 Z"
        );
        canvas.Inked(Box(-26, -148, 20, -128), "#2B2658");
        canvas.Fill(Star(-3, -138, 8, 3.4), "#FFD36B");
        // The front spans -70 to 64, so its middle is x -3, not 0. The lamps stand 35 to either
        // side of that, and the star and the smile are centred on it too.
        foreach (var x in new[] { -38, 32 })
        {
            canvas.Inked(Circle(x, -24, 15), "#FFF6CF", 5);
            canvas.Fill(Circle(x, -24, 8), "#FFE08A");
        }
        const string Smile = "M-20,-8 Q-3,6 14,-8";
        canvas.Stroke(Smile, Ink, 5.5);
    }
}
