/*
 * Paints the tops that belong to sets, one method for each, with its number in the Item attribute.
 * A method lays its pieces on the canvas from back to front, and later calls cover earlier ones,
 * so the order of the calls is part of the picture. The sleeves come before the body, which hides
 * their inner ends. Neck, Sleeves and the outlines s_body, s_long and s_short are shared with the
 * tops that are sold singly. Patterns are handed over as actions, which Sleeves and Body take as
 * `inside`.
 */
namespace Textures.ItemIcon;

static partial class Tops
{
    /// The courier's jacket, with a letter on its breast.
    [Item(2811001)]
    public static void ExpressJacket(Canvas canvas)
    {
        const string Dark = "#35509C";
        Neck(canvas, Blue, -92);
        Sleeves(canvas, s_long, Blue, Stripe);
        foreach (var cuff in Both("M82,34 L120,22 L126,46 L88,60 Z"))
            canvas.Part(cuff, Dark, 7);
        // The amber band runs from x -90 to 90, while the body is 68 wide at most to each side, so
        // the ends of the band don't show.
        canvas.Body(s_body, Azure, inside: () => canvas.Inked("M-90,13 L90,-41 V-11 L-90,43 Z", Amber));

        canvas.Outlined("M0,-63 V107", "#D8E8FF", 3, 2.5);
        foreach (var collar in Both("M40,-84 C44,-104 36,-116 30,-118 C20,-104 8,-96 1,-94 L1,-62 C18,-64 34,-70 40,-84 Z"))
            canvas.Part(collar, "#629CE1", 7);
        canvas.Flat(Box(-6, -56, 6, -38).Soft(5), Brass, 4);
        // The band at the lower end, and pockets
        canvas.Part("M-64,88 C-40,96 40,96 64,88 L66,106 C40,114 -40,114 -66,106 Z", Dark, 7, shadow: 0);
        canvas.Stroke("M-46,62 L-26,58 M46,62 L26,58", Ink, 6);

        // From here to the end of the method, 0, 0 is the middle of the letter, and the drawing is
        // turned by -6. Pieces in the jacket's own coordinates have to come before this line.
        using var letter = canvas.At(36, -52, turn: -6);
        canvas.Flat(Box(-17, -12, 17, 12).Soft(3), Cream, 4.5);
        canvas.Stroke("M-15,-9 L0,4 L15,-9", Red, 4);

        void Stripe()
        {
            canvas.Fill(Together(Both("M84,-34 L116,-46 L124,-18 L90,-4 Z")), Amber);
            canvas.Stroke(Together(Both("M82,-32 L118,-46 M90,-4 L126,-18")), Ink, 4);
        }
    }

    /// The mechanic's dungarees, over a striped shirt. Somebody has wiped his hand on them.
    [Item(2811002)]
    public static void Dungarees(Canvas canvas)
    {
        Neck(canvas, Tin);
        // Six lines, 13 apart, from x 52 to 117 at the top. Each leans 14 to the right on its way
        // down, as the sleeve does.
        var stripes = Enumerable.Range(0, 6).Select(i => Line((52 + i * 13, -100), (66 + i * 13, 60)));
        Sleeves(canvas, s_short, Cream, () => canvas.Stroke(Together(stripes.SelectMany(Both)), Lavender, 5));
        foreach (var end in Both("M72,-12 L112,-30 Q120,-32 122,-24 L124,-14 Q126,-6 118,-3 L82,12 Q74,14 73,6 Z"))
            canvas.Part(end, Lavender, 7);
        // The second argument of Range is a count: -4 and 9 give -4 to 4, so the lines stand at x
        // -60, -45 and so on up to 60.
        var straight = Enumerable.Range(-4, 9).Select(i => Line((i * 15, -100), (i * 15, 40)));
        canvas.Body(s_body, Cream, inside: () => canvas.Stroke(Together(straight), Lavender, 5));
        foreach (var collar in Both("M28,-92 L0,-62 L24,-50 L40,-82 Z"))
            canvas.Part(collar, Cream, light: 0);

        // The straps end at y -26, below the bib's upper edge at -32, so the bib has to follow and
        // hide their ends. The buckles come after both, round 38, -27, where strap and bib meet.
        canvas.Outlined("M-38,-26 L-52,-83 M38,-26 L52,-83", Teal, 13, 7);
        Shape bib =
            "M-42,-26 Q-42,-32 -36,-32 H36 Q42,-32 42,-26 C44,0 54,14 68,22 L68,104 C40,113 -40,113 -68,104 L-68,22 C-54,14 -44,0 -42,-26 Z";
        canvas.Body(bib, Across("#62CFC0", Teal, "#23707C"), 8, shadow: 8);
        foreach (var buckle in Both(Box(27, -38, 49, -16).Soft(5)))
            canvas.Part(buckle, Amber);
        // Comes after the bib but before the pocket, which starts at y 10 and covers what lies
        // behind it.
        Belts.Spanner(canvas, 12, 2, turn: 14);
        canvas.Part("M-28,10 H28 V40 Q28,50 18,50 H-18 Q-28,50 -28,40 Z", "#2F9488", 7, shadow: 2.5);
        canvas.Stroke("M0,60 V108 M46,60 C44,74 48,84 62,86", Ink, 5, .7);

        using var hand = canvas.At(-44, 74, turn: -18, scale: .8);
        canvas.Fill(Oval(0, 8, 12, 11), Ink, .5);
        canvas.Stroke("M-10,0 L-16,-12 M-3,-4 L-5,-19 M5,-4 L6,-18 M11,3 L17,-8 M-10,10 L-21,7", Ink, 6.5, .5);
    }

