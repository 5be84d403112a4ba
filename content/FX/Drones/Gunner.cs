/*
 * Draws the parts of the drone with two barrels. Barrel, fan and flash are drawn once, and the
 * puppet in the other half of this class uses each of them on both sides.
 */
namespace FX.Drones;

/// The drone with two barrels.
static partial class Gunner
{
    [PuppetPicture("1100045/body")]
    static void Body(Canvas canvas)
    {
        foreach (var ear in Both(Oval(72, 8, 15, 24)))
            canvas.Glossy(ear, Brass, shadow: 5);
        // Covers the inner part of the ears, which reach from 57 to 87 while the body ends at 70.
        // They must therefore be drawn first.
        canvas.Block(Box(-70, -56, 70, 62).Soft(36), 92, "#FF6A4A");
        canvas.Window(Box(-58, -42, 58, 20).Soft(24));
    }

    [PuppetPicture("1100045/arm_l", -52)]
    [PuppetPicture("1100045/arm_r", 52)]
    static void Arm(Canvas canvas, int x) => canvas.Arm(x, -34);

    [PuppetPicture("1100045/fan", Frames = 3)]
    static void Fan(Canvas canvas, int frame) => canvas.Fan(frame, 46, "#B3AFF0");

    [PuppetPicture("1100045/eyes")]
    static void Eyes(Canvas canvas) => canvas.Eyes(27, 18, (0, 3), "#FFE88A", anger: .45);

    /// <summary>
    /// Relies on the default colour of `HurtEyes`, which equals the one in `Eyes`. Change both
    /// together.
    /// </summary>
    [PuppetPicture("1100045/eyes_hit")]
    static void HurtEyes(Canvas canvas) => canvas.HurtEyes(27, 15);

    /// A barrel that points at the player.
    [PuppetPicture("1100045/barrel")]
    static void Barrel(Canvas canvas)
    {
        const string Metal = "#A5A1E2";
        canvas.Glossy(Circle(0, 0, 22).Deep(0, -11), Metal, shadow: 6);
        canvas.Flat(Circle(0, 0, 22), Mix(Metal, White, .3));
        canvas.Fill(Circle(0, 1, 12), Ink);
        canvas.Stroke(Arc(0, 1, 12, 120, 210), "#8D86CF", 3, .6);
    }

    [PuppetPicture("1100045/flash")]
    static void Flash(Canvas canvas) => canvas.Spark(44);
}
