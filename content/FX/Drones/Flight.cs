namespace FX.Drones;

/// How drones move that are puppets. The movements of all others are in their effect.json.
static class Flight
{
    /// Adds what these drones have in common. `hurt` shows the drone's face after a hit.
    public static Puppet Flies(this Puppet puppet, Action<PuppetMovement> hurt) =>
        puppet
            .Moves("appear", .5, Appears)
            .Moves("move", .8, Sways, loops: true)
            .Moves("hit_head", .35, hurt + Staggers)
            .Moves("hit_body", .35, hurt + IsSquashed)
            .Moves("destroy", .95, hurt + FallsApart);

    static void Appears(PuppetMovement drone)
    {
        drone.Whole.Rises("0: 110; 0.4: 0 over");
        drone.Whole.Grows("0: 0.2; 0.3: 1 out");
    }

    public static void Hovers(this PuppetMovement drone)
    {
        drone.Whole.Rises("0.8: 7; 1.6: 0");
        drone.Whole.Rocks(-1.5, ahead: true);
    }

    static void Sways(PuppetMovement drone)
    {
        drone.Whole.Rises("0.2: 5; 0.6: -5; 0.8: 0");
        drone.Whole.Rocks(-5, ahead: true);
    }

    /// A barrel kicks back, and a flash shows before it.
    public static void Fires(this PuppetMovement drone, string barrel, string flash, double at)
    {
        drone.Part(barrel).Rises($"{at}: 0; {at + .04}: 6 out; {at + .16}: 0");
        drone.Part(barrel).Grows($"{at}: 1; {at + .04}: 0.86 out; {at + .16}: 1");
        drone.Shows(flash, $"0: none; {at}: flash; {at + .08}: none");
        drone.Part(flash).Grows($"0: 0.6; {at}: 0.6; {at + .07}: 1 out");
    }

    static void Staggers(PuppetMovement drone)
    {
        drone.Whole.Turns("0.06: 15 out; 0.35: 0 over");
        drone.Whole.Moves("0.06: 8,10 out; 0.35: 0,0");
    }

    static void IsSquashed(PuppetMovement drone)
    {
        drone.Whole.Stretches("0.06: 1.1,0.86 out; 0.35: 1,1 over");
        drone.Whole.Rises("0.06: -12 out; 0.35: 0");
    }

    /// Falls and vanishes in the fire that effect.json shows. Its fans or wings fly off.
    static void FallsApart(PuppetMovement drone)
    {
        drone.Whole.Rises("0.12: 22 out; 0.48: -46 in");
        drone.Whole.Turns("0.48: -38 in");
        drone.Vanishes(.48);
        foreach (var part in drone.Parts.Where(part => part.Name.StartsWith("fan") || part.Name.StartsWith("wing")))
        {
            var isRight = part.Right > 0;
            drone.Part(part.Name).Moves($"0.1: 0,0; 0.55: {(isRight ? 80 : -70)},90 out");
            drone.Part(part.Name).Turns($"0.1: 0; 0.55: {(isRight ? -300 : 340)} line");
            drone.Fades(part.Name, "0.45: 1; 0.6: 0");
        }
    }
}
