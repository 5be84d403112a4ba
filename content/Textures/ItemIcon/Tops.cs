/*
 * Paints the tops that are sold singly, and holds the outlines and helpers that the tops of the
 * sets use as well. A typical method calls Neck for the inner side of the back, then Sleeves, the
 * cuffs and the body, and puts collars, belts and badges on last. Each call paints over the
 * earlier ones, so moving one changes what is visible. The middle of a garment is at x 0, and y
 * grows downwards. There is no state besides the canvas and the fixed outlines.
 */
namespace Textures.ItemIcon;

/// Jackets and shirts that are sold one by one. Tops.Sets.cs has those that belong to sets.
static partial class Tops
{
    /// <summary>
    /// Only the right half is written down; Symmetric adds the left one. The path starts and ends
    /// at x 0, so that the halves meet without a gap. ExpressJacket, Dungarees, SunsetTee and
    /// StreetVest share this outline, and their collars and bands are fitted to it by hand.
    /// </summary>
    static readonly Shape s_body = Symmetric(
        "M0,-72 C16,-72 26,-80 30,-94 C46,-92 60,-86 68,-74 C62,-40 62,20 66,104 C44,112 20,113 0,113"
    );

    // The right sleeves
    static readonly Shape s_long = "M48,-90 C78,-88 92,-74 98,-52 L122,40 L84,52 L56,-12 Z";
    /// <summary>
    /// The lower end runs from 114,-16 to 76,2. The cuffs in SunsetTee, StreetVest and Dungarees
    /// repeat these places in their own numbers, so they have to be moved along with it.
    /// </summary>
    static readonly Shape s_short = "M48,-90 C78,-88 92,-74 102,-48 L114,-16 L76,2 L56,-14 Z";

    /// `inside` draws on both sleeves.
    static void Sleeves(Canvas canvas, Shape right, Paint cloth, Action? inside = null)
    {
        // The same action goes with the right sleeve and with the left one, so it has to draw the
        // pattern for both sides. Without an action the sleeves stay plain.
        foreach (var sleeve in Both(right))
            canvas.Body(sleeve, cloth, 8, shadow: 6, inside: inside);
    }

    /// What is visible of the inner side of the back.
    static void Neck(Canvas canvas, string cloth, double y = -85) => canvas.Flat(Oval(0, y, 33, 15), Dim(cloth, .6), 7);

    /// A shirt with a sunset, the first one of every player.
    [Item(2811005)]
    static void SunsetTee(Canvas canvas)
    {
        Neck(canvas, Cream);
        Sleeves(canvas, s_short, Cream);
        foreach (var end in Both("M74,-8 L112,-26 L116,-14 L79,5 Z"))
            canvas.Part(end, Violet, 7);
        canvas.Body(s_body, Ivory, light: 0, inside: Sunset);
        canvas.Outlined("M-32,-90 C-26,-66 26,-66 32,-90", Violet, 7, 5);

        void Sunset()
        {
            // The ends of the arc are 80 apart, twice its radius of 40, so it is exactly the upper
            // half of the sun, from y -14 to 26.
            canvas.Fill("M-40,26 A40,40 0 0 1 40,26 Z", Across(0, 1, Gold, Amber));
            canvas.Stroke("M-46,38 H46", Amber, 8);
            canvas.Stroke("M-36,52 H36", Red, 8);
            canvas.Stroke("M-24,66 H24", "#6B5BB0", 8);
            canvas.Stroke("M0,-32 V-24 M-34,-20 L-30,-14 M34,-20 L30,-14 M-56,2 L-50,5 M56,2 L50,5", Amber, 7);
        }
    }

