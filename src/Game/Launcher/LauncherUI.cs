using QoCore.Dc;

using RoRid.Api;

/// <summary>
/// The launcher's page. It goes through its list of steps, and opens the lobby when the last one has succeeded. A step that is running or has failed
/// is asked again in the next frame.
/// </summary>
public sealed partial class LauncherUI : Component
{
    public FloatBar floatBar = null!;
    public LauncherPrivacyUI privacyStatementUI = null!;
    public UpdateGameUI updateGameUI = null!;
    public LauncherProgressSlider progressSlider = null!;
    public SceneObject infoNode = null!, privacyNode = null!, gameTitlePellmark = null!, gameTitleDuskvane = null!;
    public QOButton BtnVisitor = null!, btnGooglePlay = null!, btnApple = null!, btnHuawei = null!, btnCheck = null!, btnPrivacy = null!;
    public Label btnGuestTxt = null!, btnGoogleTxt = null!, btnAppleTxt = null!, btnHuaweiTxt = null!, readText = null!, privacyText = null!;
    public Image m_CheckSelect = null!, m_CheckUnSelect = null!;
    public Label downloadSpeedHitBk = null!, loadingProgressHitBk = null!, loadingHitBk = null!, gameVersion = null!, m_ClickThreeTimesTxt = null!;

    /// <summary>Whether the player has logged in at the platform or plays as a guest.</summary>
    [NonSerialized] public bool loginSuccess;

    List<LauncherData>? m_LauncherSteps = [];
    int m_CurLauncherStepIndex;
    LoadStepDCData? m_LoadStepDCData;
    QoUserInfo? m_QoUserInfo;

    protected override void Awake()
    {
        bool pellmark = App.Channel == EnumChannel.kHuaWei;
        gameTitlePellmark.SetActive(pellmark);
        gameTitleDuskvane.SetActive(!pellmark);
        m_ClickThreeTimesTxt.Object.SetActive(App.AllWhiteUser);
        StartLauncher();
    }

    protected override void Start()
    {
        var sdk = App.SdkClient;
        sdk.OnLogin += OnLoginCallback;
        WhenDestroyed(() => sdk.OnLogin -= OnLoginCallback);
    }

    protected override void Update()
    {
        if (m_QoUserInfo != null) LoginCallback(m_QoUserInfo);
        UpdateLauncherStep();
    }

    public void StartLauncher()
    {
        HideAllUIInfo();
        App.GameUIManager.SetRoot();
        switch (App.EnumLauncher)
        {
            case EnumLauncher.kGameUpdate: GameUpdate(); break;
            case EnumLauncher.kResUpdate: Announce("res_update", ResUpdate); break;
            case EnumLauncher.kMultiLogin: Announce("multi_login", MultiLogin); break;
            case EnumLauncher.kChangeServer: Announce("server_update", ChangeServer); break;
            default: NormalEnteringLauncher(); break;
        }
        m_CurLauncherStepIndex = 0;
        UpdateLauncherStep();
        App.EnumLauncher = EnumLauncher.kEngineStart;
    }

    /// <summary>Tells the player why the game is back at the launcher. The launch starts after the answer.</summary>
    void Announce(string text, Action start)
    {
        App.UpdateManager.Stop();
        App.GetManager<MessageBoxes>().Clear();
        App.GameHttpManager.Recycle();   // else an answer meant for the lobby or a fight would open its page here
        App.GameUIManager.Clear();   // else a guide or page that the lobby began just before would lock the screen for good
        MessageBoxUI.Show(new MessageBoxParam
        {
            Message = App.LocalizeManager.GetText(text + "_alert"),
            BtnYesText = App.LocalizeManager.GetText(text + "_ok"),
            Callback = _ => start(),
        }).Catch(_ => start()); // the launch starts even if the message can't be shown
    }

    void NormalEnteringLauncher()
    {
        Time.TargetFrameRate = 60;
        App.SdkClient.InitDc("");
        m_LoadStepDCData = App.DCModel.CreateDcData<LoadStepDCData>();
        m_LoadStepDCData.Init();
        SendLaunDcData(5);
        SendLaunDcData(15);
        BuildSteps(EnumLauncher.kEngineStart);
    }

    void GameUpdate()
    {
        StartOver();
        App.UpdateCheck.NeedUpdateGame = true;
        BuildSteps(EnumLauncher.kGameUpdate);
    }

    void MultiLogin()
    {
        App.ModelManager.GetModel<ClientModel>().ClearClientUserInfo();
        App.ModelManager.GetModel<PlatUserModel>().PlatUid = "";
        StartOver();
        App.MainUIBreakdown = true;
        BuildSteps(EnumLauncher.kMultiLogin);
    }

    void ResUpdate() => UpdateResources(EnumLauncher.kResUpdate);

    void ChangeServer() => UpdateResources(EnumLauncher.kChangeServer);

