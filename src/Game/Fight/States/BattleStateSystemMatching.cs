using QoCore.Dc;

/// <summary>
/// Finds an opponent. It's a machine player if the player is new or has lost several duels in a row, or if no person is found in time.
/// </summary>
public sealed class BattleStateSystemMatching : IMiddleSystem, IDisposable
{
    /// <summary>Seconds for which the lobby's search page shows the opponent before it closes.</summary>
    const float Found = 0.8f;

    readonly Hearing m_Hearing = new();
    FightWorld? m_FightWorld;
    BTActNetMatch? m_NetMatchHandler;
    bool m_AfterMatch, m_AfterMatchSuccessOver;
    float m_FakeWaitSec;

    /// <summary>
    /// Set while the game only seems to search, until the server has named a machine opponent. The player can cancel this search until then.
    /// </summary>
    bool m_IsWaiting;

    static long Now => App.TimeManager.HttpLocalMilliTimeStamp;

    public void Awake(FightWorld world)
    {
        m_FightWorld = world;
        m_AfterMatch = m_AfterMatchSuccessOver = false;
        world.MatchStartTime = Now;
        m_Hearing.Hear("Battle:CancelMatch", OnClickCancelMatch);
        StartMatch(world);
    }

    void StartMatch(FightWorld world)
    {
        if (WantsMachine())
        {
            world.BattleType = BattleType.kFake;
            var wait = ConfigConst.GetCommonConfig().pvpBabyWaitTime;
            m_FakeWaitSec = Chance.Range(wait[0], wait[1]) / 1000f;
            CreateFakeWaitMatchBt(m_FakeWaitSec);
            return;
        }
        world.BattleType = BattleType.kNet;
        m_NetMatchHandler = App.ObjectPool.Create<BTActNetMatch>(world.EntranceType);
        m_NetMatchHandler.OnStateUpdate += OnNetMatchStateUpdate;
    }

    static bool WantsMachine()
    {
        var history = App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo;
        return history != null
            && (history.mutiLostCnt >= ConfigConst.GetPvpAiCreateConfig().mutiLostCnt
            || history.pvpIdentity == ServerFightOverInfo.Identity.Noob);
    }

    /// <summary>Asks the server for a machine opponent.</summary>
    void CreateFakeWaitMatchBt(float afterSeconds)
    {
        var world = m_FightWorld!;
        m_IsWaiting = true;
        new FightSteps("FakeMatch", world).Wait(afterSeconds).Do(() =>
        {
            if (m_FightWorld == world) App.GameHttpManager.StartFightWithAI().Then(_ => OnAiMatchSuccess(), _ => Cancel());
        }).Run();
    }

    void OnClickCancelMatch(object?[] obj)
    {
        if (m_IsWaiting) Cancel();
    }

    void OnAiMatchSuccess()
    {
        if (m_FightWorld is not { FightStatus: FightStatus.kMatching } world)
        {
            App.ModelManager.GetModel<FightAiModel>().ClearData();   // or a brawl would use this opponent
            return;
        }
        m_IsWaiting = false;
        var opponent = App.GameDataManager.GetInfo<FightAIInfo>().ServerInfo;
        App.GameDataManager.GetInfo<FightMatchInfo>().SetOpponent(opponent.nickName, opponent.avatar, opponent.prestigeStar);
        world.MatchSuccessTime = Now;
        world.FightStatus = FightStatus.kMatchSuccess;
        if (world.EntranceType == BattleEnteranceType.NetMatchFailed) ReportEnd(MatchResult.kAiOutTime, SecondsSearched(world));
        else
        {
            ReportStart(world.EntranceType);
            ReportEnd(MatchResult.kNewComer, (int)m_FakeWaitSec);
        }
    }

    static int SecondsSearched(FightWorld world) => (int)((Now - world.MatchStartTime) / 1000);

    public static void ReportStart(BattleEnteranceType entrance)
    {
        App.DCModel.CreateDcData<MatchStartDCData>().source_type = entrance == BattleEnteranceType.FightAgain ? MatchStartType.kFighAgain
            : MatchStartType.kMain;
        App.DCModel.Send<MatchStartDCData>();
    }

