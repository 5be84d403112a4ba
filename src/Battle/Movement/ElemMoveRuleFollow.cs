using System.Numerics;

namespace Kx.Battle;

/// <summary>
/// Follows another element sideways, after a delay and faster and faster, and keeps its place beside that element. Other rules that run at the same
/// time go on from the shifted place.
/// </summary>
public class ElemMoveRuleFollow : ElemMoveRule
{
    const float NearEnough = 2;

    public int targetElemInsId = -1;
    public BattleElement? targetElem;
    public int followDelayFrame;
    int m_StartFollowFrame;
    bool m_IsTargetMoving;
    float m_FollowLerpRatio;

    /// <summary>
    /// How far to the right of its target the element stays. Without this distance, followers would hide each other, and the target's health bar
    /// would hide them.
    /// </summary>
    public float Beside { get; private set; }

    public override ElemMoveRuleType RuleType => ElemMoveRuleType.Follow;

    public override void OnEnter(BattleModel world, BattleElement elem)
    {
        targetElem = world.GetElement(targetElemInsId);
        if (targetElem != null) Beside = (float)(elem.movement!.initPosition.X - targetElem.transform3D.pos3d.X);
    }

    public override void Update(BattleModel world, BattleElement elem)
    {
        if (targetElem == null) return;
        bool targetMoves = targetElem.moveAssist.delta != default;
        if (!m_IsTargetMoving)
        {
            if (!targetMoves) return;
            m_IsTargetMoving = true;
            m_FollowLerpRatio = 0;
            m_StartFollowFrame = world.FrameId + followDelayFrame;
            return;
        }
        if (world.FrameId < m_StartFollowFrame) return;

        m_FollowLerpRatio = (float)(m_FollowLerpRatio + 0.001f);
        var transform = elem.transform3D;
        float gap = (float)((float)(targetElem.transform3D.pos3d.X + Beside) - transform.pos3d.X);
        float dx = (float)(gap * MathF.Min(m_FollowLerpRatio, 1));
        Vector2 before = transform.pos;
        transform.pos3d.X += dx;
        elem.movement!.initPosition.X += dx;
        elem.movement.startPosition.X += dx;
        Vector2 after = transform.pos;
        elem.moveAssist.delta.X += after.X - before.X;
        elem.moveAssist.delta.Y += after.Y - before.Y;
        if (MathF.Abs((float)(gap - dx)) < NearEnough && !targetMoves) m_IsTargetMoving = false;
    }
}
