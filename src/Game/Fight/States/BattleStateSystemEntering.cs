/// <summary>From the lobby into the street: loads behind the loading page, then shows who fights whom. After a restart only the loading.</summary>
public sealed class BattleStateSystemEntering(bool recovers) : IMiddleSystem
{
    /// <summary>Time to read why the lobby has gone.</summary>
    const float RecoverTime = 1;

    bool m_EnteringEnded;

    public void Awake(FightWorld world)
    {
        m_EnteringEnded = false;
        if (recovers && world.MakeStageConfigFromRecover() == null)
        {
            FightPages.ShowLost(world);
            return;
        }
        var steps = new FightSteps("Entering", world);
        if (recovers) steps.Wait(RecoverTime);
        steps.Open(FightPages.Loading, static () => App.GameUIManager.MessageLayer).CloseEntry().Do(world.RemoveLobby);
        FightIntro.AddLoading(steps, world, 60, 80);
        // What was loaded leaves much behind.
        steps.Do(() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false)).Close(FightPages.Loading);
        if (recovers) steps.Do(world.BattleView.InitSpawn).Do(() => world.FightStatus = FightStatus.kStartFight);
        else
        {
            FightIntro.AddVersus(steps, world);
            steps.Do(() => FightIntro.Begin(world));
        }
        steps.Do(() => m_EnteringEnded = true).Run();
    }

    public void Update(FightWorld world)
    {
        if (m_EnteringEnded && world.FightStatus != FightStatus.kEntering) world.ForwardToNextStatus(world.FightStatus);
    }
}
