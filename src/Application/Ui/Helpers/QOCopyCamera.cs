/// <summary>Lets its camera show as much of the world as another one does.</summary>
public sealed class QOCopyCamera : Component
{
    Camera? m_Target;
    Camera m_SelfCamera = null!;
    float m_OriginSize;

    protected override void Awake() => m_SelfCamera = GetComponent<Camera>()!;

    public void SetTarget(Camera target)
    {
        m_OriginSize = m_SelfCamera.OrthographicSize;
        m_Target = target;
    }

    public void RemoveTarget()
    {
        if (m_Target == null) return;
        m_Target = null;
        m_SelfCamera.OrthographicSize = m_OriginSize;
    }

    protected override void Update()
    {
        if (m_Target.Alive()) m_SelfCamera.OrthographicSize = m_Target.OrthographicSize;
    }
}
