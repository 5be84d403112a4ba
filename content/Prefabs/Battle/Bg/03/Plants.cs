/*
 * Draws single plants around their foot at 0, 0, with up as negative y; the caller places the
 * canvas first. Sunflower and Tomatoes grow with a given height, while Lettuce and RubberPlant
 * have a fixed size and take a colour, from which Lit and Dim make the light and dark tones.
 * Within a plant the order runs from back to front.
 */
namespace Prefabs.Battle.Bg;

/// The plants of the roof garden, in centimetres.
static class Plants
{
    const string Green = "#4F9A68";

    public static void Sunflower(Canvas canvas, double height)
    {
        Shape leaf = "M2,0 Q14,-20 34,-8 Q20,6 2,0 Z";
        // The stem bends to x 3 at half its height. The upper leaf, at .52, starts there too, and
        // so stays on the stem.
        canvas.Outlined(Smooth([(0, 0), (3, -height / 2), (0, -height)], closed: false), Green, 4.5, 3.25);
        canvas.Inked(leaf.At(0, -height * .3), Green, 3.5);
        canvas.Inked(leaf.Mirrored().At(3, -height * .52), Green, 3.5);
        // From here to the end of the method 0, 0 is the top of the stem, so the flower keeps its
        // size whatever the height.
        using var flower = canvas.At(0, -height);
        canvas.Inked(Star(0, 0, 27, 18, 11), "#FFC94A", shade: "M6,-30 H32 V30 H-8 Z");
        canvas.Inked(Circle(0, 0, 12.5), "#8A4A4E", 3.5);
        canvas.Fill(Together(Circle(-5, -3, 1.3), Circle(1, -6, 1.3), Circle(5, 0, 1.3), Circle(-1, 5, 1.3)), "#FFC94A");
    }

    /// A bush at a stick.
    public static void Tomatoes(Canvas canvas, double height)
    {
        const string Leaves = "#3F8A6E";
        canvas.Outlined(Line((0, 4), (0, -height - 14)), "#E0B07A", 3.5, 2.75);
        // The bush reaches from .02 to 1.02 of the height: for 100 that is -2 to -102, and the
        // stick shows 12 above it. The seed comes from the height, so bushes of one height have
        // the same outline.
        canvas.Inked(
            Fluffy(0, -height * .52, 24, height * .5, 9, seed: (int)height),
            Fade(-20, -height, 20, 0, Lit(Leaves, .22), Dim(Leaves, .2)),
            shade: Corners((6, -height - 10), (40, -height - 10), (40, 10), (-10, 10), (9, -height / 2))
        );
        // The second number is a share of the height, so the tomatoes spread with the bush. At 100
        // they hang between 16 and 84.
        foreach (var (x, y) in new[] { (-12, .16), (10, .33), (-4, .5), (14, .67), (-14, .84) })
        {
            canvas.Inked(Circle(x, -height * y, 6.5), Red, 3);
            canvas.Stroke(Line((x - 3, -height * y - 2), (x, -height * y - 3)), "#FFD9C0", 2.6);
        }
    }

    public static void Lettuce(Canvas canvas, string color)
    {
        // About 27 units high in the middle; the colour is all that varies.
        canvas.Inked(
            "M-18,0 C-30,-10 -22,-22 -12,-18 C-10,-30 10,-30 12,-18 C22,-22 30,-10 18,0 Z",
            Fade(-18, -24, 18, 0, Lit(color), Dim(color, .2)),
            3.5
        );
        canvas.Stroke("M0,0 V-18 M-4,-2 L-12,-12 M4,-2 L12,-12", Dim(color), 2.5);
    }

    /// A plant with large leaves in a pot.
    public static void RubberPlant(Canvas canvas, string color)
    {
        canvas.Fill(Oval(0, 3, 46, 11), Ink, .35);
        // The leaves share one root at -46 and go from the small, widely turned ones to the
        // largest, nearly upright one, which so lies in front.
        foreach (var (turn, size) in new[] { (-62, .86), (44, .92), (-34, 1.08), (20, 1.14), (-6, 1.24) })
            using (canvas.At(0, -46, turn, size))
            {
                canvas.Inked(
                    "M0,0 C-34,-22 -34,-70 0,-104 C34,-70 34,-22 0,0 Z",
                    Fade(-26, -90, 26, 0, Lit(color, .28), Dim(color)),
                    7,
                    shade: "M0,4 V-108 C40,-70 40,-20 0,4 Z",
                    dark: .26
                );
                canvas.Stroke(
                    "M0,-6 V-88 M0,-40 L-18,-54 M0,-40 L18,-54 M0,-64 L-13,-76 M0,-64 L13,-76 M0,-18 L-16,-30 M0,-18 L16,-30",
                    Dim(color, .45),
                    4
                );
            }
        // The pot comes after the leaves. Its rim, from -60 to -44, hides the root where they
        // meet.
        canvas.Inked("M-34,-50 H34 L26,0 H-26 Z", Fade(-30, -50, 30, 0, "#E08A5A", "#8A4468"), 8, shade: "M6,-54 H40 V4 H-8 Z");
        canvas.Inked(Box(-39, -60, 39, -44), "#E89A68", 7, shade: "M8,-64 H44 V-40 H4 Z");
    }
}
