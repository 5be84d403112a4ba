/*
 * Paints six offers of diamonds, from two loose gems to a full boat, around 0, 0. `Heap` places
 * the gems of the containers, and a method calls it between the back of a container and its front,
 * or from within the body if the gems are seen through glass. Patterns such as stripes, dots and
 * boards are local functions handed to `Body` as `inside`; they may overrun the shape because its
 * outline bounds them. The order of the calls decides what covers what.
 */
namespace Textures.Shop;

/// Growing amounts of diamonds.
static class Diamonds
{
    /// Diamonds that lie on each other, from back to front.
    static void Heap(Canvas canvas, double size, params (double X, double Y, double Turn)[] diamonds)
    {
        // The gems of a heap share one size and a line of 6, whatever that size is. They are
        // painted in the order given, so callers list the nearer ones later.
        foreach (var (x, y, turn) in diamonds)
            canvas.Gem(x, y, size, turn, line: 6);
    }

    [Goods("diamonds1")]
    static void Two(Canvas canvas)
    {
        canvas.Gem(40, -14, scale: .53, turn: 16, line: 7);
        // The larger gem is painted second and overlaps the smaller one.
        canvas.Gem(-26, 24, scale: .7, turn: -14);
        canvas.Fill(Sparkle(-70, -52, 17) + Sparkle(78, 50, 13), Spark);
    }

    /// A paper cone full of diamonds.
    [Goods("diamonds2")]
    static void Cone(Canvas canvas)
    {
        Heap(canvas, .4, (-34, -62, -24), (34, -64, 20), (0, -82, 4), (-48, -42, -40), (48, -42, 36), (-22, -34, 14), (24, -34, -12));
        // The upper edge sags from -30 at the sides to about -16 in the middle. Painted after the
        // gems, it hides their lower parts, so they seem to stick out of the paper.
        canvas.Body("M-74,-30 C-50,-12 50,-12 74,-30 L16,108 Q0,124 -16,108 Z", Ivory, shadow: 7.5, light: 0, inside: Stripes);
        canvas.Gem(72, 92, scale: .28, turn: 28, line: 5);
        canvas.Fill(Sparkle(4, -112, 13), Spark);

        void Stripes()
        {
            // A stripe is 20 wide at y = -40 and 5 wide at y = 130, so it narrows towards the tip
            // like the cone. The first one runs from -72..-52 at the top to -13..-8 at the bottom.
            // Both ends lie outside the paper.
            foreach (var (top, bottom) in new[] { (-62, -10), (-24, -3), (14, 4), (50, 11) })
                canvas.Fill(Corners((top - 10, -40), (top + 10, -40), (bottom + 2, 130), (bottom - 3, 130)), Red);
        }
    }

    /// A jam jar full of diamonds.
    [Goods("diamonds3")]
    static void Jar(Canvas canvas)
    {
        Shape jar = "M-58,-62 H58 C60,-44 88,-44 88,-16 V88 Q88,112 64,112 H-64 Q-88,112 -88,88 V-16 C-88,-44 -60,-44 -58,-62 Z";
        // The gems are painted as part of the glass, so the ones near the walls don't stick out of
        // it.
        canvas.Body(jar, Across("#D8F6FF", "#9FD0F0", "#6A8FD0"), shadow: 5.5, inside: Content);
        // Label
        canvas.Part(Box(-44, 34, 44, 84).Soft(6), Cream, light: 0);
        canvas.Gem(-16, 60, scale: .17, line: 4);
        canvas.Stroke("M10,52 H30 M10,64 H26", Crease, 4.5);

        // The hem zigzags between -58 and -48. Even its highest notches are lower than the jar's
        // upper edge at -62, so no glass shows through above them.
        Shape lid =
            "M-78,-52 L-66,-84 C-60,-112 60,-112 66,-84 L78,-52 L60,-58 L44,-48 L26,-58 L8,-48 L-10,-58 L-28,-48 L-46,-58 L-62,-48 Z";
        canvas.Body(lid, Scarlet, 8, shadow: 4, light: 4, inside: Dots);
        canvas.Outlined("M-68,-70 C-40,-60 40,-60 68,-70", Cream, 5, 3.5);
        canvas.Fill(Sparkle(78, -92, 17), Spark);

        void Content()
        {
            Heap(canvas, .36, (-56, -18, 20), (56, -16, -24), (0, -28, 6), (-30, 6, -16), (34, 8, 12), (-66, 30, 30), (66, 32, -30));
            Heap(canvas, .36, (2, 34, 8), (-38, 60, -10), (40, 62, 20), (0, 86, 0), (-70, 88, 16), (70, 90, -14));
            // Two pale strips over the gems look like light on the glass, which is why they come
            // last. They are taller than the jar and end at its outline.
            canvas.Fill(Box(-90, -70, -66, 120) + Box(-58, -70, -50, 120), White, .28);
        }

        void Dots()
        {
            // The dots are scattered by hand; those near the edge of the cloth may cross it, as
            // `inside` holds them in.
            foreach (var (x, y) in new[] { (-40, -88), (-8, -98), (26, -92), (50, -74), (-58, -66), (-20, -72), (12, -72) })
                canvas.Fill(Circle(x, y, 6), "#FFE0CC");
        }
    }

