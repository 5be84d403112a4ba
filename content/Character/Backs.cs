/*
 * Draws a parcel, a clockwork key and a lantern on a pole for the back. A marked method paints one
 * picture, and two marks with the same number, as for the parcel and its straps, make two pictures
 * of one item in different slots. What is painted later lies over what came before, so the order
 * of calls is the order of depth. Stamp has no mark and paints into the parcel's picture.
 */
namespace Character;

/// What the figure carries on its back. It's drawn around a point between the shoulder blades, but its straps around the
/// chest's joint, 80 below.
static class Backs
{
    /// A parcel that is as wide as the figure. Leaves already grow out of it.
    [Worn(2815001, "back")]
    static void OverdueParcel(Canvas canvas)
    {
        // The leaves come first, so that the box covers what reaches into it. They stand where
        // (108, -108) cuts into the box's upper right corner.
        foreach (var (x, y, turn) in new[] { (112, -122, 30), (126, -112, 74) })
        {
            // Ends with each pass, so the next leaf is placed from the picture's origin and not
            // from this leaf.
            using var leaf = canvas.At(x, y, turn);
            canvas.Part("M0,2 C-16,-8 -18,-34 -2,-50 C16,-36 16,-10 0,2 Z", "#6CC04F");
            canvas.Stroke("M0,-2 L-1,-34", "#2F7D3F", 3.5);
        }
        canvas.Large(
            Corners((-134, -122, 8), (96, -132, 4), (108, -108, 3), (122, -112, 3), (138, -92, 5), (132, 74, 8), (-128, 80, 8)),
            Wood,
            shadow: 8.5,
            light: 5,
            inside: () =>
            {
                canvas.Fill("M90,-140 L112,-104 L140,-84 V-140 Z", Dim(Wood, .45));
                canvas.Outlined("M-134,-20 L136,-26 M-98,-130 L-94,84 M98,-130 L102,84", Cream, 5.5, 2.75);
            }
        );
        canvas.Stroke(Circle(118, 42, 15), Red, 4.5);
        canvas.Stroke("M108,38 L128,36 M108,46 L128,44", Red, 3.5);
        Stamp(canvas);
    }

    static void Stamp(Canvas canvas)
    {
        using var place = canvas.At(-116, -82, turn: 8);
        canvas.Part(Box(-14, -17, 14, 17).Soft(2), Cream, 5, light: 0);
        canvas.Fill("M-9,4 C-9,-10 9,-10 9,4 Z", Red);
        canvas.Stroke("M-9,9 H9", Blue, 3);
    }

    [Worn(2815001, "straps")]
    static void ParcelStraps(Canvas canvas)
    {
        // Add 80 to compare heights with the parcel: the strap's top at -168 is at -88 there,
        // below the parcel's upper edge.
        foreach (var strap in Both("M50,-164 C66,-140 70,-100 66,-44 L84,-46 C90,-100 86,-144 70,-168 Z"))
            canvas.Part(strap, Amber);
        foreach (var buckle in Both("M60,-94 L94,-96 L93,-78 L60,-76 Z"))
            canvas.Part(buckle, Brass, 5);
    }

    /// The key of a clockwork, as if the figure were a toy.
    [Worn(2815002, "back")]
    static void WindUpKey(Canvas canvas)
    {
        canvas.Large(Circle(56, -60, 60), Tin, light: 4);
        using var key = canvas.At(60, -54, turn: 38);
        canvas.Part(Box(-11, -150, 11, 0).Soft(4), Brass);
        Shape heart =
            "M0,-126 C-19,-143 -31,-157 -48,-174 C-73,-199 -57,-237 -27,-233 C-13,-231 -4,-223 0,-214 "
            + "C4,-223 13,-231 27,-233 C57,-237 73,-199 48,-174 C31,-157 19,-143 0,-126 Z";
        // The hole's lowest point, -157, is above the shaft's end at -150, so the shaft doesn't
        // show through the heart.
        Shape hole =
            "M0,-157 C-15,-172 -38,-185 -34,-204 C-27,-216 -8,-210 0,-195 C8,-210 27,-216 34,-204 C38,-185 15,-172 0,-157 Z";
        canvas.Fill(heart.Except(hole), Across("#FFE08A", Brass, "#D98B3A"));
        canvas.Stroke(heart, Ink, 7);
        canvas.Stroke(hole, Ink, 6);
        canvas.Stroke("M-48,-206 C-48,-216 -40,-223 -29,-223", "#FFF7DC", 5, .9);
        canvas.Part(Box(-20, -118, 20, -102).Soft(5), "#D98B3A");
    }

    /// A paper lantern with a fox's face, on a bamboo pole.
    [Worn(2815003, "back")]
    static void LanternPole(Canvas canvas)
    {
        canvas.Outlined("M-128,84 L132,-206", "#A5B24C", 10, 4.5);
        canvas.Stroke("M-130,80 L128,-208", "#E9F0A8", 3, .8);
        // The marks lie on the pole's line, which rises 290 over a width of 260: x = -102 is 26
        // from the lower end, so y is 84 - 29 = 55. They must be worked out again if the pole
        // moves.
        foreach (var (x, y) in new[] { (-102, 55), (-50, -3), (15, -76), (80, -148) })
            canvas.Stroke(Line((x - 6, y - 6), (x + 6, y + 6)), Ink, 4.5);
        canvas.Stroke("M128,-204 Q156,-206 158,-178", Ink, 5);
        // From here on, 0, 0 is the lantern's middle. The hook's end at (158, -178) becomes (0,
        // -60), where the upper cap covers it.
        using var lantern = canvas.At(158, -118);
        canvas.Halo(0, 0, 92, "#FF9A5A", .5);
        canvas.Part(Box(-20, -64, 20, -51).Soft(4), "#3A3357", 5);
        canvas.Part(Box(-20, 48, 20, 61).Soft(4), "#3A3357", 5);
        canvas.Large("M-24,-50 H24 C54,-32 54,30 24,48 H-24 C-54,30 -54,-32 -24,-50 Z", Red, light: 4.5, inside: () =>
        {
            canvas.Halo(0, 0, 46, "#FFE08A", .9);
            canvas.Stroke("M-52,-28 H52 M-54,24 H54", "#A83A3A", 3);
        });
        canvas.Flat("M-26,-18 L-16,-4 C-6,-8 6,-8 16,-4 L26,-18 C32,6 18,22 0,26 C-18,22 -32,6 -26,-18 Z", Cream, 4.5);
        canvas.Stroke("M-16,6 Q-11,2 -6,6 M6,6 Q11,2 16,6", Ink, 3.5);
        canvas.Fill(Circle(0, 18, 3.4), Ink);
        canvas.Stroke("M0,62 V78", Ink, 4);
        canvas.Part("M-7,76 H7 L10,108 H-10 Z", Brass, 4.5);
        canvas.Stroke("M-3,84 L-4,104 M3,84 L4,104", "#A8622A", 2.5);
    }
}
