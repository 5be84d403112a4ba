/// <summary>Loads the stage of the shooting range and waits for it.</summary>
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

/// <summary>Shows the result page of the shooting range. No server has to know the result.</summary>
public sealed class BattleStateSystemPvEResult(BattleStateSystemPvEEntering entered) : IMiddleSystem
{
    public void Awake(FightWorld world) => entered.Stage.OnGameOver(world.BattleModel.Result);

    public void Update(FightWorld world) { }
}
