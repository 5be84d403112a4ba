/*
 * Paints the gloved hand from the far parts to the near ones. Draw calls Finger five times, adds
 * the wrinkles at the joints, and ends with Back, which covers the upper ends of the fingers. The
 * wrinkles and the lights on the knuckles have their own fixed numbers, so moving a finger means
 * moving those too.
 */
namespace Textures.Launcher;

/// A left hand in a glove, which hangs over the gun and shows its back. The wrist is at 0, 0.
static class Hand
{
    const string Glove = "#5D5290";

    public static void Draw(Canvas canvas)
    {
        // From the little finger to the thumb
        Finger(canvas, 35, (50, 92), (80, 128), (66, 172));
        Finger(canvas, 39, (22, 104), (42, 162), (24, 208));
        Finger(canvas, 41, (-14, 106), (-10, 176), (-30, 226));
        Finger(canvas, 40, (-46, 96), (-76, 154), (-74, 206));
        Finger(canvas, 43, (-40, 26), (-104, 58), (-112, 116));
        Shape wrinkles =
            "M69,130 Q72,114 91,126 M30,162 Q37,141 54,162 M-23,174 Q-10,152 3,178 M-88,151 Q-67,133 -64,157 M-114,50 "
            + "Q-84,44 -94,66";
        canvas.Stroke(wrinkles, Ink, 4, .7);
        Back(canvas);
    }

    /// <summary>
    /// Bends a curve through the three corners and thickens it to `width`. The light is the same
    /// curve, shifted left by .22 of the width, for instance 7.7 for a finger of 35.
    /// </summary>
    static void Finger(Canvas canvas, double width, Corner knuckle, Corner joint, Corner tip)
    {
        var bones = Curve(knuckle, joint, tip);
        var paint = Fade(knuckle.X, knuckle.Y, tip.X, tip.Y, (0, "#6F63A8"), (.6, Glove), (1, "#463A76"));
        canvas.Solid(bones.Thick(width), paint, 7, shadow: (10, 2), light: 0);
        canvas.Stroke(bones.At(-width * .22, 0), Mix(Glove, Light, .5), 5.5, .75);
    }

    static void Back(Canvas canvas)
    {
        canvas.Inked(
            "M-44,-14 C-66,14 -78,48 -74,88 C-72,112 -50,120 -34,112 C-26,126 -2,126 6,116 C16,126 36,122 42,110 "
                + "C58,110 74,100 72,80 C70,44 60,10 44,-14 Z",
            Fade(-70, 0, 70, 110, "#8A7EC6", Glove, "#392E62"),
            7.5,
            shade: "M22,-20 H90 V130 H-10 C18,116 40,70 22,-20 Z",
            light: "M-60,62 C-60,40 -52,16 -40,0 L-28,2 C-40,20 -48,40 -48,62 Z",
            bright: .42
        );
        const string Sinews = "M-28,66 Q-24,42 -18,26 M8,68 Q8,46 6,28 M38,62 Q34,42 28,26";
        canvas.Stroke(Sinews, Ink, 4, .4);
        Shape lightOnKnuckle = "M-10,3 A10,10 0 0 1 8,-5 Q-2,-5 -10,3 Z";
        // The light is drawn for a radius of 10 and scaled, so 17 gives 1.7. The divisor has to be
        // 10.0: with integers, 17 / 10 would be 1.
        foreach (var (x, y, radius) in new[] { (-50, 90, 17), (-14, 99, 18), (24, 97, 17), (55, 84, 13) })
            canvas.Fill(lightOnKnuckle.Scaled(radius / 10.0).At(x, y), Light, .42);
    }
}
