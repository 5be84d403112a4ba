using Kx.Battle;
using Kx.StageEditor;

/// <summary>
/// A condition on the health of an element, or on the hits that it took. The element is the tree's own, or one that the stage names.
/// </summary>
public abstract class BTCondHostNode : BTConditionNode
{
    public HostType hostType = HostType.Carrier;
    public BTElement? presetElem;

    /// <summary>Returns null if the stage's element isn't in the fight.</summary>
    protected BattleElement? FindHost(object?[] objects) =>
        hostType == HostType.Carrier ? objects.Carrier() : presetElem == null ? null : objects.World().GetElement(presetElem.NodeInsId);
}

public class BTCondHostHpPercent : BTCondHostNode
{
    public OperatorType operatorType = OperatorType.Equal;
    public int percent = 100;

    public override NodeResultType Execute(object?[] objects)
    {
        if (hostType == HostType.Carrier && objects.Carrier().IsOff(this, "节点未激活，不能判断自己血量百分比")) return NodeResultType.kRunning;
        if (FindHost(objects) is not { health.max: >= 1 } host) return NodeResultType.kFail;
        return this.Answer(operatorType.Holds(host.health.cur * 100f / host.health.max, percent, OperatorType.LE));
    }
}

public class BTCondHostHpValue : BTCondHostNode
{
    public OperatorType operatorType = OperatorType.Equal;
    public int hp = 100;

    public override NodeResultType Execute(object?[] objects)
    {
        if (hostType == HostType.Carrier && objects.Carrier().IsOff(this, "节点未激活，不能血量值")) return NodeResultType.kRunning;
        if (FindHost(objects) is not { } host) return NodeResultType.kFail;
        return this.Answer(operatorType.Holds(host.health.cur, hp, OperatorType.LE));
    }
}

/// <summary>Holds when the element was hit after the last check. The first check counts all hits so far.</summary>
public class BTCondHostHitted : BTCondHostNode
{
    int m_HitCount = -1;
    BattleElement? m_Host;

    public override NodeResultType Execute(object?[] objects)
    {
        if (objects.Carrier().IsOff(this, "节点未激活，不能有受击条件")) return NodeResultType.kRunning;
        m_Host ??= FindHost(objects);
        if (m_Host == null) return NodeResultType.kFail;
        int count = m_Host.health.bHittedCount + m_Host.health.pHittedCount, before = Math.Max(m_HitCount, 0);
        m_HitCount = count;
        return this.Answer(count != before);
    }
}

public class BTCondPlayerHpPercent : BTConditionNode
{
    public OperatorType operatorType = OperatorType.Equal;
    public int percent = 100;

    public override NodeResultType Execute(object?[] objects) => objects.World().SelfPlayerElement() is { } player
        ? this.Answer(operatorType.Holds(player.health.cur * 100f / player.health.max, percent, OperatorType.LE))
        : NodeResultType.kFail;
}

public class BTCondPlayerHpValue : BTConditionNode
{
    public OperatorType operatorType = OperatorType.Equal;
    public int hp = 100;

    public override NodeResultType Execute(object?[] objects) => objects.World().SelfPlayerElement() is { } player
        ? this.Answer(operatorType.Holds(player.health.cur, hp, OperatorType.LE))
        : NodeResultType.kFail;
}

/// <summary>Holds when the tree's element could kill the local player with one shot at the head and all its props together.</summary>
public class BTCondHostPossibleKillWithPropNode : BTConditionNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        var world = objects.World();
        var carrier = objects.Carrier();
        if (world.SelfPlayerElement() is not { } player) return this.Answer(false);
        float damage = 0;
        if (carrier.weapon is { } weapon)
            damage = weapon.shot.GetDamage(BattlePlayerHitPart.Head) * weapon.shot.shotgunProjectileCount * world.BasicSetting.headDamageRatio;
        if (carrier.carryProps != null)
            foreach (var prop in carrier.carryProps) damage += prop?.canDealDamage ?? 0;
        return this.Answer(damage >= player.health.cur);
    }
}
