/// <summary>
/// A crosshair that plays animator clips as fast as the gun needs. The clip that marks a hit or a miss lasts as long as the pause after the shot.
/// </summary>
public class BattleAimCenterViewRifle1 : BattleAimCenterView
{
    protected float m_ForwardBaseDt, m_BackwardBaseDt, m_HitBaseDt, m_UnHitBaseDt, m_CdDuration = 1;

    /// <summary>
    /// Set from a shot until its hit or miss is marked. While it is set, the end of aiming doesn't move the crosshair back to rest.
    /// </summary>
    protected bool m_IsShooted;

    protected Animator Machine => m_Animator!;

    public override void InitRadius(float radius)
    {
        foreach (var clip in Machine.Clips)
            switch (clip.Name)
            {
                case "Forward": m_ForwardBaseDt = clip.Length; break;
                case "Backward": m_BackwardBaseDt = clip.Length; break;
                case "Hit": m_HitBaseDt = clip.Length; break;
                case "UnHit": m_UnHitBaseDt = clip.Length; break;
            }
    }

    protected static float Speed(float length, float wanted) => wanted > 0 ? length / wanted : 1;

    public override void StartAim(float duration, float progress)
    {
        Machine.SetFloat("AniSpeed", Speed(m_ForwardBaseDt, duration));
        Machine.SetBool("StopAimAfterRecoil", false);
        Machine.Play("Forward", 0, progress);
    }

    public override void EndAim(float duration, float progress)
    {
        Machine.SetBool("StopAimAfterRecoil", true);
        if (m_IsShooted)
        {
            LogUtil.Instance?.Log("EndAim m_IsShooted=true");
            return;
        }
        Machine.SetFloat("BackwardSpeed", Speed(m_BackwardBaseDt, duration));
        Lower(progress);
    }

    protected virtual void Lower(float progress) => Machine.Play("Backward", 0, 1 - progress);

    public override void ShootRecoil(float radius) => Machine.SetBool("StopAimAfterRecoil", false);

    public override void ShootCd(float duration, float radius) => (m_IsShooted, m_CdDuration) = (true, duration);

    public override void PlayHit(BattleWorldView worldView, BattleViewActionElemOnHitBullet onHit)
    {
        Machine.SetFloat("BackwardSpeed", Speed(m_BackwardBaseDt, worldView.SelfWeaponData!.shot.shootPrepareEndDt / 1000f));
        Mark(HitsAnything(onHit));
    }

    protected void Mark(bool hit)
    {
        m_IsShooted = false;
        Machine.ResetTrigger("StopAim");
        Machine.SetFloat("AniSpeed", Speed(hit ? m_HitBaseDt : m_UnHitBaseDt, m_CdDuration));
        Machine.SetTrigger(hit ? "Hit" : "UnHit");
    }
}

/// <summary>Works like <see cref="BattleAimCenterViewRifle1"/>, but through the animator's triggers. Its centre shows only over a target.</summary>
public sealed class BattleAimCenterViewRifle2 : BattleAimCenterViewRifle1
{
    public override void StartAim(float duration, float progress)
    {
        Machine.SetFloat("BackwardSpeed", 1);
        Machine.SetFloat("ForwardSpeed", Speed(m_ForwardBaseDt, duration));
        Machine.SetBool("StopAimAfterRecoil", false);
        Machine.ResetTrigger("StopAim");
        Machine.SetTrigger("StartAim");
    }

    protected override void Lower(float progress) => Machine.SetTrigger("StopAim");

    public override void PlayHit(BattleWorldView worldView, BattleViewActionElemOnHitBullet onHit) => Mark(HitsAnything(onHit));

    public override void SetAimCanHit(bool canHit)
    {
        if (m_Center?.GetComponent<Graphic>() is { } centre) centre.Color = centre.Color with { A = canHit ? 1 : 0 };
    }
}
