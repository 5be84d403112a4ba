namespace QoCore;

public delegate void NoticeHandler(object?[] obj);

/// <summary>
/// The event bus. An event's handlers run in the order in which they were added. Adding or removing one while the event fires has no effect until the
/// next time. Main thread only.
/// </summary>
public class EventNotice : HashObject
{
    /// <summary>The handlers by event name. A name stays here with null after its last handler was removed.</summary>
    readonly Dictionary<string, NoticeHandler?> m_NoticeHandlers = [];

    public void Add(string name, NoticeHandler notice)
    {
        m_NoticeHandlers.TryGetValue(name, out var chain);
        m_NoticeHandlers[name] = chain + notice;
    }

    public void Remove(string name, NoticeHandler notice)
    {
        if (m_NoticeHandlers.TryGetValue(name, out var chain)) m_NoticeHandlers[name] = chain - notice;
        else LogUtil.Error(this, "remove notice handler error! name:" + name);
    }

    /// <summary>An exception in a handler is logged. The handlers after it are skipped this time.</summary>
    public void Fire(string name, params object?[] obj)
    {
        if (!m_NoticeHandlers.TryGetValue(name, out var chain) || chain == null) return;
        try { chain(obj); }
        catch (Exception e) { LogUtil.Error(this, "notice error:", e.ToString(), "event name:", name); }
    }

    public void ClearAll() => m_NoticeHandlers.Clear();
}
