// Health bars. Each is over its target and as large on the screen however the gun zooms.
public sealed partial class BattleWorldView
{
    float m_CoveredUntil;

    /// <summary>Something lies over the whole street, and so over the opponent, whose tips go with him.</summary>
    public void CoverStreet(float seconds) => m_CoveredUntil = Time.Now + seconds;

    /// <summary>
    /// The opponent's bar and his tips are on the screen as long as any of him is. No other's lies on his face, nor tells of what he hides: it would
    /// look like a second one of his own. Nor does one shine in the night around a telescope's glass.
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
            bar.KeepBelow(view.PlayerData.elemType == BattleElemType.Drone ? Seen.High.Y : top);   // drones keep beside the clock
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

    /// <summary>At the shooting range ducks and treats pass before whoever minds it, and one wants to see them.</summary>
    bool LiesOnTarget(BattleTargetHpBar bar, BattleTargetView owner)
    {
        bool lies = false;
        TargetLayer.ForeachTargetView(view =>
            lies |= view != owner && view.Transform.Position.Z < owner.Transform.Position.Z && bar.Box.Meets(view.Figure));
        return lies;
    }

    /// <summary>Whether any of it is in the picture, as far as nothing else hides it.</summary>
    public bool Shows(BattleElement elem)
    {
        // Wings reach out of the box that can be hit. So do the opponent's arms, but nobody takes a hand at the screen's edge for him.
        float reach = elem.elemType == BattleElemType.Player ? 0 : 0.3f;
        var place = elem.transform3D;
        var half = new Vector2(place.width * (0.5f + reach), 0);
        return Seen.Meets(new(place.posView - half, place.posView + half + new Vector2(0, place.height)));
    }
}
