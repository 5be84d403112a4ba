/*
 * Draws a heart, plasters, a ring and a screen frame, each on the canvas it is handed, with no
 * state kept between calls. The attribute above a method names the picture. `Frame` lays two rings
 * of `Cloud` over a mist and adds its plasters last, so that the clouds don't cover them.
 */
namespace FX.Heal;

/// Hearts and plasters for somebody who is healed.
static class Healing
{
    [Thing("heart", 48, 48)]
    static void Love(Canvas canvas) => canvas.RedHeart(76);

    [Thing("plaster", 66, 30)]
    static void Plaster(Canvas canvas) => canvas.Plaster(170, 62);

    [Thing("cross", 56, 56)]
    static void Cross(Canvas canvas)
    {
        using (canvas.At(0, 0, 90))
            canvas.Plaster(150, 56);
        canvas.Plaster(150, 56);
        canvas.Fill(Box(-21, -21, 21, 21).Soft(6), "#F2A98C");
    }

    [Sprite("ring", 290, 290)]
    static void Ring(Canvas canvas) => Aura.Ring(canvas, Mint, "#C9FFE9");

    /// Soft like a cloud, with two plasters on the edge.
    [Screen("screen")]
    static void Frame(Canvas canvas)
    {
        canvas.Mist(Mint, .75);
        Cloud(canvas, -26, Mint, .45);
        Cloud(canvas, -50, "#A5F2D8", .8);
        using (canvas.At(-359, -150, -58, .62))
            canvas.Plaster(230, 78);
        using (canvas.At(357, 120, -52, .62))
            canvas.Plaster(230, 78);
    }

    static void Cloud(Canvas canvas, double inside, string color, double opacity)
    {
        using var faded = canvas.Faded(opacity);
        // Steps of 10.6 degrees give 34 circles, the last at 349.8, so the gap before the start is
        // 10.2 and hardly differs from the others.
        for (var turn = 0.0; turn < 360; turn += 10.6)
        {
            var (x, y) = Screens.Edge(turn, inside);
            canvas.Fill(Circle(x, y, 80), color);
        }
    }
}
