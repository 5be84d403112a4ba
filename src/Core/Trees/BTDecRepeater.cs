public enum NodeExecuteType { kWait = 1, kExe = 2 }

/// <summary>A decorator that pauses between the runs of its child.</summary>
public abstract class BTDecRepeater : BTDecorator
{
    /// <summary>The length of a pause in seconds.</summary>
    public float interval = 1;

    protected NodeExecuteType m_NodeExecuteType;

    /// <summary>The time when the pause ends, in milliseconds of the <see cref="TreeClock"/>.</summary>
    protected long NextExeTime;

    protected void Pause()
    {
        m_NodeExecuteType = NodeExecuteType.kWait;
        NextExeTime = TreeClock.Milliseconds() + (int)(float)(interval * 1000f);
    }

    protected bool Pausing()
    {
        if (m_NodeExecuteType != NodeExecuteType.kWait) return false;
        if (TreeClock.Milliseconds() < NextExeTime) return true;
        m_NodeExecuteType = NodeExecuteType.kExe;
        return false;
    }

    protected NodeResultType Finish()
    {
        NextExeTime = 0;
        m_NodeExecuteType = NodeExecuteType.kExe;
        return NodeResultType.kSuccess;
    }
}

[Serializable]
public class BTDecRepeatUntilFail : BTDecRepeater
{
    protected override NodeResultType Execute(BTNode child, object?[] objects)
    {
        if (Pausing()) return NodeResultType.kRunning;
        var result = child.Execute(objects);
        if (result == NodeResultType.kFail) return Finish();
        if (result == NodeResultType.kSuccess) Pause();
        return NodeResultType.kRunning;
    }
}

/// <summary>Runs its child until it succeeds. After any other answer, even kRunning, it pauses before it runs the child again.</summary>
[Serializable]
public class BTDecRepeatUntilSuccess : BTDecRepeater
{
    protected override NodeResultType Execute(BTNode child, object?[] objects)
    {
        if (Pausing()) return NodeResultType.kRunning;
        if (child.Execute(objects) == NodeResultType.kSuccess) return Finish();
        Pause();
        return NodeResultType.kRunning;
    }
}
