namespace Kx.Battle;

public class BattleBuffSystem : IBattleSystem
{
    public void Awake(BattleModel world) { }
    public void Start(BattleModel world) { }

    public void Update(BattleModel world)
    {
        for (int i = 0; i < world.m_Elements.Count; i++) world.m_Elements[i].buffList.Update(world, world.m_Elements[i]);
    }
}
