using static MainUISubView;

/// <summary>
/// The room behind the lobby's pages with the player's avatar. He comes in a flash of light, answers taps, and steps aside for side pages.
/// </summary>
public sealed class MainSceneBack : BaseUI
{
    const string AvatarPath = Assets.Root + "Prefabs/Main/UI/Avatar.prefab",
        Tint = Assets.Root + "Textures/MainBg/MainBg/TY_{0}.png";
    /// <summary>As the pictures know it (see <see cref="Assets.GoTo"/>).</summary>
    public const string Place = "lobby";

    const int LightLayer = 1;
    const float FirstLight = 1, Light = 0.6f, FadeIn = 0.3f, Flash = 0.5f, FlashBegins = 0.6f, FadeWhiteTime = 0.1f, FadeWaitTime = 0.2f,
        FadeOutTime = 0.2f, GearFade = 0.1f, StepTime = 0.35f, TopBar = 110, FigureHeight = 640;

    public SceneObject m_Room = null!;

    /// <summary>The side page's colours behind the avatar; they cover the room.</summary>
    public Image m_RollImage = null!;
    public Animator m_SafeAreaGround = null!;

    /// <summary>A lamp that looks for him before he comes, as it does for opponents.</summary>
    public FrameEffect m_Arrival = null!;

    public PlayerReflection m_ReflectShadow = null!;

    /// <summary>His feet stand here; the scale is his.</summary>
    public UiRect m_HomePlace = null!, m_EquipPlace = null!, m_DressPlace = null!, m_SetUpPlace = null!;

    /// <summary>Pieces of the room in front of him; they go to a canvas of their own.</summary>
    public SceneObject m_Front = null!;

    SceneObject? m_Avatar;
    MainScenePlayerView m_PlayerView = null!;
    SpineFade? m_SpineFade;
    Tween? m_RollFade;

    /// <summary>The colours of all side pages: he goes from one to the next, and each covers the whole screen at once.</summary>
    readonly List<Sprite> m_Tints = [];
    bool m_IsMatching;

    /// <summary>On the gear page and in the shop he would be in the way.</summary>
    bool m_IsAway;

    /// <summary>He stands between the numbers of his set, and the gun that he chooses is in his hands.</summary>
    bool m_IsAtSetUp;

    protected override void Awake()
    {
        base.Awake();
        Assets.GoTo(Place);
    }

    protected override void OnEnable()
    {
        this.Hear("MainUI:BtnAlterCloth", OnAlterCloth);
        this.Hear("MainUI:PlayerWeaponLevelUp", _ => m_PlayerView.WeaponLevelUp());
        this.Hear("MainUI:NewLevel", _ => CelebrateLevel());
        this.Hear("Main:StartMatch", OnMatchStart);
        this.Hear("Main:CancelMatch", OnMatchCancel);
        this.Hear("MainUI:PullSideView", OnPull);
        this.Hear("MainUI:PushSideView", OnPush);
        this.Hear("MainUI:ShopViewInfoFail", _ => ShowRoom());
        this.Hear("MainUI:ToggleOut", OnToggleOut);
        this.Hear("MainUI:ToggleIn", OnToggleIn);
        this.Hear("MainUI:BtnClickPlayer", OnClickPlayer);
        this.Hear("GE:GraphicsSetting", _ => OnGraphicsChanged());
        ShowFigure(true);
    }

    protected override void OnDisable() => ShowFigure(false);

    /// <summary>What stands outside of the page comes and goes with it.</summary>
    void ShowFigure(bool visible)
    {
        if (m_Avatar.Alive()) m_Avatar.SetActive(visible);
        if (m_Front.Alive()) m_Front.SetActive(visible);
    }

