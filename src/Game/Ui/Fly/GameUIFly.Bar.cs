/// <summary>The bar of the target, which lies above the darkened page while something flies to it.</summary>
public sealed partial class GameUIFly
{
    /// <summary>Where each lifted bar belongs; flights share it, since one of them may find its bar lifted already.</summary>
    static readonly Dictionary<Transform, Transform> m_TargetLabelOriginLayer = [];

    Transform? m_TargetLabel;
    Vector3 m_TargetLabelOriginPos;

    void LiftBar()
    {
        m_TargetLabel = m_FlyTarget.Parent;
        if (m_TargetLabel == null) return;
        if (m_TargetLabel.Parent is { } home && home != m_Layer) m_TargetLabelOriginLayer[m_TargetLabel] = home;
        m_TargetLabelOriginPos = m_TargetLabel.Position;
        m_TargetLabel.SetParent(m_Layer);
        m_TargetLabel.SetAsFirstSibling();
    }

    /// <summary>Another flight of the same item still needs the bar and puts it back itself.</summary>
    void LowerBar()
    {
        if (m_TargetLabel != null && !App.GameUIManager.IsFlyItemId(ItemId) && m_TargetLabelOriginLayer.Remove(m_TargetLabel, out var home)
            && !home.Object.IsDestroyed)
        {
            m_TargetLabel.SetParent(home);
            m_TargetLabel.Position = m_TargetLabelOriginPos;
        }
        m_TargetLabel = null;
    }
}
