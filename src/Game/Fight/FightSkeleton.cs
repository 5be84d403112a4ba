// The fight's parts that the view needs, until the flow brings them.
public enum FightStatus { kNone, kMatching, kMatchSuccess, kEntering, kStartFight, kFighting, kFightDeath, kFightResult, kFightEnd }

public enum BattleType { kLocal = 1, kNet, kPvE, kFake, kBrawl }

public sealed class FightWorld
{
    public BattleModel BattleModel { get; } = null!;
    public BattleType BattleType { get; set; }
    public FightStatus FightStatus { get; set; }
    public BattleStageConfig StageConfig { get; set; } = null!;
    public BattleWorldResHelper BattleResHelper { get; } = null!;
    public void HandlePlayerInput(BattleInputAction input) { }
    public void Update() { }
    public void FixedUpdate() { }
}

public sealed class FirstPersonInputSystem
{
    public void Update(BattleWorldView worldView) { }
    public void OnInputUseProp(BattleWorldView worldView, int propIndex) { }
    public void HandleReloadAction(BattleWorldView worldView, BattleViewActionElemReload actReload) { }
}

public sealed class BulletCollisionSystem
{
    public void Update(BattleWorldView worldView) { }
}
