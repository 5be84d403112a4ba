/// <summary>What an element is doing.</summary>
public enum ElemViewAniType { none, appear, attack, destroy, hit, idle, move, cast, end_cast, max }

/// <summary>The movement that an element shows for an <see cref="ElemViewAniType"/>. Some types have several.</summary>
public enum ElemViewAniState { none, appear, attack, destroy, hit, hit_head, hit_body, idle, move, move_l, move_r, cast, end_cast, max }

/// <summary>
/// The view of drones and similar elements. A movement doesn't interrupt a more important one (<see cref="BattleElemAnimConfig.AniPriorityConfig"/>).
/// </summary>
public abstract class BattleElemView : BattleTargetView
{
    /// <summary>
    /// Differs from the codes -1, 0 and 1 that Move stores in m_MoveDir. The next Move after idling
    /// therefore counts as a change of direction.
    /// </summary>
    const int IdleMarker = int.MaxValue;
    const float StandsStill = 0.04f;

    /// <summary>
    /// While it is set, a death is still being shown, and PlayDead doesn't start another.
    /// </summary>
    protected Action<PlayerDieState>? m_PlayerDeadCb;
    protected ElemViewAniType m_CurAniType;
    bool m_IsCasting;

    /// <summary>Plays a movement. Returns false when the element doesn't have it.</summary>
    protected abstract bool Show(ElemViewAniType type, ElemViewAniState state);

    /// <summary>
    /// The current movement stays if its number is smaller. During an attack (4), a hit (2) gets
    /// through but a move (8) is dropped. Equal numbers replace each other, so a second hit
    /// restarts the movement. If Show returns false, the type becomes none, whose number is the
    /// largest, so whatever comes next can start. Both types must be keys of AniPriorityConfig.
    /// </summary>
    protected void TransitionTo(ElemViewAniType dstType, ElemViewAniState dstAniState)
    {
        if (BattleElemAnimConfig.AniPriorityConfig[m_CurAniType] < BattleElemAnimConfig.AniPriorityConfig[dstType]) return;
        bool shows = Show(dstType, dstAniState);
        m_CurAniType = shows ? dstType : ElemViewAniType.none;
        if (shows) DroneSounds.Play(dstType, m_PlayerData.prefabId);
    }

    public override void Spawn()
    {
        m_PlayerDeadCb = null;
        // Has to come before the transition, because a leftover destroy (1) would refuse appear
        // (5).
        m_CurAniType = ElemViewAniType.none;
        m_IsCasting = false;
        TransitionTo(ElemViewAniType.appear, ElemViewAniState.appear);
    }

    public override void Idle(float mix)
    {
        TransitionTo(ElemViewAniType.idle, ElemViewAniState.idle);
        m_MoveDir = IdleMarker;
    }

    public override void StopMove() => Idle(0);

    public override void Move(float dir, float moveSpeed)
    {
        var (code, state) = dir > StandsStill ? (1, ElemViewAniState.move_r) : dir < -StandsStill ? (-1, ElemViewAniState.move_l)
            : (0, ElemViewAniState.move);
        // Move may be called repeatedly with the same direction, and this keeps the movement from
        // restarting. A dir of 0.03 gives code 0, and 0.05 gives 1.
        if (code == m_MoveDir) return;
        m_MoveDir = code;
        TransitionTo(ElemViewAniType.move, state);
    }

    public override void Shoot() => TransitionTo(ElemViewAniType.attack, ElemViewAniState.attack);

    public override void UseProp(BattlePropId propId) { }

    public override void BeHitBoom(float xDir) => TransitionTo(ElemViewAniType.hit, ElemViewAniState.hit_head);

    public override void BeHit(BattlePlayerHitPart part, int xDir) =>
        TransitionTo(ElemViewAniType.hit, part == BattlePlayerHitPart.Head ? ElemViewAniState.hit_head : ElemViewAniState.hit_body);

    public override void Cast(BattleWorldView worldView)
    {
        // Set even if the transition is refused. A cast that arrives during a hit is then started
        // by OnMoved when the hit is over.
        m_IsCasting = true;
        TransitionTo(ElemViewAniType.cast, ElemViewAniState.cast);
    }

    public override void EndCast(BattleWorldView worldView)
    {
        m_IsCasting = false;
        TransitionTo(ElemViewAniType.end_cast, ElemViewAniState.end_cast);
    }

    public override void PlayDead(Action<PlayerDieState>? action, BattleWorldView worldView, BattleViewActionElemDead? actDead)
    {
        if (m_PlayerDeadCb != null || m_CurAniType == ElemViewAniType.destroy)
        {
            // A repeated call is answered at once, and the callback of the first call stays in
            // place.
            action?.Invoke(PlayerDieState.kComplete);
            return;
        }
        m_MoveDir = IdleMarker;
        // Stored before the transition, so that it is already there if Show leads straight to
        // ReportDeath.
        m_PlayerDeadCb = action;
        TransitionTo(ElemViewAniType.destroy, ElemViewAniState.destroy);
    }

    /// <summary>Called after a movement that doesn't loop. Goes back to casting or idling.</summary>
    protected void OnMoved()
    {
        // A destroyed element must not go back to idling. It stays in this state until Spawn or
        // Clear.
        if (m_CurAniType == ElemViewAniType.destroy) return;
        // Without this, the finished movement would still refuse less important ones, such as idle
        // (10) after a hit (2).
        m_CurAniType = ElemViewAniType.none;
        if (m_IsCasting) TransitionTo(ElemViewAniType.cast, ElemViewAniState.cast);
        else TransitionTo(ElemViewAniType.idle, ElemViewAniState.idle);
    }

    /// <summary>
    /// For subclasses to call when the destroy movement is over. The field is emptied before the
    /// call, so the callback runs once and may itself spawn the element or start a new death.
    /// </summary>
    protected void ReportDeath()
    {
        var callback = m_PlayerDeadCb;
        m_PlayerDeadCb = null;
        callback?.Invoke(PlayerDieState.kComplete);
    }

    public override void Clear()
    {
        base.Clear();
        // A waiting callback is dropped without being called.
        m_PlayerDeadCb = null;
        m_CurAniType = ElemViewAniType.none;
    }
}
