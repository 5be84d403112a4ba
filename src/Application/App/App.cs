/// <summary>
/// The application root. Every service is a static property of it: App.SUBJECT.cs of a folder has those of the folder, a subject's as an
/// extension.
/// Managers live until the launcher starts over; what is a field here outlives that. <see cref="ComponentSingleton{T}.Instance"/> is the
/// component itself.
/// </summary>
public partial class App : ComponentSingleton<App>
{
    static App? s_last;

    TimeManager? m_TimeManager;
    BTManager? m_BTManager;
    ObjectManager? m_UpdateManager;
    DeltaTimeUtil? m_DeltaTimeUtil;
    RedPointManager? m_RedPointManager;
    ObjectPool m_ObjectPool = new();
    int m_ScreenWidth, m_ScreenHeight;
    SceneOperation? m_Operation;
    EnumLauncher m_EnumLauncher = EnumLauncher.kEngineStart;
    bool m_FirstEnterMainScene = true, m_MainUIBreakdown = true, m_OpenQALog, m_ShowAim = true, m_ShowBlood = true;

    /// <summary>While the game ends, last hooks still reach the services.</summary>
    static App Root => Instance ?? s_last!;

    /// <summary>These four are missing between <see cref="ReleaseAllManager"/> and <see cref="NecessaryManagerInit"/>.</summary>
    public static TimeManager TimeManager => Root.m_TimeManager!;
    public static BTManager BTManager => Root.m_BTManager!;
    public static ObjectManager UpdateManager => Root.m_UpdateManager!;
    public static DeltaTimeUtil DeltaTimeUtil => Root.m_DeltaTimeUtil!;

    public static RedPointManager RedPointManager => Root.m_RedPointManager!;
    public static ObjectPool ObjectPool => Root.m_ObjectPool;
    public static EventNotice EventManager => GetDelayManager<EventNotice>();
    public static ModelManager ModelManager => GetManager<ModelManager>();
    public static GameDataManager GameDataManager => GetManager<GameDataManager>();
    public static GameFuncUtils GameFuncUtils => GetManager<GameFuncUtils>();
    public static GameobjectFind GameobjectFind => GetManager<GameobjectFind>();
    public static NodePool NodePool => GetDelayManager<NodePool>();
    public static int ScreenWidth => Root.m_ScreenWidth;
    public static int ScreenHeight => Root.m_ScreenHeight;
    public static string PlatformStr => PropertyUtil.GetEnumStringValue(PlatformEnum.Android)!;
    public static string Locate => "en_us";

    /// <summary>The background load of the lobby scene, until <see cref="ChangeScene"/> lets it go.</summary>
    public static ref SceneOperation? Operation => ref Root.m_Operation;

    /// <summary>Why the launcher starts next.</summary>
    public static ref EnumLauncher EnumLauncher => ref Root.m_EnumLauncher;

    /// <summary>Until the home page has started for the first time.</summary>
    public static ref bool FirstEnterMainScene => ref Root.m_FirstEnterMainScene;
    public static ref bool MainUIBreakdown => ref Root.m_MainUIBreakdown;

    // The developer panel's switches.
    public static ref bool OpenQALog => ref Root.m_OpenQALog;
    public static ref bool ShowAim => ref Root.m_ShowAim;
    public static ref bool ShowBlood => ref Root.m_ShowBlood;

    protected override void Awake()
    {
        s_last = this;
        m_ScreenWidth = Host.Current.ScreenWidth;
        m_ScreenHeight = Host.Current.ScreenHeight;
        global::LogUtil.Sink = new EngineLogSink();
        TreeClock.Milliseconds = () => TimeManager.HttpLocalMilliTimeStamp;
        Host.AfterUpdate += AfterUpdate;
        Log.Info("===== deviceUid " + StringUtil.TruncateString(PlatformUid, ShownOfUid));
        SpineBinaryEncrypt();
        NecessaryManagerInit();
    }

    /// <summary>Before the first figure is read, which is the launcher's.</summary>
    public static void SpineBinaryEncrypt() => AssetReaders.SkeletonBytes = MyStream.Decryption;

    /// <summary>The core set. Timers run before trees in every frame, since the update list runs from the last registered to the first.</summary>
    public static void NecessaryManagerInit()
    {
        var app = Root;
        app.m_UpdateManager = GetManager<ObjectManager>();
        app.m_UpdateManager.Play();
        app.m_TimeManager = GetManager<TimeManager>();
        app.m_BTManager = GetManager<BTManager>();
        app.m_DeltaTimeUtil = GetManager<DeltaTimeUtil>();
        app.m_ObjectPool = new ObjectPool();
        app.m_UpdateCheck = new UpdateCheck();
        app.m_RedPointManager = GetManager<RedPointManager>();
        app.m_TimeManager.Start();
    }

    protected override void Update() => m_DeltaTimeUtil?.Update();

    void AfterUpdate() => m_UpdateManager?.LateUpdate();

    /// <param name="isAsync">Lets the held-back load go, whatever the name; else the scene is loaded now.</param>
    public static void ChangeScene(string sceneName, bool isAsync)
    {
        if (!isAsync) Scenes.Load(sceneName);
        else if (Operation != null) Operation.AllowActivation = true;
        Operation = null;
        GameobjectFind.ChangeScene(sceneName);
    }
}
