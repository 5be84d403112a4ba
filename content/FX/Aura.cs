namespace FX;

/// The ring on the ground around somebody who is helped.
static class Aura
{
    /// Draws the glowing ring. `dashes` is the number of the dashes inside of it.
    public static void Ring(Canvas canvas, string color, string edge, int dashes = 0)
    {
        var light = Outwards((0, color, 0), (.6, color, .12), (.88, color, .5), (.94, edge, .9), (1, edge, 0));
        canvas.Fill(Circle(0, 0, 140), light);
        for (var dash = 0; dash < dashes; dash++)
            canvas.Stroke(Arc(0, 0, 104, 0, 200.0 / dashes).Turned(dash * 360.0 / dashes), edge, 16, .85, flat: true);
    }
}
