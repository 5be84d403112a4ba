/// <summary>Everything that comes out of bundles, and their way here.</summary>
public partial class App
{
    UpdateCheck m_UpdateCheck = new();
    HotfixDomain? m_AppDomain;

    public static UpdateCheck UpdateCheck => Root.m_UpdateCheck;

    /// <summary>Holds the script assembly; outlives a relaunch.</summary>
    public static ref HotfixDomain? AppDomain => ref Root.m_AppDomain;

    /// <summary>Widgets that scripts find by name.</summary>
    public static Dictionary<string, Type> RLT_UIComponentTypes { get; } = [];

    public static AssetManager AssetManager => GetManager<AssetManager>();
    public static GameResLoader GameResLoader => GetManager<GameResLoader>();
    public static GameResManager GameResManager => GetManager<GameResManager>();
    public static SpritePool SpritePool => GetDelayManager<SpritePool>();

    /// <summary>Quietly opens the bundles that are still closed.</summary>
    public static void SlientLoadAssetBundles() => ObjectPool.Create<GameMainResHelper>().SlientLoadAssetBundles();
}