    /// <summary>Figures are drawn in the world, between the room and the pages.</summary>
    protected override void Start()
    {
        if (App.GameobjectFind.Find("PspctUICanvas") is { } canvas) m_Front.Transform.SetParent(canvas.Transform);
        m_Avatar = App.GameResManager.GetInstGameObject(AvatarPath)!;
        var dress = m_Avatar.GetComponentInChildren<PlayerDressUpComp>()!;
        m_PlayerView = new MainScenePlayerView(dress, App.ModelManager.GetModel<DressModel>().OriginDressData);
        m_PlayerView.Idle();
        m_ReflectShadow.m_PhotoGrab = m_Avatar.GetComponentInChildren<PhotoGrab>();
        m_ReflectShadow.m_HeadObj = m_Avatar.Transform.Find("Crown");
        StandAt(m_HomePlace);
        m_SpineFade = App.ObjectPool.Create<SpineFade>();
        m_SpineFade.Fader = dress;
        m_SpineFade.Hide();
        m_RollImage.Color = m_RollImage.Color with { A = 0 };
        m_Arrival.Play();
        this.After(App.MainUIBreakdown ? FirstLight : Light, ShowLight);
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
        if (m_Room.ActiveSelf) return;
        foreach (var tint in m_Tints) tint.Texture.Want();
    }

    void StandAt(UiRect place)
    {
        m_Avatar!.Transform.Position = place.Position;
        m_Avatar.Transform.LocalScale = SizeAt(place);
    }

    /// <summary>On low screens he is smaller, so that his hat stays below the coins.</summary>
    Vector3 SizeAt(UiRect place)
    {
        float room = (Rect.Area.Top - Rect.ToLocal(place.Position).Y - TopBar) / FigureHeight;
        return place.LocalScale * MathF.Min(1, room / place.LocalScale.Y);
    }

    void StepTo(UiRect place)
    {
        Vector3 now = m_Avatar!.Transform.LocalScale, then = SizeAt(place);
        if (now.X * then.X < 0) m_Avatar.Transform.LocalScale = now with { X = -now.X };   // turned bit by bit, he would be as thin as paper
        m_Avatar.Transform.MoveTo(place.Position, StepTime).SetEase(Ease.InOutSine);
        m_Avatar.Transform.ScaleTo(then, StepTime).SetEase(Ease.InOutSine);
        m_SafeAreaGround.Transform.MoveTo(place.Position, StepTime).SetEase(Ease.InOutSine);
    }

    /// <summary>Steps to his place beside a page. Who wasn't seen is there at once.</summary>
    void GoTo(MainUIType page)
    {
        if (!m_Avatar.Alive()) return;
        bool wasAway = m_IsAway;
        m_IsAway = page is MainUIType.Shop or MainUIType.Gear;
        var place = page switch { MainUIType.Equip => m_EquipPlace, MainUIType.Dress => m_DressPlace, _ => m_HomePlace };
        if (m_IsAway && !wasAway) Leave();
        else if (!m_IsAway && wasAway) ComeBack(place);
        else if (!m_IsAway) StepTo(place);
    }

    public void ShowLight()
    {
        // The search for an opponent may begin before he has come, or a page open on which he isn't seen.
        if (m_IsMatching || m_IsAway) return;
        if (App.MainUIBreakdown) App.AudioPlayer.PlaySound("game_player_showup.ogg");
        m_SafeAreaGround.Play("In");
        m_SpineFade?.White();
        ShowFadeIn(FadeIn);
    }

    void ShowFadeIn(float seconds) => m_SpineFade?.FadeIn(() =>
    {
        App.MainUIBreakdown = false;
        m_SpineFade?.FadeWhite(Reflect, Flash, Curve.Lines((0, FlashBegins), (1, 0)));
    }, seconds, null);

    void Reflect() => m_ReflectShadow.m_PhotoGrab?.Draw(PspctUICamera.CameraInstance);

    /// <summary>Plain pictures do without the mirror in the floor.</summary>
    void OnGraphicsChanged()
    {
        bool mirrors = (int)App.SettingManager.RealGraphic >= ConfigConst.GetCommonConfig().graphicAvatarShadowLevel;
        m_ReflectShadow.Object.SetActive(mirrors);
        if (mirrors) Reflect();
        else m_ReflectShadow.m_PhotoGrab?.Clear();
    }

