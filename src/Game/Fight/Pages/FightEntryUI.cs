using QoCore.Dc;

/// <summary>
/// A page between the lobby and a fight. It begins the fight, and shows the search for an opponent, or the room in which the players of a brawl
/// gather, until the fight's loading page covers it.
/// </summary>
public abstract class FightEntryUI : BaseUI
{
    public SceneObject m_CloseChoosing = null!;
    public MatchingText m_Text = null!;

    /// <summary>The room in which the players of a brawl gather.</summary>
    public MainPrepareUIBrawlView m_BrawlView = null!;

    /// <summary>Whether the entry into the brawl's room has been reported to analytics.</summary>
    bool m_DcStart;
    bool m_IsJoining;

    /// <summary>Whether an opponent was found. The page then stays dark until the loading page covers it.</summary>
    protected bool Matched { get; private set; }

    /// <summary>The animation that shows the opponent who was found.</summary>
    protected abstract string FoundState { get; }

    protected BattleType m_BattleType { get; private set; }

    protected bool IsDuel => m_BattleType is BattleType.kNet or BattleType.kFake;

    protected bool IsMatching => m_Text.IsMatching || m_IsJoining;

    protected override void OnEnable()
    {
        this.Hear("Main:CancelMatch", OnCancelled);
        this.Hear("Main:MatchSuccess", OnMatched);
        this.Hear("Brawl:ModelStateUpdate", OnBrawlStateUpdate);
    }

    protected override void OnDisable() => StopMatching();

    void OnMatched(object?[] args)
    {
        Matched = true;
        m_QoAnimator!.Play(FoundState);
    }

    protected override Promise WillClose(object?[] param) => Matched ? PromiseUtil.Resolved() : AwaitPlayAnimation("MainPrepareUIToMain");

    protected override Promise WillOpen(object?[] param)
    {
        Matched = false;
        m_BattleType = (BattleType)Convert.ToInt32(param[0], System.Globalization.CultureInfo.InvariantCulture);
        if (IsDuel) m_QoAnimator!.Animator.SetTrigger("BattlePk");
        if (m_BattleType == BattleType.kBrawl) m_QoAnimator!.Animator.SetTrigger("BattleBrawl");
        m_CloseChoosing.SetActive(false);
        return PromiseUtil.Resolved();
    }

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        if (IsDuel) App.DCModel.CreateAndSend<PrepareStartDCData>();
        else if (m_BattleType == BattleType.kBrawl) App.DCModel.CreateAndSend<BrawlPrepareMainDCData>();
    }

    protected override void DidClose(object?[] param)
    {
        base.DidClose(param);
        if (IsDuel) App.DCModel.CreateAndSend<PrepareCancelDCData>();
    }

    protected void StartFight()
    {
        // A fight that was cut off may have been resumed while this page opened. Its loading will close the page.
        if (IsMatching || WorldRoot.Instance.FightWorld != null) return;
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
            // The shooting range doesn't wait for the server, so nothing may cover its first shots.
            SendChoice(m_BattleType == BattleType.kPvE ? HttpPriority.Low : HttpPriority.Unmasked);
            fight.Begin();
        }
        else SendChoice();
    }

    void ShowMatching()
    {
        m_QoAnimator!.Play("PrepareUIToMatching");
        m_Text.DoMatching();
        App.EventManager.Fire("Main:StartMatch");
    }

    void JoinBrawl()
    {
        m_QoAnimator!.Play("MainPrepareUIToMatchingBrawl");
        App.EventManager.Fire("Main:StartMatch");
        m_BrawlView.PreJoinStart();
        m_IsJoining = true;
        m_DcStart = false;
        if (!App.ModelManager.GetModel<BrawlModel>().StartJoin()) OnCancelled([]);
    }

    void OnBrawlStateUpdate(object?[] args)
    {
        switch (args[0])
        {
            case BrawlModel.State.ContinueJoin:
                m_BrawlView.JoinContinue();
                DcStart();
                break;
            case BrawlModel.State.JoinSuccess:
                DcStart();   // the entry isn't reported yet if the player pressed "Back" before the server's first answer
                m_BrawlView.JoinSuccess();
                break;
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

    /// <summary>Called by the joining animation.</summary>
    public void OnAnimationEventBrawlJoin() => m_BrawlView.JoinStart();

    /// <summary>Tells the server the chosen gun and clothes, which it has to know before it looks for an opponent.</summary>
    static void SendChoice(HttpPriority priority = HttpPriority.Unmasked)
    {
        App.ModelManager.GetModel<UserModel>().SendWeaponChoose(priority);
        App.ModelManager.GetModel<DressModel>().SendClothChoose();
    }

    protected override void Update()
    {
        if (m_IsJoining) m_BrawlView.UpdateView();
    }

    protected override void OnClick(Button button)
    {
        LogUtil.Instance?.Log("player miss main prepare:", button.Object.Name);
        switch (button.Object.Name)
        {
            case "BtnFire": StartFight(); break;
            case "BtnBrawlInfo": App.DCModel.CreateAndSend<BrawlPrepareClickInfoDCData>(); break;
            case "BtnBack" when IsMatching:
                App.EventManager.Fire("Battle:CancelMatch");
                App.AudioPlayer.PlaySound("game_click.ogg");
                break;
            case "BtnBack":
                Leave();
                App.ModelManager.GetModel<UserModel>().SendWeaponChoose();
                App.AudioPlayer.PlaySound("game_click_cancel.ogg");
                break;
        }
    }

    public void OnBtnBrawlInfo(QOButton button, QOButton.PointerState state) { }

    /// <summary>Called when the player goes back to the lobby before the search has begun.</summary>
    protected virtual void Leave() { }

    void OnCancelled(object?[] args)
    {
        StopMatching();
        CancelMatching();
    }

    void StopMatching()
    {
        m_Text.Stop();
        m_IsJoining = false;
    }

    /// <summary>Called when the search, or the wait in the brawl's room, has been cancelled.</summary>
    protected abstract void CancelMatching();
}
