/*
 * Draws five hats, one `Worn` method for each, with `Lamp` and `Rope` as helpers for the details
 * of two of them. A method paints straight onto the canvas it gets and keeps no state. It works
 * from back to front: first what the hat partly hides, such as ears or handles, then the body, and
 * then a peak, band or rim over the body's lower edge. Seams and ribs are often drawn longer than
 * needed and cut off by the shape that takes them as `inside`.
 */
using static Character.Tailor;

namespace Character;

/// Everything for the head is drawn around the neck: the skull reaches up to -168 and 88 to each side, and the eyes are at
/// -78.
static class Hats
{
    /// A cap with a winged letter.
    [Worn(2809001, "hat")]
    static void ExpressCap(Canvas canvas)
    {
        Shape seams = "M0,-212 C-10,-184 -12,-156 -10,-128 M-4,-210 C-50,-196 -70,-164 -76,-124 M4,-210 C50,-196 66,-164 70,-126";
        canvas.Large(
            "M-98,-116 C-112,-176 -70,-212 0,-212 C74,-212 112,-172 98,-116 C60,-134 -60,-134 -98,-116 Z",
            Blue,
            shadow: (10.5, 4.5),
            light: 5,
            inside: () => canvas.Stroke(seams, Dim(Blue, .5), 4)
        );
        canvas.Flat(Circle(0, -214, 10), Amber, 5);
        Shape peak =
            "M-86,-126 C-50,-146 50,-146 86,-126 C102,-114 106,-100 97,-96 C60,-117 -60,-117 -97,-96 C-106,-100 -102,-114 -86,-126 Z";
        // The peak hides the cap's lower edge. In the middle that edge is at about -130, and the
        // peak covers about -141 to -112.
        canvas.Large(peak, Amber);
        canvas.Part(
            "M20,-156 C34,-168 58,-190 80,-194 C80,-186 76,-180 72,-176 C76,-176 78,-174 78,-170 C74,-166 70,-164 66,-163 "
                + "C68,-162 70,-160 68,-156 C52,-146 32,-146 20,-150 Z",
            Cream,
            5,
            light: 0
        );
        canvas.Stroke("M42,-166 L66,-178 M44,-158 L62,-164", Ink, 3);
        // The wing begins at x 20, just where this disc with a radius of 20 ends, so the two
        // touch. Moving or resizing one means adjusting the other.
        canvas.Part(Circle(0, -162, 20), Brass);
        canvas.Stroke("M-9,-168 H9 V-155 H-9 Z M-9,-167 L0,-160 L9,-167", "#A8622A", 3);
    }

    [Worn(2809002, "hat")]
    static void NightLampBeanie(Canvas canvas)
    {
        canvas.Large(
            "M-92,-124 C-106,-180 -62,-222 0,-222 C62,-222 106,-180 92,-124 C50,-134 -50,-134 -92,-124 Z",
            Teal,
            shadow: (10.5, 4.5),
            light: 5,
            inside: () =>
            {
                // Nine ribs, from -84 to 84, which draw together towards the top. The outermost
                // goes from x 84 at the bottom to 84 * .2 = 16.8 at the top, so the ribs' upper
                // ends stay behind the bobble with a radius of 17 that is painted later.
                for (var x = -84; x < 90; x += 21)
                    canvas.Stroke($"M{x},-126 C{x * 1.06},-170 {x * .7},-206 {x * .2},-226", Dim(Teal, .45), 4.5);
            }
        );
        canvas.Large(
            "M-98,-150 C-50,-166 50,-166 98,-150 C108,-138 108,-118 98,-108 C50,-124 -50,-124 -98,-108 C-108,-118 -108,-138 -98,-150 Z",
            Lit(Teal, .12),
            light: 4,
            inside: () =>
            {
                // The lines run from -170 to -104, past both edges of the curved brim, so a single
                // length fits all of them.
                for (var x = -88; x < 96; x += 16)
                    canvas.Stroke(Line((x, -170), (x, -104)), Dim(Teal, .4), 4.5);
            }
        );
        canvas.Outlined("M-103,-136 C-50,-152 50,-152 103,-136", "#3A3357", 7, 4);
        canvas.Part(Circle(0, -224, 17), Cream);
        // The lamp is last because the strap above passes behind it: the strap's middle is at
        // about -148, the lamp's centre at -150.
        Lamp(canvas);
    }

