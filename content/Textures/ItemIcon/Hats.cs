/*
 * Paints five hats from back to front around 0, 0, so the order of calls decides what covers what.
 * Where a hat is tilted, a using declaration at the top holds the turn until the method returns
 * and then gives the canvas back as it was. That matters because Sets passes four of these methods
 * to Put, which draws them smaller on a figure between other clothes. Ends of seams, straps and
 * ears are left plain where a later shape hides them.
 */
namespace Textures.ItemIcon;

/// <summary>
/// CourierCap, LampBeanie, CaptainsHat and FoxHood are public because Sets draws them, too. A
/// change of their size or middle also moves them on the figures there.
/// </summary>
static class Hats
{
    /// A cap with a winged letter.
    [Item(2809001)]
    public static void CourierCap(Canvas canvas)
    {
        // Everything below is drawn upright and tilted as a whole, down to the end of the method.
        using var turned = canvas.At(0, 8, turn: -6);
        canvas.Body("M-94,34 C-108,-30 -70,-92 0,-92 C70,-92 108,-30 94,34 C50,14 -50,14 -94,34 Z", Azure, shadow: 11.5);
        // The seams start at y -88, under the button, which reaches from -108 to -82 and hides
        // where they meet.
        canvas.Stroke("M0,-88 C-8,-60 -8,-20 -6,18 M-6,-88 C-50,-70 -68,-20 -68,22 M6,-88 C50,-70 66,-20 66,22", Ink, 5, .6);
        // The button on top
        canvas.Part(Circle(0, -95, 13), Amber, 7);
        Shape peak = "M-96,30 C-50,8 50,8 96,30 C112,48 108,70 96,74 C50,50 -50,50 -96,74 C-108,70 -112,48 -96,30 Z";
        canvas.Body(peak, Across("#FFD08A", Amber, "#D9702E"), shadow: 3.5);

        // The feathers start at x 14 to 16, while the badge reaches x 25. The badge is painted
        // after them, so it hides their roots.
        foreach (
            var feather in new Shape[]
            {
                "M16,-34 C36,-46 66,-48 74,-56 C76,-36 46,-22 16,-20 Z",
                "M16,-20 C36,-32 58,-35 66,-41 C68,-23 46,-9 16,-7 Z",
                "M14,-6 C34,-18 44,-22 52,-26 C54,-10 44,4 14,6 Z",
            }
        )
            canvas.Flat(feather, Cream, 5);
        // The badge with the letter
        canvas.Body(Circle(-2, -20, 27), Across("#FFF0A8", Brass, "#E07A2E"), 7, shadow: 1.5, light: 3);
        // The letter spans x -15 to 11 and y -30 to -10, so its middle is the badge's, -2, -20.
        canvas.Fill("M-15,-30 H11 V-10 H-15 Z", Rust);
        canvas.Stroke("M-15,-30 L-2,-18 L11,-30", "#FFE58A", 4);
    }

    /// A knitted hat with a lamp.
    [Item(2809002)]
    public static void LampBeanie(Canvas canvas)
    {
        using var turned = canvas.At(0, 6, turn: 5);
        Shape ribs =
            "M0,-100 V40 M-32,-96 C-44,-50 -46,0 -46,40 M32,-96 C44,-50 46,0 46,40 M-66,-70 C-84,-30 -86,0 -86,40 M66,-70 C84,-30 86,0 86,40";
        // The ribs are painted by a callback while the body is drawn, not as a later layer. They
        // run down to y 40, where the turned-up edge covers their ends.
        canvas.Body("M-92,30 C-104,-60 -56,-100 0,-100 C56,-100 104,-60 92,30 Z", Lagoon, shadow: 11.5, inside: () =>
            canvas.Stroke(ribs, Ink, 5, .45)
        );
        // Bobble and turned-up edge
        canvas.Part(Circle(4, -104, 16), Cream, 7, light: 0);
        canvas.Body(
            "M-104,26 C-50,8 50,8 104,26 Q112,50 102,76 C50,58 -50,58 -102,76 Q-112,50 -104,26 Z",
            "#2A8A86",
            shadow: 3.5
        );
        canvas.Stroke("M-76,28 V54 M-46,22 V49 M46,22 V49 M76,28 V54", Ink, 5, .5);

        // The lamp on its strap
        canvas.Part("M-92,-6 C-50,-22 50,-22 92,-6 V14 C50,-2 -50,-2 -92,14 Z", "#51466E", shadow: 0);
        // The glow goes between strap and lamp: it tints the hat and the strap, but the lamp,
        // which shares its centre, stays clear.
        canvas.Halo(0, -8, 62, "#FFF0A8", .85);
        canvas.Part(Circle(0, -8, 36), Across("#FFE58A", Brass, "#C9622C"), 8);
        canvas.Flat(Circle(0, -8, 22), Outwards(White, "#FFF6C8", "#FFE07A"));
    }