    /// An open suitcase full of diamonds.
    [Goods("diamonds4")]
    static void Suitcase(Canvas canvas)
    {
        var lid = Corners((-100, -98, 10), (100, -98, 10), (110, 0), (-110, 0));
        canvas.Body(lid, Across("#A9A5E6", Steel, "#45418C"), shadow: 0);
        // The lining is 20 narrower than the lid at each side and starts 16 below its top, which
        // leaves a frame.
        canvas.Flat("M-80,-82 H80 L90,0 H-90 Z", Down(-82, 0, "#7A2F5E", "#A83F5E"));
        canvas.Stroke("M-40,-82 L-45,0 M0,-82 V0 M40,-82 L45,0", "#7A2F5E", 4);
        // The farther gems, with two at -82 and 82 that fill the corners of the lid.
        Heap(canvas, .36, (-64, -26, -16), (64, -26, 14), (-24, -40, 8), (26, -42, -10), (-82, 0, 20), (82, 0, -20));
        Heap(canvas, .36, (-46, -4, -8), (46, -4, 12), (0, -14, 0), (-22, 12, 16), (24, 12, -14));

        Shape front = "M-112,12 H112 Q118,12 117,20 L110,92 Q109,104 96,104 H-96 Q-109,104 -110,92 L-117,20 Q-118,12 -112,12 Z";
        canvas.Body(front, Across(Silver, Tin, "#5450A0"), shadow: 8.5);
        foreach (var corner in Both("M82,12 H118 L110,92 Q109,104 96,104 H82 Z"))
            canvas.Part(corner, Amber, 7, shadow: 2.5, light: 3);
        // The clasps span y from 4 to 40, across the upper edge of the front at 12, so they need
        // to be painted after it.
        foreach (var clasp in Both(Box(29, 4, 59, 40).Soft(5)))
            canvas.Part(clasp, Brass);
        // Handle
        canvas.Outlined("M-24,58 H24", "#4A4590", 10, 7);
        canvas.Gem(-92, 98, scale: .29, turn: -18, line: 5);
        canvas.Fill(Sparkle(4, -72, 17) + Sparkle(84, -56, 13), Spark);
    }

    /// <summary>
    /// Shared by the halos of the chest and the boat.
    /// </summary>
    const string Aqua = "#A5F2FF";

    /// An open treasure chest.
    [Goods("diamonds5")]
    static void Chest(Canvas canvas)
    {
        const string Mahogany = "#8A3F6E";
        canvas.Halo(0, -20, 124, Aqua, .5);
        // The inside of the open lid. It lies behind the gems, and its lower edge at -24
        // disappears behind them.
        canvas.Flat("M-104,-24 C-112,-84 -84,-118 -50,-118 H50 C84,-118 112,-84 104,-24 Z", Across("#5A2A52", "#7A3A64"), 9);
        foreach (var band in Both("M34,-24 L46,-118 H70 L60,-24 Z"))
            canvas.Flat(band, "#D9782E");
        Heap(canvas, .38, (-34, -74, -14), (32, -76, 12), (0, -92, 2), (-68, -44, -26), (68, -44, 24), (-26, -46, 10), (30, -46, -8));
        Heap(canvas, .38, (-84, -12, 16), (84, -12, -18), (0, -26, 4), (-48, -14, -20), (50, -14, 18), (-18, 2, 12), (24, 4, -10));

        var box = Corners((-110, 8), (110, 8), (101, 110, 13), (-101, 110, 13));
        canvas.Body(box, Across(Lit(Mahogany, .25), Mahogany, Dim(Mahogany, .4)), light: 0, inside: Boards);
        // The upper ends of these fittings start with the box at y = 8; the rim painted next, from
        // 2 to 26, covers them.
        foreach (var corner in Both("M76,8 H110 L102,98 Q101,110 88,110 H76 Z"))
            canvas.Part(corner, Brass, 7, shadow: 2.5, light: 3);
        canvas.Body(Box(-116, 2, 116, 26), Across(1, .3, "#FFE58A", Brass, "#E58A2E"), 8, shadow: (0, 1), light: 0);
        // Lock
        canvas.Part(Circle(0, 40, 26), Across("#FFF0A8", Brass, "#E07A2E"), 8, light: 3);
        // A circle and a wedge joined into one keyhole.
        canvas.Fill(Circle(0, 36, 7) + "M-4,38 H4 L7,53 H-7 Z", Ink);

        canvas.Gem(-96, 102, scale: .32, turn: -20, line: 5);
        canvas.Gem(96, 100, scale: .36, turn: 22, line: 6);
        canvas.Fill(Sparkle(-62, -82, 15) + Sparkle(50, -100, 18), Spark);

        void Boards() => canvas.Stroke("M-110,52 H110 M-110,82 H110", Ink, 5, .5);
    }

