namespace Prefabs.Battle.Bg;

static class Crate
{
    /// A wooden crate. x is its middle, and z its front.
    public static void Draw(Canvas canvas, Camera camera, double x, double z, double size, double height = 0, string color = Wood)
    {
        var front = Box(x - size / 2, height + size, x + size / 2, height);
        camera.Solid(canvas, front, z, z + size, color);
        using var place = camera.Stand(canvas, x, z, height);
        // From here on the front goes from 0, 0 to 100, 100.
        using var corner = canvas.At(-50 * size, -100 * size, scale: size);
        canvas.Inked(Box(15, 15, 85, 85), Mix(color, "#4A2A5E", .5), 3);
        canvas.Stroke("M38,15 V85 M62,15 V85", Ink, 2, .45);
        canvas.Inked(Rod(20, 20, 80, 80, 8.5), Lit(color, .15), 3);
        canvas.Stroke("M4,6 H96", Light, 3, .5);
    }
}
