/*
 * Draws six hairstyles as vector shapes, one static class for each, whose `Worn` methods share the
 * class's `Id` and differ in the slot they fill. A method gets a canvas, builds outlines from path
 * text or from points, and paints them; it returns nothing and keeps no state. Later shapes cover
 * earlier ones, so the order of the calls is the order of the layers. Details passed as `inside`
 * are limited to the outline that takes them. `canvas.At` moves the origin until its `using` scope
 * ends, so the numbers that follow it are local to that place.
 */
namespace Character;

// Hair is drawn around the neck, like hats. It has several parts:
//   hair       on top of the head. Every hat covers it.
//   hair_side  what is still visible below a hat
//   hair_back  behind the head. It swings on a bone of its own, 60 above the neck.

/// Short blond hair that needs a comb.
static class MorningMop
{
    const int Id = 2821001;
    const string Blond = "#FFB63D";

    [Worn(Id, "hair")]
    static void Top(Canvas canvas)
    {
        // The points with a radius of 0 are the tips of strands.
        var outline = Smooth(
            (-104, -70, 0), (-112, -104), (-104, -146), (-74, -186), (-34, -200), (-22, -214, 0), (-10, -203, 0), (2, -218, 0),
            (10, -203, 0), (26, -212, 0), (32, -200), (76, -184), (106, -144), (112, -102), (104, -70, 0), (92, -88),
            (86, -112, 0), (62, -106), (34, -118), (2, -148, 0), (-18, -122), (-48, -110), (-84, -112, 0), (-90, -90)
        );
        // The strands begin at the fringe and run up into the hair: `M2,-148` is the outline's
        // point (2, -148, 0), and `M-84,-114` starts 2 above (-84, -112, 0). If the fringe moves,
        // these starting points have to move with it.
        const string Strands =
            "M2,-148 C4,-164 0,-178 -8,-190 M-48,-112 C-60,-126 -62,-146 -54,-162 M40,-116 C56,-128 62,-146 56,-162 "
            + "M-84,-114 C-92,-126 -94,-136 -92,-146 M84,-114 C92,-126 94,-136 92,-146 M-24,-128 C-30,-140 -30,-150 -27,-158";
        canvas.Large(outline, Blond, shadow: (6.5, 4.5), light: 5, inside: () => canvas.Stroke(Strands, "#D9782C", 4.5));
    }

    [Worn(Id, "hair_side")]
    static void Sides(Canvas canvas)
    {
        // Only the side with positive x is written out, and the loop below paints it together with
        // its counterpart. A change to these numbers therefore changes both sides of the head.
        Shape right = "M66,-124 C92,-124 110,-114 112,-96 C112,-82 108,-74 103,-66 C97,-78 92,-86 87,-92 C84,-104 76,-112 60,-114 Z";
        foreach (var side in Both(right))
            canvas.Part(side, Blond);
    }
}

/// Long black hair with a red clip.
static class InkBob
{
    const int Id = 2821002;
    const string Black = "#4A4170";

    /// <summary>
    /// The path is one half of the outline. It starts and ends at x 0, at heights -126 and 86, so
    /// that the half and its reflection meet without a gap. Other paths given to `Symmetric` keep
    /// the same rule. `Dim` makes this layer darker than the hair in front of it.
    /// </summary>
    [Worn(Id, "hair_back")]
    static void Back(Canvas canvas) =>
        canvas.Large(Symmetric("M0,-126 C74,-126 108,-80 108,-24 C110,16 112,50 104,74 C70,90 30,86 0,86"), Dim(Black));

