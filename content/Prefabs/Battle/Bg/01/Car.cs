/*
 * Paints a car in layers, where later shapes cover earlier ones. Draw sets the solid body and
 * cabin in metres of the street, then stands flat drawings on their rear faces. These are measured
 * in centimetres, and heights above the ground are negative. Rear relies on the place that Draw
 * has set on the canvas just before.
 */
namespace Prefabs.Battle.Bg;

/// A parked car, seen from behind. x is its middle, and z its rear.
static class Car
{
    public static void Draw(Canvas canvas, Camera camera, double x, double z, string color)
    {
        canvas.Fill(camera.Ground().On(Oval(x, z + .3, 1.25, 1)), Ink, .4);
        var body = Corners((x - .95, .16), (x - .95, .52), (x - .88, .98), (x + .88, .98), (x + .95, .52), (x + .95, .16));
        camera.Solid(canvas, body, z, z + 3.7, color);
        var cabin = Corners((x - .8, .98), (x - .6, 1.5), (x + .6, 1.5), (x + .8, .98));
        camera.Solid(canvas, cabin, z + .5, z + 2.7, Dim(color, .1));
        // The window has to fit the rear face of the cabin, which is also at z + .5: it's 103 to
        // 143 high, within the cabin's .98 to 1.5.
        using (camera.Stand(canvas, x, z + .5))
            canvas.Inked(
                "M-66,-103 L-52,-143 H52 L66,-103 Z",
                Fade(-60, -143, 60, -103, "#8FD3FF", "#4A6FB8", "#FFB98A"),
                light: "M-46,-143 H-30 L-46,-103 H-64 Z"
            );
        using (camera.Stand(canvas, x, z))
            Rear(canvas);
    }

    static void Rear(Canvas canvas)
    {
        canvas.Stroke("M-88,-92 H88", Light, 3, .5);
        canvas.Stroke("M-95,-38 H95", Ink, 3);
        foreach (var lamp in Both("M84,-80 H52 V-62 H86 Z"))
            canvas.Inked(lamp, "#FF5A4A", light: Together(Both(Box(72, -78, 84, -72))));
        foreach (var tyre in Both(Box(52, -18, 86, 6).Soft(4)))
            canvas.Inked(tyre, "#241C46", 3);
        canvas.Inked(Box(-27, -64, 27, -46), "#F7EAD0", 3.5);
        canvas.Stroke("M-18,-55 H-8 M-3,-55 H3 M8,-55 H18", "#8A6A8E", 4);
        canvas.Inked(Box(-98, -36, 98, -20), "#8D88CF", shade: Box(-98, -27, 98, -18), light: Box(-94, -34, 94, -31));
    }
}
