namespace Textures.ReputationUI;

/// Small pictures of the ladder and the leaderboards.
static class Signs
{
    /// The first three of a leaderboard: gold, silver and copper.
    [Picture("medal_1", 72, 80, "#FFF0A8", "#F6B33E", "#B95A2C")]
    [Picture("medal_2", 72, 80, White, "#C3BFE6", "#7C74B8")]
    [Picture("medal_3", 72, 80, "#FFCFA0", "#D9804A", "#8C3F3C")]
    static void Medal(Canvas canvas, string light, string metal, string deep)
    {
        canvas.Solid(Corners((15, 4), (33, 4), (38, 38), (20, 38)), "#D22F4A", 5);
        canvas.Solid(Corners((39, 4), (57, 4), (52, 38), (34, 38)), Blue, 5);
        canvas.Solid(Circle(36, 50, 24), metal, 5.5, shadow: (3, 4));
        canvas.Stroke(Circle(36, 50, 16.5), deep, 3, .8);
        canvas.Stroke(Arc(36, 50, 20, -70, 10), light, 3);
        canvas.Fill(Star(36, 50, 11.5, 5.4).Soft(.8), light);
    }

    /// For a player who has risen since yesterday.
    [Picture("rise", 36, 36)]
    static void Rise(Canvas canvas) => Arrow(canvas, Mint, turn: 0);

    [Picture("fall", 36, 36)]
    static void Fall(Canvas canvas) => Arrow(canvas, Red, turn: 180);

    static void Arrow(Canvas canvas, string color, double turn)
    {
        var arrow = Corners((18, 4), (32, 20), (24, 20), (24, 32), (12, 32), (12, 20), (4, 20)).Soft(1.5);
        canvas.Solid(arrow.Turned(turn, 18, 18), color, 5, shadow: 2, light: 1);
    }

    /// The rays behind something new, like a badge that was just reached.
    [Picture("rays", 512, 512)]
    static void NewRays(Canvas canvas)
    {
        var light = Outwards(256, 256, 250, (0, "#FFE9A8", .95), (.45, "#FFC861", .5), (1, Amber, 0));
        canvas.Fill(LightRays(256, 256, 256), light);
        canvas.Glow(256, 256, 170, 170, (0, "#FFF3D6", .7), (1, "#FFC861", 0));
    }

    public static Shape LightRays(double x, double y, double length) =>
        Rays(x, y, length, width: 12, apart: 360 / 14.0, from: -7, to: 350);

    /// The rail that connects the levels of the ladder. It has no ends, because each level's rail continues in the next one.
    [Picture("rail", 34, 32)]
    static void Rail(Canvas canvas)
    {
        canvas.Fill(Box(1, 0, 33, 32), Ink);
        canvas.Fill(Box(6, 0, 28, 32), Fade(6, 0, 28, 0, Steel, "#3E3679"));
        canvas.Fill(Box(9, 0, 12, 32), "#A9A4E2");
    }
}