    void UpdateResources(EnumLauncher mode)
    {
        StartOver();
        App.UpdateCheck.NeedUpdateRes = true;
        App.MainUIBreakdown = true;
        BuildSteps(mode);
    }

    void StartOver()
    {
        App.GameUIManager.Clear();   // pages that the lobby was about to open must not appear while the game has no data
        App.ReleaseAllManager();
        App.NecessaryManagerInit();
        App.GameUIManager.SetRoot();
    }

    void UpdateLauncherStep()
    {
        if (m_LauncherSteps == null || m_CurLauncherStepIndex >= m_LauncherSteps.Count) return;
        var steps = m_LauncherSteps;
        for (int i = m_CurLauncherStepIndex; i < steps.Count; i++)
        {
            m_CurLauncherStepIndex = i;
            if (steps[i].node.Execute([]) != NodeResultType.kSuccess) return;
            if (m_CurLauncherStepIndex != i) return; // the step has jumped to another one
        }
        LoadMain();
        m_CurLauncherStepIndex = steps.Count;
    }

    /// <summary>Continues with this step, or with the first one if the list doesn't have it. All steps from there on run again.</summary>
    public void SetLauncherStep(LauncherStep step)
    {
        if (m_LauncherSteps == null) return;
        foreach (var entry in m_LauncherSteps) entry.ResetResult();
        m_CurLauncherStepIndex = Math.Max(0, m_LauncherSteps.FindLastIndex(entry => entry.launcherStep == step));
    }

    void LoadMain()
    {
        App.DebugTestTime("LoadMain");
        SendLaunDcData(190);
        App.Init();
        App.DebugTestTime("App Init");
        foreach (var entry in m_LauncherSteps!) App.ObjectPool.Destroy(entry);
        App.ObjectPool.GetPool<LauncherData>().Release();   // entries that remain in the pool would keep this page in memory
        m_LauncherSteps = null;
        if (App.LoginChannel == LoginChannel.kNone) App.SettingManager.LocalUid = App.ModelManager.GetModel<PlatUserModel>().Uid.ToString();
        App.TimeManager.OnApplicationResume();
        App.DebugTestTime("start load main");
        App.ChangeScene("main", isAsync: true);
        App.GameUIManager.Clear();
        App.SdkClient.OnLogin -= OnLoginCallback; // this page stays until the lobby has loaded, which handles logins itself
    }

    void HideAllUIInfo()
    {
        infoNode.SetActive(false);
        updateGameUI.Object.SetActive(false);
        privacyStatementUI.Object.SetActive(false);
        floatBar.Object.SetActive(false);
    }

    /// <summary>Called when the servers don't answer. The player can try again or end the game.</summary>
    public void AskRetry(Action again)
    {
        string reason = App.GlobalData.TakeNotice();
        if (reason.Length == 0) reason = App.LaunLocalizeManager.GetText("loadingui_noAnswer");
        updateGameUI.AskPlainly(reason, "loadingui_again", "updateui_updateHit_Cancel", yes =>
        {
            if (!yes)
            {
                Host.Current.Quit();
                return;
            }
            updateGameUI.Hide();
            again();
        });
    }

    /// <summary>Shows what the servers report about the saved progress, if anything, before the player logs in.</summary>
    public void TellNotice(Action then)
    {
        if (App.GlobalData.TakeNotice() is not { Length: > 0 } notice) then();
        else updateGameUI.AskPlainly(notice, "loadingui_notice_ok", null, _ =>
        {
            updateGameUI.Hide();
            then();
        });
    }

    /// <summary>
    /// Tells the player that the launch has failed, and ends the game. A new installation is suggested only for missing or damaged files, because it
    /// doesn't help against a full disk or missing rights.
    /// </summary>
    public void TellBroken(Exception e)
    {
        bool isDisk = e is UnauthorizedAccessException or IOException and not (FileNotFoundException or DirectoryNotFoundException);
        string text = App.LaunLocalizeManager.GetText(isDisk ? "loadingui_disk" : "loadingui_broken");
        updateGameUI.AskPlainly(isDisk ? $"{text}\n{e.Message}" : text, "updateui_updateHit_Cancel", null, _ => Host.Current.Quit(1));
    }

    public void CheckPrivacy()
    {
        bool agreed = App.SettingManager.AgreePrivacy;
        m_CheckSelect.Object.SetActive(agreed);
        m_CheckUnSelect.Object.SetActive(!agreed);
    }

    /// <summary>Reports the step to analytics, but only when the game has just been started, not when it comes back to the launcher.</summary>
    public void SendLaunDcData(int step)
    {
        m_LoadStepDCData?.SetStepData(step);
    }

    public void SetLoginType(string type)
    {
        if (m_LoadStepDCData != null) m_LoadStepDCData.login_account_type = type;
    }
}
