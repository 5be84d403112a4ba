/// <summary>Tables, texts, resources and settings.</summary>
public partial class App
{
    GlobalConfig? m_GlobalData;

    public static GlobalConfig GlobalData => Root.m_GlobalData ??= new GlobalConfig();

    public static AssetManager AssetManager => GetManager<AssetManager>();
    public static GameConfigExt GameConfigExt => GetManager<GameConfigExt>();
    public static GameConfigManager GameConfigManager => GetManager<GameConfigManager>();
    public static GameResManager GameResManager => GetManager<GameResManager>();
    public static LocalizeManager LocalizeManager => GetManager<LocalizeManager>();
    public static SpritePool SpritePool => GetDelayManager<SpritePool>();

    /// <summary>Quietly opens the bundles that are still closed.</summary>
    public static void SlientLoadAssetBundles() => ObjectPool.Create<GameMainResHelper>().SlientLoadAssetBundles();
}