    [Worn(Id, "hair")]
    static void Top(Canvas canvas)
    {
        canvas.Large(
            Symmetric("M0,-196 C70,-196 112,-150 106,-70 C94,-80 86,-100 84,-114 C60,-106 30,-104 0,-104"),
            Black,
            shadow: (6.5, 4.5),
            light: 4,
            inside: () =>
            {
                canvas.Fill("M-86,-150 C-50,-172 40,-176 84,-152 V-138 C40,-160 -50,-156 -86,-134 Z", Lavender, .55);
                // The cuts in the fringe start near its lower edge, which is at -104 in the
                // middle, and end 18 to 24 higher.
                canvas.Stroke("M-52,-106 L-50,-128 M-26,-104 V-124 M2,-104 V-128 M30,-104 V-122 M56,-108 L54,-128", Ink, 4, .7);
            }
        );
        // This placement lasts until the method ends, so the two shapes below use the clip's own
        // turned coordinates. Anything for the head itself has to be drawn before this line.
        using var clip = canvas.At(66, -138, turn: 28);
        canvas.Part(Box(-18, -7, 18, 7).Soft(5), Red, 5);
        canvas.Fill(Circle(-12, 0, 3), "#FFD0B0");
    }

    [Worn(Id, "hair_side")]
    static void Sides(Canvas canvas)
    {
        Shape right =
            "M70,-124 C96,-124 108,-110 108,-84 C110,-44 112,-8 104,16 C92,22 78,20 68,14 C76,-20 82,-60 80,-96 C78,-108 74,-116 70,-124 Z";
        foreach (var side in Both(right))
            canvas.Large(side, Black);
        foreach (var strand in Both("M96,-90 C98,-50 98,-20 92,4"))
            canvas.Stroke(strand, Ink, 4, .5);
        // Below a hat, `Top` and its fringe are gone, so this strip carries the fringe between the
        // two sides. In the middle it reaches only from about -116 to -107. It is a plain fill
        // without a line around it, which lets it run into the side locks.
        canvas.Fill("M-80,-128 C-40,-112 40,-112 80,-128 V-114 C40,-104 -40,-104 -80,-114 Z", Black);
    }
}

/// Red hair with a braid over the shoulder.
static class RopeBraid
{
    const int Id = 2821003;
    const string Copper = "#E0603A";
    const string Deep = "#A53A34";

    [Worn(Id, "hair")]
    static void Top(Canvas canvas)
    {
        const string Strands =
            "M-70,-128 C-56,-160 -10,-184 40,-186 M-34,-143 C-14,-164 26,-174 66,-170 M10,-145 C32,-156 60,-158 84,-150 "
            + "M50,-134 C66,-138 84,-136 98,-126 M-84,-116 C-88,-140 -76,-170 -50,-188";
        canvas.Large(
            "M-96,-80 C-112,-150 -76,-204 -4,-206 C70,-208 114,-160 106,-84 L98,-66 C90,-76 88,-92 84,-112 "
                + "C66,-132 30,-146 -20,-146 C-52,-142 -74,-128 -84,-112 C-88,-100 -92,-90 -96,-80 Z",
            Copper,
            shadow: (6.5, 4.5),
            light: 5,
            inside: () => canvas.Stroke(Strands, Deep, 4.5)
        );
    }

    /// <summary>
    /// The parting in `Top` is off the middle, so the two sides are separate outlines instead of a
    /// mirrored pair: the left one ends at -60, the right one at -46. A change to one has no effect
    /// on the other.
    /// </summary>
    [Worn(Id, "hair_side")]
    static void Sides(Canvas canvas)
    {
        Shape left = "M-78,-126 C-98,-120 -106,-102 -98,-82 C-96,-72 -92,-64 -86,-60 C-86,-80 -84,-100 -72,-118 Z";
        Shape right = "M70,-126 C104,-124 114,-96 110,-72 C108,-58 104,-50 98,-46 C88,-52 84,-68 84,-84 C82,-102 78,-114 66,-118 Z";
        canvas.Part(left, Copper);
        canvas.Part(right, Copper);
        canvas.Stroke("M94,-110 C99,-94 100,-80 98,-66", Deep, 4);
    }

