using SkiaSharp;

namespace Drawing;

/// Round shapes, for things that aren't made of straight edges.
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
            var reach = pull * Math.Sqrt(Math.Pow(to.X - from.X, 2) + Math.Pow(to.Y - from.Y, 2));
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
            Corner before = points[(i + points.Length - 1) % points.Length],
                after = points[(i + 1) % points.Length];
            double x = after.X - before.X,
                y = after.Y - before.Y;
            var length = Math.Max(1e-9, Math.Sqrt(x * x + y * y));
            return (x / length, y / length);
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

    /// A rod with round ends, whose radius changes from one end to the other.
    public static Shape Rod(double x, double y, double toX, double toY, double radius, double? toRadius = null)
    {
        var end = toRadius ?? radius;
        var way = Math.Atan2(toY - y, toX - x);
        var length = Math.Max(1e-9, Math.Sqrt((toX - x) * (toX - x) + (toY - y) * (toY - y)));
        var side = Math.Acos(Math.Clamp((radius - end) / length, -1, 1));
        using var rod = new SKPathBuilder();
        Round(x, y, radius, way + side, 2 * Math.PI - 2 * side);
        Round(toX, toY, end, way - side, 2 * side);
        rod.Close();
        return new(rod.Detach());

        void Round(double x, double y, double radius, double from, double by) =>
            rod.ArcTo(Around(x, y, radius, radius), Degrees(from), Degrees(by), forceMoveTo: false);

        static float Degrees(double angle) => (float)(angle * 180 / Math.PI);
    }

    /// A small star with four thin points, for something that shines.
    public static Shape Sparkle(double x, double y, double radius)
    {
        using var star = new SKPathBuilder();
        star.MoveTo((float)x, (float)(y - radius));
        foreach (var (right, down) in new[] { (1, 0), (0, 1), (-1, 0), (0, -1) })
            star.QuadTo((float)x, (float)y, (float)(x + right * radius), (float)(y + down * radius));
        star.Close();
        return new(star.Detach());
    }

    /// A heart. `size` is half of its width.
    public static Shape Heart(double x, double y, double size)
    {
        Shape heart =
            "M0,92 C-20,74 -100,20 -100,-34 C-100,-72 -74,-95 -46,-95 C-24,-95 -8,-80 0,-58 "
            + "C8,-80 24,-95 46,-95 C74,-95 100,-72 100,-34 C100,20 20,74 0,92 Z";
        return heart.Scaled(size / 100).At(x, y);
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

    /// The outline of a convex shape that has a depth: all that it covers if it moves by x, y.
    public Shape Deep(double x, double y)
    {
        using var outline = new SKPathMeasure(Path);
        var across = Enumerable
            .Range(0, 200)
            .Select(i => outline.GetPosition(outline.Length * i / 200))
            .OrderBy(point => point.X * y - point.Y * x)
            .Select(point => new Corner(point.X, point.Y))
            .ToList();
        Corner first = across[0],
            last = across[^1];
        return Merged(this, At(x, y), Corners(first, (first.X + x, first.Y + y), (last.X + x, last.Y + y), last));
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

    /// One body that is made of several shapes, without lines between them.
    public static Shape Merged(params Shape[] shapes)
    {
        var whole = new SKPath();
        using var all = new SKPath.OpBuilder();
        foreach (var shape in shapes)
            all.Add(shape.Path, SKPathOp.Union);
        all.Resolve(whole);
        return new(whole);
    }
}
