/*
 * Draws the parts of the drone that carries lightning: body, fan, two faces, bolt and arms. Both
 * faces are glowing lines made for the dark window of the body, and the bolt comes from the
 * drawings of the icons.
 */
namespace FX.Drones;

/// The drone that carries lightning and makes others faster.
static class Quickener
{
    const double Size = .6;

    const string Glow = "#C9FFE9";

    [PuppetPicture("1100048/body", Scale = Size)]
    static void Body(Canvas canvas)
    {
        canvas.Glossy(Circle(0, 0, 84), Paint.Soft("#7BE6C4", "#46B79F"), shadow: 20);
        canvas.Window(Box(-54, -42, 54, 26).Soft(32));
    }

    [PuppetPicture("1100048/fan", Scale = Size, Frames = 3)]
    static void Fan(Canvas canvas, int frame) => canvas.Fan(frame, 62, Gold);

    [PuppetPicture("1100048/face", Scale = Size)]
    static void HappyFace(Canvas canvas)
    {
        // These arcs are centred on 0 and the mouth on 180, so they bend in opposite ways: arched
        // eyes above a smile.
        canvas.Stroke(Together(Both(Arc(25, 2, 14, -75, 75))), Glow, 9);
        canvas.Stroke(Arc(0, 7, 10, 110, 250), Glow, 7);
    }

    [PuppetPicture("1100048/face_hit", Scale = Size)]
    static void HurtFace(Canvas canvas)
    {
        canvas.HurtEyes(25, 11, Glow);
        canvas.Fill(Oval(0, 14, 6, 5), Glow);
    }

    /// <summary>
    /// Shares the icon's drawing, so a change there shows here too.
    /// </summary>
    [PuppetPicture("1100048/bolt", Scale = Size)]
    static void Lightning(Canvas canvas) => Textures.DroneIcon.Drones.Lightning(canvas);

    /// A bent arm with the hand at the lightning.
    [PuppetPicture("1100048/arm_l", -1, Scale = Size)]
    [PuppetPicture("1100048/arm_r", 1, Scale = Size)]
    static void Arm(Canvas canvas, int side) => canvas.Cord(Curve((0, 0), (side * 18, 30), (side * -10, 50)), "#A5F2D8", 20);
}
