using QoCore.Dc;
using static MainUISubView;

/// <summary>The lobby's tab bar. The chosen tab is twice as wide as the others; together they fill the screen's width.</summary>
public sealed class MainUIBottomBtns : Component
{
    const float WidthTime = 0.3f;
    const int Units = 6;

    public QOButton m_BtnEquip = null!, m_BtnShop = null!, m_BtnCloth = null!, m_BtnHome = null!, m_BtnGear = null!;

    MainUISubView m_SubView = null!;
    List<MainButtonAnim> m_BtnList = [];
    Sequence? m_Widths;
    MainCanvas m_Canvas = null!;
    float m_LaidOutFor;

    public MainButtonAnim EquipBtn => m_BtnEquip.GetComponent<MainButtonAnim>()!;
    public MainButtonAnim ShopBtn => m_BtnShop.GetComponent<MainButtonAnim>()!;
    public MainButtonAnim ClothBtn => m_BtnCloth.GetComponent<MainButtonAnim>()!;
    public MainButtonAnim HomeBtn => m_BtnHome.GetComponent<MainButtonAnim>()!;
    public MainButtonAnim GearBtn => m_BtnGear.GetComponent<MainButtonAnim>()!;

    float UnitWidth => m_Canvas.CanvasSize.X / Units;

    float WidthOf(MainButtonAnim tab) => UnitWidth * (tab.Selected ? 2 : 1);

    protected override void Awake()
    {
        m_SubView = GetComponent<MainUISubView>()!;
        m_Canvas = App.GameobjectFind.Find("Canvas")!.GetComponent<MainCanvas>()!;
        m_BtnList = [EquipBtn, ShopBtn, ClothBtn, HomeBtn, GearBtn];
        ShopBtn.OnAction = _ => StartRoutine(m_SubView.Pull(MainUIType.Shop));
        HomeBtn.OnAction = _ => StartRoutine(m_SubView.Push(MainUIType.Home));
        foreach (var tab in new[] { EquipBtn, ClothBtn, GearBtn })
            tab.OnAction = _ =>
            {
                if (tab.IsUnlocked) StartRoutine(m_SubView.Pull(tab.TabType));
                else tab.GetComponent<LevelUnlockTarget>()!.ShowLockToast();
            };
    }

    protected override void OnEnable()
    {
        HomeBtn.Selected = true;
        FillBar();
        HomeBtn.GetComponent<Animator>()?.Play("Selected");
        this.Hear("MainUI:PullSideView", OnPull);
        this.Hear("MainUI:PushSideView", OnPush);
        this.Hear("MainUI:SideViewPulled", EnableTabs);
        this.Hear("MainUI:SideViewPushed", EnableTabs);
        this.Hear("MainUI:ShopViewInfoFail", OnShopFailed);
        this.Hear("MainUI:TryPullSideView", OnTryPull);
        App.DCModel.CreateAndSend<ShopEntryDCData>();
    }

    void FillBar()
    {
        m_Widths?.Kill();
        m_LaidOutFor = UnitWidth;
        foreach (var tab in m_BtnList) tab.Rect.SetWidth(WidthOf(tab));
    }

    /// <summary>Fits the tabs to the window after its size has changed.</summary>
    protected override void LateUpdate()
    {
        if (UnitWidth != m_LaidOutFor) FillBar();
    }

    void OnPull(object?[] args) => Deselect(HomeBtn);

    void OnPush(object?[] args)
    {
        if (args.ElementAtOrDefault(1) is MainUIType.Home) SelectHome();
        if (m_BtnList.Find(tab => tab != HomeBtn && args[0] is MainUIType type && tab.TabType == type) is { } tab) Deselect(tab);
    }

    void SelectHome()
    {
        if (HomeBtn.Selected) return;
        HomeBtn.Selected = true;
        HomeBtn.GetComponent<Animator>()?.Play("Selected");
    }

    void OnShopFailed(object?[] args)
    {
        EnableTabs(args);
        SelectHome();
        Deselect(ShopBtn);
    }

    void OnTryPull(object?[] args)
    {
        if (args[0] is MainUIType.Shop) ShopBtn.OnClick();
    }

    /// <summary>Plays "Cancel" only on a selected tab. The home tab isn't selected any more when one side page follows another.</summary>
    void Deselect(MainButtonAnim tab)
    {
        if (tab.Selected) tab.GetComponent<Animator>()?.Play("Cancel");
        tab.Selected = false;
        UpdateButtonWidth();
    }

    void EnableTabs(object?[] args) => BottomClickEnable(true);

    public void BottomClickEnable(bool enabled)
    {
        foreach (var tab in m_BtnList) tab.GetComponent<QOButton>()!.Enabled = enabled;
    }

    public void UpdateButtonWidth()
    {
        m_Widths?.Kill();
        m_Widths = new Sequence();
        m_Widths.AppendInterval(0.01f);
        foreach (var tab in m_BtnList) m_Widths.Insert(0.01f, Tween.Value(() => tab.Rect.Width, tab.Rect.SetWidth, WidthOf(tab), WidthTime));
        m_Widths.SetEase(Ease.OutSine);
        m_Widths.Target = this;
    }
}
