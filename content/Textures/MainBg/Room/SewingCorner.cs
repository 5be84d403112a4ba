/*
 * Draws a chest of drawers with a sewing machine and a glass of needles on it. The camera builds
 * the chest as a solid in metres, and each detail is then drawn upright at a point of it, with y =
 * 0 at its foot. The chest comes first, because the details lie on its front or stand on its top.
 */
namespace Textures.MainBg;

/// The right side of the room: a chest of drawers with a sewing machine on it.
static class SewingCorner
{
    /// <summary>
    /// The chest's top and the things on it share this height, so they stay together when it
    /// changes.
    /// </summary>
    const double Height = .95;

    public static void Draw(Canvas canvas)
    {
        var camera = Room.Camera;
        camera.Solid(canvas, Box(1.25, Height, 2.5, 0), near: 4.9, far: 5.5, "#5D6FB8");
        // 1.875 is the middle between the chest's sides at 1.25 and 2.5, and 4.9 is its front.
        // Move the chest, and these must follow.
        using (camera.Stand(canvas, 1.875, 4.9))
            Drawers(canvas);
        // Both things stand between the front at 4.9 and the back at 5.5, so they rest on the top.
        using (camera.Stand(canvas, 1.75, 5.15, Height))
            SewingMachine(canvas);
        using (camera.Stand(canvas, 2.32, 5.2, Height))
            Needles(canvas);
    }

    /// Three drawers, out of which hang a thread and a piece of cloth.
    static void Drawers(Canvas canvas)
    {
        // The drawers are 24 high and 28 apart, which leaves 4 between them.
        foreach (var (y, color) in new[] { (-76, "#7F93D8"), (-48, "#6F83CC"), (-20, "#6074BC") })
            using (canvas.At(0, y))
            {
                canvas.Inked(Box(-56, -12, 56, 12), color, shade: "M10,-14 H60 V14 H-10 Z");
                canvas.Stroke("M-12,0 H12", Amber, 6);
            }
        canvas.Stroke("M-20,-10 C-30,-2 -10,4 -24,8", Red, 3);
        canvas.Inked("M30,-62 C26,-50 44,-44 36,-34 L26,-36 L24,-62 Z", "#FF9AB0", 3);
    }

    static void SewingMachine(Canvas canvas)
    {
        canvas.Inked(Box(-44, -10, 46, 0), "#4A4292", 4.5);
        canvas.Inked(
            "M26,-10 V-36 H-18 V-22 H-34 V-50 Q-34,-58 -24,-58 H34 Q46,-58 46,-46 V-10 Z",
            Across(1, 1, "#6F6BB8", "#2F2A63"),
            4.5,
            shade: "M30,-60 H50 V-6 H22 Z",
            light: Box(-28, -54, 32, -50)
        );
        canvas.Stroke("M-26,-22 V-8", "#E8E4FF", 4);
        canvas.Stroke("M-10,-44 q8,-8 16,0 t16,0", Amber, 3.5);
        canvas.Inked(Circle(50, -42, 10), Silver);
        canvas.Inked(Box(4, -70, 14, -58), Red, 3.5);
        // The cloth comes last, so it covers the tip of the needle and hangs over the left end of
        // the base.
        const string Cloth = "M-58,-9 Q-30,-16 -6,-9 L-10,2 Q-36,8 -60,18 Z";
        canvas.Inked(Cloth, Red, shade: "M-30,-14 H0 V20 H-30 Z");
    }

    /// Knitting needles in a glass.
    static void Needles(Canvas canvas)
    {
        canvas.Inked(Box(-13, -26, 13, 0), "#BFE8F0", 3.5);
        // The needles start at -24, just below the glass's rim at -26, so they seem to stand in
        // it.
        canvas.Outlined("M-6,-24 L-12,-52 M2,-24 V-58 M6,-24 L14,-50", "#FFD36B", 2.6, 2.2);
    }
}