    /// A quilted jacket with a star.
    [Item(2811006)]
    static void Bomber(Canvas canvas)
    {
        const string Knitted = "#3B3474",
            Ribs = "#6A62B4";
        Neck(canvas, Red, -92);
        Sleeves(
            canvas,
            "M46,-92 C82,-94 104,-74 104,-50 C120,-40 122,-18 112,-10 C126,0 128,20 118,30 L122,40 L86,54 L80,42 "
                + "C66,38 64,22 70,14 C58,6 56,-8 62,-18 Z",
            Red,
            () => canvas.Stroke(Together(Both("M58,-20 C74,-16 96,-26 106,-50 M68,14 C86,16 106,6 114,-12")), Ink, 5)
        );
        foreach (var cuff in Both("M80,36 L118,22 L126,46 L88,62 Z"))
            canvas.Part(cuff, Knitted, 7);

        // The sides have corners at y -28, 16 and 58, which give the padded look. The seams below
        // start at the same three heights, so a change to one needs the same change to the other.
        var body = Symmetric(
            "M0,-72 C16,-72 26,-80 30,-94 C50,-92 66,-86 72,-72 C66,-60 66,-40 70,-28 C64,-14 66,4 72,16 C66,28 68,46 72,58 "
                + "C70,70 70,80 66,92 C44,98 20,98 0,98"
        );
        Shape seams = "M-80,-28 C-40,-16 40,-16 80,-28 M-80,16 C-40,28 40,28 80,16 M-80,58 C-40,70 40,70 80,58";
        canvas.Body(body, Scarlet, inside: () => canvas.Stroke(seams, Ink, 5));
        canvas.Part("M-64,84 C-40,92 40,92 64,84 L62,108 C40,116 -40,116 -62,108 Z", Knitted, 8, shadow: 0);
        canvas.Stroke("M-44,94 V108 M-24,96 V110 M24,96 V110 M44,94 V108", Ribs, 4);
        // Starts just below the collar, whose lower edge lies at (-84 - 3 * 66 - 3 * 66 - 84) / 8
        // = -70.5 in the middle. It follows the waistband because it runs down across it.
        canvas.Outlined("M0,-67 V108", Brass, 3.5);
        Shape collar = "M-38,-84 C-42,-102 -34,-112 -28,-114 C-18,-102 18,-102 28,-114 C34,-112 42,-102 38,-84 C24,-66 -24,-66 -38,-84 Z";
        canvas.Part(collar, Knitted, 7, shadow: 0);
        canvas.Stroke("M-20,-94 V-82 M20,-94 V-82 M0,-92 V-76", Ribs, 4);
        canvas.Flat(Star(38, -4, 19, 9.5).Soft(2), Brass, 5);
    }

    /// A padded vest with three pouches, over a shirt.
    [Item(2811007)]
    static void StreetVest(Canvas canvas)
    {
        // Both colours are used twice: Shirt also for the flaps of the pouches, and Pouch also for
        // the ends of the sleeves.
        const string Shirt = "#A9A5E6",
            Pouch = "#7D79C4";
        Neck(canvas, Shirt);
        Sleeves(canvas, s_short, Shirt);
        foreach (var end in Both("M74,-10 L112,-28 L117,-14 L80,6 Z"))
            canvas.Part(end, Pouch, 7);
        canvas.Body(s_body, Shirt);

        // The neckline is at y -40 in the middle, well below that of s_body at -72, so the shirt
        // remains visible above it.
        var vest = Symmetric("M0,-40 C14,-40 24,-52 28,-86 L54,-80 C52,-56 58,-40 68,-28 C70,20 70,60 66,100 C44,108 20,108 0,108");
        canvas.Body(vest, Across("#6F6CC4", Violet, "#2F2D68"), 8, shadow: 8);
        canvas.Stroke("M0,-36 V30", Ink, 6);
        foreach (var strap in Both("M26,-84 L52,-78 L50,-44 L28,-46 Z"))
            canvas.Part(strap, "#5D5AB0");
        foreach (var buckle in Both(Box(28, -52, 52, -35).Soft(4)))
            canvas.Part(buckle, Amber, 5);

        canvas.Part("M-68,8 C-40,16 40,16 68,8 V28 C40,36 -40,36 -68,28 Z", Leather);
        // The pouches are 38 wide and 41 apart, which leaves gaps of 3. Their flaps are 42 wide,
        // so each overlaps the one before it by 1. The flaps start at y 24, on the belt, and
        // therefore the belt has to be drawn first.
        foreach (var x in new[] { -41, 0, 41 })
        {
            canvas.Part(Box(x - 19, 28, x + 19, 84).Soft(8), Pouch, 7, shadow: 3.5, light: 0);
            canvas.Part(Box(x - 21, 24, x + 21, 46).Soft(5), Shirt);
            canvas.Flat(Box(x - 5, 38, x + 6, 52).Soft(3), Amber, 4);
        }
        canvas.Fill(Star(-38, -14, 11, 5), Brass);
    }