    /// The braid hangs from the ear. Its first strand stays on the joint when it turns, also in front of a raised arm.
    [Worn(Id, "braid")]
    static void Braid(Canvas canvas)
    {
        (double X, double Y, double Size)[] strands =
        [
            (0, 2, .84), (0, 27, .94), (-1, 55, 1.02), (-2, 84, 1.04), (-4, 113, 1.02), (-6, 141, .96), (-8, 168, .88),
        ];
        // The strands are painted from the ear downwards. They are 25 to 29 apart but about 36
        // tall before scaling, so each one covers the lower end of the one above it, and no gap
        // shows between them.
        foreach (var (x, y, size) in strands)
        {
            // The scope ends with each pass of the loop. The positions in the table are therefore
            // measured from the joint and don't add up from strand to strand.
            using var strand = canvas.At(x, y, scale: size);
            canvas.Part("M0,-20 C-20,-22 -30,-8 -26,8 C-18,20 -6,16 0,10 C6,16 18,20 26,8 C30,-8 20,-22 0,-20 Z", Copper);
            canvas.Stroke("M0,10 C-2,0 -2,-8 2,-16", Deep, 4);
        }
        // The tuft continues the braid's drift to the left, from -8 at the last strand to -9. It
        // comes first, then the bow over its upper end.
        using var end = canvas.At(-9, 184);
        canvas.Part("M-12,2 C-22,22 -16,38 2,48 C16,36 20,20 12,2 Z", Copper);
        canvas.Stroke("M0,12 L1,32", Deep, 4);
        foreach (var bow in Both("M0,0 C12,-14 30,-14 30,0 C30,14 12,14 0,0 Z"))
            canvas.Part(bow, Mint, 5);
        // Both halves of the bow begin at 0, 0. The knot is painted last, to cover the point where
        // they meet.
        canvas.Flat(Circle(0, 0, 7), Mint, 4.5);
    }
}

/// Thick curls with a forgotten pencil.
static class Cloud
{
    const int Id = 2821004;
    const string Brown = "#6B3F45";

    /// <summary>
    /// The angles go from 80 at the right, through 180 at the bottom, to 280 at the left, so the
    /// bumps are on the lower side. `Z` closes the shape with a straight line at about -54, behind
    /// the head.
    /// </summary>
    [Worn(Id, "hair_back")]
    static void Back(Canvas canvas) => canvas.Large($"{Curls(0, -34, 116, 9, from: 80, to: 280)} Z", Dim(Brown, .2));

    [Worn(Id, "hair")]
    static void Top(Canvas canvas)
    {
        // Continues the outline where `Curls` stops, and leads back from right to left along the
        // forehead. Its last point, -117,-112, is the rounded start of the curls: radius 118 at
        // 262 degrees around (0, -128) gives about (-116.9, -111.6). If the centre, the radius or
        // the first angle changes, this end has to follow, or `Z` adds a visible edge.
        const string Forehead =
            "C104,-106 92,-104 86,-108 C84,-128 72,-130 66,-124 C58,-140 40,-140 34,-130 C22,-146 4,-144 -2,-132 "
            + "C-14,-146 -32,-144 -36,-130 C-46,-140 -62,-138 -66,-124 C-76,-130 -86,-124 -86,-108 C-94,-104 -106,-104 -117,-112";
        // 458 is 98 plus a full turn. With 98, the angles would fall from 262 through 180, and the
        // curls would run below the head instead of over it.
        canvas.Large(
            $"{Curls(0, -128, 118, 11, from: 262, to: 458)} {Forehead} Z",
            Brown,
            shadow: (8.5, 6.5),
            light: 5.5,
            inside: () =>
            {
                // The curl begins at 0, 0 and reaches 18 to the right. The places below are thus
                // the left ends of the curls, not their centres: the one at (82, -184) extends to
                // x 100.
                Shape curl = "M0,0 C2,-12 18,-12 18,0 C18,8 8,8 8,1";
                (int X, int Y)[] places =
                [
                    (-92, -170), (-60, -214), (-12, -236), (42, -222), (82, -184),
                    (-104, -132), (-40, -176), (10, -188), (54, -166), (96, -140),
                ];
                foreach (var (x, y) in places)
                    canvas.Stroke(curl.At(x, y), "#472A3C", 4);
            }
        );
        // The pencil comes after the hair, to lie on top of it. It has a method of its own, so its
        // turned coordinates end there.
        Pencil(canvas);
    }

