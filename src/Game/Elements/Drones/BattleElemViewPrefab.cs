/// <summary>What an element is doing, weakest last: a stronger movement isn't interrupted by a weaker one.</summary>
public enum ElemViewAniType { destroy, hit, attack, appear, cast, end_cast, move, idle, none }

/// <summary>Drones, and all other elements that an animator moves. Its states have the names of the movements; kinds have those that they need.</summary>
public sealed class BattleElemViewPrefab : BattleTargetView
{
    const int IdleMarker = int.MaxValue;
    const float StandsStill = 0.04f;

    public QOAnimator m_Animator = null!;

    Action<PlayerDieState>? m_PlayerDeadCb;
    ElemViewAniType m_CurAniType = ElemViewAniType.none;
    bool m_IsCasting;

    protected override void OnEnable() => m_Animator.OnComplete += OnAnimatorComplete;

    protected override void OnDisable() => m_Animator.OnComplete -= OnAnimatorComplete;

    /// <summary>Casting and its end are equally strong.</summary>
    static int Weakness(ElemViewAniType type) => (int)(type == ElemViewAniType.end_cast ? ElemViewAniType.cast : type);

    void TransitionTo(ElemViewAniType type, string state)
    {
        if (Weakness(m_CurAniType) < Weakness(type)) return;
        bool knows = m_Animator.Animator.HasState(state);
        m_CurAniType = knows ? type : ElemViewAniType.none;
        if (knows) m_Animator.Play(state);
    }

    public override void Spawn()
    {
        m_PlayerDeadCb = null;
        m_CurAniType = ElemViewAniType.none;
        m_IsCasting = false;
        TransitionTo(ElemViewAniType.appear, "appear");
        FadeIn();
    }

    public override void Idle(float mix)
    {
        TransitionTo(ElemViewAniType.idle, "idle");
        m_MoveDir = IdleMarker;
    }

    public override void StopMove() => Idle(0);

    public override void Move(float dir, float moveSpeed)
    {
        int code = MathF.Abs(dir) < StandsStill ? 0 : MathF.Sign(dir);
        if (code == m_MoveDir) return;
        m_MoveDir = code;
        TransitionTo(ElemViewAniType.move, "move");
    }

    public override void Shoot() => TransitionTo(ElemViewAniType.attack, "attack");

    public override void UseProp(BattlePropId propId) { }

    public override void BeHitBoom(float xDir) => TransitionTo(ElemViewAniType.hit, "hit_head");

    public override void BeHit(BattlePlayerHitPart part, int xDir) => TransitionTo(ElemViewAniType.hit, part == BattlePlayerHitPart.Head ? "hit_head" : "hit_body");

    public override void Cast(BattleWorldView worldView)
    {
        m_IsCasting = true;
        TransitionTo(ElemViewAniType.cast, "cast");
    }

    public override void EndCast(BattleWorldView worldView)
    {
        m_IsCasting = false;
        TransitionTo(ElemViewAniType.end_cast, "end_cast");
    }

    public override void PlayDead(Action<PlayerDieState>? action, BattleWorldView worldView, BattleViewActionElemDead? actDead)
    {
        if (m_PlayerDeadCb != null || m_CurAniType == ElemViewAniType.destroy)
        {
            action?.Invoke(PlayerDieState.kComplete);
            return;
        }
        m_MoveDir = IdleMarker;
        m_PlayerDeadCb = action;
        TransitionTo(ElemViewAniType.destroy, "destroy");
    }

    void OnAnimatorComplete(StateInfo state)
    {
        if (state.Loop) return;
        if (state.IsName("destroy"))
        {
            var callback = m_PlayerDeadCb;
            m_PlayerDeadCb = null;
            callback?.Invoke(PlayerDieState.kComplete);
        }
        else if (m_CurAniType != ElemViewAniType.destroy)
        {
            m_CurAniType = ElemViewAniType.none;
            if (m_IsCasting) TransitionTo(ElemViewAniType.cast, "cast");
            else TransitionTo(ElemViewAniType.idle, "idle");
        }
    }

    public override void Clear()
    {
        base.Clear();
        m_PlayerDeadCb = null;
        m_CurAniType = ElemViewAniType.none;
        m_Animator.ResetToDefault();
    }
}
