using Kx.StageEditor;

/// <summary>Runs its child once, several times or for ever, with a pause between the runs. Runs that fail count, too.</summary>
[Serializable]
public class BTDecRepeat : BTDecRepeater
{
    const int Forever = -1, NotStarted = -2;

    public RepeatType repeatType = RepeatType.Forever;
    public int times = 1;

    int m_ExeTimes = NotStarted;

    public BTDecRepeat() => interval = 0;

    public override BTNodeType NodeType => BTNodeType.kRepeater;

    public void Init()
    {
        m_ExeTimes = repeatType switch
        {
            RepeatType.Once => 1,
            RepeatType.Forever => Forever,
            RepeatType.Custom => times,
            _ => m_ExeTimes,
        };
        m_NodeExecuteType = NodeExecuteType.kExe;
    }

    protected override NodeResultType Execute(BTNode child, object?[] objects)
    {
        if (m_ExeTimes == NotStarted) Init();
        if (m_ExeTimes == 0) return NodeResultType.kSuccess;
        if (Pausing()) return NodeResultType.kRunning;
        if (child.Execute(objects) != NodeResultType.kRunning)
        {
            if (m_ExeTimes >= 1) m_ExeTimes--;
            Pause();
        }
        if (m_ExeTimes != 0) return NodeResultType.kRunning;
        m_ExeTimes = NotStarted;
        return NodeResultType.kSuccess;
    }
}
