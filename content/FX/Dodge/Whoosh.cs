namespace FX.Dodge;

/// Somebody moves so quickly that bullets miss him.
static class Whoosh
{
    /// The air where he was.
    [Thing("whoosh", 124, 84)]
    static void Air(Canvas canvas)
    {
        canvas.Outlined("M-70,-44 Q-10,-78 50,-58", Cream, 12, 6.5);
        canvas.Outlined("M-96,-6 Q-6,-46 84,-20", Cream, 16, 6.5);
        canvas.Outlined("M-84,34 Q-12,-6 60,20", Cream, 13, 6.5);
        canvas.Outlined("M-50,70 Q-8,38 34,56", Cream, 10, 6.5);
    }

    /// Both sides of the screen bend, and bullets fly past.
    [Screen("screen")]
    static void Frame(Canvas canvas)
    {
        canvas.Mist("#6FB4FF", .55, .6);
        foreach (var mirrored in (bool[])[true, false])
            using (canvas.At(0, 0, mirrored: mirrored))
            {
                Bow(canvas, -60, height: 560, depth: 195, width: 68, "#E6F4FF", .85);
                Bow(canvas, 130, height: 380, depth: 125, width: 44, "#8FD3FF", .8);
                Bow(canvas, -330, height: 250, depth: 99, width: 36, "#BFF6FF", .7);
                Bow(canvas, 420, height: 220, depth: 91, width: 32, White, .65);
                Bullet(canvas, 258, -40, 6);
                Bullet(canvas, 296, 190, -8);
            }
    }

    /// A bow that touches the right edge with both ends. `height` is half of its whole height.
    static void Bow(Canvas canvas, double y, double height, double depth, double width, string color, double opacity)
    {
        using var edge = canvas.At(Screens.Width + 10, y);
        canvas.Fill(Side(depth).Except(Side(depth - width)), color, opacity);

        Shape Side(double inside) => ((Shape)"M0,-1 C-1,-.34 -1,.34 0,1 Z").Stretched(inside, height);
    }

    static void Bullet(Canvas canvas, double x, double y, double turn)
    {
        using var place = canvas.At(x, y, turn, .5);
        canvas.Bullet(96, 46);
        canvas.Stroke("M-20,62 V92 M0,62 V92 M20,62 V92", White, 7, .9);
    }
}
