namespace Drawing.Scenes;

public static class Cable
{
    /// Points on a cable that hangs between two others, which are its first and last point. `sag` is how far its middle
    /// hangs down.
    public static Corner[] Hanging(Corner from, Corner to, double sag, int parts = 8)
    {
        var points = new Corner[parts + 1];
        for (var i = 0; i <= parts; i++)
        {
            var part = (double)i / parts;
            var straight = double.Lerp(from.Y, to.Y, part);
            points[i] = new(double.Lerp(from.X, to.X, part), straight + 4 * sag * part * (1 - part));
        }
        return points;
    }
}
