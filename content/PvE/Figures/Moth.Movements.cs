/*
 * Builds the moth as a puppet and turns it into JSON. Figure places the parts by x and height
 * above the ground, then ties each movement's name and length in seconds to a method that sets its
 * key times. Picture names such as body_hit refer to what the other half of Moth draws, so the two
 * halves must be renamed together.
 */
namespace PvE.Figures;

static partial class Moth
{
    [Json("moth")]
    static object Figure() =>
        new Puppet(
            "moth",
            new("glow", 0, 56),
            new("wing_l", -8, 63),
            new("wing_r", 8, 63),
            new("body", 0, 58),
            new("bomb", 0, 8, "bomb1"),
            new("blast", 0, 39, Puppet.Nothing, On: Puppet.Ground),
            Puffs.At(46)
        )
        {
            Always = moth => moth.Repeats("bomb", .08, "bomb1", "bomb2"),
        }
            .Moves("idle", .4, moth => Flaps(moth, .6), loops: true)
            .Moves("move", .26, Hurries, loops: true)
            .Moves("hit_body", .35, Staggers)
            .Moves("destroy", .85, Falls)
            .Moves("explode", .8, Explodes)
            .ToJson();

    /// The wings are seen from the front, so they seem to be narrower while they are back: `width` is a factor.
    static void Flaps(PuppetMovement moth, double width)
    {
        var half = moth.Seconds / 2;
        // With idle's .4 seconds and a width of .6, the wings are narrowest at .2 and full again
        // at .4, so the loop closes without a jump.
        moth.Pair("wing_l").Stretches($"{half}: {width},1.04; {moth.Seconds}: 1,1");
        moth.Whole.Rises($"{half}: 9; {moth.Seconds}: 0");
        moth.Part("bomb").Rocks(-7, ahead: true);
    }

    static void Hurries(PuppetMovement moth)
    {
        Flaps(moth, .55);
        moth.Part("body").Rocks(-4, ahead: true);
    }

    static void Staggers(PuppetMovement moth)
    {
        moth.Shows("body", "body_hit");
        moth.Whole.Turns("0.06: 16 out; 0.35: 0 over");
        moth.Whole.Rises("0.06: 12 out; 0.35: 0");
        moth.Pair("wing_l").Stretches("0.08: 0.5,1 out; 0.35: 1,1");
    }

    static void Falls(PuppetMovement moth)
    {
        moth.Shows("body", "body_hit");
        moth.Whole.Turns("0.4: -70 in");
        // Hops 14 up, then drops to 46 below its place by .4, when it vanishes and the cloud
        // starts.
        moth.Whole.Moves("0.1: 0,14 out; 0.4: 20,-46 in");
        moth.Vanishes(.4);
        moth.LeavesACloud(.4);
    }

    /// The moth's bomb explodes in front of the player.
    static void Explodes(PuppetMovement moth)
    {
        moth.Whole.Grows("0.08: 0.9; 0.26: 1.3 in");
        moth.Vanishes(.26);
        // The first flame replaces the moth at .26. The last one goes at .45, after the cloud has
        // begun at .4, so no empty moment lies between them.
        moth.Shows("blast", "0: none; 0.26: blast1; 0.33: blast2; 0.45: none");
        moth.Part("blast").Grows("0: 0.8; 0.26: 0.8; 0.45: 1.25 out");
        moth.LeavesACloud(.4);
    }
}
