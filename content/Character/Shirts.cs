/*
 * Draws the tops, sleeves, cuffs and mittens of five outfits on a Canvas. Each class is one
 * outfit, whose Worn attributes tie a drawing method to the id and to the slots it fills, and one
 * method mostly serves the left and the right slot. Later calls paint over earlier ones, so their
 * order decides what lies on top and which rough ends are hidden. Patterns are drawn wider than
 * the cloth and passed as `inside`, which cuts them to its outline.
 */
using static Character.Tailor;

namespace Character;

/// A white shirt with the sun on it.
static class SunsetTee
{
    /// <summary>
    /// This has to be a constant, because attributes accept nothing else and the Worn attributes of
    /// the class use it.
    /// </summary>
    const int Id = 2811005;
    const string Sun = "#FFB13D";

    [Worn(Id, "top")]
    static void Front(Canvas canvas)
    {
        canvas.Front(Cream, inside: () => Sunset(canvas));
        canvas.Collar(Violet);
    }

    static void Sunset(Canvas canvas)
    {
        // The box ends at -46, the height of the circles' centre, so only the upper half of the
        // sun remains, with its top at -46 - 42 = -88.
        var sky = Box(-60, -110, 60, -46);
        canvas.Fill(Circle(0, -46, 42), Sun, inside: sky);
        canvas.Fill(Circle(0, -46, 30), "#FFD054", inside: sky);
        // The rays aren't cut by the sky: the middle one reaches up to -116, above the box.
        canvas.Stroke("M-46,-92 L-57,-102 M0,-102 V-116 M46,-92 L57,-102", Sun, 5);
        // The three bars lie 12 apart, and each is 6 narrower on both sides than the one above,
        // like a reflection that tapers off.
        canvas.Fill(Box(-46, -38, 46, -31).Soft(3), Amber);
        canvas.Fill(Box(-40, -26, 40, -19).Soft(3), "#F0707A");
        canvas.Fill(Box(-34, -14, 34, -7).Soft(3), "#7A5CC0");
    }

    [Worn(Id, "sleeve_l"), Worn(Id, "sleeve_r")]
    static void Sleeve(Canvas canvas)
    {
        canvas.Limb(Cream, 58, 62, length: 54, hem: true);
        // The band repeats the length 54 and the end width 62 of the limb. If one changes, the
        // other has to follow, or the trim no longer fits the sleeve. The next two outfits do the
        // same.
        canvas.Part(Band(54, 62), Violet);
    }
}

/// A vest with three pockets over a shirt.
static class StreetVest
{
    const int Id = 2811007;

    [Worn(Id, "top")]
    static void Front(Canvas canvas)
    {
        canvas.Front(Tin);
        canvas.Collar(Lit(Tin, .2));
        // The path describes only one half, from the middle of the neck to the middle of the hem,
        // and Symmetric adds the other.
        canvas.Large(
            Symmetric("M0,-139 C20,-139 39,-150 44,-172 L74,-164 C80,-110 82,-40 86,26 C50,38 25,38 0,38"),
            Violet,
            shadow: (10.5, 0),
            inside: () =>
            {
                // The lines run from -90 to 90, past the edges of the vest, and are cut to it. The
                // lighter stroke starts 10 lower, so it lies beneath the dark one.
                foreach (var y in new[] { -110, -78 })
                {
                    canvas.Stroke($"M-90,{y} Q0,{y + 14} 90,{y}", Dim(Violet, .6), 4);
                    canvas.Stroke($"M-70,{y + 10} Q-50,{y + 14} -30,{y + 17}", Lavender, 4.5, .7);
                }
            }
        );
        canvas.Stroke("M0,-136 V36", Ink, 4);
        canvas.Buckle(-58, -134, 24, 15);
        canvas.Buckle(58, -134, 24, 15);
        canvas.Fill(Star(-40, -92, 13, 6), Brass);
        // The pockets are 44 apart and their flaps 41 wide, which leaves gaps of 3. They come
        // after the line down the front, so the middle one covers a part of it.
        foreach (var x in new[] { -62, -18, 26 })
            Pocket(canvas, x);
    }

