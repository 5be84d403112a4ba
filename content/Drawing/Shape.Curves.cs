using SkiaSharp;

namespace Drawing;

/// Curves, and outlines that are made of them.
public partial class Shape
{
    /// A smooth outline through all points. Where a point has the radius 0, the curve has a corner. `pull` is the length of
    /// the curve's handles, as a part of the distance to the next point.
    public static Shape Smooth(params Corner[] points) => Smooth(points, closed: true);

    public static Shape Smooth(Corner[] points, bool closed, double pull = .36)
    {
        using var curve = new SKPathBuilder();
        curve.MoveTo(points[0].Place);
        for (var i = 0; i < (closed ? points.Length : points.Length - 1); i++)
        {
            Corner from = points[i],
                to = points[(i + 1) % points.Length];
            var reach = pull * from.Distance(to);
            var (x, y) = Direction(i);
            var (toX, toY) = Direction((i + 1) % points.Length);
            curve.CubicTo(
                new((float)(from.X + x * reach), (float)(from.Y + y * reach)),
                new((float)(to.X - toX * reach), (float)(to.Y - toY * reach)),
                to.Place
            );
        }
        if (closed)
            curve.Close();
        return new(curve.Detach());

        // The direction in which the curve passes through a point
        (double X, double Y) Direction(int i)
        {
            if (points[i].Radius == 0 || !closed && (i == 0 || i == points.Length - 1))
                return (0, 0);
            return points[(i + points.Length - 1) % points.Length].Direction(points[(i + 1) % points.Length]);
        }
    }

    /// An open line that runs smoothly through all points.
    public static Shape Curve(params Corner[] points) => Smooth(points, closed: false);

    /// Points on a cable that hangs between two others, which are its first and last point. `sag` is how far its middle
    /// hangs down.
    public static Corner[] Hanging(Corner from, Corner to, double sag, int parts = 8)
    {
        return [.. Enumerable.Range(0, parts + 1).Select(i => At((double)i / parts))];

        Corner At(double way) => (double.Lerp(from.X, to.X, way), double.Lerp(from.Y, to.Y, way) + 4 * sag * way * (1 - way));
    }

    /// A line that bends towards a point between its ends.
    public static Shape Bent(Corner from, Corner towards, Corner to)
    {
        using var line = new SKPathBuilder();
        line.MoveTo(from.Place);
        line.QuadTo(towards.Place, to.Place);
        return new(line.Detach());
    }

    /// A shape that is the same on both sides of x = 0. The right half of its outline is given, from top to bottom.
    public static Shape Symmetric(Shape right)
    {
        var left = new SKPath();
        var mirror = SKMatrix.CreateScale(-1, 1);
        right.Path.Transform(in mirror, left);
        using var back = new SKPathBuilder();
        back.ReverseAddPath(left);
        using var whole = new SKPathBuilder(right.Path);
        whole.AddPath(back.Detach(), SKPathAddMode.Extend);
        whole.Close();
        return new(whole.Detach());
    }

    /// A line that winds outwards, clockwise.
    public static Shape Spiral(double x, double y, double inner, double outer, double turns, double start = 0)
    {
        var count = (int)Math.Ceiling(turns * 12);
        var points = Enumerable
            .Range(0, count + 1)
            .Select(i => (double)i / count)
            .Select(part => Corner.Around(x, y, inner + (outer - inner) * part, start + 360 * turns * part));
        return Curve([.. points]);
    }

    /// Bumps around an oval: the outline of a bush, of steam or of curls.
    public static Shape Fluffy(double x, double y, double width, double height, int bumps, int seed)
    {
        var chance = new Chance(seed);
        Corner[] dents =
        [
            .. from i in Enumerable.Range(0, bumps)
            let angle = i * 2 * Math.PI / bumps
            select new Corner(
                x + width * chance.Between(.88, 1.08) * Math.Cos(angle),
                y + height * chance.Between(.88, 1.08) * Math.Sin(angle)
            ),
        ];
        using var outline = new SKPathBuilder();
        outline.MoveTo(dents[^1].Place);
        foreach (var (from, to) in dents.Prepend(dents[^1]).Zip(dents))
        {
            var radius = SKPoint.Distance(from.Place, to.Place) * .56f;
            outline.ArcTo(new(radius, radius), 0, SKPathArcSize.Small, SKPathDirection.Clockwise, to.Place);
        }
        outline.Close();
        return new(outline.Detach());
    }
}
