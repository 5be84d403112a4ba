public partial class NBattleAimCenterView
{
    /// <param name="progress">How far the gun is raised, 0 to 1.</param>
    public virtual void StartAim(BattleShot shot, float progress)
    {
        if (m_Animator == null) return;
        var now = Current;
        m_ShotState = ShotState.kNone;
        switch (now.Name)
        {
            case AimStateName.Default: Play(AimStateName.Prepare); break;
            case AimStateName.ShotCut:
                Machine.ResetTrigger("shot_Disprepare");
                Machine.SetTrigger("shot_Cd");
                break;
            case AimStateName.Prepare: return;
            case AimStateName.Disprepare: Play(AimStateName.Prepare, 1 - Share(now)); break;
            case AimStateName.Hit or AimStateName.Miss:
                m_ShotState = ShotState.kToCd;
                return;
            default: WarnOfState(now); break;
        }
        m_Speeds.TryAdd(Machine, PrepareSpeed, GetAniClipTime(AimStateName.Prepare), shot.shootPrepareStartDt / 1000f);
    }

    protected static void WarnOfState(StateInfo state) => LogUtil.Instance?.Warn("开镜不能通过当前状态进入", state.Name);

    /// <param name="disprepareDt">Seconds.</param>
    public virtual void EndAim(float disprepareDt, float progress)
    {
        if (m_Animator == null) return;
        var now = Current;
        switch (now.Name)
        {
            case AimStateName.ShotCut:
                m_ShotState = ShotState.kNone;
                Machine.ResetTrigger("shot_Cd");
                Play(AimStateName.Default);
                break;
            case AimStateName.Prepare: Play(AimStateName.Disprepare, 1 - Share(now)); break;
            case AimStateName.Hit or AimStateName.Miss: m_ShotState = ShotState.kToDisprepare; break;
            case AimStateName.CD:
                Play(AimStateName.Disprepare, 1 - GetAniClipTime(AimStateName.CD) * Share(now) / GetAniClipTime(AimStateName.Disprepare));
                break;
        }
        m_Speeds.TryAdd(Machine, DisprepareSpeed, GetAniClipTime(AimStateName.Disprepare), disprepareDt);
    }

    public virtual void PlayHit(BattleWorldView worldView, BattleViewActionElemOnHitBullet onHit)
    {
        if (m_Animator == null) return;
        bool hit = onHit.projectiles.Exists(static p => p.hitPart != BattlePlayerHitPart.Miss);
        string mark = hit ? AimStateName.Hit : AimStateName.Miss;
        float time = TotalTime(mark, AimStateName.CD), pause = worldView.SelfWeaponData!.shot.shootCooldownDt / 1000f;
        m_Speeds.TryAdd(Machine, hit ? HitSpeed : MissSpeed, time, pause);
        m_Speeds.TryAdd(Machine, CdSpeed, time, pause);
        string? trigger = Current.Name switch
        {
            AimStateName.Default or AimStateName.Prepare or AimStateName.Prepare1 or AimStateName.Prepare2 => "p_" + mark,
            AimStateName.CD => "c_" + mark,
            _ => null,
        };
        if (trigger == null) return;
        m_ShotState = ShotState.kToCd;
        Machine.SetTrigger(trigger);
        m_CanHitHint = false;
    }
}
