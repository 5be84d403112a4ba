namespace Prefabs.Battle.Bg;

/// Light bulbs on a cable between two points of the picture. `Sag` is how far the cable hangs down, `Count` the number of the
/// bulbs, and `Size` their radius.
sealed record Garland(Corner From, Corner To, double Sag, int Count, double Size)
{
    public IReadOnlyList<string> Colors { get; init; } = ["#FFF4CC"];

    public IEnumerable<Corner> Bulbs =>
        Hanging(From, To, Sag, 2 * Count).Where((_, i) => i % 2 == 1).Select(point => new Corner(point.X, point.Y + Size));

    /// Distant garlands are simpler.
    public void Draw(Canvas canvas)
    {
        var isNear = Size > 5;
        canvas.Stroke(Line(Hanging(From, To, Sag, 2 * Count)), Ink, isNear ? 4 : 2.5);
        foreach (var (i, (x, y)) in Bulbs.Index())
        {
            var bulb = Circle(x, y, Size * .85);
            canvas.Fill(bulb, Colors[i % Colors.Count]);
            if (isNear)
                canvas.Stroke(bulb, Ink, 2.5);
        }
    }

    public void DrawLight(Canvas canvas)
    {
        foreach (var (x, y) in Bulbs)
            canvas.Shine(x, y, Size * 4, "#FFD98A", .75);
    }
}
