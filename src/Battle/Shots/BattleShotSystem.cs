namespace Kx.Battle;

/// <summary>Fires bullets, reloads guns, and turns known hits into damage.</summary>
public partial class BattleShotSystem : IBattleSystem
{
    public void Awake(BattleModel world) { }
    public void Start(BattleModel world) { }

    public void Update(BattleModel world)
    {
        for (int i = 0; i < world.m_Elements.Count; i++)
            if (world.m_Elements[i].weapon is { reload: not null } weapon) UpdateGunReload(world, world.m_Elements[i], weapon.shot, weapon.reload);
        UpdateBullets(world);
    }
}
