namespace QoCore;

/// <summary>
/// Holds its object at a place plus an offset. With <c>useCurve</c> an animation sets the share of the offset that counts (<c>moveCurve</c>).
/// </summary>
public sealed class QOAlignTransform : Component
{
    public float x, y, z;
    public Vector3 align;
    public float moveCurve;
    public bool useCurve;
    public float m_DefaultX, m_DefaultY, m_DefaultZ = -10;

    protected override void Update() => Transform.LocalPosition = new Vector3(x, y, z) + (useCurve ? align * moveCurve : align);

    public void AlginRecover()
    {
        align = default;
        useCurve = false;
        moveCurve = 0;
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalPosition = new(m_DefaultX, m_DefaultY, m_DefaultZ);
    }
}
