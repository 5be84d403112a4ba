public enum NodeResultType { kFail = 1, kSuccess = 2, kRunning = 3 }

public enum BTNodeType
{
    kNone = 0, kSelector = 1, kSequence = 2, kParallel = 3, kInverter = 4, kRepeater = 5, kRandom = 6, kCondition = 7, kAction = 8,
}

/// <summary>
/// A node of a behaviour tree. The runner asks the root once per tick; a node that waits answers running and is asked again. The runner's
/// context array goes unchanged to every node.
/// </summary>
public abstract class BTNode : HashObject
{
    public string Name = "BTNode";

    /// <summary>The battle keeps here the element that a node stands for.</summary>
    public int NodeInsId;

    protected List<BTNode> m_ChildNodeList = [];

    public virtual BTNodeType NodeType => BTNodeType.kNone;

    public List<BTNode> ChildNodes => m_ChildNodeList;

    /// <summary>Condition nodes take no children.</summary>
    public void AddNode(BTNode node)
    {
        if (NodeType != BTNodeType.kCondition) m_ChildNodeList.Add(node);
    }

    public void AddNodes(IEnumerable<BTNode> nodes)
    {
        if (NodeType != BTNodeType.kCondition) m_ChildNodeList.AddRange(nodes);
    }

    public void RemoveNode(BTNode node) => m_ChildNodeList.Remove(node);

    /// <summary>Takes the tree apart from its leaves up and hands every node below this one to the callback.</summary>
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

    /// <summary>Lets leaves take their context before the first tick.</summary>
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
    /// <summary>Answers running instead of fail while the condition doesn't hold: the tree waits on it.</summary>
    public bool IsBlock = true;

    public override BTNodeType NodeType => BTNodeType.kCondition;
}
