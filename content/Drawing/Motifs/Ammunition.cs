using static Drawing.Materials;
using static Drawing.Shape;

namespace Drawing.Motifs;

/// Bullets and cartridges. They stand upright, with their middle at 0, 0.
public static class Ammunition
{
    const string Copper = "#E9805A";

    /// It's 100 high and wide.
    static readonly Shape s_bullet = "M-50,50 V-5 C-50,-31 -25,-50 0,-50 C25,-50 50,-31 50,-5 V50 Z";

    /// A bullet in flight, without its case.
    public static void Bullet(this Canvas canvas, double length, double width) =>
        canvas.Can(
            s_bullet.Stretched(width / 100, length / 100),
            Copper,
            shadow: 5,
            inside: () => canvas.Stroke(Line((-width / 2, length / 4), (width / 2, length / 4)), "#8A3A4E", 6, .8)
        );

    /// A cartridge of pistols.
    public static void Cartridge(this Canvas canvas, double length, double width)
    {
        Tip(canvas, length, width * .9, length * .42, Copper);
        using (canvas.At(0, length * .21))
            canvas.Case(length * .58, width);
    }

    /// The case of a pistol's cartridge.
    public static void Case(this Canvas canvas, double length, double width)
    {
        var foot = length * .13 + 3;
        canvas.Can(Box(-width / 2, -length / 2, width / 2, length / 2 - foot).Soft(4), Brass);
        Foot(canvas, width, length / 2, foot);
    }

    /// A cartridge of rifles, which becomes narrow towards the bullet.
    public static void RifleCartridge(this Canvas canvas, double length, double width)
    {
        double side = width / 2,
            neck = side * .62,
            top = length * -.14,
            bottom = length / 2,
            shoulder = top + length * .09,
            foot = length * .075 + 3;
        Tip(canvas, length, neck * 1.8, length * .36, "#D9744F");
        canvas.Can(
            Corners(
                (-neck, top, 4),
                (neck, top, 4),
                (neck, shoulder),
                (side, shoulder + (side - neck) * 1.3, 5),
                (side, bottom - foot),
                (-side, bottom - foot),
                (-side, shoulder + (side - neck) * 1.3, 5),
                (-neck, shoulder)
            ),
            Brass
        );
        Foot(canvas, width, bottom, foot);
    }

    /// The visible part of a cartridge's bullet. A little more of it is hidden in the case.
    static void Tip(Canvas canvas, double length, double width, double visible, string color)
    {
        const int Hidden = 9;
        var bullet = s_bullet.Stretched(width / 100, (visible + Hidden) / 100);
        canvas.Can(bullet.At(0, (visible + Hidden - length) / 2), color);
    }

    static void Foot(Canvas canvas, double width, double bottom, double height) =>
        canvas.Can(Box(-width * .55, bottom - height, width * .55, bottom).Soft(5), "#EFA844", shadow: 4);
}
