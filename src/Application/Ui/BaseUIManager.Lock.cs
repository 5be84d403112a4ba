namespace QoCore;

/// <summary>The page lock lets one page open or close at a time. Other requests wait here.</summary>
public abstract partial class BaseUIManager
{
    protected readonly Queue<UITask> m_UITaskQueue = new();
    protected int m_UILockCount;

    /// <summary>Whether a page is opening or closing.</summary>
    public bool IsChanging => m_UILockCount > 0;

    public void OpenUILock()
    {
        if (m_UILockCount++ == 0) App.EventManager.Fire("Gb:UIClickDisable");
    }

    public void CloseUILock()
    {
        if (m_UILockCount > 0 && --m_UILockCount == 0) App.EventManager.Fire("Gb:UIClickEnable");
        CheckUITask();
    }

    /// <summary>Keeps a request until the page lock is free. The parent isn't kept: a page that had to wait opens on the default layer.</summary>
    public Promise<BaseUI?> CreateUITask(UITaskTypeEnum taskType, string uiName, object?[] param) =>
        new((resolve, reject) => m_UITaskQueue.Enqueue(new()
        {
            TaskType = taskType, UIName = uiName, Param = param, ResolvedCb = resolve, RejectedCb = reject,
        }));

    public void CheckUITask()
    {
        if (!m_UITaskQueue.TryDequeue(out var task)) return;
        var request = task.TaskType == UITaskTypeEnum.Push ? PushPage(task.UIName, null, task.Param) : PopPage(task.UIName, task.Param);
        request.Then(task.ResolvedCb).Catch(task.RejectedCb);
        if (m_UILockCount == 0) CheckUITask(); // a refused request doesn't hold the lock, so no release of the lock starts the next one
    }

    void DropUITasks()
    {
        var dropped = m_UITaskQueue.ToArray();
        m_UITaskQueue.Clear();
        foreach (var task in dropped) task.RejectedCb(Dropped(task.UIName));
    }

    /// <summary>The error for page requests that are dropped because the pages were cleared or the game is closing.</summary>
    static OperationCanceledException Dropped(string uiName) => new("the pages were cleared, uiName:" + uiName);
}
