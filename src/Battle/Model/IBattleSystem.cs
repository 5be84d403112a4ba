namespace Kx.Battle;

/// <summary>One rule of the fight, stepped by the model in a fixed order.</summary>
public interface IBattleSystem
{
    void Awake(BattleModel world);
    void Start(BattleModel world);
    void Update(BattleModel world);
}
