/*
 * Draws the avatar heads of a fox, a cat, an owl, a raccoon and a bulldog. Each method paints from
 * back to front around 0, 0, which HeadAttribute puts in the middle of the picture. Pairs are
 * written for the right side and mirrored with Both, while features that differ between the sides
 * are drawn one by one. Local Fur methods paint the markings inside the head's outline, and Nose
 * is shared by the fox and the raccoon.
 */
namespace Textures.Avatar;

static class Animals
{
    /// A fox.
    [Head(3800004)]
    static void Saffron(Canvas canvas)
    {
        canvas.Shoulders(Red, () => canvas.Stroke("M-90,66 L-30,34 M90,66 L30,34 M-60,86 L-10,50 M60,86 L10,50", "#A8283C", 6));
        foreach (var ear in Both("M20,-64 C36,-98 62,-118 84,-120 C98,-98 102,-62 92,-22 Z"))
            canvas.Body(ear, Fox, shadow: 3.5, light: 4);
        // Together makes one shape of the pair, so a single call fills both. The head comes later
        // and covers the lower ends.
        canvas.Fill(Together(Both("M46,-66 C54,-88 66,-100 80,-102 C86,-80 86,-60 82,-40 Z")), "#5A2F5E");
        var head = Symmetric("M0,-78 C40,-78 78,-58 84,-20 C98,-10 108,4 112,18 C96,20 82,34 62,44 C44,60 22,72 0,74");
        canvas.Body(head, Orange, shadow: 8.5, light: 4, inside: Fur);
        foreach (var eye in Both("M18,-14 C30,-30 52,-32 68,-26 C62,-6 34,0 18,-14 Z"))
            canvas.Flat(eye, "#FFE58A");
        // The pupils are not mirrored: the eyes have their middles at -43 and 43, and the pupils
        // sit 6 and 4 to the right of them, so the fox glances sideways.
        canvas.Fill(Oval(-37, -18, 6, 10) + Oval(47, -18, 6, 10), Ink);
        // Eyelids and brows
        canvas.Stroke(Together(Both("M14,-18 C28,-34 52,-38 74,-32")), Ink, 9);
        // The brows differ on purpose in height: the right one rises to -62, while the left one
        // stays between -48 and -44.
        canvas.Stroke("M18,-52 L60,-62 M-60,-48 L-22,-44", Ink, 9);

        // With 22, the nose ends at 39, so the line of the mouth starting at 38 joins it without a
        // gap.
        Nose(canvas, 22);
        // The smile, with a fang
        canvas.Stroke("M0,38 V44 C-10,54 -24,50 -30,42 M0,44 C14,58 38,50 48,28", Ink, 7);
        // The fang's upper corners, 22,50 and 34,45, lie on the right half of the smile. Move them
        // along when that curve changes.
        canvas.Flat("M22,50 L28,62 L34,45 Z", White, 4);

        void Fur()
        {
            // The cream area goes far beyond the head on three sides. Only its upper edge, the
            // line across the cheeks, is seen.
            canvas.Fill("M-130,0 C-80,-6 -50,-14 -24,10 C-12,20 12,20 24,10 C50,-14 80,-6 130,0 V90 H-130 Z", Cream);
            canvas.Fill("M-6,-90 H6 C14,-40 12,0 10,20 H-10 C-12,0 -14,-40 -6,-90 Z", "#FFAB6A", .8);
        }
    }

