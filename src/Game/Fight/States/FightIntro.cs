/// <summary>
/// The steps from a found opponent to the first frame of the fight. They are the same when the player comes from the lobby and when he fights again.
/// </summary>
static class FightIntro
{
    /// <summary>
    /// Game time in seconds: until the opponent's sign "ready" appears, until the versus page closes, and then until the sign disappears.
    /// </summary>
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

    /// <summary>
    /// Begins a fight that only this device simulates. In other fights it tells the fight server that the player is ready. The server begins the
    /// fight when both players are.
    /// </summary>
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
