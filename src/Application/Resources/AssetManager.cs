/// <summary>Loads assets from bundles that are given by the names of their downloaded files.</summary>
public sealed class AssetManager : HashObject
{
    readonly Dictionary<string, Bundle> m_AssetBundles = [];

    public Bundle? GetAssetBundle(string fileName)
    {
        if (m_AssetBundles.TryGetValue(fileName, out var bundle)) return bundle;
        bundle = fileName == Path.GetFileName(fileName) ? Bundle.Open(Path.Combine(Host.Current.WritableFolder, fileName)) : null;
        if (bundle == null) LogUtil.Instance?.Warn("GetAssetBundle error, assetname:", fileName);
        else m_AssetBundles[fileName] = bundle;
        return bundle;
    }

    public void UnloadAsset(string fileName, bool withObjects)
    {
        if (m_AssetBundles.Remove(fileName, out var bundle)) bundle.Unload(withObjects);
    }

    public EngineObject? LoadAsset(string fileName, string assetName) =>
        GetAssetBundle(fileName) is { } bundle ? LoadAsset(bundle, assetName) : null;

    public EngineObject? LoadAsset(Bundle bundle, string assetName) => bundle.Load<EngineObject>(assetName);

    public List<EngineObject?>? LoadAllAssets(string fileName) => GetAssetBundle(fileName) is { } bundle ? LoadAllAssets(bundle) : null;

    public List<EngineObject?> LoadAllAssets(Bundle bundle) => bundle.AssetPaths.Select(bundle.Load<EngineObject>).ToList();
}
