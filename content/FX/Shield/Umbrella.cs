using Drawing;
using Drawing.Motifs;
using static Drawing.Colors;
using static Drawing.Shape;

namespace FX.Shield;

/// The umbrella, from which bullets bounce off.
static class Umbrella
{
    [Sprite("umbrella", 210, 210, Scale = .88)]
    static void Open(Canvas canvas)
    {
        canvas.Umbrella();
        canvas.Stroke("M0,-94 V-108", Ink, 14);
    }

    [Sprite("umbrella_shut", 210, 210, Scale = .88)]
    static void Shut(Canvas canvas)
    {
        canvas.UmbrellaHandle();
        canvas.Glossy(Corners((0, -104, 6), (24, 30, 12), (0, 44, 6), (-24, 30, 12)), "#7F7AC8", shadow: 8);
    }

    /// It has become flat.
    [Thing("bullet", 32, 32)]
    static void Bullet(Canvas canvas)
    {
        var bullet = Corners((-50, -26, 12), (-8, -34, 8), (26, -52, 12), (44, -14, 16), (44, 18, 16), (22, 50, 12), (-8, 34, 8), (-50, 26, 12));
        canvas.Glossy(bullet, "#E9805A", shadow: 9);
        canvas.Stroke("M-22,-24 V24", "#8A3A4E", 7);
    }

    [Sprite("ring", 290, 290)]
    static void Ring(Canvas canvas) => Aura.Ring(canvas, Blue, "#BCD6F8");

    /// The player looks out from under the umbrella. Only its edge is visible, so that the opponent and his drones stay in sight.
    [Screen("screen", Line = 0)]
    static void Frame(Canvas canvas)
    {
        const int Panels = 6;
        const int Panel = 145;
        canvas.Mist(Blue, .6);
        for (var i = 0; i < Panels; i++)
            Cloth(canvas, (i - Panels / 2) * Panel, i % 2 == 0 ? Paint.Soft("#B5B1EE", "#8D88CF") : Paint.Soft("#7F7AC8", "#5F59AB"));
        for (var i = 1; i < Panels; i++)
        {
            var x = (i - Panels / 2) * Panel;
            canvas.Outlined(Line((x, Rib(x)), (x, Rib(x) + 16)), Gold, 11, 6.5);
        }

        static void Cloth(Canvas canvas, double left, Paint paint)
        {
            double right = left + Panel,
                middle = left + Panel / 2;
            Corner top = (0, -1227);
            var edge = Curve((left, Rib(left)), (middle, Rib(middle) - 31), (right, Rib(right)));
            canvas.Inked(Corners([top, .. edge.Points()]), paint, 9);
            canvas.Fill(Corners((left + Panel / 4, Rib(left) + 30), (middle, Rib(left) + 30), top), White, .2, inside: Corners([top, .. edge.Points()]));
        }

        // How low the umbrella's edge hangs at x
        static double Rib(double x) => -551 - x * x / 2344;
    }
}
