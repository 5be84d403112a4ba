/// <summary>Access to the resources, their updates, and the script assembly that comes with them.</summary>
public partial class App
{
    UpdateCheck m_UpdateCheck = new();
    HotfixDomain? m_AppDomain;

    public static UpdateCheck UpdateCheck => Root.m_UpdateCheck;

    /// <summary>The domain with the script assembly. Each start of the launcher replaces it.</summary>
    public static ref HotfixDomain? AppDomain => ref Root.m_AppDomain;

    /// <summary>The classes of widgets that scripts can find by name.</summary>
    public static Dictionary<string, Type> RLT_UIComponentTypes { get; } = [];

    public static AssetManager AssetManager => GetManager<AssetManager>();
    public static GameResLoader GameResLoader => GetManager<GameResLoader>();
    public static GameResManager GameResManager => GetManager<GameResManager>();
    public static SpritePool SpritePool => GetDelayManager<SpritePool>();

    /// <summary>Opens the remaining bundles while the game goes on.</summary>
    public static void SlientLoadAssetBundles() => ObjectPool.Create<GameMainResHelper>().SlientLoadAssetBundles();
}
