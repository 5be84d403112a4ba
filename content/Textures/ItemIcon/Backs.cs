/*
 * Draws three things worn on the back as layered vector shapes: a strapped parcel, a wind-up key
 * and a lantern on a pole. Later calls paint over earlier ones, so the methods work from the
 * rearmost shape forwards and hide loose ends under what follows. `OverdueParcel` adds the straps
 * and leaves the rest to `Parcel`, which can also be drawn without them. `canvas.At` moves and
 * turns the drawing until its `using` scope ends, and coordinates inside that scope are relative
 * to the new place.
 */
namespace Textures.ItemIcon;

/// What is worn on the back.
static class Backs
{
    [Item(2815001)]
    static void OverdueParcel(Canvas canvas)
    {
        // The strap ends at x 50 lie behind the parcel, whose side is at about 84 * .87 = 73, so
        // the straps have to come first. `Both` adds the mirrored strap, and `Together` makes one
        // shape of the pair.
        canvas.Outlined(Together(Both("M50,-70 C132,-72 132,76 50,82")), Amber, 13, 7);
        // Halfway down, the strap bulges out to about x 111, which the buckle spans with its 91 to
        // 119.
        foreach (var buckle in Both(Box(91, -4, 119, 16).Soft(5)))
            canvas.Part(buckle, Brass);
        Parcel(canvas);
    }

    /// A parcel without straps. Something grows out of its torn corner.
    public static void Parcel(Canvas canvas)
    {
        using var place = canvas.At(0, 8, turn: 5, scale: .87);
        // The plant
        using (canvas.At(58, -92, turn: 14))
        {
            // The foot of the stem ends near y -65 in the parcel's frame, below the torn edge, and
            // the box that is painted next hides it.
            canvas.Stroke("M0,28 C-2,4 6,-6 14,-12", Ink, 11);
            canvas.Part("M2,8 C-24,2 -30,-18 -24,-30 C-8,-28 4,-14 2,8 Z", "#7FCE6A", light: 0);
            canvas.Part("M8,4 C6,-20 22,-32 36,-30 C38,-12 28,4 8,4 Z", "#5FB45A", light: 0);
        }
        Shape box = "M-76,-92 H40 L52,-74 L66,-82 L84,-64 V96 Q84,104 76,104 H-76 Q-84,104 -84,96 V-84 Q-84,-92 -76,-92 Z";
        canvas.Body(box, Across("#F2B878", Wood, "#A8603F"), shadow: 10.5);
        // The hole in the corner
        canvas.Fill("M40,-88 L52,-74 L66,-82 L80,-64 L44,-66 Z", "#7A3F3A", .7);
        // The string
        canvas.Outlined("M-20,-90 V102 M-82,4 H82", Cream, 5.5);
        // The loops and tails start at (-20,4), where the two strings cross, so bow and strings
        // have to move together.
        Shape bow =
            "M-20,4 C-40,-26 -66,-14 -58,0 C-52,10 -34,6 -20,4 C-2,-26 26,-16 18,0 C12,10 -6,6 -20,4 L-40,34 M-20,4 L0,32";
        canvas.Outlined(bow, Cream, 6, 4);

        // The stamp, with a sunrise
        using (canvas.At(36, -40, turn: 10))
        {
            canvas.Flat(Box(-22, -18, 22, 18).Soft(1), Cream, 4.5);
            canvas.Fill("M-13,8 A13,13 0 0 1 13,8 Z", Red);
            canvas.Stroke("M-16,12 H16", Blue, 3.5);
        }
        // The postmark
        canvas.Stroke(Circle(42, 58, 22), "#C2303A", 6, .85);
        canvas.Stroke("M24,52 H60 M24,64 H60", "#C2303A", 5, .85);
    }

