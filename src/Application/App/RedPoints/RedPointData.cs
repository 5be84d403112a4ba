public delegate void OnRedPointChange();

/// <summary>
/// One badge of the tree. It shows while its count is at least 1. The count of a leaf is set, that of any other badge is the sum of its children.
/// </summary>
public class RedPointData : HashObject
{
    readonly List<RedPointData> m_Children = [];

    public string nodeName = "";

    /// <summary>Tells several badges of one name apart.</summary>
    public string ServerId = "";
    public RedPointData? parent;
    public int pointNum;
    public OnRedPointChange? redPointChangeFunc;

    public string Key => nodeName + ServerId;

    public IReadOnlyList<RedPointData> Children => m_Children;

    public void AddChild(RedPointData node)
    {
        if (!m_Children.Contains(node)) m_Children.Add(node);
        node.parent = this;
    }

    public void RemoveChild(RedPointData node) => m_Children.Remove(node);

    /// <summary>Updates the counts of the badges up to the root, then calls their listeners from the root down.</summary>
    public void RefreshRedPoint(bool leaf)
    {
        if (!leaf) pointNum = m_Children.Sum(static c => c.pointNum);
        parent?.RefreshRedPoint(false);
        redPointChangeFunc?.Invoke();
    }

    public override void Recycle()
    {
        base.Recycle();
        m_Children.Clear();
        (nodeName, ServerId, parent, pointNum, redPointChangeFunc) = ("", "", null, 0, null);
    }
}
