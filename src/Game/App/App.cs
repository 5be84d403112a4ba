using Engine;

/// <summary>
/// The application root. Every service is a property of <see cref="ComponentSingleton{T}.Instance"/>; each subject adds its own in a file App.SUBJECT.cs
/// of its folder. Managers live until the launcher starts over; what is a field here outlives that.
/// </summary>
public partial class App : ComponentSingleton<App>
{
    TimeManager? m_TimeManager;
    BTManager? m_BTManager;
    ObjectManager? m_UpdateManager;
    DeltaTimeUtil? m_DeltaTimeUtil;
    ObjectPool m_ObjectPool = new();
    int m_ScreenWidth, m_ScreenHeight;

    /// <summary>The background load of the lobby scene, until <see cref="ChangeScene"/> lets it go.</summary>
    public SceneOperation? Operation;

    public EnumLauncher EnumLauncher = EnumLauncher.kEngineStart;

    /// <summary>Until the home page has started for the first time.</summary>
    public bool FirstEnterMainScene = true;

    public bool MainUIBreakdown = true;

    // The developer panel's switches.
    public bool OpenQALog, ShowAim = true, ShowBlood = true;

    /// <summary>This and the next three are missing between <see cref="ReleaseAllManager"/> and <see cref="NecessaryManagerInit"/>.</summary>
    public TimeManager TimeManager => m_TimeManager!;
    public BTManager BTManager => m_BTManager!;
    public ObjectManager UpdateManager => m_UpdateManager!;
    public DeltaTimeUtil DeltaTimeUtil => m_DeltaTimeUtil!;
    public ObjectPool ObjectPool => m_ObjectPool;
    public EventNotice EventManager => GetDelayManager<EventNotice>();
    public ModelManager ModelManager => GetManager<ModelManager>();
    public GameDataManager GameDataManager => GetManager<GameDataManager>();
    public GameFuncUtils GameFuncUtils => GetManager<GameFuncUtils>();
    public int ScreenWidth => m_ScreenWidth;
    public int ScreenHeight => m_ScreenHeight;
    public string PlatformStr => PropertyUtil.GetEnumStringValue(PlatformEnum.Android)!;
    public string Locate => "en_us";

    protected override void Awake()
    {
        m_ScreenWidth = Host.Current.ScreenWidth;
        m_ScreenHeight = Host.Current.ScreenHeight;
        LogUtil.Sink = new EngineLogSink(this);
        TreeClock.Milliseconds = () => TimeManager.HttpLocalMilliTimeStamp;
        Host.AfterUpdate += AfterUpdate;
        NecessaryManagerInit();
    }

    /// <summary>The core set. Timers run before trees in every frame, since the update list runs from the last registered to the first.</summary>
    public void NecessaryManagerInit()
    {
        m_UpdateManager = GetManager<ObjectManager>();
        m_UpdateManager.Play();
        m_TimeManager = GetManager<TimeManager>();
        m_BTManager = GetManager<BTManager>();
        m_DeltaTimeUtil = GetManager<DeltaTimeUtil>();
        m_ObjectPool = new ObjectPool();
        m_TimeManager.Start();
    }

    protected override void Update() => m_DeltaTimeUtil?.Update();

    void AfterUpdate() => m_UpdateManager?.LateUpdate();

    /// <param name="isAsync">Lets the held-back load go, whatever the name; else the scene is loaded now.</param>
    public void ChangeScene(string sceneName, bool isAsync)
    {
        if (!isAsync) Scenes.Load(sceneName);
        else if (Operation != null) Operation.AllowActivation = true;
        Operation = null;
    }
}
