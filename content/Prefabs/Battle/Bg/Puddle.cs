namespace Prefabs.Battle.Bg;

static class Puddle
{
    /// A puddle on the ground, which reflects the sky. `width` and `length` are measured from its middle. `near` and `far` are
    /// the colours at its edges.
    public static void Draw(Canvas canvas, Camera camera, double x, double z, double width, double length, Color near, Color far)
    {
        var chance = new Chance((int)(1000 * z));
        var edge =
            from i in Enumerable.Range(0, 18)
            let size = chance.Between(.78, 1.06)
            let angle = i * Math.PI / 9
            select new Corner(x + width * size * Math.Cos(angle), z + length * size * Math.Sin(angle));
        var puddle = camera.Ground().On(Smooth([.. edge]));
        canvas.Fill(puddle, Across(0, 1, (0, far), (.45, Mix(near, far, .4)), (1, near)), .85);
        canvas.Stroke(puddle, Light, 2, .3);
        var (middle, y) = camera.At(x, 0, z);
        canvas.Stroke(
            Line((middle - 40, y), (middle + 10, y)) + Line((middle + 20, y + 7), (middle + 50, y + 7)),
            Light,
            2.5,
            .5
        );
    }
}
