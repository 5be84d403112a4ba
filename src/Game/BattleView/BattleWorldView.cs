/// <summary>
/// Shows a fight to the player. The fight calls it in every frame for input, aim and camera, and after each logic frame to show what that has
/// recorded.
/// </summary>
public sealed partial class BattleWorldView : HashObject
{
    public const string MainUiPath = Assets.Root + "Prefabs/Battle/UI/MainUI.prefab";
    const string WorldPath = Assets.Root + "Prefabs/Battle/Base/World.prefab";
    const string PadPath = Assets.Root + "Prefabs/Battle/UI/InputJoystick.prefab";

    /// <summary>The cameras' y at which the street fills the screen.</summary>
    const float CameraHeight = 3.8f;

    BattleView m_Scene = null!;

    /// <summary>Whether the music plays. All fights of a brawl share it.</summary>
    bool m_HasMusic;

    public FightWorld FightWorld { get; set; } = null!;
    public BattleModel World => FightWorld.BattleModel;

    public Transform BackgroundLayer => m_Scene.BackgroundLayer.Transform;
    public BattleTargetLayer TargetLayer => m_Scene.TargetLayer;
    public BattleShadowLayer ShadowLayer => m_Scene.ShadowLayer;
    public Transform EffectLayer0 => m_Scene.EffectLayer0.Transform;
    public Transform EffectLayer1 => m_Scene.EffectLayer1.Transform;
    public SceneObject FirstPersonLayer => m_Scene.FirstPersonLayer;
    public BattleHudCanvas HudCanvas => m_Scene.HudCanvas;
    public Transform WeaponWrap => m_Scene.WeaponWrap.Transform;
    public FollowPosition GunFirePointFollwer => m_Scene.GunFirePointFollwer;
    public FollowPosition GunShellPointFollwer => m_Scene.GunShellPointFollwer;
    public SceneObject WorldObject => m_Scene.Object;
    public BattleBackgroundView BackgroundView { get; private set; } = null!;

    public Camera FirstPersonCamera { get; private set; } = null!;
    public Camera FixedCamera { get; private set; } = null!;
    public Camera UICamera { get; private set; } = null!;

    public OneAtATime GunWord { get; } = new(1.2f);

    public BattleMainUI? MainUi { get; private set; }
    public ShootInputJoystick AimInput { get; private set; } = null!;
    public TblBasicData BasicSetting { get; private set; } = null!;
    public BattleViewActionLogger? ViewActionLogger { get; private set; }

    // The player's own data and views, from here to WeaponView. They are set when he spawns.
    public BattlePlayer? SelfPlayerData { get; set; }
    public BattleElement? SelfElemData { get; set; }
    public BattleWeapon? SelfWeaponData { get; set; }
    public BattleWeaponRecoilView? CameraRecoilView { get; set; }
    public NBattleAimCenterView? AimCenterView { get; set; }
    public BattleScopeView? ScopeView { get; set; }
    public BattleWeaponView? WeaponView { get; set; }

    BulletCollisionSystem m_BulletCollisionSystem = null!;
    FirstPersonInputSystem m_FirstPersonInputSystem = null!;

    public void Awake()
    {
        BindCameras();
        BasicSetting = App.GameConfigManager.GetConfigValue<TblBasicData>("1302001")!;
        OpenMainUi();
        ReturnLogger();
        ViewActionLogger = App.ObjectPool.Create<BattleViewActionLogger>();
        m_BulletCollisionSystem = new();
        m_FirstPersonInputSystem = new();
        CreateHandlers();
        SetWorldRes();
        PlayBgm();
    }

    void PlayBgm()
    {
        if (!m_HasMusic) App.AudioPlayer.PlayMusic("duel_bgm.mp3");
        m_HasMusic = true;
    }

    void BindCameras()
    {
        var root = WorldRoot.Instance;
        FirstPersonCamera = root.MainCamera ?? Camera.Main!;
        if (FirstPersonCamera.GetComponent<Animator>() is { } animator) animator.Enabled = false;
        FirstPersonCamera.OrthographicSize = root.CameraViewSize;
        FixedCamera = root.FixedCamera;
        FixedCamera.OrthographicSize = root.CameraViewSize;
        UICamera = root.UICamera;
        LookStraightOn();
    }

    void LookStraightOn()
    {
        foreach (var camera in (ReadOnlySpan<Camera>)[FirstPersonCamera, UICamera])
            camera.Transform.LocalPosition = new(0, CameraHeight, camera.Transform.LocalPosition.Z);
    }

    /// <summary>Opens the fight's page, unless it was closed and is parked on the inactive layer.</summary>
    void OpenMainUi()
    {
        if (MainUi.OrNull()?.Transform.Parent != App.GameUIManager.InActiveLayer || !MainUi.Alive())
            App.GameUIManager.SetRoot(MainUiPath, this).Then(page => MainUi = page as BattleMainUI);
        MainUi?.HideAllUI();
    }

