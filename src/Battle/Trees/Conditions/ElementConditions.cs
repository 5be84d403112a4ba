using Kx.Battle;
using Kx.StageEditor;

/// <summary>Compares the place of the tree's element on one axis with a value. The operator "Equal" isn't compared and always holds.</summary>
public class BTCondAxisValue : BTConditionNode
{
    public AxisType axisType = AxisType.Z;
    public OperatorType operatorType = OperatorType.Less;
    public int axisValue = 600;

    public override NodeResultType Execute(object?[] objects)
    {
        var pos = objects.Carrier().transform3D.pos3d;
        float value = axisType switch { AxisType.X => pos.X, AxisType.Y => pos.Y, _ => pos.Z };
        bool compares = operatorType is > OperatorType.Equal and <= OperatorType.LE;
        return this.Answer(!compares || operatorType.Holds(value, axisValue));
    }
}

/// <summary>Compares how long the tree's element has been in play with <see cref="seconds"/>.</summary>
public class BTCondExistDt : BTConditionNode
{
    public OperatorType operatorType = OperatorType.Equal;
    public float seconds = 1;

    public override NodeResultType Execute(object?[] objects)
    {
        var carrier = objects.Carrier();
        if (carrier.IsOff(this, "节点未激活，不能判断激活时间")) return NodeResultType.kRunning;
        return this.Answer(operatorType.Holds(objects.World().ElapsedMilli / 1000f - carrier.gameObject.ActiveTime, seconds, OperatorType.GE));
    }
}

/// <summary>Watches the buffs of the first player on one side. The player is chosen again after each success.</summary>
public class BTCondElemHasBuffNode : BTConditionNode
{
    public enum EqualType
    {
        BuffId = 0,
        Positive = 1,
        Negative = 2,
        StateTag = 3,
    }

    public EqualType EqType = EqualType.BuffId;
    public BattleBuffId BuffId = BattleBuffId.Blind;
    public BuffStateTag StateTag = BuffStateTag.InterruptByActiveProp;

    /// <summary>Whether the node watches an enemy of the element that owns the tree.</summary>
    public bool IsEnemyPlayer = true;

    readonly List<BattleElement> m_Found = [];
    BattleElement? m_Watched;

    public override NodeResultType Execute(object?[] objects)
    {
        var carrier = objects.Carrier();
        if (carrier.IsOff(this, "节点未激活，不能有受击条件")) return NodeResultType.kRunning;
        if (m_Watched == null)
        {
            m_Found.Clear();
            objects.World().GetTargetElemsWithPriority(carrier, IsEnemyPlayer ? BattleTargetType.EnemyPlayer : BattleTargetType.SelfPlayer, m_Found);
            m_Watched = m_Found.Count > 0 ? m_Found[0] : null;
            return this.Answer(false);
        }
        foreach (var buff in m_Watched.buffList.buffs)
        {
            if (!Matches(buff)) continue;
            m_Watched = null;
            return NodeResultType.kSuccess;
        }
        return this.Answer(false);
    }

    bool Matches(BattleBuff buff) => EqType switch
    {
        EqualType.BuffId => Predicate_BuffId(buff),
        EqualType.Positive => Predicate_BuffPositive(buff),
        EqualType.Negative => Predicate_BuffNegative(buff),
        _ => Predicate_BuffStateTag(buff),
    };

    bool Predicate_BuffId(BattleBuff buff) => buff.BuffLogicId == BuffId;
    static bool Predicate_BuffPositive(BattleBuff buff) => buff.BuffSubType == BattlePropSubType.PositiveBuff;
    static bool Predicate_BuffNegative(BattleBuff buff) => buff.BuffSubType == BattlePropSubType.NegativeBuff;
    bool Predicate_BuffStateTag(BattleBuff buff) => buff.StateTag.Has((int)StateTag);
}
