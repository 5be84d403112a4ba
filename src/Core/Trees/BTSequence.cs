/// <summary>
/// Runs its children one after the other until one fails or is still running. The next tick begins at that child, even if it has failed.
/// </summary>
[Serializable]
public class BTSequence : BTNode
{
    int m_LastRunningNodeIns;

    public override BTNodeType NodeType => BTNodeType.kSequence;

    public override NodeResultType Execute(object?[] objects)
    {
        if (m_ChildNodeList.Count == 0) return NodeResultType.kSuccess;
        if (m_LastRunningNodeIns >= m_ChildNodeList.Count) return NodeResultType.kFail;
        while (m_LastRunningNodeIns < m_ChildNodeList.Count)
        {
            var result = m_ChildNodeList[m_LastRunningNodeIns].Execute(objects);
            if (result != NodeResultType.kSuccess) return result;
            m_LastRunningNodeIns++;
        }
        m_LastRunningNodeIns = 0;
        return NodeResultType.kSuccess;
    }
}
