/// <summary>Waits until the stage has loaded.</summary>
public sealed class BattleStateSystemPvEEntering : IMiddleSystem
{
    public BattleMiddlePvE Stage { get; private set; } = null!;

    public void Awake(FightWorld world) => Stage = App.ObjectPool.Create<BattleMiddlePvE>(world);

    public void Update(FightWorld world)
    {
        if (!Stage.IsLoaded) return;
        world.StartNow();
        world.ForwardToNextStatus(world.FightStatus);
    }
}

/// <summary>Won or lost: the page says so, and no server has to know.</summary>
public sealed class BattleStateSystemPvEResult(BattleStateSystemPvEEntering entered) : IMiddleSystem
{
    public void Awake(FightWorld world) => entered.Stage.OnGameOver(world.BattleModel.Result);

    public void Update(FightWorld world) { }
}
