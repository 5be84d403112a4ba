namespace Drawing.Motifs;

/// Bullets and cartridges. They stand upright, with their middle at 0, 0.
public static class Ammunition
{
    const string Copper = "#E9805A";

    // All are 100 wide and 100 high
    static readonly Shape s_bullet = "M-50,50 V-5 C-50,-31 -25,-50 0,-50 C25,-50 50,-31 50,-5 V50 Z";
    static readonly Shape s_pointed = "M-50,50 V34 C-50,-10 -25,-50 0,-50 C25,-50 50,-10 50,34 V50 Z";
    static readonly Shape s_cartridge = "M-50,50 V-10 Q-50,-46 0,-50 T50,-10 V50 Z";

    /// A bullet in flight, without its case.
    public static void Bullet(this Canvas canvas, double length, double width)
    {
        var groove = Line((-width / 2, length / 4), (width / 2, length / 4));
        canvas.Can(s_bullet.Stretched(width / 100, length / 100), Copper, shadow: 5, inside: () =>
            canvas.Stroke(groove, "#8A3A4E", 6, .8)
        );
    }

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

    /// A cartridge as it looks in large scenes, with few details.
    public static void SmallCartridge(this Canvas canvas, double length, double width, double line = 5)
    {
        canvas.Inked(
            s_cartridge.Stretched(width / 100, length / 100),
            Fade(-width / 2, 0, width / 2, 0, "#FFF3B0", "#FFC94A", "#D8863A"),
            line
        );
        var groove = Line((-width / 2, length * .26), (width / 2, length * .26));
        canvas.Stroke(groove, Ink, line * .8);
    }

    /// A cartridge of rifles, which becomes narrow towards the bullet.
    public static void RifleCartridge(this Canvas canvas, double length, double width)
    {
        double side = width / 2,
            neck = side * .62,
            top = length * -.14,
            step = length * -.05,
            shoulder = step + (side - neck) * 1.3,
            foot = length * .075 + 3,
            bottom = length / 2 - foot;
        Tip(canvas, length, neck * 1.8, length * .36, "#D9744F");
        var body = Corners(
            (-neck, top, 4),
            (neck, top, 4),
            (neck, step),
            (side, shoulder, 5),
            (side, bottom),
            (-side, bottom),
            (-side, shoulder, 5),
            (-neck, step)
        );
        canvas.Can(body, Brass);
        Foot(canvas, width, length / 2, foot);
    }

    /// The visible part of a cartridge's bullet. A little more of it is hidden in the case.
    static void Tip(Canvas canvas, double length, double width, double visible, string color)
    {
        const int Hidden = 9;
        var bullet = s_pointed.Stretched(width / 100, (visible + Hidden) / 100);
        canvas.Can(bullet.At(0, (visible + Hidden - length) / 2), color);
    }

    static void Foot(Canvas canvas, double width, double bottom, double height) =>
        canvas.Can(Box(-width * .55, bottom - height, width * .55, bottom).Soft(5), "#EFA844", shadow: 4);

    /// A full, curved magazine, 190 high. Its open end is at the top.
    public static void Magazine(this Canvas canvas)
    {
        using (canvas.At(4, -70, 90))
            canvas.Cartridge(92, 34);
        canvas.Glossy("M-42,-58 H42 C42,0 50,40 72,84 L-8,104 C-32,50 -42,0 -42,-58 Z", Tin, inside: Grooves);
        canvas.Glossy(Box(-48, -62, 48, -42).Soft(6), Amber, shadow: 4);

        void Grooves() => canvas.Stroke("M-16,-60 C-16,0 -6,46 18,100 M12,-60 C12,0 22,46 46,100", Navy, 8, .5);
    }
}