    static void ReportEnd(MatchResult result, int seconds)
    {
        var end = App.DCModel.CreateDcData<MatchEndDCData>();
        (end.match_result, end.duration) = (result, seconds);
        App.DCModel.Send<MatchEndDCData>();
    }

    void OnNetMatchStateUpdate(BTActNetMatch.State state)
    {
        switch (state)
        {
            case BTActNetMatch.State.Canceled or BTActNetMatch.State.NetError: Cancel(); break;
            case BTActNetMatch.State.Timeout: OnNetMatchTimeout(m_FightWorld!); break;
            case BTActNetMatch.State.Success: OnNetMatchSuccess(m_FightWorld!); break;
        }
    }

    void OnNetMatchTimeout(FightWorld world)
    {
        world.OnNetMatchFailed();
        CreateFakeWaitMatchBt(0);
    }

    /// <summary>Connects to the fight server, which tells when both players are there.</summary>
    static void OnNetMatchSuccess(FightWorld world)
    {
        world.MatchSuccessTime = Now;
        ReportEnd(MatchResult.kRealPeople, SecondsSearched(world));
        world.CreateNetSystem();
        // From now on the duel can end without the player. The rewards are then shown later.
        App.ModelManager.GetModel<BattleRewardModel>().IsPayUnseen = true;
    }

    void Cancel()
    {
        if (m_FightWorld != null) ReportEnd(MatchResult.kCancel, SecondsSearched(m_FightWorld));
        OnExitState(FightStatus.kNone);
    }

    public void Update(FightWorld world)
    {
        if (world.FightStatus == FightStatus.kFightEnd) OnExitState(FightStatus.kFightEnd);
        else if (world.FightStatus != FightStatus.kMatching && !m_AfterMatch) CreateAfterMatchSuccessBt(world);
        else if (world.FightStatus == FightStatus.kStartFight && m_AfterMatchSuccessOver) OnExitState(FightStatus.kStartFight);
    }

    void CreateAfterMatchSuccessBt(FightWorld world)
    {
        m_AfterMatch = true;
        world.MakeStageConfig();
        if (world.EntranceType != BattleEnteranceType.FightAgain)
        {
            new FightSteps("AfterMatchSuccess", world).DisableTouch().Wait(GameEnum.MainToBattleMatchWating).Fire("Main:MatchSuccess").Wait(Found).EnableTouch()
                .Do(() => OnExitState(FightStatus.kEntering)).Run();
            return;
        }
        // The player fights again without going home first: the next fight is loaded behind the matching page.
        var steps = new FightSteps("AfterMatchSuccess", world).Fire("Battle:MatchSuccess");
        FightIntro.AddLoading(steps, world, 50, 75);
        steps.Close(FightPages.Matching);
        FightIntro.AddVersus(steps, world);
        steps.Do(() =>
        {
            m_AfterMatchSuccessOver = true;
            if (world.FightStatus == FightStatus.kMatchSuccess) FightIntro.Begin(world);
        }).Run();
    }

    void OnExitState(FightStatus nextStatus)
    {
        if (m_FightWorld is not { } world) return;
        Dispose();
        if (nextStatus == FightStatus.kNone) world.QuitFight();
        else world.ForwardToNextStatus(nextStatus);
    }

    /// <summary>Ends the search. Also called when the player leaves in the middle of it.</summary>
    public void Dispose()
    {
        m_FightWorld = null;
        m_IsWaiting = false;
        m_Hearing.End();
        if (m_NetMatchHandler == null) return;
        App.ObjectPool.Destroy(m_NetMatchHandler);
        m_NetMatchHandler = null;
    }
}

/// <summary>Resumes a fight between two devices after a restart: the fight server still knows who fights whom.</summary>
public sealed class BattleStateSystemMatchingRecover : IMiddleSystem
{
    public void Awake(FightWorld world) { }

    public void Update(FightWorld world)
    {
        if (world.FightStatus != FightStatus.kMatching) world.ForwardToNextStatus(FightStatus.kEntering);
    }
}
