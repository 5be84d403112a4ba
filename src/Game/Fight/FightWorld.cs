/// <summary>
/// One fight, from the search for an opponent until the player leaves. It owns the simulation, the view and the connection, and each of its statuses
/// has a class that does the work. <see cref="WorldRoot"/> calls its updates.
/// </summary>
public sealed partial class FightWorld : HashObject
{
    readonly Dictionary<FightStatus, IMiddleSystem> m_StateSystemDict = [];
    readonly Hearing m_Hearing = new();
    IMiddleSystem? m_CurStateSystem;
    bool m_FightPause;
    long m_PauseStartTime;

    /// <summary>How far the fight's clock was ahead of the game's when the player came back to a guide. Null if no guide held the fight.</summary>
    long? m_LeadAtReturn;

    public BattleModel BattleModel { get; private set; }
    public BattleWorldView BattleView { get; private set; }
    public BattleWorldResHelper BattleResHelper { get; }

    /// <summary>The connection to the fight server. Null if only this device simulates the fight, and until a person is found as opponent.</summary>
    public BattleNetSystem? NetSystem { get; private set; }

    public BattleType BattleType { get; set; }
    public BattleEnteranceType EntranceType { get; set; }
    public FightStatus FightStatus { get; set; }
    public BattleStageConfig? StageConfig { get; set; }
    public FightSave FightSave { get; private set; } = new();
    public int FrameId => BattleModel.FrameId;

    /// <summary>Whether it's a duel, against a person or a machine player, and not a brawl or the shooting range.</summary>
    public bool IsDuel => BattleType is BattleType.kNet or BattleType.kFake;

    /// <summary>Whether the player has left the fight. Simulation and view are then gone, or have stopped.</summary>
    public bool IsLeft { get; private set; }

    // Milliseconds. The first three are times of the clock that is aligned with the server's, the last is the length of all pauses together.
    public long FightStartTime, MatchSuccessTime, MatchStartTime, FightPauseTime;

    /// <summary>Game time in seconds at which the loading of the street began and ended.</summary>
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
        m_Hearing.Hear("Gb:ApplicationRunning", _ => m_LeadAtReturn = m_FightPause ? Lead : null);
        m_Hearing.Hear("Gb:ApplicationRunningAfterSync", _ => ForgetAbsence());
        InstallStates();
    }

    /// <summary>Begins the first state. The constructor can't do it, because <see cref="WorldRoot"/> must know the fight by then.</summary>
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
        // How many duels the player has fought. The first ones have no time limit, but the shooting range always has one.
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
    /// Begins a fight that only this device simulates. First sets the fight's clock to the server's time, because slow motions have made it late.
    /// Otherwise it would jump forward when the game is next paused and resumed, and the fight would lose that time.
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

    /// <summary>Called when the stage is made. A fight that goes on after a restart also gets its saved inputs.</summary>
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

    /// <summary>Stops the fight while the guide explains something. Its clock stands still, too, unless the fight server sets it.</summary>
    public void FightPause()
    {
        m_PauseStartTime = Now;
        m_FightPause = true;
    }

    public void FightResume()
    {
        if (m_FightPause) FightPauseTime += Now - m_PauseStartTime;
        m_FightPause = false;
        BattleView.AimInput.OrNull()?.ForgetMoves();
    }

    static long Lead => Now - (long)(Time.Now * 1000);

    /// <summary>
    /// Called when the server has told the time after an absence. If a guide held the fight meanwhile and has ended before the answer, the absence
    /// would count as fought.
    /// </summary>
    void ForgetAbsence()
    {
        if (!m_FightPause && m_LeadAtReturn is { } lead) FightPauseTime += Lead - lead;
        m_LeadAtReturn = null;
    }

    void OnApplicationPause(object?[] objs) => BuildFightSave();
}
