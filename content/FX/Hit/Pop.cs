/*
 * Draws a small burst in four frames, each by a new `Bang`.
 */
namespace FX.Hit;

static class Pop
{
    [Sprite("pop", 190, 190, Frames = 4)]
    static void Small(Canvas canvas, int frame) => new Bang(86, 9, Amber, Lemon, White).Draw(canvas, frame);
}
