using System.Runtime.CompilerServices;

/// <summary>While icons fly to a bar, this part lifts the bar above the page that darkens the lobby. Later it puts the bar back.</summary>
public sealed partial class GameUIFly
{
    /// <summary>
    /// The parent to which each lifted bar returns, and its position there. The parent may move meanwhile. All flights share this table, because two
    /// of them can lift the same bar. It doesn't keep the bars of a destroyed lobby in memory.
    /// </summary>
    static readonly ConditionalWeakTable<UiRect, Origin> m_TargetLabelOriginLayer = [];

    sealed record Origin(Transform Home, Vector3 Place);

    /// <summary>Seconds for which a bar stays above a page that darkens the lobby, so that the player can read the new sum.</summary>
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

    /// <summary>
    /// Puts the bar back, unless icons are still flying to it. Also called when a page opens or closes, because the bar would lie over that page.
    /// </summary>
    public void LowerLandedBar()
    {
        if (!Flying) LowerBar();
    }

    /// <summary>Puts the bar back, unless another flight of the same item still needs it. The last of these flights puts it back.</summary>
    void LowerBar()
    {
        var bar = m_TargetLabel;
        m_TargetLabel = null;
        if (bar == null || App.GameUIManager.IsFlyItemId(ItemId) || !m_TargetLabelOriginLayer.Remove(bar, out var origin) || origin.Home.Object.IsDestroyed) return;
        bar.SetParent(origin.Home);
        bar.PlaceInParent = origin.Place;
    }
}
