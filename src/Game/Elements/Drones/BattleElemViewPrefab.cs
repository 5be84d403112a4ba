/// <summary>
/// The view of an element that an animator moves. The animator's states are named after <see cref="ElemViewAniState"/>. Each element has only those
/// that it needs.
/// </summary>
public sealed class BattleElemViewPrefab : BattleElemView
{
    public QOAnimator m_Animator = null!;

    /// <summary>Shown while the element casts.</summary>
    public SceneObject? m_CastEffect;

    /// <summary>Set while a new movement replaces the running one, because the animator then reports the old one as complete.</summary>
    bool m_IsReplacing;

    protected override void OnEnable()
    {
        m_Animator.OnComplete += OnAnimatorComplete;
        WhenDisabled(() => m_Animator.OnComplete -= OnAnimatorComplete);
    }

    protected override bool Show(ElemViewAniType type, ElemViewAniState state)
    {
        string name = state.ToString();
        if (!m_Animator.Animator.HasState(name)) return false;
        m_IsReplacing = true;
        m_Animator.Play(name);
        m_IsReplacing = false;
        return true;
    }

    void OnAnimatorComplete(StateInfo state)
    {
        if (m_IsReplacing || state.Loop) return;
        if (state.IsName(nameof(ElemViewAniState.destroy))) ReportDeath();
        else OnMoved();
    }

    public override void Cast(BattleWorldView worldView)
    {
        base.Cast(worldView);
        m_CastEffect?.SetActive(true);
    }

    public override void EndCast(BattleWorldView worldView)
    {
        base.EndCast(worldView);
        m_CastEffect?.SetActive(false);
    }

    public override void PlayDead(Action<PlayerDieState>? action, BattleWorldView worldView, BattleViewActionElemDead? actDead)
    {
        m_CastEffect?.SetActive(false);
        base.PlayDead(action, worldView, actDead);
    }

    public override void SetInvisible() => Show(false);

    public override void SetVisible() => Show(true);

    void Show(bool visible)
    {
        foreach (var part in m_Animator.GetComponentsInChildren<Renderer>(includeInactive: true)) part.Enabled = visible;
    }

    public override void Clear()
    {
        base.Clear();
        m_CastEffect?.SetActive(false);
        m_Animator.ResetToDefault();
    }
}
