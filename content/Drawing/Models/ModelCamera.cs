namespace Drawing.Models;

/// From where a model is seen. `Right`, `Up` and `Ahead` are the directions in which the model's own axes point for the
/// viewer, `Origin` is where the model's point 0, 0, 0 is for him, and `Lens` how large he sees it. `Middle` is the point
/// of the picture at which he looks.
public sealed record ModelCamera(Point Right, Point Up, Point Ahead, Point Origin, double Lens, Corner Middle = default)
{
    /// The width of the thinnest lines on surfaces that are drawn. Finer ones would look like dirt on a small picture.
    public double Finest { get; init; }

    /// Shows a model's right side, so that its front is at the right. `turn` brings the front nearer, `tilt` shows more from
    /// above, and `roll` lifts the front, all in degrees. `scale` is the size of a centimetre in the picture.
    public static ModelCamera Side(double turn = 0, double tilt = 0, double roll = 0, double distance = 160, double scale = 10)
    {
        return new(Seen((0, 0, -1)), Seen((0, 1, 0)), Seen((1, 0, 0)), (0, 0, distance), distance * scale);

        Point Seen(Point axis)
        {
            var (x, z) = Rotated(axis.X, axis.Z, -turn);
            (var y, z) = Rotated(axis.Y, z, tilt);
            (x, y) = Rotated(x, y, roll);
            return (x, y, z);
        }
    }

    static (double, double) Rotated(double x, double y, double degrees)
    {
        var (sin, cos) = Math.SinCos(degrees * Math.PI / 180);
        return (x * cos - y * sin, x * sin + y * cos);
    }

    /// Moves the camera so that the model is in the middle of a picture of this size, and fills it up to the margin.
    public ModelCamera Fitting(Model model, double width, double height, double margin)
    {
        var camera = this with { Middle = (0, 0) };
        // What is nearer seems to be larger, so the box changes a little when the model moves.
        for (var i = 0; i < 4; i++)
        {
            var box = model.Bounds(camera);
            var scale = camera.Lens / camera.Origin.Z;
            camera = camera with
            {
                Origin = camera.Origin + (-box.MidX / scale, box.MidY / scale, 0),
                Lens = camera.Lens * Math.Min((width - 2 * margin) / box.Width, (height - 2 * margin) / box.Height),
            };
        }
        return camera with { Middle = (width / 2, height / 2) };
    }

    /// Where a point is in the picture.
    public Corner At(Point point)
    {
        var (x, y, distance) = From(point);
        return (Middle.X + Lens * x / distance, Middle.Y - Lens * y / distance);
    }

    /// How large a centimetre is in the picture, at this point of the model.
    public double Scale(Point point) => Lens / From(point).Z;

    /// Where a point is for the viewer: to the right, up, and ahead of him.
    internal Point From(Point point) => Origin + Direction(point);

    /// Where a direction of the model points for the viewer.
    internal Point Direction(Point point) => Right * point.X + Up * point.Y + Ahead * point.Z;

    /// Whether a surface is seen from its front: at this point, and looking in this direction.
    internal bool Sees(Point point, Point direction) => Point.Dot(From(point), Direction(direction)) < 0;

    /// The direction in which the viewer sees a point of the picture.
    internal Point Towards(Corner point) => ((point.X - Middle.X) / Lens, (Middle.Y - point.Y) / Lens, 1);
}
