using System.Numerics;

namespace Engine;

/// <summary>How the device is held and moved. A desktop has none of this and stands still; tests and hosts with sensors write it.</summary>
public static class Sensors
{
    public static Quaternion Attitude { get; set; } = Quaternion.Identity;

    /// <summary>Radians in a second about each axis.</summary>
    public static Vector3 RotationRate { get; set; }
    public static Vector3 Acceleration { get; set; }
}