    /// <summary>
    /// Painted from the widest circle to the smallest around (0, -150), since a wider one would
    /// cover those before it. The two dots at the end are joined into one shape and sit on the edge
    /// of the brass disc, about 27 and 26 from the centre.
    /// </summary>
    static void Lamp(Canvas canvas)
    {
        canvas.Halo(0, -150, 56, "#FFE9A0", .55);
        canvas.Part(Circle(0, -150, 27), Brass);
        canvas.Flat(Circle(0, -150, 17), "#FFF7D8", 4.5);
        canvas.Fill(Circle(-5, -155, 5), White);
        canvas.Fill(Circle(-17, -171, 2.4) + Circle(19, -168, 2.4), "#A8622A");
    }

    /// A white cap with a golden anchor.
    [Worn(2809003, "hat")]
    static void CaptainsCap(Canvas canvas)
    {
        Shape creases = "M-84,-150 Q-104,-168 -96,-190 M84,-150 Q104,-168 98,-188 M-20,-158 Q-30,-190 -14,-214";
        canvas.Large(
            "M-90,-140 C-136,-150 -136,-190 -92,-204 C-40,-226 46,-224 96,-202 C136,-186 134,-150 90,-140 C50,-152 -50,-152 -90,-140 Z",
            Cream,
            shadow: (10.5, 5.5),
            light: 5,
            inside: () => canvas.Stroke(creases, "#CDB6B4", 4)
        );
        // The band covers the crown's lower edge, which is at about -149 in the middle, while the
        // band goes from about -161 to -126.
        canvas.Large("M-94,-148 C-50,-166 50,-166 94,-148 L96,-114 C50,-130 -50,-130 -96,-114 Z", Navy, shadow: (6.5, 2.5));
        Rope(canvas);
        Shape peak =
            "M-84,-116 C-50,-132 50,-132 84,-116 C94,-104 88,-94 74,-94 C40,-110 -40,-110 -74,-94 C-88,-94 -94,-104 -84,-116 Z";
        canvas.Part(peak, "#241C46", light: 0);
        canvas.Stroke("M-66,-110 C-40,-120 0,-122 18,-121", "#A9A6E6", 5, .85);
        canvas.Outlined("M0,-176 V-140 M-10,-166 H10 M-18,-152 C-14,-138 14,-138 18,-152", Brass, 6.5, 3.25);
        canvas.Flat(Circle(0, -180, 6), Brass, 4);
    }

    static void Rope(Canvas canvas)
    {
        // This curve is at -122 at its ends and (2 * -122 + 6 * -138) / 8 = -134 in the middle.
        // The marks below follow the same arc.
        canvas.Outlined("M-92,-122 C-50,-138 50,-138 92,-122", Brass, 5.5, 2.25);
        for (var x = -84; x < 84; x += 14)
        {
            // A parabola close to the rope's curve, but 3 lower: -131 in the middle and 12 more at
            // x 92. As a mark rises by 6, it crosses the rope from 3 below to 3 above. The divisor
            // must stay a double, because `x` is an integer and `x / 92` would be 0 at each mark.
            var y = -131 + 12 * (x / 92.0) * (x / 92.0);
            canvas.Stroke(Line((x, y), (x + 5, y - 6)), "#A8622A", 2.5);
        }
    }

