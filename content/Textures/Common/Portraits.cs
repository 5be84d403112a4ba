namespace Textures.Common;

/// What lies behind and in front of the players' portraits.
static class Portraits
{
    [Picture("frame_own", 120, 132, "#7FD6FF", "#2F6FD0")]
    [Picture("frame_rival", 120, 132, "#FF9A6B", "#C93557")]
    static void Plate(Canvas canvas, string light, string deep)
    {
        var plate = Ring(60, 62, 53, 6).Soft(6);
        canvas.Shadow(plate, 8, 5);
        canvas.Fill(plate, Down(10, 116, light, deep));
        canvas.Fill("M60,62 V0 H120 V30 Z M60,62 L120,94 L60,130 Z M60,62 L0,94 V30 Z", White, .13, inside: plate);
        Edge(canvas);
    }

    /// A head can be higher than its plate, but at the bottom the plate's edge covers it.
    [Picture("frame_front", 120, 132)]
    static void Front(Canvas canvas)
    {
        using (canvas.Inside(Box(0, 84, 120, 132)))
            Edge(canvas);
    }

    static void Edge(Canvas canvas)
    {
        canvas.Stroke(Ring(60, 62, 53, 6).Soft(6), Ink, 11);
        canvas.Stroke(Ring(60, 62, 51, 6).Soft(5), White, 4.5);
    }

    /// The cracked glass over the loser's portrait. The cracks start where it was hit, and end at the frame.
    [Picture("result_crack", 120, 132)]
    static void Crack(Canvas canvas)
    {
        using var glass = canvas.Inside(Ring(60, 64, 47, 6).Soft(4));
        canvas.Fill("M87,40 L76,53 L63,60 L53,41 L70,35 Z", White, .3);
        canvas.Fill("M63,60 L52,77 L71,83 L84,73 Z", "#BFF6FF", .24);
        canvas.Fill("M87,40 L99,36 L110,40 L106,74 L91,56 Z", White, .24);
        var cracks = Together(
            Tapering(2.3, (87, 40), (76, 53), (63, 60), (52, 77), (38, 86), (30, 98)),
            Tapering(1.9, (87, 40), (70, 35), (53, 41), (35, 37), (16, 46)),
            Tapering(1.9, (87, 40), (91, 56), (84, 73), (90, 88), (82, 102)),
            Tapering(1.5, (87, 40), (99, 36), (108, 40)),
            Tapering(1.5, (87, 40), (86, 27), (76, 16)),
            Tapering(1.2, (63, 60), (47, 59), (35, 66), (20, 68)),
            Tapering(1.2, (84, 73), (71, 83), (67, 98), (58, 106)),
            Tapering(1, (53, 41), (45, 30), (47, 20)),
            Tapering(1, (91, 56), (100, 62), (106, 74))
        );
        using (canvas.Faded(.65))
            canvas.Inked(cracks.At(1, 1.4), Ink, 1.6);
        canvas.Fill(cracks, "#F4FDFF");
        canvas.Stroke(cracks, "#F4FDFF", .6);
    }
}
