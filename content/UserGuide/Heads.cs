/*
 * Draws a target picture for the guides: Draw moves the origin near the middle, lets Medal draw
 * the figure from Target, then lays four turned copies of the crosshair's strokes over it.
 */
using Textures.Launcher;

namespace UserGuide;

/// The opponent's head in a crosshair. Guides show it beside their texts.
static class Heads
{
    [Scene("heads", 420, 400)]
    static void Draw(Canvas canvas)
    {
        using var middle = canvas.At(210, 196);
        Medal.Draw(canvas, () => Target(canvas));
        for (var turn = 0; turn < 360; turn += 90)
            using (canvas.At(0, -4, turn))
            {
                canvas.Outlined("M0,-168 V-112", Spark, 11, 6.5);
                canvas.Outlined("M45,-45 L65,-65", Red, 9, 5);
            }
    }

    static void Target(Canvas canvas)
    {
        // Painted from back to front: the body covers the arms' upper ends, and the head covers
        // the body. The glow comes before the scaling, so it keeps its size.
        canvas.Glow(0, 24, 150, 150, (0, "#FFF3C4", .9), (1, "#FFB072", 0));
        using var size = canvas.At(0, 3, scale: 1.28);
        foreach (var arm in Both(Line((104, 134), (150, 186))))
            canvas.Limb(arm, Red, 76);
        canvas.Inked("M-110,106 C-70,80 70,80 110,106 V196 H-110 Z", Violet, 6, shade: "M20,76 H130 V206 H-10 Q30,146 20,76 Z");
        Opponent.Head(canvas);
    }
}
