namespace FX.ThrowBomb;

/// The bomb that looks like a baseball. It turns in flight, so it's a ball in space with the radius 1.
static class Baseball
{
    const int Frames = 8;

    [Sprite("turn", 216, 216, Scale = .5625, Frames = Frames)]
    static void Ball(Canvas canvas, int frame)
    {
        var turn = frame * 360.0 / Frames;
        var cap = Turned((.35, .94, 0), turn);
        if (cap.Z > 0)
            Cap(canvas, cap, frame);
        canvas.Glossy(Circle(0, 0, Radius), Soft("#FFF6E4", "#F6D3B4"), shadow: 20, inside: () => Seam(canvas, turn));
        canvas.Stroke(Curve((-72, -20), (-64, -44), (-46, -62)), White, 10, .95);
        if (cap.Z <= 0)
            Cap(canvas, cap, frame);
    }

    const double Radius = 92;

    /// Where a point of the ball is in the picture.
    static Corner Seen(Point point) => (point.X * Radius, -point.Y * Radius);

    /// The ball turns around an axis that leans a little.
    static Point Turned(Point point, double turn) => point.Turned(turn, (.95, -.31, 0));

    /// Draws the part of the seam that is on the front of the ball, with its stitches.
    static void Seam(Canvas canvas, double turn)
    {
        const int Pieces = 120;
        const string Thread = "#E5483C";
        var seam = Enumerable.Range(0, Pieces + 1).Select(i => Turned(AlongSeam((double)i / Pieces), turn)).ToArray();
        for (var i = 0; i < Pieces; i++)
        {
            Point here = seam[i],
                next = seam[i + 1];
            if (here.Z < 0)
                canvas.Stroke(Line(Seen(here), Seen(next)), Thread, 6);
            if (here.Z < -.1 && i % 5 == 0)
                canvas.Stroke(Stitch(here, (next - here).Unit), Thread, 6);
        }
    }

    /// A point of the seam, which runs around the whole ball in two loops. `way` goes from 0 to 1.
    static Point AlongSeam(double way)
    {
        var angle = way * 4 * Math.PI;
        var (height, ring) = Math.SinCos(1.09 * Math.Cos(angle));
        var (ahead, right) = Math.SinCos(angle / 2 + .42 * Math.Sin(2 * angle));
        return (ring * right, -height, -ring * ahead);
    }

    static Shape Stitch(Point middle, Point way)
    {
        var side = Point.Cross(middle, way);
        return Line(End(1), Seen(middle), End(-1));

        Corner End(int to) => Seen(middle + side * (.15 * to) + way * .1);
    }

    /// The metal cap with its burning fuse. `way` is the direction in which it sticks out of the ball.
    static void Cap(Canvas canvas, Point way, int frame)
    {
        var (x, y) = Seen(way * .9);
        using var place = canvas.At(x, y, Math.Atan2(way.X, way.Y) * 180 / Math.PI);
        // How much of the cap's length is seen: none if it points to the viewer
        var length = Math.Sqrt(way.X * way.X + way.Y * way.Y);
        var rim = Oval(0, 0, 27, 27 * Math.Max(.12, Math.Abs(way.Z)));
        canvas.Glossy(rim.Deep(0, -30 * length), Tin, shadow: 7);
        using var top = canvas.At(0, -30 * length);
        if (way.Z < 0)
            canvas.Glossy(rim, Mix(Tin, White, .25), shadow: 0, light: 0);
        canvas.Cord(Curve((0, 0), (3, -20 * length - 8), (16, -26 * length - 14), (24, -16 * length - 18)), "#F7D9A8", 11);
        using (canvas.At(26, -16 * length - 20))
            canvas.Spark(36 + 5 * (frame % 2), 10 + 24 * frame);
    }
}
