/*
 * Draws three jackets, one static class for each, split into slots so that the body and the halves
 * of the arms can be drawn apart. `Front` paints the body through `canvas.Front` and adds the
 * closure and collar over it. `Sleeve` and `Cuff` use `canvas.Limb`, with 0, 0 at the joint where
 * that half begins. One method serves the left and the right arm. The sleeve's lower width equals
 * the cuff's upper width, 54 or 62, so that the cloth continues over the elbow; change these two
 * together.
 */
using static Character.Tailor;

namespace Character;

/// A jacket with a shining stripe around it, and a letter on its chest.
static class ExpressJacket
{
    const int Id = 2811001;
    const string Stripe = "#FFE0A0";

    [Worn(Id, "top")]
    static void Front(Canvas canvas)
    {
        canvas.Front(
            Blue,
            inside: () =>
            {
                // The stripe rises by 60 across the chest and is 36 high along its whole length.
                // Its bright upper edge is the same slope, 6 high. Both run out to 130 on each
                // side and are cut off by the jacket.
                canvas.Fill("M-130,-52 L130,-112 V-76 L-130,-16 Z", Amber);
                canvas.Fill("M-130,-52 L130,-112 V-106 L-130,-46 Z", Stripe, .8);
                canvas.Stroke("M-130,-52 L130,-112 M-130,-16 L130,-76", Ink, 3.5);
                canvas.Fill(Box(-90, 20, 90, 60), Dim(Blue));
            }
        );
        Zip(canvas);
        Letter(canvas);
        foreach (var collar in Both("M3,-150 L5,-160 C22,-166 44,-178 56,-192 C66,-186 70,-176 68,-166 C52,-150 26,-140 3,-138 Z"))
            canvas.Part(collar, Lit(Blue, .12));
    }

    /// <summary>
    /// Three lines on one path, from the widest to the thinnest: the dark cloth, the light teeth
    /// and the gap between them. In another order, the wide line would hide the others. The collar
    /// is painted after the zip and lies over its top.
    /// </summary>
    static void Zip(Canvas canvas)
    {
        canvas.Stroke("M0,-150 V38", Dim(Blue, .45), 9);
        canvas.Stroke("M0,-150 V38", Cream, 4);
        canvas.Stroke("M0,-150 V38", Ink, 1.6, .6);
        canvas.Flat("M-5,-132 H5 L6,-112 L0,-106 L-6,-112 Z", Brass, 3.5);
    }

    static void Letter(Canvas canvas)
    {
        // The flap and the seal are centred on x 54, the middle of 33 and 75. To move the letter,
        // shift the three shapes by the same amount.
        canvas.Part(Box(33, -64, 75, -34).Soft(4), Cream, 4.5, light: 0);
        canvas.Stroke("M36,-61 L54,-46 L72,-61", Ink, 3.5);
        canvas.Fill(Circle(54, -46, 4.5), Red);
    }

    [Worn(Id, "sleeve_l"), Worn(Id, "sleeve_r")]
    static void Sleeve(Canvas canvas) =>
        canvas.Limb(
            Blue,
            58,
            54,
            inside: () =>
            {
                // The stripe is wider than the sleeve, -50 to 50 against about 28 to each side,
                // because `Limb` cuts `inside` off at the edge of the cloth.
                canvas.Fill(Box(-50, 30, 50, 52), Amber);
                canvas.Fill(Box(-50, 30, 50, 34), Stripe, .8);
                canvas.Stroke("M-50,30 H50 M-50,52 H50", Ink, 3.5);
            }
        );

    [Worn(Id, "cuff_l"), Worn(Id, "cuff_r")]
    static void Cuff(Canvas canvas)
    {
        // The cloth is 64 long on a forearm of 84, which leaves the last 20 before the wrist free.
        // `hem` gives it a slightly curved end in place of a round joint.
        canvas.Limb(Blue, 54, 48, length: 64, hem: true);
        canvas.Part(Band(62, 48, 14), Dim(Blue, .3));
    }
}

/// A coat with golden shoulder pads, and a white scarf.
static class CaptainsCoat
{
    const int Id = 2811003;

    [Worn(Id, "top")]
    static void Front(Canvas canvas)
    {
        canvas.Front(Navy, waist: 84, hem: 92, end: 62, inside: () => canvas.Fill(Box(-100, 44, 100, 50), Brass));
        canvas.Stroke("M10,-96 C20,-60 18,20 16,66", Ink, 5);
        Shape right = "M2,-92 C12,-116 20,-140 26,-172 L50,-176 C66,-160 70,-140 66,-124 L50,-120 L54,-108 C38,-88 18,-84 2,-84 Z";
        foreach (var lapel in Both(right))
            canvas.Part(lapel, Red);
        // The coat closes off the middle, along the curve above. The two columns at -30 and 34 are
        // therefore centred on x 2, not on 0.
        foreach (var y in new[] { -66, -34, -2 })
        {
            canvas.Button(-30, y, 7.5);
            canvas.Button(34, y, 7.5);
        }
        // The scarf follows the lapels, so that it fills the opening between them and lies over
        // their inner edges.
        canvas.Part("M-30,-170 C-14,-158 14,-158 30,-170 L24,-140 C14,-132 12,-116 0,-108 C-12,-116 -14,-132 -24,-140 Z", Cream);
        canvas.Stroke("M-8,-146 Q0,-130 -2,-118 M9,-148 Q8,-136 4,-130", "#B9A6B8", 3.5);
    }

