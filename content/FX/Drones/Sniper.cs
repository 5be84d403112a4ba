namespace FX.Drones;

/// The drone with one eye and one long barrel.
static class Sniper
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

    /// The upper lid. It's lower while the drone aims. `edge` is where it ends.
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

    /// It points at the player, with a ring around its end.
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

    /// Its eye flashes before it fires.
    [PuppetPicture("1100046/glint", Scale = Size)]
    static void Glint(Canvas canvas) => canvas.Fill(Star(0, 0, 46, 7, 4), White);

    [Json("1100046")]
    static object Figure() =>
        new Puppet(
            "1100046",
            new("body", 0, 0),
            new("iris", 0, -4),
            new("eyelid", 0, 4, "lid"),
            new("barrel", 0, -49),
            new("fan", 0, 62, "fan1"),
            new("glimmer", -9, 14, Puppet.Nothing),
            new("muzzle", 0, -50, Puppet.Nothing)
        )
        {
            Always = drone => drone.Repeats("fan", .04, "fan1", "fan2", "fan3"),
        }
            .Flies(ShutsItsEye)
            .Moves("idle", 1.6, Flight.Hovers, loops: true)
            .Moves("attack", .4, AimsAndFires)
            .ToJson();

    static void ShutsItsEye(PuppetMovement drone)
    {
        drone.Shows("eyelid", "eye_hit");
        drone.Shows("iris", Puppet.Nothing);
    }

    static void AimsAndFires(PuppetMovement drone)
    {
        drone.Shows("eyelid", "lid_low");
        drone.Shows("glimmer", "0: glint; 0.14: none");
        drone.Part("glimmer").Grows("0: 0.3; 0.14: 1.2 out");
        drone.Part("glimmer").Turns("0.14: 60 line");
        drone.Fires("barrel", "muzzle", at: .16);
        drone.Whole.Rises("0.15: 0; 0.2: 10 out; 0.4: 0");
        drone.Whole.Grows("0.15: 1; 0.2: 0.92 out; 0.4: 1");
    }
}
