public sealed class NBattleAimCenterViewShotgun : NBattleAimCenterView
{
    /// <summary>Parent of the marks for single pellets. Further marks are copies of its first child.</summary>
    public Transform m_HitPointWrap = null!;

    public override void PlayHit(BattleWorldView worldView, BattleViewActionElemOnHitBullet onHit)
    {
        base.PlayHit(worldView, onHit);
        PelletMarks.Show(m_HitPointWrap, onHit, pellet => m_HitPointWrap.Position + new Vector3(pellet.worldPos - onHit.worldPos, 0));
    }
}
