using SkiaSharp;

namespace Drawing;

/// The bang of a hit or a bomb.
public partial class Shape
{
    /// A ball with pointed spikes around 0, 0. Each spike is an angle and the distance of its tip.
    public static Shape Burst(double radius, params IReadOnlyList<(double Turn, double Length)> spikes)
    {
        using var outline = new SKPathBuilder();
        for (var i = 0; i < spikes.Count; i++)
        {
            var (turn, length) = spikes[i];
            double before = Between(spikes[(i + spikes.Count - 1) % spikes.Count].Turn, turn),
                after = Between(turn, spikes[(i + 1) % spikes.Count].Turn),
                waist = radius + (length - radius) / 3;
            if (i == 0)
                outline.MoveTo(At(radius, turn - before / 2));
            outline.QuadTo(At(waist, turn - before / 6), At(length, turn));
            outline.QuadTo(At(waist, turn + after / 6), At(radius, turn + after / 2));
        }
        outline.Close();
        return new(outline.Detach());

        static double Between(double from, double to) => (to - from + 360) % 360;

        static SKPoint At(double distance, double turn) => Corner.Around(0, 0, distance, turn).Place;
    }

    /// So many spikes in all directions. Every second one is shorter by the factor `less`. Chance changes them a little: `loose`
    /// is the part of its length that a spike can lose.
    public static (double Turn, double Length)[] Spikes(int count, double length, double less, double start, int chance, double loose = .12)
    {
        var fall = new Chance(chance);
        return [.. Enumerable.Range(0, count).Select(Spike)];

        (double, double) Spike(int i) =>
            (
                start + (i * 360 + fall.Between(-1, 1) * loose * 160) / count,
                length * (i % 2 == 0 ? 1 : less) * fall.Between(1 - loose, 1 + loose * .3)
            );
    }
}
