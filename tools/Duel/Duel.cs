using Kx.Battle;

/// <summary>One fight without a window, from its beginning to its result.</summary>
public sealed class Duel : IDisposable
{
    public const long SelfId = 1;

    /// <summary>10 minutes in logic frames. The time limit ends each duel after two minutes.</summary>
    const int LongestFight = 20 * 60 * 10;

    readonly BattleServices m_Services;

    public BattleModel World { get; }

    /// <summary>A hash of all logic frames so far.</summary>
    public ulong Hash { get; private set; }

    /// <summary>Called with the view records of each logic frame.</summary>
    public Action<List<BattleViewAction>>? OnRecords { get; init; }

    public bool IsOver => World.Result.resultType != BattleResultType.None;

    public Duel(BattleServices services, BattleStageConfig stage)
    {
        m_Services = services;
        World = services.Pool.Create<BattleModel>(services);
        World.InitWithStageConfig(stage);
    }

    public static BattleStageConfig Stage(BattleServices services, int seed, Loadout self, Loadout other)
    {
        var stage = new BattleStageConfig
        {
            selfUserId = SelfId,
            selfSideType = SideType.S1,
            enemySideType = SideType.S8,
            randomSeed = seed,
            basicSetting = services.Config.Need<TblBasicData>(BattleWorldConfig.BasicSid),
            players = [self.ToPlayer(services, SelfId, SideType.S1), other.ToPlayer(services, BattleStageConfig_Player.MachineUserId, SideType.S8)],
        };
        stage.SetRules(services.Trees);
        return stage;
    }

    /// <summary>Prepares the first logic frame. Adds the inputs of a saved fight, which must happen between Awake and Start.</summary>
    public void Begin(Protobuf.FightSave? save = null)
    {
        World.Awake();
        if (save != null) World.AddPlayerInputs(save.FightMsg, save.FightMsgFrame);
        World.Start();
        Drain();
    }

    public void Step()
    {
        World.FrameId++;
        World.Update();
        Drain();
        World.LateUpdate();
        Hash = Hash * 31 + World.StateHash();
    }

    public void Run(int frames = LongestFight)
    {
        for (int i = 0; i < frames && !IsOver; i++) Step();
    }

    public void Dispose() => m_Services.Pool.Destroy(World);

    void Drain()
    {
        if (World.GetViewActions() is { } records) OnRecords?.Invoke(records);
    }
}
