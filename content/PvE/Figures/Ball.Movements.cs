/*
 * Describes the ball's parts, looks and movements and turns them into the JSON named "ball".
 * Figure lists the parts and passes Floats and Bursts as the methods that fill in the keys of a
 * movement. The times in these keys are seconds and have to fit the length given in Moves, 1.6 for
 * the loop and .45 for the end.
 */
using Engine;

namespace PvE.Figures;

static partial class Ball
{
    [Json("ball")]
    static object Figure() =>
        new Puppet(
            "ball",
            new("orb", 0, 39),
            new("treat", 0, 0, "aid", On: "orb"),
            new("mote1", 0, 39, "mote"),
            new("mote2", 0, 39, "mote"),
            new("burst", 0, 39, Puppet.Nothing)
        )
            .Looks("pepper", ("aid", "pepper"))
            .Looks("bomb", ("aid", "bomb"), ("orb", "orb_bad"))
            .Moves("idle", 1.6, Floats, loops: true)
            .Moves("destroy", .45, Bursts)
            .ToJson();

    static void Floats(PuppetMovement ball)
    {
        ball.Whole.Rises("0.8: 9; 1.6: 0");
        // One pulse takes 0.8 seconds, so two of them fill the loop of 1.6.
        ball.Part("orb").Grows("0.4: 1.06; 0.8: 1", times: 2);
        ball.Part("mote1").Moves(Orbit(0));
        // Half a circle ahead of the other spark, so the two stay opposite each other.
        ball.Part("mote2").Moves(Orbit(.5));

        // A flat circle that leans to the right. `start` is the part of it that the spark has already flown
        static Keys Orbit(double start) => new([.. Enumerable.Range(0, 9).Select(i => At(i * .2, start + i / 8.0))]);

        // `way` counts turns: 0 gives 62,18, a quarter gives 0,20 and a half gives -62,-18.
        // Orbit's nine keys are an eighth of a turn apart, so the last is where the first was and
        // the loop has no jump.
        static Key At(double time, double way)
        {
            var (sin, cos) = Math.SinCos(way * 2 * Math.PI);
            return new(time, [62 * cos, 20 * sin + 18 * cos], Arrival.Line);
        }
    }

    static void Bursts(PuppetMovement ball)
    {
        ball.Part("orb").Grows("0.08: 1.25 out; 0.22: 0 in");
        // The ring appears at 0.1 and is held at 0.4 of its size until then, so it starts small
        // while the orb is shrinking.
        ball.Shows("burst", "0: none; 0.1: ring");
        ball.Part("burst").Grows("0: 0.4; 0.1: 0.4; 0.45: 1.5 out");
        ball.Fades("burst", "0.15: 1; 0.45: 0");
        ball.Part("mote1").Moves("0: 20,0; 0.45: 80,50 out");
        ball.Fades("mote1", "0.2: 1; 0.45: 0");
        ball.Part("mote2").Moves("0: -20,0; 0.45: -80,40 out");
        ball.Fades("mote2", "0.2: 1; 0.45: 0");
    }
}
