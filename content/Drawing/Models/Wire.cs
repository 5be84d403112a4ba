namespace Drawing.Models;

/// A thin round part along a smooth line through these points, such as a thread.
public sealed class Wire(string name, Color color, double radius, Point[] points) : Part(name, color)
{
    /// Whether it's a chain. It's drawn with gaps between the links.
    public bool IsChain { get; set; }

    internal double Radius => radius;

    internal override IEnumerable<Point> Outline =>
        Line.SelectMany(point => new[] { point - Point.Up * radius, point + Point.Up * radius });

    internal IEnumerable<Point> Line
    {
        get
        {
            const int Pieces = 5;
            for (var i = 1; i < points.Length; i++)
            for (var piece = i == 1 ? 0 : 1; piece <= Pieces; piece++)
                yield return Between(i - 1, i, (double)piece / Pieces);
        }
    }

    internal override SeenPart Seen(ModelCamera camera) => new SeenWire(this, camera);

    /// The line passes through each point in the direction from the point before it to the one after it.
    Point Between(int from, int to, double way)
    {
        var begin = (points[to] - points[Math.Max(0, from - 1)]) * .5;
        var end = (points[Math.Min(points.Length - 1, to + 1)] - points[from]) * .5;
        double square = way * way,
            cube = square * way;
        return points[from] * (2 * cube - 3 * square + 1)
            + points[to] * (3 * square - 2 * cube)
            + begin * (cube - 2 * square + way)
            + end * (cube - square);
    }
}

/// A wire as a camera sees it.
sealed class SeenWire : SeenPart
{
    readonly Wire _wire;
    readonly Shape _line;
    readonly double _width;

    public SeenWire(Wire wire, ModelCamera camera)
        : base(wire)
    {
        _wire = wire;
        _line = Line([.. wire.Line.Select(camera.At)]);
        _width = 2 * wire.Radius * wire.Line.Average(camera.Scale);
        foreach (var point in wire.Line)
        foreach (var place in Grid.Inside(Around(camera.At(point))))
            Distances[place] = camera.From(point).Z - wire.Radius;
    }

    public override void DrawBehind(Canvas canvas, Color color, double line) => canvas.Stroke(_line, color, _width + 2 * line);

    public override void Draw(Canvas canvas, double line)
    {
        canvas.Stroke(_line, Ink, _width + 2 * line);
        canvas.Stroke(_line, _wire.Color, _width, dash: _wire.IsChain ? (2 * _width, .5 * _width) : null);
        if (!_wire.IsChain && _width > 3)
            canvas.Stroke(_line.At(-.2 * _width, -.2 * _width), Lit(_wire.Color, .5), .22 * _width);
    }

    /// A little more than what the wire covers there, so that even a thin one reaches points of the grid.
    Corner[] Around(Corner point) => [.. Ring(point.X, point.Y, _width / 2 + 5, 8).All];
}
