/// <summary>
/// The root of the application. Every service is a static property of this class. Each folder adds its own in a file App.SUBJECT.cs, in src/Game as
/// extensions. Managers live until a relaunch, when the launcher starts over while the program goes on. Fields of this class outlive it.
/// <see cref="ComponentSingleton{T}.Instance"/> is the component itself.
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

    /// <summary>While the game closes there is no instance any more, but hooks such as OnDestroy still use the services.</summary>
    static App Root => Instance ?? s_last!;

    /// <summary>This manager and the next three are null between <see cref="ReleaseAllManager"/> and <see cref="NecessaryManagerInit"/>.</summary>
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

    /// <summary>The lobby scene while it loads in the background. <see cref="ChangeScene"/> activates it.</summary>
    public static ref SceneOperation? Operation => ref Root.m_Operation;

    /// <summary>Why the launcher will start next time.</summary>
    public static ref EnumLauncher EnumLauncher => ref Root.m_EnumLauncher;

    /// <summary>True until the home page has opened for the first time since the program's start.</summary>
    public static ref bool FirstEnterMainScene => ref Root.m_FirstEnterMainScene;
    public static ref bool MainUIBreakdown => ref Root.m_MainUIBreakdown;

    // Switches of the developer panel.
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

    /// <summary>Sets how skeleton files are decrypted. Must be called before the first one is read, and the launcher already reads one.</summary>
    public static void SpineBinaryEncrypt() => AssetReaders.SkeletonBytes = MyStream.Decryption;

    /// <summary>
    /// Makes the managers that the launcher needs. In every frame timers run before behaviour trees, because the update list runs from the last
    /// registered to the first.
    /// </summary>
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

    /// <param name="isAsync">True activates the scene that was loaded in the background, whatever its name. False loads the named scene now.</param>
    public static void ChangeScene(string sceneName, bool isAsync)
    {
        if (!isAsync) Scenes.Load(sceneName);
        else if (Operation != null) Operation.AllowActivation = true;
        Operation = null;
        GameobjectFind.ChangeScene(sceneName);
    }
}
