using System.Numerics;

namespace Drawing.Scenes;

/// Shows a scene in perspective. Scenes are measured in metres: x to the right of the camera, heights from the ground, and z
/// ahead of the camera. Everything vanishes at the picture's point X, Y, so Y is the horizon. `Eye` is the height of the
/// camera. At a distance of z, one metre is `Focal` / z units of the picture long.
public sealed partial record Camera(double X, double Y, double Eye = 1.6, double Focal = 1100)
{
    public Haze Haze { get; init; } = new(Lilac, 10, 50);

    /// The place in the picture of a point of the scene.
    public Corner At(double x, double height, double z) => new(X + Focal * x / z, Y + Focal * (Eye - height) / z);

    /// The ground, or a flat surface above it. Shapes on it have x and z as coordinates.
    public Surface Ground(double height = 0) => new(this, new(0, (float)height, 0), Vector3.UnitX, Vector3.UnitZ);

    /// A wall that runs away from the camera. Shapes on it have z and the height as coordinates.
    public Surface Wall(double x) => new(this, new((float)x, 0, 0), Vector3.UnitZ, Vector3.UnitY);

    /// A wall that faces the camera. Shapes on it have x and the height as coordinates.
    public Surface Front(double z) => new(this, new(0, 0, (float)z), Vector3.UnitX, Vector3.UnitY);

    /// Goes to a place in the scene, for a thing that stands there and faces the camera. It's measured in centimetres, and 0, 0
    /// is below its middle.
    public IDisposable Stand(Canvas canvas, double x, double z, double height = 0, double turn = 0, bool mirrored = false)
    {
        var (left, top) = At(x, height, z);
        return canvas.At(left, top, turn, Focal / z / 100, mirrored);
    }
}
