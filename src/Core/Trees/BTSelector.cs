/// <summary>
/// Runs its children one after the other until one succeeds or is still running. The next ticks begin at that running child, until a tick ends with a
/// success.
/// </summary>
[Serializable]
public class BTSelector : BTNode
{
    int m_LastRunningNodeIns;

    public override BTNodeType NodeType => BTNodeType.kSelector;

    public override NodeResultType Execute(object?[] objects)
    {
        if (m_ChildNodeList.Count == 0) return NodeResultType.kSuccess;
        for (int i = m_LastRunningNodeIns; i < m_ChildNodeList.Count; i++)
        {
            var result = m_ChildNodeList[i].Execute(objects);
            if (result == NodeResultType.kFail) continue;
            m_LastRunningNodeIns = result == NodeResultType.kRunning ? i : 0;
            return result;
        }
        return NodeResultType.kFail;
    }
}
