using QoCore.Dc;

// Leaving a fight, and fighting again.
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

    /// <summary>No person was found in time: a machine plays the opponent.</summary>
    public void OnNetMatchFailed()
    {
        BattleType = BattleType.kFake;
        if (EntranceType != BattleEnteranceType.FightAgain) EntranceType = BattleEnteranceType.NetMatchFailed;
        FightSave = new();
    }

    public void QuitFight()
    {
        if (WorldRoot.Instance.FightWorld != this) return;
        if (IsDuel && FightStatus == FightStatus.kFighting) FightDCUtil.Report<FightEscapeDCData>(this);
        Stop();
        // A slow motion that is still running must not outlive its fight.
        Time.Scale = 1;
        App.ObjectPool.Destroy(BattleModel);
        App.ObjectPool.Destroy(BattleView);
        App.ObjectPool.GetPool<BattleWorldView>().Release();   // waiting there, it would keep the whole street
        App.ObjectPool.Destroy(BattleResHelper);
        DestroyNetSystem();
        WorldRoot.Instance.FightWorld = null;
        WorldRoot.Instance.Clear();
        BackToLobby();
        m_Hearing.End();
        App.ModelManager.GetModel<FightAiModel>().ClearData();
        App.ModelManager.GetModel<FightModel>().ClearData();
        if (BattleType == BattleType.kBrawl) App.ModelManager.GetModel<BrawlModel>().Quit();   // also one that has ended: its result may still be on the way
    }

    /// <summary>Nothing happens in it any more. The street stays until the player leaves.</summary>
    public void Stop()
    {
        IsLeft = true;
        FightStatus = FightStatus.kNone;
        (m_CurStateSystem as IDisposable)?.Dispose();
        m_CurStateSystem = null;
    }

    /// <summary>It can't go on, since something is missing that it needs: the player is back in the lobby, and told so.</summary>
    public void Break(Exception e)
    {
        LogUtil.Error(this, "the fight can't go on:", e.ToString());
        if (IsLeft) return;
        QuitFight();
        FightPages.ShowLost(this);
    }

    /// <summary>Once the loading page hides it.</summary>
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
            App.EventManager.Fire("Main:CancelMatch");   // the page that looks for an opponent closes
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

    /// <param name="uiName">The result page, which closes.</param>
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

    /// <summary>The next fight of a brawl: page, view and states stay.</summary>
    public void NextBrawlFight()
    {
        App.ObjectPool.Destroy(BattleModel);
        BattleModel = CreateModel();
        FightSave = new();
        FightPauseTime = 0;
        StageConfig = null;
        DestroyNetSystem();
        App.ModelManager.GetModel<FightAiModel>().ClearData();
        App.ModelManager.GetModel<FightModel>().ClearData();
    }
}
