/*
 * Paints the three richest offers of diamonds: a suitcase, a chest and a boat. Each one starts
 * with what lies behind the gems, adds two heaps, and then closes the container's front over their
 * lower parts. Loose gems and sparkles come after the container, so they stay in front.
 * Coordinates are around 0, 0 with y growing downwards, and several outlines repeat numbers of a
 * neighbouring shape, which have to change together.
 */
using Drawing;
using Drawing.Motifs;
using static Drawing.Colors;
using static Drawing.Materials;
using static Drawing.Paint;
using static Drawing.Shape;

namespace Textures.Shop;

static partial class Diamonds
{
    /// An open suitcase full of diamonds.
    [Goods("diamonds4")]
    static void Suitcase(Canvas canvas)
    {
        // The third number rounds a corner. The lower two stay sharp, because the gems and the
        // front come close to them.
        var lid = Corners((-100, -98, 10), (100, -98, 10), (110, 0), (-110, 0));
        canvas.Body(lid, Across("#A9A5E6", Steel, "#45418C"), shadow: 0);
        canvas.Flat("M-80,-82 H80 L90,0 H-90 Z", Down(-82, 0, "#7A2F5E", "#A83F5E"));
        canvas.Stroke("M-40,-82 L-45,0 M0,-82 V0 M40,-82 L45,0", "#7A2F5E", 4);
        Heap(canvas, .36, (-64, -26, -16), (64, -26, 14), (-24, -40, 8), (26, -42, -10), (-82, 0, 20), (82, 0, -20));
        // The nearer row, from y = -14 to 12. The front starts at 12 and hides the lower halves of
        // the lowest gems.
        Heap(canvas, .36, (-46, -4, -8), (46, -4, 12), (0, -14, 0), (-22, 12, 16), (24, 12, -14));

        Shape front = "M-112,12 H112 Q118,12 117,20 L110,92 Q109,104 96,104 H-96 Q-109,104 -110,92 L-117,20 Q-118,12 -112,12 Z";
        canvas.Body(front, Across(Silver, Tin, "#5450A0"), shadow: 8.5);
        // The fitting repeats the lower right edge of `front`, from 110, 92 to 96, 104, so it ends
        // flush with the case.
        foreach (var corner in Both("M82,12 H118 L110,92 Q109,104 96,104 H82 Z"))
            canvas.Part(corner, Amber, 7, shadow: 2.5, light: 3);
        foreach (var clasp in Both(Box(29, 4, 59, 40).Soft(5)))
            canvas.Part(clasp, Brass);
        canvas.Outlined("M-24,58 H24", "#4A4590", 10, 7);
        canvas.Gem(-92, 98, .29, turn: -18, line: 5);
        canvas.Fill(Sparkle(4, -72, 17) + Sparkle(84, -56, 13), Spark);
    }

    /// <summary>
    /// The colour of the glow behind both the chest and the boat.
    /// </summary>
    const string Aqua = "#A5F2FF";

    /// An open treasure chest.
    [Goods("diamonds5")]
    static void Chest(Canvas canvas)
    {
        const string Mahogany = "#8A3F6E";
        canvas.Halo(0, -20, 124, Aqua, .5);
        canvas.Flat("M-104,-24 C-112,-84 -84,-118 -50,-118 H50 C84,-118 112,-84 104,-24 Z", Across("#5A2A52", "#7A3A64"), 9);
        foreach (var band in Both("M34,-24 L46,-118 H70 L60,-24 Z"))
            canvas.Flat(band, "#D9782E");
        Heap(canvas, .38, (-34, -74, -14), (32, -76, 12), (0, -92, 2), (-68, -44, -26), (68, -44, 24), (-26, -46, 10), (30, -46, -8));
        Heap(canvas, .38, (-84, -12, 16), (84, -12, -18), (0, -26, 4), (-48, -14, -20), (50, -14, 18), (-18, 2, 12), (24, 4, -10));

        var box = Corners((-110, 8), (110, 8), (101, 110, 13), (-101, 110, 13));
        // One colour gives the lit, plain and shaded side of the wood, so changing `Mahogany`
        // recolours the whole box.
        canvas.Body(box, Across(Lit(Mahogany, .25), Mahogany, Dim(Mahogany, .4)), light: 0, inside: Boards);
        // The curve of the fitting follows the box, whose corner at 101, 110 is rounded by 13: it
        // ends at 101 - 13 = 88.
        foreach (var corner in Both("M76,8 H110 L102,98 Q101,110 88,110 H76 Z"))
            canvas.Part(corner, Brass, 7, shadow: 2.5, light: 3);
        canvas.Body(Box(-116, 2, 116, 26), Across(1, .3, "#FFE58A", Brass, "#E58A2E"), 8, shadow: (0, 1), light: 0);
        // The lock spans y from 14 to 66 and overlaps the rim, which ends at 26; it must be
        // painted after it.
        canvas.Part(Circle(0, 40, 26), Across("#FFF0A8", Brass, "#E07A2E"), 8, light: 3);
        canvas.Fill(Circle(0, 36, 7) + "M-4,38 H4 L7,53 H-7 Z", Ink);

        canvas.Gem(-96, 102, .32, turn: -20, line: 5);
        canvas.Gem(96, 100, .36, turn: 22, line: 6);
        canvas.Fill(Sparkle(-62, -82, 15) + Sparkle(50, -100, 18), Spark);

        // The lines are as wide as the box at its top, but at y = 82 the box is only about 103
        // wide to each side. Passing them as `inside` keeps them within its outline.
        void Boards() => canvas.Stroke("M-110,52 H110 M-110,82 H110", Ink, 5, .5);
    }

