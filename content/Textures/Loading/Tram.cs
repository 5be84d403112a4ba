/*
 * Draws the inside of a tram carriage with real holes for windows, and separate pictures for the
 * strap and the cat. Draw goes from the wall to the bench and the floor, each step covering the
 * lower edge of the one before, and ends with light and darkness over everything. The window
 * shapes are shared: they cut the wall, hold the reflections and carry the frames. The separate
 * pictures are placed by coordinates that must agree with the rail and the seat drawn here.
 */
namespace Textures.Loading;

/// The inside of the last tram.
static class Tram
{
    // The windows are holes, because the town moves past behind them.
    static readonly Shape[] s_windows = [Window(-40, 210), Window(236, 514), Window(540, 790)];

    /// <summary>
    /// The lower corners are at 690, where the bench's ledge begins, so the ledge covers the lower
    /// half of the frame there.
    /// </summary>
    static Shape Window(double left, double right) => Corners((left, 300, 30), (right, 300, 30), (right, 690), (left, 690));

    [Scene("loading_01", 750, 1334)]
    static void Draw(Canvas canvas)
    {
        // Only the wall is cut. Anything opaque that is drawn over the windows later would close
        // the holes again.
        var wall = Box(0, 0, 750, 700).Except(Together(s_windows));
        canvas.Fill(wall, Fade(0, 0, 750, 1334, (0, "#FFE3B8"), (.4, "#E8B090"), (1, "#8A5A86")));
        foreach (var window in s_windows)
            Glass(canvas, window);
        Ceiling(canvas);
        Bench(canvas);
        Floor(canvas);
        canvas.Glow(120, 560, 430, 420, (0, "#FFD08A", .28), (1, "#FF9A7A", 0));
        canvas.Fill(Box(0, 1040, 750, 1334), Down(1040, 1334, (0, Ink, 0), (1, Ink, .62)));
    }

    static void Glass(Canvas canvas, Shape window)
    {
        // The stripe is drawn for a window whose left edge is at 0, then moved: for the window at
        // 236 its top starts at 396. It is longer than the window at both ends, and the clip trims
        // it.
        Shape reflection = "M160,290 L54,700 H110 L220,290 Z";
        canvas.Fill(reflection.At(window.Bounds.Left, 0), White, .12, inside: window);
        canvas.Stroke(window, "#8A4A5E", 22);
        canvas.Stroke(window, Ink, 6);
    }

    static void Ceiling(Canvas canvas)
    {
        canvas.Fill(Box(0, 0, 750, 206), Down(0, 206, "#6A4A86", "#B07A92"));
        canvas.Inked(Box(0, 206, 750, 226), "#FFF1DD", 5);
        // The strap's picture has its origin at y = 252, on this rail, so the two heights must
        // change together.
        const string RailForStraps = "M0,252 H750";
        canvas.Outlined(RailForStraps, "#FFE08A", 7, 5);
    }

    static void Bench(Canvas canvas)
    {
        canvas.Fill(Box(0, 690, 750, 1090), Down(690, 1090, "#A8607A", "#5F3A70"));
        // The ledge below the windows
        canvas.Inked(Box(0, 690, 750, 712), "#E0A06A", 5);
        // The back is 20 wider than the picture on each side, which keeps its round corners out of
        // sight. The seat covers its lower edge.
        var back = Box(-20, 744, 770, 930).Soft(28);
        canvas.Inked(back, Fade(0, 744, 750, 930, "#4FA8A8", "#2F5A8A"), 6, light: Box(0, 754, 750, 762));
        canvas.Stroke("M125,750 V925 M250,750 V925 M375,750 V925 M500,750 V925 M625,750 V925", Ink, 4, .4);
        // The seat, its front edge, and the dark space below it
        canvas.Inked(Box(0, 902, 750, 948), Down(902, 948, (0, "#2F6A90"), (.4, "#5FC0B6"), (1, "#7FDCC8")), 5);
        canvas.Inked(
            Box(-20, 944, 770, 994),
            Fade(0, 944, 750, 994, "#4FA8A8", "#2F5F90"),
            6,
            shade: Box(0, 974, 750, 1000),
            light: Box(0, 950, 750, 955)
        );
        // This ends at 1096, 6 below the start of the floor, so no gap can show between them.
        canvas.Fill(Box(0, 990, 750, 1096), Down(990, 1096, "#3A2A5E", "#4A3468"));
    }

    static void Floor(Canvas canvas)
    {
        canvas.Fill(Box(0, 1090, 750, 1334), Down(1090, 1334, "#6A4878", "#2A2050"));
        // The gaps spread towards the viewer. For i = 5, x is 270: the gap is 270 to 278 at the
        // top and 213 to 227 at the bottom. Neighbours are 62 apart above and 93 below.
        var gaps =
            from i in Enumerable.Range(0, 14)
            let x = i * 62 - 40
            select Corners((x, 1096), (x + 8, 1096), (x * 1.5 - 178, 1334), (x * 1.5 - 192, 1334));
        canvas.Fill(Together(gaps), Ink, .28);
    }

    /// A strap that hangs from the rail.
    [Part("loading_01_strap", 96, 252)]
    static void Strap(Canvas canvas)
    {
        canvas.Outlined("M0,0 V82", "#A2506A", 9, 5);
        canvas.Outlined("M-26,124 L0,82 L26,124 Z", "#FFF1DD", 7, 5);
    }

    [Part("loading_01_cat", 378, 926, 2.15)]
    static void SleepingCat(Canvas canvas)
    {
        canvas.Fill(Oval(-1, 0, 36, 4), Ink, .35);
        canvas.SleepingCat();
    }

    /// <summary>
    /// Place and scale equal those of the sleeping cat, so one picture can replace the other
    /// without a jump. Only the shadow is narrower, 23 instead of 36 to each side.
    /// </summary>
    [Part("loading_01_cat_awake", 378, 926, 2.15)]
    static void SittingCat(Canvas canvas)
    {
        canvas.Fill(Oval(-1, 0, 23, 4), Ink, .35);
        canvas.SittingCat();
    }
}
