using static MainUISubView;

/// <summary>
/// The room behind the lobby's pages, with the player's avatar. The avatar appears in a flash of light, answers taps, and makes room for side pages.
/// </summary>
public sealed partial class MainSceneBack : BaseUI
{
    const string AvatarPath = Assets.Root + "Prefabs/Main/UI/Avatar.prefab",
        Tint = Assets.Root + "Textures/MainBg/MainBg/TY_{0}.png";

    /// <summary>The lobby's name for <see cref="Assets.GoTo"/>.</summary>
    public const string Place = "lobby";

    const float FirstLight = 1, Light = 0.6f, StepTime = 0.35f;

    public SceneObject m_Room = null!;

    /// <summary>The colours of the side page. They lie behind the avatar and cover the room.</summary>
    public Image m_RollImage = null!;

    /// <summary>The colours of the previous side page, shown below the new ones until those have faded in.</summary>
    public Image m_LastRoll = null!;
    public Animator m_SafeAreaGround = null!;

    /// <summary>
    /// The lamp that shines when the avatar arrives or leaves for a fight. After a start of the program it searches for the avatar first.
    /// </summary>
    public FrameEffect m_Arrival = null!;

    public PlayerReflection m_ReflectShadow = null!;

    /// <summary>
    /// Where the avatar's feet stand, and its scale. It faces the same way everywhere, because a turn on the way would look like a card that flips
    /// over. At the shooting range it is smaller, so that the task and the tip above it don't cover hat and gun.
    /// </summary>
    public UiRect m_HomePlace = null!, m_EquipPlace = null!, m_DressPlace = null!, m_SetUpPlace = null!, m_RangePlace = null!;

    /// <summary>Holds the light behind a better gun. It's visible only on the equipment page, because the avatar stands elsewhere on other pages.</summary>
    public CanvasGroup m_GunLight = null!;

    /// <summary>The parts of the room in front of the avatar. They are moved to a canvas of their own.</summary>
    public SceneObject m_Front = null!;

    SceneObject? m_Avatar;
    MainScenePlayerView m_PlayerView = null!;
    SpineFade? m_SpineFade;
    Tween? m_RollFade;

    /// <summary>
    /// The pictures with the side pages' colours. All are kept loaded, because each covers the whole screen as soon as its tab is pressed.
    /// </summary>
    readonly List<Sprite> m_Tints = [];

    protected override void Awake()
    {
        base.Awake();
        Assets.GoTo(Place);
    }

    protected override void OnEnable()
    {
        this.Hear("MainUI:BtnAlterCloth", OnAlterCloth);
        this.Hear("MainUI:PlayerWeaponLevelUp", _ => Celebrate("BetterGun"));
        this.Hear("MainUI:NewLevel", _ => Celebrate("LevelUp"));
        this.Hear("Main:StartMatch", OnMatchStart);
        this.Hear("Main:CancelMatch", OnMatchCancel);
        this.Hear("MainUI:PullSideView", OnPull);
        this.Hear("MainUI:PushSideView", OnPush);
        this.Hear("MainUI:ShopViewInfoFail", _ => ShowRoom());
        this.Hear("MainUI:ToggleOut", OnToggleOut);
        this.Hear("MainUI:ToggleIn", OnToggleIn);
        this.Hear("MainUI:RangeOpened", _ => StepOnFloor(m_RangePlace));
        this.Hear("MainUI:BtnClickPlayer", OnClickPlayer);
        this.Hear("GE:GraphicsSetting", _ => OnGraphicsChanged());
        ShowFigure(true);
    }

    protected override void OnDisable() => ShowFigure(false);

    /// <summary>Shows or hides the avatar and the front of the room, because they aren't below this page's object.</summary>
    void ShowFigure(bool visible)
    {
        if (m_Avatar.Alive()) m_Avatar.SetActive(visible);
        if (m_Front.Alive()) m_Front.SetActive(visible);
    }

    /// <summary>Creates the avatar outside of this page, because figures are drawn in the world, between the room and the pages.</summary>
    protected override void Start()
    {
        if (App.GameobjectFind.Find("PspctUICanvas") is { } canvas) m_Front.Transform.SetParent(canvas.Transform);
        m_Avatar = App.GameResManager.GetInstGameObject(AvatarPath)!;
        var dress = m_Avatar.GetComponentInChildren<PlayerDressUpComp>()!;
        m_PlayerView = new MainScenePlayerView(dress, App.ModelManager.GetModel<DressModel>().OriginDressData);
        if (App.ModelManager.GetModel<BattleRewardModel>().TakeLoss()) m_PlayerView.Rue();
        else m_PlayerView.Idle();
        m_ReflectShadow.m_PhotoGrab = m_Avatar.GetComponentInChildren<PhotoGrab>();
        m_ReflectShadow.m_HeadObj = m_Avatar.Transform.Find("Crown");
        StandAt(m_HomePlace);
        m_SpineFade = App.ObjectPool.Create<SpineFade>();
        m_SpineFade.Fader = dress;
        m_SpineFade.Hide();
        m_RollImage.Color = m_RollImage.Color with { A = 0 };
        if (App.MainUIBreakdown) m_Arrival.Play("Find");
        else LightUp("Dark");
        this.After(App.MainUIBreakdown ? FirstLight : Light, Arrive);
        GetComponent<Animator>()?.Play("Enter");
    }

