/*
 * Draws a coin in four frames, from facing the viewer to nearly edge-on.
 */
namespace FX.Treats;

/// The coins for a reward that the player already has.
static class Coin
{
    [Sprite("coin", 72, 72, Scale = .327, Frames = 4)]
    static void Turning(Canvas canvas, int frame)
    {
        const double Radius = 84;
        // Each frame turns the coin by 22.5 degrees. In frame 2, at 45, the face is .71 as wide
        // and the edge 18 deep.
        var (depth, width) = Math.SinCos(frame * Math.PI / 8);
        var edge = 26 * depth;
        canvas.Glossy(Oval(-edge / 2, 0, Radius * width, Radius).Deep(edge, 0), "#D9792C", shadow: 0, light: 0);
        using (canvas.Stretched(width, 1, -edge / 2))
            canvas.Coin(0, 0, Radius, line: 7);
    }
}
