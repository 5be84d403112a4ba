/// <summary>
/// The view of a building that heals its side while it is open. The healing animation plays on top of the building's other movements.
/// </summary>
public sealed class BattleTherapyTowerView : BattleScriptedView, IBattleTower
{
    const int Gesture = 1, Closing = 2, Hit = 4, Closed = 5, Opened = 6, Opening = 7;

    bool m_IsOpen = true;
    DamageSkin m_SkinName = new();
    SpineAnimator? m_SpineAnimator_1;

    protected override int DeathState => 3;

    protected override List<SpineAnimator.Transition> Transitions =>
        [Now(Closing), Now(DeathState), Now(Hit), Next(Closed), Next(Opened), Now(Opening)];

    protected override Dictionary<int, List<int>> Blocked => new() { [Closing] = [-1], [DeathState] = [-1], [Opening] = [-1] };

    public override void SetPlayerData(BattleElement elem)
    {
        base.SetPlayerData(elem);
        SetSkin(m_SkinName.Name);
        if (m_Skeleton == null) return;
        m_SpineAnimator_1 = App.ObjectPool.Create<SpineAnimator>();
        m_SpineAnimator_1.TrackIndex = 1;
        m_SpineAnimator_1.OnComplete(m_Skeleton, OnComplete);
        m_SpineAnimator_1.Transitions = [Now(Gesture)];
    }

    public void SetSkin(string skinName) => m_SkinName.Set(m_Skeleton, skinName);

    public void DoBroken() => m_SkinName.Refresh(m_Skeleton, m_PlayerData.health);

    public override void Idle(float mix)
    {
        if (m_IsOpen) Play(Opened, "idle_open");
        else Play(Closed, "idle_close");
        m_MoveDir = IdleMarker;
    }

    public override void Move(float dir, float moveSpeed) { }

    public override void UseProp(BattlePropId propId)
    {
        if (m_Skeleton != null) m_SpineAnimator_1?.TransitionTo(m_Skeleton, Gesture, "attack", 1);
    }

    public override void BeHitBoom(float xDir) => Flinch();

    public override void BeHit(BattlePlayerHitPart part, int xDir) => Flinch();

    void Flinch()
    {
        Play(Hit, m_IsOpen ? "hit_body" : "close_hit");
        m_MoveDir = 0;
        DoBroken();
    }

    public void Open()
    {
        if (!m_IsOpen) Play(Opening, "open");
        m_IsOpen = true;
    }

    public void Close()
    {
        if (m_IsOpen) Play(Closing, "close");
        m_IsOpen = false;
    }

    protected override string DeathMovement(BattleViewActionElemDead? actDead) => m_IsOpen ? "destroy" : "close_destroy";

    protected override void OnComplete(TrackEntry entry)
    {
        if (entry.Animation is "destroy" or "close_destroy")
        {
            ReportDeath();
            return;
        }
        if (entry.Animation == "attack") m_SpineAnimator_1!.ClearTrack(m_Skeleton!);
        Idle(0);
    }

    public override void Clear()
    {
        base.Clear();
        if (m_SpineAnimator_1 != null) App.ObjectPool.Destroy(m_SpineAnimator_1);
        m_SpineAnimator_1 = null;
        (m_IsOpen, m_SkinName) = (true, new());
    }
}
