using QoCore.Dc;

/// <summary>A task with the player's progress.</summary>
public class TaskData
{
    public int serverId, progress;
    public bool rewarded;
    public TblTask config = null!;

    public bool CanRwd() => progress >= config.finishNum && !rewarded;
}

/// <summary>Has the player's daily tasks and his lasting ("growth") tasks, with their badges and the tips about those just finished.</summary>
public class TaskModel : BaseModel
{
    TaskInfo m_Info = null!;
    readonly HashSet<int> m_NoticedTasks = [];

    public List<TaskData> DailyTasks { get; private set; } = [];
    public List<TaskData> NormalTasks { get; private set; } = [];

    /// <summary>Finished tasks that wait for a tip in the lobby, the oldest first.</summary>
    public List<TaskData> NeedNoticeTasks { get; set; } = [];
    public int FinishNormalCount { get; private set; }
    public int FinishDailyCount { get; private set; }

    public override void InitData()
    {
        m_Info = App.GameDataManager.GetInfo<TaskInfo>();
        App.EventManager.Add("TaskInfoSetted", InfoRefresh);
        App.EventManager.Add("TaskInfoChanged", InfoChange);
    }

    public Promise<JsonMap> RequestInfo(bool quietly = false) => App.GameHttpManager.GetTaskInfo(quietly);

    public Promise<JsonMap> RequstAward(int taskId) => App.GameHttpManager.RequstAward(taskId);

    public Promise GenerateTaskDatas()
    {
        DealInfos();
        return PromiseUtil.Resolved();
    }

    void InfoRefresh(object?[] obj) => DealInfos();

    public void DealInfos()
    {
        var info = m_Info.ServerInfo;
        List<TaskData> daily = Read(info.dailyTasks, info.gainedDailyTasks), normal = Read(info.normalTasks, info.gainedNormalTasks);
        NeedNoticeTasks.RemoveAll(waiting => !daily.Concat(normal).Any(task => task.serverId == waiting.serverId));   // other tasks have taken its place
        FinishDailyCount = daily.Count(t => t.CanRwd());
        FinishNormalCount = normal.Count(t => t.CanRwd());
        var known = NormalTasks.Select(task => task.serverId).ToHashSet();
        NormalTasks = SortAndFilter(normal);
        if (known.Count > 0) NormalTasks.FindAll(task => !known.Contains(task.serverId)).ForEach(UnlockTaskDC);
        DailyTasks = SortAndFilter(daily);
        ShowBadges();
        if (App.GameDataManager.GetInfo<UserInfo>().ServerInfo is { } user && !App.TimeManager.IsToday(user.lastLoginTime))
            DailyTasks.ForEach(UpdateTaskDC);
    }

    /// <summary>Tasks that the tables don't know are left out.</summary>
    static List<TaskData> Read(IDictionary<int, int>? progress, List<int>? rewarded) => [.. (progress ?? new Dictionary<int, int>())
        .Select(t => new TaskData
        {
            serverId = t.Key, progress = t.Value, config = App.GameConfigManager.GetConfigValue<TblTask>(t.Key)!,
            rewarded = rewarded?.Contains(t.Key) ?? false,
        })
        .Where(t => t.config != null)];

    /// <summary>Lets the badges of the page's two tabs count the rewards that the player can take there.</summary>
    void ShowBadges()
    {
        var info = m_Info.ServerInfo;
        ShowBadge(RedPointConst.kHomeTaskDaily, Read(info.dailyTasks, info.gainedDailyTasks));
        ShowBadge(RedPointConst.kHomeTaskNormal, Read(info.normalTasks, info.gainedNormalTasks));
    }

    static void ShowBadge(RedPointConst badge, List<TaskData> tasks)
    {
        int count = SortAndFilter(tasks).Count(t => t.CanRwd());
        App.EventManager.Fire("RedPoint:RedPointReset", badge);
        for (int i = 0; i < count; i++) App.EventManager.Fire("RedPoint:RedPointChange", badge, count);
    }

    /// <summary>Sorts the tasks for the page. Of the tasks that count the same thing and aren't rewarded yet, only the first one is kept.</summary>
    public static List<TaskData> SortAndFilter(List<TaskData> list)
    {
        var chains = new HashSet<int>();
        return [.. list.OrderBy(t => t.rewarded).ThenByDescending(t => t.CanRwd()).ThenBy(t => t.config.taskSubType)
            .ThenBy(t => t.config.taskArrange).ThenBy(t => t.serverId)
            .Where(t => t.rewarded || chains.Add(t.config.gameActionId))];
    }

    /// <summary>Tasks that this change has finished get a tip.</summary>
    public override void InfoChange(object?[] obj)
    {
        if (obj.Length == 0 || obj[0] == null) return;
        var change = JsonMapper.FromTree<ServerTaskInfo>(obj[0]);
        List<TaskData> normal = Finished(change.normalTasks, m_Info.ServerInfo.gainedNormalTasks),
            daily = Finished(change.dailyTasks, m_Info.ServerInfo.gainedDailyTasks);
        List<TaskData> finished = [.. normal, .. daily];
        NeedNoticeTasks.AddRange(finished);
        if (NeedNoticeTasks.Count > 0) App.EventManager.Fire("Task:NewCompleted");
        finished.ForEach(FinishDC);
        ShowBadges();
    }

    static List<TaskData> Finished(IDictionary<int, int>? progress, List<int>? rewarded) => Read(progress, rewarded).FindAll(t => t.CanRwd());

    public int GetTaskFinishNumById(int id) => App.GameConfigManager.GetConfigValue<TblTask>(id)!.finishNum;

    public void AddToNoticedTask(int taskId) => m_NoticedTasks.Add(taskId);

    public bool Noticed(int taskId) => m_NoticedTasks.Contains(taskId);

    public void FinishDC(TaskData data) => Send<TaskFinishDCData>(data);

    public void UpdateTaskDC(TaskData data) => Send<TaskDailyUpdateDCData>(data);

    public void UnlockTaskDC(TaskData data) => Send<TaskGrowthUnlockDCData>(data);

    static void Send<T>(TaskData data) where T : TaskDCData, new()
    {
        var dc = App.DCModel.CreateDcData<T>();
        (dc.id, dc.config) = (data.serverId, data.config);
        App.DCModel.Send<T>();
    }
}
