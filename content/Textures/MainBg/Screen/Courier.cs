/*
 * Paints a poster from back to front: the morning sky, the roofs, four paper planes, then the
 * courier. Draw gives the parcel and the head their own frames, while Body uses the sheet's
 * coordinates and opens frames only for the shoes. The parcel, the head and the scarf follow Body,
 * because they cover the open ends of the arm and the neck. A limb, and what is attached to its
 * end, must therefore be moved together.
 */
namespace Textures.MainBg;

/// The courier leaps over the roofs in winged shoes, among paper planes.
static class Courier
{
    const string Trousers = "#5A50A4";
    const string Shirt = "#4A86D8";
    const string Paper = "#FFF6E8";

    [Poster(5)]
    static void Draw(Canvas canvas)
    {
        Morning(canvas);
        Roofs(canvas);
        PaperPlane(canvas, 52, 118, turn: -22, size: 1.1);
        PaperPlane(canvas, 34, 212, turn: -18, size: .8);
        PaperPlane(canvas, 96, 58, turn: -26, size: .7);
        PaperPlane(canvas, 292, 262, turn: -20, size: .8);
        Body(canvas);
        // The arm ends at (268, 142). The parcel's centre is at y = 118 and its half height is 28,
        // so it reaches down to about 146 and covers the hand's place.
        using (canvas.At(276, 118, turn: 16))
            Parcel(canvas);
        using (canvas.At(158, 112, turn: -10, scale: .66))
            Head(canvas);
        // The scarf comes last, so that it lies over the place where head and body meet.
        const string Scarf = "M134,160 Q96,150 64,172 Q44,160 22,170";
        canvas.Outlined(Scarf, Mint, 11, 5);
    }

    static void Morning(Canvas canvas)
    {
        canvas.Fill(Poster.Sheet, Down(0, 455, (0, "#FFD98A"), (.45, "#FF9A6A"), (1, "#D9506E")));
        canvas.Fill(Circle(212, 150, 96), "#FFF3C4");
        // The rays share the sun's centre and colour, so they show only outside its disc. The
        // farthest corner of the sheet is about 371 away, and a length of 640 reaches past it.
        canvas.Fill(Rays(212, 150, 640, width: 9, apart: 18), "#FFF3C4", .22);
    }

    static void Roofs(Canvas canvas)
    {
        canvas.Fill(
            "M0,455 V372 L40,340 L84,372 V388 H120 V352 H176 V396 H206 V366 L248,332 L292,366 V380 H330 V455 Z",
            "#7A3A7E"
        );
        // These gables repeat the ridges of the shape before, (40, 340) and (248, 332). Both paths
        // must change together.
        canvas.Fill("M0,372 L40,340 L84,372 V382 H0 Z M200,372 L248,332 L296,372 V382 H200 Z", "#F0786A");
        canvas.Fill("M0,455 V420 H66 V404 H128 V430 H196 V412 H262 V426 H330 V455 Z", "#4A2A66");
        // The first six windows lie on the rear houses and the last two on the front row, so both
        // rows have to be painted before them.
        Corner[] windows = [(18, 392), (46, 392), (134, 366), (152, 366), (226, 390), (256, 390), (82, 414), (214, 422)];
        canvas.Fill(Skyline.Windows(10, 13, windows), "#FFDC82");
    }

    static void PaperPlane(Canvas canvas, double x, double y, double turn, double size)
    {
        // Moves, turns and scales the plane together with its dashed trail, until the method ends.
        // With a size of 1.1, the tip at x = 38 lies about 42 from the given place.
        using var place = canvas.At(x, y, turn, size);
        canvas.Stroke("M-70,22 Q-50,18 -34,10", Paper, 3.5, .8, dash: (7, 8));
        canvas.Inked("M-30,8 L38,-8 L-8,20 L-12,8 Z", Paper, 4.5);
        canvas.Inked("M38,-8 L-12,8 L-8,20 L0,9 Z", "#C9B0E0", 3);
    }

