using System.Numerics;

namespace Engine;

/// <summary>
/// How the device is held and moved. The values never change on a desktop, which has no such sensors. Tests and hosts with sensors set them.
/// </summary>
public static class Sensors
{
    public static Quaternion Attitude { get; set; } = Quaternion.Identity;

    /// <summary>Radians per second about each axis.</summary>
    public static Vector3 RotationRate { get; set; }
    public static Vector3 Acceleration { get; set; }
}
