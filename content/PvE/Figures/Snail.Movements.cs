/*
 * Gives the snail its movements as JSON. The picture is a single part, so crawling and ringing
 * come from stretching, turning and lifting it. Vanishes puts movements of the whole puppet on top
 * of Rings.
 */
namespace PvE.Figures;

static partial class Snail
{
    [Json("snail")]
    static object Figure() =>
        new Puppet("snail", new("glow", 0, 60), new("snail", 0, 60), Puffs.At(50))
            .Moves("idle", .7, snail => Crawls(snail, 1), loops: true)
            .Moves("move", .7, snail => Crawls(snail, 1), loops: true)
            .Moves("move_left", .7, snail => Crawls(snail, 1), loops: true)
            .Moves("move_right", .7, snail => Crawls(snail, -1), loops: true)
            .Moves("attack", .4, Rings)
            .Moves("hit_head", .4, Rings)
            .Moves("hit_body", .4, Rings)
            .Moves("destroy", .9, Vanishes)
            .ToJson();

    /// The picture looks to the left. `way` is -1 for its mirror image.
    static void Crawls(PuppetMovement snail, int way)
    {
        // For -1 the widths run -1, -1.09, -1. The sign has to be the same in each key, or the
        // snail would shrink through zero and flip on its way.
        snail.Part("snail").Stretches($"0: {way},1; 0.35: {way * 1.09},0.95; 0.7: {way},1");
        snail.Part("snail").Rises("0.35: -3; 0.7: 0");
    }

    /// The alarm clock rings.
    static void Rings(PuppetMovement snail)
    {
        snail.Part("snail").Turns("0.04: 9 out; 0.1: -9; 0.16: 8; 0.22: -7; 0.28: 5; 0.4: 0");
        snail.Part("snail").Rises("0.08: 16 out; 0.2: 0 in");
    }

    static void Vanishes(PuppetMovement snail)
    {
        // Rings moves the part and the lines below move the whole, so both add up. The ringing's
        // own hop is over at .2, when the whole begins to rise.
        Rings(snail);
        snail.Whole.Rises("0.2: 0; 0.45: 70 out");
        snail.Whole.Grows("0.3: 1; 0.45: 0.7 in");
        snail.Vanishes(.45);
        // The cloud stands on the ground and does not follow the whole, so it is lifted by the
        // same 70.
        snail.Part("puff").Rises("70");
        snail.LeavesACloud(.45);
    }
}
