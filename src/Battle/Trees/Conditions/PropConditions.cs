using Kx.Battle;
using Kx.StageEditor;

/// <summary>The carrier's hands are free for another prop.</summary>
public class BTCondUsePropCooldownNode : BTConditionNode
{
    public override NodeResultType Execute(object?[] objects) => this.Answer(objects.World().FrameId >= objects.Carrier().nextUsePropFrame);
}

/// <summary>
/// Waits for something that an event bus reports. It listens from its first run on, also while the tree is busy elsewhere: what happened
/// meanwhile is met by its next run.
/// </summary>
public abstract class BTCondEventNode : BTConditionNode
{
    EventNotice? m_Bus;
    protected BattleElement m_Carrier = null!;
    protected bool m_Happened;

    protected abstract string EventName { get; }

    /// <summary>Where to listen; none to try again in the next run.</summary>
    protected abstract EventNotice? FindBus(BattleModel world, BattleElement carrier);

    protected abstract void OnEvent(object?[] args);

    protected virtual NodeResultType NotMet => this.Answer(false);

    public override NodeResultType Execute(object?[] objects)
    {
        m_Carrier = objects.Carrier();
        if (m_Carrier.IsOff(this, "节点未激活，不能有受击条件")) return NodeResultType.kRunning;
        if (m_Bus == null)
        {
            m_Bus = FindBus(objects.World(), m_Carrier);
            m_Bus?.Add(EventName, OnEvent);
            return NotMet;
        }
        if (!m_Happened) return NotMet;
        m_Happened = false;
        m_Bus.Remove(EventName, OnEvent);
        m_Bus = null;
        return NodeResultType.kSuccess;
    }
}

/// <summary>Somebody starts to use a prop.</summary>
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

    protected override void OnEvent(object?[] args) => OnElemUsePropBefore(args);

    void OnElemUsePropBefore(object?[] args)
    {
        var use = (BattleViewActionElemUseProp)args[1]!;
        if (use.elemSide != m_Carrier.side != IsEnemyUse) return;
        m_Happened |= EqType switch
        {
            EqualType.PropId => use.propId == PropId,
            EqualType.PropSubType => use.propSubType == PropSubType,
            _ => true,
        };
    }
}

/// <summary>A prop was used on the carrier.</summary>
public class BTCondHostAffectByPropNode : BTCondEventNode
{
    public BattlePropId PropType = BattlePropId.ThrowBomb;

    protected override string EventName => nameof(EventNoticeType.ElemBePropAfter);

    protected override EventNotice FindBus(BattleModel world, BattleElement carrier) => carrier.actionNotice;

    protected override void OnEvent(object?[] args) => OnElemBePropAfter(args);

    void OnElemBePropAfter(object?[] args)
    {
        var use = (BattleViewActionElemUseProp)args[1]!;
        m_Happened |= use.propId == BattlePropId.None || use.propId == PropType;
    }
}

/// <summary>A shot of one element hits another. It waits for that whatever "IsBlock" says.</summary>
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

    protected override void OnEvent(object?[] args) => OnElemShootAfter(args);

    void OnElemShootAfter(object?[] args) => m_Happened |= ((BattleViewActionElemOnHitBullet)args[1]!).elemOnHitInfos.ContainsKey(m_Target!.insId);
}
