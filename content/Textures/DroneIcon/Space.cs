namespace Textures.DroneIcon;

/// Drones are seen from a little above, and turned to their right. A point in space is (x, y, z): x goes to the drone's left
/// hand, y up, and z out of its face.
static class Space
{
    public const string Glass = "#2A2358";

    /// How a drone is turned, and from how far above it's seen.
    static readonly (double Sin, double Cos) s_turn = Math.SinCos(32 * Math.PI / 180),
        s_tilt = Math.SinCos(22 * Math.PI / 180);

    /// Where a point lies in the picture.
    public static Corner Seen(double x, double y, double z) =>
        new(x * s_turn.Cos - z * s_turn.Sin, -y * s_tilt.Cos + (x * s_turn.Sin + z * s_turn.Cos) * s_tilt.Sin);

    /// Draws around a point in space, but flat as on paper.
    public static IDisposable Around(this Canvas canvas, double x, double y, double z)
    {
        var place = Seen(x, y, z);
        return canvas.At(place.X, place.Y);
    }

    /// Draws on a plane that faces the same way as the drone.
    public static IDisposable Front(this Canvas canvas, double x, double y, double z) =>
        canvas.Plane(Seen(x, y, z), Seen(1, 0, 0), Seen(0, -1, 0));

    /// Draws on the drone's left side, with its face at the left.
    public static IDisposable Side(this Canvas canvas, double x, double y, double z) =>
        canvas.Plane(Seen(x, y, z), Seen(0, 0, -1), Seen(0, -1, 0));

    /// A body that begins on the plane `Front` and has a depth.
    public static void Block(this Canvas canvas, Shape outline, double depth, string color, string flank)
    {
        canvas.Glossy(Extended(outline, depth), flank, shadow: 10);
        canvas.Glossy(outline, color, shadow: 6);
    }

    /// A gun's barrel that begins at this point.
    public static void Barrel(this Canvas canvas, double x, double y, double z, double radius, double length, string color)
    {
        using var front = canvas.Front(x, y, z + length);
        canvas.Glossy(Extended(Circle(0, 0, radius), length), color, shadow: 6);
        canvas.Flat(Circle(0, 0, radius), Mix(color, White, .3));
        canvas.Fill(Circle(0, 0, radius * .52), Ink);
    }

    /// Extends an outline on the plane `Front` to the back.
    static Shape Extended(Shape outline, double depth) =>
        outline.Deep(depth * s_turn.Sin / s_turn.Cos, -depth * s_tilt.Sin / s_tilt.Cos / s_turn.Cos);

    /// A fan in its ring.
    public static void Fan(this Canvas canvas, double x, double y, double z, double radius, string color, double height = 13)
    {
        using var middle = canvas.Around(x, y, z);
        var top = Oval(0, 0, radius, radius * .4);
        canvas.Glossy(top.Deep(0, height), color, shadow: 6);
        canvas.Flat(top, Mix(color, White, .25));
        canvas.Inked(Oval(0, 1, radius * .76, radius * .27), Glass);
        using (canvas.Stretched(1, .37))
            foreach (var blade in Ring(0, 0, radius * .6, 3, start: 105).All)
                canvas.Stroke(Line((0, 0), blade), Silver, 7);
        canvas.Inked(Oval(0, 0, radius * .16, radius * .1), Amber, 3);
    }

    /// What connects a fan with the body.
    public static void Arm(this Canvas canvas, Corner from, Corner to) => canvas.Cord(Line(from, to), Steel, 15);
}
