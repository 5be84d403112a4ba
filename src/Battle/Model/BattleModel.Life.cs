/*
 * Takes the world of a fight through its life. Init fills it with services, empty lists and
 * systems, InitWithStageConfig adds the stage, and Awake and Start prepare the systems. Each logic
 * frame is then an Update, in which the systems work on the shared lists, and a LateUpdate, which
 * takes out what was marked for removal. Recycle calls Clear, which returns pooled objects and
 * zeroes the counters. Init must come first, because the other steps use its services, lists and
 * systems.
 */
namespace Kx.Battle;

public partial class BattleModel
{
    /// <summary>Called by the pool when it hands out the model.</summary>
    public void Init(BattleServices services)
    {
        // Must be set before the next line, because Config reads through it.
        Services = services;
        CommonConfig = Config.Single<TblCommon>();
        Result = new BattleResult();
        eventNotice = new EventNotice();
        m_BattleLevelInfo = new BattleLevelInfo(services) { gameTime = CommonConfig.pvpTime };
        EntitySum = new BattleSum();
        m_Players = new(2);
        m_Elements = new(16);
        m_Bullets = new(16);
        m_PropInstances = [];
        m_Makers = [];
        InitInputs();

        m_InputSystem = new();
        m_SpawnerSystem = new();
        m_MoveSystem = new();
        m_ShotSystem = new();
        m_AiSystem = new();
        m_ResultSystem = new();
        m_UsePropSystem = new();
        m_BehaviorSystem = new();
        m_DeadSystem = new();
        m_SettlementSystem = new();
        m_BuffSystem = new();
        m_DroneSystem = new();
    }

    public void InitWithStageConfig(BattleStageConfig stageConfig)
    {
        StageConfig = stageConfig;
        SelfUserId = stageConfig.selfUserId;
        SelfSide = (int)stageConfig.selfSideType;
        EnemySide = (int)stageConfig.enemySideType;
        EnemyUserId = EnemyPlayerElemInsId = 0; // a stage without an opponent doesn't set them
        BasicSetting = stageConfig.basicSetting;
        // The generator is seeded from the stage, so that devices with the same stage draw the
        // same numbers.
        Random = Pool.Create<QORandom>(stageConfig.randomSeed);
    }

    public void Awake()
    {
        m_SpawnerSystem.Awake(this);
        m_SettlementSystem.Awake(this);
        m_UsePropSystem.Awake(this);
        m_BuffSystem.Awake(this);
        m_DroneSystem.Awake(this);
    }

    public void Start()
    {
        AddViewAction(new BattleViewActionBattleStart { randomSeed = StageConfig.randomSeed });
        m_SpawnerSystem.Start(this);
        m_MoveSystem.Start(this);
        m_ShotSystem.Start(this);
        m_UsePropSystem.Start(this);
        m_SettlementSystem.Start(this);
        m_BehaviorSystem.Start(this);
        m_BuffSystem.Start(this);
        m_DroneSystem.Start(this);
    }

    /// <summary>Runs one logic frame. The caller has increased <see cref="FrameId"/>. The order of the systems is part of the rules.</summary>
    public void Update()
    {
        // Hands over the messages whose frame equals FrameId. Those for later frames keep waiting,
        // and those for earlier ones are dropped.
        FeedPlayerInputs();
        // After a sort in frame 10 the next one comes in frame 16 at the earliest, and only if a
        // depth has changed. A spawn sets the last sort back to 0 and so cuts this wait short.
        CheckSortElementsByZ();
        m_AiSystem.Update(this);
        m_SpawnerSystem.Update(this);
        m_DroneSystem.Update(this);
        m_BehaviorSystem.Update(this);
        m_BuffSystem.Update(this);
        m_InputSystem.Update(this);
        m_ShotSystem.Update(this);
        m_AiSystem.UpdateBullet(this);
        m_UsePropSystem.Update(this);
        m_MoveSystem.Update(this);
        m_DeadSystem.Update(this);
        m_SettlementSystem.Update(this);
        m_ResultSystem.Update(this);
    }

    /// <summary>Called after the view has got the frame's records. Removes the elements that <see cref="RemoveElement"/> has marked.</summary>
    public void LateUpdate()
    {
        foreach (var elem in m_DeElements)
        {
            if (elem.collect != null) Pool.Destroy(elem.collect);
            elem.collect = null;
            // The count falls only here, so GetElementCount still includes an element that died
            // during this frame. RemoveElement lists an element once, so it's subtracted once.
            if (m_ElemCountDict.TryGetValue(elem.side, out int count)) m_ElemCountDict[elem.side] = count - 1;
            m_Elements.Remove(elem);
            elem.buffList.Recycle(Pool);
        }
        m_DeElements.Clear();
        foreach (var maker in m_DeMakers) m_Makers.Remove(maker);
        m_DeMakers.Clear();
    }

    public override void Recycle()
    {
        base.Recycle();
        Clear();
    }

    /// <summary>Gives back to the pool what came from it. <see cref="Init"/> makes the rest anew.</summary>
    public void Clear()
    {
        // Covers only the elements still in the list. LateUpdate has already recycled the buffs of
        // those it removed.
        foreach (var elem in m_Elements) elem.buffList.Recycle(Pool);
        foreach (var player in m_Players) Pool.Destroy(player.LocalRandom);
        foreach (var maker in m_Makers)
            if (maker.behaviorTree is { } making) Pool.Destroy(making);
        if (m_Settlement is { behaviorTree: { } tree }) Pool.Destroy(tree);
        // Random is null until InitWithStageConfig has run. Setting it to null afterwards keeps a
        // second Clear from giving it back twice.
        if (Random != null) Pool.Destroy(Random);
        Random = null!;
        m_Settlement = null;
        m_Elements.Clear();
        m_Players.Clear();
        m_Makers.Clear();
        m_DeElements.Clear();
        m_DeMakers.Clear();
        m_MakePlayers.Clear();
        m_ElemCountDict.Clear();
        ClearInputs();
        eventNotice.ClearAll();
        // With the counter at 0, AllocInsId hands out 1 first again, so ids are unique only within
        // one fight.
        m_InsId = FrameId = LatestFrameId = LastElemZChangedFrame = LastElemZResortFrame = 0;
    }
}
