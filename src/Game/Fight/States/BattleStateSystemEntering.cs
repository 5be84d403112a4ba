/// <summary>From the lobby into the street: loads behind the loading page, then shows who fights whom.</summary>
public class BattleStateSystemEntering : IMiddleSystem
{
    bool m_EnteringEnded;

    public virtual void Awake(FightWorld world)
    {
        m_EnteringEnded = false;
        CreateEnteringBt(world).Run();
    }

    FightSteps CreateEnteringBt(FightWorld world)
    {
        var steps = new FightSteps("Entering", world).Open(FightPages.Loading, static () => App.GameUIManager.MessageLayer).CloseEntry().Do(world.RemoveLobby);
        FightIntro.AddLoading(steps, world, 60, 80);
        // Behind the loading page nobody notices the pause, and what was loaded leaves much behind.
        steps.Do(() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true)).Close(FightPages.Loading);
        AddBeginning(steps, world);
        return steps.Do(() => m_EnteringEnded = true);
    }

    protected virtual void AddBeginning(FightSteps steps, FightWorld world)
    {
        FightIntro.AddVersus(steps, world);
        steps.Do(() => FightIntro.Begin(world));
    }

    public void Update(FightWorld world)
    {
        if (m_EnteringEnded && world.FightStatus != FightStatus.kEntering) world.ForwardToNextStatus(world.FightStatus);
    }
}

/// <summary>After a restart: only the loading, and the fight goes on.</summary>
public sealed class BattleStateSystemEnteringRecover : BattleStateSystemEntering
{
    public override void Awake(FightWorld world)
    {
        if (world.MakeStageConfigFromRecover() != null) base.Awake(world);
        else FightPages.ShowLost(world);
    }

    protected override void AddBeginning(FightSteps steps, FightWorld world) =>
        steps.Do(world.BattleView.InitSpawn).Do(() => world.FightStatus = FightStatus.kStartFight);
}
