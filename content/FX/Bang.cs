namespace FX;

/// The bang of a hit in four pictures: a point, a star, a ring, and splinters. Large and small bangs have equally thick lines.
/// The colours go from the edge to the middle.
sealed record Bang(double Radius, int Spikes, string Edge, string Flame, string Core)
{
    /// The width of a splinter.
    public double Splinter { get; init; } = 6;

    public void Draw(Canvas canvas, int frame)
    {
        Action<Canvas>[] frames = [Point, Star, Ring, Splinters];
        frames[frame](canvas);
    }

    void Point(Canvas canvas)
    {
        canvas.Inked(Spiked(ball: .34, length: .62), Flame, 8);
        canvas.Fill(Spiked(ball: .26, length: .4), Core);
    }

    void Star(Canvas canvas)
    {
        canvas.Inked(Spiked(ball: .46, length: 1), Edge, 10);
        canvas.Fill(Spiked(ball: .37, length: .7), Flame);
        canvas.Fill(Spiked(ball: .28, length: .44), Core);
    }

    void Ring(Canvas canvas)
    {
        canvas.Inked(Spiked(ball: .62, length: 1).Except(Hole(.52, .36)), Edge, 9);
        canvas.Fill(Spiked(ball: .57, length: .8).Except(Hole(.56, .4)), Flame);

        Shape Hole(double outer, double inner) => Shape.Star(0, 0, outer * Radius, inner * Radius, Spikes, 18).Soft(6);
    }

    void Splinters(Canvas canvas)
    {
        foreach (var ((turn, length), i) in Tips(1).Select((tip, i) => (tip, i)))
        {
            var splinter = Line(Corner.Around(0, 0, length * .86, turn), Corner.Around(0, 0, length * .97, turn));
            canvas.Outlined(splinter, i % 2 == 0 ? Edge : Flame, Splinter, 3.5);
        }
    }

    /// The ball and the length of its spikes are parts of the radius.
    Shape Spiked(double ball, double length) => Burst(ball * Radius, Tips(length));

    (double Turn, double Length)[] Tips(double length) => Shape.Spikes(Spikes, length * Radius, less: .66, start: 10, chance: 4);
}
