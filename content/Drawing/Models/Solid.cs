namespace Drawing.Models;

/// A part with a surface. It's a row of rings along an axis. All rings have the same number of points, which are connected
/// with those of the next ring.
public sealed class Solid : Part
{
    readonly Point _at,
        _axis,
        _right,
        _up;
    readonly Ring[] _rings;

    internal Solid(string name, Color color, Point at, Point axis, Ring[] rings, bool hasEnds = true)
        : base(name, color)
    {
        (_at, _axis, _rings) = (at, axis, rings);
        _right = axis == Point.Ahead ? Point.Right : Point.Ahead;
        _up = axis == Point.Up ? Point.Right : Point.Up;
        Faces = Face.Around(
            [.. rings.Select(ring => ring.Corners.Select(corner => Place(ring.Along, corner)).ToArray())],
            hasEnds
        );
    }

    /// How thick the part's outline is, compared to that of others.
    public double Line { get; set; } = 1;

    /// The gradient of the ends, or of a slab's sides. Otherwise they have a soft one of the part's colour.
    public Paint? Sheen { get; set; }

    /// The surfaces on which something can be drawn. `Front` is the end towards which the axis points.
    public Surface Front => new(this, OnEnd(_rings[^1], _axis));
    public Surface Back => new(this, OnEnd(_rings[0], _axis * -1));

    /// Both ends. Those of a slab are its sides.
    public Surface Sides => new(this, OnEnd(_rings[0], _axis * -1), OnEnd(_rings[^1], _axis));

    /// The surface between the ends of something round. In shapes for it, x is the angle in degrees, and y the place on the
    /// axis.
    public Surface Round => new(this, OnRound);

    internal IReadOnlyList<Face> Faces { get; }

    internal List<(Mark Mark, Func<Corner, Spot> Place)> Marks { get; } = [];

    internal override IEnumerable<Point> Points => Faces.SelectMany(face => face.Corners);

    internal override SeenPart Seen(Camera camera) => new SeenSolid(this, camera);

    Func<Corner, Spot> OnEnd(Ring ring, Point direction) => corner => new(Place(ring.Along, corner), direction);

    Spot OnRound(Corner corner)
    {
        var radius = Radius(corner.Y);
        var slope = (Radius(corner.Y + .1) - radius) / .1;
        var outwards = Place(0, Corner.Around(0, 0, 1, corner.X)) - _at;
        return new(_at + _axis * corner.Y + outwards * radius, outwards - _axis * slope);
    }

    double Radius(double along)
    {
        var next = Math.Clamp(Array.FindIndex(_rings, ring => ring.Along >= along), 1, _rings.Length - 1);
        Ring from = _rings[next - 1],
            to = _rings[next];
        return from.Radius + (to.Radius - from.Radius) * (along - from.Along) / (to.Along - from.Along);
    }

    Point Place(double along, Corner corner) => _at + _axis * along + _right * corner.X + _up * corner.Y;
}

/// The corners of a solid at one place of its axis.
readonly record struct Ring(double Along, Corner[] Corners)
{
    /// For round rings.
    public double Radius => Math.Sqrt(Corners[0].X * Corners[0].X + Corners[0].Y * Corners[0].Y);
}
