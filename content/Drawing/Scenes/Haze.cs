namespace Drawing.Scenes;

/// The colour of the air, which covers distant things. It begins to do so at the distance `Start`, and would cover them
/// completely after `Length` metres more, but `Most` is the largest part of a thing's colour that gets lost.
public sealed record Haze(Color Color, double Start, double Length, double Most = .8)
{
    /// The colour of a thing at a distance of z.
    public Color Over(Color color, double z, double part = 1) =>
        Mix(color, Color, part * Math.Clamp((z - Start) / Length, 0, Most));

    /// A gradient from the haze's start to the vanishing point, as it looks in the picture.
    internal Stop[] Stops(Color color, double part)
    {
        const int Count = 16;
        return [.. Enumerable.Range(0, Count + 1).Select(i => (Stop)Over(color, Start / (1 - (double)i / Count), part))];
    }
}
