namespace Weapons.Base.Aim;

/// Empty cases that fly out of the guns. They lie with their opening to the right, and the light comes from above.
static class Shells
{
    const string Rim = "#BF8045";

    [Picture("shell_Revolver", 64, 36)]
    static void Revolver(Canvas canvas) => Metal(canvas, "M6,6 H13 V9 H58 V27 H13 V30 H6 Z", 36, Brass, rim: 13, opening: 54);

    [Picture("shell_Pistol", 44, 28)]
    static void Pistol(Canvas canvas) => Metal(canvas, "M6,6 H11 V8 H38 V20 H11 V22 H6 Z", 28, "#D7CA68", rim: 11, opening: 35);

    [Picture("shell_Rifle", 84, 34)]
    static void Rifle(Canvas canvas)
    {
        Shape shell = "M6,6 H11 V8 H52 L60,11 H78 V23 H60 L52,26 H11 V28 H6 Z";
        Metal(canvas, shell, 34, Brass, rim: 11, opening: 74);
        Stripe(canvas, shell, 56, 59, Red);
    }

    [Picture("shell_Submachine", 48, 30)]
    static void Submachine(Canvas canvas)
    {
        Shape shell = "M6,6 H11 V8 H42 V22 H11 V24 H6 Z";
        Metal(canvas, shell, 30, Brass, rim: 11);
        foreach (var x in new[] { 20, 26, 32 })
            Stripe(canvas, shell, x, x + 3, Red);
    }

    /// A case of red paper, with a foot of brass and lightning on it.
    [Picture("shell_Shotgun", 76, 42)]
    static void Shotgun(Canvas canvas)
    {
        Shape shell = "M6,6 H12 V8 H64 Q70,8 70,14 V28 Q70,34 64,34 H12 V36 H6 Z";
        Round(canvas, shell, 42, Red);
        Stripe(canvas, shell, 0, 26, Brass);
        Stripe(canvas, shell, 26, 29, Ink);
        canvas.Fill(Box(0, 25, 26, 42), Rim, inside: shell);
        canvas.Fill("M42,13 L34,23 H40 L37,30 L48,19 H42 L45,13 Z", Gold);
    }

    /// `rim` is where the shadow of the foot begins, and `opening` where the case is dark inside.
    static void Metal(Canvas canvas, Shape shell, double height, string color, double rim, double? opening = null)
    {
        Round(canvas, shell, height, color);
        Stripe(canvas, shell, rim, rim + 3, Rim);
        if (opening is { } dark)
            Stripe(canvas, shell, dark, dark + 4, "#4E363C");
    }

    /// Something round that lies, with a stripe of light above and shadow below.
    static void Round(Canvas canvas, Shape shell, double height, string color)
    {
        canvas.Stroke(shell, Ink, 8);
        canvas.Fill(shell, color);
        canvas.Fill(Box(0, height * .6, 100, height), Shade, .36, inside: shell);
        canvas.Fill(Box(0, height * .26, 100, height * .37), Light, .75, inside: shell);
    }

    static void Stripe(Canvas canvas, Shape shell, double from, double to, string color) =>
        canvas.Fill(Box(from, 0, to, 50), color, inside: shell);
}
