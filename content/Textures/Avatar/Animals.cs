using Drawing;
using static Drawing.Colors;
using static Drawing.Materials;
using static Drawing.Paint;
using static Drawing.Shape;

namespace Textures.Avatar;

/// Animals.Hunters.cs has the owl, the raccoon and the bulldog.
static partial class Animals
{
    /// A fox.
    [Head(3800004)]
    static void Saffron(Canvas canvas)
    {
        canvas.Shoulders(Red, () => canvas.Stroke("M-90,66 L-30,34 M90,66 L30,34 M-60,86 L-10,50 M60,86 L10,50", "#A8283C", 6));
        foreach (var ear in Both("M20,-64 C36,-98 62,-118 84,-120 C98,-98 102,-62 92,-22 Z"))
            canvas.Body(ear, Fox, shadow: 3.5, light: 4);
        canvas.Fill(Together(Both("M46,-66 C54,-88 66,-100 80,-102 C86,-80 86,-60 82,-40 Z")), "#5A2F5E");
        var head = Symmetric("M0,-78 C40,-78 78,-58 84,-20 C98,-10 108,4 112,18 C96,20 82,34 62,44 C44,60 22,72 0,74");
        canvas.Body(head, Orange, shadow: 8.5, light: 4, inside: Fur);
        foreach (var eye in Both("M18,-14 C30,-30 52,-32 68,-26 C62,-6 34,0 18,-14 Z"))
            canvas.Flat(eye, "#FFE58A");
        canvas.Fill(Oval(-37, -18, 6, 10) + Oval(47, -18, 6, 10), Ink);
        canvas.Stroke(Together(Both("M14,-18 C28,-34 52,-38 74,-32")), Ink, 9);
        canvas.Stroke("M18,-52 L60,-62 M-60,-48 L-22,-44", Ink, 9);

        Nose(canvas, 22);
        canvas.Stroke("M0,38 V44 C-10,54 -24,50 -30,42 M0,44 C14,58 38,50 48,28", Ink, 7);
        canvas.Flat("M22,50 L28,62 L34,45 Z", White, 4);

        void Fur()
        {
            canvas.Fill("M-130,0 C-80,-6 -50,-14 -24,10 C-12,20 12,20 24,10 C50,-14 80,-6 130,0 V90 H-130 Z", Cream);
            canvas.Fill("M-6,-90 H6 C14,-40 12,0 10,20 H-10 C-12,0 -14,-40 -6,-90 Z", "#FFAB6A", .8);
        }
    }

    /// The nose of a fox or a raccoon. Its highest point is 10 above y.
    static void Nose(Canvas canvas, double y)
    {
        using var place = canvas.At(0, y);
        canvas.Fill("M-16,0 C-16,-11 16,-11 16,0 C16,11 6,17 0,17 C-6,17 -16,11 -16,0 Z", Ink);
        canvas.Fill(Oval(-5, -2, 4, 2.6), Silver);
    }

    /// A cat with a fish bone in its mouth. A piece of its right ear is missing.
    [Head(3800008)]
    static void Bones(Canvas canvas)
    {
        const string Coat = "#7D74B8",
            Belly = "#E9E4FF",
            Rose = "#FF9AA8";
        canvas.Shoulders(Coat, () => canvas.Fill("M-30,20 H30 L0,100 Z", Belly));
        canvas.Body("M-92,-20 C-100,-62 -96,-98 -84,-118 C-62,-110 -40,-94 -26,-72 Z", Coat, shadow: 1.5, light: 4);
        canvas.Fill("M-80,-44 C-84,-68 -82,-84 -76,-96 C-62,-88 -52,-78 -44,-66 Z", Rose);
        canvas.Body("M92,-20 C100,-62 96,-98 84,-118 L74,-106 L72,-92 L58,-96 C44,-90 34,-82 26,-72 Z", Coat, shadow: 1.5, light: 0);
        canvas.Fill("M80,-44 C84,-62 82,-72 80,-80 L64,-76 C56,-74 50,-70 44,-66 Z", Rose);
        var head = Symmetric("M0,-78 C50,-78 94,-50 98,-4 C100,38 52,66 0,66");
        canvas.Body(head, Across("#A79EE0", Coat, "#574D90"), inside: Fur);

        foreach (var x in new[] { -38, 38 })
        {
            canvas.Flat(Circle(x, -14, 25), "#FFE07A", 7, inside: () =>
            {
                canvas.Fill(Oval(x + 4, -6, 7, 15), Ink);
                canvas.Fill(Box(x - 30, -44, x + 30, -16), "#8C82C8");
            });
            canvas.Stroke(Line((x - 25, -16), (x + 25, -16)), Ink, 7);
        }
        canvas.Flat("M-10,12 H10 L0,24 Z", "#FF8A9A", 5);
        canvas.Stroke("M0,24 V30 M0,30 C-8,40 -22,40 -30,32 M0,30 C8,40 22,40 30,32", Ink, 6);
        canvas.Outlined("M-16,46 L64,38 M40,28 L46,50 M26,30 L32,52 M54,28 L58,48", "#FFFAF0", 5, 3.5);
        canvas.Flat("M62,26 C84,22 92,34 90,40 C88,50 76,52 66,50 Z", "#FFFAF0");
        canvas.Fill(Circle(76, 35, 3.6), Ink);

        void Fur()
        {
            canvas.Fill("M0,-2 C30,-2 60,24 56,60 H-56 C-60,24 -30,-2 0,-2 Z", Belly);
            canvas.Stroke("M0,-86 V-56", "#4A3F80", 9);
            canvas.Stroke(Together(Both("M20,-82 L16,-58 M104,0 L78,2 M100,20 L80,16")), "#4A3F80", 9);
        }
    }
}
