/// <summary>The view of a minion that walks and attacks, such as the ducks of the shooting range.</summary>
public sealed class BattleDogfaceView : BattleScriptedView
{
    const int Walk = 2, Attack = 3, Hit = 4;
    const float StandsStill = 0.04f;

    protected override List<SpineAnimator.Transition> Transitions => [Now(Walk, loop: true), Now(Attack), Now(DeathState), Next(IdleState), Now(Hit)];

    protected override Dictionary<int, List<int>> Blocked => new()
    {
        [Attack] = [Walk, IdleState], [DeathState] = [-1], [Hit] = [Walk, Attack, IdleState],
    };

    /// <summary>How many hats the minion wears. It loses them when it dies.</summary>
    public int Hats { get; private set; }

    public override void SetPlayerData(BattleElement elem)
    {
        base.SetPlayerData(elem);
        Hats = elem.collect?.collection?.collections.Sum(static worn => worn.Count) ?? 0;
    }

    /// <summary>Stores the direction even if the movement can't start yet, so that it starts later.</summary>
    public override void Move(float dir, float moveSpeed)
    {
        if (m_Skeleton == null) return;
        var (code, movement) = dir > StandsStill ? (1, "move_right") : dir < -StandsStill ? (-1, "move_left")
            : (MathF.Abs(dir) == StandsStill ? IdleMarker : 0, "move");
        if (code == m_MoveDir) return;
        m_MoveDir = code;
        Play(Walk, movement);
    }

    public override void Shoot() => Play(Attack, "attack");

    /// <summary>Lets the minion fly away for good. Returns false if it can't fly or is already dying.</summary>
    public bool FlyAway()
    {
        const string movement = "fly_away";
        if (m_Skeleton?.Data?.HasAnimation(movement) != true || m_SpineAnimator?.CurrentState == DeathState) return false;
        Play(DeathState, movement);
        return true;
    }

    public override void BeHitBoom(float xDir) => Play(Hit, "hit_head");

    public override void BeHit(BattlePlayerHitPart part, int xDir) => Play(Hit, part == BattlePlayerHitPart.Head ? "hit_head" : "hit_body");

    protected override void OnComplete(TrackEntry entry)
    {
        if (entry.Animation == "destroy") ReportDeath();
        else if (entry.Animation == "attack" || entry.Animation.Contains("hit", StringComparison.Ordinal))
        {
            int waiting = m_MoveDir;
            m_MoveDir = IdleMarker;
            if (waiting == IdleMarker) Idle(0);
            else Move(waiting, 1);
        }
    }
}

/// <summary>The view of a flying element that may blow itself up.</summary>
public sealed class BattleOpterisView : BattleScriptedView
{
    const int Hit = 4, Fly = 6;

    protected override int DeathState => 3;
    protected override int IdleState => 5;

    protected override List<SpineAnimator.Transition> Transitions => [Next(Fly), Now(DeathState), Next(IdleState), Now(Hit)];

    protected override Dictionary<int, List<int>> Blocked => new() { [DeathState] = [-1], [Hit] = [Fly, IdleState] };

    public override void Move(float dir, float moveSpeed)
    {
        if (m_MoveDir != 1) Play(Fly, "move");
        m_MoveDir = 1;
    }

    public override void BeHitBoom(float xDir) => Play(Hit, "hit_body");

    public override void BeHit(BattlePlayerHitPart part, int xDir) => Play(Hit, "hit_body");

    protected override string DeathMovement(BattleViewActionElemDead? actDead)
    {
        LogUtil.Instance?.Log("PlayDead");
        return actDead?.isSuicide == true ? "explode" : "destroy";
    }

    protected override void OnComplete(TrackEntry entry)
    {
        if (entry.Animation is "destroy" or "explode") ReportDeath();
        else if (entry.Animation.Contains("hit_body", StringComparison.Ordinal))
        {
            bool flies = m_MoveDir != IdleMarker;
            m_MoveDir = IdleMarker;
            if (flies) Move(0, 1);
            else Idle(0);
        }
    }
}

/// <summary>The view of a ball of light that hangs in the street.</summary>
public sealed class BattleEffectBallView : BattleScriptedView
{
    bool m_HasBurst;

    protected override List<SpineAnimator.Transition> Transitions => [Now(DeathState), Next(IdleState)];

    public override void SetPlayerData(BattleElement elem)
    {
        base.SetPlayerData(elem);
        m_HasBurst = false;
        m_MoveDir = 0;
        Idle(0);
    }

    public override void Idle(float mix)
    {
        if (m_MoveDir != IdleMarker) base.Idle(mix);
    }

    public override void Move(float dir, float moveSpeed) => Idle(0);

    /// <summary>
    /// Lets the ball of light burst when its bomb goes off. The simulation keeps the element for a moment longer, or for good if the bomb ends the
    /// round.
    /// </summary>
    public void Burst()
    {
        m_HasBurst = true;
        Play(DeathState, "destroy", speed: 3);
    }

    public override void PlayDead(Action<PlayerDieState>? action, BattleWorldView worldView, BattleViewActionElemDead? actDead)
    {
        if (m_HasBurst) action?.Invoke(PlayerDieState.kComplete);
        else base.PlayDead(action, worldView, actDead);
    }

    public override void Shoot() => LogUtil.Instance?.Log("特效球不攻击");   // "balls don't shoot"

    public override void BeHitBoom(float xDir) { }

    public override void BeHit(BattlePlayerHitPart part, int xDir) { }

    protected override void OnComplete(TrackEntry entry)
    {
        if (entry.Animation == "destroy") ReportDeath();
    }
}

/// <summary>The view of a barrier that stands in the way until it is shot to pieces.</summary>
public sealed class BattleBarrierView : BattleScriptedView
{
    const int Hit = 4;

    DamageSkin m_SkinName = new();

    protected override List<SpineAnimator.Transition> Transitions => [Now(DeathState), Next(IdleState), Now(Hit)];

    protected override Dictionary<int, List<int>> Blocked => new() { [DeathState] = [-1], [Hit] = [IdleState] };

    public override void SetPlayerData(BattleElement elem)
    {
        SetSkin(m_SkinName.Name);
        base.SetPlayerData(elem);
    }

    public void SetSkin(string skinName) => m_SkinName.Set(m_Skeleton, skinName);

    public void DoBroken() => m_SkinName.Refresh(m_Skeleton, m_PlayerData.health);

    public override void Clear()
    {
        base.Clear();
        m_SkinName = new();
    }

    public override void Idle(float mix)
    {
        if (m_MoveDir != IdleMarker) base.Idle(mix);
    }

    public override void Move(float dir, float moveSpeed) => m_MoveDir = 1;

    public override void BeHitBoom(float xDir) => DoBroken();

    public override void BeHit(BattlePlayerHitPart part, int xDir)
    {
        Play(Hit, "hit_body");
        m_MoveDir = 0;
        DoBroken();
    }

    protected override void OnComplete(TrackEntry entry)
    {
        if (entry.Animation == "destroy") ReportDeath();
        else Idle(0);
    }

    protected override void Show(bool visible) => Object.SetActive(visible);
}
