/// <summary>The root of the lobby's scene. It has the cameras and, during a fight, the fight's world. It alone drives the fight.</summary>
public sealed class WorldRoot : Component
{
    public Camera FixedCamera = null!, UICamera = null!;

    /// <summary>Half the height that the fight's cameras see without a zoom.</summary>
    public float CameraViewSize = 6.67f;

    Camera? m_MainCamera;

    public static WorldRoot Instance { get; private set; } = null!;

    public FightWorld? FightWorld { get; set; }
    public Transform? World { get; private set; }
    public Transform? Ground { get; private set; }

    public Camera? MainCamera
    {
        get => m_MainCamera.OrNull();
        set
        {
            m_MainCamera = value;
            if (value != null) value.OrthographicSize = CameraViewSize;
        }
    }

    protected override void Awake()
    {
        Instance = this;
        App.GameUIManager.IsFighting = () => Instance.OrNull()?.FightWorld is { FightStatus: FightStatus.kFighting };
    }

    protected override void Start()
    {
        try
        {
            App.GameUIManager.SetScene(Assets.Root + "Prefabs/Main/UI/MainSceneBack.prefab", GameUIManager.MAINSCENE_BG)
                .Catch(e => LogUtil.Error(this, "ex:", e));
            App.GameUIManager.SetRoot(Assets.Root + "Prefabs/Main/UI/MainPageUI.prefab");
            App.RunletManager.Invoke("InitUIManager");
        }
        catch (Exception e)
        {
            LogUtil.Error(this, "GameUIManager:", e);
        }
    }

    protected override void Update() => FightWorld?.Update();

    protected override void LateUpdate() => FightWorld?.LateUpdate();

    protected override void FixedUpdate() => FightWorld?.FixedUpdate();

    public void SetWorld(Transform world, Transform ground)
    {
        world.SetParent(Transform, false);
        (World, Ground) = (world, ground);
    }

    public void Clear()
    {
        for (int i = Transform.ChildCount - 1; i >= 0; i--)
        {
            var child = Transform.GetChild(i);
            child.SetParent(null, false);
            SceneObject.Destroy(child.Object);
        }
        (World, Ground) = (null, null);
    }
}
