/*
 * Paints the duck's parts for the puppet, and a portrait for a page. Shared pieces keep the
 * variants alike: Face lies under both heads, and StrawHat is in the single hat, the double hat
 * and the portrait. Later shapes cover earlier ones, so every method goes from back to front.
 */
namespace PvE.Figures;

/// The target of the shooting range: a flying duck with a hat.
static partial class Duck
{
    const string Yellow = "#FFCF4A",
        Bill = "#F2883A";

    [PuppetPicture("duck/body")]
    static void Body(Canvas canvas)
    {
        canvas.Glossy(Oval(0, 0, 78, 70), Paint.Soft(Yellow, Amber), shadow: 14);
        // The rings of the target go from large to small, since each covers the middle of the one
        // before.
        foreach (var (size, color) in new[] { (42, Cream), (29, Red), (14, Cream) })
            canvas.Inked(Oval(0, 8, size, size * .95), color);
    }

    [PuppetPicture("duck/head")]
    static void Head(Canvas canvas)
    {
        Face(canvas, chin: 36);
        using (canvas.At(0, -10))
            canvas.Eyes(25, 15, (0, 2));
    }

    [PuppetPicture("duck/head_hit")]
    static void HurtHead(Canvas canvas)
    {
        Face(canvas, chin: 52);
        using (canvas.At(0, -12))
            canvas.CrossedEyes(26, 8.5);
    }

    /// The head without eyes. `chin` is how far the bill hangs down.
    static void Face(Canvas canvas, double chin)
    {
        canvas.Glossy(Oval(0, 0, 56, 52), Paint.Soft(Yellow, "#F7B545"));
        // The lower edge gets three quarters of the way from 16 to `chin`: 36 makes the bill end
        // at 31, and 52 opens it to 43.
        canvas.Glossy($"M-38,16 C-30,2 30,2 38,16 C44,{chin} -44,{chin} -38,16 Z", Bill, 6, shadow: 5);
        canvas.Stroke(Curve((-30, 19), (0, 25), (30, 19)), Ink, 5);
    }

    [PuppetPicture("duck/wing_l", true)]
    [PuppetPicture("duck/wing_r", false)]
    static void Wing(Canvas canvas, bool left)
    {
        // The feathers are described for the left wing, with the tip at x = -96, and are mirrored
        // for the right one.
        using var side = canvas.At(0, 0, mirrored: !left);
        const string Feathers =
            "M8,-16 C-30,-40 -84,-34 -96,-14 C-88,-12 -86,-8 -90,2 C-78,0 -76,6 -78,16 C-62,12 -60,18 -58,28 C-30,30 0,22 8,16 Z";
        canvas.Glossy(Feathers, "#FFDF80", shadow: 8);
    }

    [PuppetPicture("duck/feet")]
    static void Feet(Canvas canvas)
    {
        foreach (var foot in Both(Corners((24, -8, 4), (44, 18, 6), (30, 22, 4), (22, 16, 4), (12, 22, 4), (6, 14, 6))))
            canvas.Glossy(foot, Bill, shadow: 4);
    }

    /// The prize for a hit. Pages show it, too.
    [PuppetPicture("duck/hat")]
    static void Hat(Canvas canvas)
    {
        // The straw hat reaches from -46 to 17, so moving it by 14.5 puts its middle at 0, 0.
        using (canvas.At(0, 14.5))
            StrawHat(canvas);
    }

    /// Some ducks wear a top hat over it.
    [PuppetPicture("duck/hats")]
    static void TwoHats(Canvas canvas)
    {
        Hat(canvas);
        const string Violet = "#5B4F9E";
        // The straw crown ends at -46 + 14.5 = -31.5. The upper brim is centred 4 above that and
        // covers the crown's top.
        using var top = canvas.At(7, -35.5, 7);
        canvas.Glossy(Oval(0, 0, 54, 13), Violet, shadow: 5);
        canvas.Glossy(Corners((-33, -2, 8), (-37, -62, 6), (37, -62, 6), (33, -2, 8)), Violet, shadow: 8, inside: Band);

        void Band() => canvas.Fill(Box(-44, -18, 44, -4), Amber);
    }

    static void StrawHat(Canvas canvas)
    {
        const string Straw = "#F4DCA0";
        canvas.Glossy(Oval(0, 0, 70, 17), Straw, shadow: 6);
        canvas.Glossy(Corners((-42, -2), (-38, -46), (38, -46), (42, -2)).Soft(10), Straw, shadow: 8, inside: Band);

        // The band is wider than the crown and reaches below it, so it has to be drawn through
        // `inside`.
        void Band() => canvas.Inked(Box(-60, -22, 60, 10), Red);
    }

    /// The duck's face for the page that tells the result.
    [Sprite("duck/portrait", 162, 160, Y = 97)]
    static void Portrait(Canvas canvas)
    {
        Head(canvas);
        // StrawHat is used without Hat's shift, so the brim's centre lands at -40, 12 below the
        // top of the head.
        using (canvas.At(0, -40))
            StrawHat(canvas);
    }

    /// The bang of a hit.
    [PuppetPicture("duck/pow")]
    static void Bang(Canvas canvas) => canvas.Flames(Star(0, 0, 150, 82, 11), Star(0, 0, 118, 65, 11), Star(0, 0, 74, 41, 11));
}
