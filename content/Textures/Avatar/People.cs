using Drawing;
using static Drawing.Colors;
using static Drawing.Materials;
using static Drawing.Paint;
using static Drawing.Shape;
using static Textures.Avatar.Parts;

namespace Textures.Avatar;

/// People.Rebels.cs has more of them.
static partial class People
{
    /// A courier with fair hair and freckles.
    [Head(3800001)]
    static void Pip(Canvas canvas)
    {
        canvas.Shoulders(Blue, Sash);
        canvas.Part("M-62,20 C-78,40 -70,58 -56,66 L-4,92 L0,70 L4,92 L56,66 C70,58 78,40 62,20 Z", "#6AA6E6", 7, light: 0);
        canvas.Head(Peach);
        canvas.RedCheeks(48, 20);
        foreach (var (x, y) in new[] { (50, 12), (42, 17), (54, 22) })
            canvas.Fill(Together(Both(Circle(x, y, 2.8))), Freckles);
        canvas.DotEye(-30, -2);
        canvas.DotEye(30, -2);
        canvas.Stroke("M-48,-24 C-40,-32 -28,-32 -18,-27 M18,-32 C28,-40 42,-38 50,-28", Ink, 10);
        canvas.Stroke("M-2,10 C-6,18 2,22 8,18", Freckles, 5);
        canvas.Stroke("M-22,36 C-6,50 20,48 36,28", Ink, 8);

        Shape hair =
            "M-84,-4 C-118,-88 -58,-140 -8,-117 C24,-140 124,-106 86,-2 C80,-18 68,-34 54,-42 C36,-38 18,-48 6,-60 "
            + "C-8,-40 -40,-28 -60,-32 C-72,-26 -82,-16 -84,-4 Z";
        canvas.Body(hair, Across("#FFE08A", "#FFB63D", "#D9702E"), shadow: 7.5);
        canvas.Stroke("M6,-60 C-2,-76 -6,-90 -3,-106 M-44,-48 C-56,-56 -62,-64 -64,-74 M40,-56 C52,-64 60,-72 64,-82", Rust, 6);

        void Sash()
        {
            canvas.Fill("M-100,96 L100,56 V78 L-100,118 Z", Amber);
            canvas.Stroke("M-100,96 L100,56 M-100,118 L100,78", Ink, 4);
        }
    }

    const string Freckles = "#C9704A";

    /// An old woman with knitting needles in her hair.
    [Head(3800003)]
    static void Nettle(Canvas canvas)
    {
        const string Strands = "#8377B8";
        canvas.Outlined("M-66,-116 L60,-66", Mint, 5.5, 4);
        canvas.Outlined("M66,-116 L-60,-66", Amber, 5.5, 4);
        canvas.Shoulders(Grape, () => canvas.Stroke("M-70,50 L-56,62 L-42,50 L-28,62 M70,50 L56,62 L42,50 L28,62", "#C98AC9", 5));
        var grey = Across(White, "#D6D1FA", "#9D92D2");
        canvas.Body(Oval(0, -94, 30, 27), grey, 8, shadow: 4, light: 0);
        canvas.Stroke("M-14,-98 C-10,-110 12,-108 14,-96", Strands, 5);
        canvas.Head(Pale);
        foreach (var pearl in Both(Circle(80, 18, 8)))
            canvas.Flat(pearl, "#FFFAF0", 5);
        canvas.RedCheeks(46, 30);

        Shape hair = Symmetric("M0,-94 C54,-94 98,-62 80,2 C76,-22 62,-46 34,-58 C12,-62 8,-62 0,-62");
        canvas.Body(hair, grey, 8, shadow: 6, light: 0);
        canvas.Stroke(Together(Both("M22,-62 C16,-74 8,-82 0,-88 M60,-40 C52,-58 38,-70 24,-78")), Strands, 4.5);
        foreach (var x in new[] { -33, 33 })
        {
            canvas.Flat(Circle(x, -4, 28), Down(-32, 24, "#5A6FC8", "#E5798A", "#FFB072", "#FFE9AE"), 8);
            canvas.Fill(Circle(x + 3, 5, 7), Spark);
            canvas.Fill(Corners((x - 14, -26), (x - 4, -28), (x - 17, -6), (x - 22, -2)), White, .7);
        }
        canvas.Stroke("M-6,-8 Q0,-13 6,-8", Ink, 6);
        canvas.Stroke(Together(Both("M50,-46 C40,-52 30,-50 22,-44")), "#9D92D2", 6);
        canvas.Stroke("M-24,42 C-8,50 16,48 30,36", Ink, 7);
        canvas.Stroke("M36,28 C42,34 42,42 38,48 M-4,24 C-8,30 0,34 6,30", "#D98A7A", 4.5);
    }