    static void Body(Canvas canvas)
    {
        // The rear leg and the raised arm come before the torso, which hides where they start. The
        // front leg comes after it and lies on top. Each limb is given by three points: its start,
        // its bend and its end.
        canvas.Cord(Bent((148, 262), (104, 296), (58, 268)), Trousers, 34, 5.5);
        canvas.Cord(Bent((186, 174), (238, 176), (268, 142)), Shirt, 28, 5.5);
        // The shoe sits close to the end of the leg, (58, 268), and is painted over it.
        using (canvas.At(50, 262, turn: 62))
            WingedShoe(canvas);
        canvas.Inked(
            "M150,156 Q188,146 206,172 Q214,226 180,268 Q150,282 130,262 Q122,200 150,156 Z",
            Fade(140, 150, 200, 270, "#6FA8EC", "#2C4A9E"),
            6,
            shade: "M186,140 H224 V280 H140 Q196,230 186,140 Z"
        );
        const string Strap = "M146,166 L196,246";
        canvas.Outlined(Strap, Amber, 10, 4.5);
        canvas.Cord(Bent((168, 262), (222, 268), (216, 326)), Trousers, 36, 5.5);
        using (canvas.At(214, 330, turn: 12))
            WingedShoe(canvas);
    }

    static void WingedShoe(Canvas canvas)
    {
        // The origin is near the ankle, so that a shoe can be placed at the end of a leg and
        // turned there.
        canvas.Inked("M-20,-18 H16 Q20,0 34,4 Q42,18 28,22 H-20 Z", "#4A7FD0", 5.5, shade: Box(-24, 4, 46, 14));
        canvas.Outlined("M-21,18 H31", Paper, 5);
        const string Wing = "M-8,-6 Q-22,-34 -46,-36 Q-40,-28 -42,-22 Q-34,-20 -36,-12 Q-24,-8 -8,-2 Z";
        canvas.Inked(Wing, Paper, 4.5);
    }

    static void Parcel(Canvas canvas)
    {
        canvas.Inked(Box(-32, -28, 32, 28), "#E0A06A", 5.5, shade: Box(6, -32, 36, 32));
        canvas.Stroke("M0,-28 V28 M-32,0 H32", "#5FB0B8", 7);
        const string Bow = "M0,0 Q-22,-26 -4,-26 T0,0 Q22,-26 4,-26 T0,0";
        canvas.Stroke(Bow, Ink, 4);
    }

    static void Head(Canvas canvas)
    {
        // The hair is painted before the face, which covers its roots. From there it streams to
        // the left, behind the leap.
        using (canvas.At(-58, 4, turn: -8, scale: 1.2))
        {
            const string Hair = "M0,0 C-36,-10 -64,10 -92,-6 C-70,22 -30,26 0,22 Z";
            canvas.Inked(Hair, "#3A2A6E", 6);
        }
        Poster.Face(canvas, "#FFC79A", 1.03);
        // The eyes lie around x = 14 and not around 0, as does the mouth, so the head looks to the
        // right, where the courier is heading.
        foreach (var x in new[] { -14, 42 })
        {
            canvas.Fill(Circle(x, -4, 8.5), Ink);
            canvas.Fill(Circle(x - 3, -7, 3), White);
        }
        canvas.Stroke("M-26,-22 L-4,-26 M32,-28 L54,-24", Ink, 7);
        canvas.Inked("M-16,28 Q16,60 46,24 Q38,66 14,64 T-16,28 Z", "#A23A4E", 6);
        const string Teeth = "M-8,34 Q16,48 40,30 L38,38 Q16,52 -4,42 Z";
        canvas.Fill(Teeth, White);
        Cap(canvas);
    }

    /// The courier's cap, which has a wing, too.
    static void Cap(Canvas canvas)
    {
        canvas.Inked(
            "M-84,-22 C-96,-112 86,-116 84,-26 Q40,-50 -84,-22 Z",
            Across(1, 1, "#7AB4F2", "#2C55AE"),
            7,
            shade: "M20,-110 H96 V-20 H30 Q50,-60 20,-110 Z"
        );
        const string Peak = "M20,-42 Q80,-54 122,-26 Q116,-10 84,-20 T20,-30 Z";
        canvas.Inked(Peak, Amber, 6);
        const string Wing = "M-10,-50 Q-40,-52 -54,-84 Q-38,-80 -30,-74 Q-26,-84 -14,-90 Q-8,-70 2,-58 Z";
        canvas.Inked(Wing, Paper, 5);
    }
}
