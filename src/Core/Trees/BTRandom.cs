/// <summary>Picks one of its children at random and runs it to its end, then picks again.</summary>
[Serializable]
public class BTRandom : BTNode
{
    BTNode? m_ExeNode;

    public override NodeResultType Execute(object?[] objects)
    {
        if (m_ChildNodeList.Count == 0)
        {
            LogUtil.Error(this, "子节点错误，未找到子节点");   // "no child was found"
            return NodeResultType.kFail;
        }
        if (m_ExeNode == null) InitExeNode();
        var result = m_ExeNode!.Execute(objects);
        if (result != NodeResultType.kRunning) m_ExeNode = null;
        return result;
    }

    void InitExeNode() => m_ExeNode = m_ChildNodeList[UnseededRandom.Range(0, m_ChildNodeList.Count)];
}
