using Kx.Battle;
using Kx.StageEditor;

/// <summary>Holds when the pause after the last prop of the tree's element is over.</summary>
public class BTCondUsePropCooldownNode : BTConditionNode
{
    public override NodeResultType Execute(object?[] objects) => this.Answer(objects.World().FrameId >= objects.Carrier().nextUsePropFrame);
}

/// <summary>
/// Waits for an event. From its first run until it succeeds, it listens even while the tree runs other nodes. An event that it heard meanwhile counts
/// in its next run.
/// </summary>
public abstract class BTCondEventNode : BTConditionNode
{
    EventNotice? m_Bus;
    bool m_Waiting, m_Happened;

    protected BattleElement m_Carrier = null!;

    protected abstract string EventName { get; }

    /// <summary>Returns the bus to listen to. After null, the next run tries again.</summary>
    protected abstract EventNotice? FindBus(BattleModel world, BattleElement carrier);

    protected abstract bool Matches(object?[] args);

    protected virtual NodeResultType NotMet => this.Answer(false);

    public override NodeResultType Execute(object?[] objects)
    {
        m_Carrier = objects.Carrier();
        if (m_Carrier.IsOff(this, "节点未激活，不能有受击条件")) return NodeResultType.kRunning;
        if (m_Waiting && m_Happened)
        {
            m_Waiting = m_Happened = false;
            return NodeResultType.kSuccess;
        }
        if (m_Bus == null)
        {
            m_Bus = FindBus(objects.World(), m_Carrier);
            m_Bus?.Add(EventName, OnEvent);
        }
        m_Waiting = m_Bus != null;
        return NotMet;
    }

    void OnEvent(object?[] args)
    {
        if (m_Waiting && Matches(args)) m_Happened = true;
    }
}

/// <summary>Waits until somebody on the chosen side uses a prop that matches the node's settings.</summary>
public class BTCondElemUsePropNode : BTCondEventNode
{
    public enum EqualType
    {
        PropId = 0,
        PropSubType = 1,
        Any = 2,
    }

    public EqualType EqType = EqualType.PropId;
    public BattlePropId PropId = BattlePropId.HpBomb;
    public BattlePropSubType PropSubType = BattlePropSubType.BombProp;
    public bool IsEnemyUse = true;

    protected override string EventName => nameof(EventNoticeType.ElemUsePropBefore);

    protected override EventNotice FindBus(BattleModel world, BattleElement carrier) => world.eventNotice;

    protected override bool Matches(object?[] args)
    {
        var use = (BattleViewActionElemUseProp)args[1]!;
        return use.elemSide != m_Carrier.side == IsEnemyUse && EqType switch
        {
            EqualType.PropId => use.propId == PropId,
            EqualType.PropSubType => use.propSubType == PropSubType,
            _ => true,
        };
    }
}

/// <summary>Waits until a prop is used on the tree's element. No prop reports that yet.</summary>
public class BTCondHostAffectByPropNode : BTCondEventNode
{
    public BattlePropId PropType = BattlePropId.ThrowBomb;

    protected override string EventName => nameof(EventNoticeType.ElemBePropAfter);

    protected override EventNotice FindBus(BattleModel world, BattleElement carrier) => carrier.actionNotice;

    protected override bool Matches(object?[] args)
    {
        var use = (BattleViewActionElemUseProp)args[1]!;
        return use.propId == BattlePropId.None || use.propId == PropType;
    }
}

/// <summary>Waits until a shot of one element hits another. It makes the tree wait even if "IsBlock" is false.</summary>
public class BTCondHostShootHitTargetNode : BTCondEventNode
{
    public HostType hostType = HostType.Carrier;
    public BTElement? presetElem;
    public PropTargetType targetType = PropTargetType.Player;
    public BTElement? presetTargetElem;

    BattleElement? m_Target;

    protected override string EventName => nameof(EventNoticeType.ElemShootAfter);

    protected override NodeResultType NotMet => NodeResultType.kRunning;

    protected override EventNotice? FindBus(BattleModel world, BattleElement carrier)
    {
        m_Target = targetType switch
        {
            PropTargetType.Carrier => carrier,
            PropTargetType.PresetElem => Preset(world, presetTargetElem),
            _ => world.SelfPlayerElement(),
        };
        return m_Target == null ? null : (hostType == HostType.Carrier ? carrier : Preset(world, presetElem))?.actionNotice;
    }

    static BattleElement? Preset(BattleModel world, BTElement? element) => element == null ? null : world.GetElement(element.NodeInsId);

    protected override bool Matches(object?[] args) => ((BattleViewActionElemOnHitBullet)args[1]!).elemOnHitInfos.ContainsKey(m_Target!.insId);
}
