/// <summary>The rifle's crosshair. It closes in two steps. Its animator has a second layer, "Mirror", for the sight.</summary>
public sealed class NBattleAimCenterViewRifle : NBattleAimCenterView
{
    const string OpenMirrorSpeed = "openmirror_Speed", CloseMirrorSpeed = "closemirror_Speed";

    public int m_MirrorLayer = 1;

    /// <summary>A ring that fills up until the gun can fire again.</summary>
    public Image m_Loaded = null!;

    /// <summary>
    /// The sight is shown by <see cref="SightRim"/>, which follows the camera's zoom. The states of the animator layer "Mirror" can't do that,
    /// because the zoom may turn back at any moment.
    /// </summary>
    public override bool HasSight => true;

    /// <summary>
    /// Parts from 0 to 1: how much of raising the gun is the clip Prepare1, and the point in the clip CD from which only the length of Prepare2 is
    /// left.
    /// </summary>
    float m_Prepare1NormalizeTime, m_Prepare1BackNormalizeTime;

    MirrorState m_MirrorState;

    static MirrorState GetMirrorStateFromStateInfo(StateInfo state) => StateNames.Find<MirrorState>(state);

    /// <summary>Sets <see cref="m_MirrorState"/> to the state that the sight's layer plays. Returns how far that state has come.</summary>
    float GetCurMirrorState()
    {
        var now = Machine.Current(m_MirrorLayer);
        m_MirrorState = GetMirrorStateFromStateInfo(now);
        return Share(now);
    }

    protected override void InitAniTime()
    {
        float cd = GetAniClipTime(AimState.kCD), first = GetAniClipTime(AimState.kPrepare1), second = GetAniClipTime(AimState.kPrepare2);
        m_Prepare1BackNormalizeTime = cd > 0 ? (cd - second) / cd : 0;
        m_Prepare1NormalizeTime = first + second > 0 ? first / (first + second) : 0;
    }

    protected override void Lower()
    {
        Machine.ResetTrigger(ShotState.kToCd.Text());
        PlayMirror(MirrorState.kCloseMirror);
        Machine.Play(AimState.kDisprepare1.Text(), m_DefaultLayer, 1 - m_Prepare1BackNormalizeTime);
    }

    /// <summary>
    /// Fills the ring evenly during the pause after a shot, also when the finger is lifted, so that the player sees when he can fire again.
    /// </summary>
    public override void ShowWait(BattleWeapon weapon) =>
        m_Loaded.FillAmount = weapon.IsReloading ? 0 : weapon.shot.shootCooldownDtProgress / BattleWorldConfig.ShootPrepareMax;

    void PlayMirror(MirrorState state, float at = 0) => Machine.Play(state.Text(), m_MirrorLayer, at);

    void OpenMirror()
    {
        float open = GetCurMirrorState();
        if (m_MirrorState == MirrorState.kMirrorDefault) PlayMirror(MirrorState.kOpenMirror);
        else if (m_MirrorState == MirrorState.kCloseMirror) PlayMirror(MirrorState.kOpenMirror, 1 - open);
    }

    public override void StartAim(BattleShot shot, float progress)
    {
        if (m_Animator == null) return;
        float t = GetCurAniState();
        m_ShotState = ShotState.kNone;
        switch (m_AimState)
        {
            case AimState.kDefault:
                OpenMirror();
                if (shot.prepareStep == BattleShot.EPrepareStep.End) FadeIn(progress);
                else if (shot.prepareStep == BattleShot.EPrepareStep.None) Play(AimState.kPrepare1);
                break;
            case AimState.kShotCut: Machine.SetTrigger(ShotState.kToCd.Text()); break;
            case AimState.kPrepare1 or AimState.kPrepare2: return;
            case AimState.kDisprepare1: TurnBack(AimState.kPrepare1, 1 - t); break;
            case AimState.kDisprepare2: TurnBack(AimState.kPrepare2, 1 - t); break;
            case AimState.kDisprepare3: TurnBack(AimState.kPrepare1, t); break;
            case AimState.kHit or AimState.kMiss: m_ShotState = ShotState.kToCd; break;
            default: WarnOfState(); break;
        }
        float time = TotalTime(AimState.kPrepare1, AimState.kPrepare2), wanted = shot.shootPrepareStartDt / 1000f;
        TryAddStandardSpeed(PrepareSpeed, time, wanted);
        TryAddStandardSpeed(OpenMirrorSpeed, time, wanted);
    }

    void TurnBack(AimState state, float at)
    {
        Play(state, at);
        OpenMirror();
    }

    /// <summary>
    /// Called when the gun is raised again while it is still being lowered. The crosshair begins as far closed as the gun is still raised.
    /// </summary>
    void FadeIn(float progress)
    {
        float first = m_Prepare1NormalizeTime;
        bool inFirst = progress < first;
        float at = inFirst ? progress / first : (progress - first) / (1 - first);
        Machine.CrossFade((inFirst ? AimState.kPrepare1 : AimState.kPrepare2).Text(), (1 - at) * 0.25f, m_DefaultLayer, at);
    }

    public override void EndAim(float disprepareDt, float progress)
    {
        if (m_Animator == null) return;
        float t = GetCurAniState();
        switch (m_AimState)
        {
            case AimState.kShotCut:
                m_ShotState = ShotState.kNone;
                Lower();
                break;
            case AimState.kPrepare1: LowerFromFirst(t); break;
            case AimState.kPrepare2:
                PlayMirror(MirrorState.kCloseMirror);
                Play(AimState.kDisprepare2, 1 - t);
                break;
            case AimState.kHit or AimState.kMiss: m_ShotState = ShotState.kToDisprepare; break;
            case AimState.kCD:
                PlayMirror(MirrorState.kCloseMirror);
                float past = Current.NormalizedTime - m_Prepare1BackNormalizeTime;
                if (past > 0) Play(AimState.kDisprepare2, t - m_Prepare1BackNormalizeTime);
                else Play(AimState.kDisprepare3, past + 1);
                break;
            case AimState.kDefault or AimState.kDisprepare: break;
            default: return;
        }
        float time = TotalTime(AimState.kDisprepare1, AimState.kDisprepare2, AimState.kDisprepare3);
        TryAddStandardSpeed(DisprepareSpeed, time, disprepareDt);
        TryAddStandardSpeed(CloseMirrorSpeed, time, disprepareDt);
    }

    void LowerFromFirst(float t)
    {
        float open = GetCurMirrorState();
        if (m_MirrorState == MirrorState.kMirrorOpenned)
        {
            PlayMirror(MirrorState.kCloseMirror);
            Play(AimState.kDisprepare3, t);
            return;
        }
        if (m_MirrorState == MirrorState.kOpenMirror) PlayMirror(MirrorState.kCloseMirror, 1 - open);
        Play(AimState.kDisprepare1, 1 - t);
    }
}
