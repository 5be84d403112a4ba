/// <summary>The steps from a made match to the first frame that two entries into a fight share.</summary>
static class FightIntro
{
    /// <summary>Seconds of game time, from the versus page on.</summary>
    const float PrepareBoxDelay = 0.6f, VersusTime = 1, PrepareBoxTime = 1.5f;

    public static void AddLoading(FightSteps steps, FightWorld world, float first, float second)
    {
        var res = world.BattleResHelper;
        steps.Do(() => world.LoadingStart = Time.Now)
            .LoadNodes(res.GetWorldPreloadResEnsure).Progress(first)
            .LoadNodes(res.GetWorldPreloadResUnsure).LoadAssets(res.GetFightStartRes).Progress(second)
            .LoadAssets(res.GetStagePreloadRes).LoadAssets(() => world.IsDuel ? FightPages.OfDuel : []).Progress(100)
            .AwaitPictures()
            .Do(() => world.LoadingEnd = Time.Now)
            .Do(world.Awake).AwaitPictures();
    }

    public static void AddVersus(FightSteps steps, FightWorld world) => steps.DisableTouch()
        .Do(() => world.BattleView.EnableBlur(true))
        .Open(FightPages.Versus)
        .Do(() =>
        {
            world.BattleView.EnableBlur(false);
            world.BattleView.InitSpawn();
            world.BattleView.Later(PrepareBoxDelay, world.BattleView.ShowPrepareFloatBox);
        })
        .Wait(VersusTime).Close(FightPages.Versus)
        .Do(() => world.BattleView.HidePrepareFloatBox(PrepareBoxTime))
        .EnableTouch();

    /// <summary>Against a person the fight server says when both are ready.</summary>
    public static void Begin(FightWorld world)
    {
        if (world.NetSystem == null)
        {
            world.StartNow();
            return;
        }
        world.NetSystem.SendReady();
        world.BattleView.WaitForOpponent();
    }
}
