namespace Drawing.Models;

/// A part with a surface. It's a row of rings along an axis: outlines with the same number of points, each of which is
/// connected with its neighbour in the next ring.
public sealed class Solid : Part
{
    readonly Point _at;
    readonly Point _axis;
    readonly Ring[] _rings;

    internal Solid(string name, Color color, Point at, Point axis, Ring[] rings, bool hasEnds = true)
        : base(name, color)
    {
        (_at, _axis, _rings) = (at, axis, rings);
        var faces = rings.Zip(rings.Skip(1), Between).SelectMany(between => between).ToList();
        if (hasEnds)
            faces.AddRange([new(Points(rings[0]), isEnd: true), new([.. Points(rings[^1]).Reverse()], isEnd: true)]);
        // All faces look out of the solid, or all look into it. That depends on the sense in which the rings go round.
        if (faces.Sum(face => face.Volume) < 0)
            faces = faces.ConvertAll(face => face.Reversed);
        var meeting = faces
            .SelectMany(face => face.Corners, (face, corner) => (face, corner))
            .ToLookup(at => at.corner, at => at.face);
        faces.ForEach(face => face.Round(meeting));
        Faces = faces;
    }

    /// How thick the part's outline is, compared to that of others.
    public double Line { get; set; } = 1;

    /// The gradient of the ends, or of a slab's sides. Otherwise they have a soft one of the part's colour.
    public Paint? Sheen { get; set; }

    /// The end towards which the axis points. Shapes can be drawn on it, with 0, 0 on the axis.
    public ModelSurface Front => new(this, OnEnd(_rings[^1], _axis));

    public ModelSurface Back => new(this, OnEnd(_rings[0], _axis * -1));

    /// Both ends. Those of a slab are its sides.
    public ModelSurface Sides => new(this, OnEnd(_rings[0], _axis * -1), OnEnd(_rings[^1], _axis));

    /// The surface between the ends of something round. In shapes on it, x is the angle in degrees, beginning at the bottom,
    /// and y is the place on the axis.
    public ModelSurface Round => new(this, OnRound);

    internal IReadOnlyList<Face> Faces { get; }

    internal List<(Mark Mark, Func<Corner, Spot> Place)> Marks { get; } = [];

    internal override IEnumerable<Point> Outline => _rings.SelectMany(Points);

    internal override SeenPart Seen(ModelCamera camera) => new SeenSolid(this, camera);

    IEnumerable<Face> Between(Ring ring, Ring next)
    {
        Point[] points = Points(ring),
            others = Points(next);
        for (int i = 0, before = points.Length - 1; i < points.Length; before = i++)
            yield return new([points[i], points[before], others[before], others[i]]);
    }

    Point[] Points(Ring ring) => [.. ring.Corners.Select(corner => Place(ring.Along, corner))];

    /// Shapes are seen from behind, or from the right if the axis points there. So their x is the model's x or z.
    Point Place(double along, Corner corner)
    {
        var right = _axis == Point.Ahead ? Point.Right : Point.Ahead;
        var up = _axis == Point.Up ? Point.Right : Point.Up;
        return _at + _axis * along + right * corner.X + up * corner.Y;
    }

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
}

/// The outline of a solid at one place of its axis.
readonly record struct Ring(double Along, Corner[] Corners)
{
    /// The radius of a round ring.
    public double Radius => Math.Sqrt(Corners[0].X * Corners[0].X + Corners[0].Y * Corners[0].Y);
}
