/// <summary>The list under the tabs; each tab keeps its place.</summary>
public sealed class TaskUIListView : Component
{
    public RecyclingScrollView scrollView = null!;

    /// <summary>In units, since lists grow and the tabs' views differ in height.</summary>
    readonly Dictionary<TaskPage, float> m_LastPageScrollOffset = [];
    List<TaskData> m_ListData = [];
    TaskPage m_LastPage;

    /// <summary>The task that has just taken the place of a paid one; -1 for none. It holds for the frame in which the list was made.</summary>
    int m_NewAddId = -1;

    protected override void OnEnable()
    {
        scrollView.Count = () => m_ListData.Count;
        scrollView.Fill = (index, cell) =>
            cell.GetComponent<TaskListItem>()!.SetData(m_ListData[index], isNew: m_ListData[index].serverId == m_NewAddId);
        this.Hear("Task:TaskAwarded", OnTaskAwarded);
    }

    protected override void LateUpdate() => m_NewAddId = -1;

    void OnTaskAwarded(object?[] data) => UpdatePage(m_LastPage);

    public void UpdatePage(TaskPage page)
    {
        m_LastPageScrollOffset[m_LastPage] = scrollView.Content.AnchoredPosition.Y;
        var lastListData = page == TaskPage.Normal && m_LastPage == TaskPage.Normal ? m_ListData : [];
        var model = App.ModelManager.GetModel<TaskModel>();
        m_ListData = [.. page == TaskPage.Normal ? model.NormalTasks : model.DailyTasks];
        m_NewAddId = FindNewAddOne(lastListData);
        m_LastPage = page;
        scrollView.Reload(toStart: true);
        float hidden = scrollView.Content.Height - scrollView.Rect.Height;
        if (hidden > 0) scrollView.VerticalPosition = 1 - Math.Clamp(m_LastPageScrollOffset.GetValueOrDefault(page) / hidden, 0, 1);
    }

    int FindNewAddOne(List<TaskData> lastListData) =>
        lastListData.Count == 0 ? -1 : m_ListData.Find(task => !lastListData.Exists(last => last.serverId == task.serverId))?.serverId ?? -1;

    public void ItemPlayAnimation(string name)
    {
        foreach (var item in scrollView.Content.Object.GetComponentsInChildren<TaskListItem>()) item.Play(name);
    }
}
