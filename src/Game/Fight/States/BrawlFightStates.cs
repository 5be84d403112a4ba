using QoCore.Dc;

public sealed class BattleStateSystemBrawlMatchSuccess : IMiddleSystem
{
    public void Awake(FightWorld world)
    {
        if (world.NetSystem != null)
        {
            world.NetSystem.SendReady();
            world.BattleView.WaitForOpponent();
        }
        else world.StartNow();
    }

    public void Update(FightWorld world)
    {
        if (world.FightStatus != FightStatus.kMatchSuccess) world.ForwardToNextStatus(world.FightStatus);
    }
}

public sealed class BattleStateSystemBrawlStartFight : IMiddleSystem
{
    public void Awake(FightWorld world)
    {
        FightDCUtil.Report<BrawlFightStartDCData>(world);
        world.ForwardToNextStatus(FightStatus.kFighting);
    }

    public void Update(FightWorld world) { }
}

/// <summary>
/// Runs when a fight of a brawl is decided: reports the result, prepares the next fight and waits until the brawl says what follows.
/// </summary>
public sealed class BattleStateSystemBrawlDeath : IMiddleSystem
{
    bool m_SendResult;

    public void Awake(FightWorld world)
    {
        m_SendResult = false;
        App.BattleTipsHelper.SaveEnemyGear(world);
        world.BuildFightSave();
        var result = world.BattleModel.Result;
        world.BattleView.EndRound(result);
        if (result.isServerConfirmed) return;
        if (world.NetSystem != null) world.NetSystem.SendFightResult();
        else result.isServerConfirmed = true;
    }

    public void Update(FightWorld world)
    {
        if (!m_SendResult && world.BattleModel.Result.isServerConfirmed)
        {
            m_SendResult = true;
            SendResult(world);
        }
        if (world.FightStatus != FightStatus.kFightDeath) world.ForwardToNextStatus(world.FightStatus);
    }

    static void SendResult(FightWorld world)
    {
        var brawl = App.ModelManager.GetModel<BrawlModel>();
        var result = world.BattleModel.Result.resultType;
        if (world.NetSystem != null) brawl.EndPvpFight(result);
        else brawl.EndFightWithAI(result);
        FightDCUtil.Report<BrawlSettlePageDCData>(world);
        world.NextBrawlFight();
    }
}

public sealed class BattleStateSystemBrawlEnd : IMiddleSystem
{
    public void Awake(FightWorld world) => FightPages.ShowLost(world);

    public void Update(FightWorld world) { }
}
