/// <summary>The page that tells the player that a duel which was cut off goes on.</summary>
public sealed class BattleRecoverUI : BaseUI
{
    const float m_DotUpdateTime = 0.3f;

    public Label m_RecoverTxtBk = null!, m_RecoverTxtFr = null!;

    string[] m_RecoverStrs = [];
    float m_DotUpdateTimer = m_DotUpdateTime;
    int m_DotIndex;

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        string text = App.LocalizeManager.GetText("RecoverUI_HitText");
        m_RecoverStrs = [text, text + ".", text + "..", text + "..."];
        FitWidth(true);
        ShowText(3);
        (m_DotUpdateTimer, m_DotIndex) = (m_DotUpdateTime, 0);
    }

    protected override void Update() => Recovering();

    void Recovering()
    {
        if (m_RecoverStrs.Length == 0 || (m_DotUpdateTimer -= Time.Delta) > 0) return;
        m_DotUpdateTimer = m_DotUpdateTime;
        FitWidth(false);
        ShowText(m_DotIndex);
        m_DotIndex = (m_DotIndex + 1) % m_RecoverStrs.Length;
    }

    /// <summary>
    /// Switches on or off that the label takes the width of its text. It's on only for the text with all dots, so that the text doesn't move while
    /// the dots change.
    /// </summary>
    void FitWidth(bool on)
    {
        var fitter = m_RecoverTxtBk.Object.GetOrAddComponent<SizeFitter>();
        (fitter.Enabled, fitter.FitWidth) = (on, true);
    }

    void ShowText(int index) => m_RecoverTxtBk.Text = m_RecoverTxtFr.Text = m_RecoverStrs[index];
}

/// <summary>The page that tells how a duel or brawl ended while the player was away, and what it has given.</summary>
public sealed class BattleInterruptUI : BaseUI
{
    public const string Path = Assets.Root + "Prefabs/Battle/UI/BattleInterruptUI.prefab";

    public Label m_Title = null!, m_Content = null!;
    public UiRect m_RewardContainer = null!;
    public SceneObject m_ItemClass = null!;
    public ResultRewardBar m_RewardBar = null!;

    public List<Gain>? Gains { get; private set; }

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive([]);
        Gains = param.FirstOrDefault() as List<Gain>;
        var result = App.ModelManager.GetModel<BattleRewardModel>().InterruptResult;
        m_Content.SetKey(param.ElementAtOrDefault(1) as string ?? $"ui_interrupt_text_{(int)result}");
    }

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        m_RewardBar.SetData(Gains ?? []);
    }

    protected override void OnClick(Button button)
    {
        if (m_IsShow) App.GameUIManager.PopPage(Path);
    }

    protected override Promise WillOpen(object?[] param) => AwaitPlayAnimation("Open");

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");
}

/// <summary>Covers the street when the player has died: two eyelids close, and open again on the result page.</summary>
public sealed class BattleSelfDeadUI : BaseUI
{
    public const string Path = Assets.Root + "Prefabs/Battle/UI/BattleSelfDeadUI.prefab";

    /// <summary>Seconds until the eyelids are closed.</summary>
    public const float ClosingTime = 0.5f;

    BattleViewHandlerPlayerDead? m_AnimController;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive([]);
        m_AnimController = param.FirstOrDefault() as BattleViewHandlerPlayerDead;
    }

    /// <summary>Doesn't wait until the eyelids are closed. Puts this page below all others of its layer.</summary>
    protected override Promise WillOpen(object?[] param)
    {
        GetComponent<QOAnimator>()!.PlayAndOnComplete("SelfDeadMask", () =>
        {
            if (App.GameUIManager.isUIShow(Path)) App.GameUIManager.PopPage(Path);   // the page is closed already if the player has gone home
        });
        Transform.SiblingIndex = 0;
        return PromiseUtil.Resolved();
    }

    /// <summary>Called by the animation when the eyelids are closed.</summary>
    public void DealEndUI() => m_AnimController?.EndBattle();

    protected override Promise WillClose(object?[] param)
    {
        m_AnimController?.ResetScene();
        return AwaitPlayAnimation("SelfDeadMaskOpenEye");
    }
}

/// <summary>The page that tells the player that the opponent has left before the fight began.</summary>
public sealed class BattleEnemyEscapeHintUI : BaseUI
{
    protected override Promise WillOpen(object?[] param) => AwaitPlayAnimation("Open");

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    protected override void OnClick(Button button)
    {
        if (button.Object.Name != "BtnConfirm") return;
        WorldRoot.Instance.FightWorld?.QuitFight();
        // Quitting the fight closes this page only if the loading had already removed the lobby.
        if (App.GameUIManager.isUIShow(FightPages.OpponentLeft)) App.GameUIManager.PopPage(FightPages.OpponentLeft);
    }
}

/// <summary>Marks a button that leaves the fight.</summary>
public sealed class BattleQuitBtn : Component;
