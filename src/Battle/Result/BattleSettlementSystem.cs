namespace Kx.Battle;

/// <summary>The tree that ends a fight when time is up or the stage's goal is reached.</summary>
public class BattleSettlement
{
    /// <summary>Null once the tree has ended.</summary>
    public BattleBehaviorTree? behaviorTree;

    /// <summary>Fires an event when a prop adds time to the stage.</summary>
    public EventNotice actionNotice = new();
}

public class BattleSettlementSystem : IBattleSystem
{
    object?[] m_Args = [];

    public void Awake(BattleModel world)
    {
        if (world.StageConfig.settlement is not { } config) return;
        var tree = world.Pool.Create<BattleBehaviorTree>();
        tree.logicNode = config.behaviorData;
        world.AddSettlemnt(new BattleSettlement { behaviorTree = tree });

        var level = world.m_BattleLevelInfo;
        if (config.collection != null) level.SetCollcetions(config.collection.collections);
        if (config.time != -1) level.gameTime = config.time;
        level.levelMode = config.levelMode;
        world.AddViewAction(new BattleViewActionLevelInit());
    }

    public void Start(BattleModel world)
    {
        m_Args = [world];
        world.m_Settlement?.behaviorTree?.logicNode?.Activate(m_Args);
    }

    public void Update(BattleModel world)
    {
        if (world.m_Settlement is not { behaviorTree: { } tree } settlement) return;
        if (tree.logicNode?.Execute(m_Args) == NodeResultType.kRunning) return;
        world.Pool.Destroy(tree);
        settlement.behaviorTree = null;
    }
}

/// <summary>Does nothing, because deaths and settlements set the result themselves.</summary>
public class BattleResultSystem : IBattleSystem
{
    public void Awake(BattleModel world) { }
    public void Start(BattleModel world) { }
    public void Update(BattleModel world) { }
}
