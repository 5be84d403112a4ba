using Kx.StageEditor;

/// <summary>Runs its only child, with pauses that are counted in logic frames.</summary>
public abstract class BTDecBattleNode : BTNode
{
    /// <summary>Seconds between two runs of the child.</summary>
    public float interval;

    protected NodeExecuteType m_NodeExecuteType;
    int m_NextFrame = -1;

    public sealed override NodeResultType Execute(object?[] objects)
    {
        if (m_ChildNodeList.Count > 1) LogUtil.Error(this, "decorator node count more than one！");
        return m_ChildNodeList.Count == 0 ? NodeResultType.kSuccess : Execute(m_ChildNodeList[0], objects);
    }

    protected abstract NodeResultType Execute(BTNode child, object?[] objects);

    protected void Pause(object?[] objects)
    {
        var world = objects.World();
        m_NodeExecuteType = NodeExecuteType.kWait;
        m_NextFrame = world.FrameId + world.Ms2Frame((int)(interval * 1000));
    }

    protected bool Pausing(object?[] objects)
    {
        if (m_NodeExecuteType != NodeExecuteType.kWait) return false;
        if (objects.World().FrameId < m_NextFrame) return true;
        m_NodeExecuteType = NodeExecuteType.kExe;
        return false;
    }
}

/// <summary>Runs its child to its end once, a number of times or for ever. Failures count like successes.</summary>
public class BTDecBattleRepeatNode : BTDecBattleNode
{
    const int Endless = -1, NotStarted = -2;

    public RepeatType repeatType = RepeatType.Forever;
    public int times = 1;

    int m_ExeTimes = NotStarted;

    public override BTNodeType NodeType => BTNodeType.kRepeater;

    protected override NodeResultType Execute(BTNode child, object?[] objects)
    {
        if (m_ExeTimes == NotStarted)
        {
            m_ExeTimes = repeatType switch { RepeatType.Once => 1, RepeatType.Custom => Math.Max(times, Endless), _ => Endless };
            m_NodeExecuteType = NodeExecuteType.kExe;
        }
        if (m_ExeTimes == 0) return NodeResultType.kSuccess;
        if (Pausing(objects)) return NodeResultType.kRunning;
        if (child.Execute(objects) != NodeResultType.kRunning)
        {
            if (m_ExeTimes > 0) m_ExeTimes--;
            Pause(objects);
        }
        if (m_ExeTimes != 0) return NodeResultType.kRunning;
        m_ExeTimes = NotStarted;
        return NodeResultType.kSuccess;
    }
}

/// <summary>
/// Repeats its child until the child gives the wanted answer. After any other answer, also kRunning, it waits for the interval first.
/// </summary>
public abstract class BTDecBattleRepeatUntilNode : BTDecBattleNode
{
    protected BTDecBattleRepeatUntilNode() => interval = 1;

    protected abstract NodeResultType StopAnswer { get; }

    protected override NodeResultType Execute(BTNode child, object?[] objects)
    {
        if (Pausing(objects)) return NodeResultType.kRunning;
        if (child.Execute(objects) == StopAnswer)
        {
            m_NodeExecuteType = NodeExecuteType.kExe;
            return NodeResultType.kSuccess;
        }
        Pause(objects);
        return NodeResultType.kRunning;
    }
}

public class BTDecBattleRepeatUntilFailNode : BTDecBattleRepeatUntilNode
{
    protected override NodeResultType StopAnswer => NodeResultType.kFail;
}

public class BTDecBattleRepeatUntilSuccessNode : BTDecBattleRepeatUntilNode
{
    protected override NodeResultType StopAnswer => NodeResultType.kSuccess;
}