    /// The beginning of an outline: a part of a circle, with `count` bumps. The angles are clockwise from the top.
    static string Curls(double x, double y, double radius, int count, double from, double to)
    {
        var outline = "M";
        for (var i = 0; i <= count; i++)
        {
            // `count` must be above 0, because it divides the sweep. `from` and `to` are doubles,
            // so nothing is cut off: 262 to 458 with 11 bumps gives steps of about 17.8 degrees.
            // The loop includes `count` itself, since 11 bumps need 12 points between them.
            var angle = from + (to - from) * i / count;
            var (between, bump) = (Corner.Around(x, y, radius, angle), Corner.Around(x, y, radius * 1.2, angle));
            // A bump is one cubic curve from one point on the circle to the next, and both of its
            // control points are at 1.2 times the radius. They are written in two passes: pass 0
            // gives `M p0 C b0`, pass 1 adds `b1 p1 C b1`, and so on. The last pass must not open
            // another `C`, which would have no points after it.
            if (i > 0)
                outline += $"{bump.X},{bump.Y} ";
            outline += $"{between.X},{between.Y} ";
            if (i < count)
                outline += $"C{bump.X},{bump.Y} ";
        }
        // The path is left open, without `Z`, so that the caller can close it at once or add more
        // of the outline first.
        return outline;
    }

    static void Pencil(Canvas canvas)
    {
        // The pencil is laid out along its own x axis, with the rubber at the negative end and the
        // point at 52, and then turned as a whole.
        using var place = canvas.At(74, -216, turn: -38);
        canvas.Part(Box(-44, -6, 34, 6), Brass);
        canvas.Flat("M-46,-6 C-58,-6 -58,6 -46,6 Z", "#F0707A", 5);
        canvas.Flat("M34,-6 L52,0 L34,6 Z", Cream, 5);
        // The lead has to lie on the slopes of the wood. These fall from 6 to 0 between x 34 and
        // 52, so at 46 they are at 6 * 6 / 18 = 2, which is where the lead begins.
        canvas.Fill("M46,-2 L52,0 L46,2 Z", Ink);
    }

    [Worn(Id, "hair_side")]
    static void Sides(Canvas canvas)
    {
        var right = Smooth(
            (70, -126, 0), (100, -134), (108, -116, 0), (128, -108), (120, -90, 0), (132, -74), (114, -62, 0), (106, -46),
            (88, -58, 0), (84, -80), (80, -104)
        );
        foreach (var side in Both(right))
            canvas.Part(side, Brown);
    }
}

/// Five green spikes on a shaved head.
static class MintComb
{
    const int Id = 2821005;

    [Worn(Id, "hair")]
    static void Top(Canvas canvas)
    {
        // The spikes in the middle lie over the others.
        (double X, double Y, double Turn, double Size)[] spikes =
        [
            (-38, -142, -44, .86), (38, -142, 44, .86), (-21, -156, -24, .98), (21, -156, 24, .98), (0, -158, 0, 1.1),
        ];
        // The table's order is the order of painting, from the outer pair to the middle. In a
        // pair, x and turn have opposite signs and the rest is equal; keep that when moving one,
        // or the comb becomes lopsided.
        foreach (var (x, y, turn, size) in spikes)
        {
            using var spike = canvas.At(x, y, turn, size);
            canvas.Large("M-24,10 C-26,-20 -14,-60 2,-84 C14,-58 26,-20 24,10 C10,22 -10,22 -24,10 Z", Mint);
            canvas.Stroke("M0,0 Q0,-28 3,-50", "#2C9A8C", 4);
        }
        // Painted after the spikes, to cover the place where their lower ends meet.
        canvas.Part("M-30,-140 C-26,-168 26,-168 30,-140 C24,-128 10,-122 0,-132 C-10,-122 -24,-128 -30,-140 Z", Mint);
    }

