using System.Numerics;
using SkiaSharp;

namespace Drawing.Scenes;

/// A flat surface of a scene, such as the road or a wall. Shapes on it are measured in metres, and the camera sees them in
/// perspective. Of `right` and `up`, the directions of a shape's coordinates, Y is the height.
public sealed class Surface(Camera camera, Vector3 origin, Vector3 right, Vector3 up)
{
    /// How the camera sees a shape that lies on this surface.
    public Shape On(Shape shape) => shape.Changed(View);

    public Shape On(IEnumerable<Shape> shapes) => On(Together(shapes));

    /// A box on this surface, from one corner to the opposite one.
    public Shape Box(double x, double y, double toX, double toY) => On(Shape.Box(x, y, toX, toY));

    /// A figure that somebody has painted on this wall. It's stretched, so that it can be recognised from the side. Its own 0, 0
    /// is at x, y, and it's drawn with its head up, as in a picture.
    public Shape Painted(Shape figure, double x, double y) => On(figure.Stretched(1.9, -1).At(x, y));

    /// A colour that gets lost in the haze with the distance. If `part` is below 1, the haze takes less of it, as of lights.
    public Paint Hazy(Color color, double part = 1)
    {
        var facesCamera = right.Z == 0 && up.Z == 0;
        if (facesCamera)
            return camera.Haze.Over(color, origin.Z, part);
        // From where the haze begins to where everything vanishes
        var (x, y) = camera.At(origin.X, up == Vector3.UnitY ? camera.Eye : origin.Y, camera.Haze.Start);
        return Fade(x, y, camera.X, camera.Y, camera.Haze.Stops(color, part));
    }

    /// Puts shapes from this surface into the picture.
    SKMatrix View
    {
        get
        {
            var eye = (float)camera.Eye * Vector3.UnitY;
            Vector3 x = Seen(right),
                y = Seen(up),
                start = Seen(origin - eye);
            return new(x.X, y.X, start.X, x.Y, y.Y, start.Y, x.Z, y.Z, start.Z);
        }
    }

    /// Where something is in the picture that is so far from the camera's eye. Both coordinates must still be divided by the
    /// distance, which is the third one.
    Vector3 Seen(Vector3 way) =>
        new((float)(camera.X * way.Z + camera.Focal * way.X), (float)(camera.Y * way.Z - camera.Focal * way.Y), way.Z);
}
