using QoCore.Dc;

// This part leaves a fight, or begins another one after it.
public sealed partial class FightWorld
{
    const string MainRoot = Assets.Root + "Prefabs/Main/UI/MainPageUI.prefab", MainBack = Assets.Root + "Prefabs/Main/UI/MainSceneBack.prefab";

    bool m_LobbyRemoved;

    public BattleNetSystem CreateNetSystem()
    {
        DestroyNetSystem();
        return NetSystem = new(this);
    }

    public void DestroyNetSystem()
    {
        NetSystem?.Close();
        NetSystem = null;
    }

    /// <summary>Called when no person was found in time. The opponent will be a machine player.</summary>
    public void OnNetMatchFailed()
    {
        BattleType = BattleType.kFake;
        if (EntranceType != BattleEnteranceType.FightAgain) EntranceType = BattleEnteranceType.NetMatchFailed;
        FightSave = new();
    }

    public void QuitFight()
    {
        if (WorldRoot.Instance.FightWorld != this) return;
        Leave();
        App.ModelManager.GetModel<FightAiModel>().ClearData();
        App.ModelManager.GetModel<FightModel>().ClearData();
    }

    /// <summary>Called when the game returns to the launcher. The save stays, because the fight goes on after the login, as after a restart.</summary>
    void LevelMainSceneNotice(object?[] objs)
    {
        if (WorldRoot.Instance.FightWorld != this) return;
        BuildFightSave();
        Leave();
    }

    void Leave()
    {
        if (IsDuel && FightStatus == FightStatus.kFighting) FightDCUtil.Report<FightEscapeDCData>(this);
        Stop();
        // A slow motion may still be running, and the lobby needs normal speed.
        Time.Scale = 1;
        App.ObjectPool.Destroy(BattleModel);
        App.ObjectPool.Destroy(BattleView);
        App.ObjectPool.GetPool<BattleWorldView>().Release();   // a view that stays in the pool would keep the whole street in memory
        App.ObjectPool.Destroy(BattleResHelper);
        DestroyNetSystem();
        WorldRoot.Instance.FightWorld = null;
        WorldRoot.Instance.Clear();
        BackToLobby();
        m_Hearing.End();
        if (BattleType == BattleType.kBrawl) App.ModelManager.GetModel<BrawlModel>().Quit();   // or the brawl's result could still open a page
    }

    /// <summary>Ends everything that happens in the fight. The street stays visible until the player leaves.</summary>
    public void Stop()
    {
        IsLeft = true;
        FightStatus = FightStatus.kNone;
        (m_CurStateSystem as IDisposable)?.Dispose();
        m_CurStateSystem = null;
    }

    /// <summary>Called when an error stops the fight. Brings the player back to the lobby and shows a message there.</summary>
    public void Break(Exception e)
    {
        LogUtil.Error(this, "the fight can't go on:", e.ToString());
        if (IsLeft) return;
        QuitFight();
        FightPages.ShowLost(this);
    }

    /// <summary>Called as soon as the loading page hides the lobby.</summary>
    public void RemoveLobby()
    {
        m_LobbyRemoved = true;
        Assets.GoTo("fight");
        App.GameUIManager.RemoveScene(MainBack, GameUIManager.MAINSCENE_BG);
        App.GameUIManager.RemoveRoot(MainRoot);
    }

    void BackToLobby()
    {
        var pages = App.GameUIManager;
        if (!m_LobbyRemoved && pages.GetCurrentRootName() == MainRoot)
        {
            App.EventManager.Fire("Main:CancelMatch");   // closes the page that looks for an opponent
            if (pages.isUIShow(FightPages.Recover)) pages.PopPage(FightPages.Recover);
            return;
        }
        pages.Clear();
        pages.SetScene(MainBack, GameUIManager.MAINSCENE_BG).Catch(e => LogUtil.Error("ex:", e));
        pages.SetRoot(MainRoot);
    }

    public void FightBackToMainScene()
    {
        ReportChoice(SettleChooseType.kMainScene);
        QuitFight();
    }

    void ReportChoice(SettleChooseType choice)
    {
        if (!IsDuel) return;
        App.DCModel.CreateDcData<SettleChooseDCData>().next_choose = choice;
        App.DCModel.Send<SettleChooseDCData>();
    }

    /// <param name="uiName">The result page that is to close.</param>
    public void FightAgain(string uiName)
    {
        ReportChoice(SettleChooseType.kMoreMatch);
        App.BattleTipsHelper.EnterMatching(BattleType);
        FightAgainRelease();
        EntranceType = BattleEnteranceType.FightAgain;
        BattleModel = CreateModel();
        BattleView = CreateView();
        InstallStates();
        var steps = new FightSteps("FightAgain", this).DisableTouch().Close(uiName).Open(FightPages.Matching)
            .Do(() => ForwardToNextStatus(FightStatus.kMatching)).EnableTouch();
        steps.Run();
    }

    public void FightAgainRelease()
    {
        LogUtil.Instance?.Log("setted FightAgainRelease");
        BattleView.FightAgainRelease();
        App.ObjectPool.Destroy(BattleModel);
        App.ObjectPool.Destroy(BattleView);
        DestroyNetSystem();
        BattleResHelper.FightAgainRelease();
        FightSave = new();
        StageConfig = null;
        FightPauseTime = 0;
        FightStatus = FightStatus.kNone;
        App.GameUIManager.ClearRoot(BattleWorldView.MainUiPath);
    }

    /// <summary>
    /// Prepares the next fight of a brawl. The fight's page, the view and the states stay. So does the save, because the game may be closed before the
    /// server has taken the result.
    /// </summary>
    public void NextBrawlFight()
    {
        App.ObjectPool.Destroy(BattleModel);
        BattleModel = CreateModel();
        FightSave = new();
        FightPauseTime = 0;
        StageConfig = null;
        DestroyNetSystem();
        App.ModelManager.GetModel<FightAiModel>().ClearData();
    }
}
