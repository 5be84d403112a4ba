public partial class NBattleAimCenterView
{
    /// <param name="progress">How far the gun is raised, 0 to 1.</param>
    public virtual void StartAim(BattleShot shot, float progress)
    {
        if (m_Animator == null) return;
        float t = GetCurAniState();
        m_ShotState = ShotState.kNone;
        switch (m_AimState)
        {
            case AimState.kDefault: Play(AimState.kPrepare); break;
            case AimState.kShotCut:
                Machine.ResetTrigger(ShotState.kToDisprepare.Text());
                Machine.SetTrigger(ShotState.kToCd.Text());
                break;
            case AimState.kPrepare: return;
            case AimState.kDisprepare: Play(AimState.kPrepare, 1 - t); break;
            case AimState.kHit or AimState.kMiss:
                m_ShotState = ShotState.kToCd;
                return;
            default: WarnOfState(); break;
        }
        TryAddStandardSpeed(PrepareSpeed, GetAniClipTime(AimState.kPrepare), shot.shootPrepareStartDt / 1000f);
    }

    protected void WarnOfState() => LogUtil.Instance?.Warn("开镜不能通过当前状态进入", m_AimState.Text());   // "aiming can't begin from this state"

    /// <param name="disprepareDt">Seconds.</param>
    public virtual void EndAim(float disprepareDt, float progress)
    {
        if (m_Animator == null) return;
        float t = GetCurAniState();
        switch (m_AimState)
        {
            case AimState.kShotCut:
                m_ShotState = ShotState.kNone;
                Machine.ResetTrigger(ShotState.kToCd.Text());
                Play(AimState.kDefault);
                break;
            case AimState.kPrepare: Play(AimState.kDisprepare, 1 - t); break;
            case AimState.kHit or AimState.kMiss: m_ShotState = ShotState.kToDisprepare; break;
            case AimState.kCD:
                Play(AimState.kDisprepare, 1 - GetAniClipTime(AimState.kCD) * t / GetAniClipTime(AimState.kDisprepare));
                break;
        }
        TryAddStandardSpeed(DisprepareSpeed, GetAniClipTime(AimState.kDisprepare), disprepareDt);
    }

    public virtual void PlayHit(BattleWorldView worldView, BattleViewActionElemOnHitBullet onHit)
    {
        if (m_Animator == null) return;
        bool hit = onHit.projectiles.Exists(static p => p.hitPart != BattlePlayerHitPart.Miss);
        var mark = hit ? AimState.kHit : AimState.kMiss;
        float time = TotalTime(mark, AimState.kCD), pause = worldView.SelfWeaponData!.shot.shootCooldownDt / 1000f;
        TryAddStandardSpeed(hit ? HitSpeed : MissSpeed, time, pause);
        TryAddStandardSpeed(CdSpeed, time, pause);
        GetCurAniState();
        string? trigger = m_AimState switch
        {
            AimState.kDefault or AimState.kPrepare or AimState.kPrepare1 or AimState.kPrepare2 => "p_" + mark.Text(),
            AimState.kCD => "c_" + mark.Text(),
            _ => null,
        };
        if (trigger == null) return;
        m_ShotState = ShotState.kToCd;
        Machine.SetTrigger(trigger);
        m_CanHitHint = false;
    }
}
