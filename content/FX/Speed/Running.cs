/*
 * Draws the signs of a faster player: a feather, a runner in two steps, a ring and a frame of
 * streaks.
 */
namespace FX.Speed;

/// What shows that somebody is faster for a while.
static class Running
{
    [Thing("feather", 44, 44)]
    static void Feather(Canvas canvas)
    {
        canvas.Glossy("M-70,40 C-60,-10 -20,-56 56,-66 C70,-20 30,40 -40,48 Z", "#FFF6E4", shadow: 9);
        canvas.Stroke("M-88,66 C-50,30 -10,-10 36,-46", Ink, 7);
    }

    [Thing("runner", 92, 92, Frames = 2)]
    static void Runner(Canvas canvas, int frame) => canvas.Runner(left: frame == 1, "#474C9C", "#C9405A");

    [Sprite("ring", 290, 290)]
    static void Ring(Canvas canvas) => Aura.Ring(canvas, Amber, "#FFF0B0", dashes: 14);

    /// Everything rushes past.
    [Screen("screen")]
    static void Frame(Canvas canvas)
    {
        canvas.Mist("#FFC24D", .5);
        // The gap leaves 20 degrees free on each side of the top. Streaks are 5 degrees apart, so
        // seven always fall away, and those near 20 and 340 by chance.
        canvas.Streaks(["#FFF0B0", Gold, White], 72, longest: 170, chance: 21, gap: 40);
    }
}
