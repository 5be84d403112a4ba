/*
 * Draws two things close to the viewer as a layer of their own, so they can lie over whatever is
 * between it and the back. Nearest sets each place, and the other methods draw around a foot at
 * the origin with negative y upwards. Inside them the order of the strokes makes the depth.
 */
namespace Prefabs.Battle.Bg;

static partial class Depot
{
    /// The things between the player and his opponent.
    [Layer("04/near")]
    static void Nearest(Canvas canvas)
    {
        using (s_camera.Stand(canvas, -1.5, 2.7))
        using (canvas.At(0, 0, scale: .78))
            Umbrella(canvas);
        using (s_camera.Stand(canvas, 1.42, 2.65))
            SwitchLever(canvas);
    }

    /// An open umbrella that lies upside down and collects the rain.
    static void Umbrella(Canvas canvas)
    {
        canvas.Fill(Oval(8, 4, 74, 15), Ink, .35);
        canvas.Outlined("M0,-6 L22,-96 q4,-14 15,-11 t6,14", "#E0B07A", 6, 4.5);
        // The inside of the cloth covers the handle's lower end, so the handle seems to come out
        // of the umbrella. The water follows, and then the outside, which hides the lower front of
        // both.
        canvas.Inked("M-74,-44 Q0,-66 74,-40 Q0,-22 -74,-44 Z", "#4A2F66", 7);
        canvas.Fill("M-50,-42 Q0,-54 50,-40 Q0,-28 -50,-42 Z", "#8FA6E6");
        canvas.Stroke("M-30,-41 Q0,-47 22,-41 M-8,-37 H10", "#E8ECFF", 3.5, .8);
        canvas.Inked(
            "M-74,-44 Q-62,2 0,4 Q62,2 74,-40 Q36,-26 0,-27 T-74,-44 Z",
            "#E4574F",
            7,
            shade: "M16,-40 H80 V8 H-10 Q20,-8 16,-40 Z",
            light: "M-66,-38 Q-58,-12 -34,-2 L-44,-4 Q-66,-18 -72,-40 Z"
        );
        canvas.Stroke("M-34,-33 Q-28,-8 -6,3 M32,-31 Q26,-6 4,3", Ink, 4);
        // One drop is defined at the origin and moved to two places, so a change to its shape
        // affects both.
        Shape drop = "M0,0 q-5,8 0,11 t0,-11 z";
        canvas.Inked(drop.At(30, -74), "#C9D6FF", 3);
        canvas.Inked(drop.At(-20, -66), "#C9D6FF", 3);
    }

    /// The lever of a railway switch. Somebody has left his cap there.
    static void SwitchLever(Canvas canvas)
    {
        canvas.Fill(Oval(4, 2, 40, 9), Ink, .35);
        canvas.Outlined("M0,-6 L-14,-128", "#8D88CF", 11, 6.5);
        canvas.Outlined("M-13,-118 L-15,-142", Red, 21, 7.5);
        canvas.Stroke("M-17,-120 L-19,-141", "#FFD0B0", 5, .8);
        // The base comes after the lever and hides its foot, so the lever seems to stick in it.
        canvas.Inked("M-28,-30 H28 L36,0 H-36 Z", "#4A4590", 8, shade: "M6,-34 H42 V4 H-6 Z", light: "M-25,-27 H20 V-23 H-26 Z");
        canvas.Inked("M20,-36 C20,-60 60,-60 60,-36 Z", Amber, 7, shade: "M42,-62 H64 V-32 H34 Q46,-44 42,-62 Z");
        canvas.Inked(Oval(40, -33, 24, 5), "#FFF3C8", 6);
    }
}
