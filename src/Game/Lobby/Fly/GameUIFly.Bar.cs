using System.Runtime.CompilerServices;

/// <summary>The bar of the target, which lies above the darkened page while something flies to it.</summary>
public sealed partial class GameUIFly
{
    /// <summary>
    /// Where each lifted bar belongs, and its place there, since the lobby may make room for a page meanwhile. Flights share it: one of them may
    /// find its bar lifted already. Weak: a lobby that goes meanwhile takes its bar along.
    /// </summary>
    static readonly ConditionalWeakTable<UiRect, Origin> m_TargetLabelOriginLayer = [];

    sealed record Origin(Transform Home, Vector3 Place);

    /// <summary>The new sum can be read for so long on a page that darkens the lobby.</summary>
    const float ReadTime = 0.9f;

    UiRect? m_TargetLabel;

    public bool IsFree => !Flying && m_TargetLabel == null;

    void LiftBar()
    {
        m_TargetLabel = m_FlyTarget.Parent as UiRect;
        if (m_TargetLabel == null) return;
        if (m_TargetLabel.Parent is { } home && home != m_Layer) m_TargetLabelOriginLayer.AddOrUpdate(m_TargetLabel, new(home, m_TargetLabel.PlaceInParent));
        m_TargetLabel.SetParent(m_Layer);
        m_TargetLabel.SetAsFirstSibling();
    }

    void LowerBarWhenRead()
    {
        if (App.GameUIManager.IsRootInFront) LowerBar();
        else App.TimeManager.OnceTimer(ReadTime, LowerLandedBar);
    }

    /// <summary>Also when another page comes: it would lie on that one.</summary>
    public void LowerLandedBar()
    {
        if (!Flying) LowerBar();
    }

    /// <summary>Another flight of the same item still needs the bar and puts it back itself.</summary>
    void LowerBar()
    {
        var bar = m_TargetLabel;
        m_TargetLabel = null;
        if (bar == null || App.GameUIManager.IsFlyItemId(ItemId) || !m_TargetLabelOriginLayer.Remove(bar, out var origin) || origin.Home.Object.IsDestroyed) return;
        bar.SetParent(origin.Home);
        bar.PlaceInParent = origin.Place;
    }
}
