/*
 * Builds the puppet of the drone with two barrels and turns it into JSON. `Flies` adds the
 * movements that such drones share, and idling and attacking are added here. Part names tie it
 * together: movements look parts up by them, and `FallsApart` throws off those that start with
 * "fan".
 */
namespace FX.Drones;

static partial class Gunner
{
    [Json("1100045")]
    static object Figure() =>
        new Puppet(
            "1100045",
            new("arm_l", -25, 25),
            new("arm_r", 25, 25),
            new("fan_l", -55, 52, "fan1"),
            new("fan_r", 55, 52, "fan2"),
            new("body", 0, 0),
            new("eyes", 0, 5),
            new("barrel_l", -18, -28, "barrel"),
            new("barrel_r", 18, -28, "barrel"),
            new("flash_l", -18, -30, Puppet.Nothing),
            new("flash_r", 18, -30, Puppet.Nothing)
        )
        {
            Always = TurnsItsFans,
        }
            .Flies(drone => drone.Shows("eyes", "eyes_hit"))
            .Moves("idle", 1.6, Waits, loops: true)
            .Moves("attack", .4, FiresTwice)
            .ToJson();

    static void TurnsItsFans(PuppetMovement drone)
    {
        // The right fan is one picture ahead, so the two never show the same one.
        drone.Repeats("fan_l", .04, "fan1", "fan2", "fan3");
        drone.Repeats("fan_r", .04, "fan2", "fan3", "fan1");
    }

    /// Blinks while it hovers.
    static void Waits(PuppetMovement drone)
    {
        drone.Hovers();
        drone.Part("eyes").Stretches("1.25: 1,1; 1.31: 1,0.1; 1.38: 1,1");
    }

    static void FiresTwice(PuppetMovement drone)
    {
        drone.Fires("barrel_l", "flash_l", at: .02);
        drone.Fires("barrel_r", "flash_r", at: .14);
        // The body shrinks at 0.05 and 0.17, just before each barrel is furthest back, at 0.06 and
        // 0.18.
        drone.Whole.Grows("0.05: 0.95 out; 0.1: 1; 0.17: 0.95 out; 0.35: 1");
    }
}
