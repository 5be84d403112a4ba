public sealed class BattleAimCenterViewPistol : BattleAimCenterView
{
    public List<float> m_Angles = [0, 90, 180, 270];

    protected override IReadOnlyList<float> Angles => m_Angles[..Math.Min(m_Angles.Count, m_FrameList.Count)];
}

/// <summary>A crosshair that also marks where each pellet of a shot went.</summary>
public sealed class BattleAimCenterViewShotgun : BattleAimCenterView
{
    static readonly Color s_onTarget = new(0, 1, 72 / 255f, 1);

    /// <summary>Parent of the pellet marks. Further marks are copies of its first child.</summary>
    public Transform m_HitPointWrap = null!;

    protected override IReadOnlyList<float> Angles => [45, 135, 225, 315];

    public override void PlayHit(BattleWorldView worldView, BattleViewActionElemOnHitBullet onHit)
    {
        base.PlayHit(worldView, onHit);
        PelletMarks.Show(m_HitPointWrap, onHit, pellet =>
            worldView.UICamera.ScreenToWorld(worldView.FirstPersonCamera.WorldToScreen(new(pellet.worldPos, 0))));
    }

    public override void SetAimCanHit(bool canHit) =>
        m_Frame2List.ForEach(piece => piece.Object.GetComponent<Graphic>()!.Color = canHit ? s_onTarget : Color.White);
}

/// <summary>
/// A crosshair with two pairs, left and right. Except during a shot and the pause after it, they stand further out by <see
/// cref="BattleAimCenterView.m_WholeOffset"/>.
/// </summary>
public sealed class BattleAimCenterViewRevolver : BattleAimCenterView
{
    protected override IReadOnlyList<float> Angles => [0, 180];

    protected override List<Vector2> GetInitPosition() => Pairs(m_InitOffset + m_InitRadius + m_WholeOffset);

    protected override List<Vector2> GetStartAimPosition() => Pairs(m_InitRadius + m_WholeOffset);
}
