/// <summary>Runs a random child to its end, then chooses again. The choice uses the fight's random numbers.</summary>
public class BTBattleRandomNode : BTNode
{
    BTNode? m_ExeNode;

    public override BTNodeType NodeType => BTNodeType.kRandom;

    public override NodeResultType Execute(object?[] objects)
    {
        if (m_ChildNodeList.Count == 0)
        {
            LogUtil.Error(this, "子节点错误，未找到子节点");   // "no child was found"
            return NodeResultType.kFail;
        }
        m_ExeNode ??= m_ChildNodeList[objects.World().Random.NextInt(0, m_ChildNodeList.Count)];
        var result = m_ExeNode.Execute(objects);
        if (result != NodeResultType.kRunning) m_ExeNode = null;
        return result;
    }
}