    /// The stubble beside the spikes.
    [Worn(Id, "hair_side")]
    static void Sides(Canvas canvas)
    {
        // The canvas is mirrored here, not only the outline, so that the slanted lines and the
        // shape that limits them turn over together.
        foreach (var side in new[] { -1, 1 })
        {
            using var mirrored = canvas.At(0, 0, mirrored: side < 0);
            Shape shaved = "M30,-164 C64,-158 88,-126 87,-78 L80,-70 C78,-96 70,-112 54,-120 C44,-130 36,-146 30,-164 Z";
            canvas.Fill(shaved, "#3A3357", .78);
            // Eight lines, from x 20 to 83. They run from -170 to -60, beyond the shaved area on
            // both ends, and `inside` cuts them off at its edge.
            for (var x = 20; x < 90; x += 9)
                canvas.Stroke(Line((x, -170), (x + 30, -60)), Tin, 2.5, .5, inside: shaved);
        }
    }
}

/// Grey hair with a paintbrush through its knot.
static class SilverKnot
{
    const int Id = 2821006;
    const string Grey = "#CFCBF5";
    const string Deep = "#8D86CC";

    [Worn(Id, "hair")]
    static void Top(Canvas canvas)
    {
        // The brush has to come first, so that the knot hides its middle. The knot reaches about
        // 43 to each side, while the brush goes from -104 to 54 along its own axis, so both ends
        // stick out.
        Brush(canvas);
        const string Spiral =
            "M-28,-200 C-34,-226 -10,-242 10,-236 C26,-230 24,-212 10,-210 C0,-208 -4,-218 4,-222 M24,-192 Q40,-206 36,-226";
        canvas.Large(
            "M-38,-196 C-50,-226 -30,-252 2,-252 C34,-252 52,-226 38,-196 C20,-184 -20,-184 -38,-196 Z",
            Grey,
            light: 4,
            inside: () => canvas.Stroke(Spiral, Deep, 4)
        );
        const string Strands = "M40,-148 C34,-168 24,-184 12,-194 M70,-130 C66,-156 48,-176 28,-190";
        canvas.Large(
            Symmetric("M0,-200 C62,-200 108,-156 95,-86 C90,-96 88,-108 84,-120 C62,-146 32,-156 0,-156"),
            Grey,
            light: 4,
            inside: () =>
            {
                foreach (var strands in Both(Strands))
                    canvas.Stroke(strands, Deep, 4);
                // This strand lies on x 0, where its reflection would fall on itself, so it is
                // kept out of the mirrored pairs above.
                canvas.Stroke("M0,-156 V-192", Deep, 4);
            }
        );
        // The ribbon comes last, because it hides the seam between the knot's lower edge and the
        // top of the hair at -200.
        canvas.Part("M-34,-200 C-14,-190 14,-190 34,-200 L36,-188 C14,-178 -14,-178 -36,-188 Z", Red, 5);
    }

    static void Brush(Canvas canvas)
    {
        using var place = canvas.At(4, -214, turn: -24);
        canvas.Part(Box(-66, -5, 54, 5).Soft(4), Wood);
        canvas.Part("M-66,-6 L-76,-8 C-92,-8 -98,0 -104,6 C-94,8 -84,8 -76,7 L-66,6 Z", "#7A5CC0", 5);
        canvas.Flat(Box(-78, -8, -64, 7).Soft(2), Brass, 5);
    }

    [Worn(Id, "hair_side")]
    static void Sides(Canvas canvas)
    {
        Shape right = "M72,-126 C92,-118 104,-96 98,-66 C94,-44 98,-26 106,-14 C90,-14 80,-28 80,-52 C80,-76 86,-92 66,-112 Z";
        foreach (var side in Both(right))
            canvas.Part(side, Grey);
        foreach (var strand in Both("M90,-96 C94,-74 86,-50 90,-32"))
            canvas.Stroke(strand, Deep, 3.5);
    }
}
