using SkiaSharp;

namespace Drawing;

/// Shapes as points, for those who compute with them.
public partial class Shape
{
    bool IsClosed
    {
        get
        {
            using var way = new SKPathMeasure(Path);
            return way.IsClosed;
        }
    }

    /// The points of a shape that is a single line. Each of its curves becomes so many straight pieces.
    public Corner[] Points(int pieces = 5)
    {
        var points = new List<SKPoint>();
        var part = new SKPoint[4];
        using var parts = Path.CreateRawIterator();
        for (var kind = parts.Next(part); kind is not (SKPathVerb.Close or SKPathVerb.Done); kind = parts.Next(part))
        for (var i = 1; i <= pieces; i++)
        {
            var point = Point(kind, part, (float)i / pieces, kind == SKPathVerb.Conic ? parts.ConicWeight() : 1);
            if (points.Count == 0 || SKPoint.Distance(point, points[^1]) > 1e-4)
                points.Add(point);
        }
        if (SKPoint.Distance(points[0], points[^1]) < 1e-4)
            points.RemoveAt(points.Count - 1);
        return [.. points.Select(point => new Corner(point.X, point.Y))];
    }

    /// Moves each point of a shape that is a single line.
    public Shape Moved(Func<Corner, Corner> to)
    {
        Corner[] points = [.. Points().Select(to)];
        return IsClosed ? Corners(points) : Line(points);
    }

    /// The shape of a tight band around all these shapes.
    public static Polygon Hull(params IEnumerable<Shape> shapes)
    {
        var points = shapes.SelectMany(shape => shape.Points(10)).OrderBy(point => point.X).ThenBy(point => point.Y).ToList();
        return new([.. Side(points), .. Side(points.AsEnumerable().Reverse())]);

        // One half of the band. It leaves out all points behind which it would have to bend inwards.
        static IEnumerable<Corner> Side(IEnumerable<Corner> points)
        {
            var side = new List<Corner>();
            foreach (var point in points)
            {
                while (side.Count > 1 && BendsInwards(side[^2], side[^1], point))
                    side.RemoveAt(side.Count - 1);
                side.Add(point);
            }
            return side.SkipLast(1);
        }

        static bool BendsInwards(Corner from, Corner over, Corner to) =>
            (over.X - from.X) * (to.Y - from.Y) <= (over.Y - from.Y) * (to.X - from.X);
    }

    /// The point of a curve after this part of its way, from 0 to 1. `weight` is how strongly its handle pulls.
    static SKPoint Point(SKPathVerb kind, SKPoint[] curve, float way, float weight)
    {
        var left = 1 - way;
        return kind switch
        {
            SKPathVerb.Move => curve[0],
            SKPathVerb.Line => curve[1],
            SKPathVerb.Cubic => Mean(left * left * left, 3 * left * left * way, 3 * left * way * way, way * way * way),
            _ => Mean(left * left, 2 * left * way * weight, way * way),
        };

        SKPoint Mean(params float[] shares)
        {
            float x = 0,
                y = 0;
            for (var i = 0; i < shares.Length; i++)
                (x, y) = (x + shares[i] * curve[i].X, y + shares[i] * curve[i].Y);
            return new(x / shares.Sum(), y / shares.Sum());
        }
    }
}
