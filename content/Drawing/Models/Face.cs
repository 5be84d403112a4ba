namespace Drawing.Models;

/// A face of a solid.
sealed class Face(Point[] corners, bool isEnd = false)
{
    public Point[] Corners => corners;

    /// Whether it closes the solid at one of its ends.
    public bool IsEnd => isEnd;

    /// The direction in which the face looks.
    public Point Normal { get; } =
        Point.Sum(corners.Select((corner, i) => Point.Cross(corners[i == 0 ? ^1 : i - 1], corner))).Unit;

    /// The directions in which the surface looks at each corner. They differ where the surface is round.
    public Point[] Normals { get; private set; } = [];

    /// The space between the face and the point 0, 0, 0. It's below 0 if the face looks there.
    public double Volume =>
        Enumerable.Range(1, corners.Length - 2).Sum(i => Point.Dot(corners[0], Point.Cross(corners[i], corners[i + 1])));

    /// The same face, looking the other way.
    public Face Reversed => new([.. corners.Reverse()], isEnd);

    /// Sets `Normals`: the surface is round where this face meets others at a blunt edge. `meeting` has the faces at each corner.
    public void Round(ILookup<Point, Face> meeting)
    {
        const double Blunt = .76; // 40 degrees between the directions in which they look
        Normals = [.. corners.Select(corner => Point.Sum(meeting[corner].Select(face => face.Normal).Where(IsNear)).Unit)];

        bool IsNear(Point other) => Point.Dot(Normal, other) > Blunt;
    }
}
