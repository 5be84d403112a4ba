public enum LoadStatus { kNone, kLoading, kLoaded }

/// <summary>
/// Opens bundles by name and keeps them open until <see cref="ReleaseAllRes"/>. Looks for a file among the downloaded ones first, then in the
/// package. A bundle that can't be opened is null and isn't tried again.
/// </summary>
public sealed partial class GameAbLoader : HashObject
{
    readonly Dictionary<string, LoadStatus> m_AssetBundleLoad = [];
    BundleManifest? m_AssetBundleManifest;
    string m_Platform = "";

    public Dictionary<string, Bundle?> AssetBundleDict { get; } = [];

    /// <summary>The file name of each bundle, by the bundle's name.</summary>
    public Dictionary<string, string> AssetBundleToMD5Map { get; private set; } = [];

    public void InitAbLoader(Dictionary<string, string> bundleMap, string platform)
    {
        AssetBundleToMD5Map = bundleMap;
        m_Platform = platform;
        AssetBundleDict.Clear();
        m_AssetBundleLoad.Clear();
    }

    /// <summary>The downloaded file if that one is intact, otherwise the file in the package.</summary>
    public static string GetAbPath(string storedName) => AbPathFinder(storedName)();

    /// <summary>
    /// Returns a function that finds the file on another thread. The folders' paths are read now, because the game may have ended when the function
    /// runs.
    /// </summary>
    static Func<string> AbPathFinder(string storedName)
    {
        var downloaded = Path.Combine(Host.Current.WritableFolder, storedName);
        var shipped = Path.Combine(Host.Current.PackageFolder, App.PlatformStr, storedName);
        return () =>
        {
            if (storedName != Path.GetFileName(storedName)) throw new ArgumentException($"no file name: {storedName}");
            return IsIntact(downloaded) ? downloaded : shipped;
        };
    }

    /// <summary>Whether the file exists and has the digest with which its name begins.</summary>
    public static bool IsIntact(string file)
    {
        if (!File.Exists(file)) return false;
        using var stream = File.OpenRead(file);
        return Path.GetFileName(file).Split('.')[0].Equals(MD5.GetMD5(stream), StringComparison.OrdinalIgnoreCase);
    }

    public Bundle? GetAssetBundle(string name) => AssetBundleDict.GetValueOrDefault(name).OrNull();

    /// <summary>Returns false for the other files that <see cref="AssetBundleToMD5Map"/> contains.</summary>
    static bool IsBundle(string name) => name.EndsWith(".u", StringComparison.Ordinal) && !name.Contains(".xml") && !name.Contains(".mainfest");

    IReadOnlyList<string> DependenciesOf(string name) => m_AssetBundleManifest?.DependenciesOf(name) ?? [];

    public Bundle? LoadAssetBundle(string name)
    {
        if (!AssetBundleToMD5Map.TryGetValue(name, out var storedName)) return null;
        var path = GetAbPath(storedName);
        LogUtil.Instance?.Log("resPath:", path, ",abName:", name);
        var bundle = Bundle.Open(path);
        if (bundle == null) LogUtil.Error("abloader LoadAssetBundle error, name:", name);
        return AssetBundleDict[name] = bundle;
    }

    public void LoadAssetBundleManifest(string platform)
    {
        if (m_AssetBundleManifest == null) TakeManifest(LoadAssetBundle(platform));
    }

    void TakeManifest(Bundle? bundle)
    {
        if (bundle == null) LogUtil.Error("platform assetbundle is null.");
        else m_AssetBundleManifest = bundle.Load<BundleManifest>("AssetBundleManifest");
    }

    public void LoadAssetBundleDependencies(string name)
    {
        if (!IsBundle(name) || AssetBundleDict.ContainsKey(name)) return;
        LoadAssetBundle(name);
        foreach (var other in DependenciesOf(name)) LoadAssetBundleDependencies(other);
    }

    public void LoadGroupAb(IEnumerable<string> names)
    {
        try
        {
            LoadAssetBundleManifest(m_Platform);
            foreach (var name in names) LoadAssetBundleDependencies(name);
        }
        catch (Exception e)
        {
            LogUtil.Error("Load group assetbundle error! ", e.ToString());
        }
    }

    public void LoadAllRes() => LoadGroupAb(AssetBundleToMD5Map.Keys.ToList());

    /// <summary>Returns those of the named bundles that aren't open yet, each followed by the bundles that it needs.</summary>
    public List<string> GetGroupDependenciesAbNames(IEnumerable<string> names)
    {
        var all = new List<string>();
        foreach (var name in names.Where(name => !AssetBundleDict.ContainsKey(name)))
            all.AddRange(DependenciesOf(name).Prepend(name));
        return all.Distinct().ToList();
    }

    public void ReleaseRes(string name) { }

    /// <summary>
    /// Closes all bundles and destroys everything that was loaded from them. The loader can't open any before the next <see cref="InitAbLoader"/>.
    /// </summary>
    public void ReleaseAllRes()
    {
        AssetBundleToMD5Map = [];
        foreach (var bundle in AssetBundleDict.Values) bundle?.Unload(withObjects: true);
        AssetBundleDict.Clear();
        m_AssetBundleLoad.Clear();
        m_AssetBundleManifest = null;
    }
}
