using QoCore.Dc;

/// <summary>The page with the season's tasks in two rows: for victories of today and for duels of the season.</summary>
public sealed class ReputationRewardUI : BaseUI
{
    public ReputationRewardList m_DailyList = null!, m_SeasonList = null!;
    public UiRect m_Tasks = null!;
    public Label m_SeasonProgressTxt = null!, m_DailyDeadTxt = null!;

    PrestigeInfo m_PrestigeInfo = null!;
    SeasonCountdown? m_Countdown;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        m_PrestigeInfo = App.GameDataManager.GetInfo<PrestigeInfo>();
        this.Hear("Reputation:TaskNotFinish", TaskNotFinishNotices);
        this.Hear("Reputation:TaskAwarded", TaskNotFinishNotices);
        this.Hear(App.GameDataManager.InfoSetted<PrestigeRankInfo>(), _ => UpdateUI());   // a new day has begun
    }

    protected override Promise WillOpen(object?[] param)
    {
        UpdateUI();
        return AwaitPlayAnimation("Open");
    }

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        SeasonPage.Tell(ReputationUIDCType.kRewardUI);
    }

    protected override Promise WillClose(object?[] param)
    {
        App.GameUIManager.ExceptFromTouchMask(null);
        return AwaitPlayAnimation("Close");
    }

    public void UpdateUI()
    {
        var tasks = App.ModelManager.GetModel<ReputationModel>().TaskList;
        m_DailyList.SetData(tasks.FindAll(task => task.taskType == ReputationTaskType.kDaily));
        m_SeasonList.SetData(tasks.FindAll(task => task.taskType == ReputationTaskType.kSeason));
        m_SeasonProgressTxt.SetKey("reputation_reward_season_task_progress_txt", m_PrestigeInfo.ServerInfo.taskPvpCnt);
        UpdateTime();
    }

    public void UpdateTime()
    {
        m_Countdown ??= new(m_DailyDeadTxt, "reputation_daily_resttime", () => m_PrestigeInfo.ServerInfo.dailyTaskUpdateTime, withDays: false);
        m_Countdown.Show();
    }

    protected override void Update() => m_Countdown?.Tick();

    /// <summary>Asks the server how the tasks stand: after a reward was taken or refused.</summary>
    public void TaskNotFinishNotices(object?[] param) => App.GameHttpManager.GetPrestgeInfo(false).Then(_ =>
    {
        if (this.Alive()) UpdateUI();
    }, _ => { });

    protected override void OnClick(Button button)
    {
        if (button.Object.Name is "BtnQuit" or "Mask") SeasonPage.Close("ReputationRewardUI");
    }
}
