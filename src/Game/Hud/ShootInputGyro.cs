/// <summary>Turns its object as the device is turned, and moves the aim by that.</summary>
public sealed partial class ShootInputGyro : IShootInput
{
    const float lowPassFilterFactor = 0.2f;

    static readonly Quaternion s_flat = Quaternion.CreateFromYawPitchRoll(0, MathF.PI / 2, 0);

    Quaternion cameraBase = Quaternion.Identity, calibration = Quaternion.Identity, referenceRotation = Quaternion.Identity;
    Vector3 m_LastAngle;
    Vector2 m_Delta;

    public bool gyroEnabled { get; private set; } = true;

    protected override void Start() => AttachGyro();

    public void AttachGyro()
    {
        gyroEnabled = true;
        UpdateCalibration(true);
        UpdateCameraBaseRotation(true);
        RecalculateReferenceRotation();
    }

    public void DetachGyro() => gyroEnabled = false;

    public void UpdateCalibration(bool onlyHorizontal)
    {
        var back = Vector3.Transform(-Vector3.UnitZ, Sensors.Attitude) with { Z = 0 };
        calibration = !onlyHorizontal ? Sensors.Attitude : Between(Vector3.UnitY, back);
    }

    public void UpdateCameraBaseRotation(bool onlyHorizontal)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, Transform.LocalRotation) with { Y = 0 };
        cameraBase = !onlyHorizontal ? Transform.LocalRotation : Between(Vector3.UnitZ, forward);
    }

    void RecalculateReferenceRotation() => referenceRotation = Quaternion.Inverse(s_flat) * Quaternion.Inverse(calibration);

    /// <summary>Returns the rotation from one direction to the other, or none if the second one is zero.</summary>
    static Quaternion Between(Vector3 from, Vector3 to)
    {
        if (to == default) return Quaternion.Identity;
        to = Vector3.Normalize(to);
        var axis = Vector3.Cross(from, to);
        float cos = Math.Clamp(Vector3.Dot(from, to), -1, 1);
        if (axis.LengthSquared() < 1e-8f)
            return cos > 0 ? Quaternion.Identity
                : Quaternion.CreateFromAxisAngle(from == Vector3.UnitY ? Vector3.UnitX : Vector3.UnitY, MathF.PI);
        return Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.Acos(cos));
    }

    protected override void Update()
    {
        if (!gyroEnabled) return;
        var turned = referenceRotation * Sensors.Attitude;
        var target = cameraBase * new Quaternion(turned.X, turned.Y, -turned.Z, -turned.W);
        Transform.LocalRotation = Quaternion.Slerp(Transform.LocalRotation, target, lowPassFilterFactor);
        var angle = Transform.LocalEuler;
        if (m_LastAngle != default) m_Delta = new(Turn(angle.Y - m_LastAngle.Y), Turn(angle.X - m_LastAngle.X));
        m_LastAngle = angle;
    }

    /// <summary>Returns the same turn by the shorter way, between -180 and 180 degrees.</summary>
    static float Turn(float degrees) => degrees > 180 ? degrees - 360 : degrees < -180 ? degrees + 360 : degrees;

    public override Vector2 AimDelta() => m_Delta;

    public override bool isStartAim() => false;

    public override bool isStopAim() => false;

    public override bool toShoot() => false;

    public override void Reset()
    {
        m_Delta = default;
        m_LastAngle = default;
    }
}
