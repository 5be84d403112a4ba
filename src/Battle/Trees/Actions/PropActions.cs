using System.Numerics;
using Kx.Battle;

/// <summary>An action on props of the tree's element: on those with one id or subtype, or on all.</summary>
public abstract class BTActPropNode : BTActionNode
{
    public enum EqualType
    {
        PropId = 0,
        PropSubType = 1,
        Any = 2,
    }

    public EqualType eqType = EqualType.PropSubType;
    public BattlePropId propId = BattlePropId.HpBomb;
    public BattlePropSubType propSubType = BattlePropSubType.BombProp;

    protected bool Matches(BattleProperty prop) => eqType switch
    {
        EqualType.PropId => prop.propId == propId,
        EqualType.PropSubType => prop.propConf.subType == propSubType,
        _ => true,
    };
}

/// <summary>Uses the first ready prop that matches the node's settings. Carried props come before those that every player has.</summary>
public class BTActUseCarryPropNode : BTActPropNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        var world = objects.World();
        var carrier = objects.Carrier();
        if (carrier.IsOff(this, "节点未激活，不能使用道具") || carrier.HasStateTag(ElemStateTag.DisableUseProp)) return NodeResultType.kRunning;
        if (FindReady(carrier) is not { } prop) return NodeResultType.kFail;
        world.AddInputAction(new BattleInputActionUseProp
        {
            elemInsId = carrier.insId,
            frameId = world.FrameId + 1,
            propId = (int)prop.propId,
            propIndex = prop.useIndex,
            aimCenter = Aim(world, carrier),
        });
        return NodeResultType.kSuccess;
    }

    BattleProperty? FindReady(BattleElement carrier)
    {
        if (carrier.carryProps != null)
            foreach (var prop in carrier.carryProps)
                if (prop is { status: BattlePropStatus.Idle } && Matches(prop)) return prop;
        if (carrier.nativeProps != null)
            foreach (var prop in carrier.nativeProps.Values)
                if (prop.status == BattlePropStatus.Idle && Matches(prop)) return prop;
        return null;
    }

    static Vector3 Aim(BattleModel world, BattleElement carrier)
    {
        var target = world.GetElement(carrier.targetElemInsId) ?? world.GetEnemyPlayer(carrier.side)?.elem;
        return target == null ? Vector3.Zero : new Vector3(target.transform3D.pos, 0);
    }
}

/// <summary>Makes the props that match the node's settings ready at once, except locked ones.</summary>
public class BTActSetPropCdReadyNode : BTActPropNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        var carrier = objects.Carrier();
        if (carrier.IsOff(this, "节点未激活，不能使用道具")) return NodeResultType.kRunning;
        foreach (var prop in carrier.AllProps)
            if (Matches(prop) && prop.status != BattlePropStatus.Locked) prop.status = BattlePropStatus.Idle;
        return NodeResultType.kSuccess;
    }
}

public class BTActSetPropAffectRangeNode : BTActionNode
{
    public int m_AffectRange = 65535;

    public override NodeResultType Execute(object?[] objects)
    {
        var carrier = objects.Carrier();
        if (carrier.IsOff(this, "节点未激活，不能使用道具")) return NodeResultType.kRunning;
        foreach (var prop in carrier.AllProps) prop.affectRange = m_AffectRange;
        return NodeResultType.kSuccess;
    }
}
