namespace Textures.Common;

/// The letters V and S in front of a muzzle flash.
static class VersusEmblem
{
    // How the letters are changed: they are given upright and this high, lean to the right, and become larger
    const double Height = 122,
        Lean = .2,
        Size = 1.22;

    static readonly Polygon s_v = Letter(102, 106, (0, 0), (37, 0), (50, 70), (64, 0), (101, 0), (71, 122), (30, 122));

    static readonly Polygon s_s = Letter(
        224, 116,
        (96, 0), (18, 0), (2, 15), (2, 59), (17, 74), (60, 74), (60, 91), (2, 91),
        (2, 122), (80, 122), (96, 107), (96, 62), (81, 47), (38, 47), (38, 31), (96, 31)
    );

    /// A letter whose upper left corner, before it leans, is at x, y.
    static Polygon Letter(double x, double y, params Corner[] corners) =>
        Corners([
            .. corners.Select(corner => new Corner(x + (corner.X + (Height - corner.Y) * Lean) * Size, y + corner.Y * Size)),
        ]).Soft(4);

    [Picture("versus_emblem", 460, 372)]
    static void Emblem(Canvas canvas)
    {
        Flash(canvas);
        canvas.Inked((s_v + s_s).At(0, 9), Ink, 22);
        canvas.Inked(s_v + s_s, Ink, 22);
        Face(canvas, s_v, "#BFE4FF", "#5A8EEA", "#2F43A4");
        Face(canvas, s_s, "#FFD0A0", Red, "#B92450");
        BulletHole(canvas, 160, 136, turn: 20);
        BulletHole(canvas, 322, 246, turn: 70);
    }

    static void Flash(Canvas canvas)
    {
        var chance = new Chance(4);
        var flames = Enumerable.Range(0, 28).Select(i => Corner.Around(0, 0, Length(i), 6 + i * 360 / 28.0));
        var flash = Corners([.. flames.Select(flame => new Corner(flame.X * 218, flame.Y * 174))]).At(230, 184);
        canvas.Inked(flash, Ink, 14);
        canvas.Fill(flash, Red);
        canvas.Fill(flash.Scaled(.88, 230, 184), "#FF8A2B");
        canvas.Fill(flash.Scaled(.74, 230, 184), "#FFD54A");
        canvas.Fill(flash.Scaled(.55, 230, 184), Spark);

        // every fourth flame is long, and those between are shorter
        double Length(int i) =>
            i % 4 == 0 ? chance.Between(.88, 1)
            : i % 2 == 0 ? chance.Between(.7, .82)
            : .55;
    }

    static void Face(Canvas canvas, Polygon letter, string light, string middle, string deep)
    {
        double top = letter.Bounds.Top,
            bottom = letter.Bounds.Bottom;
        canvas.Fill(letter, Down(top, bottom, (0, light), (.48, middle), (1, deep)));
        canvas.Edge(letter, -5, -7, Shade, .5);
        canvas.Edge(letter, 4, 4, White, .85);
        canvas.Fill(Corners((0, top), (460, top - 18), (460, top + 44), (0, top + 62)), White, .22, inside: letter);
    }

    static void BulletHole(Canvas canvas, double x, double y, double turn)
    {
        using var moved = canvas.At(x, y, turn);
        canvas.Stroke("M0,0 L-15,-6 M0,0 L-9,12 M0,0 L13,8 M0,0 L9,-13", Ink, 2.5);
        canvas.Fill(Circle(0, 0, 6), Ink);
        canvas.Stroke(Arc(0, 0, 7.2, 110, 230), White, 2, .8);
    }
}
