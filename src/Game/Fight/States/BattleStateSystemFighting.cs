using QoCore.Dc;

public sealed class BattleStateSystemStartFight : IMiddleSystem
{
    public void Awake(FightWorld world)
    {
        if (world.IsDuel) FightDCUtil.Report<FightStartDCData>(world);
        world.ForwardToNextStatus(FightStatus.kFighting);
    }

    public void Update(FightWorld world) { }
}

/// <summary>Simulates the fight as far as its clock allows, and gives each frame to the view.</summary>
public sealed class BattleStateSystemFighting : IMiddleSystem
{
    IFrameClock? m_FrameSystem;

    public void Awake(FightWorld world)
    {
        world.StandAtReturn();
        m_FrameSystem = world.NetSystem != null ? new BattleFrameSystemNet(world, world.NetSystem) : new BattleFrameSystemLocal(world);
        // A fight between two persons can end without the player, whose rewards are then shown later.
        if (world.IsDuel) App.ModelManager.GetModel<BattleRewardModel>().IsPayUnseen = world.NetSystem != null;
        world.Start();
    }

    public void Update(FightWorld world)
    {
        if (world.FightStatus != FightStatus.kFighting)
        {
            OnExitState(world, world.FightStatus);
            return;
        }
        m_FrameSystem!.Update();
        var model = world.BattleModel;
        world.BattleView.BeginFrames();
        while (model.FrameId < model.LatestFrameId)
        {
            model.FrameId++;
            model.Update();
            world.BattleView.FixedUpdate();
            model.LateUpdate();
            if (model.Result.resultType != BattleResultType.None) break;
        }
        world.BattleView.EndFrames();
        // The fight server may have ended the fight while no frame was due.
        if (model.Result.resultType != BattleResultType.None) OnExitState(world, FightStatus.kFightDeath);
    }

    void OnExitState(FightWorld world, FightStatus nextStatus)
    {
        m_FrameSystem?.Stop();
        m_FrameSystem = null;
        world.ForwardToNextStatus(nextStatus);
    }
}
