namespace Kx.Battle;

/// <summary>
/// Runs the trees of elements and makers once in each logic frame. A tree that has succeeded or failed never runs again, so a behaviour that should
/// go on needs an endless repetition at its root.
/// </summary>
public class BattleBehaviorTreeSystem : IBattleSystem
{
    public void Awake(BattleModel world) { }

    public void Start(BattleModel world)
    {
        foreach (var elem in world.m_Elements) ActivateNode(world, elem);
        if (world.m_Makers == null) return;
        foreach (var maker in world.m_Makers) ActivateMaker(world, maker);
    }

    public void Update(BattleModel world)
    {
        for (int i = 0; i < world.m_Elements.Count; i++) HandleBehavior(world, world.m_Elements[i]);
        for (int i = 0; i < world.m_Makers?.Count; i++) HandleMaker(world, world.m_Makers[i]);
    }

    public void ActivateNode(BattleModel world, BattleElement elem) => elem.behaviorTree?.Activate(world, elem, [world, elem]);

    public void ActivateMaker(BattleModel world, BattleElement maker) => maker.behaviorTree?.Activate(world, maker, [world]);

    public void HandleBehavior(BattleModel world, BattleElement elem)
    {
        if (elem.behaviorTree is not { logicNode: not null } tree) return;
        if (!tree.Activated) ActivateNode(world, elem); // the element was made while the fight runs
        if (tree.Step() == NodeResultType.kRunning) return;
        tree.ClearLogicNode();
        if (tree.Destroy()) elem.behaviorTree = null;
    }

    public void HandleMaker(BattleModel world, BattleElement maker)
    {
        if (maker.behaviorTree is not { logicNode: not null } tree || tree.Step() == NodeResultType.kRunning) return;
        world.Pool.Destroy(tree);
        maker.behaviorTree = null;
        world.RemoveMaker(maker);
    }
}
