/*
 * Paints the crane from two legs, a bridge, two blocks under it and ropes, and ends with the
 * container that hangs there. Draw works on the one Surface it's given, in metres with the height
 * growing upwards; Girder does the latticed parts and Home the container. No state is kept, so the
 * order of the calls alone decides what covers what.
 */
namespace Prefabs.Battle.Bg;

/// The crane over the quay. It carries a container that is somebody's home.
static class Gantry
{
    public static void Draw(Canvas canvas, Surface front)
    {
        foreach (var x in new[] { -6.4, 14.6 })
        {
            // Even steps lie on the left edge and odd ones .9 further right, each 1.5 higher, so
            // that one line through them makes the zigzag: (x, 0), (x + .9, 1.5), (x, 3).
            var struts = Enumerable.Range(0, 14).Select(i => new Corner(x + i % 2 * .9, i * 1.5));
            Girder(canvas, front, Box(x, -1, x + .9, 19), Box(x, -1, x + .3, 19), struts);
        }
        var bridge = Enumerable.Range(0, 30).Select(i => new Corner(i - 12, 20 - i % 2 * .9));
        Girder(canvas, front, Box(-12, 19, 17, 20.5), Box(-12, 20.1, 17, 20.5), bridge);
        canvas.Fill(front.Box(-3.6, 18.2, -.4, 19.2) + front.Box(3.6, 16.4, 5.8, 19), front.Hazy("#4A3F86", .7));
        canvas.Fill(front.Box(3.8, 16.9, 5.6, 18.2), "#FFDC82");
        // The ropes run from the lower edge of the left block, 18.2, down to 13.4, which is the
        // roof in Home: Floor 10.9 plus 2.5. If one of them moves, the other has to follow.
        Shape ropes =
            Line((-3.1, 18.2), (-2.2, 13.8)) + Line((-.9, 18.2), (-1.8, 13.8)) + Line((-4.7, 13.4), (-2, 13.9), (.7, 13.4));
        canvas.Stroke(front.On(ropes), Ink, 2.5);
        Home(canvas, front);
    }

    static void Girder(Canvas canvas, Surface front, Shape steel, Shape light, IEnumerable<Corner> struts)
    {
        canvas.Fill(front.On(steel), front.Hazy("#B9484E", .8));
        canvas.Fill(front.On(light), front.Hazy("#E8806A", .8));
        canvas.Stroke(front.On(Line([.. struts])), front.Hazy("#6A3A6E", .6), 2);
    }

    /// A yellow container with two windows, a door and a chimney. It hangs 10.9 metres above the quay.
    static void Home(Canvas canvas, Surface front)
    {
        const double Left = -4.9,
            Right = .9,
            Floor = 10.9;
        const string Frame = "#5A3A6E";
        Outlined(Box(Left, Floor, Right, Floor + 2.5), front.Hazy(Amber, .6), Ink, 3);
        // 14 steps of .414 fill the width of 5.8. The first rib starts at -4.776 and the last ends
        // at .772, just inside Right.
        var ribs = Enumerable
            .Range(0, 14)
            .Select(i => Left + (i + .3) * .414)
            .Select(x => Box(x, Floor + .15, x + .166, Floor + 2.3));
        canvas.Fill(front.On(ribs), Shade, .18);
        canvas.Fill(front.Box(Left, Floor, Right, Floor + .7), Shade, .3);
        foreach (var x in new[] { Left + .7, Left + 2.3 })
        {
            Outlined(Box(x, Floor + .9, x + 1.1, Floor + 1.9), "#FFF0A8", Frame, 2.5);
            // One half of the curtain, mirrored at x + .55, the middle of a window that is 1.1
            // wide.
            var curtain = Corners((x, Floor + 1.9), (x + .45, Floor + 1.9), (x, Floor + 1.1));
            canvas.Fill(front.On([curtain, curtain.Mirrored(x + .55)]), "#FF8A7A");
        }
        Outlined(Box(Right - 1.6, Floor + .1, Right - .7, Floor + 2), "#3F9A9A", Frame, 2.5);
        canvas.Fill(front.Box(Right - 1.1, Floor + 2.5, Right - .85, Floor + 3.2), Frame);

        void Outlined(Shape shape, Paint paint, string color, double line)
        {
            canvas.Fill(front.On(shape), paint);
            canvas.Stroke(front.On(shape), color, line);
        }
    }
}
