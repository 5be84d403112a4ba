/// <summary>Shrinks a panel once on screens longer than the layout: away from the rounded corners and the notch.</summary>
public class NotchScreenAdaptor : Component
{
    public float m_DeltaYMin = 40, m_DeltaYMax = -80;
    bool m_TransformUpdated;

    protected override void OnEnable() => LateUpdateTransform();

    protected void LateUpdateTransform()
    {
        if (IsDestroyed || !Object.ActiveInHierarchy || m_TransformUpdated || !App.GameUIManager.LongScreen()) return;
        m_TransformUpdated = true;
        Rect.OffsetMin += new Vector2(0, m_DeltaYMin);
        Rect.OffsetMax += new Vector2(0, m_DeltaYMax);
    }
}

/// <summary>Looks again one frame later, when the canvas has its size.</summary>
public sealed class SafeArea : NotchScreenAdaptor
{
    public float DeltaYMax => m_DeltaYMax;

    protected override void OnEnable()
    {
        base.OnEnable();
        App.TimeManager.OnceFrame(1, LateUpdateTransform);
    }
}
