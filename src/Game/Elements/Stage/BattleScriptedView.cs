/// <summary>
/// Base of the views of stage figures, such as the ducks of the shooting range. A <see cref="SpineAnimator"/> on the figure's first track decides
/// which movement may follow which.
/// </summary>
public abstract class BattleScriptedView : BattleTargetView
{
    protected const int IdleMarker = int.MaxValue;
    const float HitMix = 0.1f;

    protected Action<PlayerDieState>? m_PlayerDeadCb;
    protected SpineAnimator? m_SpineAnimator;

    /// <summary>The state in which the figure dies. No other state follows it.</summary>
    protected virtual int DeathState => 5;

    protected virtual int IdleState => 1;

    protected abstract List<SpineAnimator.Transition> Transitions { get; }

    /// <summary>For each state, the states that can't interrupt it. -1 means all.</summary>
    protected virtual Dictionary<int, List<int>> Blocked => new() { [DeathState] = [-1] };

    protected static SpineAnimator.Transition Now(int state, bool loop = false) => new() { DstState = state, InterruptSrc = true, Loop = loop };

    protected static SpineAnimator.Transition Next(int state) => new() { DstState = state, Loop = true };

    public override void SetPlayerData(BattleElement elem)
    {
        base.SetPlayerData(elem);
        if (m_Skeleton == null) return;
        m_SpineAnimator = App.ObjectPool.Create<SpineAnimator>();
        m_SpineAnimator.OnComplete(m_Skeleton, OnComplete);
        m_SpineAnimator.Transitions = Transitions;
        m_SpineAnimator.IgnoreTransitions = Blocked;
        m_SpineAnimator.CustomMixDurations = new() { ["hit_body"] = HitMix };
    }

    protected void Play(int state, string animation, float speed = 1)
    {
        if (m_Skeleton != null) m_SpineAnimator?.TransitionTo(m_Skeleton, state, animation, speed);
    }

    protected abstract void OnComplete(TrackEntry entry);

    protected void ReportDeath()
    {
        var callback = m_PlayerDeadCb;
        m_PlayerDeadCb = null;
        callback?.Invoke(PlayerDieState.kComplete);
    }

    public override void Idle(float mix)
    {
        Play(IdleState, "idle");
        m_MoveDir = IdleMarker;
    }

    public override void StopMove() => Idle(0);

    public override void Shoot() { }

    public override void UseProp(BattlePropId propId) { }

    protected virtual string DeathMovement(BattleViewActionElemDead? actDead) => "destroy";

    public override void PlayDead(Action<PlayerDieState>? action, BattleWorldView worldView, BattleViewActionElemDead? actDead)
    {
        bool dies = m_Skeleton != null && m_SpineAnimator != null && m_SpineAnimator.CurrentState != DeathState;
        if (dies)
        {
            m_PlayerDeadCb = action;
            Play(DeathState, DeathMovement(actDead));
        }
        else action?.Invoke(PlayerDieState.kComplete);
        m_MoveDir = IdleMarker;
    }

    public override void SetInvisible() => Show(false);

    public override void SetVisible() => Show(true);

    protected virtual void Show(bool visible)
    {
        if (m_Skeleton != null) m_Skeleton.Enabled = visible;
    }

    public override void Clear()
    {
        base.Clear();
        m_PlayerDeadCb = null;
        m_MoveDir = 0;
        if (m_SpineAnimator != null) App.ObjectPool.Destroy(m_SpineAnimator);
        m_SpineAnimator = null;
    }
}

/// <summary>The skin of a building, which shows how damaged it is.</summary>
struct DamageSkin()
{
    public string Name = "normal";

    public void Set(SkeletonRenderer? skeleton, string name)
    {
        Name = name;
        if (skeleton?.Data?.FindSkin(name) is { } skin) skeleton.Player.Skin = skin;
    }

    /// <summary>
    /// Chooses the skin for the health that is left. A building that already has the skin "damaged_1" keeps it, however little is left.
    /// </summary>
    public void Refresh(SkeletonRenderer? skeleton, BattleHealth health)
    {
        var common = ConfigConst.GetCommonConfig();
        if (health.hpPcnt < common.pveBrokenHP2)
        {
            if (Name == "normal") Set(skeleton, "damaged_2");
        }
        else if (health.hpPcnt < common.pveBrokenHP1 && Name != "damaged_1") Set(skeleton, "damaged_1");
    }
}