    /// The nose of a fox or a raccoon. Its highest point is 10 above y.
    static void Nose(Canvas canvas, double y)
    {
        // Shifts the origin until the method ends, so callers go on drawing in their own
        // coordinates. The nose reaches 17 below y.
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
        // Ears
        canvas.Body("M-92,-20 C-100,-62 -96,-98 -84,-118 C-62,-110 -40,-94 -26,-72 Z", Coat, shadow: 1.5, light: 4);
        canvas.Fill("M-80,-44 C-84,-68 -82,-84 -76,-96 C-62,-88 -52,-78 -44,-66 Z", Rose);
        // The ears are drawn separately because this one has a notch, from 74,-106 over 72,-92 to
        // 58,-96. The pink inside below it is shorter as well, so that it does not show through
        // the gap.
        canvas.Body("M92,-20 C100,-62 96,-98 84,-118 L74,-106 L72,-92 L58,-96 C44,-90 34,-82 26,-72 Z", Coat, shadow: 1.5, light: 0);
        canvas.Fill("M80,-44 C84,-62 82,-72 80,-80 L64,-76 C56,-74 50,-70 44,-66 Z", Rose);
        // Symmetric takes the right half of an outline, from the top middle to the bottom middle,
        // and adds its mirror image.
        var head = Symmetric("M0,-78 C50,-78 94,-50 98,-4 C100,38 52,66 0,66");
        canvas.Body(head, Across("#A79EE0", Coat, "#574D90"), inside: Fur);

        // Eyes, half covered by their lids
        foreach (var x in new[] { -38, 38 })
        {
            canvas.Flat(Circle(x, -14, 25), "#FFE07A", 7, inside: () =>
            {
                // Both pupils are shifted 4 to the right, so the eyes look the same way. They
                // reach up to -21 and have to be drawn before the lid, which covers everything
                // above -16.
                canvas.Fill(Oval(x + 4, -6, 7, 15), Ink);
                canvas.Fill(Box(x - 30, -44, x + 30, -16), "#8C82C8");
            });
            // Covers the lid's lower edge across the eye's full width of 50.
            canvas.Stroke(Line((x - 25, -16), (x + 25, -16)), Ink, 7);
        }
        // Nose and mouth
        canvas.Flat("M-10,12 H10 L0,24 Z", "#FF8A9A", 5);
        canvas.Stroke("M0,24 V30 M0,30 C-8,40 -22,40 -30,32 M0,30 C8,40 22,40 30,32", Ink, 6);
        // The fish bone
        canvas.Outlined("M-16,46 L64,38 M40,28 L46,50 M26,30 L32,52 M54,28 L58,48", "#FFFAF0", 5, 3.5);
        canvas.Flat("M62,26 C84,22 92,34 90,40 C88,50 76,52 66,50 Z", "#FFFAF0");
        canvas.Fill(Circle(76, 35, 3.6), Ink);

        void Fur()
        {
            canvas.Fill("M0,-2 C30,-2 60,24 56,60 H-56 C-60,24 -30,-2 0,-2 Z", Belly);
            // Starts above the top of the head at -78, so that the stripe runs right up to the
            // outline and is cut off there.
            canvas.Stroke("M0,-86 V-56", "#4A3F80", 9);
            canvas.Stroke(Together(Both("M20,-82 L16,-58 M104,0 L78,2 M100,20 L80,16")), "#4A3F80", 9);
        }
    }

