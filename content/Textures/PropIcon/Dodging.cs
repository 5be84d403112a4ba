/*
 * Paints the icon of a bullet that just misses somebody. Dodge draws the streaks first, then the
 * tilted head and last the bullet, so the bullet lies over both.
 */
namespace Textures.PropIcon;

public static class Dodging
{
    /// A bullet that passes close over a head.
    [GearIcon(1100038)]
    public static void Dodge(Canvas canvas)
    {
        // The streaks are at -88 and -66, 11 above and below the bullet's middle at -77. They
        // trail to the right, as the bullet is turned to the left.
        canvas.Cord(Line((40, -88), (108, -88)), Cream, 12, bright: 0);
        canvas.Cord(Line((62, -66), (108, -66)), Cream, 12, bright: 0);
        using (canvas.At(-8, 30, turn: -9))
            Head(canvas);
        using (canvas.At(-4, -77, turn: -90))
            canvas.Bullet(88, 46);
    }

    static void Head(Canvas canvas)
    {
        canvas.Glossy("M-100,86 C-104,40 -70,26 -40,26 H40 C70,26 104,40 100,86 Z", Blue, shadow: 12);
        const string Hood = "M-66,44 C-50,88 50,88 66,44 L40,26 H-40 Z";
        // The face is drawn over the hood and ends at 66, while the hood hangs to about 77, so a
        // rim of it stays visible below the chin.
        canvas.Glossy(Hood, "#35609F", shadow: 5, light: 0);
        canvas.Stroke("M-22,74 L-24,84 M22,74 L24,84", Cream, 7);
        const string Face = "M-62,-6 C-64,-60 64,-60 62,-6 C64,40 36,66 0,66 C-36,66 -64,40 -62,-6 Z";
        canvas.Glossy(Face, Faces.Skin, shadow: 12);
        const string Hair =
            "M-72,-2 C-86,-40 -70,-72 -30,-78 C-22,-66 -14,-60 0,-60 C14,-60 22,-66 30,-78 C70,-72 86,-40 72,-2 "
            + "C60,-20 40,-28 16,-28 C-10,-28 -50,-24 -72,-2 Z";
        canvas.Glossy(Hair, "#FFB63D", shadow: 9);
        using (canvas.At(0, 2))
            canvas.Eyes(24, 15, look: (2, -7));
        canvas.Inked(Oval(2, 40, 11, 8), "#8A2F52", 5);
    }
}
