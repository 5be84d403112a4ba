/// <summary>Tables, texts, resources and settings.</summary>
public partial class App
{
    GlobalConfig? m_GlobalData;

    public GlobalConfig GlobalData => m_GlobalData ??= new GlobalConfig();

    public AssetManager AssetManager => GetManager<AssetManager>();
    public GameConfigManager GameConfigManager => GetManager<GameConfigManager>();
    public GameResManager GameResManager => GetManager<GameResManager>();
    public LocalizeManager LocalizeManager => GetManager<LocalizeManager>();
    public SpritePool SpritePool => GetDelayManager<SpritePool>();

    /// <summary>Quietly opens the bundles that are still closed.</summary>
    public void SlientLoadAssetBundles() => ObjectPool.Create<GameMainResHelper>().SlientLoadAssetBundles();
}