    /// A boat full of diamonds.
    [Goods("diamonds6")]
    static void Boat(Canvas canvas)
    {
        canvas.Halo(0, -14, 126, Aqua, .5);
        // The mast comes before the gems, so they can cover its foot.
        canvas.Outlined("M16,-52 V-116", Wood, 5.5, 4);
        canvas.Part("M18,-120 C40,-128 52,-108 80,-116 L72,-98 L82,-82 C56,-76 42,-92 18,-84 Z", Scarlet);
        canvas.Fill(Star(44, -101, 10, 5), "#FFE07A");
        Heap(canvas, .36, (-28, -62, -12), (32, -60, 14), (-4, -78, 4), (-60, -40, -24), (66, -40, 22), (-24, -36, 10), (24, -34, -8));
        Heap(canvas, .36, (-84, -14, 14), (88, -14, -16), (-50, -8, -14), (54, -8, 16), (0, -12, 0), (-24, 8, 18), (28, 8, -14));

        Shape hull = "M-122,-8 C-96,16 96,16 122,-14 C120,40 92,84 62,88 H-58 C-92,84 -118,40 -122,-8 Z";
        canvas.Body(hull, Across("#F2915A", "#C95A4A", "#7A2F5E"), light: 0, inside: Boards);
        // Repeats the upper curve of `hull`, so that the light edge lies exactly on it.
        canvas.Outlined("M-122,-8 C-96,16 96,16 122,-14", "#FFC98A", 8, 6);
        canvas.Fill(Circle(-84, 47, 4.5) + Circle(84, 47, 4.5), Ink);
        canvas.Gem(0, 49, .13, line: 4);
        // The water follows the hull, because its waves have to hide the keel at y = 88.
        Water(canvas);
        canvas.Fill(Sparkle(-70, -74, 16) + Sparkle(100, -54, 13), Spark);

        void Boards()
        {
            // The stripe reaches to 130 on both sides, past the hull's 122, and leaves its ends to
            // the outline of the hull.
            canvas.Fill("M-130,26 C-80,44 80,44 130,20 V44 C80,66 -80,66 -130,50 Z", Cream);
            canvas.Stroke("M-130,26 C-80,44 80,44 130,20 M-130,50 C-80,66 80,66 130,44 M-110,74 H110", Ink, 4.5);
        }
    }

    static void Water(Canvas canvas)
    {
        // The waves repeat every 84 units, from -80 to 4 to 88; the ends at -122 and 122 are
        // shaped separately to meet the sides.
        Shape water =
            "M-122,80 C-108,62 -94,62 -80,76 C-66,90 -52,90 -38,76 C-24,62 -10,62 4,76 C18,90 32,90 46,76 C60,62 74,62 88,76 "
            + "C100,86 112,86 122,78 V96 Q122,114 104,114 H-104 Q-122,114 -122,96 Z";
        canvas.Flat(water, Down(62, 114, "#8FE3FF", "#4A8EE6", "#3A4FB0"), 8);
        canvas.Stroke("M-84,98 C-74,90 -64,90 -54,98 M10,100 C20,92 30,92 40,100", "#E6FFFF", 5);
    }
}
