/// <summary>A node with one child. It changes the child's answer or repeats the child.</summary>
public abstract class BTDecorator : BTNode
{
    public sealed override NodeResultType Execute(object?[] objects)
    {
        if (m_ChildNodeList.Count > 1) LogUtil.Error(this, "decorator node count more than one！");
        return m_ChildNodeList.Count == 0 ? NodeResultType.kSuccess : Execute(m_ChildNodeList[0], objects);
    }

    protected abstract NodeResultType Execute(BTNode child, object?[] objects);
}

[Serializable]
public class BTDecInvert : BTDecorator
{
    public override BTNodeType NodeType => BTNodeType.kInverter;

    protected override NodeResultType Execute(BTNode child, object?[] objects) => child.Execute(objects) switch
    {
        NodeResultType.kSuccess => NodeResultType.kFail,
        NodeResultType.kFail => NodeResultType.kSuccess,
        var running => running,
    };
}
