/*
 * Draws four scraps of cloth, two buttons and two flakes of stuffing. The scraps share the outline
 * in `Scrap`, and differ in colour, turn and the pattern that they pass as a callback. The buttons
 * share `Button` in the same way, with their own holes and thread. `Stuffing` is one drawing that
 * two attributes turn differently.
 */
namespace FX.HitBody;

/// What flies off when a bullet hits the clothes: torn cloth, buttons, and some stuffing.
static class Clothes
{
    [Thing("scrap1", 60, 60, Line = 11)]
    static void Checked(Canvas canvas)
    {
        Scrap(canvas, Red, -14, Checks);

        void Checks()
        {
            // The stripes reach from -60 to 60, beyond the cloth on all sides, so that none of
            // them ends in the middle of it.
            canvas.Stroke("M-40,-60 V60 M-14,-60 V60 M12,-60 V60 M38,-60 V60", "#FFD0A0", 7, .9);
            canvas.Stroke("M-60,-14 H60 M-60,12 H60", "#9C2F58", 5, .9);
        }
    }

    [Thing("scrap2", 58, 58, Line = 11)]
    static void Jeans(Canvas canvas) => Scrap(canvas, "#5B76C8", 20, () => canvas.Stroke("M-60,-16 L60,-10", "#FFD9A0", 5));

    [Thing("scrap3", 56, 56, Line = 11)]
    static void Striped(Canvas canvas) =>
        Scrap(canvas, "#FFF1DD", 130, () => canvas.Stroke("M-44,-60 V60 M-22,-60 V60 M0,-60 V60 M22,-60 V60", Blue, 9, .9));

    [Thing("scrap4", 54, 54, Line = 11)]
    static void Dotted(Canvas canvas)
    {
        Scrap(canvas, "#4FAE9F", -126, Dots);

        void Dots()
        {
            foreach (var (x, y) in new[] { (-26, -12), (2, 4), (26, -14), (-14, 20), (24, 20) })
                canvas.Fill(Circle(x, y, 7), Cream);
        }
    }

    /// A torn piece of cloth with two loose threads. `pattern` is drawn on it.
    static void Scrap(Canvas canvas, string color, double turn, Action pattern)
    {
        const string Torn =
            "M-42,-22 L-30,-34 L-16,-24 L-2,-37 L10,-22 L24,-34 L34,-20 L47,-10 L36,-2 L49,12 L34,18 L37,35 L16,24 L4,37 "
            + "L-8,24 L-22,36 L-34,25 L-47,14 L-34,3 L-48,-8 Z";
        // The turn lasts until the end of the method, so the pattern and the threads turn with the
        // cloth. A pattern is therefore drawn in the upright position of `Torn`.
        using var turned = canvas.At(0, 0, turn);
        canvas.Glossy(Torn, color, shadow: 8, inside: pattern);
        canvas.Outlined("M-40,-26 Q-43,-37 -54,-34 M40,22 Q51,20 54,34", Mix(color, White, .3), 3, 2.5);
    }

    /// <summary>
    /// The thread joins only the first and the third hole, and the other two stay empty. Its path
    /// repeats their places, so both have to be changed together.
    /// </summary>
    [Thing("button1", 32, 32, Line = 11)]
    static void LargeButton(Canvas canvas) => Button(canvas, Amber, "M-9,-9 L9,9", (-9, -9), (9, -9), (9, 9), (-9, 9));

    [Thing("button2", 30, 30, Line = 11)]
    static void SmallButton(Canvas canvas) => Button(canvas, "#7FD8B4", "M-10,0 H10", (-10, 0), (10, 0));

    static void Button(Canvas canvas, string color, string thread, params (double X, double Y)[] holes)
    {
        canvas.Glossy(Oval(0, 0, 44, 40), color, shadow: 8);
        canvas.Stroke(Oval(0, 0, 29, 26), Dim(color, .45), 6);
        foreach (var (x, y) in holes)
            canvas.Fill(Circle(x, y, 5.5), Ink);
        // The thread comes after the holes, or they would cover its ends.
        canvas.Stroke(thread, Cream, 5);
    }

    [Thing("fluff1", 52, 52, 0, Line = 11)]
    [Thing("fluff2", 40, 40, 25, Line = 11)]
    static void Stuffing(Canvas canvas, int turn)
    {
        // The curl turns along with the puffs, so the second flake is the first one turned by 25
        // degrees, and only its attribute makes it smaller.
        using var turned = canvas.At(0, 0, turn);
        Puff[] flake = [(0, -26, 19), (26, -16, 17), (22, 13, 20), (0, 30, 16), (-26, 15, 19), (-24, -15, 17), (0, 0, 26)];
        canvas.Cloud(flake, 8, Wool, "#FFF6EA", White);
        canvas.Curl(6, 6, 13, Wool, 6);
    }

    const string Wool = "#C9B2D4";
}
