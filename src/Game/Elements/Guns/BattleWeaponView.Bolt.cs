// A gun with a bolt or a pump is opened and closed by hand after each shot, for as long as the rules make the player wait for the next. That goes on
// while he lowers the gun or raises it again, so it has a layer of its own in the animator.
public sealed partial class BattleWeaponView
{
    const string Bolting = "Bolt", BoltSpeed = "BoltSpeed", BoltIsShut = "BoltIsShut";
    const int BoltLayer = 1;

    /// <summary>Of its movement's length: how long the hand takes to let go.</summary>
    const float Hasty = 0.0125f;

    Action? m_Case;

    /// <summary>After a shot: its case flies out, at once or when the hand opens the bolt. An empty gun is opened by being loaded.</summary>
    public void ThrowOut(Action @case)
    {
        var shot = weaponData.shot;
        string bolting = ClipOf(Bolting, BoltLayer);
        if (shot.bulletShooted >= shot.bulletMax || !m_Animator.HasState(bolting, BoltLayer))
        {
            @case();
            return;
        }
        m_Case = @case;
        Pace(BoltSpeed, LengthOf(bolting), shot.finalShootCooldownDt / 1000f);
        m_Animator.Play(bolting, BoltLayer);
    }

    /// <summary>Attack speed changes how long the player has to wait: what is left to be done takes what is left of that.</summary>
    void KeepUpWithRules()
    {
        // One that is only shown, between a brawl's rounds, has none.
        if (weaponData.shot is not { fireStep: BattleShot.EFireStep.Backward } shot || m_Animator.Current(BoltLayer) is not { NormalizedTime: < 1 } now || now.IsName(BoltIsShut)) return;
        Pace(BoltSpeed, now.Length * (1 - now.NormalizedTime), shot.PauseLeft / 1000f);
    }

    // The bolt calls it when it is open.
    void ThrowCase()
    {
        m_Case?.Invoke();
        m_Case = null;
    }

    /// <summary>Something else is done with the gun.</summary>
    void LeaveBolt()
    {
        m_Animator.CrossFade(BoltIsShut, Hasty, BoltLayer);
        ThrowCase();
    }
}
