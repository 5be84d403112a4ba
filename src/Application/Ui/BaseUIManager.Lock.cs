namespace QoCore;

/// <summary>The page lock and the requests that wait for it.</summary>
public abstract partial class BaseUIManager
{
    protected readonly Queue<UITask> m_UITaskQueue = new();
    protected int m_UILockCount;

    public void OpenUILock()
    {
        if (m_UILockCount++ == 0) App.EventManager.Fire("Gb:UIClickDisable");
    }

    public void CloseUILock()
    {
        if (m_UILockCount > 0 && --m_UILockCount == 0) App.EventManager.Fire("Gb:UIClickEnable");
        CheckUITask();
    }

    /// <summary>The parent of a waiting push isn't kept: it opens on the default layer.</summary>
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
        if (m_UILockCount == 0) CheckUITask(); // it was refused, so no release follows that would call the next one
    }

    void DropUITasks()
    {
        var dropped = m_UITaskQueue.ToArray();
        m_UITaskQueue.Clear();
        foreach (var task in dropped) task.RejectedCb(Dropped(task.UIName));
    }

    /// <summary>Whoever asked for the page has left.</summary>
    static OperationCanceledException Dropped(string uiName) => new("the pages were cleared, uiName:" + uiName);
}
