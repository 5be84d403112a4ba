using SkiaSharp;

namespace Drawing;

/// Shapes as points, for those who compute with them.
public partial class Shape
{
    /// Moves each point. Curves become so many straight pieces.
    public Shape Moved(Func<Corner, Corner> to, int pieces = 5)
    {
        using var moved = new SKPathBuilder();
        var part = new SKPoint[4];
        using var parts = Path.CreateRawIterator();
        for (var kind = parts.Next(part); kind != SKPathVerb.Done; kind = parts.Next(part))
            if (kind == SKPathVerb.Move)
                moved.MoveTo(to(At(part[0])).Place);
            else if (kind == SKPathVerb.Line)
                moved.LineTo(to(At(part[1])).Place);
            else if (kind == SKPathVerb.Close)
                moved.Close();
            else
                for (var i = 1; i <= pieces; i++)
                    moved.LineTo(to(At(OnCurve(part, (float)i / pieces, kind, parts.ConicWeight()))).Place);
        return new(moved.Detach());

        static Corner At(SKPoint point) => (point.X, point.Y);
    }

    /// The points of all lines. Curves become so many straight pieces.
    public Corner[] Points(int pieces = 5) =>
        [.. Moved(point => point, pieces).Path.Points.Distinct().Select(point => new Corner(point.X, point.Y))];

    /// The point of a curve after this part of its way, from 0 to 1. `weight` is how strongly the handle of a conic pulls.
    static SKPoint OnCurve(SKPoint[] curve, float way, SKPathVerb kind, float weight)
    {
        var left = 1 - way;
        return kind switch
        {
            SKPathVerb.Cubic => Mean(left * left * left, 3 * left * left * way, 3 * left * way * way, way * way * way),
            SKPathVerb.Conic => Mean(left * left, 2 * left * way * weight, way * way),
            _ => Mean(left * left, 2 * left * way, way * way),
        };

        SKPoint Mean(params float[] shares)
        {
            var sum = shares.Sum();
            return new(
                shares.Select((share, i) => share * curve[i].X).Sum() / sum,
                shares.Select((share, i) => share * curve[i].Y).Sum() / sum
            );
        }
    }
}
