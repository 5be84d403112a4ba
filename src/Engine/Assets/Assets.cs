namespace Engine;

/// <summary>Bytes or text as they were packed. Each read gives a fresh copy.</summary>
public sealed class TextAsset(byte[] bytes) : EngineObject
{
    public byte[] Bytes => (byte[])bytes.Clone();
    public string Text => System.Text.Encoding.UTF8.GetString(bytes);
}

/// <summary>An object hierarchy read from an XML file of content/. Instantiate gives a living copy.</summary>
public sealed partial class Template : EngineObject
{
    Sprite[]? _pictures;

    /// <summary>Outside the scene (<see cref="SceneObject.CreateTemplate"/>): made to be copied.</summary>
    public SceneObject Root
    {
        get;
        internal set => (field, _pictures) = (value, null);
    } = null!;

    /// <summary>What the copy shows is made ready, also when it was let go since the template was read.</summary>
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

/// <summary>Every open bundle at once. For the engine, widgets and previews; the game asks through its resource manager.</summary>
public static class Assets
{
    /// <summary>The part of the path that all the game's assets share.</summary>
    public const string Root = "Assets/Resources/SeparateAssetBundle/";

    static readonly HashSet<string> s_missing = [];

    /// <summary>Guards the index, which other threads may be the first to ask for.</summary>
    static readonly Lock s_lock = new();
    static Dictionary<string, Bundle>? s_where;

    /// <summary>With or without the shared part of the path. A missing one is logged once.</summary>
    public static T? Load<T>(string path) where T : EngineObject
    {
        string full = FullPath(path);
        if (Where.TryGetValue(full, out var bundle)) return bundle.Load<T>(full);
        if (s_missing.Add(path)) Log.Error($"there is no asset {path}");
        return null;
    }

    /// <summary>Begins to unpack a sprite's picture when there is no window yet.</summary>
    public static void Prepare(string sprite)
    {
        string path = FullPath(sprite);
        if (Where.TryGetValue(path, out var bundle))
            Pages.UnpackAhead(SpriteRecord.Read(new BinaryReader(new MemoryStream(bundle.ReadBytes(path)))).Page);
    }

    /// <summary>The player will soon go to that part of the game: pictures that he saw there last time are made ready.</summary>
    public static void Expect(string place) => Pages.Expect(place);

    /// <summary>He is there: pictures and sounds that only belong elsewhere make room.</summary>
    public static void GoTo(string place)
    {
        Pages.GoTo(place);
        AudioClip.GoTo(place);
    }

    /// <summary>Whether pictures that were asked for are still being made ready.</summary>
    public static bool AreComing => LateTexture.AreComing;

    public static IReadOnlyCollection<string> Paths => Where.Keys;

    public static bool Has(string path) => Where.ContainsKey(FullPath(path));

    /// <summary>Opens every bundle of a folder: for previews and tests, which have no launcher.</summary>
    public static void OpenFolder(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*.u").Order(StringComparer.Ordinal)) Bundle.Open(file);
    }

    /// <summary>Any thread.</summary>
    internal static PixelMemory ReadAside(string path) =>
        Where.GetValueOrDefault(path)?.ReadAside(path) ?? throw new FileNotFoundException($"there is no {path}");

    /// <summary>The name of the bundle that holds it; "" when none does.</summary>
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

    /// <summary>A bundle was opened or closed.</summary>
    internal static void Changed()
    {
        lock (s_lock) s_where = null;
        s_missing.Clear();
    }
}
