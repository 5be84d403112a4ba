/*
 * Draws two things worn at the waist, a tool belt and a fox's tail on a rope. Both are built from
 * back to front: tools before the pocket that holds them, the tail before its rope. `Spanner` and
 * `Tail` are separate and public so that they can be drawn elsewhere, while `Screwdriver` has a
 * fixed place that suits the open pocket.
 */
namespace Textures.ItemIcon;

/// What is worn at the waist.
static class Belts
{
    /// <summary>
    /// Shared by both pockets, so a change here recolours the two together.
    /// </summary>
    static readonly Paint s_leather = Across("#E8B070", Leather, "#8A4F3A");

    [Item(2816001)]
    public static void ToolBelt(Canvas canvas)
    {
        canvas.Outlined("M-112,-34 C-60,-2 60,-2 112,-34", Leather, 27, 8);
        canvas.Stroke("M-112,-42 C-60,-10 60,-10 112,-42", Light, 4, .5);
        canvas.Stroke("M-108,-26 C-60,4 60,4 108,-26", "#8A4F3A", 3);

        // The open pocket, with tools
        using (canvas.At(-62, -6, turn: -8))
        {
            // The tools reach below the pocket's upper edge at y 0, the spanner to about 30 * 1.17
            // - 26 = 9, and the pocket painted after them covers those ends.
            Spanner(canvas, -14, -26, turn: -6, scale: 1.17);
            Screwdriver(canvas);
            canvas.Body("M-38,0 H38 L34,64 Q32,76 20,76 H-20 Q-32,76 -34,64 Z", s_leather, 8, shadow: 6);
            canvas.Stroke("M-26,14 L-23,58 Q-22,64 -16,64 H16 Q22,64 23,58 L26,14", "#FFE0A0", 3.5);
        }

        // The closed pocket
        using (canvas.At(64, 2, turn: 8))
        {
            canvas.Body(Box(-32, -12, 32, 54).Soft(10), s_leather, 8, shadow: 5, light: 0);
            canvas.Part("M-36,-18 H36 V10 Q36,22 24,24 L0,32 L-24,24 Q-36,22 -36,10 Z", "#DCA05C", 7);
            canvas.Flat(Circle(0, 16, 7), Brass, 5);
        }

        // A roll of tape
        canvas.Stroke("M64,54 V72", Ink, 10);
        // The tape's upper edge is at 92 - 27 = 65, so it covers the lower end of the loop at y
        // 72.
        canvas.Part(Circle(64, 92, 27), Mint, 7);
        canvas.Flat(Circle(64, 92, 11), "#35306E", 5);

        // The buckle
        canvas.Part(Box(-25, -38, 25, 8).Soft(8), Golden, 8);
        canvas.Flat(Box(-11, -25, 11, -5).Soft(3), "#8A4F3A", 5);
    }

    /// A spanner whose lower end is hidden in a pocket.
    public static void Spanner(Canvas canvas, double x, double y, double turn, double scale = 1)
    {
        // The outline ends in a flat cut at y 30, so the caller has to paint something over that
        // end afterwards.
        using var place = canvas.At(x, y, turn, scale);
        canvas.Part("M-7,30 V-8 C-18,-14 -18,-30 -8,-36 V-22 H8 V-36 C18,-30 18,-14 7,-8 V30 Z", Silver);
    }

    static void Screwdriver(Canvas canvas)
    {
        // This place is relative to the caller's frame, here the turned pocket.
        using var place = canvas.At(18, -20, turn: 8);
        canvas.Outlined("M0,40 V-2", Silver, 5, 4);
        canvas.Part(Box(-10, -46, 10, 0).Soft(8), Red, 7);
    }

    /// A fox's tail on a rope, with a bell.
    [Item(2816002)]
    static void FoxTail(Canvas canvas)
    {
        Tail(canvas);
        canvas.Outlined("M-114,-70 C-60,-36 60,-36 114,-70", Red, 18, 7);
        for (var i = 0; i < 10; i++)
        {
            // Ten strands of the twist, from x -106 to 105.5. The parabola follows the sagging
            // rope: y is about -66 at the first mark and about -39 at i = 4, where x is -12.
            double x = i * 23.5 - 106,
                y = -39 - x * x / 416;
            canvas.Stroke(Line((x - 4, y + 5), (x + 5, y - 6)), Cream, 7);
        }
        canvas.Outlined("M-30,-40 L-48,-1 M-30,-40 L-22,-3", Red, 7, 5);
        canvas.Part(Circle(-30, -42, 15), Red, 7);
        canvas.Part(Circle(12, -26, 21), Golden, 8);
        canvas.Stroke("M2,-24 H22 M12,-20 V-10", Ink, 5);
    }

    /// <summary>
    /// The pale tip is painted as a jagged polygon that reaches outside the tail, and `inside`
    /// trims it to the tail's outline.
    /// </summary>
    public static void Tail(Canvas canvas)
    {
        canvas.Body(
            "M-14,-54 C-40,-10 -60,34 -26,76 C2,112 64,116 102,84 C112,70 108,50 92,54 C60,60 54,34 58,8 C60,-20 46,-50 14,-60 Z",
            Orange,
            shadow: 10.5,
            inside: () => canvas.Fill("M40,130 L30,92 L46,88 L44,68 L62,74 L68,52 L120,30 L130,110 Z", Cream)
        );
        canvas.Stroke("M-18,10 C-16,30 -8,46 4,58 M16,2 C12,22 18,38 28,48", "#B4452E", 5, .7);
    }
}
