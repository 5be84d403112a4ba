namespace Kx.Battle;

/// <summary>One part of the fight's rules. The model updates all systems in a fixed order.</summary>
public interface IBattleSystem
{
    void Awake(BattleModel world);
    void Start(BattleModel world);
    void Update(BattleModel world);
}
