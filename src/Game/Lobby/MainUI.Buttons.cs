using static MainUISubView;

public sealed partial class MainUI
{
    const string TaskPage = Assets.Root + "Task/TaskUI.prefab",
        ReputationPage = Assets.Root + "Reputation/ReputationUI.prefab";

    protected override void OnClick(Button button)
    {
        if (m_HomeIsAway && button.Object != m_PullOutBottomBtn) return;   // the press came while the home view made room for a side page
        switch (button.Object.Name)
        {
            case "FightBtn":
                LogUtil.Instance?.Log("player miss main page ui: FightBtn");
                StartFight(BattleType.kNet);
                CheckReputationSleep();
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

    /// <summary>Whether the button is unlocked. If it isn't, a toast says so.</summary>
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

    /// <summary>Between two seasons, tells the player that duels win no stars.</summary>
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

    /// <summary>For buttons of features that don't exist yet.</summary>
    public void ShowModuleNotOpen(SceneObject obj)
    {
        m_FightBtn.GetComponent<QOButton>()!.Enabled = true;
        obj.GetComponent<Animator>()?.SetTrigger("Cancel");
        App.GameUIManager.ShowToast(App.LocalizeManager.GetText("module_hasnot_open"));
    }

    /// <summary>Announces that the outfit has changed. Without a <see cref="DressAction"/> the avatar keeps the clothes that it shows.</summary>
    public void OnClickAlterCloth() => App.EventManager.Fire("MainUI:BtnAlterCloth");

    /// <summary>Opens the season's page, unless the player was sent to the launcher before the answer came.</summary>
    public void ShowReputationRank() => App.GameHttpManager.GetPrestgeInfo(true).Then(_ =>
    {
        if (this.Alive()) App.GameUIManager.PushPage(ReputationPage);
    }, ServerError.Toast);
}
