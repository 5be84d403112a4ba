/*
 * Draws three torn scraps, a crumpled ball and a tooth. The scraps go through `Torn`, which turns
 * the piece and adds a crease, while the ball and the tooth are drawn directly.
 */
namespace FX.HitPaper;

/// What is left of a paper plane.
static class Paper
{
    /// <summary>
    /// This has to be a constant, because the attributes below pass it on. In this namespace
    /// `Paper` means the class, and not the colour that other effects draw with.
    /// </summary>
    const string Sheet = "#FFF3E0";

    [Thing("scrap1", 44, 44, 10, Sheet, Line = 11)]
    [Thing("scrap3", 44, 44, 70, Sheet, Line = 11)]
    static void Scrap(Canvas canvas, int turn, string color) =>
        Torn(canvas, turn, color, Corners((-46, -20), (-8, -34), (48, -14), (34, 22), (-2, 14), (-30, 30)));

    [Thing("scrap2", 44, 44, Line = 11)]
    static void RedScrap(Canvas canvas) =>
        Torn(canvas, -30, Red, Corners((-40, 26), (-30, -30), (10, -16), (44, -32), (30, 30), (0, 14)));

    static void Torn(Canvas canvas, int turn, string color, Polygon piece)
    {
        using var turned = canvas.At(0, 0, turn);
        // The crease is drawn within the turn, so it lies at the same angle to each piece before
        // turning.
        canvas.Glossy(piece.Soft(3), color, shadow: 7, light: .3, inside: () => canvas.Stroke("M-46,6 L50,-8", "#B9A2D8", 6, .5));
    }

    [Thing("ball", 46, 46, Line = 11)]
    static void Crumpled(Canvas canvas)
    {
        var ball = Corners((-44, -12), (-26, -40), (6, -46), (38, -32), (46, 4), (32, 36), (-4, 46), (-36, 30)).Soft(8);
        canvas.Glossy(ball, Sheet, shadow: 10);
        canvas.Stroke("M-26,-30 L-6,-10 L-30,8 M-6,-10 L24,-22 M-6,-10 L10,18 L36,10 M10,18 L-8,36", "#A58CC4", 6);
        canvas.Fill(Corners((12, -36), (30, -28), (24, -18), (8, -20)), Red);
    }

    /// The planes look like sharks.
    [Thing("tooth", 26, 26, Line = 11)]
    static void Tooth(Canvas canvas) => canvas.Glossy(Corners((-30, -34), (30, -30), (4, 40)).Soft(8), White, shadow: 7);
}
