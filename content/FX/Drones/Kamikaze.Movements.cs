namespace FX.Drones;

static partial class Kamikaze
{
    [Json("1100050")]
    static object Figure() =>
        new Puppet(
            "1100050",
            new("fuse", 28, 29, "fuse1"),
            new("wing_l", -22, 36),
            new("wing_r", 22, 36),
            new("body", 0, 5),
            new("scarf", 26, -40, "scarf1"),
            new("head", 0, -12)
        )
            .Flies(drone => drone.Shows("head", "head_hit"))
            .Moves("idle", 1.6, Flight.Hovers, loops: true)
            .Moves("attack", .4, Stings)
            .Moves("attack_face", .3, Screams, loops: true)
            .Moves("fly_fx", .64, Buzzes, loops: true)
            .ToJson();

    /// Dives at the player. The game destroys the drone after 0.2 seconds, so it must be there by then.
    static void Stings(PuppetMovement drone)
    {
        drone.Shows("head", "head_attack");
        drone.Whole.Grows("0.04: 0.85 out; 0.18: 1.8 in; 0.4: 1");
        drone.Whole.Rises("0.04: 0; 0.18: -40 in; 0.4: 0");
    }

    static void Screams(PuppetMovement drone)
    {
        drone.Shows("head", "head_attack");
        drone.Part("head").Turns("0: -5; 0.15: 5 line; 0.3: -5 line");
    }

    /// Runs at the same time as all other movements.
    static void Buzzes(PuppetMovement drone)
    {
        drone.Pair("wing_l").Turns("0.08: -34 line; 0.16: 0 line", times: 4);
        drone.Repeats("fuse", .07, "fuse1", "fuse2");
        drone.Repeats("scarf", .14, "scarf1", "scarf2");
    }
}
