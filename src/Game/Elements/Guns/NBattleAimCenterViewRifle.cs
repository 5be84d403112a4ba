/// <summary>The rifle is raised in two steps, and its sight opens on a second layer, the mirror.</summary>
public sealed class NBattleAimCenterViewRifle : NBattleAimCenterView
{
    const string OpenMirrorSpeed = "openmirror_Speed", CloseMirrorSpeed = "closemirror_Speed";

    public int m_MirrorLayer = 1;

    /// <summary>The first step's part of raising the gun; and where in the first lowering state a gun stands that has just shot.</summary>
    float m_Prepare1NormalizeTime, m_Prepare1BackNormalizeTime;

    StateInfo Mirror => Machine.Current(m_MirrorLayer);

    protected override void InitAniTime()
    {
        float cd = GetAniClipTime(AimStateName.CD), first = GetAniClipTime(AimStateName.Prepare1), second = GetAniClipTime(AimStateName.Prepare2);
        m_Prepare1BackNormalizeTime = cd > 0 ? (cd - second) / cd : 0;
        m_Prepare1NormalizeTime = first + second > 0 ? first / (first + second) : 0;
    }

    protected override void Lower()
    {
        Machine.ResetTrigger("shot_Cd");
        PlayMirror(AimStateName.CloseMirror);
        Machine.Play(AimStateName.Disprepare1, m_DefaultLayer, 1 - m_Prepare1BackNormalizeTime);
    }

    void PlayMirror(string state, float at = 0) => Machine.Play(state, m_MirrorLayer, at);

    void OpenMirror()
    {
        var mirror = Mirror;
        if (mirror.IsName(AimStateName.MirrorDefault)) PlayMirror(AimStateName.OpenMirror);
        else if (mirror.IsName(AimStateName.CloseMirror)) PlayMirror(AimStateName.OpenMirror, 1 - Share(mirror));
    }

    public override void StartAim(BattleShot shot, float progress)
    {
        if (m_Animator == null) return;
        var now = Current;
        float t = Share(now);
        m_ShotState = ShotState.kNone;
        switch (now.Name)
        {
            case AimStateName.Default:
                OpenMirror();
                if (shot.prepareStep == BattleShot.EPrepareStep.End) FadeIn(progress);
                else if (shot.prepareStep == BattleShot.EPrepareStep.None) Play(AimStateName.Prepare1);
                break;
            case AimStateName.ShotCut: Machine.SetTrigger("shot_Cd"); break;
            case AimStateName.Prepare1 or AimStateName.Prepare2: return;
            case AimStateName.Disprepare1: TurnBack(AimStateName.Prepare1, 1 - t); break;
            case AimStateName.Disprepare2: TurnBack(AimStateName.Prepare2, 1 - t); break;
            case AimStateName.Disprepare3: TurnBack(AimStateName.Prepare1, t); break;
            case AimStateName.Hit or AimStateName.Miss: m_ShotState = ShotState.kToCd; break;
            default: WarnOfState(now); break;
        }
        float time = TotalTime(AimStateName.Prepare1, AimStateName.Prepare2), wanted = shot.shootPrepareStartDt / 1000f;
        m_Speeds.TryAdd(Machine, PrepareSpeed, time, wanted);
        m_Speeds.TryAdd(Machine, OpenMirrorSpeed, time, wanted);
    }

    void TurnBack(string state, float at)
    {
        Play(state, at);
        OpenMirror();
    }

    /// <summary>The gun was still being lowered: goes on from as far up as it is.</summary>
    void FadeIn(float progress)
    {
        float first = m_Prepare1NormalizeTime;
        bool inFirst = progress < first;
        float at = inFirst ? progress / first : (progress - first) / (1 - first);
        Machine.CrossFade(inFirst ? AimStateName.Prepare1 : AimStateName.Prepare2, (1 - at) * 0.25f, m_DefaultLayer, at);
    }

    public override void EndAim(float disprepareDt, float progress)
    {
        if (m_Animator == null) return;
        var now = Current;
        float t = Share(now);
        switch (now.Name)
        {
            case AimStateName.ShotCut:
                m_ShotState = ShotState.kNone;
                Lower();
                break;
            case AimStateName.Prepare1: LowerFromFirst(t); break;
            case AimStateName.Prepare2:
                PlayMirror(AimStateName.CloseMirror);
                Play(AimStateName.Disprepare2, 1 - t);
                break;
            case AimStateName.Hit or AimStateName.Miss: m_ShotState = ShotState.kToDisprepare; break;
            case AimStateName.CD:
                PlayMirror(AimStateName.CloseMirror);
                float past = now.NormalizedTime - m_Prepare1BackNormalizeTime;
                if (past > 0) Play(AimStateName.Disprepare2, t - m_Prepare1BackNormalizeTime);
                else Play(AimStateName.Disprepare3, past + 1);
                break;
            case AimStateName.Default or AimStateName.Disprepare: break;
            default: return;
        }
        float time = TotalTime(AimStateName.Disprepare1, AimStateName.Disprepare2, AimStateName.Disprepare3);
        m_Speeds.TryAdd(Machine, DisprepareSpeed, time, disprepareDt);
        m_Speeds.TryAdd(Machine, CloseMirrorSpeed, time, disprepareDt);
    }

    void LowerFromFirst(float t)
    {
        var mirror = Mirror;
        if (mirror.IsName(AimStateName.MirrorOpenned))
        {
            PlayMirror(AimStateName.CloseMirror);
            Play(AimStateName.Disprepare3, t);
            return;
        }
        if (mirror.IsName(AimStateName.OpenMirror)) PlayMirror(AimStateName.CloseMirror, 1 - Share(mirror));
        Play(AimStateName.Disprepare1, 1 - t);
    }
}
