namespace FX.HealthBomb;

/// The monster's mouth when it bites the player. The two jaws close over the whole screen, and their teeth fit into each other.
static class Jaws
{
    const int Half = 400;

    /// A little beyond the picture, so that no outline is seen there.
    const int Edge = Half + 40;

    [Sprite("jaw_top", 2 * Half, 720, Y = 720, Line = 0)]
    static void Upper(Canvas canvas)
    {
        using (canvas.Stretched(1, -1))
            Jaw(canvas, first: -350, "#B6B0F0", chance: 8);
        using (canvas.At(0, -400))
            canvas.Eyes(128, 66, (6, 18), anger: .35);
    }

    [Sprite("jaw_bottom", 2 * Half, 720, Y = 0, Line = 0)]
    static void Lower(Canvas canvas) => Jaw(canvas, first: -400, Light, chance: 9);

    /// A jaw whose teeth point up. `first` is the place of the first tooth, and `light` the colour of the light on the lip.
    static void Jaw(Canvas canvas, int first, string light, int chance)
    {
        var fall = new Chance(chance);
        var gum = new List<Corner>();
        for (var x = first; x <= Half; x += 100)
        {
            Tooth(canvas, x, x + fall.Between(-8, 8), fall.Between(8, 45));
            gum.AddRange([(x - 42, 172), (x, 148), (x + 42, 172)]);
        }
        Skin(canvas, Soft(Monster.Gum, "#C74170"), 9, "#FF9AA8", [(-Edge, 168), .. gum, (Edge, 168)]);
        Skin(canvas, Monster.Skin, 10, light, (-Edge, 246), (-200, 222), (0, 232), (200, 222), (Edge, 246));
        for (var wart = 0; wart < 12; wart++)
            Wart(canvas, fall.Between(-Half, Half), fall.Between(284, 660), fall.Between(9, 20));
    }

    static void Tooth(Canvas canvas, double x, double tip, double top)
    {
        var tooth = Corners((x - 47, 190, 4), (x - 42, 128, 10), (tip, top, 12), (x + 42, 128, 10), (x + 47, 190, 4));
        canvas.Glossy(tooth, Soft(Paper, "#F3D9D6"), 9, shadow: 9);
    }

    /// Covers everything below a line, and draws a light along it.
    static void Skin(Canvas canvas, Paint paint, double line, string light, params Corner[] top)
    {
        var skin = Smooth([.. top, (Edge, 760, 0), (-Edge, 760, 0)]);
        canvas.Inked(skin, paint, line);
        canvas.Stroke(skin.At(0, 18), light, 9, .5);
    }

    static void Wart(Canvas canvas, double x, double y, double size)
    {
        canvas.Fill(Oval(x, y, size, size * .8), "#5A50A8");
        canvas.Fill(Oval(x - size * .2, y - size * .25, size * .6, size * .45), "#A29DE4");
    }
}
