public enum TaskType { Daily = 1, Normral = 2 }

public enum ReputationTaskType { kDaily = 1, kSeason = 2 }

[Table("task")]
public class TblTask
{
    public string serverId = null!, taskDesc = null!;
    public int taskArrange;
    public TaskType taskType;
    public int taskSubType, gameActionId, gameActionParam, finishNum, calcType;
    public OrderedDictionary<int, int> rewardContent = null!, taskOpenCondition = null!;
    public List<string> link = null!;
}

[Table("prestigetask")]
public class TblPrestigeTask
{
    public string serverId = null!;
    public ReputationTaskType taskType;
    public int target;
    public OrderedDictionary<string, int> rewardContent = null!;
}