    /// A jumper that somebody's grandmother has knitted. Its sleeves are too long.
    [Item(2811008)]
    static void WhaleJumper(Canvas canvas)
    {
        const string Wool = "#9A5299";
        Neck(canvas, Wool, -92);
        Sleeves(canvas, "M46,-92 C82,-92 98,-74 102,-52 L124,62 Q126,74 116,78 L100,82 Q88,84 86,72 L56,-8 Z", Wool, () =>
            canvas.Stroke(Together(Both("M88,56 L122,44 M66,0 L108,-16 M76,28 L114,14")), Ink, 4, .35)
        );
        // The sleeve ends at about y 84 and the cuff at 90, so the cuff covers the whole end.
        foreach (var cuff in Both("M84,66 L122,54 L127,74 Q127,82 118,84 L98,90 Q90,90 88,82 Z"))
            canvas.Part(cuff, Cream, 7);

        var body = Symmetric("M0,-70 C18,-70 28,-80 32,-94 C50,-92 64,-86 70,-72 C64,-40 68,20 70,94 C44,102 20,102 0,102");
        // All three shades come from Wool, so another colour needs only one change. The whale is
        // drawn as part of the body, before the waistband and the collar.
        canvas.Body(body, Across(Lit(Wool, .3), Wool, Dim(Wool, .4)), inside: () => Whale(canvas));
        canvas.Part("M-68,90 C-40,98 40,98 68,90 L66,110 C40,118 -40,118 -66,110 Z", Cream, 8, light: 0);
        canvas.Stroke("M-44,100 V110 M-22,102 V113 M0,102 V113 M22,102 V113 M44,100 V110", Crease, 4);
        canvas.Outlined("M-34,-92 C-28,-64 28,-64 34,-92", Cream, 13, 6);
    }

    /// The whale swims on a bright band, below a zigzag line.
    static void Whale(Canvas canvas)
    {
        canvas.Inked("M-80,-24 H80 V54 H-80 Z", Cream);
        // Fifteen corners, 10 apart, whose height alternates: -66,-14, then -56,-6, and so on to
        // 74,-14.
        canvas.Stroke(Line([.. Enumerable.Range(0, 15).Select(i => new Corner(i * 10 - 66, i % 2 == 0 ? -14 : -6))]), Red, 4);
        canvas.Fill(
            "M-46,26 C-48,4 -6,-4 16,14 C24,20 32,20 36,10 C26,6 28,-4 36,-2 C42,-2 44,4 44,8 C48,2 56,0 60,6 C60,14 52,18 46,16 "
                + "C42,34 22,44 0,44 H-24 C-38,44 -46,38 -46,26 Z",
            Blue
        );
        // The belly shares the lower edge of the whale, from -4,44 to -24,44. Whoever reshapes the
        // whale has to reshape this too.
        canvas.Fill("M-42,34 C-28,30 -14,34 -4,44 H-24 C-34,44 -40,40 -42,34 Z", "#D8E8FF");
        canvas.Fill(Circle(-28, 22, 3.6), Ink);
        canvas.Stroke("M-70,72 H70 M-70,90 H70", Ink, 4, .25);
    }
}
