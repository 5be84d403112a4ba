using System.Collections;
using QoCore.Dc;
using static MainUISubView;

/// <summary>
/// The lobby's home page: ways into fights, the player's standing, and the tabs that pull side pages over it. See MainUI.Buttons.cs.
/// </summary>
public sealed partial class MainUI : BaseUI
{
    /// <summary>Seconds for which pictures hold a page up.</summary>
    const float LongestWait = 0.3f;

    public SceneObject m_PullOutBottomBtn = null!, m_FightBtn = null!;

    /// <summary>Where gained things fly to, in the order of <see cref="FlyTargets"/>.</summary>
    public List<UiRect> m_FlyTargets = [];

    MainUISubView m_SubView = null!;
    bool m_HomeIsAway, m_IsComing = true;

    /// <summary>Its home view has come, and no side page takes its place.</summary>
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
        // The first time he is shown in another way; a duel that was cut off, or a reward, waits for him all the same.
        if (App.MainUIBreakdown) OnToggleIn();
        else App.EventManager.Fire("MainUI:BackToMain");
        App.ModelManager.GetModel<Kx.Shop.ShopModel>().RequestShopClass();
        App.EventManager.Fire("MainUI:FlyTargetInited", m_FlyTargets);
    }

    /// <summary>Another page covers the lobby.</summary>
    public void ToggleOut(string? scene)
    {
        m_IsComing = false;
        App.EventManager.Fire("MainUI:ToggleOut", scene);
        m_QoAnimator!.Play("ToggleOut");
    }

    public void ToggleIn()
    {
        m_IsComing = true;
        App.EventManager.Fire("MainUI:ToggleIn");
        TouchLock.TakeFor(0.5f);
        m_QoAnimator!.Play("ToggleIn");
    }

    /// <summary>Called at the end of the "ToggleIn" animation.</summary>
    public void OnToggleIn()
    {
        m_IsComing = false;
        GetComponent<MainUIBackPopQueue>()?.DealPop();
    }

    void BackToMainUI(object?[] args) => ToggleIn();

    /// <summary>Whoever has pressed another tab meanwhile would have it over that page, and over the lobby afterwards.</summary>
    void OnShopGot(object?[] args)
    {
        if (m_SubView.CurrentViewType == MainUIType.Shop) StartRoutine(PullShop());
    }

    /// <summary>It slides in when the pictures of what it sells are there; until then no other page can be asked for.</summary>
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
        m_PullOutBottomBtn.SetActive(false);
        if (!m_HomeIsAway) m_QoAnimator!.Play("Pull");   // from one side page to another there is nothing to move
        m_HomeIsAway = true;
        m_FightBtn.GetComponent<QOButton>()!.Enabled = false;
    }

    void OnSidePulled(object?[] args)
    {
        m_PullOutBottomBtn.SetActive(true);
        m_SubView.PageIsOut();
    }

    /// <summary>When one side page makes room for another, the home view stays away.</summary>
    void OnPushSide(object?[] args)
    {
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

    /// <summary>The page that made room for another one may be gone after that one has come.</summary>
    void OnSidePushed(object?[] args)
    {
        if (m_SubView.NextViewType != MainUIType.Home) return;
        m_PullOutBottomBtn.SetActive(false);
        m_FightBtn.GetComponent<QOButton>()!.Enabled = true;
        m_SubView.Reset();
    }

    /// <summary>The page that made room for the shop has gone already.</summary>
    void OnShopFailed(object?[] args)
    {
        m_PullOutBottomBtn.SetActive(false);
        m_FightBtn.GetComponent<QOButton>()!.Enabled = true;
        if (m_HomeIsAway) BringHomeBack();
        m_SubView.Reset();
    }
}
