using System.Collections;

/// <summary>
/// Keeps the count of one leaf in the tree of badges. Other code never changes the tree: it fires "RedPoint:" events that name the badge. The tree is
/// refreshed once, in the next frame, however many events come.
/// </summary>
public abstract class RedPointModel : HashObject
{
    readonly Hearing m_Hearing = new();
    RedPointConst m_RedPointConst;
    RedPointData? m_RedPointData;
    Routine? m_Refresh;

    /// <summary>How many new things the player hasn't seen yet. They are part of the count until the player has seen their page.</summary>
    protected int m_OnceOpCount;

    /// <summary>The leaf's count. Writing it refreshes the tree in the next frame.</summary>
    protected int Count
    {
        get => GetRedPointData().pointNum;
        set
        {
            GetRedPointData().pointNum = value;
            DelayUpdate();
        }
    }

    protected void DelayUpdate()
    {
        if (m_Refresh is { IsDone: false } || !App.Instance.Alive()) return;   // the game may be closing
        m_Refresh = App.Instance.StartRoutine(FrameUpdate());
    }

    public void InitData(RedPointConst type)
    {
        m_RedPointConst = type;
        m_Hearing.Hear("RedPoint:RedPointReset", RedPointResetNotices);
        m_Hearing.Hear("RedPoint:RedPointChange", RedPointChangeNotices);
        m_Hearing.Hear("RedPoint:RedPointOnceOpen", RedPointOnceOpenNotices);
        m_Hearing.Hear("RedPoint:RedPointOnceClose", RedPointOnceCloseNotices);
    }

    protected virtual void RedPointReset(object?[] args) => Count = 0;

    protected virtual void RedPointChange(object?[] args) => Count++;

    protected virtual void RedPointOnceOpen(object?[] args) { }

    protected virtual void RedPointOnceClose(object?[] args) { }

    void RedPointResetNotices(object?[] args) => Notice(args, RedPointReset, "red point reset event error!", "red point reset event error:");
    void RedPointChangeNotices(object?[] args) => Notice(args, RedPointChange, "red point change event error!", "red point change event error:");
    void RedPointOnceOpenNotices(object?[] args) => Notice(args, RedPointOnceOpen, "red point change event error!", "red point change event error:");
    void RedPointOnceCloseNotices(object?[] args) =>
        Notice(args, RedPointOnceClose, "red point change event error!", "red point change event error:");

    void Notice(object?[] args, Action<object?[]> handler, string empty, string failed)
    {
        if (args.Length == 0) LogUtil.Error(empty);
        else if (args[0] is RedPointConst type && type == m_RedPointConst)
        {
            try { handler(args); }
            catch (Exception e) { LogUtil.Error(failed, e.Message); }
        }
    }

    RedPointData GetRedPointData()
    {
        if (m_RedPointData != null) return m_RedPointData;
        m_RedPointData = App.ObjectPool.Create<RedPointData>();
        m_RedPointData.nodeName = PropertyUtil.GetEnumStringValue(m_RedPointConst)!;
        App.RedPointManager.RegisterPointData(m_RedPointData);
        return m_RedPointData;
    }

    IEnumerator FrameUpdate()
    {
        yield return null;
        DelayFrameUpdate();
    }

    protected virtual void DelayFrameUpdate() => GetRedPointData().RefreshRedPoint(true);

    public override void Recycle()
    {
        base.Recycle();
        m_Hearing.End();
        m_Refresh?.Stop();
        m_Refresh = null;
        m_RedPointData = null;   // RedPointManager gives it back to the object pool
        m_OnceOpCount = 0;
    }
}
