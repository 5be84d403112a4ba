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

    public double Distance(Corner to) => Math.Sqrt((to.X - X) * (to.X - X) + (to.Y - Y) * (to.Y - Y));

    /// How far right and down it is to another point, after a way of the length 1.
    public (double X, double Y) Direction(Corner to)
    {
        var distance = Math.Max(1e-9, Distance(to));
        return ((to.X - X) / distance, (to.Y - Y) / distance);
    }

    /// The point on the way from this one to another, after this distance but not beyond the middle.
    internal SKPoint Towards(Corner other, double distance)
    {
        var (x, y) = Direction(other);
        distance = Math.Min(distance, Distance(other) / 2);
        return new((float)(X + x * distance), (float)(Y + y * distance));
    }
}
