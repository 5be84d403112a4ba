namespace FX.Drones;

/// The drone with one eye and one long barrel.
static partial class Sniper
{
    const double Size = .72;

    const string Lids = "#6A62BD";

    [PuppetPicture("1100046/body", Scale = Size)]
    static void Body(Canvas canvas)
    {
        canvas.Block(Box(-58, -58, 58, 58).Soft(44), 88, "#AAA2F4");
        canvas.Glossy(Circle(0, -6, 46), Amber, shadow: 6);
        canvas.Flat(Circle(0, -6, 34), "#59D6E0");
    }

    [PuppetPicture("1100046/fan", Scale = Size, Frames = 3)]
    static void Fan(Canvas canvas, int frame) => canvas.Fan(frame, 76, "#4FAE9F", 17);

    [PuppetPicture("1100046/iris", Scale = Size)]
    static void Iris(Canvas canvas)
    {
        canvas.Fill(Circle(0, 0, 11), Ink);
        canvas.Fill(Circle(-5, -5, 4.5), White);
    }

    /// The upper lid. It has no outline of its own, because it lies on the eye. `edge` is where it ends: lower while the drone
    /// aims.
    [PuppetPicture("1100046/lid", 2, Scale = Size, Line = 0)]
    [PuppetPicture("1100046/lid_low", 17, Scale = Size, Line = 0)]
    static void Lid(Canvas canvas, int edge)
    {
        var lid = Circle(0, 0, 34).Common(Box(-40, -40, 40, edge));
        canvas.Glossy(lid, Lids, shadow: 0, light: .3);
    }

    [PuppetPicture("1100046/eye_hit", Scale = Size)]
    static void HurtEye(Canvas canvas)
    {
        canvas.Fill(Circle(0, 0, 32), Lids);
        canvas.Stroke(Cross(0, 0, 15), "#C9FFFF", 9);
    }

    /// The barrel points at the player, and has a ring around its end.
    [PuppetPicture("1100046/barrel", Scale = Size)]
    static void Barrel(Canvas canvas)
    {
        canvas.Glossy(Circle(0, 0, 14).Deep(0, -17), "#A5A1E2", shadow: 5);
        canvas.Glossy(Circle(0, 0, 21).Deep(0, -7), Amber, shadow: 6);
        canvas.Flat(Circle(0, 0, 21), Mix(Amber, White, .3));
        canvas.Fill(Circle(0, 1, 11), Ink);
    }

    [PuppetPicture("1100046/flash", Scale = Size)]
    static void Flash(Canvas canvas) => canvas.Spark(50);

    /// The flash in its eye before the drone fires.
    [PuppetPicture("1100046/glint", Scale = Size)]
    static void Glint(Canvas canvas) => canvas.Fill(Star(0, 0, 46, 7, 4), White);
}
