namespace Textures.Weapon;

/// The shape of a tight band around several others.
static class Hull
{
    public static Polygon Around(params IEnumerable<Shape> shapes)
    {
        var points = shapes.SelectMany(shape => shape.Points(10)).OrderBy(point => point.X).ThenBy(point => point.Y).ToList();
        return new([.. Side(points), .. Side(points.AsEnumerable().Reverse())]);

        // One half of the band. It leaves out all points behind which it would have to bend inwards.
        static IEnumerable<Corner> Side(IEnumerable<Corner> points)
        {
            var side = new List<Corner>();
            foreach (var point in points)
            {
                while (side.Count > 1 && BendsInwards(side[^2], side[^1], point))
                    side.RemoveAt(side.Count - 1);
                side.Add(point);
            }
            return side.SkipLast(1);
        }

        static bool BendsInwards(Corner from, Corner over, Corner to) =>
            (over.X - from.X) * (to.Y - from.Y) <= (over.Y - from.Y) * (to.X - from.X);
    }
}
