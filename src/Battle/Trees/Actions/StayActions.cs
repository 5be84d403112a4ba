using Kx.Battle;

/// <summary>Waits for some seconds, while the view shows the tree's element standing still.</summary>
public class BTActStay : BTActionNode
{
    const int NotStarted = -1;

    public float stayTime = 1;

    int m_StartTime = NotStarted;

    public override NodeResultType Execute(object?[] objects)
    {
        var world = objects.World();
        if (m_StartTime == NotStarted)
        {
            m_StartTime = world.ElapsedMilli;
            world.AddViewAction(new BattleViewActionElemStay { elemInsId = objects.Carrier().insId });
        }
        if ((world.ElapsedMilli - m_StartTime) / 1000f < stayTime) return NodeResultType.kRunning;
        m_StartTime = NotStarted;
        return NodeResultType.kSuccess;
    }
}

public class BTActMoveDisableNode : BTActionNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        if (objects.Carrier().IsOff(this, "节点未激活，不能移动")) return NodeResultType.kRunning;
        objects.Carrier().movement?.Disable();
        return NodeResultType.kSuccess;
    }
}

public class BTActMoveEnableNode : BTActionNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        if (objects.Carrier().IsOff(this, "节点未激活，不能移动")) return NodeResultType.kRunning;
        objects.Carrier().movement?.Enable();
        return NodeResultType.kSuccess;
    }
}
