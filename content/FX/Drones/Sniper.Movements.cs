/*
 * Builds the puppet of the one-eyed drone as JSON, with the shared movements from `Flies` plus
 * idling and an attack. Its eye is made of two parts, iris and eyelid, whose pictures are swapped
 * to aim or to show pain.
 */
namespace FX.Drones;

static partial class Sniper
{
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
        // The iris is a part of its own and would otherwise stay visible with the shut eye.
        drone.Shows("iris", Puppet.Nothing);
    }

    static void AimsAndFires(PuppetMovement drone)
    {
        drone.Shows("eyelid", "lid_low");
        drone.Shows("glimmer", "0: glint; 0.14: none");
        drone.Part("glimmer").Grows("0: 0.3; 0.14: 1.2 out");
        drone.Part("glimmer").Turns("0.14: 60 line");
        // Starts after the glint has gone at 0.14. The barrel is furthest back at 0.2, together
        // with the body.
        drone.Fires("barrel", "muzzle", at: .16);
        drone.Whole.Rises("0.15: 0; 0.2: 10 out; 0.4: 0");
        drone.Whole.Grows("0.15: 1; 0.2: 0.92 out; 0.4: 1");
    }
}
