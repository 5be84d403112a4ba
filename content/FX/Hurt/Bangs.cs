/*
 * Draws three screens for a hit: a red mist first, and then one or more jagged bangs over it.
 * `Bang` takes all places at once and paints them in four layers, from the dark outline to the
 * bright middle.
 */
namespace FX.Hurt;

/// The player is hit. The bangs at one edge are small, because a submachine gun hits often.
static class Bangs
{
    const string Dark = "#A82A4E";

    [Screen("screen1")]
    static void Left(Canvas canvas)
    {
        canvas.Mist(Red, .8, .5, Dark);
        Bang(canvas, 8, (-435, -90, 220, 4));
    }

    [Screen("screen2")]
    static void Right(Canvas canvas)
    {
        canvas.Mist(Red, .8, .5, Dark);
        Bang(canvas, 8, (435, 60, 220, 9));
    }

    /// The last hit.
    [Screen("screen_die")]
    static void AllAround(Canvas canvas)
    {
        canvas.Mist(Red, 1, .28, Dark);
        Bang(canvas, 12, (-435, -260, 330, 4), (435, 40, 340, 9), (-415, 420, 260, 12), (60, 757, 300, 17));
    }

    static void Bang(Canvas canvas, double line, params (double X, double Y, double Radius, int Chance)[] bangs)
    {
        canvas.Inked(All(1), Dark, line);
        canvas.Fill(All(.84), Red);
        canvas.Fill(All(.64), "#FFB072");
        canvas.Fill(All(.46), Spark);

        // Each bang is scaled around its own middle and moved afterwards. In the other order, the
        // smaller layers would slide towards the middle of the screen. Every layer passes the same
        // `chance` for a bang.
        Shape All(double size) => Together(bangs.Select(bang => One(bang.Radius, bang.Chance).Scaled(size).At(bang.X, bang.Y)));

        static Shape One(double radius, int chance) =>
            Burst(radius / 2, Spikes(13, radius, less: .72, start: 94, chance: chance, loose: .2));
    }
}
