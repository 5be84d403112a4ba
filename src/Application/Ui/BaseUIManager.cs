namespace QoCore;

/// <summary>
/// The stack of open pages. One page opens or closes at a time: while the page lock is held, further requests wait in a queue. A page is named by its
/// template's asset path. <see cref="GameUIManager"/> decides where pages are placed.
/// </summary>
public abstract partial class BaseUIManager : HashObject
{
    /// <summary>Open pages below the top one, the oldest first.</summary>
    protected readonly List<string> m_UITrackList = [];
    protected string m_CurrectUITrack = "";

    public abstract Promise<BaseUI> OpenPage(string uiName, Transform? parent, object?[] param);
    public abstract Promise ClosePage(string uiName, object?[] param);
    public abstract Promise OpenWidget(string uiName, object?[] param);
    public abstract Promise CloseWidget(string uiName);

    public Promise<BaseUI?> PushPage(string uiName, params object?[] param) => PushPage(uiName, null, param);

    public Promise<BaseUI?> PushPage(string uiName, Transform? parent, object?[] param)
    {
        if (uiName == m_CurrectUITrack)
        {
            LogUtil.Instance?.Warn(this, "打开重复UI", uiName);   // "the page is open already"
            return PromiseUtil.Rejected<BaseUI?>("open ui repeat");
        }
        if (m_UILockCount != 0) return CreateUITask(UITaskTypeEnum.Push, uiName, param);

        OpenUILock();
        LogUtil.Instance?.Log(this, "Pushpage", uiName);
        if (m_CurrectUITrack != "") m_UITrackList.Add(m_CurrectUITrack);
        m_CurrectUITrack = uiName;
        App.EventManager.Fire("Gb:OpenPageStart", uiName);

        return new Promise<BaseUI?>((resolve, reject) => OpenPage(uiName, parent, param)
            .Then(page =>
            {
                App.EventManager.Fire("Gb:OpenPageEnd", uiName);
                resolve(page);
            })
            .Catch(ex =>
            {
                LogUtil.Instance?.Warn(this, "Pushpage", uiName, ex.ToString());
                m_CurrectUITrack = GetLastUITrack();
                reject(ex);
            })
            .Finally(() =>
            {
                LogUtil.Instance?.Log(this, "Pushpage over ", uiName);
                CloseUILock();
            }));
    }

    public Promise<BaseUI?> PopPage(string uiName, params object?[] param)
    {
        LogUtil.Instance?.Log(this, "PopPage", uiName);
        if (m_UILockCount != 0) return CreateUITask(UITaskTypeEnum.Pop, uiName, param);

        OpenUILock();
        if (m_CurrectUITrack == "")
        {
            LogUtil.Instance?.Warn(this, "当前没有UI可以关闭，UIName:", uiName);   // "no page is open"
            CloseUILock();
            return PromiseUtil.Rejected<BaseUI?>("no ui can be closed, uiName:" + uiName);
        }

        return new Promise<BaseUI?>((resolve, reject) => ClosePage(uiName, param)
            .Then(() =>
            {
                if (uiName == m_CurrectUITrack) m_CurrectUITrack = GetLastUITrack();
                else m_UITrackList.RemoveAll(name => name == uiName);
                resolve(null);
            })
            .Catch(ex =>
            {
                LogUtil.Instance?.Warn(this, "popPage error, uiName: ", uiName, " error:", ex.ToString());
                reject(ex);
            })
            .Finally(() =>
            {
                LogUtil.Instance?.Log(this, "PopPage over ", uiName);
                CloseUILock();
                App.EventManager.Fire("Gb:ClosePage", uiName);
            }));
    }

    /// <summary>Whether no other page lies over the root page.</summary>
    public bool IsRootInFront => m_CurrectUITrack == "";

    public bool isUIShow(string uiName) => uiName == m_CurrectUITrack || m_UITrackList.Contains(uiName);

    /// <summary>Removes the page below the top one from the stack and returns its name; an empty text when there is none.</summary>
    public string GetLastUITrack()
    {
        if (m_UITrackList.Count == 0) return "";
        string last = m_UITrackList[^1];
        m_UITrackList.RemoveAt(m_UITrackList.Count - 1);
        return last;
    }
}
