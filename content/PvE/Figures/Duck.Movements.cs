/*
 * Describes the duck's parts and movements for the JSON named "duck". Figure gives each movement a
 * length in seconds and a method that adds keys to it. Most of these methods start with a shared
 * helper, Flaps for the flying ones and IsHurt for the hits, and then add what is special. The hat
 * hangs on the head, so its own keys come on top of the head's and the whole duck's.
 */
namespace PvE.Figures;

static partial class Duck
{
    [Json("duck")]
    static object Figure() =>
        new Puppet(
            "duck",
            new("bang", 0, 62, Puppet.Nothing, On: Puppet.Ground),
            new("feet", 0, 15),
            new("wing_l", -35, 57),
            new("wing_r", 35, 57),
            new("body", 0, 52),
            new("head", 0, 99),
            new("hat", 0, 30, On: "head"),
            Puffs.At(62)
        )
            .Looks("dandy", ("hat", "hats"))
            .Moves("idle", .5, Waits, loops: true)
            .Moves("move", .36, duck => Flaps(duck, 30), loops: true)
            .Moves("move_left", .36, duck => Leans(duck, 11), loops: true)
            .Moves("move_right", .36, duck => Leans(duck, -11), loops: true)
            .Moves("attack", .5, Quacks)
            .Moves("hit_head", .4, LiftsItsHat)
            .Moves("hit_body", .4, IsSquashed)
            .Moves("destroy", .65, TipsOver)
            .Moves("fly_away", 2, Flees)
            .ToJson();

    static void Waits(PuppetMovement duck)
    {
        Flaps(duck, 24);
        duck.Part("head").Rocks(-3, ahead: true);
    }

    /// <summary>
    /// The wings beat and the whole body bobs with them. The callers differ in the angle, 24 when
    /// waiting or quacking and 30 when moving.
    /// </summary>
    static void Flaps(PuppetMovement duck, double degrees)
    {
        duck.Pair("wing_l").Rocks(-degrees, ahead: true);
        duck.Whole.Sways(0, -4.5, ahead: true);
    }

    /// Leans to the side to which it flies, but keeps its head almost upright.
    static void Leans(PuppetMovement duck, double degrees)
    {
        Flaps(duck, 30);
        duck.Whole.Turns($"{degrees}");
        duck.Part("feet").Turns($"{degrees}");
        // For 11 degrees the head turns back by 7.7, so 3.3 of the lean remain. The feet add
        // another 11 to it.
        duck.Part("head").Turns($"{degrees * -.7}");
    }

    static void Quacks(PuppetMovement duck)
    {
        Flaps(duck, 24);
        // The head draws back until 0.1, then shoots forward and dips at 0.2, and is at rest again
        // when the movement ends at 0.5.
        duck.Part("head").Grows("0.1: 0.9 out; 0.2: 1.2 out; 0.5: 1");
        duck.Part("head").Rises("0.1: 0; 0.2: -8 out; 0.5: 0");
    }

    static void LiftsItsHat(PuppetMovement duck)
    {
        IsHurt(duck);
        duck.Whole.Turns("0.07: -16 out; 0.4: 0 over");
        duck.Part("hat").Rises("0.12: 30 out; 0.3: 0 in");
        duck.Part("hat").Turns("0.12: 18; 0.3: 0");
    }

    static void IsSquashed(PuppetMovement duck)
    {
        IsHurt(duck);
        duck.Whole.Stretches("0.07: 1.12,0.84 out; 0.4: 1,1 over");
        // The hat starts to rise at 0.05, about when the body is flattest, and lands before the
        // body has recovered.
        duck.Part("hat").Rises("0.05: 0; 0.15: 12 out; 0.3: 0 in");
    }

    /// <summary>
    /// The wings are back at 0.4, which is the length of both hit movements.
    /// </summary>
    static void IsHurt(PuppetMovement duck)
    {
        duck.Shows("head", "head_hit");
        duck.Pair("wing_l").Turns("0.08: -50 out; 0.4: 0");
    }

    /// Falls over backwards like a target of tin. Its hat isn't seen here, because it flies over the page to the player.
    static void TipsOver(PuppetMovement duck)
    {
        IsHurt(duck);
        duck.Shows("bang", "0: pow; 0.16: none");
        duck.Part("bang").Grows("0: 0.6; 0.08: 1.15 out; 0.16: 1.25");
        duck.Part("bang").Turns("0.16: 14");
        duck.Whole.Turns("0.24: 10");
        duck.Whole.Stretches("0.07: 1.15,0.9 out; 0.24: 1.05,0.08 in");
        // The body is squashed to .08 of its height at this moment, so little is left to vanish.
        // The cloud starts at .19, a little earlier, and hides the change.
        duck.Vanishes(.24);
        duck.Fades("hat", "0");
        duck.LeavesACloud(.19);
    }

    /// Flies off so suddenly that its hat stays behind.
    static void Flees(PuppetMovement duck)
    {
        duck.Shows("head", "head_hit");
        duck.Pair("wing_l").Rocks(-46, times: 14, ahead: true);
        duck.Whole.Moves("0.14: 0,-14 out; 1.2: 190,1300 in");
        duck.Whole.Stretches("0.14: 1.12,0.84 out; 0.24: 1,1");
        // These keys cancel the flight of the whole duck: 190 - 190 = 0 sideways and 1300 - 1450 =
        // -150 upwards, so the hat drops by 150. If the duck's path changes, these numbers must
        // change with it.
        duck.Part("hat").Moves("0.14: 0,0; 1.2: -190,-1450 in");
        duck.Part("hat").Turns("0.14: 0; 1.2: 130 in");
        duck.Fades("hat", "0.9: 1; 1.2: 0");
    }
}
