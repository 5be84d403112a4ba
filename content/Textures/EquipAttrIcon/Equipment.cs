using Textures.Buffer;
using Textures.PropIcon;

namespace Textures.EquipAttrIcon;

/// The values of equipment.
static class Equipment
{
    /// A heart with a plaster.
    [Icon("icon7")]
    static void Health(Canvas canvas)
    {
        using (canvas.At(0, 4))
            canvas.RedHeart(110);
        using (canvas.At(22, 14, turn: -38))
            canvas.Plaster(128, 48);
    }

    /// A helmet that has stopped a bullet.
    [Icon("icon8")]
    static void Helmet(Canvas canvas)
    {
        canvas.Cord(Curve((-88, 56), (-50, 98), (0, 102), (50, 98), (88, 56)), Amber, 12, bright: 0);
        canvas.Glossy("M-104,34 C-112,-110 112,-110 104,34 Z", Soft("#9D95E8", "#6A62BD"), shadow: 15);
        const string Brim = "M-116,28 C-60,-8 60,-8 116,28 C122,44 116,62 100,62 C50,38 -50,38 -100,62 C-116,62 -122,44 -116,28 Z";
        canvas.Glossy(Brim, "#6F68C4", shadow: 7);
        const string Goggles = "M-78,-26 C-40,-44 40,-44 78,-26 C88,4 50,16 16,-2 H-16 C-50,16 -88,4 -78,-26 Z";
        canvas.Glossy(Goggles, Soft("#45C4D8", "#2C7FB4"), shadow: 7, inside: Reflection);
        using (canvas.At(46, -76))
            canvas.Spark(42);

        void Reflection() => canvas.Stroke("M-56,-44 L-76,16 M30,-44 L10,16", "#E8FDFF", 12, .7);
    }

    /// A vest that has stopped a bullet.
    [Icon("icon9")]
    static void Vest(Canvas canvas)
    {
        const string Cloth =
            "M-84,-104 H-44 C-34,-64 34,-64 44,-104 H84 C80,-60 92,-44 106,-30 L100,96 C40,116 -40,116 -100,96 "
            + "L-106,-30 C-92,-44 -80,-60 -84,-104 Z";
        canvas.Glossy(Cloth, Soft("#7F78D4", "#5A54AE"), shadow: 14, inside: () => canvas.Outlined(Line((-110, 12), (110, 12)), Amber, 14, 6));
        foreach (var strap in Both(Box(49, -110, 79, -66).Soft(6)))
            canvas.Glossy(strap, Amber, shadow: 5);
        foreach (var x in (int[])[-76, -22, 32])
        {
            canvas.Glossy(Box(x, 32, x + 44, 84).Soft(8), "#A5A1E2", shadow: 6);
            canvas.Stroke(Line((x + 2, 48), (x + 42, 48)), Ink, 5);
        }
        using (canvas.At(4, -26))
            canvas.Spark(40);
    }

    [Icon("icon10")]
    static void Speed(Canvas canvas) => Brawl.WingedShoe(canvas);

    [Icon("icon11")]
    static void Dodge(Canvas canvas) => Dodging.Dodge(canvas);
}