    protected override void OnDestroy()
    {
        if (m_SpineFade != null) App.ObjectPool.Destroy(m_SpineFade);
        m_SpineFade = null;
        if (m_PlayerView != null) m_PlayerView.Recycle();
        if (m_Avatar.Alive()) SceneObject.Destroy(m_Avatar);
        if (m_Front.Alive()) SceneObject.Destroy(m_Front);
    }

    protected override void Update()
    {
        m_SpineFade?.Update(Time.Delta);
        if (m_Place == m_DressPlace && m_Window != Rect.Area) StepTo(m_DressPlace);   // this place moves with the lower edge of the window
        if (m_Room.ActiveSelf) return;
        foreach (var tint in m_Tints) tint.Texture.Want();
    }

    void Reflect() => m_ReflectShadow.m_PhotoGrab?.Draw(PspctUICamera.CameraInstance);

    /// <summary>Shows the reflection in the floor, except at low graphics settings.</summary>
    void OnGraphicsChanged()
    {
        bool mirrors = (int)App.SettingManager.RealGraphic >= ConfigConst.GetCommonConfig().graphicAvatarShadowLevel;
        m_ReflectShadow.Object.SetActive(mirrors);
        if (mirrors) Reflect();
        else m_ReflectShadow.m_PhotoGrab?.Clear();
    }

    void FadeRoll(float alpha, Action then)
    {
        m_RollFade?.Kill();
        m_RollFade = m_RollImage.FadeTo(alpha, StepTime).OnComplete(then);
    }

    static string TintOf(MainUIType page) => string.Format(System.Globalization.CultureInfo.InvariantCulture, Tint, page);

    void OnPull(object?[] args)
    {
        var type = (MainUIType)args[0]!;
        CoverRoom(type);
        GoTo(type);
    }

    void CoverRoom(MainUIType type)
    {
        if (!m_Room.ActiveSelf)
        {
            m_LastRoll.Sprite = m_RollImage.Sprite;
            m_LastRoll.Object.SetActive(true);
            m_RollImage.Color = m_RollImage.Color with { A = 0 };
        }
        m_RollImage.SetPicture(TintOf(type));
        if (m_Tints.Count == 0)
            foreach (var page in (ReadOnlySpan<MainUIType>)[MainUIType.Shop, MainUIType.Equip, MainUIType.Dress, MainUIType.Gear])
                if (App.GameResManager.GetRes<Sprite>(TintOf(page)) is { } tint) m_Tints.Add(tint);
        FadeRoll(1, () =>   // then the room is covered and needn't be drawn
        {
            m_Room.SetActive(false);
            m_LastRoll.Object.SetActive(false);
        });
        if (m_Front.Alive()) m_Front.SetActive(false);
    }

    void OnToggleOut(object?[] args)
    {
        if (args.FirstOrDefault() is not MainSetUpUI.Path) return;
        LightUp("SetUp");
        m_ReflectShadow.Object.SetActive(false);   // the avatar leaves the floor
        if (m_Avatar.Alive()) Jump(m_SetUpPlace, Ease.OutQuart);
    }

    void OnToggleIn(object?[] args)
    {
        if (m_Place == m_RangePlace) StepOnFloor(m_HomePlace);
        if (m_Place != m_SetUpPlace) return;
        LightUp("SetUpEnds");
        Jump(m_HomePlace, Ease.InQuad);
        this.After(StepTime, OnGraphicsChanged);
    }

    /// <summary>Shows the room again, unless another side page follows.</summary>
    void OnPush(object?[] args)
    {
        if (args.ElementAtOrDefault(1) is MainUIType next && next is not (MainUIType.Home or MainUIType.None)) GoTo(next);
        else ShowRoom();
    }

    void ShowRoom()
    {
        m_Room.SetActive(true);
        m_LastRoll.Object.SetActive(false);
        FadeRoll(0, () => { if (m_Front.Alive()) m_Front.SetActive(true); });
        GoTo(MainUIType.Home);
    }
}

/// <summary>A page that does nothing. Templates may name it, but none here does.</summary>
public sealed class MainSceneUI : BaseUI;
