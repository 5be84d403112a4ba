using Drawing;
using Drawing.Motifs;
using static Drawing.Colors;
using static Drawing.Materials;
using static Drawing.Paint;
using static Drawing.Shape;

namespace Textures.Shop;

/// Growing amounts of diamonds. Diamonds.Treasures.cs has the largest ones.
static partial class Diamonds
{
    /// Diamonds that lie on each other, from back to front.
    static void Heap(Canvas canvas, double size, params (double X, double Y, double Turn)[] diamonds)
    {
        foreach (var (x, y, turn) in diamonds)
            canvas.Gem(x, y, size, turn, line: 6);
    }

    [Goods("diamonds1")]
    static void Two(Canvas canvas)
    {
        canvas.Gem(40, -14, .53, turn: 16, line: 7);
        canvas.Gem(-26, 24, .7, turn: -14);
        canvas.Fill(Sparkle(-70, -52, 17) + Sparkle(78, 50, 13), Spark);
    }

    /// A paper cone full of diamonds.
    [Goods("diamonds2")]
    static void Cone(Canvas canvas)
    {
        Heap(canvas, .4, (-34, -62, -24), (34, -64, 20), (0, -82, 4), (-48, -42, -40), (48, -42, 36), (-22, -34, 14), (24, -34, -12));
        canvas.Body("M-74,-30 C-50,-12 50,-12 74,-30 L16,108 Q0,124 -16,108 Z", Ivory, shadow: 7.5, light: 0, inside: Stripes);
        canvas.Gem(72, 92, .28, turn: 28, line: 5);
        canvas.Fill(Sparkle(4, -112, 13), Spark);

        void Stripes()
        {
            foreach (var (top, bottom) in new[] { (-62, -10), (-24, -3), (14, 4), (50, 11) })
                canvas.Fill(Corners((top - 10, -40), (top + 10, -40), (bottom + 2, 130), (bottom - 3, 130)), Red);
        }
    }

    /// A jam jar full of diamonds.
    [Goods("diamonds3")]
    static void Jar(Canvas canvas)
    {
        Shape jar = "M-58,-62 H58 C60,-44 88,-44 88,-16 V88 Q88,112 64,112 H-64 Q-88,112 -88,88 V-16 C-88,-44 -60,-44 -58,-62 Z";
        canvas.Body(jar, Across("#D8F6FF", "#9FD0F0", "#6A8FD0"), shadow: 5.5, inside: Content);
        canvas.Part(Box(-44, 34, 44, 84).Soft(6), Cream, light: 0);
        canvas.Gem(-16, 60, .17, line: 4);
        canvas.Stroke("M10,52 H30 M10,64 H26", Crease, 4.5);

        Shape lid =
            "M-78,-52 L-66,-84 C-60,-112 60,-112 66,-84 L78,-52 L60,-58 L44,-48 L26,-58 L8,-48 L-10,-58 L-28,-48 L-46,-58 L-62,-48 Z";
        canvas.Body(lid, Scarlet, 8, shadow: 4, light: 4, inside: Dots);
        canvas.Outlined("M-68,-70 C-40,-60 40,-60 68,-70", Cream, 5, 3.5);
        canvas.Fill(Sparkle(78, -92, 17), Spark);

        void Content()
        {
            Heap(canvas, .36, (-56, -18, 20), (56, -16, -24), (0, -28, 6), (-30, 6, -16), (34, 8, 12), (-66, 30, 30), (66, 32, -30));
            Heap(canvas, .36, (2, 34, 8), (-38, 60, -10), (40, 62, 20), (0, 86, 0), (-70, 88, 16), (70, 90, -14));
            canvas.Fill(Box(-90, -70, -66, 120) + Box(-58, -70, -50, 120), White, .28);
        }

        void Dots()
        {
            foreach (var (x, y) in new[] { (-40, -88), (-8, -98), (26, -92), (50, -74), (-58, -66), (-20, -72), (12, -72) })
                canvas.Fill(Circle(x, y, 6), "#FFE0CC");
        }
    }
}
