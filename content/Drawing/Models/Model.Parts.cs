namespace Drawing.Models;

/// The forms of which models are made.
public sealed partial class Model
{
    /// A flat part, of which the right side is drawn: x is what is ahead in the model, and y is up. Its edges are cut off by
    /// `bevel`, or rounded if it's `soft`.
    public Solid Slab(string name, Shape side, double width, Color color, double bevel = .25, bool soft = false, double x = 0)
    {
        var outline = new Polygon(side.Points());
        int[] angles = soft ? [0, 30, 60, 90] : [0, 90];
        return Add(new Solid(name, color, (x, 0, 0), Point.Right, [.. angles.Select(Left), .. angles.Reverse().Select(Right)]));

        Ring Left(int angle) => new(Edge(angle) - width / 2, Outline(angle));

        Ring Right(int angle) => new(width / 2 - Edge(angle), Outline(angle));

        // The edge is a quarter of a circle with the radius `bevel`.
        double Edge(int angle) => bevel * (1 - Math.Cos(angle * Math.PI / 180));

        Corner[] Outline(int angle) => [.. outline.Inset(bevel * (1 - Math.Sin(angle * Math.PI / 180))).All];
    }

    /// A round part. Its profile is drawn as a line: x is the place on the axis, and y the radius there. The axis points ahead,
    /// if it isn't given.
    public Solid Lathe(string name, Shape profile, Color color, Point at, Point? axis = null) =>
        Add(new Solid(name, color, at, axis ?? Point.Ahead, Rings(profile)));

    /// A round part that surrounds another one.
    public Solid Band(string name, string around, Shape profile, Color color, Point at) =>
        Add(new Solid(name, color, at, Point.Ahead, Rings(profile), hasEnds: false) { Over = [around] });

    public Solid Ball(string name, double radius, Color color, Point at, Point? axis = null) =>
        Lathe(name, Line([.. Enumerable.Range(-6, 13).Select(i => Corner.Around(0, 0, radius, 180 - i * 15))]), color, at, axis);

    /// A thin round part along a smooth line.
    public Wire Wire(string name, double radius, Color color, params Point[] points) =>
        Add(new Wire(name, color, radius, points));

    T Add<T>(T part)
        where T : Part
    {
        _parts.Add((_layer, part));
        return part;
    }

    static Ring[] Rings(Shape profile)
    {
        var points = profile.Points();
        var count = 10 + (int)(8 * points.Max(point => point.Y));
        return [.. points.Select(point => new Ring(point.X, [.. Ring(0, 0, point.Y, count).All]))];
    }
}
