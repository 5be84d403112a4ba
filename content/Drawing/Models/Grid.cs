namespace Drawing.Models;

/// The points of a picture at which the distances of parts are compared.
static class Grid
{
    const int Step = 5;

    public static Corner At((int Column, int Row) point) => (point.Column * Step, point.Row * Step);

    public static IEnumerable<(int Column, int Row)> Inside(Corner[] corners)
    {
        var last = corners.Max(corner => corner.Y) / Step;
        for (var row = (int)Math.Ceiling(corners.Min(corner => corner.Y) / Step); row <= last; row++)
            foreach (var inside in Crossings(corners, row * Step).Order().Chunk(2))
                for (var column = (int)Math.Ceiling(inside[0] / Step); column * Step <= inside[1]; column++)
                    yield return (column, row);
    }

    /// Where a horizontal line crosses the outline: it enters, leaves, enters again and so on.
    static IEnumerable<double> Crossings(Corner[] corners, double y)
    {
        for (int i = 0, before = corners.Length - 1; i < corners.Length; before = i++)
        {
            Corner from = corners[before],
                to = corners[i];
            if (from.Y <= y != to.Y <= y)
                yield return from.X + (y - from.Y) * (to.X - from.X) / (to.Y - from.Y);
        }
    }
}
