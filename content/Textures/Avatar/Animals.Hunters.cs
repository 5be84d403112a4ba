/*
 * Draws an owl, a raccoon and a bulldog as avatar heads. Each method paints around 0, 0 with y
 * growing downwards, and each later shape covers the earlier ones, so the order of calls decides
 * what lies in front: shoulders first, then the head and face, with clothes or loot near the end.
 * HeadAttribute runs a method once for each of its two picture sizes, so a method should do
 * nothing but draw.
 */
using Drawing;
using static Drawing.Colors;
using static Drawing.Materials;
using static Drawing.Paint;
using static Drawing.Shape;

namespace Textures.Avatar;

static partial class Animals
{
    /// An owl with a policeman's cap. One of its eyes is half closed.
    [Head(3800011)]
    static void Hoot(Canvas canvas)
    {
        const string Feathers = "#A86A5A";
        canvas.Shoulders("#37408C", () => canvas.Stroke("M0,20 V120", Brass, 6));
        // Both gives the shape and its mirror image on the other side of x = 0, so only the right
        // one is written down.
        foreach (var button in Both(Circle(30, 78, 6)))
            canvas.Flat(button, Brass, 4);
        foreach (var ear in Both("M44,-60 C62,-76 82,-84 100,-84 C100,-64 94,-44 84,-30 Z"))
            canvas.Body(ear, Feathers, shadow: 1.5, light: 3);
        var head = Symmetric("M0,-80 C56,-80 92,-48 92,-4 C92,42 50,70 0,70");
        canvas.Body(head, Across("#D99A7C", Feathers, "#71404E"), inside: () =>
            canvas.Stroke("M-84,24 q8,10 16,0 q8,10 16,0 M52,24 q8,10 16,0 q8,10 16,0 M-64,42 q8,10 16,0 M48,42 q8,10 16,0", "#6A3A4A", 5)
        );

        // The circles reach 3.5 past the middle from either side. They overlap there, and Joined
        // makes one mask of them.
        canvas.Joined(Cream, 5, shadow: 8, light: 0, Both(Circle(37, -6, 40.5)));
        // The looks have opposite signs, so both eyes turn towards the beak.
        canvas.RoundEye(-36, -6, 26, look: (4, 0), Gold, line: 7);
        canvas.RoundEye(36, -6, 26, look: (-4, 0), Gold, line: 7);
        // The lid spans 8 to 66, a little more than the right eye's 10 to 62, and the stroke after
        // it hides its straight lower edge.
        canvas.Fill("M8,-10 C18,-38 56,-38 66,-10 Z", Feathers);
        canvas.Stroke("M9,-9 H64", Ink, 8);
        canvas.Part("M-13,14 C-8,6 8,6 13,14 C12,32 4,42 0,46 C-4,42 -12,32 -13,14 Z", Across("#FFE08A", Amber, "#D9702E"), 7, light: 0);

        var cap = Symmetric("M0,-116 C66,-116 92,-88 70,-58 C40,-68 20,-68 0,-68");
        canvas.Body(cap, Across("#6A7AD0", "#37408C", "#232660"), shadow: 5.5, light: 4);
        // In the middle, the peak's upper edge is at -69.5 and the cap's lower edge at -68, so the
        // peak has to come later to hide the seam.
        canvas.Flat("M-74,-50 C-40,-76 40,-76 74,-50 C62,-34 30,-46 0,-46 C-30,-46 -62,-34 -74,-50 Z", "#2A2757", 8);
        canvas.Stroke("M-44,-54 C-28,-60 -10,-60 8,-58", "#A9A5E6", 5, .8);
        canvas.Flat(Star(0, -90, 17, 8.5).Soft(1), Brass, 5);
    }

