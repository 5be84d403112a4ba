/// <summary>What the launcher leaves to the game; these fields outlive a relaunch.</summary>
public partial class App
{
    UpdateCheck m_UpdateCheck = new();
    AppBuildInfo? m_AppBuildInfo;
    LoginChannel m_LoginChannel = LoginChannel.kNone;
    HotfixDomain? m_AppDomain;

    /// <summary>Which build this is. The launcher reads it first of all; until then it is a default one.</summary>
    public static AppBuildInfo AppBuildInfo
    {
        get => Root.m_AppBuildInfo ?? AppBuildInfo.Unknown;
        set => Root.m_AppBuildInfo = value;
    }

    public static ref LoginChannel LoginChannel => ref Root.m_LoginChannel;

    /// <summary>Holds the script assembly.</summary>
    public static ref HotfixDomain? AppDomain => ref Root.m_AppDomain;

    /// <summary>Widgets that scripts find by name.</summary>
    public static Dictionary<string, Type> RLT_UIComponentTypes { get; } = [];

    public static UpdateCheck UpdateCheck => Root.m_UpdateCheck;
    public static GameUpdate GameUpdate => GetManager<GameUpdate>();
    public static LaunLocalizeManager LaunLocalizeManager => GetManager<LaunLocalizeManager>();
    public static RunletManager RunletManager => GetManager<RunletManager>();

    /// <summary>The launcher's hand-over: services that must run before the lobby shows.</summary>
    public static void Init()
    {
        ModelManager.GetModel<Kx.Shop.ShopConfModel>();
        ModelManager.GetModel<Kx.Shop.ShopModel>();
        ModelManager.GetModel<BroadcastModel>();
        AdManager.Init();
        if (Channel != EnumChannel.kZazivire) ModelManager.GetModel<Kx.IAP.IAPModel>();
        GameUpdate.RegisterEvent();
        GuideManager.Init();
    }
}
