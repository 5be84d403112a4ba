/*
 * Puts the lamps, the car, the crates and the oranges on the finished ground. Things calls the
 * painters one after another, with each shadow before the thing that throws it, and all of them
 * share s_camera. The places in s_lamps also tell Lights where to put the glow.
 */
namespace Prefabs.Battle.Bg;

static partial class ShopStreet
{
    static readonly (double X, double Z)[] s_lamps = [(-3.35, 15), (3.35, 17)];

    /// What stands on the road, from far to near. The sun throws long shadows towards the player.
    static void Things(Canvas canvas)
    {
        foreach (var (x, z) in s_lamps)
        {
            LongShadow(canvas, x - .1, x + .1, z, length: 8.5);
            Lamp(canvas, x, z);
        }
        LongShadow(canvas, 1.05, 2.95, 8.6, length: 3.2);
        Car.Draw(canvas, s_camera, 2.05, 8.6, Teal);
        LongShadow(canvas, -2.85, -1.25, 6.1, length: 2.2);
        Street.FootShadow(canvas, -2.1, 6.3, 1.15);
        Crate.Draw(canvas, s_camera, -2.42, 6.2, .86);
        Crate.Draw(canvas, s_camera, -1.55, 6, .7);
        // It's drawn after the other two although its z is the largest, because it rests on the
        // first crate, whose .86 is repeated here as the height.
        Crate.Draw(canvas, s_camera, -2.15, 6.35, .62, height: .86, "#C9784A");
        Oranges(canvas);
    }

    static void LongShadow(Canvas canvas, double left, double right, double z, double length)
    {
        var (x, y) = s_camera.At(left, 0, z);
        var (toX, toY) = s_camera.At(left, 0, z - length);
        // The edges move 3% away from x = 0 while the shadow fades from half to nothing. For the
        // lamp at -3.35 it runs from z = 15 to 6.5, and its outer edge from -3.45 to about -3.55.
        canvas.Fill(
            Ground.On(Corners((left, z), (right, z), (right * 1.03, z - length), (left * 1.03, z - length))),
            Fade(x, y, toX, toY, (0, Ink, .5), (1, Ink, 0))
        );
    }

    /// A street lamp that leans over the road.
    static void Lamp(Canvas canvas, double x, double z)
    {
        // The lamp is drawn leaning to the right, so one at the right side is mirrored to lean
        // over the road. Its light is 50 sideways and 450 high, which Lights nearly repeats in
        // metres: change both together.
        using var place = s_camera.Stand(canvas, x, z, mirrored: x > 0);
        canvas.Outlined("M0,-12 V-440 Q0,-486 42,-486", "#6A62B4", 5, 4);
        canvas.Inked("M-16,0 L-11,-62 H11 L16,0 Z", "#5D55A6", 4, shade: "M0,0 V-70 H20 V0 Z");
        canvas.Inked("M50,-490 L22,-458 H78 Z", "#4A4292");
        canvas.Inked(Oval(50, -450, 15, 9), "#FFF6CF", 3.5);
    }

    /// Somebody has dropped a bag of oranges.
    static void Oranges(Canvas canvas)
    {
        using (s_camera.Stand(canvas, -1.28, 5.25))
        {
            canvas.Fill(Oval(6, 0, 34, 6), Ink, .35);
            canvas.Inked(
                "M-30,0 C-34,-12 -30,-24 -20,-26 L14,-24 L20,-14 L12,-8 L18,-2 L10,2 Z",
                "#E2B07A",
                shade: "M-30,-8 C-10,-4 4,-6 18,-10 V4 H-32 Z",
                light: "M-24,-22 L-4,-22 L-10,-17 H-26 Z"
            );
        }
        foreach (var (x, z) in new[] { (-1, 5.25), (-.8, 5.02), (-1.02, 4.7) })
            using (s_camera.Stand(canvas, x, z))
            {
                canvas.Fill(Oval(3, -1, 10.5, 3), Ink, .35);
                canvas.Inked(Circle(0, -7, 7), "#FF9F3A", 3.5, shade: "M3.5,-14 Q3.5,-2.8 -5.6,0 H9 V-14 Z");
                canvas.Inked("M0,-14 q5,-6 9,-2 q-4,4 -9,2 z", "#4F9A68", 2);
            }
    }
}
