/*
 * Draws five pairs of shoes, each with one method whose two Worn attributes fill the left and the
 * right slot, the left one with Mirrored set. The toes point to positive x, and the soles end
 * slightly below the ground line. Each method paints from back to front, mostly the upper first
 * and the sole over its lower edge, so reordering the calls would expose edges that are meant to
 * be hidden.
 */
namespace Character;

/// The methods draw right shoes. The ankle is at 0, 0, and the ground at 64.
static class Shoes
{
    [Worn(2813001, "shoe_l", Mirrored = true), Worn(2813001, "shoe_r")]
    static void WingRunners(Canvas canvas)
    {
        Shape wing = "M-18,28 C-44,30 -68,14 -76,-12 C-66,-6 -60,-6 -52,-8 C-60,-14 -64,-22 -64,-32 C-52,-22 -30,-10 -18,2 Z";
        // The wing comes first, so the shoe covers its root and it seems to grow from behind the
        // heel.
        canvas.Part(wing, Cream);
        canvas.Stroke("M-60,-2 Q-46,8 -30,10 M-52,-16 Q-40,-6 -28,-2", Ink, 3.5);
        canvas.Large(
            "M-28,4 C-16,10 12,10 24,2 L34,22 C52,26 70,32 72,48 L-34,50 C-36,34 -32,16 -28,4 Z",
            Blue,
            inside: () => canvas.Fill("M42,20 C58,28 70,34 74,52 H44 Z", Lit(Blue))
        );
        canvas.Part("M-36,44 L74,42 C80,54 76,66 64,66 H-28 C-38,66 -40,54 -36,44 Z", Cream);
        canvas.Outlined("M14,14 L28,10 M24,20 L38,17 M34,26 L48,24", Amber, 4.5, 2.3);
    }

    [Worn(2813002, "shoe_l", Mirrored = true), Worn(2813002, "shoe_r")]
    static void BoltBoots(Canvas canvas)
    {
        canvas.Large("M-38,-16 C-20,-24 20,-24 38,-16 V14 C58,18 72,32 70,52 H-40 C-42,30 -40,4 -38,-16 Z", "#6A4F78");
        canvas.Part("M36,24 C56,22 74,34 71,52 H32 C30,42 30,32 36,24 Z", "#A9A6E6", shadow: 3);
        canvas.Part("M-42,50 H72 C78,58 74,67 64,67 H-34 C-44,67 -46,58 -42,50 Z", "#3A3357");
        foreach (var y in new[] { -8, 8, 24 })
        {
            // Each strap falls by 5 towards the toe, and the right ring is lowered by the same
            // amount. The rings are drawn after the strap to hide its ends.
            canvas.Outlined(Line((-6, y), (24, y + 5)), Teal, 4, 2.3);
            canvas.Flat(Ring(-8, y, 7, 6, start: 30), Silver, 3.5);
            canvas.Flat(Ring(25, y + 5, 7, 6, start: 30), Silver, 3.5);
        }
    }

    [Worn(2813003, "shoe_l", Mirrored = true), Worn(2813003, "shoe_r")]
    static void SeaBoots(Canvas canvas)
    {
        canvas.Large(
            "M-49,-52 H34 L38,14 C58,18 70,32 70,54 H-40 C-42,30 -46,-20 -49,-52 Z",
            Brass,
            shadow: (6.5, 4.5),
            inside: () => canvas.Stroke("M-38,10 Q0,20 36,10", "#C97F2E", 4)
        );
        // The cuff starts above the shaft and is wider, so it covers the shaft's upper edge at
        // -52.
        canvas.Part("M-56,-62 C-32,-54 12,-54 36,-62 L39,-38 C14,-30 -28,-30 -53,-38 Z", Cream);
        canvas.Part("M-42,50 H72 C78,58 74,67 64,67 H-34 C-44,67 -46,58 -42,50 Z", Red);
    }

    /// Wooden sandals with white socks.
    [Worn(2813004, "shoe_l", Mirrored = true), Worn(2813004, "shoe_r")]
    static void ClatterSandals(Canvas canvas)
    {
        // The two teeth taper from 22 to 18 in width. They are drawn first, because the board,
        // which reaches down to 56, has to cover their tops at 50.
        foreach (var x in new[] { -22, 34 })
            canvas.Flat(Corners((x, 50), (x + 22, 50), (x + 20, 67), (x + 2, 67)), Dim(Wood, .3), 5.5);
        canvas.Large("M-37,-20 C-18,-26 16,-26 33,-20 L32,14 C48,18 64,26 64,42 L-32,44 C-34,22 -36,0 -37,-20 Z", Cream);
        canvas.Stroke("M42,22 C40,30 42,38 46,42", Ink, 5);
        canvas.Stroke("M-34,-8 Q0,0 31,-8", "#C9A98F", 3.5);
        canvas.Part("M-40,42 H72 C78,46 78,54 72,56 H-40 C-46,54 -46,46 -40,42 Z", Leather);
        canvas.Outlined("M8,42 C14,26 30,18 44,24 C54,28 58,36 58,42", Red, 6.5);
    }

    /// Red canvas shoes. The laces of the two have different colours.
    [Worn(2813005, "shoe_l", Mint, Mirrored = true), Worn(2813005, "shoe_r", Cream)]
    static void HighTops(Canvas canvas, string laces)
    {
        // The attribute's third argument arrives as `laces`: Mint for shoe_l and Cream for shoe_r.
        // The rest of the drawing is the same for both.
        canvas.Large("M-34,-22 C-18,-30 18,-30 32,-22 L34,14 C52,18 70,30 70,48 L-38,50 C-40,28 -36,0 -34,-22 Z", Red);
        canvas.Part("M40,22 C58,22 74,34 71,50 H36 C32,40 34,28 40,22 Z", Cream);
        canvas.Part("M-40,46 H72 C78,56 74,67 64,67 H-34 C-42,67 -44,56 -40,46 Z", Cream);
        canvas.Stroke("M-34,56 H68", Red, 3.5);
        canvas.Flat(Circle(-14, 0, 13), Cream, 4.5);
        // The star's points reach 9 from the centre it shares with the badge of radius 13, which
        // leaves a cream rim.
        canvas.Fill(Star(-14, 0, 9, 4.4), Blue);
        canvas.Outlined("M8,-12 L30,-14 M14,0 L36,-1 M20,12 L42,12", laces, 4, 2.3);
    }
}
