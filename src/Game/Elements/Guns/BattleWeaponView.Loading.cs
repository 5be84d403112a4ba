using static Kx.Battle.BattleShotReload;

// Loading is shown as it happens: the gun is opened, takes round after round, and is closed, each in the time that the rules give it.
// A round clicks in when it is counted, so a step's movement begins with that click and ends where the next one is due.
public sealed partial class BattleWeaponView
{
    /// <summary>Guns that take all rounds at once have Fill in place of Round.</summary>
    const string Opening = "Open", Round = "Round", Filling = "Fill", Closing = "Close";

    /// <summary>Seconds, where the rules give none: a skill that fills the magazine at once.</summary>
    const float Quick = 0.15f, AtRest = 0.4f;

    /// <summary>Seconds into a kick: from here on the gun is only coming back.</summary>
    const float KickIsOver = 0.08f;

    /// <summary>Of the old movement's clip: how long it takes to go over into loading.</summary>
    const float Over = 0.4f;

    /// <summary>Of a round's movement: the hand is farthest from the gun, with the next round in it.</summary>
    const float Fetched = 0.6f;

    /// <summary>Seconds in which a gun is shut that is needed before it was closed.</summary>
    const float Hasty = 0.03f;

    /// <param name="From">Part of the movement that is left out.</param>
    sealed record Movement(string Step, float Ends, float From);

    /// <summary>Waits for its turn.</summary>
    Movement? m_Next;
    bool m_IsOpen;
    float m_FullAt;

    public void ShowLoading(BattleViewActionElemReload told, BattleShotReload? reload)
    {
        float round = SecondsForRound(told, reload), opening = reload?.finalReloadForwardDt / 1000f ?? Quick;
        m_GunImg.Missing = told.bulletMax - told.bulletLeft;
        switch (told.step)
        {
            case EStep.Forward:
                m_IsOpen = true;
                Show(Opening, opening);
                break;
            case EStep.ManualReloadStart:
                LoadByHand(round, round * (told.bulletMax - told.bulletLeft), opening);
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

    static float SecondsForRound(BattleViewActionElemReload told, BattleShotReload? reload) => reload == null ? Quick
        : told.isAutoReload ? reload.finalSingleCostDt / 1000f : reload.TimeByHand(1);

    /// <summary>The rules know no opening here: it takes its time from the first round. A gun that is open already is loaded on.</summary>
    void LoadByHand(float round, float all, float opening)
    {
        m_FullAt = Time.Now + all;
        if (!m_IsOpen) Show(Opening, HasClip(Filling) ? Math.Min(opening, all / 2) : round);
        else if (!HasClip(Filling)) Show(Round, round, Fetched);
        else if (IsShowing(Filling)) Show(Filling, all, m_Animator.Current().NormalizedTime % 1);
        m_IsOpen = true;
    }

    /// <summary>By hand the first round may be long in coming.</summary>
    void FillWhenOpen()
    {
        if (m_IsOpen && m_Next == null && m_FullAt > Time.Now && HasClip(Filling) && IsShowing(Opening)
            && m_Animator.Current().NormalizedTime >= 1)
            Show(Filling, m_FullAt - Time.Now);
    }

    void Close(float seconds)
    {
        m_IsOpen = false;
        m_IsClicking = true;
        Show(Closing, seconds);
    }

    /// <summary>Aims or lowers. The rules may be done with a reload while the gun is still seen closing: then it is shut on the way.</summary>
    void Take(string state)
    {
        if (m_GunImg.IsShut) m_Animator.Play(state);
        else m_Animator.CrossFade(state, Hasty / m_Animator.Current().Length);
    }

    /// <summary>A reload by hand, or one that is broken off, ends without a word.</summary>
    void CloseWhenLoaded()
    {
        if (m_IsOpen && m_Next == null && weaponData.reload is { step: EStep.None }) Close(Quick);
    }

    /// <summary>The fight is over. Nobody counts rounds any more: a gun that is being loaded is shut, and no hand stays in the air.</summary>
    public void Rest()
    {
        StopAim(0);
        if (!m_IsOpen) return;
        m_IsStopAim = false;   // shutting it lowers it, too
        Close(AtRest);
    }

    string ClipOf(string step) => step + weaponData.levelConfig.weaponId;
    float LengthOf(string clip) => m_Animator.Clips.First(c => c.Name == clip).Length;
    bool HasClip(string step) => m_Animator.HasState(ClipOf(step));
    bool IsShowing(string step) => m_Next?.Step == step || m_Animator.Current().IsName(ClipOf(step));

    void Show(string step, float seconds, float from = 0)
    {
        m_Next = new(step, Time.Now + seconds, from);
        ShowNext();
    }

    /// <summary>The shot that emptied the magazine kicks first. A gun that is being changed shows that instead.</summary>
    void ShowNext()
    {
        if (m_Next is not var (step, ends, from)) return;
        var now = m_Animator.Current();
        if (m_IsRecoiling || now.Name.StartsWith(Kick, StringComparison.Ordinal) && now.NormalizedTime * now.Length < KickIsOver) return;
        m_Next = null;
        if (!HasClip(step) || now.Name.StartsWith("GunChange", StringComparison.Ordinal)) return;
        LeaveBolt();
        string clip = ClipOf(step);
        m_Animator.SetFloat(step + "Speed", LengthOf(clip) * (1 - from) / Math.Max(0.05f, ends - Time.Now));
        if (step == Opening || from == Fetched) m_Animator.CrossFade(clip, Over, 0, from);
        else m_Animator.Play(clip, 0, from);
    }
}
