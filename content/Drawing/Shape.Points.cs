using SkiaSharp;

namespace Drawing;

/// Shapes as points, for those who compute with them.
public partial class Shape
{
    public bool IsClosed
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
