// This part places the health bars. Each is over its target, and keeps its size on the screen when the gun's sight zooms.
public sealed partial class BattleWorldView
{
    float m_CoveredUntil;

    /// <summary>Hides the tips about the opponent for some seconds, because something covers the whole street and him, too.</summary>
    public void CoverStreet(float seconds) => m_CoveredUntil = Time.Now + seconds;

    /// <summary>
    /// Places and fades the health bars. The opponent's is shown as long as any part of him is on the screen. Others get faint on his face, and
    /// disappear while he hides their targets, because they would look like a second bar of his own. They also disappear in the darkness around the
    /// glass of a telescopic sight.
    /// </summary>
    void UpdateHudCanvasFollow()
    {
        const float faint = 0.35f;
        if (MainUi.OrNull() is not { } page) return;
        float top = ClockEdge;
        var opponent = Opponent;
        bool isBehindDrones = opponent != null && opponent.Face.Low.X < FromPage(page.DroneStrip).High.X && opponent.Face.High.X > Seen.Low.X;
        page.m_DroneStrip.FadeTowards(isBehindDrones ? faint : 1);
        var glass = HudCanvas.m_Sight;
        HudCanvas.ForeachTargetHpBar((insId, bar) =>
        {
            if (TargetLayer.FindTargetView(insId) is not { } view) return;
            HudCanvas.HpBarFollowTarget(bar, view);
            bar.Transform.LocalScale *= Zoom;
            // Drones fly beside the clock, so their bars may be as high as the clock.
            bar.KeepBelow(view.PlayerData.elemType == BattleElemType.Drone ? Seen.High.Y : top);
            if (view != opponent)
            {
                if (opponent != null) bar.FadeTowards(opponent.Hides(view) || glass.Darkens(view.Figure) || glass.Darkens(bar.Box) ? 0 : bar.Box.Meets(opponent.Face) ? faint : 1);
                else if (IsRange) bar.FadeTowards(LiesOnTarget(bar, view) ? faint : 1);
                return;
            }
            bar.KeepBetween(Seen.Low.X, Seen.High.X);
            bar.FadeTowards(Shows(view.PlayerData) ? 1 : 0);
        });
    }

    /// <summary>
    /// Whether the bar covers a nearer target. At the shooting range ducks and treats pass in front of their guard, and the player wants to see them.
    /// </summary>
    bool LiesOnTarget(BattleTargetHpBar bar, BattleTargetView owner)
    {
        bool lies = false;
        TargetLayer.ForeachTargetView(view =>
            lies |= view != owner && view.Transform.Position.Z < owner.Transform.Position.Z && bar.Box.Meets(view.Figure));
        return lies;
    }

    /// <summary>Whether any part of the element is on the screen. It may be hidden behind another one.</summary>
    public bool Shows(BattleElement elem)
    {
        // Wings reach beyond the box that can be hit. So do the opponent's arms, but nobody recognises him by a hand at the screen's edge.
        float reach = elem.elemType == BattleElemType.Player ? 0 : 0.3f;
        var place = elem.transform3D;
        var half = new Vector2(place.width * (0.5f + reach), 0);
        return Seen.Meets(new(place.posView - half, place.posView + half + new Vector2(0, place.height)));
    }
}
