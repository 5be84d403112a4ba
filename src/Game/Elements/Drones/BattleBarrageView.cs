/// <summary>
/// The view of one paper plane or firecracker of a barrage. It hangs in the street until its time has come. Then it flies into the opponent, or,
/// growing, towards the player.
/// </summary>
public sealed class BattleBarrageView : BattleTargetView
{
    /// <summary>A barrage of the opponent warns the player this many logic frames before it hits him.</summary>
    const int WARNING_FRAME = 40;
    const float FlightTime = 0.6f, BurstTime = 0.5f;

    public QOAnimator m_Animator = null!;

    Action<PlayerDieState>? m_PlayerDeadCb;
    BattleTargetView? m_DeathMoveTargetView;
    NBattleAimCenterView? m_DeathMoveAimCenterView;
    float m_DeathMoveLerpCur;
    Vector2 m_DeathMoveRandomDelta;
    Vector3 m_DeathMoveControlP;

    public override void Spawn()
    {
        Tween.KillAll(Transform);
        StopFlight();
        m_PlayerDeadCb = null;
        m_Animator.Play("Spawn");
    }

    void StopFlight()
    {
        m_DeathMoveTargetView = null;
        m_DeathMoveAimCenterView = null;
        m_DeathMoveLerpCur = 0;
    }

    public override void Idle(float mix) { }

    public override void StopMove() { }

    public override void Move(float dir, float moveSpeed)
    {
        var world = WorldRoot.Instance.FightWorld?.BattleModel;
        if (world == null || m_PlayerData.side == world.SelfSide || m_PlayerData.buffList.buffs is not [var buff, ..]) return;
        if (buff.EndFrame == world.FrameId + WARNING_FRAME) m_Animator.Play("Warning");
    }

    public override void Shoot() => LogUtil.Instance?.Log("特效球不攻击");   // "balls don't shoot"

    public override void UseProp(BattlePropId propId) { }

    public override void BeHitBoom(float xDir) { }

    public override void BeHit(BattlePlayerHitPart part, int xDir) { }

    public override void Cast(BattleWorldView worldView)
    {
        Tween.KillAll(Transform);
        StopFlight();
        m_Animator.Play("Strike");
        bool own = m_PlayerData.side == worldView.World.SelfSide;
        if (own) AimAtOpponent(worldView);
        else
        {
            m_DeathMoveAimCenterView = worldView.AimCenterView;
            m_DeathMoveRandomDelta = new(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f));
        }
        Transform.ScaleTo(own ? 1 : 3, FlightTime);
    }

    /// <summary>Chooses a point on the opponent's body as the target, and a curved way there.</summary>
    void AimAtOpponent(BattleWorldView worldView)
    {
        m_DeathMoveTargetView = worldView.TargetLayer.FindTargetView(worldView.World.EnemyPlayerElemInsId);
        if (m_DeathMoveTargetView == null) return;
        var place = m_DeathMoveTargetView.PlayerData.transform3D;
        m_DeathMoveRandomDelta = new(Chance.Range(-0.2f, 0.2f) * place.width, Chance.Range(0.6f, 0.9f) * place.height);
        Vector3 start = Transform.Position, end = new(place.pos + m_DeathMoveRandomDelta, 0), way = end - start;
        float turn = (start.Y >= end.Y) == (end.X > start.X) ? 45 : -45;
        m_DeathMoveControlP = start + Vector3.Transform(Vector3.Normalize(way), Quaternion.CreateFromAxisAngle(Vector3.UnitZ, turn * MathF.PI / 180));
    }

    protected override void Update()
    {
        if (m_DeathMoveTargetView.Alive()) FlyTo(m_DeathMoveTargetView.PlayerData.transform3D.pos + m_DeathMoveRandomDelta, bowed: true);
        else if (m_DeathMoveAimCenterView.Alive()) FlyTo(m_DeathMoveAimCenterView.WorldPos + m_DeathMoveRandomDelta, bowed: false);
    }

    /// <summary>
    /// Returns how far the barrage moves aside. Only the player's own barrages do, because they would hide the opponent's face while they wait.
    /// </summary>
    public Vector2 WayPast(BattlePlayerView? opponent)
    {
        const float quickness = 0.3f, reach = 3;
        bool own = m_PlayerData.side == WorldRoot.Instance.FightWorld?.BattleModel.SelfSide;
        if (!own || opponent == null || m_DeathMoveTargetView.Alive()) return Aside = default;
        var ((low, high), place) = (opponent.Face, m_PlayerData.transform3D);
        float half = (high.X - low.X + place.scaleView) / 2, from = place.posView.X - (low.X + high.X) / 2;
        // Near the middle of the face the barrage stays on the side to which it has moved. Otherwise it would waver between both sides.
        if (MathF.Abs(from) < half / 4 && Aside.X != 0) from = MathF.CopySign(from, Aside.X);
        float side = from < 0 ? -1 : 1;
        float way = side * half * MathF.Max(0, 1 - MathF.Abs(from) / (half * reach));
        return Aside = new(Aside.X + (way - Aside.X) * quickness, 0);
    }

    void FlyTo(Vector2 aim, bool bowed)
    {
        float done = MathF.Min(m_DeathMoveLerpCur, 1), t = Easing.Approach(done, Time.Delta);
        m_DeathMoveLerpCur += Time.Delta;
        Vector3 at = Transform.Position, target = new(aim, 0);
        m_DeathMoveControlP = Vector3.Lerp(m_DeathMoveControlP, target, t);
        Transform.Position = bowed && done < 0.2f
            ? Vector3.Lerp(Vector3.Lerp(at, m_DeathMoveControlP, t), Vector3.Lerp(m_DeathMoveControlP, target, t), t)
            : Vector3.Lerp(at, target, t) with { Z = 0 };
        if (done >= 1) StopFlight();
    }

    public override void PlayDead(Action<PlayerDieState>? action, BattleWorldView worldView, BattleViewActionElemDead? actDead)
    {
        StopFlight();
        if (m_PlayerDeadCb != null)
        {
            action?.Invoke(PlayerDieState.kComplete);
            return;
        }
        m_PlayerDeadCb = action ?? (static _ => { });
        m_Animator.Play("Dead");
        App.TimeManager.OnceTimer(BurstTime, () =>
        {
            var callback = m_PlayerDeadCb;
            m_PlayerDeadCb = null;
            callback?.Invoke(PlayerDieState.kComplete);
        });
    }

    public override void Clear()
    {
        base.Clear();
        StopFlight();
        m_PlayerDeadCb = null;
    }
}
