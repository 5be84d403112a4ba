/*
 * Supplies the two halves of the lantern and of the backpack, which `Boxes` pairs up as
 * `SurpriseBox` fields. The open half is painted first and the lid goes over it in the same
 * coordinates, so edges that meet have to agree between the two methods. The lantern's halves
 * share `LanternRim`, while the backpack's flap carries the straps and bow that come off with it.
 */
namespace Textures.ItemIcon;

static partial class Boxes
{
    /// A paper lantern.
    static void OpenLantern(Canvas canvas)
    {
        canvas.Halo(0, 12, 124, "#FFB07A", .7);
        canvas.Stroke("M0,84 V96", Ink, 16);
        var paper = Symmetric("M0,-74 H44 C84,-60 100,-30 100,6 C100,42 84,70 44,84 H0");
        canvas.Body(paper, Across("#FF9A6B", Red, "#B8304A"), inside: Glowing);
        canvas.Flat(Star(0, 8, 50, 25).Soft(5), Across(Spark, "#FFE07A", Brass));
        LanternRim(canvas, 74);
        canvas.Outlined("M-8,100 L-12,117 M0,100 V121 M8,100 L12,117", Brass, 4, 2.5);

        // Paints the light and four ribs, 32 apart. For y = 20 the path starts and ends at 15 and
        // its control points are at 29, so the rib hangs down in the middle. y is a whole number,
        // which keeps decimal separators out of the path text.
        void Glowing()
        {
            canvas.Glow(-6, 12, 84, 84, (0, "#FFF6C8", .95), (.5, "#FFD98A", .55), (1, "#FFB07A", 0));
            foreach (var y in new[] { -44, -12, 20, 52 })
                canvas.Stroke($"M-104,{y - 5} C-50,{y + 9} 50,{y + 9} 104,{y - 5}", "#B8304A", 4, .55);
        }
    }

    /// <summary>
    /// The rim is 21 high from `top`. At 74 it covers the paper's lower edge at 84, and at -92 it
    /// reaches -71, over the upper edge at -74.
    /// </summary>
    static void LanternRim(Canvas canvas, double top) =>
        canvas.Body(Box(-48, top, 48, top + 21).Soft(6), Across(1, .2, "#6A66B8", Violet, Navy), 8, shadow: 0, light: (0, 1));

    /// The upper rim, with a hook. A moth sits on it.
    static void LanternLid(Canvas canvas)
    {
        canvas.Stroke("M0,-92 C-2,-112 14,-120 20,-108", Ink, 9);
        LanternRim(canvas, -92);

        // `Both` mirrors around the axis of the current frame, here the moth's own, so the wings
        // stay a pair however it is turned. The body comes after them and hides their roots.
        using var moth = canvas.At(84, -66, turn: -38);
        foreach (var wing in Both("M2,4 C12,16 26,26 32,16 C36,6 20,2 2,0 Z"))
            canvas.Flat(wing, Lavender, 5);
        foreach (var wing in Both("M2,2 C8,-20 30,-34 38,-22 C44,-10 24,4 2,4 Z"))
            canvas.Flat(wing, Cream, 5.5);
        foreach (var spot in Both(Circle(25, -13, 5)))
            canvas.Fill(spot, Fox);
        canvas.Outlined("M0,-3 V13", Lavender, 5, 4.5);
        canvas.Stroke("M-2,-8 C-4,-18 -10,-22 -14,-22 M2,-8 C4,-18 10,-22 14,-22", Ink, 3.5);
    }

    /// A backpack that is full of other prizes.
    static void OpenBackpack(Canvas canvas)
    {
        canvas.Outlined("M-20,-92 C-24,-122 24,-122 20,-92", Amber, 8);
        // The prizes are placed above the bag's upper edge, which is at about y -55, and the bag
        // painted next covers what hangs below it.
        canvas.Chip(-48, -72, scale: .46, turn: -14, line: 6.5);
        canvas.Screw(72, -66, .5, turn: 16, line: 7);
        canvas.Gem(16, -76, scale: .42, turn: 10, line: 6);
        Shape bag =
            "M-84,-40 C-90,-60 90,-60 84,-40 C100,-10 104,60 96,92 Q92,112 72,112 H-72 Q-92,112 -96,92 C-104,60 -100,-10 -84,-40 Z";
        canvas.Body(bag, Azure);
        canvas.Part(Box(-58, 44, 58, 100).Soft(14), "#4572C0", 7, shadow: 3.5, light: 3);
        canvas.Stroke("M-44,60 H44", Ink, 5);
    }

    /// The backpack's flap is closed by two straps, and has a bow like a present.
    static void BackpackFlap(Canvas canvas)
    {
        Shape flap = "M-86,-42 C-60,-66 60,-66 86,-42 C92,-14 90,8 80,22 C40,36 -40,36 -80,22 C-90,8 -92,-14 -86,-42 Z";
        canvas.Body(flap, Across("#A8D8FA", "#5F96DC", "#3A5DB4"), 8, shadow: 5);
        foreach (var x in new[] { -46, 46 })
        {
            // The straps run on past the flap's lower edge onto the bag, and the buckles sit
            // across that edge.
            canvas.Outlined(Line((x, 4), (x, 49)), Amber, 10);
            canvas.Part(Box(x - 13, 28, x + 13, 48).Soft(5), Brass, light: 0);
        }

        canvas.Part("M-6,-18 L-30,26 L-14,22 L-8,34 L4,-12 Z M6,-18 L30,26 L14,22 L8,34 L-4,-12 Z", Red, 7, light: 3);
        foreach (var loop in Both("M0,-22 C-20,-54 -62,-50 -56,-24 C-50,0 -18,-8 0,-22 Z"))
            canvas.Part(loop, Scarlet, 8, light: 3);
        foreach (var fold in Both("M-16,-24 L-34,-32"))
            canvas.Stroke(fold, Ink, 5);
        // The knot comes last because it covers the point where loops, folds and tails meet.
        canvas.Part(Circle(0, -20, 14), Red, 7);
    }
}
