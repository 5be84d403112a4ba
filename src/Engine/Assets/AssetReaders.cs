namespace Engine;

/// <summary>Turns the bytes of an asset into an object. The asset's kind in the bundle decides how, or the ending of its path.</summary>
public static class AssetReaders
{
    /// <summary>The readers by file ending, which includes the dot. A reader gets the asset's path and bytes.</summary>
    static readonly Dictionary<string, Func<string, byte[], EngineObject>> s_readers = new(StringComparer.Ordinal)
    {
        [".shader"] = (path, bytes) => new Shader(Path.GetFileNameWithoutExtension(path), TextOf(bytes)),
        [".prefab"] = (path, bytes) => TemplateReader.Read(TemplateFiles.NameOf(path), TextOf(bytes)),
        [".controller"] = (path, bytes) => AnimatorReader.Read(TemplateFiles.NameOf(path), TextOf(bytes)),
        [".asset"] = (path, bytes) => RecordReader.Read(TemplateFiles.NameOf(path), TextOf(bytes)),
        [".ttf"] = (path, bytes) => new FontAsset(Path.GetFileNameWithoutExtension(path), bytes),
        [".ogg"] = ReadSound,
        [".mp3"] = ReadSound,
    };

    static string TextOf(byte[] bytes) => System.Text.Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');

    /// <summary>Makes a figure's file readable again if it was packed in scrambled form.</summary>
    public static Func<byte[], byte[]> SkeletonBytes { get; set; } = bytes => bytes;

    public static void Add(string ending, Func<string, byte[], EngineObject> read) => s_readers[ending] = read;

    /// <summary>
    /// Returns the type under which a loaded asset is remembered. A file becomes another object if a Texture, SkeletonData or FontAsset is wanted.
    /// For all other types one object is enough.
    /// </summary>
    internal static Type Form(Type wanted) =>
        wanted == typeof(Texture) || wanted == typeof(SkeletonData) || wanted == typeof(FontAsset) ? wanted : typeof(EngineObject);

    internal static EngineObject? Read(string path, AssetKind kind, byte[] bytes, Type wanted)
    {
        switch (kind)
        {
            case AssetKind.Sprite:
                var sprite = Pages.ReadSprite(path, bytes);
                return wanted == typeof(Texture) ? Pages.CutOut(sprite) : sprite;
            case AssetKind.Atlas:
                return new SpriteAtlas(ReadTable(bytes).Where(row => Assets.Load<Sprite>(row.Value) != null)
                    .ToDictionary(row => row.Key, row => Assets.Load<Sprite>(row.Value)!)) { Name = path };
            case AssetKind.Manifest:
                return new BundleManifest(ReadTable(bytes)) { Name = path };
            case AssetKind.Page:
                return null;
        }
        if (wanted == typeof(SkeletonData)) return ReadSkeleton(path);
        if (wanted == typeof(FontAsset)) return s_readers[".ttf"](path, bytes);
        return s_readers.TryGetValue(Path.GetExtension(path), out var read) ? read(path, bytes) : new TextAsset(bytes) { Name = path };
    }

    /// <summary>
    /// Reads a figure together with the files beside it that it includes. Paths of pictures begin at the figure's folder, or at content/ if they
    /// start with a slash. Clothes ("parts") get no sprites here, because they have their own atlases.
    /// </summary>
    internal static SkeletonData ReadSkeleton(string path)
    {
        string folder = path[..(path.LastIndexOf('/') + 1)];
        return SkeletonData.Read(
            Path.GetFileName(path),
            file => TextOf(SkeletonBytes(Assets.Load<TextAsset>(folder + file)?.Bytes ?? throw new FileNotFoundException($"there is no {folder}{file}"))),
            picture => picture.StartsWith("parts/", StringComparison.Ordinal) ? null
                : Assets.Load<Sprite>(picture.StartsWith('/') ? $"{picture[1..]}.png" : $"{folder}{picture}.png"));
    }

    static AudioClip ReadSound(string path, byte[] bytes) => new(Path.GetFileName(path), bytes);

    static List<KeyValuePair<string, string>> ReadTable(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        var rows = new List<KeyValuePair<string, string>>();
        for (int n = reader.ReadInt32(); n > 0; n--) rows.Add(new(reader.ReadString(), reader.ReadString()));
        return rows;
    }
}
