namespace QoCore;

public delegate void NoticeHandler(object?[] obj);

/// <summary>
/// The event bus. A name has a chain of handlers, run in the order in which they were added, on the chain as it was when the firing began.
/// Main thread only.
/// </summary>
public class EventNotice : HashObject
{
    /// <summary>A name stays known, with an empty chain, until <see cref="ClearAll"/>.</summary>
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

    /// <summary>An exception in a handler is logged and ends this firing; the next one runs the whole chain again.</summary>
    public void Fire(string name, params object?[] obj)
    {
        if (!m_NoticeHandlers.TryGetValue(name, out var chain) || chain == null) return;
        try { chain(obj); }
        catch (Exception e) { LogUtil.Error(this, "notice error:", e.ToString(), "event name:", name); }
    }

    public void ClearAll() => m_NoticeHandlers.Clear();
}
