/*
 * Draws the parts of a mirror ball drone: ball, arms, fan and three states of its eyes. Ball and
 * eyes both go through `Machines.Seen`, which tilts the view by 15 degrees, so the eyes follow the
 * ball's curve. `OnBall` is the shared way to place them.
 */
using Textures.DroneIcon;

namespace FX.Drones;

/// The mirror ball that throws shots back.
static class Avenger
{
    const string Pink = "#FF8FB0";

    /// The ball turns by one mirror in three pictures.
    [PuppetPicture("1100049/ball", Frames = 3)]
    static void Ball(Canvas canvas, int frame)
    {
        // The pictures start at -92, -84 and -76. A fourth would start at -68, one mirror further
        // on, so the first picture can follow the last without a jump.
        canvas.BlindMirrorBall(Machines.Seen, firstMirror: -92 + 8 * frame);
        canvas.Glossy(Oval(0, -95, 25, 9).Deep(0, 18), Gold, shadow: 5);
    }

    [PuppetPicture("1100049/arm_l", -30)]
    [PuppetPicture("1100049/arm_r", 30)]
    static void Arm(Canvas canvas, int x) => canvas.Arm(x, -16);

    [PuppetPicture("1100049/fan", Frames = 3)]
    static void Fan(Canvas canvas, int frame) => canvas.Fan(frame, 38, Gold);

    [PuppetPicture("1100049/eyes")]
    static void Eyes(Canvas canvas)
    {
        foreach (var side in (int[])[-1, 1])
        {
            var eye = Corners(OnBall(side * 7, 2), OnBall(side * 9, 17), OnBall(side * 44, 27), OnBall(side * 40, 3));
            canvas.Fill(eye.Soft(5), Pink);
            var (x, y) = OnBall(side * 22, 10);
            canvas.Fill(Oval(x, y, 6, 7), "#FFF6FA");
        }
    }

    /// The eyes glow while the drone throws a shot back.
    [PuppetPicture("1100049/eyes_cast")]
    static void GlowingEyes(Canvas canvas)
    {
        foreach (var side in (int[])[-1, 1])
        {
            var (x, y) = OnBall(side * 26, 11);
            canvas.Shine(x, y, 62, "#FF5B90", .9, White);
            // The same four-cornered eye as in `Eyes`, but opened wider: turns 5 to 49 instead of
            // 7 to 44. It comes after the shine so that it stays on top.
            var eye = Corners(OnBall(side * 5, -3), OnBall(side * 7, 21), OnBall(side * 49, 30), OnBall(side * 46, -4));
            canvas.Fill(eye.Soft(5), "#FFE6EE");
        }
    }

    [PuppetPicture("1100049/eyes_hit")]
    static void HurtEyes(Canvas canvas)
    {
        var (x, y) = OnBall(25, 11);
        // `CrossedEyes` gets only the distance from the middle, so the height on the ball has to
        // come from moving the canvas.
        using (canvas.At(0, y))
            canvas.CrossedEyes(x, 12, Pink, 9);
    }

    static Corner OnBall(double turn, double lift) => MirrorBalls.OnBall(Machines.Seen, turn, lift);
}
