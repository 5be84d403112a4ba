using SkiaSharp;

namespace Drawing;

/// A shape with straight edges, whose corners can be rounded.
public sealed class Polygon(Corner[] corners, double radius = 0) : Shape(Outline(corners, radius))
{
    public IReadOnlyList<Corner> All => corners;

    /// Rounds all corners that don't have a radius of their own.
    public Polygon Soft(double by) => new(corners, by);

    /// Moves all edges inwards. Where the polygon is thinner than that, its edges would cross.
    public Polygon Inset(double by)
    {
        const double Sharpest = .35; // sharper corners would move too far
        var inner = new Corner[corners.Length];
        for (var i = 0; i < corners.Length; i++)
        {
            Corner before = corners[(i + corners.Length - 1) % corners.Length],
                corner = corners[i],
                after = corners[(i + 1) % corners.Length];
            var (x, y) = Inwards(before, corner);
            var (nextX, nextY) = Inwards(corner, after);
            var reach = (IsClockwise ? by : -by) / Math.Max(Sharpest, 1 + x * nextX + y * nextY);
            inner[i] = corner with { X = corner.X + (x + nextX) * reach, Y = corner.Y + (y + nextY) * reach };
        }
        return new(inner, radius);
    }

    internal IEnumerable<(Corner From, Corner To)> Edges => corners.Zip([.. corners[1..], corners[0]]);

    internal bool IsClockwise => Edges.Sum(edge => edge.From.X * edge.To.Y - edge.To.X * edge.From.Y) > 0;

    /// The direction that points from an edge to the inside, if the corners are clockwise.
    static (double X, double Y) Inwards(Corner from, Corner to)
    {
        var (x, y) = from.Direction(to);
        return (-y, x);
    }

    static SKPath Outline(Corner[] corners, double radius)
    {
        using var outline = new SKPathBuilder();
        for (var i = 0; i < corners.Length; i++)
        {
            var corner = corners[i];
            var round = corner.Radius ?? radius;
            var begin = corner.Towards(corners[(i + corners.Length - 1) % corners.Length], round);
            if (i == 0)
                outline.MoveTo(begin);
            else
                outline.LineTo(begin);
            if (round > 0)
                outline.QuadTo(corner.Place, corner.Towards(corners[(i + 1) % corners.Length], round));
        }
        outline.Close();
        return outline.Detach();
    }
}