    /// The captain of the harbour.
    [Head(3800005)]
    static void Brine(Canvas canvas)
    {
        canvas.Shoulders("#3F4A98", () => canvas.Stroke("M-40,20 L0,70 L40,20", Brass, 9));
        canvas.Head("#F0A982");
        Shape[] beard =
        [
            Circle(0, 74, 28), Circle(0, 44, 43), .. Both(Circle(70, 22, 19)), .. Both(Circle(62, 42, 24)), .. Both(Circle(34, 66, 27)),
        ];
        canvas.Joined(Cream, 7, shadow: 11, light: 0, beard);
        Shape curls =
            "M-64,46 C-60,36 -46,40 -48,50 M-12,78 C-8,66 10,68 8,80 M52,50 C54,38 66,42 64,50 M-30,66 C-26,56 -14,60 -16,68";
        canvas.Stroke(curls, Crease, 4.5);
        canvas.Part(Oval(0, 10, 17, 14), "#FF9A7C", light: 0);
        canvas.Fill(Circle(-5, 5, 4), "#FFE0CC");
        var moustache = Symmetric("M0,22 C16,12 44,12 54,26 C62,36 74,34 80,28 C78,50 50,58 28,48 C14,44 6,38 0,34");
        canvas.Part(moustache, "#FFFAF0", 7, shadow: 2.5, light: 0);
        canvas.DotEye(-31, -6);
        canvas.Stroke("M20,-2 C26,-12 38,-12 44,-2", Ink, 8);
        CaptainsHat(canvas);
    }

    static void CaptainsHat(Canvas canvas)
    {
        var top = Symmetric("M0,-120 C30,-120 50,-118 72,-110 C110,-102 116,-66 84,-46 H0");
        canvas.Body(top, Across("#FFFAF0", Cream, "#E8C4B4"), shadow: 7.5, light: 0);
        canvas.Flat("M-80,-62 C-40,-78 40,-78 80,-62 L84,-32 C40,-50 -40,-50 -84,-32 Z", "#37408C", 8);
        canvas.Flat("M-86,-36 C-44,-54 44,-54 86,-36 C74,-18 40,-22 0,-22 C-40,-22 -74,-18 -86,-36 Z", "#2F2D68", 8);
        canvas.Stroke("M-56,-34 C-36,-42 -14,-42 6,-40", "#A9A5E6", 6, .8);
        canvas.Outlined("M0,-100 V-66 M-10,-90 H10 M-17,-78 C-14,-68 -6,-64 0,-64 C6,-64 14,-68 17,-78", Brass, 6.5, 4);
    }

    /// A laughing person with headphones.
    [Head(3800013)]
    static void Marigold(Canvas canvas)
    {
        const string Hair = "#7A4A5C",
            Strands = "#45263E";
        Shape[] curls = [Circle(76, 14, 29), Circle(88, -20, 31), Circle(78, -56, 33), Circle(46, -82, 33)];
        canvas.Joined(Hair, 8, shadow: 12, light: 6, [Circle(0, -88, 32), Circle(0, -40, 74), .. curls.SelectMany(Both)]);
        canvas.Stroke("M-90,-14 C-98,-28 -86,-40 -76,-34 M-62,-70 C-64,-84 -46,-90 -40,-80", Strands, 5);
        canvas.Stroke("M70,-72 C74,-84 88,-78 86,-66 M84,-6 C88,-18 102,-12 98,0", Strands, 5);
        canvas.Shoulders(Amber, () => canvas.Fill("M-40,20 H40 L0,70 Z", Cream));
        canvas.Head(Chestnut, hasEars: false);
        canvas.RedCheeks(50, 16, "#FF6A5C");
        canvas.Joined(Hair, 7, shadow: 7, light: 4, [.. Both(Circle(44, -66, 23)), .. Both(Circle(16, -76, 25))]);
        canvas.Stroke("M-30,-70 C-30,-80 -16,-82 -14,-72 M16,-74 C18,-84 32,-82 32,-72", Strands, 4.5);

        canvas.Stroke(Together(Both("M18,-8 C26,-20 40,-20 46,-6")), Ink, 9);
        canvas.Stroke(Together(Both("M20,-36 C28,-42 42,-42 50,-34")), Ink, 8);
        canvas.Stroke("M-4,6 C-8,14 2,18 8,14", "#5A2F38", 5);
        canvas.Flat("M-38,22 C-12,30 12,30 38,22 C38,52 18,62 0,62 C-18,62 -38,52 -38,22 Z", "#5A1F3A", 7, TeethAndTongue);
        canvas.Outlined("M-86,-20 C-94,-122 94,-122 86,-20", "#E6FFF4", 8, 5.5);
        foreach (var cushion in Both(Box(69, -32, 103, 20).Soft(14)))
            canvas.Part(cushion, Across("#B8FFE4", Mint, "#249A8C"), 8, shadow: 3, light: 3);

        void TeethAndTongue()
        {
            canvas.Fill("M-44,16 C-12,28 12,28 44,16 V32 C12,42 -12,42 -44,32 Z", "#FFFAF0");
            canvas.Fill(Oval(4, 64, 22, 12), Red);
        }
    }
}
