using QoCore.Dc;

/// <summary>A row of the task list, with a button that leads to where the task can be done, or gives the reward.</summary>
public sealed class TaskListItem : Component
{
    const float S_BarRightGap = 7, S_BarMinWidth = 14, GradientWidth = 88;

    public Image m_RwdIcon = null!, m_BarHead = null!, m_BarGradient = null!, m_Counts = null!;
    public SceneObject m_GoBar = null!, m_LinkBtn = null!, m_ReceiveBar = null!, m_Mask = null!, m_FinishBar = null!;
    public Label m_Instruct = null!, m_ProgressLabel = null!, m_AmountLabel = null!;
    public UiRect m_Bar = null!;
    public QOAnimator m_Animator = null!;

    TaskData? m_Data;
    bool m_CanRwd;

    protected override void Awake()
    {
        foreach (var button in GetComponentsInChildren<Button>(includeInactive: true)) button.Click.Add(() => OnClick(button));
    }

    protected override void OnEnable()
    {
        if (m_Data != null) m_Animator.Play(Rest);
    }

    string Rest => m_CanRwd ? "Finish" : "Idle";

    public void Play(string name)
    {
        if (!Object.ActiveInHierarchy) return;
        m_Animator.Play(name);
        if (name is "Enter" or "Switch" or "Appear" or "Rise") m_Animator.Animator.SetTrigger(Rest);
    }

    /// <param name="entrance">The animation with which the row comes to its place, or null if it was there before.</param>
    public void SetData(TaskData data, string? entrance)
    {
        m_Data = data;
        m_Instruct.SetKey(data.config.taskDesc);
        int target = data.config.finishNum, shown = Math.Min(data.progress, target);
        m_ProgressLabel.Text = $"{shown}/{target}";
        ShowBar((float)shown / target);
        m_Counts.SetPicture(TaskSign.Of(data.config.gameActionId));
        m_CanRwd = data.CanRwd();
        m_FinishBar.SetActive(data.rewarded);
        m_Mask.SetActive(data.rewarded);
        m_GoBar.SetActive(!data.rewarded && !m_CanRwd);
        m_ReceiveBar.SetActive(m_CanRwd);
        m_LinkBtn.SetActive(data.config.link[0] != "Null");
        TaskReward.Show(data.config, m_RwdIcon, m_AmountLabel);
        Play(Rest);   // also before an entrance, which wouldn't take away the light of the task that was in this row
        if (entrance != null) Play(entrance);
    }

    void ShowBar(float part)
    {
        float width = MathF.Max(S_BarMinWidth, part * (((UiRect)m_Bar.Parent!).Width - S_BarRightGap));
        m_Bar.SetWidth(width);
        m_Bar.Object.SetActive(part > 0);
        m_BarGradient.Object.SetActive(width > GradientWidth);
        m_BarHead.Color = part < 1 ? Color.White : m_BarGradient.Color;
    }

    void OnClick(Button button)
    {
        App.AudioPlayer.PlaySound("game_click.ogg");
        var task = m_Data!;
        if (button.Object.Name == "Award") App.ModelManager.GetModel<TaskModel>().RequstAward(task.serverId).Then(_ =>
        {
            Tell<TaskRewardDCData>(task);
            if (this.Alive()) RowOf(task.serverId)?.PlayAward();
        }, _ => App.EventManager.Fire("Task:TaskRefused"));
        else if (button.Object.Name == "Goto" && task.config.link[0] != "Null" && !Input.IsStray)   // he clicked on after the last reward
        {
            Tell<TaskJumpLinkDCData>(task);
            TaskUI.Close();
            App.EventManager.Fire("Task:TaskLinkClicked", task.config.link);
        }
    }

    /// <summary>The row that shows the task now. The list may have been made anew since the player pressed the button.</summary>
    TaskListItem? RowOf(int task) =>
        Object.GetComponentInParent<RecyclingScrollView>()!.GetComponentsInChildren<TaskListItem>().Find(row => row.m_Data?.serverId == task);

    static void Tell<T>(TaskData task) where T : TaskDCData, new()
    {
        var dc = App.DCModel.CreateDcData<T>();
        (dc.id, dc.config) = (task.serverId, task.config);
        App.DCModel.Send<T>();
    }

    /// <summary>Shows that the reward was taken. When the row has disappeared, the list is made anew.</summary>
    void PlayAward()
    {
        App.AudioPlayer.PlaySound("game_claim.ogg");
        m_Data!.rewarded = true;
        m_CanRwd = false;
        m_Animator.PlayAndOnComplete("DisAppear", () => App.EventManager.Fire("Task:TaskAwarded"));
        m_GoBar.SetActive(false);
        m_ReceiveBar.SetActive(false);
        m_FinishBar.SetActive(true);
        m_Mask.SetActive(true);
        App.GameUIManager.HarvestGain(m_RwdIcon.Rect, null);
        // The player can take the next reward while this one flies. Only for a box the whole screen stays locked.
        App.GameUIManager.ExceptFromTouchMask(m_Data.config.rewardContent.Keys.Any(TaskReward.IsBox) ? null : Object.GetComponentInParent<RecyclingScrollView>()!.Rect);
    }
}

/// <summary>Shows the first item of a task's reward.</summary>
static class TaskReward
{
    public static void Show(TblTask task, Image icon, Label? amount)
    {
        if (task.rewardContent.Count == 0) return;
        var (id, count) = task.rewardContent.First();
        icon.SetPicture(GameEnum.GetItemIconPathS(GameEnum.GetIconId(id)));
        if (amount != null) amount.Text = IsBox(id) ? "" : $"+{count}";
    }

    public static bool IsBox(int id) => GameEnum.GetItemType(id) == ItemClass.TREATURE;
}

/// <summary>The picture beside a task's count, which says what is counted.</summary>
static class TaskSign
{
    public static string Of(int action) => Assets.Root + Picture(action);

    static string Picture(int action) => action switch
    {
        TaskAction.Wins or TaskAction.AllWins or TaskAction.WinsInRow => "Textures/Common/icon_trophy.png",
        TaskAction.Headshots or TaskAction.AllHeadshots or TaskAction.HeadshotWins => "Textures/Common/icon_crosshair.png",
        TaskAction.Damage => "Textures/GearAttributeIcon/icon_damage.png",
        TaskAction.Skills => "Textures/PropIcon/icon_1100041.png",
        TaskAction.Boxes => "Textures/ItemIcon/S/icon_4300001.png",
        TaskAction.Upgrades => "Textures/ReputationUI/rise.png",
        TaskAction.Purchases => "Textures/Common/lobby_shop.png",
        TaskAction.Brawls or TaskAction.BrawlWins => "Textures/Common/icon_skull.png",
        TaskAction.GunsWonWith or TaskAction.GunLevel => "Textures/Common/lobby_equipment.png",
        TaskAction.PlayerLevel => "Textures/Common/badge_level.png",
        TaskAction.SlotLevels => "Textures/ItemIcon/S/icon_2100001.png",
        TaskAction.SeasonLevel => "Textures/Common/icon_season.png",
        TaskAction.Clothes => "Textures/Common/lobby_wardrobe.png",
        _ => "Textures/Common/versus_emblem.png",
    };
}
