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
        Assert.Empty(reported);   // tasks that are there from the beginning aren't reported as unlocked
        Show([chain[0]]);
        Show([chain[0]]);
        Assert.Equal([chain[1]], reported);

        void Show(List<int> paid)
        {
            App.GameDataManager.GetInfo<TaskInfo>().ServerInfo = new() { normalTasks = new(chain.Select(id => KeyValuePair.Create(id, 999999))), gainedNormalTasks = paid };
            App.ModelManager.GetModel<TaskModel>().DealInfos();
        }
    }

    /// <summary>
    /// What an answer gives must be reported to the analytics only once, although a task's own event is sent while the answer is still being read.
    /// </summary>
    [Fact]
    public void WhatAnAnswerGivesIsReportedOnceThoughATaskEndsWithIt()
    {
        _ = App.ModelManager.GetModel<UserAssetModel>();
        Take(100, () => { });   // no analytics event is sent meanwhile
        Take(200, App.DCModel.CreateAndSend<TaskUIShowDCData>);
        App.DCModel.CreateAndSend<TaskUIShowDCData>();
        Assert.Single(_player.Game.Log.Split('\n'), line => line.Contains("event_id: resource_change"));

        void Take(long coins, Action meanwhile)
        {
            var info = new JsonMap { ["gainInfo"] = new JsonMap { ["resourceList"] = new JsonMap { ["2001001"] = coins } } };
            App.GameDataManager.GetInfo<GainInfo>().SetData(info["gainInfo"]);
            meanwhile();
            App.EventManager.Fire("GE:AllDataHandler", info, null);
            _player.Game.Host.Step();
        }
    }
}
