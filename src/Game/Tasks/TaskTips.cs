using System.Collections;

/// <summary>
/// Says in the lobby when a task is done, one after another, and leads to where a task can be done. A tip has the home page to itself: it waits
/// for that, leaves as soon as something else comes, and comes again if nobody can have read it.
/// </summary>
public sealed class TaskTipPlayer : Component
{
    const string Tip = Assets.Root + "Task/TaskTip.prefab", Pages = Assets.Root + "Prefabs/Main/UI/";
    const float NotchHeight = 80, ReadAfter = 1.5f;

    /// <summary>A new level is celebrated first.</summary>
    public MainExpBar m_ExpBar = null!;

    QOAnimator? m_Tip;
    bool m_Leaves;
    float m_ShownAt;
    float? m_Top;
    Routine? m_Waiting;

    public bool Playing => m_Tip != null;

    static TaskModel Model => App.ModelManager.GetModel<TaskModel>();

    static bool IsTipLevel => App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel >= ConfigConst.GetCommonConfig().taskTipUnlockLevel;

    /// <summary>A box that opens, say, has the player's eyes, and so have gains that fly, and whoever speaks.</summary>
    static bool IsLobbyCovered => App.GameUIManager is not { IsRootInFront: true, HasGainsToShow: false } || App.GuideManager.GuideUI != null || TextDialog.AnySpeaks;

    /// <summary>It would lie on what is read there.</summary>
    bool IsElsewhere => GetComponent<MainUI>() is { HomeIsAway: true };

    protected override void OnEnable()
    {
        if (!App.NodePool.HadRegister(Tip) && App.GameResManager.GetInstGameObject(Tip) is { } tip)
        {
            tip.SetActive(false);
            App.NodePool.Register(Tip, tip);
        }
        this.Hear("Task:NewCompleted", OnNewTaskComplete);
        this.Hear("Task:TaskLinkClicked", OnTaskLink);
        this.Hear("MainUI:SideViewPushed", _ => ShowTip());
    }

    void OnNewTaskComplete(object?[] data)
    {
        if (App.GameUIManager.MessageLayer != null) ShowTip();
    }

    /// <summary>No task is told twice, not even one of yesterday that has come again.</summary>
    public void ShowTip()
    {
        var queue = Model.NeedNoticeTasks;
        if (!IsTipLevel) queue.Clear();
        queue.RemoveAll(task => Model.Noticed(task.serverId));
        if (Playing || queue.Count == 0 || IsElsewhere) return;
        if (IsLobbyCovered)
        {
            WaitForLobby();
            return;
        }
        if (m_ExpBar.Celebrates)
        {
            m_ExpBar.AfterLevel(ShowTip);
            return;
        }
        var task = queue[0];
        queue.RemoveAt(0);
        PlayOne(task);
    }

    void WaitForLobby()
    {
        StopRoutine(m_Waiting);
        m_Waiting = StartRoutine(Wait());

        IEnumerator Wait()
        {
            do yield return null;
            while (IsLobbyCovered);
            ShowTip();
        }
    }

    void PlayOne(TaskData task)
    {
        if (App.NodePool.Create(Tip) is not { } tip) return;
        tip.GetComponent<TaskTipView>()!.SetData(task);
        tip.Transform.SetParent(App.GameUIManager.MessageLayer, keepWorld: false);
        var rect = (UiRect)tip.Transform;
        m_Top ??= rect.AnchoredPosition.Y;
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = m_Top.Value - (App.GameUIManager.LongScreen() ? NotchHeight : 0) };
        tip.SetActive(true);
        (m_Tip, m_Leaves, m_ShownAt) = (tip.GetComponent<QOAnimator>()!, false, Time.Now);
        m_Tip.PlayAndOnComplete("Show", () => Leave(tip, task));
    }

    protected override void Update()
    {
        if (m_Tip != null && !m_Leaves && (IsElsewhere || IsLobbyCovered)) m_Tip.Play("Leave");
    }

    /// <summary>Whatever has ended the showing.</summary>
    void Leave(SceneObject tip, TaskData task)
    {
        m_Leaves = true;
        if (Time.Now - m_ShownAt >= ReadAfter) Model.AddToNoticedTask(task.serverId);
        else Model.NeedNoticeTasks.Insert(0, task);
        m_Tip!.PlayAndOnComplete("Leave", () =>
        {
            App.NodePool.Destroy(tip);
            m_Tip = null;
            if (this.Alive() && IsActiveAndEnabled) WaitForLobby();
        });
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

/// <summary>A finished task, told in one line; it leads to the list.</summary>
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
