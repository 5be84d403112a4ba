using Drawing;
using Drawing.Motifs;
using static Drawing.Colors;
using static Drawing.Paint;
using static Drawing.Shape;

namespace Textures.PropIcon;

/// Skills that are thrown at the opponent.
public static class Bombs
{
    const string Fuse = "#F7D9A8";

    [GearIcon(1100001)]
    public static void Baseball(Canvas canvas)
    {
        using (canvas.At(42, -60, 38))
        {
            canvas.Cord(Smooth([(0, -22), (2, -44), (20, -52), (32, -40)], closed: false), Fuse, 11, 7);
            canvas.Glossy(Box(-26, -26, 26, 20).Soft(8), "#8D88CF", shadow: 8);
        }
        canvas.Glossy(Circle(-12, 22, 92), Soft("#FFF6E4", "#F6D3B4"), shadow: 20, inside: Seams);
        canvas.Stroke(Smooth([(-84, 6), (-76, -20), (-60, -38)], closed: false), White, 10, .95);
        using (canvas.At(96, -74))
            canvas.Spark(36);

        void Seams()
        {
            Seam(canvas, -120, -12, 46, 154, 7);
            Seam(canvas, 94, 64, 226, 340, -7);
        }
    }

    /// A seam along a part of a circle. The stitches lean by `lean`.
    static void Seam(Canvas canvas, double x, double y, double from, double to, double lean)
    {
        const string Thread = "#E5483C";
        canvas.Stroke(Arc(x, y, 88, from, to), Thread, 6);
        for (var stitch = 0; stitch < 7; stitch++)
            using (canvas.At(x, y, from + 10 + (to - from - 20) * stitch / 6))
                canvas.Stroke(Line((lean, -74), (0, -88), (lean, -102)), Thread, 6);
    }

    /// A light bulb that has a pin like a grenade.
    [GearIcon(1100003)]
    public static void FlashBulb(Canvas canvas)
    {
        for (var ray = -96; ray <= 96; ray += 48)
            using (canvas.At(0, -10, ray + 2))
                canvas.Cord(Line((0, -93), (0, -104)), Gold, 15, 7, bright: 0);
        using var tilted = canvas.At(0, -8, 12);
        canvas.Cord(Circle(50, 96, 17), "#D8D5FF", 6, 7);
        canvas.Can(Box(-33, 56, 33, 118).Soft(10), "#8D88CF", shadow: 9);
        canvas.Stroke("M-31,78 L31,83 M-31,97 L31,102", Ink, 6);
        canvas.Glossy(
            "M-33,66 C-33,42 -74,36 -74,-8 C-74,-48 -42,-74 0,-74 C42,-74 74,-48 74,-8 C74,36 33,42 33,66 Z",
            Soft("#FFE070", "#FFB648"),
            shadow: 15
        );
        canvas.Halo(0, -4, 60, White, 1);
        canvas.Fill(Star(0, -4, 46, 15, 4, start: 90).Soft(2), "#FFFDF0");
        canvas.Stroke(Smooth([(-54, -8), (-46, -36), (-24, -52)], closed: false), White, 9, .95);
    }
}
