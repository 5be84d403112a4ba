/*
 * Describes the roadblock's parts, its two stages of damage and its movements for the JSON named
 * "barrier". Both boards use the picture "board" and both lamps "lamp", so a look names a picture
 * once to change the pair. Figure hands each movement method to Moves with its length in seconds,
 * and the keys inside must fit that length.
 */
namespace PvE.Figures;

static partial class Barrier
{
    [Json("barrier")]
    static object Figure() =>
        new Puppet(
            "barrier",
            new("legs", 0, 0),
            new("low", 0, 37, "board"),
            new("high", 0, 76, "board"),
            new("lamp_l", -59, 95, "lamp"),
            new("lamp_r", 59, 95, "lamp"),
            Puffs.At(56)
        )
            .Looks("damaged_1", ("board", "board_1"))
            .Looks("damaged_2", ("board", "board_2"), ("lamp", "lamp_off"))
            .Moves("idle", 1, Blinks, loops: true)
            .Moves("hit_body", .35, Shakes)
            .Moves("destroy", .9, FliesApart)
            .ToJson();

    /// <summary>
    /// The lamps swap at half of the one-second loop, so one is lit while the other is dark.
    /// </summary>
    static void Blinks(PuppetMovement barrier)
    {
        barrier.Shows("lamp_l", "0: lamp; 0.5: lamp_off");
        barrier.Shows("lamp_r", "0: lamp_off; 0.5: lamp");
    }

    static void Shakes(PuppetMovement barrier)
    {
        // This movement ends at 0.35, before the swap at 0.5, so the left lamp stays lit and the
        // right one dark throughout.
        Blinks(barrier);
        barrier.Whole.Turns("0.05: -3.5 out; 0.13: 2.5; 0.22: -1; 0.35: 0");
        barrier.Part("high").Moves("0.05: 3,-3 out; 0.3: 0,0");
    }

    /// <summary>
    /// The boards fly to opposite sides and turn in opposite directions, the lower one slightly
    /// earlier. The last part has faded at 0.6 of the 0.9 seconds, which leaves time for the cloud.
    /// </summary>
    static void FliesApart(PuppetMovement barrier)
    {
        barrier.Part("high").Moves("0.16: -10,60 out; 0.5: -34,-40 in");
        barrier.Part("high").Turns("0.5: 120 line");
        barrier.Fades("high", "0.45: 1; 0.6: 0");
        barrier.Part("low").Moves("0.14: 16,34 out; 0.44: 40,-20 in");
        barrier.Part("low").Turns("0.44: -90 line");
        barrier.Fades("low", "0.4: 1; 0.55: 0");
        barrier.Part("lamp_l").Moves("0.3: -50,50 out");
        barrier.Part("lamp_r").Moves("0.3: 50,60 out");
        barrier.Pair("lamp_l").Turns("0.4: 300 line");
        foreach (var lamp in (string[])["lamp_l", "lamp_r"])
        {
            barrier.Shows(lamp, "lamp_off");
            barrier.Fades(lamp, "0.25: 1; 0.4: 0");
        }
        // The legs don't fade slowly but disappear at the moment when the cloud comes.
        barrier.Fades("legs", "0.3: 1; 0.31: 0 jump");
        barrier.LeavesACloud(.3);
    }
}
