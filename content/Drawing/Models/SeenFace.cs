namespace Drawing.Models;

/// A face as a camera sees it.
sealed class SeenFace
{
    readonly double[] _light;

    public SeenFace(Face face, ModelCamera camera)
    {
        IsEnd = face.IsEnd;
        Corners = [.. face.Corners.Select(camera.At)];
        Light = Lighting.On(camera.Direction(face.Normal));
        _light = [.. face.Normals.Select(direction => Lighting.On(camera.Direction(direction)))];
        // Where the line of sight through each point of the grid meets the face
        var direction = camera.Direction(face.Normal);
        var distance = Point.Dot(direction, camera.From(face.Corners[0]));
        Distances = [.. Grid.Inside(Corners).Select(at => (at, distance / Point.Dot(direction, camera.Towards(Grid.At(at)))))];
    }

    public bool IsEnd { get; }

    public Corner[] Corners { get; }

    public double Light { get; }

    /// How far away the face is at each point of the grid that lies in it.
    public IReadOnlyList<((int Column, int Row) Place, double Distance)> Distances { get; }

    /// The part of the face that has this tone.
    public Corner[] With(Tone tone)
    {
        var part = new List<Corner>();
        for (int i = 0, before = Corners.Length - 1; i < Corners.Length; before = i++)
        {
            bool has = tone.Has(_light[i]),
                had = tone.Has(_light[before]);
            if (has != had)
                part.Add(has ? Border(i, before) : Border(before, i));
            if (has)
                part.Add(Corners[i]);
        }
        return [.. part];

        // Where the tone ends between two corners. The neighbour face finds exactly the same point, because it also begins
        // with the corner that has the tone.
        Corner Border(int with, int without)
        {
            var way = (_light[with] - tone.Limit) / (_light[with] - _light[without]);
            Corner from = Corners[with],
                to = Corners[without];
            return (from.X + (to.X - from.X) * way, from.Y + (to.Y - from.Y) * way);
        }
    }
}
