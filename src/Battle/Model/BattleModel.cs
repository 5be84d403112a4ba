namespace Kx.Battle;

/// <summary>
/// The world of one fight, which runs in logic frames of 50 ms. The same stage and the same inputs in the same frames give the same world, bit for
/// bit: nothing here uses a clock, an unseeded random number or a collection without a fixed order. The view reads this world and takes out its
/// records. Nothing here calls the view.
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

    /// <summary>The number of the background, from 1.</summary>
    public int BgIndex = 1;
    public int FrameId;

    /// <summary>
    /// The frame up to which the fight should have run by now, and the length of a drawn frame in milliseconds. No rule reads them.
    /// </summary>
    public int LatestFrameId, DeltaTime;

    /// <summary>Milliseconds.</summary>
    public const int m_LogicFrameTime = 50;
    public BattleLevelInfo m_BattleLevelInfo = null!;

    public List<BattlePlayer> m_Players = null!;

    /// <summary>Sorted by depth, nearest first. The order can be some frames old.</summary>
    public List<BattleElement> m_Elements = null!;
    public List<BattleBullet> m_Bullets = null!;
    public List<BattlePropInstance> m_PropInstances = null!;
    public List<BattleElement> m_Makers = null!;
    public BattleSettlement? m_Settlement;

    public BattleResult Result = null!;
    public BattleSum EntitySum = null!;

    /// <summary>The bus for events that don't belong to one element, such as the use of a prop.</summary>
    public EventNotice eventNotice = null!;

    /// <summary>The network's delay in milliseconds, and the highest level that can be shown for it. No rule reads them.</summary>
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
