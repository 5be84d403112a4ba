namespace Drawing.Models;

/// A face of a solid. `Out` is the direction in which it looks, and `Outs` those in which the surface looks at its corners.
sealed record Face(Point[] Corners, Point Out, Point[] Outs, bool IsEnd)
{
    /// The faces between rings of points, and those that close the first and the last ring.
    public static Face[] Around(Point[][] rings, bool hasEnds)
    {
        var count = rings[0].Length;
        var faces = (
            from ring in Enumerable.Range(1, rings.Length - 1)
            from i in Enumerable.Range(0, count)
            let next = (i + 1) % count
            select new[] { rings[ring - 1][next], rings[ring - 1][i], rings[ring][i], rings[ring][next] }
        ).ToList();
        var ends = faces.Count;
        if (hasEnds)
            faces.AddRange([
                [.. rings[0]],
                [.. rings[^1].Reverse()],
            ]);
        // All faces go round in the same way, but it may be the wrong one.
        if (faces.Sum(Volume) < 0)
            faces.ForEach(Array.Reverse);
        var outs = faces.Select(Direction).ToArray();
        var meeting = faces
            .SelectMany((face, i) => face.Select(corner => (corner, Out: outs[i])))
            .ToLookup(at => at.corner, at => at.Out);
        return
        [
            .. faces.Select(
                (face, i) => new Face(face, outs[i], [.. face.Select(corner => Round(outs[i], meeting[corner]))], i >= ends)
            ),
        ];
    }

    /// Where faces meet at a blunt edge, the surface is round.
    static Point Round(Point face, IEnumerable<Point> others)
    {
        const double Blunt = .76;
        return Point.Sum(others.Where(other => Point.Dot(face, other) > Blunt)).Unit;
    }

    static Point Direction(Point[] face) =>
        Point.Sum(face.Select((corner, i) => Point.Cross(face[i == 0 ? ^1 : i - 1], corner))).Unit;

    static double Volume(Point[] face) =>
        Enumerable.Range(1, face.Length - 2).Sum(i => Point.Dot(face[0], Point.Cross(face[i], face[i + 1])));
}
