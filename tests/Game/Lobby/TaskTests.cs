using QoCore.Dc;
using Xunit;

public sealed class TaskTests : IDisposable
{
    readonly SignedIn _player = new(veteran: false);

    public void Dispose() => _player.Dispose();

    [Fact]
    public void TheNextTaskOfAChainIsReportedOnce()
    {
        var chain = App.GameConfigManager.Tables.All<TblTask>().Where(task => task.taskType == TaskType.Normral).GroupBy(task => task.gameActionId)
            .First(tasks => tasks.Count() > 1).OrderBy(task => task.taskArrange).Select(task => int.Parse(task.serverId)).ToList();
        var reported = new List<int>();
        App.EventManager.Add("GE:AfterDcSend", args =>
        {
            if (args[0] is TaskGrowthUnlockDCData unlocked) reported.Add(unlocked.id);
        });
        Show([]);
        Assert.Empty(reported);   // what is there from the beginning is no news
        Show([chain[0]]);
        Show([chain[0]]);
        Assert.Equal([chain[1]], reported);

        void Show(List<int> paid)
        {
            App.GameDataManager.GetInfo<TaskInfo>().ServerInfo = new() { normalTasks = new(chain.Select(id => KeyValuePair.Create(id, 999999))), gainedNormalTasks = paid };
            App.ModelManager.GetModel<TaskModel>().DealInfos();
        }
    }
}
