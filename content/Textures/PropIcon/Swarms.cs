/*
 * Draws two icons with the same layout: two small copies in opposite corners, then a large one
 * over them with a face or a shape of its own.
 */
namespace Textures.PropIcon;

/// Skills that send a swarm of small things.
static class Swarms
{
    [GearIcon(1100039)]
    static void PaperPlanes(Canvas canvas)
    {
        using (canvas.At(-70, -70, scale: .42))
            canvas.PaperPlane();
        using (canvas.At(70, 76, scale: .42))
            canvas.PaperPlane();
        using (canvas.At(-2, 4, scale: 1.02))
            canvas.SharkPlane();
    }

    [GearIcon(1100040)]
    static void Firecrackers(Canvas canvas)
    {
        using (canvas.At(-66, -62, turn: 45, scale: .48))
            canvas.Firecracker(line: 10);
        using (canvas.At(66, 70, turn: 45, scale: .48))
            canvas.Firecracker(line: 10);
        // Stays open until the end, so the spark, eyes and mouth turn and grow with the large
        // firecracker. The spark comes before its body, which covers the spark's inner part.
        using var large = canvas.At(8, -8, turn: 45, scale: 1.12);
        using (canvas.At(0, 92))
            canvas.Spark(34);
        canvas.Firecracker();
        using (canvas.At(0, -18))
            canvas.Eyes(17, 14, look: (1, -4), anger: .4);
        canvas.Inked("M-22,8 C-8,18 8,18 22,8 C20,38 -20,38 -22,8 Z", Paper, 5);
        canvas.Stroke("M-8,14 L-7,28 M8,14 L7,28", Ink, 4);
    }
}
