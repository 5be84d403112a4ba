using static MainUISubView;

public sealed partial class MainUI
{
    const string TaskPage = Assets.Root + "Task/TaskUI.prefab",
        ReputationPage = Assets.Root + "Reputation/ReputationUI.prefab";

    protected override void OnClick(Button button)
    {
        if (m_HomeIsAway && button.Object != m_PullOutBottomBtn) return;   // pressed while it made room for a side page
        switch (button.Object.Name)
        {
            case "FightBtn":
                CheckReputationSleep();
                StartFight(BattleType.kNet);
                break;
            case "PvEBtn": StartFight(BattleType.kPvE, FightPages.Prepare); break;
            case "BrawlBtn" when IsOpen(button):
                App.GameDataManager.GetInfo<BrawlInfo>().ChangeBrawlId();
                App.DCModel.CreateAndSend<QoCore.Dc.BrawlStartDCData>();
                StartFight(BattleType.kBrawl);
                break;
            case "PropSetBtn" when IsOpen(button):
                ToggleOut(MainSetUpUI.Path);
                App.GameUIManager.PushPage(MainSetUpUI.Path);
                break;
            case "RankBtn":
                if (button.GetComponent<LevelUnlockTarget>() is { Unlock: false } locked)
                    button.GetComponent<MainRankBtn>()!.mainRankLockView.Show(locked.UnlockLevel);
                else ShowReputationRank();
                break;
            case "TaskBtn": ShowTask(); break;
            case "SettingBtn": ShowSetting(); break;
            case "FeedbackBtn": ShowFeedback(); break;
            case "ClickPlayerButton": App.EventManager.Fire("MainUI:BtnClickPlayer"); break;
            case "PullOutBottomBtn": StartRoutine(m_SubView.Push(MainUIType.Home)); break;
        }
    }

    /// <summary>Says so when it isn't.</summary>
    static bool IsOpen(Button button)
    {
        if (button.GetComponent<LevelUnlockTarget>() is not { Unlock: false } locked) return true;
        locked.ShowLockToast();
        return false;
    }

    void StartFight(BattleType type, string page = FightPages.LobbyMatch)
    {
        App.BattleTipsHelper.EnterMatching(type);
        ToggleOut(null);
        App.GameUIManager.HideGains();
        App.GameUIManager.PushPage(page, type);
    }

    /// <summary>Between two seasons duels win no stars.</summary>
    static void CheckReputationSleep()
    {
        if (App.GameDataManager.GetInfo<PrestigeInfo>().IsInSeaonSleeping())
            App.GameUIManager.ShowToast(App.LocalizeManager.GetText("reputation_season_sleep_hit"));
    }

    public void ShowTask() => App.GameUIManager.PushPage(TaskPage);

    public void ShowFeedback() => App.GameUIManager.PushPage(FeedBackUI.Path);

    public void ShowSetting()
    {
        App.DCModel.CreateAndSend<QoCore.Dc.ClickSettingBtnDCData>();
        App.RunletManager.Invoke("OpenSettingUI");
    }

    /// <summary>For the button of something that is still to come.</summary>
    public void ShowModuleNotOpen(SceneObject obj)
    {
        m_FightBtn.GetComponent<QOButton>()!.Enabled = true;
        obj.GetComponent<Animator>()?.SetTrigger("Cancel");
        App.GameUIManager.ShowToast(App.LocalizeManager.GetText("module_hasnot_open"));
    }

    /// <summary>The avatar shows himself as he is dressed now.</summary>
    public void OnClickAlterCloth() => App.EventManager.Fire("MainUI:BtnAlterCloth");

    /// <summary>Not for somebody who was sent to the launcher meanwhile.</summary>
    public void ShowReputationRank() => App.GameHttpManager.GetPrestgeInfo(true).Then(_ =>
    {
        if (this.Alive()) App.GameUIManager.PushPage(ReputationPage);
    }, _ => { });
}
