namespace Kx.Battle;

/// <summary>Handles elements in the frame of their death: collects the goods that they carried, and runs their death behaviour.</summary>
public class BattleDeadSystem : IBattleSystem
{
    public void Awake(BattleModel world) { }
    public void Start(BattleModel world) { }

    public void Update(BattleModel world)
    {
        for (int i = 0; i < world.m_Elements.Count; i++)
            if (!world.m_Elements[i].health.isAlive) Bury(world, world.m_Elements[i]);
    }

    static void Bury(BattleModel world, BattleElement dead)
    {
        if (dead.collect is { } collect)
        {
            world.m_BattleLevelInfo.DoCollect(collect.collection!.collections);
            world.AddViewAction(new BattleViewActionCollect { goalCollects = world.m_BattleLevelInfo.collGoals ?? [] });
            world.Pool.Destroy(collect);
            dead.collect = null;
        }
        if (dead.behaviorTree is { dieNode: { } lastAct } tree)
        {
            lastAct.Execute([world, dead]);
            tree.ClearLogicNode();
            tree.ClearDieNode();
            dead.behaviorTree = null;
        }
        else dead.gameObject.SetActive(world, false);
    }
}
