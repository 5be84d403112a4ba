/*
 * Draws four masks, one `Worn` method for each, with helpers for the beard's outline, its curls
 * and the bells. `Covers` names the slots that a mask takes the place of, from the nose alone to
 * the whole set of eyes, brows and marks; the beard names none. The methods keep no state and
 * paint from back to front: ribbons and straps first, then the face piece that hides their ends,
 * then mouths, whiskers and other details on top.
 */
namespace Character;

/// Masks are drawn around the neck, like hats.
static class Masks
{
    /// A spotted scarf with painted teeth.
    [Worn(2810001, "mask", Covers = ["nose"])]
    static void GrinBandana(Canvas canvas)
    {
        const string Cotton = "#4A4192";
        Shape ends = "M84,-56 C104,-66 124,-58 126,-42 C112,-36 98,-38 88,-44 C104,-34 112,-20 108,-8 C94,-12 84,-26 80,-42 Z";
        // The loose ends go behind the scarf, and the knot at (86, -46) is painted after both, to
        // hide the place where they meet.
        canvas.Part(ends, Lit(Cotton, .1));
        canvas.Large(
            "M-89,-66 C-40,-46 40,-46 89,-66 C92,-26 54,16 0,18 C-54,16 -92,-26 -89,-66 Z",
            Cotton,
            shadow: (10.5, 4.5),
            inside: () =>
            {
                (int X, int Y)[] spots = [(-66, -40), (-50, -8), (-22, 6), (20, 8), (52, -8), (68, -38), (0, -50), (-36, -48), (38, -48)];
                foreach (var (x, y) in spots)
                    canvas.Fill(Circle(x, y, 4.5), Lavender, .75);
            }
        );
        canvas.Part(Circle(86, -46, 10), Cotton);
        canvas.Flat("M-50,-36 C-24,-18 26,-18 52,-38 C46,-4 -42,-2 -50,-36 Z", Expressions.Teeth, 5);
        canvas.Stroke("M-34,-27 L-27,-12 M-13,-22 L-9,-6 M9,-22 L6,-5 M31,-27 L25,-11", Ink, 4);
        // Two short strokes in the colour of the teeth lengthen the grin: they begin at x -56 and
        // 58, outside the mouth's corners at -50 and 52.
        canvas.Stroke("M-56,-40 L-49,-35 M58,-42 L51,-37", Expressions.Teeth, 5);
    }

    /// A gas mask with a filter on each side.
    [Worn(2810002, "mask", Covers = ["nose"])]
    static void FilterMuzzle(Canvas canvas)
    {
        // The straps end at x 46 and 50, inside the muzzle, which reaches 62 to each side. It is
        // painted next and covers these ends.
        canvas.Outlined("M-90,-78 L-46,-44 M90,-78 L46,-44 M-84,-10 L-50,-22 M84,-10 L50,-22", Amber, 7.5, 3.75);
        canvas.Large(Symmetric("M0,-74 C14,-70 20,-56 34,-48 C52,-44 62,-34 62,-20 C58,6 34,20 0,20"), "#1F7D80", light: 4);
        canvas.Part(Circle(0, -32, 11), Mint, 4.5);
        canvas.Stroke("M-5,-35 H5 M-5,-29 H5", Ink, 3);
        // The filters are moved and not mirrored, so their slanted slots point the same way on
        // both sides. With a radius of 28 around x 46, they extend to 74, past the muzzle's edge.
        foreach (var x in new[] { -46, 46 })
        {
            using var filter = canvas.At(x, -8);
            canvas.Part(Circle(0, 0, 28), Brass);
            canvas.Part(Circle(0, 0, 18), "#4A4180", 5, light: 0);
            canvas.Stroke("M-10,-6 L8,-9 M-12,1 L12,-2 M-8,9 L10,6", Lavender, 4);
        }
    }

    /// A false beard with a fish in it.
    [Worn(2810003, "mask")]
    static void SeaBeard(Canvas canvas)
    {
        // The ribbons run from the ears down to (76, -52) and its reflection. The beard begins at
        // (80, -64), so it covers their lower ends.
        foreach (var ribbon in Both("M90,-84 C88,-70 84,-60 76,-52"))
            canvas.Stroke(ribbon, "#A9A6E6", 5);
        canvas.Large(Tufts(), Cream, shadow: (6.5, 5.5), light: 4, inside: () => Curls(canvas));
        canvas.Flat("M-14,-20 C-8,-8 8,-8 14,-20 L10,-10 C4,-4 -4,-4 -10,-10 Z", Expressions.Gums, 5);
        // Each half has its straight edge on x 0, from -46 to -28, so the two join in the middle.
        // Keep the first and the last point on that line.
        foreach (var moustache in Both("M0,-46 C16,-58 44,-52 58,-30 C64,-18 78,-18 84,-26 C82,-6 60,0 42,-10 C26,-18 12,-22 0,-28 Z"))
            canvas.Part(moustache, Lit(Cream, .3), shadow: 2.5);
        canvas.Part("M30,14 C40,4 56,6 62,16 L74,8 L72,28 L62,20 C54,30 38,28 30,14 Z", Red, 4.5, light: 0);
        canvas.Fill(Circle(40, 13, 2.4), Ink);
    }

