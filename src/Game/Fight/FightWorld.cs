/// <summary>
/// One fight, from the search for an opponent until the player leaves: it has the simulation, the view and the connection, and goes from
/// status to status. The scene's root drives it.
/// </summary>
public sealed partial class FightWorld : HashObject
{
    readonly Dictionary<FightStatus, IMiddleSystem> m_StateSystemDict = [];
    readonly Hearing m_Hearing = new();
    IMiddleSystem? m_CurStateSystem;
    bool m_FightPause;
    long m_PauseStartTime;

    public BattleModel BattleModel { get; private set; }
    public BattleWorldView BattleView { get; private set; }
    public BattleWorldResHelper BattleResHelper { get; }

    /// <summary>Only while two devices fight: all that tells such a fight from a local one.</summary>
    public BattleNetSystem? NetSystem { get; private set; }

    public BattleType BattleType { get; set; }
    public BattleEnteranceType EntranceType { get; set; }
    public FightStatus FightStatus { get; set; }
    public BattleStageConfig? StageConfig { get; set; }
    public FightSave FightSave { get; private set; } = new();
    public int FrameId => BattleModel.FrameId;

    /// <summary>Against a person, or a machine that plays one.</summary>
    public bool IsDuel => BattleType is BattleType.kNet or BattleType.kFake;

    /// <summary>The player is out of it: simulation and view are gone, or stand still.</summary>
    public bool IsLeft { get; private set; }

    // Milliseconds of the clock that is aligned with the server's.
    public long FightStartTime, MatchSuccessTime, MatchStartTime, FightPauseTime;

    /// <summary>Game time.</summary>
    public float LoadingStart, LoadingEnd;

    static long Now => App.TimeManager.HttpLocalMilliTimeStamp;

    public FightWorld(BattleType battleType, BattleEnteranceType enteranceType)
    {
        (BattleType, EntranceType) = (battleType, enteranceType);
        BattleModel = CreateModel();
        BattleView = CreateView();
        BattleResHelper = App.ObjectPool.Create<BattleWorldResHelper>();
        BattleResHelper.FightWorld = this;
        m_Hearing.Hear("GE:LeaveMainScene", LevelMainSceneNotice);
        m_Hearing.Hear("Gb:ApplicationPause", OnApplicationPause);
        InstallStates();
    }

    /// <summary>Separate from the creation, so that the scene's root already knows the fight when its first state begins.</summary>
    public void Begin()
    {
        bool recovers = EntranceType == BattleEnteranceType.Recover;
        if (BattleType == BattleType.kNet && recovers) CreateNetSystem();
        if (IsDuel && recovers) App.GameUIManager.PushPage(FightPages.Recover);
        ForwardToNextStatus(BattleType is BattleType.kBrawl or BattleType.kPvE || BattleType == BattleType.kFake && recovers
            ? FightStatus.kEntering : FightStatus.kMatching);
    }

    void InstallStates()
    {
        if (BattleType == BattleType.kBrawl)
        {
            InstallBrawlStates();
            return;
        }
        if (BattleType == BattleType.kPvE)
        {
            InstallPvEStates();
            return;
        }
        bool recovers = EntranceType == BattleEnteranceType.Recover;
        ReplaceStateSystem(FightStatus.kMatching, recovers ? new BattleStateSystemMatchingRecover() : new BattleStateSystemMatching());
        ReplaceStateSystem(FightStatus.kEntering, recovers ? new BattleStateSystemEnteringRecover() : new BattleStateSystemEntering());
        ReplaceStateSystem(FightStatus.kStartFight, new BattleStateSystemStartFight());
        ReplaceStateSystem(FightStatus.kFighting, new BattleStateSystemFighting());
        ReplaceStateSystem(FightStatus.kFightDeath, new BattleStateSystemDeath());
        ReplaceStateSystem(FightStatus.kFightResult, new BattleStateSystemResult());
        ReplaceStateSystem(FightStatus.kFightEnd, new BattleStateSystemEnd());
    }

    void InstallBrawlStates()
    {
        ReplaceStateSystem(FightStatus.kEntering, new BattleStateSystemBrawlEntering());
        ReplaceStateSystem(FightStatus.kMatching, new BattleStateSystemBrawlMatching());
        ReplaceStateSystem(FightStatus.kMatchSuccess, new BattleStateSystemBrawlMatchSuccess());
        ReplaceStateSystem(FightStatus.kStartFight, new BattleStateSystemBrawlStartFight());
        ReplaceStateSystem(FightStatus.kFighting, new BattleStateSystemFighting());
        ReplaceStateSystem(FightStatus.kFightDeath, new BattleStateSystemBrawlDeath());
        ReplaceStateSystem(FightStatus.kFightResult, new BattleStateSystemResult());
        ReplaceStateSystem(FightStatus.kFightEnd, new BattleStateSystemBrawlEnd());
    }

