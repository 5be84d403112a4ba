using System.Xml;
using System.Xml.Linq;

/// <summary>
/// The one way to assets, by their path: "Assets/Resources/SeparateAssetBundle/Prefabs/Main/UI/MainPageUI.prefab". A failed load is logged
/// and gives null. These calls answer at once from the bundles that the launcher has opened; the other file has those that take several
/// frames.
/// </summary>
public sealed partial class GameResManager : HashObject
{
    readonly Dictionary<string, string> m_ResMap = []; // asset path to bundle name
    GameAbLoader? m_AbLoader;
    GameResHelper? m_GameResHelper = App.ObjectPool.Create<GameResHelper>();

    /// <summary>Previews and developers' scenes have no launcher: they take what the package holds.</summary>
    public bool IsAlone { get; set; }

    GameAbLoader Loader => m_AbLoader ?? throw new InvalidOperationException("the resource manager has no bundles yet");

    /// <summary>Takes the bundles' names and files. Comes after <see cref="ReleaseAllRes"/> when it had some before.</summary>
    public void Init(Dictionary<string, string> bundleMap, string platform)
    {
        if (bundleMap.TryGetValue("ResMap.xml", out var storedName)) ReadResMapFile(storedName);
        m_AbLoader = App.ObjectPool.Create<GameAbLoader>();
        m_AbLoader.InitAbLoader(new(bundleMap), platform);
    }

    /// <summary>A damaged map counts as a missing one: the launcher then fetches it again.</summary>
    void ReadResMapFile(string storedName)
    {
        var file = Path.Combine(Host.Current.WritableFolder, Path.GetFileName(storedName));
        LogUtil.Instance?.Log("ReadResMapFile:", file);
        if (!GameAbLoader.IsIntact(file))
        {
            LogUtil.Instance?.Warn("ReadResMapFile not exist");
            return;
        }
        try
        {
            using var reader = XmlReader.Create(file); // takes no DTD
            foreach (var entry in XDocument.Load(reader).Root!.Elements())
                m_ResMap.TryAdd((string?)entry.Attribute("Res") ?? "", ((string?)entry.Attribute("AssetName") ?? "").ToLowerInvariant());
        }
        catch (XmlException e)
        {
            LogUtil.Error("the resource map can't be read:", e.Message);
        }
    }

    public bool HasRes(string path) => m_ResMap.ContainsKey(path);

    /// <summary>Whether <see cref="GetRes"/> can give it: its bundle is open.</summary>
    public bool IsAtHand(string path) => m_ResMap.TryGetValue(path, out var name) && m_AbLoader?.GetAssetBundle(name) != null;

    /// <summary>All assets of a kind.</summary>
    public List<string> GetPaths(string ending) => m_ResMap.Keys.Where(path => path.EndsWith(ending, StringComparison.Ordinal)).ToList();

    public T? GetRes<T>(string path) where T : EngineObject
    {
        if (IsAlone) return Assets.Load<T>(path);
        if (m_ResMap.TryGetValue(path, out var name) && GetAssetBundle(name) is { } bundle) return bundle.Load<T>(path);
        LogUtil.Error("can not get res, res name:", path);
        return null;
    }

    /// <summary>Only what is open already.</summary>
    public Bundle? GetAssetBundle(string name)
    {
        if (m_AbLoader?.GetAssetBundle(name) is { } bundle) return bundle;
        if (IsNoBundle(name)) LogUtil.Error("get asset bundle error, name:", name);
        return null;
    }

    static bool IsNoBundle(string name) => name.Contains(".manifest") || name.Contains(".xml");

    public Sprite? GetInstSprite(string path) => GetInstSprite(path, Vector2.Zero);

    /// <summary>A sprite as it was packed is shared; one over a plain texture is new each time and has this pivot.</summary>
    public Sprite? GetInstSprite(string path, Vector2 pivot) =>
        GetRes<EngineObject>(path) switch
        {
            Sprite sprite => sprite,
            Texture texture => Sprite.Create(texture, pivot: pivot),
            _ => null,
        };

    public SceneObject? GetInstGameObject(string path)
    {
        var template = GetRes<Template>(path);
        if (template == null) LogUtil.Instance?.Warn("get gameobject error! resName:", path);
        return template?.Instantiate();
    }

    /// <summary>Names of the map that are not open yet, those of files that are no bundles included.</summary>
    public List<string> GetExcludeAbNames() => Loader.AssetBundleToMD5Map.Keys.Where(name => !Loader.AssetBundleDict.ContainsKey(name)).ToList();

    /// <summary>Single ones stay, like their bundles.</summary>
    public void ReleaseRes(string path) => m_AbLoader?.ReleaseRes(path);

    public void ReleaseAllRes()
    {
        m_ResMap.Clear();
        m_AbLoader?.ReleaseAllRes();
    }

    public override void Recycle()
    {
        LogUtil.Instance?.Log("GameResManager Recycle");
        if (m_GameResHelper != null) App.ObjectPool.Destroy(m_GameResHelper);
        m_GameResHelper = null;
        ReleaseAllRes();
        GC.Collect();
    }
}
