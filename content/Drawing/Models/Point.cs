namespace Drawing.Models;

/// A point of a model, or a direction. x is to the right, y up and z ahead.
public readonly record struct Point(double X, double Y, double Z)
{
    public static readonly Point Right = (1, 0, 0);
    public static readonly Point Up = (0, 1, 0);
    public static readonly Point Ahead = (0, 0, 1);

    public static implicit operator Point((double X, double Y, double Z) place) => new(place.X, place.Y, place.Z);

    public static Point operator +(Point a, Point b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);

    public static Point operator -(Point a, Point b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);

    public static Point operator *(Point a, double factor) => new(a.X * factor, a.Y * factor, a.Z * factor);

    /// The same direction with the length 1.
    public Point Unit => this * (1 / Math.Max(1e-9, Math.Sqrt(Dot(this, this))));

    /// Turns a point around an axis through 0, 0, 0. Around `Right`, what is above moves ahead.
    public Point Turned(double degrees, Point axis)
    {
        var (sin, cos) = Math.SinCos(degrees * Math.PI / 180);
        return this * cos + Cross(axis, this) * sin + axis * (Dot(axis, this) * (1 - cos));
    }

    /// For two directions of the length 1: 1 if they are the same, 0 at a right angle, -1 if they are opposite.
    public static double Dot(Point a, Point b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;

    /// A direction at a right angle to both.
    public static Point Cross(Point a, Point b) => new(a.Y * b.Z - a.Z * b.Y, a.Z * b.X - a.X * b.Z, a.X * b.Y - a.Y * b.X);

    public static Point Sum(IEnumerable<Point> points) => points.Aggregate(default(Point), (sum, point) => sum + point);
}
