/// <summary>From the lobby into the street: loads behind the loading page, then shows who fights whom.</summary>
public class BattleStateSystemEntering : IMiddleSystem
{
    /// <summary>Seconds at least: the tram has a hint to read.</summary>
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
        // What was loaded leaves much behind.
        return steps.Do(() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false));
    }

    protected void End() => m_EnteringEnded = true;

    public void Update(FightWorld world)
    {
        if (m_EnteringEnded && world.FightStatus != FightStatus.kEntering) world.ForwardToNextStatus(world.FightStatus);
    }
}

/// <summary>After a restart: only the loading, and the fight goes on.</summary>
public sealed class BattleStateSystemEnteringRecover : BattleStateSystemEntering
{
    /// <summary>Time to read why the lobby has gone.</summary>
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

    /// <summary>Unless it has ended meanwhile. One that hasn't begun waits for him.</summary>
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
