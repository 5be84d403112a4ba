/// <summary>Everything that comes out of bundles, and their way here.</summary>
public partial class App
{
    public static AssetManager AssetManager => GetManager<AssetManager>();
    public static GameResLoader GameResLoader => GetManager<GameResLoader>();
    public static GameResManager GameResManager => GetManager<GameResManager>();
    public static SpritePool SpritePool => GetDelayManager<SpritePool>();

    /// <summary>Quietly opens the bundles that are still closed.</summary>
    public static void SlientLoadAssetBundles() => ObjectPool.Create<GameMainResHelper>().SlientLoadAssetBundles();
}
