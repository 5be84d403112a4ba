// After each shot the player works the gun's bolt or pump by hand, for as long as he must wait before the next shot. That goes on while the gun is
// lowered or raised, so the animator has a layer of its own for it.
public sealed partial class BattleWeaponView
{
    const string Bolting = "Bolt", BoltSpeed = "BoltSpeed", BoltIsShut = "BoltIsShut";
    const int BoltLayer = 1;

    /// <summary>The time in which the hand lets go of the bolt, as a part of the bolt animation's length.</summary>
    const float Hasty = 0.0125f;

    Action? m_Case;

    /// <summary>
    /// Called after a shot. Lets the empty case fly out when the hand opens the bolt. A gun without a bolt throws the case out at once, and so does
    /// an emptied gun, because it is then opened for loading.
    /// </summary>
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

    /// <summary>Lets the bolt animation end together with the pause after the shot. The length of that pause changes with the attack speed.</summary>
    void KeepUpWithRules()
    {
        // A gun that is only shown between the rounds of a brawl has no shot data.
        if (weaponData.shot is not { fireStep: BattleShot.EFireStep.Backward } shot || m_Animator.Current(BoltLayer) is not { NormalizedTime: < 1 } now || now.IsName(BoltIsShut)) return;
        Pace(BoltSpeed, now.Length * (1 - now.NormalizedTime), shot.PauseLeft / 1000f);
    }

    // Called by the bolt's animation when the bolt is open.
    void ThrowCase()
    {
        m_Case?.Invoke();
        m_Case = null;
    }

    /// <summary>Takes the hand off the bolt, because something else is done with the gun now.</summary>
    void LeaveBolt()
    {
        m_Animator.CrossFade(BoltIsShut, Hasty, BoltLayer);
        ThrowCase();
    }
}