    /// A raccoon with a stolen coin in its mouth.
    [Head(3800012)]
    static void Pocket(Canvas canvas)
    {
        const string Coat = "#9D98C4",
            Pale = "#F2EEFF";
        canvas.Shoulders("#3F8F5A", () => canvas.Stroke("M-30,26 C-36,60 -30,80 -26,100 M30,26 C36,60 30,80 26,100", Ink, 5, .5));
        foreach (var ear in Both(Circle(66, -74, 27)))
            canvas.Body(ear, Coat, shadow: 1.5, light: 3);
        canvas.Fill(Together(Both(Circle(66, -72, 14))), "#4A3F70");
        var head = Symmetric("M0,-84 C46,-84 80,-60 86,-22 C96,-12 106,0 110,12 C92,18 84,34 62,46 C44,62 22,70 0,70");
        canvas.Body(head, Across("#CFCBEE", Coat, "#6F699C"), shadow: 8.5, inside: Fur);
        canvas.RoundEye(-40, -10, 17, look: (6, 0));
        canvas.RoundEye(40, -10, 17, look: (6, 0));
        Nose(canvas, 14);
        canvas.Stroke("M0,30 V36 M-34,34 C-20,46 20,46 34,34", Ink, 7);

        // Moves and tilts the coin only. The block ends before the teeth, so that they stay
        // upright and lie over the coin.
        using (canvas.At(10, 62, turn: -12))
        {
            canvas.Part(Circle(0, 0, 27), Across("#FFF0A8", Brass, "#E07A2E"), 7, light: 0);
            canvas.Stroke(Circle(0, 0, 18), "#D9792C", 3.5);
            canvas.Fill("M-10,5 A10,10 0 0 1 10,5 Z", Rust);
            canvas.Stroke("M-12,9 H12", Rust, 4);
        }
        canvas.Flat("M-10,40 H2 V50 Q-4,54 -10,50 Z M4,40 H16 V49 Q10,54 4,50 Z", White, 5);

        void Fur()
        {
            // The dark mask runs out to 130, past the head's edge at 110, and is cut off there
            // because Fur draws inside the head. The pale muzzle and brows come after it and lie
            // on top.
            canvas.Fill(Symmetric("M0,-22 C30,-46 80,-52 130,-22 L112,26 C80,34 40,26 20,8 L0,0"), "#3B3460");
            canvas.Fill("M-28,12 C-20,0 20,0 28,12 C44,40 30,80 0,80 C-30,80 -44,40 -28,12 Z", Pale);
            canvas.Fill(Together(Both("M90,-40 C60,-62 30,-58 8,-36 L14,-28 C40,-48 66,-48 92,-26 Z")), Pale);
        }
    }

    /// A bulldog with a hat and a bow tie.
    [Head(3800016)]
    static void Boulder(Canvas canvas)
    {
        const string Brown = "#A8706A";
        canvas.Shoulders("#2F2D68", () => canvas.Fill("M-26,20 H26 L0,90 Z", "#FFFAF0"));
        var head = Symmetric("M0,-84 C46,-84 80,-58 84,-18 C100,2 100,38 74,52 C52,68 24,72 0,72");
        canvas.Body(head, Across("#FFF0DC", "#F0D0B0", "#D9A08A"), light: 0, inside: () =>
            canvas.Fill("M6,-100 H110 V0 C90,20 60,20 40,4 C24,-10 14,-50 6,-100 Z", "#B87F70")
        );
        canvas.DotEye(-36, -18);
        canvas.DotEye(36, -18);
        canvas.Stroke(Together(Both("M56,-42 L20,-32")), Ink, 11);
        canvas.Stroke(Together(Both("M10,-50 C6,-44 6,-40 8,-36")), Brown, 5);
        // These ears fold over the forehead, so they are drawn after the head, unlike those of the
        // owl and the raccoon.
        foreach (var ear in Both("M40,-78 C52,-96 78,-100 96,-88 C112,-74 116,-50 110,-34 C96,-34 82,-40 74,-52 C66,-64 54,-72 40,-78 Z"))
            canvas.Part(ear, Brown, 8, shadow: 2, light: 3);

        var chops = Symmetric("M0,2 C30,-6 66,8 70,34 C58,48 34,46 22,40 C12,36 4,34 0,32");
        canvas.Part(chops, "#FFF0DC", 7, shadow: 3.5, light: 0);
        canvas.Fill("M-23,-2 C-23,-17 23,-17 23,-2 C23,13 8,19 0,19 C-8,19 -23,13 -23,-2 Z", Ink);
        canvas.Fill(Oval(-8, -6, 6, 3.6), Silver);
        canvas.Stroke("M0,18 V32", Ink, 6);
        foreach (var tooth in Both("M38,46 L32,26 L24,44 Z"))
            canvas.Flat(tooth, White, 5);
        // Drawn after the teeth, so that the thick line of the mouth runs over their lower ends.
        canvas.Stroke("M-46,46 C-20,54 20,54 46,46", Ink, 7);
        canvas.Fill(Together(Both(Circle(50, 20, 2.8) + Circle(40, 28, 2.8))), Brown);

        foreach (var wing in Both("M0,80 L30,66 V96 Z"))
            canvas.Part(wing, Red, shadow: 1, light: 0);
        canvas.Flat(Circle(0, 81, 8), Red, 5);
        // From here to the end of the method, 0, 0 is the middle of the hat's lower edge. Anything
        // that belongs to the head has to be drawn before this line.
        using var hat = canvas.At(-6, -85, turn: -7);
        canvas.Body("M-40,0 C-44,-46 44,-46 40,0 Z", Across("#7A70C0", "#473F88", "#2A2757"), 8, shadow: 4, light: 4);
        canvas.Stroke("M-38,-6 H38", Red, 8);
        canvas.Flat("M-58,-2 Q0,-12 58,-2 Q64,8 54,10 Q0,2 -54,10 Q-64,8 -58,-2 Z", "#473F88", 7);
    }
}
