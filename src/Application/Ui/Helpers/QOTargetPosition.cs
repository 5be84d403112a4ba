/// <summary>Keeps its object at a fixed distance from another one that moves.</summary>
public sealed class QOTargetPosition : Component
{
    public Vector3 Offset;
    Transform? m_Target;
    Vector3 m_OriginPos;

    public void SetTarget(Transform target)
    {
        m_OriginPos = Transform.Position;
        m_Target = target;
    }

    public void RemoveTarget(bool recover = false)
    {
        m_Target = null;
        if (recover) Transform.Position = m_OriginPos;
    }

    /// <summary>In LateUpdate the target has already moved in this frame.</summary>
    protected override void LateUpdate()
    {
        if (m_Target != null && m_Target.Object.Alive()) Transform.Position = m_Target.Position + Offset;
    }
}
