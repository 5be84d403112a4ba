namespace FX;

/// How the street and glass break.
static class Cracks
{
    /// The points of a crack, which often changes its direction a little.
    public static Corner[] Crack(Chance fall, Corner start, double turn, double length)
    {
        var steps = Math.Max(3, (int)Math.Round(length / 44));
        var points = new List<Corner> { start };
        while (points.Count <= steps)
        {
            turn += fall.Between(-17, 17);
            points.Add(Corner.Around(points[^1].X, points[^1].Y, length / steps, turn));
        }
        return [.. points];
    }

    /// The edge of a hole or a stone with so many corners, of which no two are alike.
    public static Polygon Chipped(Chance fall, double radius, int count)
    {
        return new([.. Enumerable.Range(0, count).Select(i => Near(i * 360.0 / count))]);

        Corner Near(double turn) => Corner.Around(0, 0, radius * fall.Between(.78, 1.08), turn + fall.Between(-8, 8));
    }
}
