namespace Kx.Battle;

/// <summary>
/// The world of one fight, stepped in frames of 50 ms. The same stage and the same inputs on the same frames make the same world, bit for
/// bit: no clock, no unseeded number, everything in stored order. The view reads it and takes out its records; nothing here calls the view.
/// </summary>
public partial class BattleModel : HashObject
{
    public TblBasicData BasicSetting = null!;
    public TblCommon CommonConfig = null!;
    public BattleStageConfig StageConfig = null!;
    public int SelfSide, EnemySide;
    public long SelfUserId, EnemyUserId;
    public int SelfPlayerElemInsId, EnemyPlayerElemInsId;

    /// <summary>For tools outside this repository. The fight never fills it, because every element knows its own side.</summary>
    public readonly Dictionary<long, SideType> PlayerSides = [];
    public QORandom Random = null!;

    /// <summary>The picture behind the fight, from 1.</summary>
    public int BgIndex = 1;
    public int FrameId;

    /// <summary>What the frame clock wants to see simulated, and the length of a drawn frame in ms: neither matters to any rule.</summary>
    public int LatestFrameId, DeltaTime;

    /// <summary>Milliseconds.</summary>
    public const int m_LogicFrameTime = 50;
    public BattleLevelInfo m_BattleLevelInfo = null!;

    public List<BattlePlayer> m_Players = null!;

    /// <summary>By depth, nearest first, as of the last sorting.</summary>
    public List<BattleElement> m_Elements = null!;
    public List<BattleBullet> m_Bullets = null!;
    public List<BattlePropInstance> m_PropInstances = null!;
    public List<BattleElement> m_Makers = null!;
    public BattleSettlement? m_Settlement;

    public BattleResult Result = null!;
    public BattleSum EntitySum = null!;

    /// <summary>For what concerns nobody in particular: somebody uses a prop.</summary>
    public EventNotice eventNotice = null!;

    /// <summary>Milliseconds, and how many levels of lag are told apart; for the eyes only.</summary>
    public int NetWorkLag, NetWorkLagLevelMax;
    public int LastElemZChangedFrame, LastElemZResortFrame;

    internal BattleInputSystem m_InputSystem = null!;
    internal BattleSpawnerSystem m_SpawnerSystem = null!;
    internal BattleMoveSystem m_MoveSystem = null!;
    internal BattleShotSystem m_ShotSystem = null!;
    internal BattleAiSystem m_AiSystem = null!;
    internal BattleResultSystem m_ResultSystem = null!;
    internal BattleUsePropSystem m_UsePropSystem = null!;
    internal BattleBehaviorTreeSystem m_BehaviorSystem = null!;
    internal BattleDeadSystem m_DeadSystem = null!;
    internal BattleSettlementSystem m_SettlementSystem = null!;
    internal BattleBuffSystem m_BuffSystem = null!;
    internal BattleDroneSystem m_DroneSystem = null!;

    readonly List<BattleElement> m_DeElements = [], m_DeMakers = [];
    readonly List<BattleStageConfig_Player> m_MakePlayers = [];
    readonly Dictionary<int, int> m_ElemCountDict = new(2);
    int m_InsId;

    public BattleServices Services { get; private set; } = null!;
    public IConfigSource Config => Services.Config;
    public ObjectPool Pool => Services.Pool;
}
