namespace QoCore.Dc;

public class TaskUIShowDCData() : EventDCData(UserEventAcType, "main_main", "task_view", "task_view") { protected override void Fill() { } }

public class TaskUIDailyDCData() : EventDCData(UserEventAcType, "task", "task_daily", "task_daily") { protected override void Fill() { } }

public class TaskUINormalDCData() : EventDCData(UserEventAcType, "task", "task_growth", "task_growth") { protected override void Fill() { } }

/// <summary>Base of events about one task.</summary>
public abstract class TaskDCData(string action) : EventDCData(UserEventAcType, "task", action, action)
{
    public int id;
    public TblTask config = null!;

    protected override void Fill()
    {
        Add("id", id);
        Add("task_info", FormattableString.Invariant($"{config.gameActionId}:{(int)config.taskType}:{config.taskSubType}"));
    }
}

public class TaskJumpLinkDCData() : TaskDCData("task_go");
public class TaskRewardDCData() : TaskDCData("task_reward");
public class TaskFinishDCData() : TaskDCData("task_finish");
public class TaskGrowthUnlockDCData() : TaskDCData("task_growth_unlock");
public class TaskDailyUpdateDCData() : TaskDCData("task_daily_update");
