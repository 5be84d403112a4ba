/// <summary>
/// Shows tips in the lobby about finished tasks, one after the other, and leads to where a task can be done. A tip leaves when a guide, a speech
/// bubble or a page opens, and is shown again if the player can't have read it.
/// </summary>
public sealed class TaskTipPlayer : Component
{
    const string Tip = Assets.Root + "Task/TaskTip.prefab", Pages = Assets.Root + "Prefabs/Main/UI/", Shown = "Show";
    const float NotchHeight = 80, ReadAfter = 1.5f;

    QOAnimator? m_Tip;
    float? m_Top;

    static TaskModel Model => App.ModelManager.GetModel<TaskModel>();

    static bool IsTipLevel => App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel >= ConfigConst.GetCommonConfig().taskTipUnlockLevel;

    /// <summary>Whether the player looks at a guide or a speech bubble, so that tips have to wait.</summary>
    static bool IsGuided => App.GuideManager.IsGuiding || TextDialog.AnySpeaks;

    MainUIBackPopQueue Stage => GetComponent<MainUIBackPopQueue>()!;

    protected override void OnEnable()
    {
        if (!App.NodePool.HadRegister(Tip) && App.GameResManager.GetInstGameObject(Tip) is { } tip)
        {
            tip.SetActive(false);
            App.NodePool.Register(Tip, tip);
        }
        this.Hear("Task:NewCompleted", _ => Stage.Ask(ShowTip));
        this.Hear("Task:TaskLinkClicked", OnTaskLink);
    }

    /// <summary>
    /// Shows the next tip, if there is one. A tip that the player has read isn't shown again, even if its task comes back on another day.
    /// </summary>
    public Promise? ShowTip()
    {
        var queue = Model.NeedNoticeTasks;
        if (!IsTipLevel) queue.Clear();
        queue.RemoveAll(task => Model.Noticed(task.serverId));
        if (queue.Count == 0) return null;
        return IsGuided ? Stage.AskLater(ShowTip) : PlayOne(queue[0]);
    }

    Promise? PlayOne(TaskData task)
    {
        if (App.NodePool.Create(Tip) is not { } tip) return null;
        tip.GetComponent<TaskTipView>()!.SetData(task);
        tip.Transform.SetParent(App.GameUIManager.MessageLayer, keepWorld: false);
        var rect = (UiRect)tip.Transform;
        m_Top ??= rect.AnchoredPosition.Y;
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = m_Top.Value - (App.GameUIManager.LongScreen() ? NotchHeight : 0) };
        tip.SetActive(true);
        m_Tip = tip.GetComponent<QOAnimator>()!;
        float since = Time.Now;
        var told = new Promise();
        m_Tip.PlayAndOnComplete(Shown, () =>   // this is also called when something has cut the tip short
        {
            if (Time.Now - since >= ReadAfter) Model.AddToNoticedTask(task.serverId);
            m_Tip.PlayAndOnComplete("Leave", () =>
            {
                App.NodePool.Destroy(tip);
                m_Tip = null;
                told.Resolve();
                if (this.Alive()) Stage.Ask(ShowTip);
            });
        });
        return told;
    }

    protected override void Update()
    {
        if (m_Tip?.StateName == Shown && (IsGuided || !Stage.IsHomeStill)) m_Tip.Play("Leave");
    }

    void OnTaskLink(object?[] data)
    {
        if (data.ElementAtOrDefault(0) is not IReadOnlyList<string> { Count: > 0 } link) return;
        var tabs = GetComponent<MainUIBottomBtns>()!;
        switch (link[0])
        {
            case "BrawlBtn" or "FightBtn":
                if (IsTipLevel) App.EventManager.Fire("Gb:TaskGuide", link[0]);
                break;
            case "SetUpUI":
                App.GameUIManager.PushPage(MainSetUpUI.Path);
                GetComponent<MainUI>()!.ToggleOut(MainSetUpUI.Path);
                break;
            case "GearUI":
                if (link.ElementAtOrDefault(1) == "Drone") GearUI.CurrentGearPage = GearPage.Drone;
                else if (link.ElementAtOrDefault(1) == "Skill") GearUI.CurrentGearPage = GearPage.Skill;
                tabs.GearBtn.OnClick();
                break;
            case "SettingUI": App.RunletManager.Invoke("OpenSettingUI"); break;
            case "ReputationUI": GetComponent<MainUI>()!.ShowReputationRank(); break;
            case "EquipUI": tabs.EquipBtn.OnClick(); break;
            case "ShopUI": tabs.ShopBtn.OnClick(); break;
            case "DressUI": tabs.ClothBtn.OnClick(); break;
            case "InfosUI": App.GameUIManager.PushPage(Pages + "InfosUI.prefab"); break;
        }
    }
}

/// <summary>The tip about a finished task. A tap on it opens the task list.</summary>
public sealed class TaskTipView : Component
{
    public Image m_Icon = null!;
    public Label m_Label = null!, m_Amount = null!;

    TaskData? m_TaskData;

    protected override void Awake() =>
        GetComponent<Button>()!.Click.Add(() =>
        TaskUI.Open(m_TaskData?.config.taskType == TaskType.Daily ? TaskPage.Daily : TaskPage.Normal));

    public void SetData(TaskData task)
    {
        m_TaskData = task;
        TaskReward.Show(task.config, m_Icon, m_Amount);
        m_Label.SetKey(task.config.taskDesc);
    }
}
