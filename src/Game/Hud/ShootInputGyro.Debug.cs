/// <summary>Shows the sensors' values to a developer and lets him calibrate them. The buttons of a test scene call the methods.</summary>
public sealed partial class ShootInputGyro
{
    public Label? m_DebugText;

    protected override void LateUpdate()
    {
        if (m_DebugText == null) return;
        m_DebugText.Text = FormattableString.Invariant($"Calibration: {calibration}\nCamera base: {cameraBase}\ninput.gyro.attitude: {Sensors.Attitude}\ntransform.rotation: {Transform.LocalRotation}\ninput.gyro.rotationRateUnbiased: {Sensors.RotationRate}");
    }

    protected override void OnDisable()
    {
        if (m_DebugText != null) m_DebugText.Text = "";
    }

    public void ToggleController()
    {
        if (gyroEnabled) DetachGyro();
        else AttachGyro();
    }

    public void UpdateCalibration() => UpdateCalibration(true);

    public void UpdateCameraBase() => UpdateCameraBaseRotation(true);

    public void ResetCameraRotation() => Transform.LocalRotation = Quaternion.Identity;
}
