using QoCore.Dc;

/// <summary>Starts the fight it was opened for and shows the search for an opponent until the fight takes over.</summary>
public class MainMatchUI : BaseUI
{
    public SceneObject m_CloseChoosing = null!, m_MatchObj = null!, m_BtnBack = null!;
    public MatchingText m_Text = null!;

    /// <summary>The room that a brawl begins in.</summary>
    public MainPrepareUIBrawlView m_BrawlView = null!;

    BattleType m_BattleType;
    bool m_Matched, m_IsJoining, m_DcStart;
    float m_OpenedAt;

    bool IsDuel => m_BattleType is BattleType.kNet or BattleType.kFake;

    protected override void OnEnable()
    {
        App.EventManager.Add("Main:CancelMatch", CancelMatching);
        App.EventManager.Add("Main:MatchSuccess", OnMatched);
        App.EventManager.Add("Brawl:ModelStateUpdate", OnBrawlStateUpdate);
    }

    protected override void OnDisable()
    {
        App.EventManager.Remove("Main:CancelMatch", CancelMatching);
        App.EventManager.Remove("Main:MatchSuccess", OnMatched);
        App.EventManager.Remove("Brawl:ModelStateUpdate", OnBrawlStateUpdate);
        m_IsJoining = false;
        m_Text.Stop();
    }

    protected override Promise WillOpen(object?[] param)
    {
        m_BattleType = (BattleType)Convert.ToInt32(param[0], System.Globalization.CultureInfo.InvariantCulture);
        if (IsDuel) m_QoAnimator!.Animator.SetTrigger("BattlePk");
        if (m_BattleType == BattleType.kBrawl) m_QoAnimator!.Animator.SetTrigger("BattleBrawl");
        m_CloseChoosing.SetActive(false);
        m_Matched = false;
        return PromiseUtil.Resolved();
    }

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        m_MatchObj.SetActive(false);
        m_OpenedAt = Time.RealNow;
        if (IsDuel) App.DCModel.CreateAndSend<PrepareStartDCData>();
        StartFight();
    }

    protected override void DidClose(object?[] param)
    {
        base.DidClose(param);
        if (!IsDuel) return;
        var end = App.DCModel.CreateDcData<PrepareReadyDCData>();
        (end.prepare_result, end.duration) = (m_Matched ? PrepareResult.kFinish : PrepareResult.kEscape, (int)(Time.RealNow - m_OpenedAt));
        App.DCModel.Send<PrepareReadyDCData>();
        App.DCModel.CreateAndSend<PrepareCancelDCData>();
    }

    void StartFight()
    {
        if (m_Text.IsMatching || m_IsJoining) return;
        if (m_BattleType == BattleType.kBrawl)
        {
            SendChoice();
            JoinBrawl();
        }
        else if (m_BattleType is BattleType.kPvE or BattleType.kNet)
        {
            FightWorld fight = new(m_BattleType, BattleEnteranceType.MainUI);
            WorldRoot.Instance.FightWorld = fight;
            if (m_BattleType == BattleType.kNet) ShowMatching();
            SendChoice();
            fight.Begin();
        }
        else SendChoice();
    }

    void ShowMatching()
    {
        m_QoAnimator!.Play("PrepareUIToMatching");
        m_Text.Begin();
        App.EventManager.Fire("Main:StartMatch");
    }

    void JoinBrawl()
    {
        m_QoAnimator!.Play("MainPrepareUIToMatchingBrawl");
        m_BrawlView.PreJoinStart();
        m_IsJoining = true;
        m_DcStart = false;
        App.ModelManager.GetModel<BrawlModel>().StartJoin();
        App.EventManager.Fire("Main:StartMatch");
    }

    void OnBrawlStateUpdate(object?[] args)
    {
        switch (args[0])
        {
            case BrawlModel.State.ContinueJoin:
                m_BrawlView.JoinContinue();
                DcStart();
                break;
            case BrawlModel.State.JoinSuccess: m_BrawlView.JoinSuccess(); break;
            case BrawlModel.State.CancelJoinSuccess: m_BrawlView.Reset(); break;
        }
    }

    void DcStart()
    {
        if (m_DcStart) return;
        m_DcStart = true;
        long now = App.TimeManager.HttpLocalMilliTimeStamp, left = App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo.statusEnd - now;
        App.DCModel.CreateDcData<BrawlMatchStartDCData>().estimated_time = (left / 1000).ToString(System.Globalization.CultureInfo.InvariantCulture);
        App.DCModel.Send<BrawlMatchStartDCData>();
        App.DCModel.CreateDcData<BrawlMatchEndDCData>().matchStartTime = now;
    }

    /// <summary>The joining animation calls it.</summary>
    public void OnAnimationEventBrawlJoin() => m_BrawlView.JoinStart();

    /// <summary>The server has to know gun and clothes before it looks for somebody.</summary>
    static void SendChoice()
    {
        App.ModelManager.GetModel<UserModel>().SendWeaponChoose();
        App.ModelManager.GetModel<DressModel>().SendClothChoose();
    }

    protected override void Update()
    {
        if (m_IsJoining) m_BrawlView.UpdateView();
        // Once somebody is found there's no way back.
        m_BtnBack.SetActive(!IsDuel || WorldRoot.Instance.FightWorld is not { FightStatus: > FightStatus.kMatching });
    }

    void OnMatched(object?[] args) => m_Matched = true;

    protected override void OnClick(Button button)
    {
        LogUtil.Instance?.Log("player miss main prepare:", button.Object.Name);
        switch (button.Object.Name)
        {
            case "BtnFire": StartFight(); break;
            case "BtnBrawlInfo": App.DCModel.CreateAndSend<BrawlPrepareClickInfoDCData>(); break;
            case "BtnBack" when m_Text.IsMatching || m_IsJoining:
                App.EventManager.Fire("Battle:CancelMatch");
                App.AudioPlayer.PlaySound("game_click.ogg");
                break;
            case "BtnBack":
                App.ModelManager.GetModel<UserModel>().SendWeaponChoose();
                App.AudioPlayer.PlaySound("game_click_cancel.ogg");
                break;
        }
    }

    void CancelMatching(object?[] args)
    {
        m_Text.Stop();
        m_IsJoining = false;
        void Back() => App.EventManager.Fire("MainUI:BackToMain");
        App.GameUIManager.PopPage(FightPages.LobbyMatch).Then(_ => Back(), _ => Back());
    }

    /// <summary>An opponent who was found is shown for a moment first.</summary>
    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation(m_Matched ? "MatchSuccess" : "MainPrepareUIToMain");
}
