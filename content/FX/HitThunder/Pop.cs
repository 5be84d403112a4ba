/*
 * Draws a burst in four frames, like the one for ordinary hits, but larger.
 */
namespace FX.HitThunder;

static class Pop
{
    [Sprite("pop", 360, 360, Frames = 4)]
    static void Large(Canvas canvas, int frame) => new Bang(171, 10, Amber, Gold, Spark).Draw(canvas, frame);
}
