/*
 * Brings the stage's players, elements and makers into the world, and later those that are asked
 * for during the fight. Awake creates and registers them, Start spawns the ones still in PreSpawn,
 * and Update works through world.MakePlayers. Drones and barrages are made by the other methods of
 * the class, but reach the world through the same Spawn.
 */
namespace Kx.Battle;

/// <summary>
/// Makes the elements of a fight from the stage's configuration. Their order decides their ids, so it must be the same on every device. Nothing here
/// may use random numbers.
/// </summary>
public partial class BattleSpawnerSystem : IBattleSystem
{
    /// <summary>Keys of the props that every player has.</summary>
    public const int ManualReloadKey = 1000, DodgeKey = 1001;

    /// <summary>
    /// Players come first, then elements, then makers; changing that order changes the ids that
    /// AllocInsId hands out.
    /// </summary>
    public void Awake(BattleModel world)
    {
        var stage = world.StageConfig;
        foreach (var config in stage.players) AddPlayer(world, config);
        foreach (var config in stage.elements) world.AddElement(CreateElemFromPlayerConfig(world, config));
        foreach (var config in stage.makers) world.AddMaker(SpawnMakerFromConfig(world, config));
        foreach (var elem in world.m_Elements)
            if (elem.lifeStep == ElemLifeStep.PreSpawn) world.AddViewAction(new BattleViewActionPlayerPreSpawn { element = elem });
    }

    public void Start(BattleModel world)
    {
        // Count is read again on each pass, so the loop can go on if Spawn adds to the list, where
        // a foreach over a List would throw.
        for (int i = 0; i < world.m_Elements.Count; i++)
            if (world.m_Elements[i].lifeStep == ElemLifeStep.PreSpawn) Spawn(world, world.m_Elements[i]);
    }

    public void Update(BattleModel world)
    {
        if (world.MakePlayers.Count == 0) return;
        // These elements are spawned at once, whatever their lifeStep, without passing through
        // AddElement here.
        foreach (var config in world.MakePlayers) Spawn(world, CreateElemFromPlayerConfig(world, config));
        // Without this, the next Update would create the same elements again.
        world.ClearMakePlayers();
    }

    static void Spawn(BattleModel world, BattleElement elem) => world.OnElementSpawn(new BattleViewActionPlayerSpawn { element = elem });

    /// <summary>
    /// New ids go to the element and what it carries, then to the reload prop, the dodge prop and
    /// last the drones. The player record is linked to its element before the world gets it.
    /// </summary>
    void AddPlayer(BattleModel world, BattleStageConfig_Player config)
    {
        var elem = CreateElemFromPlayerConfig(world, config);
        elem.nativeProps = new()
        {
            [ManualReloadKey] = CreateNativeProp(world, elem, ManualReloadKey, BattlePropId.ManualReload),
            [DodgeKey] = CreateNativeProp(world, elem, DodgeKey, BattlePropId.Dodge),
        };
        world.AddElement(elem);
        var player = CreatePlayerFromConfig(world, config);
        player.elem = elem;
        player.elemInsId = elem.insId;
        world.AddPlayer(player);
        // Each player who isn't the local one overwrites the enemy fields, so with several the
        // last in the stage's list stays.
        if (config.userId == world.StageConfig.selfUserId) world.SelfPlayerElemInsId = elem.insId;
        else
        {
            world.EnemyUserId = elem.userId;
            world.EnemyPlayerElemInsId = elem.insId;
        }
    }

    /// <summary>
    /// The key is also the prop's useIndex, well apart from the small indexes of carried slots. A
    /// missing first level throws, since CreatePropFromConfig would otherwise return null.
    /// </summary>
    static BattleProperty CreateNativeProp(BattleModel world, BattleElement elem, int key, BattlePropId prop) =>
        CreatePropFromConfig(world, elem, key, TblPropertyLevel.FromPropSid(world.Config, (int)prop, 1)
            ?? throw new KeyNotFoundException($"no first level of prop {(int)prop}"))!;

    /// <summary>
    /// A maker takes no id from AllocInsId, so it doesn't shift those of others. It isn't passed to
    /// Spawn, which is why its gameObject is activated here.
    /// </summary>
    public BattleElement SpawnMakerFromConfig(BattleModel world, BattleStageConfig_Maker config)
    {
        var tree = world.Pool.Create<BattleBehaviorTree>();
        tree.logicNode = config.behaviorData;
        var maker = new BattleElement
        {
            elemType = BattleElemType.Maker,
            elemSubType = BattleElemSubType.Maker,
            behaviorTree = tree,
            transform3D = new() { pos3d = new(config.posX, config.posY, config.posZ) },
            gameObject = new(),
            moveAssist = NewMoveAssist(world, false),
        };
        maker.gameObject.SetActive(world, true);
        return maker;
    }
}
