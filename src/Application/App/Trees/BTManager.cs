/// <summary>Runs behaviour trees, one tick a frame, until they end. Their result isn't reported; a tree's own leaves can do that.</summary>
public class BTManager : HashObject, IUpdateObject
{
    LinkedList<BTNode> m_BtNodes = new();

    public BTManager() => App.GetManager<ObjectManager>().RegisterUpdate(this);

    public LinkedListNode<BTNode> Add(BTNode root, string name)
    {
        LogUtil.Instance?.Log(this, "Add " + name);
        root.Name = name;
        return m_BtNodes.AddLast(root);
    }

    public void Remove(LinkedListNode<BTNode> entry)
    {
        LogUtil.Instance?.Log(this, "Remove " + entry.Value.Name);
        entry.List?.Remove(entry);
    }

    /// <summary>A tree that is added during the pass is still ticked in the same frame.</summary>
    public void Update()
    {
        for (var entry = m_BtNodes.First; entry != null;)
        {
            var result = Tick(entry.Value);
            var next = entry.Next;
            if (result != NodeResultType.kRunning) Remove(entry);
            entry = next;
        }
    }

    public void Reset() => m_BtNodes = new();

    /// <summary>A tree that throws an exception is dropped, because it might throw in every frame and stop all others.</summary>
    NodeResultType Tick(BTNode root)
    {
        try { return root.Execute([]); }
        catch (Exception e)
        {
            LogUtil.Error(this, "tree failed:", root.Name, e.ToString());
            return NodeResultType.kFail;
        }
    }
}
