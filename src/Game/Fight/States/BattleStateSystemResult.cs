using QoCore.Dc;

/// <summary>Runs when a duel is decided: saves it and tells the server the result.</summary>
public sealed class BattleStateSystemDeath : IMiddleSystem
{
    public void Awake(FightWorld world)
    {
        App.BattleTipsHelper.SaveEnemyGear(world);
        world.BuildFightSave();
        var result = world.BattleModel.Result;
        if (result.isOverTime) world.BattleView.StopOpponent();   // the server's answer, or the other game's, may take some seconds
        if (world.NetSystem != null)
        {
            // The lobby then fetches the pay, and tells the server these deeds. Otherwise they wouldn't count for tasks.
            if (world.BattleView.HasMissedEnd) BattleRewardModel.KeepDeeds(BattleStateSystemResult.SumUp(world.BattleModel));
            if (result.isServerConfirmed) return;
            world.NetSystem.SendFightResult();
            world.BattleView.WaitForOpponent();
            return;
        }
        App.ModelManager.GetModel<BattleRewardModel>().EndUnseen(result.resultType, BattleStateSystemResult.SumUp(world.BattleModel)).Then(() =>
        {
            result.isServerConfirmed = true;
            App.EventManager.Fire("Battle:FightEndWithAi");
        }, _ => FightPages.ShowLost(world));
    }

    public void Update(FightWorld world)
    {
        if (world.BattleModel.Result.isServerConfirmed)
        {
            if (world.BattleView.HasMissedEnd) world.QuitFight();   // the lobby tells him the result, because its pay is still unseen
            else world.ForwardToNextStatus(FightStatus.kFightResult);
        }
        else if (world.FightStatus == FightStatus.kFightEnd) world.ForwardToNextStatus(FightStatus.kFightEnd);
    }
}

/// <summary>Shows who has won, and fetches the rewards.</summary>
public sealed class BattleStateSystemResult : IMiddleSystem
{
    const int m_RetrySendAfterFightMax = 3;
    const float FirstSend = 2, Retry = 1;

    JsonMap m_DictSum = [];
    FightWorld m_FightWorld = null!;
    int m_RetrySendAfterFight;

    public void Awake(FightWorld world)
    {
        m_FightWorld = world;
        m_RetrySendAfterFight = 0;
        Assets.Expect(MainSceneBack.Place);
        var result = world.BattleModel.Result;
        // Creates the model if there is none yet, so that it receives the data of the server's answer.
        App.ModelManager.GetModel<ReputationModel>();
        App.ModelManager.GetModel<BattleRewardModel>().AfterFight0(world);
        world.BattleView.HandleViewAction(new BattleViewActionResult { winnerSide = result.winnerSide, resultType = result.resultType });
        m_DictSum = SumUp(world.BattleModel);
        BattleRewardModel.KeepDeeds(m_DictSum);
        ScheduleSendPvpAfterFight(FirstSend);
    }

    /// <summary>What the player did in the fight, as the server counts it for tasks.</summary>
    public static JsonMap SumUp(BattleModel model)
    {
        if (model.GetPlayer(model.SelfUserId) is not { } self) return [];
        return new()
        {
            ["headshot"] = self.elem.weapon!.shot.GetHitPartShots(BattlePlayerHitPart.Head),
            ["headshotKill"] = model.Result.winnerSide == model.SelfSide && model.Result.isHeadShot ? 1 : 0,
            ["useProp"] = self.elem.usePropTimes,
            ["damage"] = self.totalDamage,
        };
    }

    void ScheduleSendPvpAfterFight(float delaySec)
    {
        var touch = new TouchLock().Take();
        App.TimeManager.OnceRealTimer(delaySec, () =>
        {
            touch.Free();
            if (m_FightWorld.FightStatus == FightStatus.kFightResult) SendPvpAfterFight();
        });
    }

    void SendPvpAfterFight()
    {
        m_RetrySendAfterFight++;
        App.GameHttpManager.AfterFight(m_DictSum).Then(_ => OnResolvePvpAfterFight(), _ => OnRejectPvpAfterFight());
    }

    void OnResolvePvpAfterFight()
    {
        if (App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.fightOverStatus != 1)
        {
            OnRejectPvpAfterFight();
            return;
        }
        ReportSettlement(m_FightWorld);
        App.ModelManager.GetModel<BattleRewardModel>().AfterFight1();
    }

    /// <summary>Tells analytics what the player has gained in this fight.</summary>
    static void ReportSettlement(FightWorld world)
    {
        if (world is { IsDuel: true, IsLeft: false }) FightDCUtil.Report<FightSettleDCData>(world);
        App.ModelManager.GetModel<ReputationModel>().FinishPVP();
        App.ModelManager.GetModel<UserAssetModel>().SendCurrentResourceChangeDc(null);
    }

    void OnRejectPvpAfterFight()
    {
        if (m_FightWorld.FightStatus != FightStatus.kFightResult) return;
        if (m_RetrySendAfterFight < m_RetrySendAfterFightMax) ScheduleSendPvpAfterFight(Retry);
        else FightPages.ShowLost(m_FightWorld);
    }

    public void Update(FightWorld world) { }
}

public sealed class BattleStateSystemEnd : IMiddleSystem
{
    public void Awake(FightWorld world) => FightPages.ShowLost(world);

    public void Update(FightWorld world) { }
}