    [Worn(Id, "shoulders")]
    static void ShoulderPads(Canvas canvas)
    {
        foreach (var side in new[] { -1, 1 })
        {
            // `x` is set with `side`, and `mirrored` turns the shapes over at that place, so the
            // drawing below is written for one shoulder only.
            using var pad = canvas.At(97 * side, -138, mirrored: side < 0);
            Shape fringe = Box(0, 0, 11, 26).Soft(5);
            // Six tassels, each 11 wide, fill -33 to 33 without gaps. Their height is 5.5, 2.5,
            // -0.5, -0.5, 2.5, 5.5, so the outer ones hang 6 lower and follow the rounded pad. The
            // pad is painted next, over the tops of those in the middle.
            for (var i = 0; i < 6; i++)
                canvas.Flat(fringe.At(i * 11 - 33, Math.Abs(i - 2.5) * 3 - 2), i % 2 == 0 ? Brass : Amber, 3.5);
            canvas.Part("M-34,0 C-38,-16 -20,-26 4,-25 C26,-24 38,-12 36,2 C20,10 -20,10 -34,0 Z", Brass);
            canvas.Stroke("M-22,-4 Q2,-14 24,-3", "#C9782F", 3.5);
        }
    }

    [Worn(Id, "sleeve_l"), Worn(Id, "sleeve_r")]
    static void Sleeve(Canvas canvas) => canvas.Limb(Navy, 58, 54);

    [Worn(Id, "cuff_l"), Worn(Id, "cuff_r")]
    static void Cuff(Canvas canvas)
    {
        canvas.Limb(Navy, 54, 48, length: 64, hem: true);
        canvas.Part(Band(50, 50, 30), Lit(Navy, .1));
        canvas.Stroke("M-24,44 Q0,51 24,44 M-24,54 Q0,61 24,54", Brass, 4.5);
    }
}

/// A quilted jacket with a golden star.
static class BruiserBomber
{
    const int Id = 2811006;
    const string Knit = "#3B2F6B";
    const string Rib = "#241C46";
    const string Shine = "#FFB08A";

    [Worn(Id, "top")]
    static void Front(Canvas canvas)
    {
        // `sleeve` is 62, the same as the upper width that `Sleeve` gives to `Limb`. Keep the two
        // equal, so that the arm fits the shoulder.
        canvas.Front(
            Red,
            sleeve: 62,
            waist: 88,
            hem: 88,
            end: 22,
            inside: () =>
            {
                foreach (var y in new[] { -118, -78, -38, 2 })
                {
                    // The seam sags in each half and meets at `y` under the zip. For -118 it
                    // starts at -123 on both sides.
                    canvas.Stroke($"M-120,{y - 5} Q-50,{y + 12} 0,{y} Q50,{y + 12} 120,{y - 5}", Dim(Red, .6), 4);
                    canvas.Stroke($"M-76,{y + 12} Q-50,{y + 17} -26,{y + 14}", Shine, 5, .8);
                }
            }
        );
        canvas.Stroke("M0,-150 V26", Knit, 8);
        canvas.Stroke("M0,-150 V26", Brass, 4);
        Shape hem = "M-86,18 C-40,28 40,28 86,18 L82,42 C40,52 -40,52 -82,42 Z";
        // The knitted hem hides the end of the body at 22 and that of the zip at 26. Its ribs go
        // from 14 to 54, beyond both edges, and are cut off there.
        canvas.Part(hem, Knit, inside: () => Ribs(canvas, 14, 54, 1));
        Shape collar =
            "M-60,-186 C-40,-164 40,-164 60,-186 C72,-176 74,-160 66,-150 C40,-130 -40,-130 -66,-150 C-74,-160 -72,-176 -60,-186 Z";
        canvas.Part(collar, Knit, inside: () => Ribs(canvas, -200, -130, .8));
        canvas.Part(Star(50, -92, 19, 9).Soft(2), Brass, 4.5, light: 0);
    }

    /// Vertical lines, whose lower ends are closer together if `narrow` is below 1.
    static void Ribs(Canvas canvas, double top, double end, double narrow)
    {
        // Fourteen lines, from -80 to 89. With `narrow` at .8, as for the collar, the first one
        // ends at -64 and the last at 71.2; at 1 they stay upright.
        for (var x = -80; x < 90; x += 13)
            canvas.Stroke(Line((x, top), (x * narrow, end)), Rib, 4);
    }

    /// <summary>
    /// Shared by both halves of the arm. On the cuff, which is only 60 long, the seam at 80 falls
    /// outside the cloth, and `Limb` cuts it off; the longer sleeve shows all three.
    /// </summary>
    static void Quilting(Canvas canvas)
    {
        foreach (var y in new[] { 16, 48, 80 })
        {
            canvas.Stroke($"M-34,{y} Q0,{y + 9} 34,{y}", Dim(Red, .6), 4);
            canvas.Stroke($"M-22,{y + 8} Q-4,{y + 13} 8,{y + 14}", Shine, 4, .8);
        }
    }

    /// <summary>
    /// `bulge` is what the middle gains on each side: the curve's control point is at 31 + 2 * 4 =
    /// 39, which brings the edge to (31 + 2 * 39 + 31) / 4 = 35, or 4 more than at the joints.
    /// </summary>
    [Worn(Id, "sleeve_l"), Worn(Id, "sleeve_r")]
    static void Sleeve(Canvas canvas) => canvas.Limb(Red, 62, 62, bulge: 4, inside: () => Quilting(canvas));

    [Worn(Id, "cuff_l"), Worn(Id, "cuff_r")]
    static void Cuff(Canvas canvas)
    {
        canvas.Limb(Red, 62, 52, length: 60, hem: true, bulge: 4, inside: () => Quilting(canvas));
        canvas.Part(Band(58, 46, 20), Knit);
        canvas.Stroke("M-14,54 V68 M-4,54 V68 M6,54 V68 M16,54 V68", Rib, 3.5);
    }
}
