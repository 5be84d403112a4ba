using static Kx.Battle.BattleShotReload;

// Loading is shown as it happens: the gun is opened, takes round after round, and is closed, each in the time that the rules give it.
// A round clicks in when it is counted, so a step's movement begins with that click and ends where the next one is due.
public sealed partial class BattleWeaponView
{
    /// <summary>Guns that take all rounds at once have Fill in place of Round.</summary>
    const string Opening = "Open", Round = "Round", Filling = "Fill", Closing = "Close";

    /// <summary>Seconds, where the rules give none: a skill that fills the magazine at once.</summary>
    const float Quick = 0.15f;

    /// <summary>Seconds into a kick: from here on the gun is only coming back.</summary>
    const float KickIsOver = 0.08f;

    /// <summary>Of the old movement's clip: how long it takes to go over into loading.</summary>
    const float Over = 0.4f;

    bool m_IsOpen;
    string m_NextStep = "";
    float m_NextEnds;

    public void ShowLoading(BattleViewActionElemReload told, BattleShotReload? reload)
    {
        float round = SecondsForRound(told.step, reload);
        switch (told.step)
        {
            case EStep.Forward or EStep.ManualReloadStart:
                m_IsOpen = true;
                Show(Opening, told.step == EStep.Forward ? reload?.finalReloadForwardDt / 1000f ?? Quick : Quick);
                break;
            case EStep.Reloading or EStep.ManualReloading when m_IsOpen:
                int left = told.bulletMax - told.bulletLeft;
                if (left == 0) Close(told.step == EStep.Reloading ? round + (reload?.finalReloadBackwardDt / 1000f ?? Quick) : Quick);
                else if (!HasClip(Filling)) Show(Round, round);
                else if (!IsShowing(Filling)) Show(Filling, round * left);
                break;
            case EStep.Backward or EStep.None when m_IsOpen:
                Close(Quick);
                break;
        }
    }

    static float SecondsForRound(EStep step, BattleShotReload? reload) => reload == null ? Quick
        : step == EStep.ManualReloading ? reload.propReloadSingleCostFrame * BattleModel.m_LogicFrameTime / 1000f
        : reload.finalSingleCostDt / 1000f;

    void Close(float seconds)
    {
        m_IsOpen = false;
        Show(Closing, seconds);
    }

    /// <summary>A reload by hand, or one that is broken off, ends without a word.</summary>
    void CloseWhenLoaded()
    {
        if (m_IsOpen && m_NextStep.Length == 0 && weaponData.reload is { step: EStep.None }) Close(Quick);
    }

    string ClipOf(string step) => step + weaponData.levelConfig.weaponId;
    bool HasClip(string step) => m_Animator.HasState(ClipOf(step));
    bool IsShowing(string step) => m_NextStep == step || m_Animator.Current().IsName(ClipOf(step));

    void Show(string step, float seconds)
    {
        (m_NextStep, m_NextEnds) = (step, Time.Now + seconds);
        ShowNextStep();
    }

    /// <summary>The shot that emptied the magazine kicks first. A gun that is being changed shows that instead.</summary>
    void ShowNextStep()
    {
        if (m_NextStep.Length == 0) return;
        var now = m_Animator.Current();
        if (m_IsRecoiling || now.Name.StartsWith(Kick, StringComparison.Ordinal) && now.NormalizedTime * now.Length < KickIsOver) return;
        if (HasClip(m_NextStep) && !now.Name.StartsWith("GunChange", StringComparison.Ordinal))
        {
            float length = m_Animator.Clips.First(clip => clip.Name == ClipOf(m_NextStep)).Length;
            m_Animator.SetFloat(m_NextStep + "Speed", length / Math.Max(0.05f, m_NextEnds - Time.Now));
            if (m_NextStep == Opening) m_Animator.CrossFade(ClipOf(Opening), Over);
            else m_Animator.Play(ClipOf(m_NextStep));
        }
        m_NextStep = "";
    }
}
