/// <summary>Brings the player from the lobby into the street: loads the fight behind the loading page, then shows the versus page.</summary>
public class BattleStateSystemEntering : IMiddleSystem
{
    /// <summary>The shortest time for the loading page, in seconds, because it shows a hint to read.</summary>
    const float RideTime = 1.5f;

    bool m_EnteringEnded;

    public virtual void Awake(FightWorld world)
    {
        m_EnteringEnded = false;
        CreateEnteringBt(world).Run();
    }

    protected virtual FightSteps CreateEnteringBt(FightWorld world)
    {
        var steps = AddLoading(new("Entering", world), world).WaitUntil(() => world.LoadingStart + RideTime).CloseFor(FightPages.Loading, FightPages.Versus);
        FightIntro.AddVersus(steps, world);
        return steps.Do(() => FightIntro.Begin(world)).Do(End);
    }

    protected static FightSteps AddLoading(FightSteps steps, FightWorld world)
    {
        steps.Open(FightPages.Loading, static () => App.GameUIManager.MessageLayer).CloseEntry().Do(world.RemoveLobby);
        FightIntro.AddLoading(steps, world, 60, 80);
        // The loading has left much garbage in memory.
        return steps.Do(() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false));
    }

    protected void End() => m_EnteringEnded = true;

    public void Update(FightWorld world)
    {
        if (m_EnteringEnded && world.FightStatus != FightStatus.kEntering) world.ForwardToNextStatus(world.FightStatus);
    }
}

/// <summary>Resumes a duel after a restart: loads the street without showing the versus page, and lets the fight go on.</summary>
public sealed class BattleStateSystemEnteringRecover : BattleStateSystemEntering
{
    /// <summary>Seconds for which the player can read that the duel goes on, before the loading page opens.</summary>
    const float RecoverTime = 1;

    public override void Awake(FightWorld world)
    {
        if (world.MakeStageConfigFromRecover() != null) base.Awake(world);
        else FightPages.ShowLost(world);
    }

    protected override FightSteps CreateEnteringBt(FightWorld world) =>
        AddLoading(new FightSteps("Entering", world).Wait(RecoverTime), world)
            .Do(world.BattleView.Darken).Close(FightPages.Loading)
            .Do(world.BattleView.InitSpawn).Do(() => Begin(world)).Do(End);

    /// <summary>
    /// Lets the fight go on, or begins it if that hasn't happened yet. Does nothing if the fight server has begun or ended it meanwhile.
    /// </summary>
    static void Begin(FightWorld world)
    {
        if (world.FightStatus != FightStatus.kEntering) return;
        if (world is { NetSystem: not null, FightStartTime: 0 })
        {
            world.BattleView.Brighten();
            FightIntro.Begin(world);
        }
        else world.FightStatus = FightStatus.kStartFight;
    }
}
