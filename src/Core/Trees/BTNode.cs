public enum NodeResultType { kFail = 1, kSuccess = 2, kRunning = 3 }

public enum BTNodeType
{
    kNone = 0, kSelector = 1, kSequence = 2, kParallel = 3, kInverter = 4, kRepeater = 5, kRandom = 6, kCondition = 7, kAction = 8,
}

/// <summary>
/// A node of a behaviour tree. The root is executed once per tick. A node that needs more time answers kRunning and is executed again in the next
/// tick. All nodes get the same array of context objects.
/// </summary>
public abstract class BTNode : HashObject
{
    public string Name = "BTNode";

    /// <summary>The node's number in a fight. Nodes and elements take their numbers from one sequence.</summary>
    public int NodeInsId;

    protected List<BTNode> m_ChildNodeList = [];

    public virtual BTNodeType NodeType => BTNodeType.kNone;

    public List<BTNode> ChildNodes => m_ChildNodeList;

    /// <summary>Does nothing on a condition, because conditions have no children.</summary>
    public void AddNode(BTNode node)
    {
        if (NodeType != BTNodeType.kCondition) m_ChildNodeList.Add(node);
    }

    public void AddNodes(IEnumerable<BTNode> nodes)
    {
        if (NodeType != BTNodeType.kCondition) m_ChildNodeList.AddRange(nodes);
    }

    public void RemoveNode(BTNode node) => m_ChildNodeList.Remove(node);

    /// <summary>Removes all nodes below this one and passes each of them to the callback, children before their parents.</summary>
    public void ClearNode(Action<BTNode>? callback = null)
    {
        foreach (var child in m_ChildNodeList)
        {
            child.ClearNode(callback);
            callback?.Invoke(child);
        }
        m_ChildNodeList.Clear();
        NodeInsId = 0;
    }

    /// <summary>Called before the first tick, so that nodes can prepare themselves.</summary>
    public virtual void Activate(object?[] objects)
    {
        foreach (var child in m_ChildNodeList) child.Activate(objects);
    }

    public abstract NodeResultType Execute(object?[] objects);
}

public abstract class BTActionNode : BTNode
{
    public override BTNodeType NodeType => BTNodeType.kAction;
}

public abstract class BTConditionNode : BTNode
{
    /// <summary>If true, the node answers kRunning instead of kFail while the condition isn't met, so that the tree waits for it.</summary>
    public bool IsBlock = true;

    public override BTNodeType NodeType => BTNodeType.kCondition;
}
