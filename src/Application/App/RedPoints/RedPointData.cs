public delegate void OnRedPointChange();

/// <summary>One badge: a count that is shown when it is at least 1. A leaf's count is set, any other is the sum below it.</summary>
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

    /// <summary>Sums up to the root; listeners hear of it from the root down.</summary>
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