    /// A hood that leaves only the face free.
    [Worn(2809004, "hat", Covers = ["hair_side", "hair_back", "braid"])]
    static void FoxEarHood(Canvas canvas)
    {
        // The ears come before the hood, which then covers their lower ends. Mirroring the canvas
        // turns the dark tip and the inner ear along with the outline.
        foreach (var side in new[] { -1, 1 })
        {
            using var ear = canvas.At(0, 0, mirrored: side < 0);
            Shape tip = "M50,-300 H130 L118,-238 C102,-250 80,-250 62,-240 Z";
            canvas.Large("M26,-176 C36,-230 58,-268 88,-284 C108,-250 116,-196 104,-146 Z", Fox, inside: () =>
                canvas.Fill(tip, "#6A2F6E")
            );
            canvas.Part("M52,-180 C58,-210 70,-230 84,-240 C94,-218 98,-190 92,-162 Z", Cream, 5, shadow: 3.5, light: 0);
        }
        // The opening is at most about 84 wide to each side, a little less than the skull's 88, so
        // the hood overlaps the edge of the face.
        var hole = Symmetric("M0,-130 C54,-130 82,-110 84,-74 C85,-34 60,30 0,34");
        var hood = Symmetric("M0,-210 C76,-210 118,-160 116,-84 C114,-30 92,36 46,54 H0");
        canvas.Fill(hood.Except(hole), Soft(Fox));
        // Nothing limits this fill to the hood, so its inner edge has to stay outside the opening
        // by its own numbers.
        canvas.Fill("M60,-192 C126,-140 120,0 44,54 L60,30 C92,0 98,-60 90,-96 C84,-132 66,-162 40,-188 Z", Shade, .3);
        canvas.Stroke("M-100,-110 C-98,-152 -72,-188 -30,-198", Light, 7, .5);
        canvas.Fill("M0,-206 C14,-190 12,-160 0,-142 C-12,-160 -14,-190 0,-206 Z", Cream);
        // Both lines follow the fills, which would otherwise cover them. They trace `hood` and
        // `hole` separately, not the cut shape, because the opening gets a cream border instead of
        // a plain line.
        canvas.Stroke(hood, Ink, 7);
        canvas.Outlined(hole, Cream, 9.5, 5.25);
        canvas.Button(-26, 40, 9);
        canvas.Button(26, 40, 9);
    }

    /// A dented pot with a chin strap.
    [Worn(2809005, "hat")]
    static void SoupPot(Canvas canvas)
    {
        // The handles start at x 96 and 100, right beside the pot's wall, which is at 94 and 96 at
        // those heights. The pot is painted over them and makes them look attached.
        foreach (var handle in Both("M96,-176 C126,-180 130,-146 100,-146"))
            canvas.Outlined(handle, "#3A3357", 9, 5.5);
        foreach (var strap in Both("M92,-112 C90,-50 62,-8 38,4"))
            canvas.Outlined(strap, Amber, 7, 3.5);
        canvas.Large(
            "M-98,-116 L-92,-206 C-90,-218 -84,-222 -74,-222 H74 C84,-222 90,-218 92,-206 L98,-116 C50,-130 -50,-130 -98,-116 Z",
            Tin,
            shadow: (14.5, 2.5),
            light: 6,
            inside: () =>
            {
                canvas.Fill("M-70,-230 H-46 L-52,-110 H-78 Z", "#E6E3FF", .55);
                Shape dent = "M20,-196 C34,-202 52,-194 54,-180 C50,-166 28,-166 22,-176 C18,-182 16,-190 20,-196 Z";
                canvas.Fill(dent, Dim(Tin, .45), .8);
                canvas.Stroke("M22,-176 C28,-166 50,-166 54,-180", "#E6E3FF", 3.5);
            }
        );
        Shape rim =
            "M-106,-126 C-50,-146 50,-146 106,-126 C112,-116 110,-106 104,-104 C50,-122 -50,-122 -104,-104 C-110,-106 -112,-116 -106,-126 Z";
        // The rim comes last and hides two things: the pot's lower edge, at about -126 in the
        // middle, and the upper ends of the chin strap at (92, -112) and its reflection.
        canvas.Part(rim, Lit(Tin, .15), shadow: (4, 2));
    }
}