    /// The beard's outline. The points with a radius of 0 are between two tufts.
    static Shape Tufts() =>
        Smooth(
            (-80, -64, 0), (-98, -48), (-86, -34, 0), (-104, -16), (-84, -4, 0), (-92, 18), (-64, 20, 0), (-62, 42),
            (-34, 36, 0), (-20, 58), (0, 42, 0), (20, 58), (34, 36, 0),
            (62, 42), (64, 20, 0), (92, 18), (84, -4, 0), (104, -16), (86, -34, 0), (98, -48), (80, -64, 0),
            (56, -46), (0, -50), (-56, -46)
        );

    static void Curls(Canvas canvas)
    {
        // The curl begins at 0, 0 and reaches 18 to the right, so the places in the loop are left
        // ends. They are passed as `inside` of the beard, which cuts off what goes beyond its
        // tufts.
        Shape curl = "M0,0 C2,-12 18,-12 18,0 C18,8 8,8 8,1";
        foreach (var (x, y) in new[] { (-78, -20), (-54, 14), (-20, 30), (20, 26), (52, 4), (70, -28) })
            canvas.Stroke(curl.At(x, y), "#C3A9B4", 4);
    }

    /// A fox's face with eyes of its own.
    [Worn(2810004, "mask", Covers = ["nose", "eyes", "marks", "brow_l", "brow_r"])]
    static void FestivalMask(Canvas canvas)
    {
        // The bells come first, because the mask has to cover the tops of their ribbons. A ribbon
        // starts at 100 - 16 = 84 and -22 - 74 = -96, just inside the mask's edge, which is 88
        // wide there.
        foreach (var x in new[] { -100, 100 })
            Bell(canvas, x);
        canvas.Large(
            Symmetric("M0,-152 C52,-152 86,-128 88,-92 C88,-54 54,-20 30,4 C18,20 10,28 0,28"),
            Cream,
            shadow: (7.5, 4.5),
            light: 4,
            inside: () =>
            {
                // The coloured areas go beyond the mask on purpose: the brow starts at -156, above
                // the top at -152, and the cheeks reach x 100. The outline trims them, so no pale
                // rim is left.
                const string Brow = "M0,-156 C10,-152 12,-136 10,-122 C24,-132 34,-142 40,-156 L64,-150 C52,-120 24,-100 16,-64 C14,-40 10,-28 0,-24";
                canvas.Fill(Symmetric(Brow), Fox);
                foreach (var cheek in Both("M92,-116 C74,-100 66,-80 70,-58 L100,-60 Z"))
                    canvas.Fill(cheek, Fox);
                // The pale wedge has to follow the brow, which would otherwise cover it.
                canvas.Fill("M-5,-152 H5 L0,-112 Z", Cream);
            }
        );
        foreach (var eye in Both("M24,-74 Q46,-98 68,-78 L76,-84"))
            canvas.Stroke(eye, Ink, 7);
        foreach (var whiskers in Both("M40,-44 L64,-50 M38,-34 L58,-36 M32,-24 L48,-23"))
            canvas.Stroke(whiskers, Red, 4.5);
        canvas.Fill("M-16,-6 C-11,-18 11,-18 16,-6 C13,10 -13,10 -16,-6 Z", Ink);
        canvas.Fill(Circle(-5, -8, 3.4), White, .85);
        canvas.Stroke("M0,4 V10 M-12,8 Q-4,16 0,10 Q4,16 12,8", Ink, 4);
    }

    /// A bell that hangs from the ear on a red ribbon.
    static void Bell(Canvas canvas, double x)
    {
        // At a negative `x` the bell is mirrored, so that its ribbon leans towards the head on
        // both sides: from -100 it starts at -84.
        using var place = canvas.At(x, -22, mirrored: x < 0);
        canvas.Outlined("M-16,-74 C0,-68 2,-38 0,-8", Red, 5, 2.5);
        canvas.Part(Circle(0, 0, 13), Brass);
        canvas.Stroke("M-7,2 H7 M0,2 V9", Ink, 3.5);
    }
}
