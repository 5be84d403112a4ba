/// <summary>The player's progress in the tasks. Changes add or replace entries, but never remove any.</summary>
public class TaskInfo : IInfo<ServerTaskInfo>
{
    public override void LoadLocalData() => ServerInfo ??= new ServerTaskInfo();

    public override void ChangeData(object? serverData)
    {
        var change = DeserializeData<ServerTaskInfo>(serverData);
        if (change.dailyUpdateTime > 0) ServerInfo.dailyUpdateTime = change.dailyUpdateTime;
        ServerInfo.normalTasks = Merge(ServerInfo.normalTasks, change.normalTasks);
        ServerInfo.dailyTasks = Merge(ServerInfo.dailyTasks, change.dailyTasks);
        ServerInfo.gainedDailyTasks = Union(ServerInfo.gainedDailyTasks, change.gainedDailyTasks);
        ServerInfo.gainedNormalTasks = Union(ServerInfo.gainedNormalTasks, change.gainedNormalTasks);
    }

    static OrderedDictionary<int, int>? Merge(OrderedDictionary<int, int>? held, OrderedDictionary<int, int>? change)
    {
        if (held == null || change == null) return held ?? change;
        DictUtil.AddAndOverride(held, change);
        return held;
    }

    static List<int>? Union(List<int>? held, List<int>? change) => held == null || change == null ? held ?? change : [.. held.Union(change)];
}
