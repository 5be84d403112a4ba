namespace Drawing.Motifs;

/// A round part of a cloud.
public readonly record struct Puff(double X, double Y, double Radius)
{
    public static implicit operator Puff((double X, double Y, double Radius) puff) => new(puff.X, puff.Y, puff.Radius);
}

/// Smoke and dust. They are clouds of round puffs.
public static class Smoke
{
    const string Dark = "#8D76B4";

    /// A cloud with an outline around all of its puffs. `dark` is its colour in the shadow, and `bright` that in the light.
    public static void Cloud(
        this Canvas canvas,
        IReadOnlyList<Puff> puffs,
        double line = 6,
        string dark = Dark,
        string color = "#CDB8D8",
        string bright = "#E9D9E4"
    )
    {
        canvas.Puffs(puffs, Ink, line);
        canvas.Puffs(puffs, dark);
        canvas.Puffs([.. puffs.Select(puff => Lit(puff, .15, .84))], color);
        canvas.Puffs([.. puffs.Select(puff => Lit(puff, .32, .5))], bright);

        // The part of a puff that the light reaches
        static Puff Lit(Puff puff, double shift, double size) =>
            (puff.X - puff.Radius * shift, puff.Y - puff.Radius * shift, puff.Radius * size);
    }

    /// Puffs of one colour, made larger by `edge`.
    public static void Puffs(this Canvas canvas, IEnumerable<Puff> puffs, Paint paint, double edge = 0)
    {
        foreach (var (x, y, radius) in puffs)
            canvas.Fill(Circle(x, y, radius + edge), paint);
    }

    /// The small spiral inside a puff.
    public static void Curl(this Canvas canvas, double x, double y, double radius, string color = Dark, double width = 5) =>
        canvas.Stroke(Spiral(x, y, radius, radius * .28, .83, start: 239), color, width);
}