    /// <summary>Uses the world that the last fight has left, or creates one.</summary>
    void SetWorldRes()
    {
        var root = WorldRoot.Instance;
        if (root.World == null)
        {
            var world = App.NodePool.Create(WorldPath)!;
            var ground = App.NodePool.Create(BattleBackgroundView.GetPrefabFile(World))!;
            world.SetActive(true);
            ground.SetActive(true);
            root.SetWorld(world.Transform, ground.Transform);
        }
        m_Scene = root.World!.Object.GetComponent<BattleView>()!;
        FirstPersonLayer.SetActive(true);
        BackgroundView = root.Ground!.Object.GetComponent<BattleBackgroundView>()!;
        BackgroundView.SetGround(this);
        root.Ground.SetParent(BackgroundLayer);
    }

    public void InitSpawn() => HandleViewActions();

    /// <summary>Creates the pad that takes the aiming finger, a new one for each fight.</summary>
    public void Setup()
    {
        if (AimInput.Alive()) App.NodePool.Destroy(AimInput.Object);
        var pad = App.NodePool.Create(PadPath)!;
        pad.Transform.SetParent(MainUi!.inputLayer.Transform, false);
        pad.SetActive(true);
        AimInput = pad.GetComponent<ShootInputJoystick>()!;
        AimInput.Cam = UICamera;
        AimInput.AutoShoot = true;
    }

    public void Update()
    {
        if (IsFollowed) FollowFight();
    }

    bool IsFollowed => FightWorld.FightStatus == FightStatus.kFighting && !IsTimeUsedUp;

    /// <summary>
    /// Called when all figures have moved and hits have shaken the camera. Earlier, health bars would trail behind, and signs would be cut off at the
    /// screen's edge.
    /// </summary>
    public void LateUpdate()
    {
        if (IsFollowed)
        {
            UpdateHudCanvasFollow();
            PlaceTips();
        }
        // There is no scene while an opponent is searched for.
        m_Scene.OrNull()?.HudCanvas.m_Sight.Follow(AimCenterView.OrNull(), Zoom, CameraMove.Share(this));
        PlaceSigns();
    }

    void FollowFight()
    {
        m_FirstPersonInputSystem.Update(this);
        m_BulletCollisionSystem.Update(this);
        AdjustCamera();
        PlaceGun();
        MainUi?.UpdatePropBtns();
        MainUi?.RefreshTime();
    }

    bool IsTimeUsedUp
    {
        get
        {
            float limit = World.m_BattleLevelInfo.gameTime;
            return limit > 0 && World.ElapsedMilli / 1000f >= limit;
        }
    }

    /// <summary>Called after each logic frame.</summary>
    public void FixedUpdate()
    {
        UpdateElementMove();
        HandleViewActions();
    }

    /// <summary>Lets each view glide to the new place of its element until the next logic frame.</summary>
    void UpdateElementMove() => TargetLayer.ForeachTargetView(view =>
    {
        var elem = view.PlayerData;
        if (!elem.health.isAlive) return;
        var aside = WayAside(view);
        if (elem.moveAssist.delta.Length() < 1e-5f && aside == default) return;
        var place = elem.transform3D;
        float z = place.pos3d.Z / BattleWorldConfig.PixelsPerUnit;
        Tween.KillAll(view.Transform);
        view.Transform.Position = view.Transform.Position with { Z = z };
        view.Transform.MoveTo(new(place.posView + aside, z), Time.FixedDelta).SetEase(Ease.Linear);
        view.SetOrderLayer(z);
        view.Move(elem.moveAssist.delta.X, elem.moveAssist.moveSpeed);
        view.SetScale(place.scaleView);
    });

    /// <summary>
    /// Calls the action after these seconds of game time, unless the player has left this fight by then: view and page may already show the next one.
    /// </summary>
    public void Later(float seconds, Action show)
    {
        var fight = FightWorld;
        App.TimeManager.OnceTimer(seconds, () =>
        {
            if (!fight.IsLeft) show();
        });
    }

    /// <summary>
    /// Called while the fight waits for the other player's game. If that takes longer than the patience (in seconds), the player is told why.
    /// </summary>
    public void WaitForOpponent(float patience = 1.5f)
    {
        const float again = 3;
        var status = FightWorld.FightStatus;
        Later(patience, () =>
        {
            if (FightWorld.FightStatus != status) return;
            string text = App.LocalizeManager.GetText("fight_loading_waiting");
            // The fight's page, which has a toast of its own, disappears with the last shot.
            if (MainUi.OrNull() is not { Object.ActiveInHierarchy: true } page) App.GameUIManager.ShowToast(text);
            else if (!page.toast.Object.ActiveSelf) page.toast.ShowAndIdle(text);
            WaitForOpponent(again);
        });
    }

    public void OnClickUseProp(int propIndex) => m_FirstPersonInputSystem.OnInputUseProp(this, propIndex);

    public void OnClickQuitRefillBullet() => FightWorld.HandlePlayerInput(new BattleInputActionRefillBullet
    {
        elemInsId = SelfElemData!.insId,
        bulletCount = SelfWeaponData!.shot.bulletLeft,
    });

    public void ShowBombRange(float range) => MainUi?.ShowBombRange(range);

    public void HideBombRange() => MainUi?.HideBombRange();
}
