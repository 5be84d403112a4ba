namespace Drawing.Motifs;

public static class Skyline
{
    /// The outline of distant houses, which stand side by side on the height `ground`. So many have a chimney: 0 is none, 1 all.
    public static Polygon Of(
        Chance chance,
        double left,
        double right,
        double ground,
        (int Least, int Most) width,
        (int Least, int Most) height,
        double chimneys = 0
    )
    {
        List<Corner> corners = [(left, ground)];
        for (var x = left; x < right; )
        {
            var end = x + chance.Whole(width.Least, width.Most);
            var top = ground - chance.Whole(height.Least, height.Most);
            corners.Add((x, top));
            if (chance.Says(chimneys))
                corners.AddRange((end - 6, top), (end - 6, top - 14), (end, top - 14));
            else
                corners.Add((end, top));
            x = end;
        }
        corners.Add((corners[^1].X, ground));
        return Corners([.. corners]);
    }

    /// The lit windows of distant houses. The upper left corner of each is given.
    public static Shape Windows(double width, double height, params IEnumerable<Corner> places) =>
        Together(places.Select(place => Box(place.X, place.Y, place.X + width, place.Y + height)));
}
