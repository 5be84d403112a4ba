/// <summary>
/// Makes its panel smaller on screens that are longer than the layout, so that it keeps away from the rounded corners and the notch.
/// </summary>
public class NotchScreenAdaptor : Component
{
    public float m_DeltaYMin = 40, m_DeltaYMax = -80;
    bool m_TransformUpdated;

    protected override void OnEnable() => LateUpdateTransform();

    protected void LateUpdateTransform()
    {
        if (m_TransformUpdated == App.GameUIManager.LongScreen()) return;
        m_TransformUpdated = !m_TransformUpdated;
        int way = m_TransformUpdated ? 1 : -1;
        Rect.OffsetMin += new Vector2(0, m_DeltaYMin * way);
        Rect.OffsetMax += new Vector2(0, m_DeltaYMax * way);
    }
}

/// <summary>
/// Keeps its panel away from the notch, also after the window has got another shape. If the panel was moved to another parent, this waits until it is
/// back.
/// </summary>
public sealed class SafeArea : NotchScreenAdaptor
{
    Transform? m_Home;

    public float DeltaYMax => m_DeltaYMax;

    protected override void Awake() => m_Home = Transform.Parent;

    protected override void LateUpdate()
    {
        if (Transform.Parent == m_Home) LateUpdateTransform();
    }
}
