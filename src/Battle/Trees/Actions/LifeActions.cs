using Kx.Battle;

/// <summary>Brings the tree's element into play if it isn't there yet.</summary>
public class BTActBirth : BTActionNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        var carrier = objects.Carrier();
        if (carrier.lifeStep == ElemLifeStep.WaitSpawn)
            objects.World().OnElementSpawn(new BattleViewActionPlayerSpawn { element = carrier, needFade = true });
        return NodeResultType.kSuccess;
    }
}

/// <summary>Shows in a stage editor where an element's death behaviour begins. Does nothing in a fight.</summary>
public class BTActAfterDie : BTNode
{
    public override NodeResultType Execute(object?[] objects) => NodeResultType.kSuccess;
}

public class BTImmediateDie : BTActionNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        var carrier = objects.Carrier();
        carrier.health.cur = 0;
        objects.World().OnElementDead(carrier, carrier, null);
        return NodeResultType.kSuccess;
    }
}

public class BTImmediateDisappear : BTActionNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        var carrier = objects.Carrier();
        objects.World().AddViewAction(new BattleViewActionPlayerImmediateDisapper { elemInsId = carrier.insId });
        objects.World().RemoveElement(carrier);
        return NodeResultType.kSuccess;
    }
}

public class BTActOpenTower : BTNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        objects.World().AddViewAction(new BattleViewActionOpenTower { elemInsId = objects.Carrier().insId });
        return NodeResultType.kSuccess;
    }
}

public class BTActCloseTower : BTNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        objects.World().AddViewAction(new BattleViewActionCloseTower { elemInsId = objects.Carrier().insId });
        return NodeResultType.kSuccess;
    }
}