    void InstallPvEStates()
    {
        var entering = new BattleStateSystemPvEEntering();
        ReplaceStateSystem(FightStatus.kEntering, entering);
        ReplaceStateSystem(FightStatus.kStartFight, new BattleStateSystemStartFight());
        ReplaceStateSystem(FightStatus.kFighting, new BattleStateSystemFighting());
        ReplaceStateSystem(FightStatus.kFightDeath, new BattleStateSystemPvEResult(entering));
    }

    public void ReplaceStateSystem(FightStatus status, IMiddleSystem replaceSystem) => m_StateSystemDict[status] = replaceSystem;

    BattleModel CreateModel() => App.ObjectPool.Create<BattleModel>(new BattleServices
    {
        Config = App.GameConfigManager.Tables,
        Trees = FightTrees.All,
        Pool = App.ObjectPool,
        // A player's first duels have no clock; the shooting range always has one.
        LocalPvpCount = BattleType == BattleType.kPvE ? int.MaxValue : App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo?.pvpCnt ?? 0,
        ProgressUpdate = static (count, all) => App.EventManager.Fire("Battle:ProgressUpdate", count, all),
    });

    BattleWorldView CreateView()
    {
        var view = App.ObjectPool.Create<BattleWorldView>();
        view.FightWorld = this;
        return view;
    }

    public void ForwardToNextStatus(FightStatus status)
    {
        LogUtil.Instance?.Log("ForwardToNextStatus:", status);
        if (FightStatus == FightStatus.kFightEnd) LogUtil.Instance?.Log("ForwardToNextStatus:FightStatus.kFightEnd");
        else FightStatus = status;
        m_CurStateSystem = m_StateSystemDict[FightStatus];
        m_CurStateSystem.Awake(this);
    }

    public void Update()
    {
        BattleModel.DeltaTime = (int)MathF.Ceiling(Time.Delta * 1000);
        if (m_FightPause) return;
        BattleView.Update();
        NetSystem?.Update(this);
    }

    public void LateUpdate()
    {
        if (!m_FightPause) BattleView.LateUpdate();
    }

    public void FixedUpdate()
    {
        if (m_FightPause) return;
        try { m_CurStateSystem?.Update(this); }
        catch (Exception e) { Break(e); }
    }

    /// <summary>
    /// On this device. The slow motions of earlier fights have held its clock up, by a minute in an evening: set right only after the next
    /// pause, it would take that minute from this fight.
    /// </summary>
    public void StartNow()
    {
        App.TimeManager.OnApplicationResume();
        SetFightStartTime(Now);
    }

    public void SetFightStartTime(long time)
    {
        FightStartTime = time;
        FightStatus = FightStatus.kStartFight;
    }

    public void HandlePlayerInput(BattleInputAction input)
    {
        input.userId = BattleModel.SelfUserId;
        if (NetSystem != null) NetSystem.HandleInput(input);
        else BattleModel.AddPlayerInputAction(input);
    }

    /// <summary>Once there is a stage. A fight that goes on after a restart gets its saved inputs.</summary>
    public void Awake()
    {
        BattleModel.Awake();
        BattleModel.AddPlayerInputs(FightSave.FightMsg, FightSave.FightMsgFrame);
        BattleView.Awake();
    }

    public void Start()
    {
        var stage = StageConfig!;
        stage.fightStartTime = FightStartTime;
        float limit = BattleModel.m_BattleLevelInfo.gameTime;
        stage.fightEndTime = limit > 0 ? stage.fightStartTime + (long)(limit * 1000) : long.MaxValue;
        BattleModel.Start();
        BattleView.Setup();
        BattleView.HandleViewActions();
        BattleView.WhenSeen(static () =>
        {
            App.EventManager.Fire("Battle:EnterBattle");
            App.EventManager.Fire("Gb:GuideTriggerEvents", "PVP_Fight_Start");
        });
    }

    public bool IsPaused => m_FightPause;

    /// <summary>For hints that freeze the fight. The clock of a local fight stands still meanwhile.</summary>
    public void FightPause()
    {
        m_PauseStartTime = Now;
        m_FightPause = true;
    }

    public void FightResume()
    {
        if (m_FightPause) FightPauseTime += Now - m_PauseStartTime;
        m_FightPause = false;
    }

    void LevelMainSceneNotice(object?[] objs) => QuitFight();

    void OnApplicationPause(object?[] objs)
    {
        // The other player may begin without him.
        if (IsDuel && NetSystem != null && FightStatus < FightStatus.kFighting) App.ModelManager.GetModel<BattleRewardModel>().IsPayUnseen = true;
        BuildFightSave();
    }
}
