using System.Numerics;

namespace Kx.Battle;

/// <summary>
/// The holder drifts to one side instead of moving freely. If the holder is blinded again meanwhile, the side stays the same. A machine player also
/// aims worse.
/// </summary>
public class BattleBuffBlind : BattleBuff
{
    ElemMoveRuleBlind? m_MoveRule;

    public override void OnAdded(BattleModel world, BattleElement holder)
    {
        holder.shootAccuracyFactor += m_BuffConf.aiEffectList[0];
        m_MoveRule = null;
        if (holder.movement is not { } movement || FindRun(movement) is not { } run) return;
        m_MoveRule = new ElemMoveRuleBlind
        {
            coordinateType = MoveCoordinateType.Cartesian,
            limitMoveRange = true,
            minMoveRange = run.minMoveRange,
            maxMoveRange = run.maxMoveRange,
            PreferSpeed = run.initSpeed,
            PreferDirection = movement.ruleOverride is ElemMoveRuleBlind other
                ? other.PreferDirection
                : new Vector3(world.Random.NextInt(0, 100) <= 50 ? -1 : 1, 0, 0),
        };
        movement.ruleIndex = -1;
        movement.ruleOverride = m_MoveRule;
    }

    public override void OnRemoved(BattleModel world, BattleElement holder)
    {
        holder.shootAccuracyFactor -= m_BuffConf.aiEffectList[0];
        if (m_MoveRule != null && holder.movement is { } movement && movement.ruleOverride == m_MoveRule)
        {
            movement.ruleOverride = null;
            movement.ruleIndex = -1;
        }
        m_MoveRule = null;
    }

    static ElemMoveRuleAcc? FindRun(BattleMovement movement)
    {
        foreach (var rule in movement.ruleList)
            if (rule is ElemMoveRuleAcc { coordinateType: MoveCoordinateType.Cartesian } run) return run;
        return null;
    }
}