    static void Pocket(Canvas canvas, double x)
    {
        // The moved origin lasts until the method returns, so the next pocket starts from the
        // canvas's own origin again.
        using var place = canvas.At(x, 0);
        canvas.Part("M0,-44 H37 L36,2 Q18,10 1,2 Z", Lit(Violet, .1), 5);
        // The flap begins above the pocket and is drawn later, so it hides the pocket's upper
        // edge.
        canvas.Part("M-2,-48 H39 V-30 Q18,-24 -2,-30 Z", Lit(Violet, .2), 4.5);
        canvas.Fill(Circle(18, -30, 4), Amber);
    }

    [Worn(Id, "sleeve_l"), Worn(Id, "sleeve_r")]
    static void Sleeve(Canvas canvas)
    {
        canvas.Limb(Tin, 58, 60, length: 56, hem: true);
        canvas.Part(Band(56, 60), Lit(Tin, .15));
    }
}

/// Dungarees over a striped shirt, with a spanner in the pocket and the print of a dirty hand.
static class GreaseDungarees
{
    const int Id = 2811002;
    const string Seam = "#FFD98A";

    [Worn(Id, "top")]
    static void Front(Canvas canvas)
    {
        canvas.Front(Cream, inside: () => Stripes(canvas, -112, 120, 15));
        foreach (var collar in Both("M2,-146 L6,-160 C24,-164 40,-172 50,-180 L60,-158 C46,-142 22,-136 2,-146 Z"))
            canvas.Part(collar, Cream, 5);
        // The straps come before the bib, which starts at -92 and thus hides their ends at -78.
        // The buckles go over the joints last.
        foreach (var strap in Both("M34,-78 H50 L74,-156 L56,-162 Z"))
            canvas.Part(strap, Teal);
        canvas.Large(
            "M-54,-92 H54 C58,-92 60,-90 60,-86 L62,-40 L88,-16 L86,38 H-86 L-88,-16 L-62,-40 L-60,-86 C-60,-90 -58,-92 -54,-92 Z",
            Teal,
            inside: () =>
            {
                canvas.Stroke("M-50,-82 H50", Seam, 3.5);
                canvas.Fill(Box(-90, 10, 90, 22), Shade, .3);
                HandPrint(canvas);
            }
        );
        // The spanner has to be drawn between the bib and the pocket: so its head sticks out, and
        // the pocket hides the end of the handle.
        Spanner(canvas);
        canvas.Part("M-30,-56 H34 L32,-22 C20,-14 -16,-14 -28,-22 Z", Lit(Teal, .06), 5, light: 0);
        canvas.Stroke("M-25,-49 H29", Seam, 3);
        canvas.Buckle(-44, -84, 20, 16);
        canvas.Buckle(44, -84, 20, 16);
    }

    /// <summary>
    /// The stripes stop before `to`. On a sleeve, from -26 to 34 in steps of 13, they stand at -26,
    /// -13, 0, 13 and 26.
    /// </summary>
    static void Stripes(Canvas canvas, int from, int to, int apart)
    {
        for (var x = from; x < to; x += apart)
            canvas.Stroke(Line((x, -190), (x, 90)), "#8A78C8", 4.5, .85);
    }

    static void HandPrint(Canvas canvas)
    {
        using var place = canvas.At(-44, -8, turn: -14, scale: 1.15);
        canvas.Fill(
            "M-8,6 C-14,0 -16,-8 -12,-8 C-9,-8 -8,-4 -6,-3 L-8,-16 C-8,-20 -3,-20 -3,-16 L-1,-6 L0,-19 C0,-23 5,-23 5,-19 V-6 "
                + "L9,-17 C10,-21 15,-20 14,-16 L11,-4 L16,-10 C19,-13 22,-10 20,-7 L13,6 C9,13 -2,13 -8,6 Z",
            "#1D4D57",
            .75
        );
    }

    static void Spanner(Canvas canvas)
    {
        using var place = canvas.At(10, -18, turn: 12);
        canvas.Part("M-4,-42 C-15,-46 -15,-63 -6,-68 V-57 L2,-53 L10,-57 V-68 C19,-63 19,-46 8,-42 V0 H-4 Z", Silver, 4.5);
    }

    [Worn(Id, "sleeve_l"), Worn(Id, "sleeve_r")]
    static void Sleeve(Canvas canvas)
    {
        canvas.Limb(Cream, 58, 58, length: 62, hem: true, inside: () => Stripes(canvas, -26, 34, 13));
        canvas.Part(Band(62, 58), Lit(Cream, .3));
    }
}

/// A knitted sweater with a whale.
static class GrannysWhale
{
    const int Id = 2811008;
    const string Groove = "#D9B9A0";

