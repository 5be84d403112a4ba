using QoCore.Dc;

public enum TaskPage { Daily = 0, Normal = 1 }

/// <summary>The page with the player's tasks: one tab for those of today, one for those that last.</summary>
public sealed class TaskUI : BaseUI
{
    const string Path = Assets.Root + "Task/TaskUI.prefab";
    const int StepsPerCount = 30;

    public List<TaskTabItem> m_TabItems = [];
    public Label m_RefreshTime = null!;

    /// <summary>Shows how long it takes until there are new daily tasks. Only the tab of the daily tasks has it.</summary>
    public SceneObject m_Today = null!;

    /// <summary>Where the list ends: above the countdown of the daily tasks, or at the panel's edge.</summary>
    const float AboveClock = 78, AboveEdge = 26;

    TaskUIListView m_ListView = null!;
    TaskPage m_CurrentPage;

    /// <summary>True from the request for new daily tasks until they have come.</summary>
    bool m_TimeReset;
    int m_FrameCount = StepsPerCount;

    static TaskModel Model => App.ModelManager.GetModel<TaskModel>();

    public static void Open(params object[] page) => App.GameUIManager.PushPage(Path, page);

    public static void Close() => App.GameUIManager.PopPage(Path);

    protected override void BeforeActive(object?[] param)
    {
        var model = Model;
        model.NeedNoticeTasks.Clear();
        m_TimeReset = false;
        this.Hear(m_QoAnimator!, OnAnimationEvent);
        this.Hear("Task:TaskRefused", _ => FetchNewTasks());   // the day may have ended a little earlier than by the game's clock
        base.BeforeActive(param);
        m_ListView = GetComponent<TaskUIListView>()!;
        model.GenerateTaskDatas();
        if (param.ElementAtOrDefault(0) is TaskPage page) m_CurrentPage = page;
        else if (model.FinishDailyCount > 0) m_CurrentPage = TaskPage.Daily;
        else if (model.FinishNormalCount > 0) m_CurrentPage = TaskPage.Normal;
    }

    protected override Promise WillOpen(object?[] param)
    {
        InitTabs();
        m_ListView.ItemPlayAnimation("Hide");
        App.DCModel.CreateAndSend<TaskUIShowDCData>();
        return AwaitPlayAnimation("Open");
    }

    void InitTabs()
    {
        foreach (var tab in m_TabItems) tab.RegisterClickCall(OnTabClick);
        ShowTab();
    }

    void OnAnimationEvent(string name)
    {
        if (name != "Opened") return;
        ChangePage(m_CurrentPage);
        m_ListView.ItemPlayAnimation("Enter");
    }

    protected override Promise WillClose(object?[] param)
    {
        App.GameUIManager.ExceptFromTouchMask(null);
        return AwaitPlayAnimation("Close");
    }

    protected override void OnClick(Button button)
    {
        base.OnClick(button);
        if (button.Object.Name == "BtnQuit") Close();
    }

    void OnTabClick(TaskPage page)
    {
        ChangePage(page);
        m_ListView.ItemPlayAnimation("Switch");
    }

    void ChangePage(TaskPage page)
    {
        m_CurrentPage = page;
        ShowTab();
        m_ListView.UpdatePage(page);
        if (page == TaskPage.Daily) App.DCModel.CreateAndSend<TaskUIDailyDCData>();
        else App.DCModel.CreateAndSend<TaskUINormalDCData>();
    }

    void ShowTab()
    {
        foreach (var tab in m_TabItems) tab.SetSelected(tab.pageType == m_CurrentPage);
        bool today = m_CurrentPage == TaskPage.Daily;
        m_Today.SetActive(today);
        var list = m_ListView.scrollView.Rect;
        list.OffsetMin = list.OffsetMin with { Y = today ? AboveClock : AboveEdge };
    }

    protected override void FixedUpdate()
    {
        if (++m_FrameCount < StepsPerCount || m_TimeReset) return;
        m_FrameCount = 0;
        long remaining = App.GameDataManager.GetInfo<TaskInfo>().ServerInfo.dailyUpdateTime - App.TimeManager.HttpSerMilliTimeStampWithZone;
        if (remaining <= 0) FetchNewTasks();
        else m_RefreshTime.SetKey("task_refresh_time", TextUtil.Clock(remaining));
    }

    /// <summary>Asks for the new daily tasks. If that fails, the countdown stands still until the page is opened again.</summary>
    void FetchNewTasks()
    {
        m_TimeReset = true;
        var model = Model;
        model.RequestInfo().Then(_ =>
        {
            model.GenerateTaskDatas();
            if (!IsActiveAndEnabled) return;
            ChangePage(m_CurrentPage);
            m_TimeReset = false;
        }, _ => { });
    }
}

public sealed class TaskTabItem : Component
{
    public TaskPage pageType;
    public SceneObject m_LabelLight = null!, m_LabelDark = null!;
    public Image m_Bg = null!;

    Action<TaskPage>? m_ClickCall;

    protected override void Awake() => GetComponent<Button>()!.Click.Add(() => m_ClickCall?.Invoke(pageType));

    public void RegisterClickCall(Action<TaskPage> call) => m_ClickCall = call;

    public void SetSelected(bool selected)
    {
        m_LabelLight.SetActive(selected);
        m_LabelDark.SetActive(!selected);
        m_Bg.Color = Color.White with { A = selected ? 1 : 0 };
    }
}
