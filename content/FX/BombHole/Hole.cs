namespace FX.BombHole;

/// The hole that a bomb leaves in the road.
static class Hole
{
    [Sprite("hole", 360, 190, Line = 0)]
    static void Broken(Canvas canvas)
    {
        var fall = new Chance(9);
        using (canvas.Stretched(1, .42))
        {
            canvas.Halo(0, 0, 180, Ink);
            for (var turn = 0; turn < 360; turn += 33)
                canvas.Stroke(Line(Cracks.Crack(fall, (0, 0), turn, fall.Between(120, 172))), Ink, 5);
            var edge = Cracks.Chipped(fall, 104, 15).Soft(5);
            canvas.Inked(edge, Soft("#8D82C4", "#6D62A6"), 5);
            canvas.Inked(edge.Scaled(.84).At(0, 9), Soft("#3A3168", Ink), 4);
            canvas.Fill(edge.Scaled(.56).At(0, 20), Ink);
        }
        foreach (var (x, y, size) in new[] { (-140, 26, 16), (128, -34, 13), (148, 22, 18), (-96, -46, 12), (20, 64, 16) })
            using (canvas.At(x, y))
                canvas.Glossy(Cracks.Chipped(fall, size, 6).Soft(3), "#8D82C4", 4, shadow: 5);
    }

    /// The glow in the hole of a bomb that has just exploded.
    [Sprite("glow", 220, 110)]
    static void Glow(Canvas canvas)
    {
        using var ground = canvas.Stretched(1, .42, 0, 6);
        canvas.Halo(0, 0, 98, Flame, .95);
        canvas.Halo(0, 0, 58, Spark, .95);
    }
}