    /// A key to wind somebody up.
    [Item(2815002)]
    static void WindUpKey(Canvas canvas)
    {
        using var turned = canvas.At(0, 0, turn: -12);
        // The plate on the back, and the shaft
        canvas.Body(Oval(0, 84, 42, 30), Across(Silver, Tin, "#4A4590"), shadow: 3.5);
        canvas.Flat(Oval(0, 80, 20, 13), "#35306E");
        canvas.Fill(Circle(-30, 86, 4) + Circle(30, 86, 4), Ink);
        // The top of the shaft at y 0 stays hidden behind the heart, whose hole reaches down to y
        // -18.
        canvas.Part("M-13,0 H13 V78 Q0,86 -13,78 Z", Across(1, 0, "#FFE58A", Brass, "#C9622C"), 8);

        Shape heart = "M0,20 C-20,0 -104,-14 -104,-66 C-104,-112 -36,-124 0,-78 C36,-124 104,-112 104,-66 C104,-14 20,0 0,20 Z",
            hole = "M0,-18 C-22,-28 -68,-40 -68,-66 C-68,-90 -26,-90 0,-54 C26,-90 68,-90 68,-66 C68,-40 22,-28 0,-18 Z";
        // The hole is cut out of the fill, so what is behind the key shows through it.
        canvas.Fill(heart.Except(hole), Golden);
        canvas.Stroke("M-86,-52 C-92,-84 -60,-98 -34,-88", Spark, 8, .9);
        canvas.Stroke("M88,-50 C84,-26 50,-14 22,2", Rust, 9, .55);
        canvas.Stroke(heart, Ink, 9);
        canvas.Stroke(hole, Ink, 8);
        canvas.Part(Box(-20, 16, 20, 33).Soft(6), Amber, 7);
    }

    /// A bamboo pole with a lantern.
    [Item(2815003)]
    public static void LanternPole(Canvas canvas)
    {
        // The pole, and the cord of the lantern
        canvas.Outlined("M-104,106 L62,-104", "#B8C46A", 11, 6);
        canvas.Stroke("M-106,100 L56,-104", "#F2F6C0", 3, .8);
        // Three notches centred on the pole, about 40 across and 50 up from one to the next.
        canvas.Stroke("M-76,58 L-63,68 M-36,7 L-23,17 M4,-43 L17,-33", Ink, 7);
        canvas.Stroke("M62,-104 C64,-84 44,-76 40,-62", Ink, 7);
        canvas.Halo(38, 16, 90, "#FFB07A", .7);

        using var lantern = canvas.At(38, 14, turn: 6, scale: .86);
        var paper = Symmetric("M0,-62 H34 C66,-50 78,-24 78,4 C78,34 66,56 34,68 H0");
        canvas.Body(paper, Across("#FF9A6B", Red, "#B8304A"), shadow: 7.5, inside: Glowing);
        // A fox's face on the paper
        canvas.Flat("M-38,-32 L-44,14 Q0,54 44,14 L38,-32 L18,-12 H-18 Z", Cream);
        canvas.Stroke("M-24,6 Q-17,-2 -10,6 M24,6 Q17,-2 10,6", Ink, 5);
        canvas.Fill("M-6,18 H6 L0,25 Z", Ink);
        // The rims, and a tassel
        foreach (var top in new[] { -76, 60 })
            canvas.Body(Box(-36, top, 36, top + 18).Soft(5), Violet, 7, shadow: 0, light: (0, 1));
        canvas.Outlined("M-8,84 L-12,107 M0,84 V113 M8,84 L12,107", Brass, 5, 2.5);

        // Runs as the `inside` of the paper, in the lantern's frame. The ribs go out to x 84, past
        // the paper's edge, and rely on being cut off there.
        void Glowing()
        {
            canvas.Glow(-4, 4, 62, 62, (0, "#FFF6C8", .9), (.5, "#FFD98A", .5), (1, "#FFB07A", 0));
            canvas.Stroke("M-84,-39 C-40,-27 40,-27 84,-39 M-84,29 C-40,41 40,41 84,29", "#B8304A", 4, .5);
        }
    }
}
