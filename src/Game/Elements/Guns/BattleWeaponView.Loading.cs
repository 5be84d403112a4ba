// Loading is shown as it happens: the gun is opened, takes round after round, and is closed, each in the time that the rules give it.
public sealed partial class BattleWeaponView
{
    const string Opening = "Open", Round = "Round", Closing = "Close";

    /// <summary>Seconds, where the rules give none: a skill that fills the magazine at once.</summary>
    const float Quick = 0.15f;

    bool m_IsOpen;

    public void ShowLoading(BattleShotReload.EStep step, BattleShotReload? reload)
    {
        switch (step)
        {
            case BattleShotReload.EStep.Forward or BattleShotReload.EStep.ManualReloadStart:
                if (!ShowStep(Opening, step == BattleShotReload.EStep.Forward ? reload?.finalReloadForwardDt / 1000f ?? Quick : Quick)) return;
                m_IsOpen = true;
                PlayStartReloadAudio();
                break;
            case BattleShotReload.EStep.Reloading or BattleShotReload.EStep.ManualReloading:
                if (m_IsOpen) ShowStep(Round, step == BattleShotReload.EStep.Reloading ? reload?.finalSingleCostDt / 1000f ?? Quick : Quick);
                break;
            default:
                if (!m_IsOpen) return;
                m_IsOpen = false;
                ShowStep(Closing, step == BattleShotReload.EStep.Backward ? reload?.finalReloadBackwardDt / 1000f ?? Quick : Quick);
                PlayEndReloadAudio();
                break;
        }
    }

    /// <summary>A reload by hand, or one that is broken off, ends without a word.</summary>
    void CloseWhenLoaded()
    {
        if (!m_IsOpen || weaponData.reload is not { step: BattleShotReload.EStep.None }) return;
        var now = m_Animator.Current();
        if (!now.Name.StartsWith(Round, StringComparison.Ordinal) || now.NormalizedTime >= 1) ShowLoading(BattleShotReload.EStep.None, null);
    }

    /// <summary>A gun that fires or is being changed shows that instead.</summary>
    bool ShowStep(string step, float seconds)
    {
        string name = step + weaponData.levelConfig.weaponId;
        if (m_Animator.Clips.FirstOrDefault(clip => clip.Name == name) is not { } clip) return false;
        var now = m_Animator.Current();
        bool loading = now.Name.StartsWith(Opening, StringComparison.Ordinal) || now.Name.StartsWith(Round, StringComparison.Ordinal);
        if (!loading && now.Name is not ("Rest" or "AimEnd" or "Aimed" or "AimStart")) return false;
        if (now.Name == name && seconds < clip.Length / 2) return true;   // too quick to show each: it goes on by itself
        m_Animator.SetFloat(step + "Speed", clip.Length / Math.Max(0.05f, seconds));
        return m_Animator.Play(name);
    }
}
