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

    /// A bullet that has become flat.
    [Thing("bullet", 32, 32)]
    static void Bullet(Canvas canvas)
    {
        var bullet = Corners(
            (-50, -26, 12),
            (-8, -34, 8),
            (26, -52, 12),
            (44, -14, 16),
            (44, 18, 16),
            (22, 50, 12),
            (-8, 34, 8),
            (-50, 26, 12)
        );
        canvas.Glossy(bullet, "#E9805A", shadow: 9);
        canvas.Stroke("M-22,-24 V24", "#8A3A4E", 7);
    }

    [Sprite("ring", 290, 290)]
    static void Ring(Canvas canvas) => Aura.Ring(canvas, Blue, "#BCD6F8");

    /// The player looks out from under the umbrella. Only its edge is visible, so that the opponent and his drones stay in sight.
    [Screen("screen", Line = 0)]
    static void Frame(Canvas canvas)
    {
        canvas.Mist(Blue, .6);
        Paint light = Soft("#B5B1EE", "#8D88CF"),
            dark = Soft("#7F7AC8", "#5F59AB");
        for (var i = -3; i < 3; i++)
            Panel(canvas, i * Wide, i % 2 == 0 ? dark : light);
        for (var i = -2; i <= 2; i++)
        {
            var (x, y) = Rib(i * Wide);
            canvas.Outlined(Line((x, y), (x, y + 16)), Gold, 11, 6.5);
        }
    }

    /// The width of a panel at its lower edge.
    const double Wide = 145;

    /// The point at which a rib ends. The umbrella hangs lowest in the middle.
    static Corner Rib(double x) => (x, -551 - x * x / 2344);

    /// A panel of cloth between two ribs, with a reflection. `left` is where the left rib ends.
    static void Panel(Canvas canvas, double left, Paint paint)
    {
        Corner top = (0, -1227),
            middle = Rib(left + Wide / 2);
        var edge = Curve(Rib(left), (middle.X, middle.Y - 31), Rib(left + Wide));
        var panel = Corners([top, .. edge.Points()]);
        canvas.Inked(panel, paint, 9);
        canvas.Fill(Corners((middle.X - Wide / 4, middle.Y), middle, top), White, .2, inside: panel);
    }
}
