namespace Drawing.Models;

/// A part of a model.
public abstract class Part(string name, Color color)
{
    public string Name => name;

    public Color Color => color;

    /// The names of parts that this one covers wherever both are seen. Only parts that lie in each other need it: of all
    /// others, the nearer one covers the other.
    public string[] Over { get; set; } = [];

    /// Points around the part, to find out how large it is.
    internal abstract IEnumerable<Point> Outline { get; }

    internal abstract SeenPart Seen(ModelCamera camera);
}

/// A part as a camera sees it.
abstract class SeenPart(Part part)
{
    public Part Part => part;

    /// How far away the part is at the points of the grid that it covers.
    protected Dictionary<(int Column, int Row), double> Distances { get; } = [];

    /// Draws the part and its outline in a single colour.
    public abstract void DrawBehind(Canvas canvas, Color color, double line);

    public abstract void Draw(Canvas canvas, double line);

    /// How much of the other part lies behind this one. It's below 0 if more lies in front of it.
    public double Covers(SeenPart other)
    {
        const double Always = 1e5;
        const double Clear = .25; // from this distance on, one part is clearly behind the other
        if (part.Over.Contains(other.Part.Name))
            return Always;
        if (other.Part.Over.Contains(part.Name))
            return -Always;
        double covered = 0;
        foreach (var (place, distance) in Distances)
            if (other.Distances.TryGetValue(place, out var behind))
                covered += Math.Clamp((behind - distance) / Clear, -1, 1);
        return covered;
    }
}