    [Worn(Id, "top")]
    static void Front(Canvas canvas)
    {
        canvas.Front(Grape, sleeve: 60, waist: 86, hem: 88, end: 26, inside: () =>
        {
            foreach (var y in new[] { -146, -130, 8 })
                Stitches(canvas, y, 112, 14);
            canvas.Fill(Box(-130, -112, 130, -22), Cream);
            canvas.Stroke("M-130,-112 H130 M-130,-22 H130", Ink, 4);
            canvas.Stroke(Zigzag(-120, -98, 15), Red, 4);
        });
        // The whale and the ribs are drawn after the sweater and not inside it, so the collar and
        // the hem can cover its edges.
        Whale(canvas);
        Rib(canvas, "M-89,18 C-40,28 40,28 89,18 L86,42 C40,52 -40,52 -86,42 Z", 1);
        Shape collar =
            "M-54,-182 C-34,-160 34,-160 54,-182 C66,-172 68,-160 60,-150 C36,-130 -36,-130 -60,-150 C-68,-160 -66,-172 -54,-182 Z";
        Rib(canvas, collar, .86);
    }

    /// A row of knitted stitches, each like a V.
    static void Stitches(Canvas canvas, double y, int width, int apart)
    {
        // `width` is half the width of the row, which starts at 2 - width. With 35 and 13 the
        // stitches are at -33, -20, -7, 6, 19 and 32.
        for (var x = 2 - width; x < width; x += apart)
            canvas.Stroke(Line((x - 5, y), (x, y + 6), (x + 5, y)), Dim(Grape, .5), 3, .8);
    }

    /// <summary>
    /// Makes two corners for each tooth and one more to end on the upper line. With 15 teeth from
    /// -120 that is 31 corners, and the last is at -120 + 8 * 30 = 120.
    /// </summary>
    static Shape Zigzag(double x, double y, int count) =>
        Line([.. Enumerable.Range(0, 2 * count + 1).Select(i => new Corner(x + 8 * i, y + i % 2 * 9))]);

    static void Whale(Canvas canvas)
    {
        canvas.Part(
            "M-44,-62 C-40,-84 -2,-86 14,-68 C24,-58 32,-58 38,-64 C32,-72 32,-80 36,-82 C42,-80 46,-76 48,-72 C52,-76 58,-78 63,-76 "
                + "C64,-70 60,-64 54,-62 C50,-46 34,-34 10,-32 C-20,-30 -46,-38 -44,-62 Z",
            Blue,
            5,
            inside: () =>
            {
                canvas.Fill("M-50,-50 C-30,-42 0,-40 24,-48 L20,-22 H-50 Z", "#CFE8FF");
                canvas.Stroke("M-26,-46 L-24,-36 M-16,-45 L-14,-35 M-6,-44 L-4,-34 M4,-45 L6,-35", Blue, 3);
            }
        );
        canvas.Fill(Circle(-28, -61, 4), Ink);
        canvas.Fill(Circle(-29, -63, 1.4), White);
    }

    /// A white end of the wool: the collar, the hem or a mitten. If `narrow` is below 1, its grooves lean inwards.
    static void Rib(Canvas canvas, Shape shape, double narrow) => canvas.Part(shape, Cream, inside: () =>
        {
            // The grooves take their height from the shape, but always stand at -80 to 85 at the
            // bottom, so shapes have to be centred around 0. With `narrow` at .86, the groove at
            // -80 ends at -68.8 at the top.
            var (top, end) = (shape.Bounds.Top, shape.Bounds.Bottom);
            for (var x = -80; x < 90; x += 15)
                canvas.Stroke(Line((x, end), (x * narrow, top)), Groove, 4);
        });

    [Worn(Id, "glove_l"), Worn(Id, "glove_r")]
    static void Mitten(Canvas canvas) => Rib(canvas, "M-27,-28 C-10,-34 10,-34 27,-28 L32,4 C14,14 -14,14 -32,4 Z", .9);

    [Worn(Id, "sleeve_l"), Worn(Id, "sleeve_r")]
    static void Sleeve(Canvas canvas) => canvas.Limb(Grape, 60, 58, bulge: 2, inside: () => Knitting(canvas));

    [Worn(Id, "cuff_l"), Worn(Id, "cuff_r")]
    static void Cuff(Canvas canvas) =>
        canvas.Limb(Grape, 58, 54, length: 72, hem: true, bulge: 2, inside: () => Knitting(canvas));

