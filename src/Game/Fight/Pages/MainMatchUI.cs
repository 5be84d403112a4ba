using Engine;

/// <summary>Starts the fight it was opened for and shows the search for an opponent until the fight takes over.</summary>
public class MainMatchUI : BaseUI
{
    public SceneObject m_CloseChoosing = null!, m_MatchObj = null!;
    public Label m_MatchingTxtBk = null!, m_MatchingTxtFr = null!, m_MatchingTxtBkShadow = null!, m_MatchingTxtFrShadow = null!;

    MatchingText m_Text = null!;
    BattleType m_BattleType;
    bool m_Matched;

    protected override void Awake()
    {
        base.Awake();
        m_Text = new(m_MatchingTxtBk, m_MatchingTxtFr, m_MatchingTxtBkShadow, m_MatchingTxtFrShadow);
    }

    protected override void OnEnable()
    {
        m_QoAnimator!.OnEvent += OnEvent;
        App.EventManager.Add("Main:CancelMatch", CancelMatching);
        App.EventManager.Add("Main:MatchSuccess", OnMatched);
    }

    protected override void OnDisable()
    {
        m_QoAnimator!.OnEvent -= OnEvent;
        App.EventManager.Remove("Main:CancelMatch", CancelMatching);
        App.EventManager.Remove("Main:MatchSuccess", OnMatched);
        m_Text.Stop();
    }

    protected override Promise WillOpen(object?[] param)
    {
        m_BattleType = (BattleType)Convert.ToInt32(param[0], System.Globalization.CultureInfo.InvariantCulture);
        if (m_BattleType is BattleType.kNet or BattleType.kFake) m_QoAnimator!.Animator.SetTrigger("BattlePk");
        m_CloseChoosing.SetActive(false);
        m_Matched = false;
        return PromiseUtil.Resolved();
    }

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        m_MatchObj.SetActive(false);
        StartFight();
    }

    void StartFight()
    {
        if (m_Text.IsMatching) return;
        if (m_BattleType is BattleType.kPvE or BattleType.kNet)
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
        m_Text.Start();
        App.EventManager.Fire("Main:StartMatch");
    }

    /// <summary>The server has to know gun and clothes before it looks for somebody.</summary>
    static void SendChoice()
    {
        App.ModelManager.GetModel<UserModel>().SendWeaponChoose();
        App.ModelManager.GetModel<DressModel>().SendClothChoose();
    }

    protected override void Update() => m_Text.Update();

    void OnMatched(object?[] args) => m_Matched = true;

    void OnEvent(string name)
    {
        if (name == "MatchSuccess") m_Text.Succeed();
    }

    protected override void OnClick(Button button)
    {
        LogUtil.Instance?.Log("player miss main prepare:", button.Object.Name);
        switch (button.Object.Name)
        {
            case "BtnFire": StartFight(); break;
            case "BtnBack" when m_Text.IsMatching: App.EventManager.Fire("Battle:CancelMatch"); break;
            case "BtnBack":
                App.ModelManager.GetModel<UserModel>().SendWeaponChoose();
                App.AudioPlayer.PlaySound("game_click_cancel.ogg");
                break;
        }
    }

    void CancelMatching(object?[] args)
    {
        m_Text.Stop();
        void Back() => App.EventManager.Fire("MainUI:BackToMain");
        App.GameUIManager.PopPage(FightPages.LobbyMatch).Then(_ => Back(), _ => Back());
    }

    /// <summary>An opponent who was found is shown for a moment first.</summary>
    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation(m_Matched ? "MatchSuccess" : "MainPrepareUIToMain");
}
