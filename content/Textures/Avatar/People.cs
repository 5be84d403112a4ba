/*
 * Paints the people among the heads, one method for each, by stacking shapes on the Canvas it is
 * given. What is painted later covers what came before, so things behind the head, such as needles
 * or thick curls, come first, while hats, fringes and headphones come after the skin. Shoulders
 * and Head from Parts give the common base, and the other coordinates are fitted to it. Actions
 * passed as inside, lambdas or local functions, draw on a shape as part of its painting and use
 * the same canvas. No state is kept between the methods.
 */
using static Textures.Avatar.Parts;

namespace Textures.Avatar;

static class People
{
    /// A courier with fair hair and freckles.
    [Head(3800001)]
    static void Pip(Canvas canvas)
    {
        // Sash runs as part of this call, before the collar is painted, so the collar lies over
        // the sash.
        canvas.Shoulders(Blue, Sash);
        // Collar
        canvas.Part("M-62,20 C-78,40 -70,58 -56,66 L-4,92 L0,70 L4,92 L56,66 C70,58 78,40 62,20 Z", "#6AA6E6", 7, light: 0);
        // Hides the straight upper edge of the collar at y 20, where the face is about 67 wide to
        // either side and the collar 62.
        canvas.Head(Peach);
        canvas.RedCheeks(48, 20);
        // Three points become six freckles, as (50, 12) also gives (-50, 12). They follow the
        // cheeks, whose half-transparent red would tint them otherwise.
        foreach (var (x, y) in new[] { (50, 12), (42, 17), (54, 22) })
            canvas.Fill(Together(Both(Circle(x, y, 2.8))), Freckles);
        // The default radius gives an oval of 10 by 11.5 with a gleam at its upper left. Mirroring
        // one eye would put the gleams on opposite sides, so each eye has its own call.
        canvas.DotEye(-30, -2);
        canvas.DotEye(30, -2);
        // Brows, nose and smile
        canvas.Stroke("M-48,-24 C-40,-32 -28,-32 -18,-27 M18,-32 C28,-40 42,-38 50,-28", Ink, 10);
        canvas.Stroke("M-2,10 C-6,18 2,22 8,18", Freckles, 5);
        canvas.Stroke("M-22,36 C-6,50 20,48 36,28", Ink, 8);

        Shape hair =
            "M-84,-4 C-118,-88 -58,-140 -8,-117 C24,-140 124,-106 86,-2 C80,-18 68,-34 54,-42 C36,-38 18,-48 6,-60 "
            + "C-8,-40 -40,-28 -60,-32 C-72,-26 -82,-16 -84,-4 Z";
        // Comes after the face, so that the fringe lies over the forehead and the sides cover the
        // upper part of the ears.
        canvas.Body(hair, Across("#FFE08A", "#FFB63D", "#D9702E"), shadow: 7.5);
        canvas.Stroke("M6,-60 C-2,-76 -6,-90 -3,-106 M-44,-48 C-56,-56 -62,-64 -64,-74 M40,-56 C52,-64 60,-72 64,-82", Rust, 6);

        void Sash()
        {
            // The band is 22 high at both ends, 96 to 118 at the left and 56 to 78 at the right.
            // The ends at x -100 and 100 lie beyond the shoulders, which stay within 94, so just
            // the long edges need a line.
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
        // Needles
        canvas.Outlined("M-66,-116 L60,-66", Mint, 5.5, 4);
        // The needles come before the bun and the hair, so that the bun hides their crossing near
        // (0, -90) and the hair hides their lower ends.
        canvas.Outlined("M66,-116 L-60,-66", Amber, 5.5, 4);
        canvas.Shoulders(Grape, () => canvas.Stroke("M-70,50 L-56,62 L-42,50 L-28,62 M70,50 L56,62 L42,50 L28,62", "#C98AC9", 5));
        // Shared by the bun and the hair, so that both look like the hair of one person.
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
        // Glasses, in which the evening sky is reflected
        foreach (var x in new[] { -33, 33 })
        {
            // The gradient runs from -32 to 24, which is the centre at -4 minus and plus the
            // radius of 28, so these numbers must follow when the lens is moved or resized. The
            // lenses lie where eyes would be, so none are drawn.
            canvas.Flat(Circle(x, -4, 28), Down(-32, 24, "#5A6FC8", "#E5798A", "#FFB072", "#FFE9AE"), 8);
            canvas.Fill(Circle(x + 3, 5, 7), Spark);
            // The same offsets from x keep the gleam on the left of both lenses: it starts at
            // (-47, -26) for -33 and at (19, -26) for 33.
            canvas.Fill(Corners((x - 14, -26), (x - 4, -28), (x - 17, -6), (x - 22, -2)), White, .7);
        }
        canvas.Stroke("M-6,-8 Q0,-13 6,-8", Ink, 6);
        // Brows, smile and wrinkles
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
        // Eight circles, two on the middle line and three mirrored pairs, make up one beard. The
        // biggest reaches from y 1 to 87 and hides the lower face, so no mouth is drawn, and the
        // nose and moustache must come later.
        canvas.Joined(Cream, 7, shadow: 11, light: 0, beard);
        Shape curls =
            "M-64,46 C-60,36 -46,40 -48,50 M-12,78 C-8,66 10,68 8,80 M52,50 C54,38 66,42 64,50 M-30,66 C-26,56 -14,60 -16,68";
        canvas.Stroke(curls, Crease, 4.5);
        // Nose
        canvas.Part(Oval(0, 10, 17, 14), "#FF9A7C", light: 0);
        canvas.Fill(Circle(-5, 5, 4), "#FFE0CC");
        var moustache = Symmetric("M0,22 C16,12 44,12 54,26 C62,36 74,34 80,28 C78,50 50,58 28,48 C14,44 6,38 0,34");
        canvas.Part(moustache, "#FFFAF0", 7, shadow: 2.5, light: 0);
        canvas.DotEye(-31, -6);
        canvas.Stroke("M20,-2 C26,-12 38,-12 44,-2", Ink, 8);
        // Comes last, since the hat has to cover the top of the head.
        CaptainsHat(canvas);
    }

    /// <summary>
    /// Works in the coordinates of the head and doesn't move the canvas, so it fits a head whose
    /// top is near y -86. Crown, band and peak overlap in that order, and the badge lies on top.
    /// </summary>
    static void CaptainsHat(Canvas canvas)
    {
        var top = Symmetric("M0,-120 C30,-120 50,-118 72,-110 C110,-102 116,-66 84,-46 H0");
        canvas.Body(top, Across("#FFFAF0", Cream, "#E8C4B4"), shadow: 7.5, light: 0);
        canvas.Flat("M-80,-62 C-40,-78 40,-78 80,-62 L84,-32 C40,-50 -40,-50 -84,-32 Z", "#37408C", 8);
        canvas.Flat("M-86,-36 C-44,-54 44,-54 86,-36 C74,-18 40,-22 0,-22 C-40,-22 -74,-18 -86,-36 Z", "#2F2D68", 8);
        canvas.Stroke("M-56,-34 C-36,-42 -14,-42 6,-40", "#A9A5E6", 6, .8);
        // An anchor: the shaft, a crossbar at y -90, and arms that end 17 to either side.
        canvas.Outlined("M0,-100 V-66 M-10,-90 H10 M-17,-78 C-14,-68 -6,-64 0,-64 C6,-64 14,-68 17,-78", Brass, 6.5, 4);
    }

    /// A laughing person with headphones.
    [Head(3800013)]
    static void Marigold(Canvas canvas)
    {
        const string Hair = "#7A4A5C",
            Strands = "#45263E";
        Shape[] curls = [Circle(76, 14, 29), Circle(88, -20, 31), Circle(78, -56, 33), Circle(46, -82, 33)];
        // SelectMany turns the four curls into eight, which makes ten circles with the two in the
        // middle. The one with radius 74 fills the space behind the head, so that no gap shows
        // between the curls.
        canvas.Joined(Hair, 8, shadow: 12, light: 6, [Circle(0, -88, 32), Circle(0, -40, 74), .. curls.SelectMany(Both)]);
        canvas.Stroke("M-90,-14 C-98,-28 -86,-40 -76,-34 M-62,-70 C-64,-84 -46,-90 -40,-80", Strands, 5);
        canvas.Stroke("M70,-72 C74,-84 88,-78 86,-66 M84,-6 C88,-18 102,-12 98,0", Strands, 5);
        canvas.Shoulders(Amber, () => canvas.Fill("M-40,20 H40 L0,70 Z", Cream));
        // The cushions will lie 69 to 103 from the middle line, where the ears would be, so the
        // ears are left out.
        canvas.Head(Chestnut, hasEars: false);
        canvas.RedCheeks(50, 16, "#FF6A5C");
        // Hair over the forehead
        canvas.Joined(Hair, 7, shadow: 7, light: 4, [.. Both(Circle(44, -66, 23)), .. Both(Circle(16, -76, 25))]);
        canvas.Stroke("M-30,-70 C-30,-80 -16,-82 -14,-72 M16,-74 C18,-84 32,-82 32,-72", Strands, 4.5);

        // Eyes, brows, nose and mouth
        canvas.Stroke(Together(Both("M18,-8 C26,-20 40,-20 46,-6")), Ink, 9);
        canvas.Stroke(Together(Both("M20,-36 C28,-42 42,-42 50,-34")), Ink, 8);
        canvas.Stroke("M-4,6 C-8,14 2,18 8,14", "#5A2F38", 5);
        canvas.Flat("M-38,22 C-12,30 12,30 38,22 C38,52 18,62 0,62 C-18,62 -38,52 -38,22 Z", "#5A1F3A", 7, TeethAndTongue);
        // Headphones
        canvas.Outlined("M-86,-20 C-94,-122 94,-122 86,-20", "#E6FFF4", 8, 5.5);
        // Comes after the band, whose ends at (-86, -20) and (86, -20) are hidden under the
        // cushions.
        foreach (var cushion in Both(Box(69, -32, 103, 20).Soft(14)))
            canvas.Part(cushion, Across("#B8FFE4", Mint, "#249A8C"), 8, shadow: 3, light: 3);

        void TeethAndTongue()
        {
            canvas.Fill("M-44,16 C-12,28 12,28 44,16 V32 C12,42 -12,42 -44,32 Z", "#FFFAF0");
            // Reaches from y 52 to 76, but the mouth ends at 62, so just the upper part of the
            // tongue shows.
            canvas.Fill(Oval(4, 64, 22, 12), Red);
        }
    }

    /// A man with goggles, and a bandana with a printed grin.
    [Head(3800002)]
    static void Viper(Canvas canvas)
    {
        canvas.Shoulders(Red, () => canvas.Fill(Box(-50, 20, 50, 120), "#37306E"));
        canvas.Head("#F4B083");
        var bandana = Symmetric("M0,24 C26,24 50,20 75,10 C76,48 44,78 0,78");
        canvas.Body(bandana, Across("#5A50A8", "#3B3474"), 8, shadow: 6, light: 0);
        // The printed grin
        canvas.Flat("M-48,36 C-20,54 22,54 50,34 C46,70 -38,72 -48,36 Z", "#FFF6E2", 5);
        canvas.Stroke("M-30,47 L-24,60 M-10,51 L-7,64 M12,51 L10,64 M32,46 L27,58", Ink, 4.5);
        // Gives the white of one eye and its mirror image. Pupils and brows must follow, as they
        // lie on the whites.
        foreach (var eye in Both("M10,-6 C24,-18 50,-18 62,-8 C54,10 24,12 10,-6 Z"))
            canvas.Flat(eye, "#FFFAF0", 5.5);
        canvas.DotEye(-32, -3, radius: 8);
        canvas.DotEye(32, -3, radius: 8);
        canvas.Stroke(Together(Both("M6,-12 L62,-32")), Ink, 12);

        var cap = Symmetric("M0,-102 C48,-102 93,-77 88,-26 C58,-42 29,-42 0,-42");
        canvas.Body(cap, Across(Lavender, "#6058B0", "#3E3784"));
        // Wider than the cap, 98 against 88 at the lower corners, and painted after it, so that it
        // hides the cap's lower edge.
        canvas.Flat("M-98,-34 C-56,-64 56,-64 98,-34 L96,-14 C56,-42 -56,-42 -96,-14 Z", "#4A4292", 8);
        // H0 leads the half outline back to the middle line, where it meets its mirror image, so
        // that the goggles are one closed shape.
        var goggles = Symmetric("M0,-92 C24,-92 44,-90 64,-82 C72,-54 38,-50 12,-62 H0");
        canvas.Flat(goggles, Across("#BFF6FF", "#3FC6D8", "#1F6FA8"), 7);
        canvas.Fill("M-52,-78 L-30,-84 L-44,-62 L-58,-64 Z M20,-84 L34,-83 L22,-64 L10,-68 Z", White, .75);
    }

    /// A mechanic with a cap and bubble gum.
    [Head(3800006)]
    static void Nina(Canvas canvas)
    {
        const string DeepTeal = "#23707C";
        canvas.Shoulders(Teal, () => canvas.Stroke("M-46,20 L-40,110 M46,20 L40,110", DeepTeal, 18));
        foreach (var hair in Both("M62,10 C80,40 70,60 52,62 L40,30 Z"))
            canvas.Flat(hair, "#4A2F52", 7);
        canvas.Head(Honey);
        canvas.RedCheeks(50, 16, "#E8604A");
        canvas.DotEye(-31, -6, radius: 11);
        canvas.DotEye(31, -6, radius: 11);
        // Eyelashes and brows
        canvas.Stroke(Together(Both("M44,-15 L52,-22")), Ink, 5);
        canvas.Stroke(Together(Both("M18,-30 C28,-36 40,-36 48,-30")), Ink, 9);
        // A spot of oil
        canvas.Fill("M34,14 C46,8 62,14 64,24 C58,30 50,24 44,30 C36,30 30,20 34,14 Z", Ink, .55);
        canvas.Body(Circle(-2, 42, 27), Across("#FFC0D0", "#FF86A8", "#D94A80"), 8, shadow: 3, light: 0);
        canvas.Stroke("M-18,38 C-18,28 -12,24 -6,24", White, 6, .9);

        // The seams start at y -120, above the cap's top at -118, so that they run right up to its
        // outline.
        canvas.Body("M-82,-42 C-92,-96 -46,-118 0,-118 C46,-118 92,-96 82,-42 Z", Lagoon, shadow: 7.5, inside: () =>
            canvas.Stroke("M0,-120 V-50 M-30,-116 C-42,-90 -44,-70 -44,-50 M30,-116 C42,-90 44,-70 44,-50", Ink, 5, .45)
        );
        var brim = Symmetric("M0,-64 C30,-64 60,-63 88,-54 Q94,-40 86,-20 C56,-32 28,-32 0,-32");
        // Reaches from y -64 to -32 in the middle and so hides the straight lower edge of the cap
        // at -42. The lamp is centred on the brim's upper edge.
        canvas.Part(brim, "#2A8A86", 8, shadow: 2, light: 3);
        // The lamp
        canvas.Halo(0, -64, 50, "#FFF0A8");
        canvas.Flat(Circle(0, -64, 26), Across("#FFE58A", Brass, "#C9622C"), 8);
        canvas.Flat(Circle(0, -64, 14), Spark, 5);
    }

    /// A singer with spiky hair who winks and sticks out the tongue.
    [Head(3800010)]
    static void Spike(Canvas canvas)
    {
        canvas.Shoulders("#37306E", () => canvas.Stroke("M-60,20 L-10,100 M60,20 L10,100", "#5A50A8", 14));
        // Spikes on the jacket
        foreach (var (x, y) in new[] { (-66, 52), (-46, 66), (66, 52), (46, 66) })
            canvas.Flat(Corners((x - 7, y + 5), (x, y - 13), (x + 7, y + 5)).Soft(1), "#DCD9FF", 4);
        // The colour under the hair is painted inside the head, so that it ends at the outline of
        // the skull and no pale skin shows between the spikes that follow.
        canvas.Head(Pale, inside: () =>
            canvas.Fill("M-90,-90 H90 V-14 C70,-14 62,-30 56,-46 C20,-60 -20,-60 -56,-46 C-62,-30 -70,-14 -90,-14 Z", "#5A4C88")
        );
        // The spikes are 42 long, from 56 to 98 away from (0, -14). They come before the make-up
        // and brows, which have to lie on top.
        canvas.Comb(0, -14, radius: 56, tip: 98);
        // Make-up around both eyes, and the open one
        canvas.Fill(Together(Both(Oval(32, -8, 24, 19))), "#6B5BB0", .75);
        // The pupil moves from (-32, -8) to (-29, -6). Its radius is 15 * .55 = 8.25, so a look
        // longer than 6.75 would take it over the edge of the white.
        canvas.RoundEye(-32, -8, 15, look: (3, 2));
        // The closed eye, and brows
        canvas.Stroke("M16,-10 C26,-20 42,-18 50,-8", Ink, 8);
        canvas.Stroke("M-50,-38 L-16,-30 M18,-36 C28,-42 42,-40 50,-34", Ink, 9);

        // Rings in the nose and ears
        canvas.Outlined("M6,12 C12,12 14,22 6,24 C2,24 0,20 2,16", Brass, 3, 2);
        canvas.Flat(Circle(-82, 12, 6), Brass, 4);
        canvas.Flat(Circle(84, 12, 6), Brass, 4);
        // Mouth and tongue
        canvas.Flat("M-34,30 C-10,40 18,40 40,26 C38,52 20,62 2,62 C-20,62 -32,48 -34,30 Z", "#7A2440", 7, inside: () =>
            canvas.Fill("M-40,24 C-10,38 20,38 46,20 L44,32 C16,46 -14,46 -38,38 Z", "#FFFAF0")
        );
        canvas.Part("M-8,46 C-2,42 14,42 20,46 V70 C20,84 -6,84 -8,70 Z", "#FF6A7C", light: 0);
        canvas.Stroke("M6,50 V64", "#B8304A", 4);
    }
}
