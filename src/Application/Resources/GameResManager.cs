using System.Xml;
using System.Xml.Linq;

/// <summary>
/// Loads assets by path, for example "Assets/Resources/SeparateAssetBundle/Prefabs/Main/UI/MainPageUI.prefab". If that fails, an error is logged and
/// the result is null. The methods in this file return at once, because they only use open bundles. Those in GameResManager.Async.cs can take several
/// frames.
/// </summary>
public sealed partial class GameResManager : HashObject
{
    readonly Dictionary<string, string> m_ResMap = []; // asset path to bundle name
    GameAbLoader? m_AbLoader;
    GameResHelper? m_GameResHelper = App.ObjectPool.Create<GameResHelper>();

    /// <summary>Set for previews and developers' scenes, which run without the launcher. All assets then come from the package.</summary>
    public bool IsAlone { get; set; }

    GameAbLoader Loader => m_AbLoader ?? throw new InvalidOperationException("the resource manager has no bundles yet");

    /// <summary>If there were other bundles before, <see cref="ReleaseAllRes"/> must be called first.</summary>
    /// <param name="bundleMap">The file name of each bundle, by the bundle's name.</param>
    public void Init(Dictionary<string, string> bundleMap, string platform)
    {
        if (bundleMap.TryGetValue("ResMap.xml", out var storedName)) ReadResMapFile(storedName);
        m_AbLoader = App.ObjectPool.Create<GameAbLoader>();
        m_AbLoader.InitAbLoader(new(bundleMap), platform);
    }

    /// <summary>Reads which bundle contains which asset. A damaged map is ignored, as if it were missing.</summary>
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
            using var reader = XmlReader.Create(file); // refuses a file with a DTD
            foreach (var entry in XDocument.Load(reader).Root!.Elements())
                m_ResMap.TryAdd((string?)entry.Attribute("Res") ?? "", ((string?)entry.Attribute("AssetName") ?? "").ToLowerInvariant());
        }
        catch (XmlException e)
        {
            LogUtil.Error("the resource map can't be read:", e.Message);
        }
    }

    public bool HasRes(string path) => m_ResMap.ContainsKey(path);

    /// <summary>Whether <see cref="GetRes"/> can return the asset, because its bundle is open.</summary>
    public bool IsAtHand(string path) => m_ResMap.TryGetValue(path, out var name) && m_AbLoader?.GetAssetBundle(name) != null;

    /// <summary>Returns the paths of all assets with this ending.</summary>
    public List<string> GetPaths(string ending) => m_ResMap.Keys.Where(path => path.EndsWith(ending, StringComparison.Ordinal)).ToList();

    public T? GetRes<T>(string path) where T : EngineObject
    {
        if (IsAlone) return Assets.Load<T>(path);
        if (m_ResMap.TryGetValue(path, out var name) && GetAssetBundle(name) is { } bundle) return bundle.Load<T>(path);
        LogUtil.Error("can not get res, res name:", path);
        return null;
    }

    /// <summary>Returns null if the bundle isn't open.</summary>
    public Bundle? GetAssetBundle(string name)
    {
        if (m_AbLoader?.GetAssetBundle(name) is { } bundle) return bundle;
        if (IsNoBundle(name)) LogUtil.Error("get asset bundle error, name:", name);
        return null;
    }

    static bool IsNoBundle(string name) => name.Contains(".manifest") || name.Contains(".xml");

    public Sprite? GetInstSprite(string path) => GetInstSprite(path, Vector2.Zero);

    /// <summary>Returns the sprite, which all callers share. If the asset is only a texture, makes a new sprite of it with this pivot.</summary>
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

    /// <summary>Returns the names of all bundles that aren't open yet, and of files that aren't bundles.</summary>
    public List<string> GetExcludeAbNames() => Loader.AssetBundleToMD5Map.Keys.Where(name => !Loader.AssetBundleDict.ContainsKey(name)).ToList();

    /// <summary>Has no effect at present: assets stay loaded until <see cref="ReleaseAllRes"/>.</summary>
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
