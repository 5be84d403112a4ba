/*
 * Draws what hangs on the hips: two belts and a fox's tail. Both belts begin with Belt, which
 * paints the same band in a given colour and takes the decoration inside it as an action; buckle,
 * tools and bell are then painted over it. The tail and its belt share a number but have different
 * slots, so they are two pictures of one item.
 */
using static Character.Tailor;

namespace Character;

/// What the figure wears around its hips.
static class Belts
{
    /// A belt with a spanner and a screwdriver in a pouch, and a roll of tape.
    [Worn(2816001, "belt")]
    static void ToolBelt(Canvas canvas)
    {
        Belt(canvas, Leather, () => canvas.Stroke("M-90,2 C-40,14 40,14 90,2", "#7A4A3A", 2.5));
        canvas.Part(Box(-19, -9, 19, 21).Soft(5), Brass);
        canvas.Fill(Box(-9, 1, 9, 12).Soft(2), "#7A4A3A");
        Pouch(canvas);
        canvas.Part(Circle(62, 28, 21), Mint);
        canvas.Flat(Circle(62, 28, 9), "#2C7A78", 4.5);
        canvas.Outlined("M62,5 V17", Leather, 4, 2.5);
    }

    static void Pouch(Canvas canvas)
    {
        // The tools come before the pouch, so that their lower ends, at 20 and 18, vanish behind
        // it.
        Shape spanner = "M-68,4 C-78,0 -80,-14 -72,-20 V-8 L-64,-5 L-57,-10 L-58,-22 C-48,-16 -48,-2 -56,3 V20 H-66 Z";
        Shape screwdriver = "M-52,-26 H-42 V-6 L-45,18 H-49 L-52,-6 Z";
        canvas.Part(spanner, Silver, 4.5, light: 0);
        canvas.Part(screwdriver, Red, 4.5);
        canvas.Part("M-80,6 L-36,10 L-38,46 Q-58,56 -78,44 Z", Dim(Leather, .12));
        canvas.Part("M-82,4 L-34,8 L-36,24 Q-58,32 -80,22 Z", Leather, 5);
        canvas.Button(-58, 20, 5);
    }

    static void Belt(Canvas canvas, Color color, Action inside) =>
        canvas.Part("M-92,-14 C-40,-2 40,-2 92,-14 L92,10 C40,22 -40,22 -92,10 Z", color, shadow: 2.5, inside: inside);

    [Worn(2816002, "tail")]
    static void FoxTail(Canvas canvas) =>
        canvas.Large(
            "M-6,-12 C36,-22 78,0 108,-32 C128,-54 124,-88 150,-112 "
                + "C184,-92 198,-40 172,4 C142,54 70,66 10,36 C-8,26 -16,2 -6,-12 Z",
            Fox,
            shadow: 5.5,
            light: 5,
            inside: () =>
            {
                // The zigzag is used twice: closed around the outside of the tail it bounds the
                // cream tip, and left open it's the line between the colours.
                const string Tip = "M112,-38 L128,-50 L140,-30 L156,-46 L170,-26 L184,-44 L200,-30";
                canvas.Fill($"{Tip} L210,-130 H100 Z", Cream);
                canvas.Stroke(Tip, Ink, 4, .6);
                canvas.Stroke("M20,14 Q60,30 104,12 M60,-2 Q90,-4 112,-20", "#C4532E", 4);
            }
        );

    /// A red and white belt with a bell.
    [Worn(2816002, "belt")]
    static void FoxTailBelt(Canvas canvas)
    {
        Belt(canvas, Red, Stripes);
        canvas.Part(Circle(0, 16, 16), Brass);
        canvas.Stroke("M-9,18 H9 M0,18 V27", Ink, 4.5);
        canvas.Fill(Circle(-5, 10, 3.4), "#FFF7DC");

        void Stripes()
        {
            // Eight stripes, starting at -96 to 86, cover the band from -92 to 92. They begin
            // above it and end below it, so that their ends are cut off at its edges.
            for (var x = -96; x < 110; x += 26)
                canvas.Fill(Corners((x, -24), (x + 12, -24), (x + 2, 30), (x - 10, 30)), Cream);
        }
    }
}
