/// <summary>In each tick runs all children that haven't succeeded yet, until all have succeeded or one fails.</summary>
[Serializable]
public class BTParallel : BTNode
{
    /// <summary>The children that have finished. They aren't run again until this node itself has finished.</summary>
    HashSet<BTNode>? m_IgnoreNodes;

    public BTParallel() { }

    public BTParallel(IEnumerable<BTNode> nodes) => AddNodes(nodes);

    public override BTNodeType NodeType => BTNodeType.kParallel;

    /// <summary>As soon as a child gives this answer, this node gives it, too, and doesn't wait for the other children.</summary>
    protected virtual NodeResultType Decisive => NodeResultType.kFail;

    public override NodeResultType Execute(object?[] objects)
    {
        if (m_ChildNodeList.Count == 0) return NodeResultType.kSuccess;
        m_IgnoreNodes ??= new(ReferenceEqualityComparer.Instance);
        bool running = false;
        foreach (var child in m_ChildNodeList)
        {
            if (m_IgnoreNodes.Contains(child)) continue;
            var result = child.Execute(objects);
            if (result == Decisive)
            {
                m_IgnoreNodes.Clear();
                return result;
            }
            if (result == NodeResultType.kRunning) running = true;
            else m_IgnoreNodes.Add(child);
        }
        if (running) return NodeResultType.kRunning;
        m_IgnoreNodes.Clear();
        return Decisive == NodeResultType.kFail ? NodeResultType.kSuccess : NodeResultType.kFail;
    }
}

/// <summary>In each tick runs all children that haven't failed yet, until one succeeds or all have failed.</summary>
[Serializable]
public class BTParallelOr : BTParallel
{
    protected override NodeResultType Decisive => NodeResultType.kSuccess;
}
