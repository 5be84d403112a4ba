namespace FX.Death;

/// The last hit, the smoke around the fallen opponent, and the white flag that he waves.
static class Surrender
{
    [Sprite("pop", 576, 576, Frames = 4)]
    static void Pop(Canvas canvas, int frame) => new Bang(279, 11, Red, Gold, Spark) { Splinter = 14 }.Draw(canvas, frame);

    [Sprite("puff1", 210, 210)]
    static void LargePuff(Canvas canvas)
    {
        canvas.Cloud([(0, 0, 52), (-46, 18, 38), (46, 16, 40), (14, -34, 36)]);
        canvas.Curl(8, 10, 19, width: 6);
    }

    [Sprite("puff2", 210, 210)]
    static void WidePuff(Canvas canvas)
    {
        canvas.Cloud([(0, 0, 46), (-42, -8, 36), (34, -20, 38), (40, 24, 32), (-24, 28, 34)]);
        canvas.Curl(8, 10, 19, width: 6);
    }

    [Sprite("puff3", 150, 150)]
    static void SmallPuff(Canvas canvas) => canvas.Cloud([(0, 0, 40), (-34, 14, 30), (32, 12, 28)]);

    /// A glove with a flag that has been mended.
    [Sprite("flag", 190, 270, X = 34, Y = 226, Scale = .62, Frames = 4)]
    static void Flag(Canvas canvas, int frame)
    {
        var (middle, lean) = (Wave(3), 5 * Math.Sin(frame * Math.PI / 2));
        canvas.Cord(Line((0, 10), (0, -300)), "#E0A060", 11);
        canvas.Glossy(Cloth(), Paper, shadow: 10, inside: Fold);
        using (canvas.At(94, -232 + middle, 10 + lean, .5))
            canvas.Plaster(130, 50);
        Glove(canvas);

        // The cloth hangs on the pole and is free at its right end
        double Wave(int column) => 15 * Math.Sin(column * 1.15 - frame * Math.PI / 2) * Math.Min(1, column / 3.0);

        Shape Cloth()
        {
            var columns = Enumerable.Range(0, 7);
            var top = columns.Select(column => Point(column, -292));
            var bottom = columns.Reverse().Select(column => Point(column, -176));
            return Smooth([.. top, .. bottom]);
        }

        Corner Point(int column, double y) =>
            new(8 + 24 * column, y + Wave(column)) { Radius = column is 0 or 6 ? 0 : null };

        void Fold() => canvas.Stroke(Curve((56, -300), (58, -236 + middle), (54, -170)), "#B9A2D8", 7, .4);
    }

    static void Glove(Canvas canvas)
    {
        canvas.Glossy(Box(-25, -34, 25, 26).Soft(19), "#6A5F9C", 8, shadow: 9);
        canvas.Stroke("M-16,-14 L12,-13 M-16,4 L12,5", Ink, 6);
        canvas.Glossy(Box(-28, 22, 28, 46).Soft(7), Amber, shadow: 6);
    }
}