    [Item(2809003)]
    public static void CaptainsHat(Canvas canvas)
    {
        using var turned = canvas.At(0, 4, turn: -5);
        canvas.Body(
            "M-84,10 C-124,-20 -122,-62 -78,-78 C-30,-96 30,-96 78,-78 C122,-62 124,-20 84,10 Z",
            Across("#FFFAF0", Cream, "#E8C4B4"),
            shadow: 10.5,
            light: 0
        );
        canvas.Stroke("M-96,-40 C-80,-54 -40,-62 -10,-62", Crease, 5, .8);
        // The band with a rope
        canvas.Body("M-88,-2 C-40,-22 40,-22 88,-2 L92,46 C40,24 -40,24 -92,46 Z", "#37408C", shadow: 3.5, light: 0);
        // The rope is one long outlined line. The short slanted strokes that follow it make the
        // twist, so they have to keep to its curve.
        canvas.Outlined("M-90,34 C-40,14 40,14 90,34", Brass, 8, 3.5);
        canvas.Stroke("M-74,28 L-68,22 M-50,22 L-45,15 M-26,18 L-22,10 M22,18 L26,10 M46,20 L52,14 M70,26 L76,20", Rust, 3.5);
        // The peak comes after the band to cover the band's lower edge.
        canvas.Flat(
            "M-94,44 C-50,22 50,22 94,44 C84,78 50,92 0,92 C-50,92 -84,78 -94,44 Z",
            Across("#5D5AB8", "#2F2D68", "#1F1C48"),
            9
        );
        // A reflection on the peak
        canvas.Stroke("M-66,58 C-40,44 -10,42 14,44", Silver, 8, .8);

        Shape anchor = "M0,-57 V-4 M-15,-42 H15 M-26,-20 C-22,-2 -10,4 0,4 C10,4 22,-2 26,-20";
        // The same path is stroked twice, wide and dark, then narrow and bright. This leaves an
        // edge of (19 - 8.5) / 2 = 5.25 on either side.
        canvas.Stroke(anchor, Ink, 19);
        // The ring goes between the two strokes. Its lowest point is -66 + 9 = -57, just where the
        // shank begins, so the bright stroke runs into it without a dark line across.
        canvas.Outlined(Circle(0, -66, 9), Brass, 6, 4);
        canvas.Stroke(anchor, Brass, 8.5);
    }

    /// A hood with ears.
    [Item(2809004)]
    public static void FoxHood(Canvas canvas)
    {
        // Both gives the shape and its mirror image across x 0. The ears come first, so that the
        // hood covers their roots.
        foreach (var ear in Both("M28,-46 C40,-92 68,-118 88,-120 C104,-98 108,-50 96,-6 Z"))
            canvas.Body(ear, Fox, shadow: 4.5, inside: InsideEars);
        canvas.Body(
            "M-104,84 C-122,-20 -70,-70 0,-70 C70,-70 122,-20 104,84 C96,112 60,116 0,116 C-60,116 -96,112 -104,84 Z",
            Orange
        );
        canvas.Fill("M0,-66 C14,-50 14,-30 0,-14 C-14,-30 -14,-50 0,-66 Z", Cream);
        canvas.Flat("M-74,78 C-84,10 -48,-18 0,-18 C48,-18 84,10 74,78 C66,100 40,104 0,104 C-40,104 -66,100 -74,78 Z", Cream, 8);
        Shape hole = "M-58,70 C-66,18 -36,-2 0,-2 C36,-2 66,18 58,70 C50,88 30,90 0,90 C-30,90 -50,88 -58,70 Z";
        // The opening is dark paint, not a gap. What should appear in it has to be drawn after the
        // hood, as the mask is in Sets.
        canvas.Flat(hole, Across(0, 1, "#35255C", "#5A3A6E"));
        foreach (var button in Both(Circle(36, 100, 11)))
            canvas.Part(button, Brass);

        // Runs once for each ear and fills the patches of both sides each time, so it needn't know
        // which ear is being drawn.
        void InsideEars()
        {
            canvas.Fill(Together(Both("M76,-117 C92,-122 98,-110 101,-90 C88,-86 72,-94 62,-102 Z")), Grape);
            canvas.Fill(Together(Both("M50,-46 C58,-72 72,-86 84,-88 C90,-66 90,-44 84,-20 Z")), Cream);
        }
    }

    /// A cooking pot with a dent and a chin strap.
    [Item(2809005)]
    static void SoupPot(Canvas canvas)
    {
        using var turned = canvas.At(0, 0, turn: 7);
        // Strap and handles come before the pot. The strap's ends at y 20 vanish under the rim,
        // which is drawn last.
        canvas.Outlined("M-76,20 C-60,90 -20,108 4,108 C34,108 62,84 76,20", Amber, 7, 5.5);
        foreach (var handle in Both("M90,-34 H104 Q118,-34 118,-22 V-8 Q118,2 104,2 H92"))
            canvas.Outlined(handle, Tin, 10, 7);
        Shape pot = "M-92,16 L-82,-76 Q-80,-96 -60,-98 C-20,-104 20,-104 60,-98 Q80,-96 82,-76 L92,16 Z";
        canvas.Body(pot, Across("#DCD9FF", "#A9A5E6", "#5D5AA8"), shadow: 11.5, light: 5.5);
        // The dent is a half-transparent dark patch, and the next stroke lights its lower edge.
        canvas.Fill("M22,-62 C40,-70 52,-58 46,-44 C38,-30 18,-36 16,-48 C16,-54 18,-60 22,-62 Z", Shade, .4);
        canvas.Stroke("M24,-36 C34,-32 44,-36 48,-46", "#F2F0FF", 4, .8);
        canvas.Stroke("M-56,-70 C-60,-50 -62,-30 -64,-12", White, 9, .7);
        Shape rim =
            "M-102,6 C-50,20 50,20 102,6 Q110,6 110,16 V24 Q110,32 102,34 C50,48 -50,48 -102,34 Q-110,32 -110,24 V16 Q-110,6 -102,6 Z";
        // The rim also covers the pot's straight lower edge at y 16.
        canvas.Body(rim, Across("#E6E3FF", Tin, "#5D5AA8"), shadow: (0, 2.5), light: (0, .5));
    }
}
