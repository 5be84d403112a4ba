/// <summary>The list under the tabs. It remembers for each tab how far it was scrolled.</summary>
public sealed class TaskUIListView : Component
{
    public RecyclingScrollView scrollView = null!;

    /// <summary>In units, not as a share, because the lists grow and the tabs' views differ in height.</summary>
    readonly Dictionary<TaskPage, float> m_LastPageScrollOffset = [];
    List<TaskData> m_ListData = [];
    TaskPage m_LastPage;

    /// <summary>
    /// `m_LastListData` is the list before the last change, `m_NewAddId` the new task that has taken the place of a rewarded one, or -1. Both are
    /// only valid in the frame of that change.
    /// </summary>
    List<TaskData> m_LastListData = [];
    int m_NewAddId = -1;

    protected override void OnEnable()
    {
        scrollView.Count = () => m_ListData.Count;
        scrollView.Fill = (index, cell) => cell.GetComponent<TaskListItem>()!.SetData(m_ListData[index], Entrance(index));
        this.Hear("Task:TaskAwarded", OnTaskAwarded);
    }

    protected override void LateUpdate() => (m_LastListData, m_NewAddId) = ([], -1);

    /// <summary>
    /// Returns the animation of a row: a new task appears, and the tasks below a removed one rise to close the gap. Null for other rows.
    /// </summary>
    string? Entrance(int index)
    {
        int id = m_ListData[index].serverId;
        return id == m_NewAddId ? "Appear" : m_LastListData.FindIndex(task => task.serverId == id) > index ? "Rise" : null;
    }

    void OnTaskAwarded(object?[] data) => UpdatePage(m_LastPage);

    public void UpdatePage(TaskPage page)
    {
        m_LastPageScrollOffset[m_LastPage] = scrollView.Content.AnchoredPosition.Y;
        m_LastListData = page == m_LastPage ? m_ListData : [];
        var model = App.ModelManager.GetModel<TaskModel>();
        m_ListData = [.. page == TaskPage.Normal ? model.NormalTasks : model.DailyTasks];
        m_NewAddId = page == TaskPage.Normal ? FindNewAddOne() : -1;
        m_LastPage = page;
        scrollView.Reload(toStart: true);
        float hidden = scrollView.Content.Height - scrollView.Rect.Height;
        if (hidden > 0) scrollView.VerticalPosition = 1 - Math.Clamp(m_LastPageScrollOffset.GetValueOrDefault(page) / hidden, 0, 1);
    }

    int FindNewAddOne() =>
        m_LastListData.Count == 0 ? -1 : m_ListData.Find(task => !m_LastListData.Exists(last => last.serverId == task.serverId))?.serverId ?? -1;

    public void ItemPlayAnimation(string name)
    {
        foreach (var item in scrollView.Content.Object.GetComponentsInChildren<TaskListItem>()) item.Play(name);
    }
}
