// For testers: a saved fight, played again without a picture.
public sealed partial class FightWorld
{
    const string TraceFile = "fight.txt";

    /// <summary>Everything that the fight's view would have shown is written to a file beside the log, as long as the testers' switch for it is on.</summary>
    public static void FlashBackFightSave(FightSave fightSave)
    {
        var services = new BattleServices { Config = App.GameConfigManager.Tables, Trees = FightTrees.All, Pool = App.ObjectPool };
        if (ProtoConvertUtil.StageFromMatchSuccessProto(services, fightSave.MatchSuccess, fightSave.PlayerUid) is not { } stage) return;
        var model = App.ObjectPool.Create<BattleModel>(services);
        var logger = App.ObjectPool.Create<BattleViewActionLogger>();
        model.InitWithStageConfig(stage);
        model.Awake();
        model.AddPlayerInputs(fightSave.FightMsg, fightSave.FightMsgFrame);
        Append();
        model.Start();
        Append();
        LogUtil.Instance?.Log("FlashBackFightSave Frames=" + fightSave.EndFrame);
        while (model.FrameId < fightSave.EndFrame)
        {
            model.FrameId++;
            model.Update();
            Append();
            model.LateUpdate();
        }
        if (logger.DebugDump is { Length: > 0 } trace) File.WriteAllText(Path.Combine(Engine.Host.Current.Options.DataFolder, TraceFile), trace);
        App.ObjectPool.Destroy(logger);
        App.ObjectPool.Destroy(model);

        void Append()
        {
            if (model.GetViewActions() is { } records) logger.AppendViewActions(records, model.FrameId);
        }
    }
}
