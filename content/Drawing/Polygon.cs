using SkiaSharp;

namespace Drawing;

/// A corner of a polygon, or a point of a line.
public readonly record struct Corner(double X, double Y)
{
    /// If it's not set, all corners of the polygon have the same radius.
    public double? Radius { get; init; }

    internal SKPoint Place => new((float)X, (float)Y);

    public static implicit operator Corner((double X, double Y) place) => new(place.X, place.Y);

    public static implicit operator Corner((double X, double Y, double Radius) corner) =>
        new(corner.X, corner.Y) { Radius = corner.Radius };

    /// The point at this distance and angle from another one. Angles are clockwise from the top.
    public static Corner Around(double x, double y, double distance, double degrees)
    {
        var (sin, cos) = Math.SinCos(degrees * Math.PI / 180);
        return new(x + distance * sin, y - distance * cos);
    }

    /// The point on the way from this one to another, after this distance but not beyond the middle.
    internal SKPoint Towards(Corner other, double distance)
    {
        double x = other.X - X,
            y = other.Y - Y;
        var part = Math.Min(.5, distance / Math.Max(1e-9, Math.Sqrt(x * x + y * y)));
        return new((float)(X + x * part), (float)(Y + y * part));
    }
}

/// A shape with straight edges, whose corners can be rounded.
public sealed class Polygon(Corner[] corners, double radius = 0) : Shape(Outline(corners, radius))
{
    public IReadOnlyList<Corner> All => corners;

    /// Rounds all corners that don't have a radius of their own.
    public Polygon Soft(double by) => new(corners, by);

    /// Moves all edges inwards. Where the polygon is thinner than that, its edges would cross.
    public Polygon Inset(double by)
    {
        const double Sharpest = .35;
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

    bool IsClockwise => corners.Select((to, i) => (From: corners[i == 0 ? ^1 : i - 1], To: to)).Sum(edge => edge.From.X * edge.To.Y - edge.To.X * edge.From.Y) > 0;

    /// The direction that points from an edge to the inside, if the corners are clockwise.
    static (double X, double Y) Inwards(Corner from, Corner to)
    {
        double x = to.X - from.X,
            y = to.Y - from.Y;
        var length = Math.Sqrt(x * x + y * y);
        return (-y / length, x / length);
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
