using System.Collections;
using QoCore.Dc;
using static MainUISubView;

/// <summary>
/// The lobby's home page: buttons that lead into fights, the player's level and rank, and tabs that open side pages. MainUI.Buttons.cs handles the
/// buttons.
/// </summary>
public sealed partial class MainUI : BaseUI
{
    /// <summary>Seconds for which the shop waits for its pictures at most.</summary>
    const float LongestWait = 0.3f;

    public SceneObject m_PullOutBottomBtn = null!, m_FightBtn = null!;

    /// <summary>The places to which gains fly, in the order of <see cref="FlyTargets"/>.</summary>
    public List<UiRect> m_FlyTargets = [];

    MainUISubView m_SubView = null!;
    bool m_HomeIsAway, m_IsComing = true;

    /// <summary>Held while the home view comes in. If another animation cuts that off, the lock ends by itself.</summary>
    TouchLock? m_Coming;

    /// <summary>Whether the home view is fully there and no side page covers it.</summary>
    public bool ShowsHome => !m_IsComing && m_SubView.ViewState == State.Normal;

    protected override void Awake()
    {
        base.Awake();
        m_SubView = GetComponent<MainUISubView>()!;
    }

    protected override void OnEnable()
    {
        this.Hear("MainUI:PullSideView", OnPullSide);
        this.Hear("MainUI:SideViewPulled", OnSidePulled);
        this.Hear("MainUI:PushSideView", OnPushSide);
        this.Hear("MainUI:SideViewPushed", OnSidePushed);
        this.Hear("MainUI:ShopViewInfoGot", OnShopGot);
        this.Hear("MainUI:ShopViewInfoFail", OnShopFailed);
        this.Hear("MainUI:BackToMain", BackToMainUI);
        this.Hear("Gb:OpenPageStart", _ => App.GameUIManager.HideToast());   // the toast may be about a button that the new page covers
    }

    protected override void BeforeActive(object?[] param)
    {
        TouchLock.TakeFor(0.2f);
        base.BeforeActive(param);
    }

    protected override void Start()
    {
        m_QoAnimator!.OnComplete += state =>
        {
            if (state.IsName("Push")) App.EventManager.Fire("Gb:GuideOpenPage", "MainUI_Home");
        };
        m_QoAnimator.Play("MainPageIn");
        App.DebugTestTime("main start");
        if (App.FirstEnterMainScene)
        {
            App.FirstEnterMainScene = false;
            App.DCModel.GetDcData<LoadStepDCData>(force: false)?.SetStepData(200);
        }
        App.AudioPlayer.PlayMusic("game_bgm.mp3");
        m_PullOutBottomBtn.SetActive(false);
        // After a start the glitch shows the page, not "ToggleIn". Duels that were cut off and rewards have to be handled in both cases.
        if (App.MainUIBreakdown) OnToggleIn();
        else App.EventManager.Fire("MainUI:BackToMain");
        // Asks after the news has asked for fights that were cut off, because the player can't press anything until that answer is there.
        this.After(0, static () => App.ModelManager.GetModel<Kx.Shop.ShopModel>().RequestShopClass(quietly: true));
        App.EventManager.Fire("MainUI:FlyTargetInited", m_FlyTargets);
    }

    /// <summary>Moves the home view away for a page that covers the lobby.</summary>
    public void ToggleOut(string? scene)
    {
        LogUtil.Instance?.Log("player miss main page ui: ToggleOut");
        m_IsComing = false;
        App.EventManager.Fire("MainUI:ToggleOut", scene);
        m_QoAnimator!.Play("ToggleOut");
    }

    public void ToggleIn()
    {
        LogUtil.Instance?.Log("player miss main page ui: ToggleIn");
        m_IsComing = true;
        App.EventManager.Fire("MainUI:ToggleIn");
        m_Coming = TouchLock.TakeFor(0.5f);
        m_QoAnimator!.Play("ToggleIn");
    }

    /// <summary>Called at the end of the "ToggleIn" animation.</summary>
    public void OnToggleIn()
    {
        m_IsComing = false;
        GetComponent<MainUIBackPopQueue>()?.DealPop();   // locks the screen as long as there is news
        m_Coming?.Free();
    }

    void BackToMainUI(object?[] args)
    {
        LogUtil.Instance?.Log("BackToMainUI");
        ToggleIn();
    }

    /// <summary>Ignores the answer when the player has chosen another tab meanwhile: the shop would cover that page, and later the lobby.</summary>
    void OnShopGot(object?[] args)
    {
        if (m_SubView.CurrentViewType == MainUIType.Shop) StartRoutine(PullShop());
    }

    /// <summary>
    /// Opens the shop when the pictures of its goods are ready. Touches are locked until then, so that no other page can be opened.
    /// </summary>
    static IEnumerator PullShop()
    {
        foreach (var goods in App.ModelManager.GetModel<Kx.Shop.ShopModel>().AllGoods()) GoodsLook.MakeReady(goods.goodData!);
        var touch = new TouchLock().Take();
        for (float begun = Time.Now; Assets.AreComing && Time.Now - begun < LongestWait;) yield return null;
        touch.Free();
        App.EventManager.Fire("MainUI:PullSideView", MainUIType.Shop);
    }

    void OnPullSide(object?[] args)
    {
        LogUtil.Instance?.Log("====onPullSide:", args[0]);
        m_PullOutBottomBtn.SetActive(false);
        if (!m_HomeIsAway) m_QoAnimator!.Play("Pull");   // between two side pages the home view is already away
        m_HomeIsAway = true;
        m_FightBtn.GetComponent<QOButton>()!.Enabled = false;
    }

    void OnSidePulled(object?[] args)
    {
        LogUtil.Instance?.Log("====onSidePulled:", args[0]);
        m_PullOutBottomBtn.SetActive(true);
        m_SubView.PageIsOut();
    }

    /// <summary>Brings the home view back, unless another side page follows.</summary>
    void OnPushSide(object?[] args)
    {
        LogUtil.Instance?.Log("====onPushSide:", args[0]);
        m_PullOutBottomBtn.SetActive(false);
        if (m_SubView.NextViewType is not (MainUIType.Home or MainUIType.None)) return;
        BringHomeBack();
    }

    void BringHomeBack()
    {
        App.EventManager.Fire("Gb:GuideBOpenPage", "MainUI_Home");
        m_HomeIsAway = false;
        m_QoAnimator!.Play("Push");
    }

    /// <summary>
    /// Called when a side page has closed. Does nothing if another side page has replaced it, because that one may be open already, or closing itself.
    /// </summary>
    void OnSidePushed(object?[] args)
    {
        LogUtil.Instance?.Log("====onSidePushed:", args[0]);
        if (m_SubView.NextViewType != MainUIType.Home || !Equals(args[0], m_SubView.CurrentViewType)) return;
        m_PullOutBottomBtn.SetActive(false);
        m_FightBtn.GetComponent<QOButton>()!.Enabled = true;
        m_SubView.Reset();
    }

    public void PlayPushEnd() { }

    /// <summary>If a side page has already made room for the shop, the home view comes back.</summary>
    void OnShopFailed(object?[] args)
    {
        m_PullOutBottomBtn.SetActive(false);
        m_FightBtn.GetComponent<QOButton>()!.Enabled = true;
        if (m_HomeIsAway) BringHomeBack();
        m_SubView.Reset();
    }
}
