/// <summary>Carries the main camera, which it creates. Hits shake this object.</summary>
public sealed class CameraTarget : Component
{
    protected override void Start() => LoadCamera();

    void LoadCamera()
    {
        if (App.GameResManager.GetInstGameObject(Assets.Root + "Prefabs/Main/UI/MainCamera.prefab") is not { } camera) return;
        camera.Name = "Main Camera";
        camera.Transform.SetParent(Transform);
        camera.Transform.LocalPosition = new(0, 0, -10);
        Object.GetOrAddComponent<Animator>().Controller =
            App.GameResManager.GetRes<AnimatorController>(Assets.Root + "Animation/Camera/CameraOnHit.controller");
        WorldRoot.Instance.MainCamera = camera.GetComponent<Camera>();
    }
}

/// <summary>The kinds of last blows. The slow motion shows each in its own way, but kNone is shown at once and at normal speed.</summary>
public enum SlowMotionType { kNone, kSingleBullet, kMultiBullets, kRifle, kProp, kWingman }

/// <summary>The first-person camera's own effects: the bullet of the last blow from close by, and a flash when the player is killed.</summary>
public sealed class BattleCamera : Component
{
    public SceneObject m_BulletTrail = null!;
    public float m_DefaultSpecularScale = 1.68f;

    BlackWhiteScreen? m_CameraScreen;

    /// <summary>How much weaker the flash gets in each frame; 0 while there is none.</summary>
    float m_SpecularDamping;

    protected override void Awake()
    {
        m_CameraScreen = GetComponent<BlackWhiteScreen>();
        if (m_CameraScreen == null) return;
        m_CameraScreen.Enabled = false;
        m_CameraScreen.SpecularScale = 0;
    }

    protected override void Start() => m_BulletTrail.SetActive(false);

    public void AddBulletTrail(SlowMotionType motionType)
    {
        m_BulletTrail.SetActive(true);
        int count = motionType switch { SlowMotionType.kMultiBullets => 4, SlowMotionType.kSingleBullet => 1, _ => 0 };
        m_BulletTrail.GetComponentInChildren<BulletTrailView>(includeInactive: true)?.PlayAnimation(count);
    }

    public void RemoveBulletTrail() => m_BulletTrail.SetActive(false);

    public void AddSpecular(int specularFrame)
    {
        if (m_CameraScreen == null) return;
        m_CameraScreen.Enabled = true;
        m_CameraScreen.SpecularScale = m_DefaultSpecularScale;
        m_SpecularDamping = m_DefaultSpecularScale / specularFrame;
    }

    protected override void Update()
    {
        if (m_SpecularDamping <= 0) return;
        m_CameraScreen!.SpecularScale -= m_SpecularDamping;
        if (m_CameraScreen.SpecularScale > 0) return;
        m_CameraScreen.SpecularScale = 0;
        m_SpecularDamping = 0;
    }
}

/// <summary>Keeps its object at the place of another one, also in the frame in which an animation moves that.</summary>
public sealed class FollowPosition : Component
{
    Transform? m_Target;

    public Transform? Target { get => m_Target; set => m_Target = value; }

    protected override void LateUpdate()
    {
        if (m_Target != null && m_Target.Object.Alive()) Transform.Position = m_Target.Position;
    }
}
