// This part simulates a saved fight again without showing it, for testers and for a player who comes back to a fight.
public sealed partial class FightWorld
{
    const string TraceFile = "fight.txt";

    /// <summary>Writes everything that the fight's view would have shown to a file beside the log, if the testers' log is switched on.</summary>
    public static void FlashBackFightSave(FightSave fightSave)
    {
        var logger = App.ObjectPool.Create<BattleViewActionLogger>();
        LogUtil.Instance?.Log("FlashBackFightSave Frames=" + fightSave.EndFrame);
        PlayAgain(fightSave, fightSave.EndFrame, model =>
        {
            if (model.GetViewActions() is { } records) logger.AppendViewActions(records, model.FrameId);
        });
        if (logger.DebugDump is { Length: > 0 } trace) File.WriteAllText(Path.Combine(Engine.Host.Current.Options.DataFolder, TraceFile), trace);
        App.ObjectPool.Destroy(logger);
    }

    /// <param name="onFrame">
    /// Called after each frame. Before the first frame it's called twice: when all have taken their places, and when the fight begins.
    /// </param>
    public static void PlayAgain(FightSave fightSave, int endFrame, Action<BattleModel> onFrame)
    {
        var services = new BattleServices { Config = App.GameConfigManager.Tables, Trees = FightTrees.All, Pool = App.ObjectPool };
        if (ProtoConvertUtil.StageFromSave(services, fightSave) is not { } stage) return;
        var model = App.ObjectPool.Create<BattleModel>(services);
        model.InitWithStageConfig(stage);
        model.Awake();
        model.AddPlayerInputs(fightSave.FightMsg, fightSave.FightMsgFrame);
        onFrame(model);
        model.Start();
        onFrame(model);
        while (model.FrameId < endFrame && model.Result.resultType == BattleResultType.None)
        {
            model.FrameId++;
            model.Update();
            model.LateUpdate();
            onFrame(model);
        }
        App.ObjectPool.Destroy(model);
    }
}
