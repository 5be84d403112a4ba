/*
 * Draws one scarecrow around its foot at the origin, with negative y upwards. Draw paints from
 * back to front: the shadow, the poles, the straw, then the shirt and the head, which cover the
 * poles behind them. The caller sets the place and the size by what it does to the canvas
 * beforehand.
 */
namespace Prefabs.Battle.Bg;

/// The scarecrow, with a helmet and a target that somebody has hit. It's measured in centimetres.
static class Scarecrow
{
    public static void Draw(Canvas canvas)
    {
        canvas.Fill(Oval(6, 0, 30, 6), Ink, .35);
        canvas.Outlined("M0,0 V-150 M-62,-112 H62", "#C98B5A", 11, 4);
        // Only the straw of the right sleeve is written out. Its mirror image gives the left one,
        // so both stay alike.
        Shape straw = "M58,-112 l18,-8 M58,-111 l20,2 M58,-109 l16,10";
        canvas.Outlined(straw + straw.Mirrored(), "#FFD98A", 2.6, 1.7);
        Shirt(canvas);
        Head(canvas);
    }

    static void Shirt(Canvas canvas)
    {
        canvas.Inked(
            "M-56,-124 L-20,-130 H20 L56,-124 V-98 L30,-100 L34,-44 L22,-52 L12,-42 L2,-52 L-10,-42 L-20,-52 L-34,-44 L-30,-100 L-56,-98 Z",
            Fade(-40, -130, 40, -40, "#6A9BE0", "#33479C"),
            4.5,
            shade: "M8,-134 H60 V-40 H-6 Q18,-84 8,-134 Z"
        );
        // Each smaller circle covers the middle of the one before, so the rings appear only if the
        // largest is drawn first.
        canvas.Inked(Circle(0, -88, 23), "#FFF1DD", 3);
        canvas.Inked(Circle(0, -88, 15), Red, 3);
        canvas.Inked(Circle(0, -88, 7), "#FFF1DD", 3);
        // The first three holes are in the target, about 3, 13 and 16 from its middle, one in each
        // ring. The last two, about 40 and 33 away, miss its radius of 23 and hit the shirt.
        foreach (var (x, y) in new[] { (3, -87), (-10, -96), (12, -78), (-30, -62), (24, -110) })
            canvas.Fill(Circle(x, y, 2.6), Ink);
    }

    /// A sack with crosses for eyes.
    static void Head(Canvas canvas)
    {
        canvas.Inked(
            "M-23,-150 C-25,-178 25,-178 23,-150 C22,-132 -22,-132 -23,-150 Z",
            "#F0CF96",
            4.5,
            shade: "M6,-180 H30 V-128 H-4 Q12,-150 6,-180 Z"
        );
        canvas.Stroke(
            "M-12,-156 l7,7 m0,-7 l-7,7 M6,-156 l7,7 m0,-7 l-7,7 M-10,-141 q10,7 20,0 M-4,-142 v5 M3,-142 v5",
            Ink,
            3.2
        );
        // The helmet is drawn after the sack and covers its top.
        canvas.Inked(
            "M-29,-158 C-32,-194 32,-194 29,-158 C14,-164 -14,-164 -29,-158 Z",
            Amber,
            4.5,
            shade: "M6,-196 H34 V-154 H10 Q14,-176 6,-196 Z",
            light: "M-24,-166 C-22,-178 -12,-184 -2,-184 C-12,-178 -16,-172 -18,-164 Z"
        );
        canvas.Inked("M18,-184 q10,-12 22,-10 q-4,12 -16,14 z", "#FF8A7A", 3);
    }
}