    /// <summary>
    /// Builds the front in layers: the coat, the shirt in its opening, then the lapels over the
    /// edges of the shirt. The lapels reach 2 beyond the middle, to x -2, so they overlap at their
    /// lower points and leave no gap.
    /// </summary>
    [Item(2811003)]
    public static void CaptainsCoat(Canvas canvas)
    {
        Sleeves(canvas, s_long, "#3F4A98", () => canvas.Stroke(Together(Both("M82,16 L118,4 M85,28 L121,16")), Brass, 6));
        var coat = Symmetric("M0,-72 C16,-72 26,-80 30,-94 C46,-92 60,-86 68,-74 C60,-40 60,20 78,108 C52,118 20,118 0,118");
        canvas.Body(coat, Across("#5560B4", "#37408C", "#232660"));
        canvas.Part("M-30,-96 C-16,-84 16,-84 30,-96 L24,-50 L0,-20 L-24,-50 Z", Cream, shadow: 3, light: 0);
        canvas.Stroke("M-14,-72 C-4,-66 8,-66 16,-72 M-12,-56 C-4,-50 6,-50 12,-56", Crease, 4);
        foreach (var lapel in Both("M32,-98 L58,-62 L40,-52 L48,-40 L-2,6 L18,-46 Z"))
            canvas.Part(lapel, Red, 7);

        // This edge moves 8 to the right on its way down. The right column of buttons follows it
        // at x 32, 34 and 36, while the left one stays at -24.
        canvas.Stroke("M6,12 L14,116", Ink, 6);
        foreach (var (x, y) in new[] { (-24, 18), (32, 18), (-24, 50), (34, 50), (-24, 82), (36, 82) })
            canvas.Part(Circle(x, y, 9.5), Brass, 5);
        foreach (var fringe in Both("M58,-66 L60,-46 M69,-66 L71,-46 M80,-66 L82,-46 M91,-66 L93,-46 M102,-66 L104,-46"))
            canvas.Outlined(fringe, Amber, 6, 3.5);
        foreach (var shoulder in Both("M50,-92 C76,-98 102,-86 110,-68 C90,-60 66,-64 52,-72 Z"))
            canvas.Part(shoulder, Brass, 7);
    }

    /// An open coat for the lantern festival, with waves along its hem and a fox on the breast.
    [Item(2811004)]
    public static void LanternRobe(Canvas canvas)
    {
        const string Sash = "#9A559C";
        Sleeves(canvas, "M48,-90 C74,-90 90,-80 100,-60 L125,34 Q96,64 70,64 L54,0 Z", Fox, SleeveHems);
        var body = Symmetric("M0,-72 C16,-72 26,-80 30,-94 C46,-92 60,-86 68,-74 C62,-40 62,20 74,106 C50,116 20,116 0,116");
        canvas.Body(body, Orange, inside: Hem);

        // The inner side, and the bands along the open front
        canvas.Flat("M-30,-94 L30,-94 L0,-20 Z", "#5A3A6E");
        // The two bands cross, so their order counts: the Cream one is drawn later and lies on
        // top. They differ in colour and slightly in shape, which is why they aren't a pair from
        // Both.
        canvas.Part("M32,-98 L14,-94 L-26,24 L-14,112 H6 L0,24 L46,-84 Z", "#E8D0C0", 7, light: 0);
        canvas.Part("M-32,-98 L-14,-94 L26,24 L14,112 H-6 L-2,24 L-46,-84 Z", Cream, 7, light: 0);
        // The sash with its knot
        canvas.Part("M-66,14 C-40,22 40,22 66,14 L68,42 C40,50 -40,50 -68,42 Z", Grape, 7);
        // Both ends start at y 32, in the middle of the knot. The circle of radius 13 has to
        // follow, because it hides where they start.
        canvas.Outlined("M-4,32 L-20,70 M4,32 L14,66", Sash, 8, 5.5);
        canvas.Part(Circle(0, 32, 13), Sash);

        using var fox = canvas.At(48, -50);
        canvas.Fill("M-12,-10 L-13,4 Q0,18 13,4 L12,-10 L5,-3 H-5 Z", Cream);
        canvas.Fill(Circle(-5, 3, 2) + Circle(5, 3, 2), Ink);

        void SleeveHems()
        {
            // Reaches to x 140, past the sleeve's 125, so that no bare margin is left along the
            // sleeve's end.
            canvas.Inked(Together(Both("M66,40 L122,16 L140,42 L70,82 Z")), Grape, 5);
            canvas.Stroke(Together(Both("M78,52 L88,40 L96,48 L106,34 L114,40")), Cream, 5);
        }

        void Hem()
        {
            canvas.Inked("M-90,76 H90 V130 H-90 Z", Grape, 6);
            // Six waves, at x -85, -51, -17, 17, 51 and 85. The step of 34 is twice the outer
            // radius of 17, so neighbours just touch; change both together.
            for (var x = -85; x <= 85; x += 34)
                canvas.Stroke(Arc(x, 104, 17, -90, 90) + Arc(x, 104, 8, -90, 90), Cream, 5);
        }
    }
}
