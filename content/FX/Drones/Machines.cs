using static Textures.DroneIcon.Space;

namespace FX.Drones;

/// What the flying drones are made of. They look like their icons (Textures/DroneIcon), but they are seen from the front and
/// a little from above.
static class Machines
{
    static readonly (double Sin, double Cos) s_tilt = Math.SinCos(15 * Math.PI / 180);

    /// Where a point in space lies in the picture: x goes to the right, y up, and z to the viewer.
    public static Corner Seen(double x, double y, double z) => new(x, z * s_tilt.Sin - y * s_tilt.Cos);

    /// A body with its front, and the visible part of its upper side.
    public static void Block(this Canvas canvas, Shape front, double depth, string color, string? top = null)
    {
        canvas.Glossy(front.Deep(0, -depth * s_tilt.Sin), top ?? Lit(color, .18), shadow: 0, light: .6);
        canvas.Glossy(front, color, shadow: 12);
    }

    /// The dark glass behind which a drone's eyes are.
    public static void Window(this Canvas canvas, Shape shape) => canvas.Glossy(shape, Glass, shadow: 0, light: .25);

    /// A fan in its ring. Its blades are too fast to be seen one by one. `frame` is from 0 to 2.
    public static void Fan(this Canvas canvas, int frame, double radius, string color, double height = 14)
    {
        var ring = Oval(0, 0, radius, radius * .36);
        canvas.Glossy(ring.Deep(0, height), color, shadow: 6);
        canvas.Flat(ring, Mix(color, White, .28));
        canvas.Inked(Oval(0, 1, radius * .78, radius * .25), Glass);
        canvas.Fill(Oval(0, 1, radius * .7, radius * .21), "#8D86CF", .45);
        foreach (var start in (int[])[90, 270])
        {
            var blade = Arc(0, 0, radius * .5, start + 60 * frame, start + 60 * frame + 74);
            canvas.Stroke(blade.Stretched(1, .28), "#E6E3FF", 6, .9);
        }
        canvas.Inked(Oval(0, 0, radius * .17, radius * .1), Amber, 3);
    }

    /// An arm from the body, at 0, 0, to a fan.
    public static void Arm(this Canvas canvas, double x, double y) =>
        canvas.Cord(Curve((0, 0), (x / 2 + Math.Sign(x) * 10, y / 2 + 8), (x, y)), Steel, 15);

    /// Eyes that are shut tightly after a hit.
    public static void HurtEyes(this Canvas canvas, double apart, double size, string color = "#FFE88A")
    {
        var right = Line((apart - size, -size * .8), (apart + size * .7, 0), (apart - size, size * .8));
        canvas.Stroke(Together(Both(right)), color, 8);
    }
}
