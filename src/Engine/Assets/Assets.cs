namespace Engine;

/// <summary>An asset that stays as it was packed, as bytes or text. Each read returns a new copy.</summary>
public sealed class TextAsset(byte[] bytes) : EngineObject
{
    public byte[] Bytes => (byte[])bytes.Clone();
    public string Text => System.Text.Encoding.UTF8.GetString(bytes);
}

/// <summary>A tree of objects that was read from an XML file in content/. <see cref="Instantiate"/> makes living copies of it.</summary>
public sealed partial class Template : EngineObject
{
    Sprite[]? _pictures;

    /// <summary>The tree that is copied. It isn't part of the scene (see <see cref="SceneObject.CreateTemplate"/>).</summary>
    public SceneObject Root
    {
        get;
        internal set => (field, _pictures) = (value, null);
    } = null!;

    /// <summary>Makes a living copy and requests its pictures, because they may have been freed since the template was read.</summary>
    public SceneObject Instantiate(Transform? parent = null)
    {
        foreach (var picture in _pictures ??= [.. PicturesBelow(Root)]) picture.Texture.Want();
        return SceneObject.Instantiate(Root, parent);
    }

    static IEnumerable<Sprite> PicturesBelow(SceneObject root) =>
        root.GetComponentsInChildren<Image>(true).Select(image => image.Sprite)
            .Concat(root.GetComponentsInChildren<SpriteRenderer>(true).Select(renderer => renderer.Sprite))
            .OfType<Sprite>().DistinctBy(sprite => sprite.Texture);
}

/// <summary>
/// Finds assets in all open bundles. This is for the engine, widgets and previews; the game loads assets through its resource manager.
/// </summary>
public static class Assets
{
    /// <summary>The beginning of the path of every asset.</summary>
    public const string Root = "Assets/Resources/SeparateAssetBundle/";

    static readonly HashSet<string> s_missing = [];

    /// <summary>Guards <see cref="s_where"/>, because any thread may be the first that needs it.</summary>
    static readonly Lock s_lock = new();
    static Dictionary<string, Bundle>? s_where;

    /// <summary>The path may leave out <see cref="Root"/>. A missing asset is logged once and gives null.</summary>
    public static T? Load<T>(string path) where T : EngineObject
    {
        string full = FullPath(path);
        if (Where.TryGetValue(full, out var bundle)) return bundle.Load<T>(full);
        if (s_missing.Add(path)) Log.Error($"there is no asset {path}");
        return null;
    }

    /// <summary>Returns "; is it X?" with the asset of the same folder that was probably meant, or "" if no name there is similar.</summary>
    public static string Guess(string missing)
    {
        int name = missing.LastIndexOf('/') + 1;
        string folder = FullPath(missing[..name]);
        return Source.Guess(missing[name..], Paths.Where(path => path.StartsWith(folder, StringComparison.Ordinal)).Select(path => path[folder.Length..]));
    }

    /// <summary>Begins to unpack a sprite's picture before there is a window.</summary>
    public static void Prepare(string sprite)
    {
        string path = FullPath(sprite);
        if (Where.TryGetValue(path, out var bundle))
            Pages.UnpackAhead(SpriteRecord.Read(new BinaryReader(new MemoryStream(bundle.ReadBytes(path)))).Page);
    }

    /// <summary>
    /// Call this shortly before the player goes to a place, such as the lobby. It loads the pictures that he saw first when he was last there.
    /// </summary>
    public static void Expect(string place) => Pages.Expect(place);

    /// <summary>Call this when the player has come to a place. It frees pictures and sounds that are only needed elsewhere.</summary>
    public static void GoTo(string place)
    {
        Pages.GoTo(place);
        AudioClip.GoTo(place);
    }

    /// <summary>Whether some of the requested pictures are still being loaded.</summary>
    public static bool AreComing => LateTexture.AreComing;

    public static IReadOnlyCollection<string> Paths => Where.Keys;

    public static bool Has(string path) => Where.ContainsKey(FullPath(path));

    /// <summary>
    /// Opens all bundles of a folder. Used by tests, and when the program starts, because the launcher hasn't opened any yet. Returns false if one of
    /// them is damaged.
    /// </summary>
    public static bool OpenFolder(string folder) =>
        Directory.EnumerateFiles(folder, "*.u").Order(StringComparer.Ordinal).Count(file => Bundle.Open(file) == null) == 0;

    /// <summary>Can be called from any thread.</summary>
    internal static PixelMemory ReadAside(string path) =>
        Where.GetValueOrDefault(path)?.ReadAside(path) ?? throw new FileNotFoundException($"there is no {path}");

    /// <summary>Returns the name of the bundle that has the asset, or "" if none has it.</summary>
    internal static string FileOf(string path) => Where.GetValueOrDefault(path)?.Name ?? "";

    static string FullPath(string path) => path.StartsWith(Root, StringComparison.Ordinal) ? path : Root + path;

    static Dictionary<string, Bundle> Where
    {
        get
        {
            if (s_where is { } known) return known;
            lock (s_lock) return s_where ??= Index();
        }
    }

    static Dictionary<string, Bundle> Index()
    {
        var where = new Dictionary<string, Bundle>(StringComparer.Ordinal);
        foreach (var bundle in Bundle.AllOpen)
            foreach (string path in bundle.AssetPaths) where[path] = bundle;
        return where;
    }

    /// <summary>Called when a bundle was opened, closed or replaced.</summary>
    internal static void Changed()
    {
        lock (s_lock) s_where = null;
        s_missing.Clear();
    }
}
