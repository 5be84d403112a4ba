/*
 * Describes the flying bulb's parts and movements for the JSON named "idea". Figure gives each
 * method a length in seconds. Flaps serves both loops, while a hit, a fall and a flash have
 * methods of their own.
 */
namespace PvE.Figures;

static partial class Idea
{
    [Json("idea")]
    static object Figure() =>
        new Puppet("idea", new("glow", 0, 62), new("wing_l", -32, 54), new("wing_r", 32, 54), new("bulb", 0, 62), Puffs.At(56))
            .Moves("idle", .4, Flaps, loops: true)
            .Moves("move", .24, Hurries, loops: true)
            .Moves("hit_body", .35, Staggers)
            .Moves("destroy", .85, Falls)
            .Moves("explode", .4, Flashes)
            .ToJson();

    static void Flaps(PuppetMovement idea)
    {
        // The keys follow from the movement's length, so the same beat takes 0.4 seconds in "idle"
        // and 0.24 in "move". It ends at 26 degrees, where it began, and the loop has no jump.
        var half = idea.Seconds / 2;
        idea.Pair("wing_l").Turns($"0: 26; {half}: -34; {idea.Seconds}: 26");
        idea.Whole.Sways(0, -6, ahead: true);
        idea.Part("glow").Grows($"{half}: 1.12; {idea.Seconds}: 1");
    }

    static void Hurries(PuppetMovement idea)
    {
        Flaps(idea);
        idea.Part("bulb").Rocks(-5, ahead: true);
    }

    static void Staggers(PuppetMovement idea)
    {
        idea.Shows("bulb", "bulb_hit");
        idea.Part("bulb").Turns("0.06: 18 out; 0.35: 0 over");
        idea.Whole.Rises("0.06: 12 out; 0.35: 0");
    }

    static void Falls(PuppetMovement idea)
    {
        idea.Shows("bulb", "bulb_hit");
        idea.Whole.Turns("0.4: -200 in");
        idea.Whole.Moves("0.1: 0,16 out; 0.4: 16,-50 in");
        // The bulb vanishes when its fall ends and the cloud replaces it, with 0.45 seconds left
        // for that.
        idea.Vanishes(.4);
        idea.LeavesACloud(.4);
    }

    /// The bulb's light fills the screen (FX/Blind).
    static void Flashes(PuppetMovement idea)
    {
        idea.Whole.Grows("0.2: 1.4 in");
        idea.Part("glow").Grows("0.2: 2.4 in");
        // Bulb and glow are at their largest here, halfway through the movement.
        idea.Vanishes(.2);
    }
}