    static void Knitting(Canvas canvas)
    {
        // The rows go down to 91, whatever the length of the limb. On the cuff, which is 72 long,
        // the last two are cut off.
        for (var y = 6; y < 100; y += 17)
            Stitches(canvas, y, 35, 13);
    }
}

/// A wide festival robe with waves along its hem, a sash, and a small fox.
static class LanternRobe
{
    const int Id = 2811004;
    const string Plum = "#6A2F6E";

    [Worn(Id, "top")]
    static void Front(Canvas canvas)
    {
        // The white edge of the waves spans y + 2 to y + 14, so a y of 52 makes it end at 66, the
        // same as `end`.
        canvas.Front(Fox, waist: 84, hem: 100, end: 66, inside: () => Waves(canvas, 52, -120));
        canvas.Fill("M-26,-176 H26 L12,-60 L4,70 H-4 L-12,-60 Z", "#3B3474");
        canvas.Part("M-20,-178 H-42 C-40,-130 -30,-90 -6,-58 L-8,72 H8 V-70 C-8,-100 -18,-140 -20,-178 Z", Cream);
        // This side of the collar is drawn second and so crosses over the other. The sash then
        // covers both.
        canvas.Part("M20,-178 H42 C40,-130 24,-80 -10,-44 L-26,-52 C4,-86 18,-130 20,-178 Z", Cream);
        Sash(canvas);
        canvas.Fill("M44,-104 L52,-95 H64 L72,-104 L73,-84 C70,-72 46,-72 43,-84 Z", Cream);
        canvas.Stroke("M50,-86 Q53,-90 56,-86 M61,-86 Q64,-90 67,-86", Ink, 2.5);
    }

    static void Sash(Canvas canvas)
    {
        canvas.Part("M-88,-22 C-40,-12 40,-12 88,-22 L90,12 C40,24 -40,24 -90,12 Z", Plum, shadow: 4);
        canvas.Stroke("M-84,-4 C-40,6 40,6 84,-4", "#A45A9A", 3.5);
        // The hanging end comes before the knot, which reaches down to 16 and hides its upper edge
        // at 10.
        canvas.Part("M28,10 L44,8 L50,58 L38,66 L30,56 Z", Plum, 5);
        canvas.Part("M22,-20 L48,-22 C54,-8 54,6 48,16 H22 C16,6 16,-8 22,-20 Z", Lit(Plum, .12), 5);
    }

    /// A row of small waves over a white edge.
    static void Waves(Canvas canvas, double y, int from)
    {
        Shape wave = "M0,0 C3,-15 17,-15 17,-4 C16,2 9,1 10,-4";
        // `from` shifts only the waves, 23 apart. The white edge is always drawn from -120 to 120,
        // so the caller has to cut it to the cloth.
        for (var x = from; x < 120; x += 23)
            canvas.Stroke(wave.At(x, y), Cream, 4);
        canvas.Fill(Box(-120, y + 2, 120, y + 14), Cream);
    }

    [Worn(Id, "sleeve_l"), Worn(Id, "sleeve_r")]
    static void Sleeve(Canvas canvas) => canvas.Limb(Fox, 58, 54);

    /// The lower half of a sleeve. It's so wide that it isn't drawn like others.
    [Worn(Id, "cuff_l"), Worn(Id, "cuff_r")]
    static void Cuff(Canvas canvas)
    {
        // The outline is left open at the top. The filled shape closes it with a curve that bulges
        // above 0 and overlaps the upper sleeve, but the ink follows only the open part, so no
        // line crosses the arm.
        const string Outline = "M27,0 C32,24 40,46 44,66 C24,78 -24,78 -44,66 C-40,46 -32,24 -27,0";
        Shape cuff = $"{Outline} C-27,-36 27,-36 27,0 Z";
        canvas.Fill(cuff, Soft(Fox, .1, .1));
        // The waves and shades are cut to the cuff only within this block. The ink comes after it,
        // or the outer half of the line would be cut off too.
        using (canvas.Inside(cuff))
        {
            Waves(canvas, 60, -60);
            canvas.Fill("M12,-40 C14,0 22,40 26,80 H60 L40,-40 Z", Shade, .34);
            canvas.Stroke("M-19,0 Q-23,26 -33,56", Light, 5, .45);
        }
        canvas.Stroke(Outline, Ink, 7);
    }
}
