using System.Globalization;
using QoCore.Dc;

public enum PretigeTaskState { kUnFinish = 0, kUnclaimed = 1, kAlreadyReceived = 2 }

/// <summary>Knows how far the player has come with the season's tasks, and the highest level that he has ever reached.</summary>
public class ReputationModel : BaseModel
{
    readonly List<TblPrestigeTask> m_List = [];
    readonly Dictionary<string, PretigeTaskState> m_TaskStates = [];
    PrestigeInfo m_Info = null!;
    int m_WinCount = -1;

    /// <summary>The numbers from which the states of the tasks were computed last.</summary>
    (int DailyWin, int PvpCnt, int DailyRewards, int SeasonRewards, bool IsOpen) m_Counters = (-1, -1, -1, -1, false);
    int m_LevelSetCount = -1;

    public List<TblPrestigeTask> TaskList => m_List;

    public int HistoryLevelId { get; private set; } = 1;

    public override void InitData()
    {
        m_Info = App.GameDataManager.GetInfo<PrestigeInfo>();
        m_List.AddRange(App.GameConfigManager.GetConfigObjList<TblPrestigeTask>());
        m_WinCount = m_Info.ServerInfo?.taskDailyWin ?? 0;
        App.EventManager.Add(m_Info.ServerChangedKey, InfoChange);
        App.EventManager.Add(m_Info.ServerSettedKey, InfoChange);
        App.EventManager.Add("Main:LevelUpdate", InfoChange);
        InfoChange([]);
    }

    public override void InfoChange(object?[] obj)
    {
        if (m_Info.ServerInfo == null) return;
        RefreshTask();
        DealHistoryLevel();
    }

    public PretigeTaskState GetTaskState(string ServerId) => m_TaskStates.GetValueOrDefault(ServerId);

    public void ForEachTask(Action<TblPrestigeTask> cb) => m_List.ForEach(cb);

    public PretigeTaskState TaskState(TblPrestigeTask task)
    {
        var info = m_Info.ServerInfo;
        int id = int.Parse(task.serverId, CultureInfo.InvariantCulture);
        if ((info.taskDailyRewards?.Contains(id) ?? false) || (info.taskSeasonRewards?.Contains(id) ?? false))
            return PretigeTaskState.kAlreadyReceived;
        return Counter(task) >= task.target ? PretigeTaskState.kUnclaimed : PretigeTaskState.kUnFinish;
    }

    /// <summary>The number that counts towards the task: victories of today or duels of the season.</summary>
    public int Counter(TblPrestigeTask task) => task.taskType switch
    {
        ReputationTaskType.kDaily => m_Info.ServerInfo.taskDailyWin,
        ReputationTaskType.kSeason => m_Info.ServerInfo.taskPvpCnt,
        _ => -1,
    };

    /// <summary>
    /// Updates the states of the tasks. The red badge counts those that can be claimed, but only once the season is open to the player.
    /// </summary>
    void RefreshTask()
    {
        var info = m_Info.ServerInfo;
        var counters = (info.taskDailyWin, info.taskPvpCnt, info.taskDailyRewards?.Count ?? 0, info.taskSeasonRewards?.Count ?? 0, PrestigeInfo.IsOpen);
        if (m_Counters == counters) return;
        m_Counters = counters;
        App.EventManager.Fire("RedPoint:RedPointReset", RedPointConst.kHomeReputationRecordTask);
        foreach (var task in m_List)
        {
            var state = m_TaskStates[task.serverId] = TaskState(task);
            if (state == PretigeTaskState.kUnclaimed && PrestigeInfo.IsOpen)
                App.EventManager.Fire("RedPoint:RedPointChange", RedPointConst.kHomeReputationRecordTask, task.serverId);
        }
    }

    void DealHistoryLevel()
    {
        if (m_Info.ServerInfo.levelSet is not { } reached || reached.Count == m_LevelSetCount) return;
        m_LevelSetCount = reached.Count;
        foreach (int id in reached.Keys)
            HistoryLevelId = Math.Max(HistoryLevelId, App.GameConfigManager.GetConfigValue<TblPrestigeLevel>(id)?.level ?? 0);
    }

    /// <summary>Tells analytics which tasks the last fight has finished.</summary>
    public void FinishPVP()
    {
        foreach (var task in m_List)
        {
            if (task.target != Counter(task) || task.taskType == ReputationTaskType.kDaily && m_WinCount == m_Info.ServerInfo.taskDailyWin) continue;
            m_WinCount = m_Info.ServerInfo.taskDailyWin;
            var dc = App.DCModel.CreateDcData<ReputationFinishTaskDCData>();
            (dc.keyword_type, dc.id) = ((int)task.taskType, task.serverId);
            App.DCModel.Send<ReputationFinishTaskDCData>();
        }
    }

    public override void Recycle()
    {
        base.Recycle();
        m_List.Clear();
    }
}
