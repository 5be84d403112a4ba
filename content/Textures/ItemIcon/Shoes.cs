/*
 * Paints five kinds of footwear, with the toe to the right. The item methods only arrange: they
 * draw one shoe method twice in different places, mostly through Pair, and the shoe methods do the
 * painting around 0, 0. Sets calls four of those for its figures, so a shoe method must not place
 * or scale itself for the pair. Within a shoe the upper comes before the sole, which covers its
 * lower edge.
 */
namespace Textures.ItemIcon;

/// Each shoe is drawn once, for the right foot. Sets show it, too.
static class Shoes
{
    [Item(2813001)]
    static void WingRunners(Canvas canvas) => Pair(canvas, WingRunner, 10, 44, scale: .88);

    [Item(2813002)]
    static void BoltBoots(Canvas canvas) => Pair(canvas, BoltBoot, 16, 44, scale: .86);

    [Item(2813004)]
    static void ClatterSandals(Canvas canvas) => Pair(canvas, ClatterSandal, 16, 46, scale: .86);

    [Item(2813005)]
    static void HighTops(Canvas canvas) => Pair(canvas, HighTop, 16, 44, scale: .86);

    /// <summary>
    /// Boots are too tall to lie one above the other, so they stand side by side without Pair. The
    /// farther one is drawn first and is smaller, .84 against .92.
    /// </summary>
    [Item(2813003)]
    static void SeaBoots(Canvas canvas)
    {
        using (canvas.At(46, -14, turn: 5, scale: .84))
            SeaBoot(canvas);
        using (canvas.At(-30, 12, turn: -3, scale: .92))
            SeaBoot(canvas);
    }

    /// Two shoes, one above the other. The upper one is farther away.
    static void Pair(Canvas canvas, Action<Canvas> shoe, double x, double y, double scale)
    {
        // The farther shoe goes to x, -y and the nearer to -x, y, so the two are offset around the
        // middle. For the bolt boots that is 16, -44 at a scale of .86 * .94, about .81, then -16,
        // 44 at .86.
        using (canvas.At(x, -y, turn: -5, scale * .94))
            shoe(canvas);
        using (canvas.At(-x, y, scale: scale))
            shoe(canvas);
    }

    /// A running shoe with a small wing.
    public static void WingRunner(Canvas canvas)
    {
        canvas.Body(
            "M-96,32 C-102,-10 -96,-46 -86,-56 C-66,-46 -48,-46 -32,-56 C-18,-36 2,-16 28,-10 C68,-4 96,8 98,32 Z",
            Azure,
            8,
            shadow: 5
        );
        canvas.Part("M42,30 C40,8 52,-4 62,-4 C84,2 98,14 98,32 Z", "#33509F", shadow: 0);
        canvas.Outlined("M-24,-36 L-38,-19 M-8,-22 L-22,-5 M10,-12 L-4,5", Amber, 6, 4);
        Shape sole = "M-104,22 C-60,32 60,32 106,22 Q112,52 94,54 H-90 Q-108,52 -104,22 Z";
        // The sole starts at y 22, above the upper's lower edge at 32, so no gap can show between
        // them.
        canvas.Body(sole, Cream, 8, shadow: (0, 4), light: 0);
        canvas.Stroke("M-86,42 H-50 M-36,42 H-20", Amber, 4);

        Shape wing =
            "M-36,4 C-52,20 -84,14 -92,-4 C-108,-10 -120,-28 -118,-48 C-126,-60 -126,-76 -120,-86 C-106,-64 -74,-46 -50,-34 C-34,-26 -28,-8 -36,4 Z";
        // The wing is painted last because it lies over the heel and sticks out behind it, to
        // about x -120.
        canvas.Part(wing, "#FFFAF0", 6.5, shadow: 3, light: 0);
        canvas.Stroke("M-92,-4 C-84,-8 -72,-8 -62,-8 M-116,-46 C-102,-38 -80,-30 -64,-26", Ink, 5);
    }

    /// A boot with a steel cap, and nuts in place of eyelets.
    public static void BoltBoot(Canvas canvas)
    {
        canvas.Body("M-84,-74 H0 C2,-52 8,-32 30,-22 C72,-14 98,4 100,36 H-94 C-98,0 -92,-46 -84,-74 Z", "#8A6A92", 8, shadow: 7);
        canvas.Part("M44,36 C42,2 54,-14 66,-12 C90,-4 100,14 100,36 Z", Across("#E6E3FF", "#A9A5E6", Steel), 7, shadow: 3.5, light: 0);
        canvas.Stroke("M60,2 Q70,-6 80,6", White, 5, .8);
        // The points are where the nuts sit, following the front of the boot down. A lace runs
        // back from each: the first from -12, -56 to -46, -46. The nut comes after its lace and
        // covers the end.
        foreach (var (x, y) in new[] { (-12, -56), (-6, -32), (12, -12) })
        {
            canvas.Outlined(Line((x, y), (x - 34, y + 10)), Mint, 5.5, 4);
            canvas.Flat(Ring(x, y, 11, 6, start: 90).Soft(1), Silver, 5);
            canvas.Fill(Circle(x, y, 4), Ink);
        }
        // The padded collar hides the boot's plain top edge at y -74.
        canvas.Part(Box(-90, -86, 6, -64).Soft(9), Leather, 7);
        Shape sole = "M-100,26 H104 Q110,26 110,34 V46 Q110,58 98,58 H-92 Q-104,58 -104,46 V34 Q-104,26 -100,26 Z";
        canvas.Body(sole, "#51466E", 8, shadow: 0, light: (0, 1));
        // The grooves are 30 apart and end at y 58, the sole's lower edge, so they have to move
        // with it.
        canvas.Stroke("M-70,44 V58 M-40,44 V58 M-10,44 V58 M20,44 V58 M50,44 V58 M80,44 V58", Ink, 5);
    }