    /// A boat full of diamonds.
    [Goods("diamonds6")]
    static void Boat(Canvas canvas)
    {
        canvas.Halo(0, -14, 126, Aqua, .5);
        // Flag
        canvas.Outlined("M16,-52 V-116", Wood, 5.5, 4);
        // The flag starts at x = 18, beside the mast at 16, and carries a star painted on top.
        canvas.Part("M18,-120 C40,-128 52,-108 80,-116 L72,-98 L82,-82 C56,-76 42,-92 18,-84 Z", Scarlet);
        canvas.Fill(Star(44, -101, 10, 5), "#FFE07A");
        Heap(canvas, .36, (-28, -62, -12), (32, -60, 14), (-4, -78, 4), (-60, -40, -24), (66, -40, 22), (-24, -36, 10), (24, -34, -8));
        Heap(canvas, .36, (-84, -14, 14), (88, -14, -16), (-50, -8, -14), (54, -8, 16), (0, -12, 0), (-24, 8, 18), (28, 8, -14));

        Shape hull = "M-122,-8 C-96,16 96,16 122,-14 C120,40 92,84 62,88 H-58 C-92,84 -118,40 -122,-8 Z";
        // The boards are painted with the hull, before the edge, the portholes and the gem that
        // decorate it.
        canvas.Body(hull, Across("#F2915A", "#C95A4A", "#7A2F5E"), light: 0, inside: Boards);
        canvas.Outlined("M-122,-8 C-96,16 96,16 122,-14", "#FFC98A", 8, 6);
        canvas.Fill(Circle(-84, 47, 4.5) + Circle(84, 47, 4.5), Ink);
        canvas.Gem(0, 49, scale: .13, line: 4);
        // Comes after the hull and its decoration, so the boat sinks into the waves; only the
        // sparkles follow.
        Water(canvas);
        canvas.Fill(Sparkle(-70, -74, 16) + Sparkle(100, -54, 13), Spark);

        void Boards()
        {
            canvas.Fill("M-130,26 C-80,44 80,44 130,20 V44 C80,66 -80,66 -130,50 Z", Cream);
            // The first two lines trace the upper and lower edge of the cream stripe, so they
            // share its curves. The third is a seam between boards, at y = 74.
            canvas.Stroke("M-130,26 C-80,44 80,44 130,20 M-130,50 C-80,66 80,66 130,44 M-110,74 H110", Ink, 4.5);
        }
    }

    static void Water(Canvas canvas)
    {
        Shape water =
            "M-122,80 C-108,62 -94,62 -80,76 C-66,90 -52,90 -38,76 C-24,62 -10,62 4,76 C18,90 32,90 46,76 C60,62 74,62 88,76 "
            + "C100,86 112,86 122,78 V96 Q122,114 104,114 H-104 Q-122,114 -122,96 Z";
        // The colours run from 62, the highest control point of the waves, to 114, the bottom of
        // the water.
        canvas.Flat(water, Down(62, 114, "#8FE3FF", "#4A8EE6", "#3A4FB0"), 8);
        canvas.Stroke("M-84,98 C-74,90 -64,90 -54,98 M10,100 C20,92 30,92 40,100", "#E6FFFF", 5);
    }
}
