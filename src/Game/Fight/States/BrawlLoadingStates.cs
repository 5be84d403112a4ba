// A whole brawl uses one FightWorld: the street is loaded once, then one fight follows the other. BrawlView says when each of them begins.

/// <summary>Loads the street for a brawl, then waits for the first round.</summary>
public sealed class BattleStateSystemBrawlEntering : IMiddleSystem
{
    const string LoadingPage = Assets.Root + "Battle/EnteringUI_V2/BrawlEnteringUI.prefab";

    static BrawlModel Brawl => App.ModelManager.GetModel<BrawlModel>();

    public void Awake(FightWorld world)
    {
        world.BattleModel.BgIndex = (int)(Brawl.GetBrawlInfo.ServerInfo.startTime % BattleWorldConfig.BgCount) + 1;
        world.LoadingStart = Time.Now;
        var res = world.BattleResHelper;
        new FightSteps("BattleStateSystemBrawlEntering", world).Open(LoadingPage, static () => App.GameUIManager.MessageLayer)
            .CloseEntry().HideOthers(LoadingPage).Do(world.RemoveLobby)
            .LoadNodes(res.GetWorldPreloadResEnsure).Progress(60).LoadAssets(res.GetStagePreloadRes).Progress(100).AwaitPictures()
            .Do(() =>
            {
                world.LoadingEnd = Time.Now;
                world.BattleView.Awake();
                world.BattleView.EnableBlur(true);
                if (Brawl is { IsRecoveringStatus: true, GetBrawlInfo.ServerInfo.playerStatus: ServerBrawlPlayerStatus.Fighting })
                    world.BattleView.Darken();
            })
            .Close(LoadingPage).Do(static () => Brawl.JoinSuccessLoadingDone()).Run();
    }

    public void Update(FightWorld world)
    {
        if (world.FightStatus != FightStatus.kEntering) world.ForwardToNextStatus(world.FightStatus);
    }
}

/// <summary>Prepares the next fight of a brawl when the server has found the opponent.</summary>
public class BattleStateSystemBrawlMatching : IMiddleSystem
{
    /// <summary>Seconds for which the versus page is shown.</summary>
    const float VersusTime = 1;

    /// <summary>The shortest time in seconds for which the search page, if it's open, shows the opponent who was found.</summary>
    const float FoundTime = 0.8f;

    bool m_Began, m_MatchSuccessBtOver;

    protected static BrawlModel Brawl => App.ModelManager.GetModel<BrawlModel>();

    public void Awake(FightWorld world)
    {
        world.BattleView.BrawlFightAgainRelease();
        if (Brawl.IsAiFight()) BeginWithMachine(world);
        else world.CreateNetSystem();
    }

    protected virtual void BeginWithMachine(FightWorld world)
    {
        world.MatchSuccessTime = App.TimeManager.HttpLocalMilliTimeStamp;
        world.FightStatus = FightStatus.kMatchSuccess;
    }

    public void Update(FightWorld world)
    {
        if (world.FightStatus == FightStatus.kFightEnd) world.ForwardToNextStatus(FightStatus.kFightEnd);
        else if (world.FightStatus != FightStatus.kMatching && !m_Began)
        {
            m_Began = true;
            var steps = new FightSteps("BattleStateSystemBrawlMatching.CreateMatchSuccessBt", world);
            CreateMatchSuccessBt(steps, world);
            steps.Do(() => m_MatchSuccessBtOver = true).Run();
        }
        else if (m_MatchSuccessBtOver) world.ForwardToNextStatus(world.FightStatus);
    }

    protected virtual void CreateMatchSuccessBt(FightSteps steps, FightWorld world)
    {
        if (world.NetSystem != null) world.MakeStageConfig_BrawlNet();
        else world.MakeStageConfig_BrawlFake();
        steps.LoadNodes(world.BattleResHelper.GetWorldPreloadResUnsure).LoadAssets(world.BattleResHelper.GetFightStartRes).Do(WantVersus)
            .Wait(App.GameUIManager.isUIShow(BrawlPages.Matching) ? FoundTime : 0).AwaitPictures().Do(Brawl.OthersFightPrepared)
            .Do(() =>
            {
                world.Awake();
                world.BattleView.HandleViewAction(new BattleViewActionBrawlHideWP());
            })
            .Open(FightPages.Versus)
            .Do(() =>
            {
                world.BattleView.EnableBlur(false);
                world.BattleView.InitSpawn();
                world.BattleView.ShowPrepareFloatBox();
            })
            .Wait(VersusTime).Close(FightPages.Versus).Do(() => world.BattleView.HidePrepareFloatBox(0));
    }

    /// <summary>Loads the pictures of the versus page. It opens over the search page, and by then none of them may be missing.</summary>
    static void WantVersus()
    {
        foreach (var image in App.GameUIManager.GetCachedUI(FightPages.Versus)?.Object.GetComponentsInChildren<Image>(true) ?? []) image.Sprite?.Texture.Want();
        foreach (int face in (ReadOnlySpan<int>)[App.GameDataManager.GetInfo<UserInfo>().ServerInfo.avatar, Brawl.GetFightMatchInfo.ServerInfo.enemyAvatar])
            App.GameResManager.GetRes<Sprite>(GameEnum.GetAvatarIconPathXL(face))?.Texture.Want();
    }
}

/// <summary>Resumes a brawl's fight after a restart.</summary>
public sealed class BattleStateSystemBrawlMatchingRecover : BattleStateSystemBrawlMatching
{
    protected override void BeginWithMachine(FightWorld world)
    {
        if (world.MakeStageConfig_BrawlFakeRecover() != null) world.FightStatus = FightStatus.kStartFight;
        else base.BeginWithMachine(world);
    }

    protected override void CreateMatchSuccessBt(FightSteps steps, FightWorld world)
    {
        if (world.FightStatus == FightStatus.kMatchSuccess && world.NetSystem == null)
        {
            base.CreateMatchSuccessBt(steps, world);
            return;
        }
        if (world.NetSystem != null) world.MakeStageConfig_BrawlNet();
        steps.LoadNodes(world.BattleResHelper.GetWorldPreloadResUnsure).LoadAssets(world.BattleResHelper.GetFightStartRes)
            .Do(Brawl.OthersFightPrepared).Do(world.Awake)
            .Do(() =>
            {
                world.BattleView.EnableBlur(false);
                world.BattleView.InitSpawn();
            });
    }
}