    /// An owl with a policeman's cap. One of its eyes is half closed.
    [Head(3800011)]
    static void Hoot(Canvas canvas)
    {
        const string Feathers = "#A86A5A";
        canvas.Shoulders("#37408C", () => canvas.Stroke("M0,20 V120", Brass, 6));
        foreach (var button in Both(Circle(30, 78, 6)))
            canvas.Flat(button, Brass, 4);
        foreach (var ear in Both("M44,-60 C62,-76 82,-84 100,-84 C100,-64 94,-44 84,-30 Z"))
            canvas.Body(ear, Feathers, shadow: 1.5, light: 3);
        var head = Symmetric("M0,-80 C56,-80 92,-48 92,-4 C92,42 50,70 0,70");
        // The feathers are small arcs, each 16 wide: two on either side in the upper row, and one
        // on either side in the lower row.
        canvas.Body(head, Across("#D99A7C", Feathers, "#71404E"), inside: () =>
            canvas.Stroke("M-84,24 q8,10 16,0 q8,10 16,0 M52,24 q8,10 16,0 q8,10 16,0 M-64,42 q8,10 16,0 M48,42 q8,10 16,0", "#6A3A4A", 5)
        );

        canvas.Joined(Cream, 5, shadow: 8, light: 0, Both(Circle(37, -6, 40.5)));
        // The two circles of the mask overlap by 7 in the middle, where the beak is drawn over
        // them afterwards.
        canvas.RoundEye(-36, -6, 26, look: (4, 0), Gold, line: 7);
        canvas.RoundEye(36, -6, 26, look: (-4, 0), Gold, line: 7);
        // The lid of the half-closed eye
        canvas.Fill("M8,-10 C18,-38 56,-38 66,-10 Z", Feathers);
        canvas.Stroke("M9,-9 H64", Ink, 8);
        // Beak
        canvas.Part("M-13,14 C-8,6 8,6 13,14 C12,32 4,42 0,46 C-4,42 -12,32 -13,14 Z", Across("#FFE08A", Amber, "#D9702E"), 7, light: 0);

        var cap = Symmetric("M0,-116 C66,-116 92,-88 70,-58 C40,-68 20,-68 0,-68");
        canvas.Body(cap, Across("#6A7AD0", "#37408C", "#232660"), shadow: 5.5, light: 4);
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
        // The same look as for the other eye, not a mirrored one, so the raccoon peers to one
        // side.
        canvas.RoundEye(40, -10, 17, look: (6, 0));
        Nose(canvas, 14);
        canvas.Stroke("M0,30 V36 M-34,34 C-20,46 20,46 34,34", Ink, 7);

        using (canvas.At(10, 62, turn: -12))
        {
            // The coin's top is at about 35, so it covers the middle of the mouth, and the teeth
            // that follow seem to hold it.
            canvas.Part(Circle(0, 0, 27), Across("#FFF0A8", Brass, "#E07A2E"), 7, light: 0);
            canvas.Stroke(Circle(0, 0, 18), "#D9792C", 3.5);
            canvas.Fill("M-10,5 A10,10 0 0 1 10,5 Z", Rust);
            canvas.Stroke("M-12,9 H12", Rust, 4);
        }
        // Teeth, in front of the coin
        canvas.Flat("M-10,40 H2 V50 Q-4,54 -10,50 Z M4,40 H16 V49 Q10,54 4,50 Z", White, 5);

        void Fur()
        {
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
        // The patch is left out of Symmetric and Both, so it colours only the right side of the
        // face. The eye comes later and stays visible on it.
        canvas.Body(head, Across("#FFF0DC", "#F0D0B0", "#D9A08A"), light: 0, inside: () =>
            canvas.Fill("M6,-100 H110 V0 C90,20 60,20 40,4 C24,-10 14,-50 6,-100 Z", "#B87F70")
        );
        canvas.DotEye(-36, -18);
        canvas.DotEye(36, -18);
        canvas.Stroke(Together(Both("M56,-42 L20,-32")), Ink, 11);
        canvas.Stroke(Together(Both("M10,-50 C6,-44 6,-40 8,-36")), Brown, 5);
        foreach (var ear in Both("M40,-78 C52,-96 78,-100 96,-88 C112,-74 116,-50 110,-34 C96,-34 82,-40 74,-52 C66,-64 54,-72 40,-78 Z"))
            canvas.Part(ear, Brown, 8, shadow: 2, light: 3);

        var chops = Symmetric("M0,2 C30,-6 66,8 70,34 C58,48 34,46 22,40 C12,36 4,34 0,32");
        canvas.Part(chops, "#FFF0DC", 7, shadow: 3.5, light: 0);
        // Nose
        canvas.Fill("M-23,-2 C-23,-17 23,-17 23,-2 C23,13 8,19 0,19 C-8,19 -23,13 -23,-2 Z", Ink);
        canvas.Fill(Oval(-8, -6, 6, 3.6), Silver);
        canvas.Stroke("M0,18 V32", Ink, 6);
        foreach (var tooth in Both("M38,46 L32,26 L24,44 Z"))
            canvas.Flat(tooth, White, 5);
        canvas.Stroke("M-46,46 C-20,54 20,54 46,46", Ink, 7);
        // The plus joins two dots into one shape, and Both mirrors it, which makes four.
        canvas.Fill(Together(Both(Circle(50, 20, 2.8) + Circle(40, 28, 2.8))), Brown);

        // Bow tie
        foreach (var wing in Both("M0,80 L30,66 V96 Z"))
            canvas.Part(wing, Red, shadow: 1, light: 0);
        // The knot covers the point where the tips of both wings meet at 0, 80.
        canvas.Flat(Circle(0, 81, 8), Red, 5);
        using var hat = canvas.At(-6, -85, turn: -7);
        canvas.Body("M-40,0 C-44,-46 44,-46 40,0 Z", Across("#7A70C0", "#473F88", "#2A2757"), 8, shadow: 4, light: 4);
        canvas.Stroke("M-38,-6 H38", Red, 8);
        // The brim comes last and hides the open lower end of the hat and part of its red band.
        canvas.Flat("M-58,-2 Q0,-12 58,-2 Q64,8 54,10 Q0,2 -54,10 Q-64,8 -58,-2 Z", "#473F88", 7);
    }
}
