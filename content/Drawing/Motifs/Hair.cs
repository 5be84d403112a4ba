namespace Drawing.Motifs;

public static class Hair
{
    /// Five stiff spikes on a head whose middle is at x, y. `radius` is the head's, and `tip` is the distance of the middle
    /// spike's tip.
    public static void Comb(this Canvas canvas, double x, double y, double radius, double tip)
    {
        using var place = canvas.At(x, y);
        var spikes = new[] { -56, 56, -28, 28, 0 };
        var band = Arc(0, 0, radius + 3, -58, 58).Thick(34);
        canvas.Joined(Mint, 8, shadow: 6, light: 4, [band, .. spikes.Select(Spike)]);
        foreach (var turn in spikes)
            canvas.Stroke(Line((0, -radius - 2), (0, 22 - Length(turn))).Turned(turn), "#1F8F84", 5);

        double Length(int turn) => tip - Math.Abs(turn) * .16;

        Shape Spike(int turn)
        {
            var top = -Length(turn);
            var right = $"M0,{top - 4} Q6,{top - 4} 9,{top + 5} C13,{top + 26} 18,{-radius - 20} 26,{-radius}";
            return Symmetric(right).Turned(turn);
        }
    }
}