    /// A high rubber boot whose top is turned down.
    public static void SeaBoot(Canvas canvas)
    {
        // The boot reaches from about y -113 to 112, so 0, 0 is halfway up its height, not near
        // the sole. Other places and scales are needed for it than for the low shoes.
        canvas.Body("M-54,-76 H24 L30,16 C70,18 98,36 98,68 V92 H-62 Q-68,92 -66,84 Z", Across("#FFE58A", Brass, "#E58A2E"));
        canvas.Stroke("M-34,4 C-20,12 6,12 18,4 M-34,20 C-20,28 6,28 20,20", Rust, 5, .8);
        canvas.Stroke("M60,38 C76,42 84,52 86,62", Spark, 7, .9);
        Shape sole = "M-66,80 H102 Q108,80 108,90 V98 Q108,112 96,112 H-60 Q-72,112 -72,98 V90 Q-72,80 -66,80 Z";
        // The sole starts at y 80 and covers the boot's bottom, which ends at 92.
        canvas.Body(sole, Red, 8, shadow: 0, light: (0, 1));
        canvas.Stroke("M-44,98 V110 M-18,98 V110 M8,98 V110 M34,98 V110 M60,98 V110 M84,98 V110", Ink, 5);
        // The turned-down top
        canvas.Body("M-68,-104 C-40,-116 20,-116 40,-104 L44,-62 C20,-50 -44,-50 -68,-62 Z", Cream, 8, shadow: 4, light: 0);
        // The crease follows the upper edge of the turned-down part and must come after it.
        canvas.Stroke("M-54,-96 C-30,-88 10,-88 30,-96", Crease, 5);
    }

    /// A high wooden sandal, and a sock with a place for the big toe.
    public static void ClatterSandal(Canvas canvas)
    {
        Shape sock = "M-86,16 C-98,-20 -88,-62 -80,-80 H-18 C-14,-56 -2,-36 26,-26 C54,-18 82,-14 86,2 C88,12 84,18 78,18 Z";
        canvas.Body(sock, Cream, 8, shadow: 6, light: 0);
        // This line parts the big toe from the rest of the sock.
        canvas.Stroke("M46,-20 C56,-16 58,-2 50,16", Ink, 6);
        canvas.Stroke("M-84,-62 H-20", Crease, 4);
        // Both straps start at 44, 12, beside the big toe, and run back over the sock. The board
        // comes later and covers their low ends.
        canvas.Outlined("M44,12 C36,-14 6,-34 -26,-34 M44,12 C20,4 -20,4 -44,14", Red, 10, 5);
        // The numbers are the middles of the teeth. The first is 30 wide at the top, from -62 to
        // -32, and 24 at the bottom, from -59 to -35. The tops at y 28 are hidden by the board,
        // which reaches down to 34 and so has to follow.
        foreach (var tooth in new[] { -47, 43 })
            canvas.Part(Corners((tooth - 15, 28), (tooth + 15, 28), (tooth + 12, 62), (tooth - 12, 62)), "#A8643F", 7, light: 0);
        Shape board = "M-98,12 H98 Q106,12 104,24 Q102,34 92,34 H-92 Q-102,34 -104,24 Q-106,12 -98,12 Z";
        canvas.Body(board, Across(.2, 1, "#F0B878", Leather, "#9A5F3F"), 8, shadow: (0, 2), light: (0, 1));
        canvas.Stroke("M-80,24 C-40,20 0,28 40,24", "#8A4F3A", 3);
    }

    /// A canvas shoe with two laces of different colours.
    static void HighTop(Canvas canvas)
    {
        canvas.Body("M-88,34 C-96,0 -92,-50 -84,-82 H-10 C-6,-56 8,-34 34,-22 C60,-14 92,0 96,34 Z", Scarlet, 8, shadow: 7);
        // The seam is drawn before the laces, which cross it.
        canvas.Stroke("M-10,-82 C-20,-50 -6,-14 30,6", "#8A2440", 5);
        // The toe cap
        canvas.Part("M40,34 C36,2 50,-14 62,-12 C86,-4 98,12 98,34 Z", Cream, 7, shadow: 2.5, light: 0);
        canvas.Stroke("M54,24 H86", Red, 5);
        // The colour is listed with each point, so the two laces take turns down the shoe. A piece
        // runs 26 back and 8 down: the first goes from -10, -66 to -36, -58.
        foreach (var (x, y, lace) in new[] { (-10, -66, Cream), (-6, -46, Mint), (6, -28, Cream), (22, -14, Mint) })
            canvas.Outlined(Line((x, y), (x - 26, y + 8)), lace, 6.5, 4);
        // The star on the ankle
        canvas.Flat(Circle(-58, -34, 19), Cream, 5);
        canvas.Fill(Star(-58, -33, 13, 6.5), Blue);
        Shape sole = "M-98,26 H102 Q108,26 108,36 Q108,56 94,56 H-90 Q-104,56 -104,36 Q-104,26 -98,26 Z";
        canvas.Body(sole, Cream, 8, shadow: (0, 2), light: 0);
        // The stripe stays within the sole, so it has to follow the sole's shape and be drawn
        // after it.
        canvas.Stroke("M-92,39 H98", Red, 4);
    }
}
