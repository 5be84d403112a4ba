namespace FX.Particles;

/// Smoke, dust and shadows for all effects.
static class Shadows
{
    [Sprite("smoke1", 128, 128)]
    static void RoundSmoke(Canvas canvas) => Smoke(canvas, (0, 6, 34), (-24, 14, 24), (25, 12, 25), (4, -18, 25));

    [Sprite("smoke2", 128, 128)]
    static void SlantedSmoke(Canvas canvas) => Smoke(canvas, (-8, 4, 36), (24, -8, 26), (20, 22, 22), (-20, -18, 20));

    [Sprite("smoke3", 128, 128)]
    static void SpreadingSmoke(Canvas canvas) =>
        Smoke(canvas, (0, 0, 30), (-26, -8, 22), (-10, 24, 24), (24, 12, 24), (16, -20, 20));

    /// Soft smoke without an outline.
    static void Smoke(Canvas canvas, params Puff[] puffs)
    {
        foreach (var (x, y, radius) in puffs)
            canvas.Shine(x, y, radius * 1.6, "#B79CC8", .62, "#CBB4D6");
        foreach (var (x, y, radius) in puffs)
            canvas.Shine(x - radius * .3, y - radius * .35, radius * .95, "#F3E3EA", .5);
    }

    /// The dust of an impact.
    [Sprite("dust", 96, 96)]
    static void Dust(Canvas canvas) => canvas.Cloud([(0, 4, 24), (-20, 12, 16), (20, 12, 17)]);

    /// The shadow under the feet of a figure in the street.
    [Sprite("shadow", 420, 76)]
    static void Street(Canvas canvas) => canvas.Fill(Oval(0, 0, 206, 35), Ink, .45);

    /// The shadow under the feet of a figure on a page.
    [Sprite("stage_shadow", 256, 48)]
    static void Stage(Canvas canvas)
    {
        const string Brown = "#7A2E1E";
        canvas.Glow(0, 0, 126, 23, (0, Brown, .85), (.55, Brown, .6), (1, Brown, 0));
    }
}