    void OnMatchCancel(object?[] args)
    {
        m_IsMatching = false;
        ShowLight();
    }

    void OnMatchStart(object?[] args)
    {
        m_IsMatching = true;
        App.MainUIBreakdown = false;   // he didn't wait to see it
        m_SafeAreaGround.Play("Out");
        m_SpineFade?.FadeWhite(() => this.After(FadeWaitTime, ShowFadeOut), FadeWhiteTime, null);
    }

    /// <summary>The search may have been cancelled by now: then he stays.</summary>
    void ShowFadeOut()
    {
        if (m_IsMatching) m_SpineFade?.FadeOut(null, FadeOutTime, null);
    }

    void Leave()
    {
        m_SafeAreaGround.Play("Out");
        m_SpineFade?.FadeOut(null, GearFade, null);
    }

    void ComeBack(UiRect place)
    {
        StandAt(place);
        m_SafeAreaGround.Transform.Position = place.Position;
        m_SafeAreaGround.Play("In");
        m_SpineFade?.SetOverlayColor(FlashBegins);
        ShowFadeIn(GearFade);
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
        m_RollImage.SetPicture(TintOf(type));
        if (m_Tints.Count == 0)
            foreach (var page in (ReadOnlySpan<MainUIType>)[MainUIType.Shop, MainUIType.Equip, MainUIType.Dress, MainUIType.Gear])
                if (App.GameResManager.GetRes<Sprite>(TintOf(page)) is { } tint) m_Tints.Add(tint);
        FadeRoll(1, () => m_Room.SetActive(false));   // what nobody sees isn't drawn
        if (m_Front.Alive()) m_Front.SetActive(false);
    }

    void OnToggleOut(object?[] args)
    {
        if (args.FirstOrDefault() is not MainSetUpUI.Path) return;
        m_IsAtSetUp = true;
        CoverRoom(MainUIType.Gear);
        m_ReflectShadow.Object.SetActive(false);   // the floor before him is covered
        if (m_Avatar.Alive()) StepTo(m_SetUpPlace);
    }

    void OnToggleIn(object?[] args)
    {
        if (!m_IsAtSetUp) return;
        m_IsAtSetUp = false;
        ShowRoom();
        OnGraphicsChanged();
    }

    /// <summary>When another side page follows, the room stays covered.</summary>
    void OnPush(object?[] args)
    {
        if (args.ElementAtOrDefault(1) is MainUIType next && next is not (MainUIType.Home or MainUIType.None)) GoTo(next);
        else ShowRoom();
    }

    void ShowRoom()
    {
        m_Room.SetActive(true);
        FadeRoll(0, () => { if (m_Front.Alive()) m_Front.SetActive(true); });
        GoTo(MainUIType.Home);
    }

    void OnAlterCloth(object?[] args)
    {
        App.MainUIBreakdown = false;
        m_SpineFade?.SetAlpha(1);
        m_SpineFade?.SetOverlayColor(0);
        if (args.FirstOrDefault() is DressAction action) m_PlayerView.DressUp(action);
    }

    /// <summary>He is as glad as about a better gun; the room steps back for him.</summary>
    void CelebrateLevel()
    {
        m_PlayerView.WeaponLevelUp();
        GetComponent<Animator>()!.Play("LevelUp", LightLayer);
    }

    void OnClickPlayer(object?[] args)
    {
        if (!m_Avatar.Alive()) return;
        var at = PspctUICamera.CameraInstance.ScreenToWorld(Input.PointerPosition, m_Avatar.Transform.Position.Z);
        var touched = m_Avatar.GetComponentsInChildren<Collider>().Find(part => part.Contains(new(at.X, at.Y)));
        if (touched?.GetComponent<BattleTargetPartView>() is { touchPart: not BattlePlayerTouchPart.None and var part }) m_PlayerView.Click(part);
    }
}
