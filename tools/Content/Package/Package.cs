using System.Xml.Linq;

using Engine;

/// <summary>
/// Everything that the game is shipped with: bundles stored under their digest, the map from asset to bundle, the list of all files of this
/// resource version, and the description of the build.
/// </summary>
sealed class Package
{
    const string Platform = "Android", ResVersion = "1.0.0";

    readonly SortedDictionary<string, BundleWriter> m_Bundles = new(StringComparer.Ordinal);
    readonly Dictionary<string, string> m_BundleOf = [];

    public int AssetCount => m_BundleOf.Count;
    public int BundleCount => m_Bundles.Count;

    /// <param name="path">The path below <see cref="Assets.Root"/>.</param>
    public void Add(string path, byte[] bytes) => BundleFor(path).Add(Assets.Root + path, AssetKind.Data, bytes);

    public void Add(string path, in SpriteRecord sprite) => BundleFor(path).Add(Assets.Root + path, sprite);

    public void AddAtlas(string path, IReadOnlyCollection<KeyValuePair<string, string>> sprites) =>
        BundleFor(path).AddTable(Assets.Root + path, AssetKind.Atlas, sprites);

    public void AddPage(string group, string page, byte[] picture) =>
        Bundle($"pages_{group.Trim('!', '~', '+').ToLowerInvariant()}.u").Add("Pages/" + page, AssetKind.Page, picture);

    public bool Has(string path) => m_BundleOf.ContainsKey(Assets.Root + path);

    /// <param name="beginning">The beginning of a whole path, with <see cref="Assets.Root"/>.</param>
    public bool HasAny(string beginning) => m_BundleOf.Keys.Any(path => path.StartsWith(beginning, StringComparison.Ordinal));

    /// <summary>Looks in all folders.</summary>
    public bool HasNamed(string file) => m_BundleOf.Keys.Any(path => path.EndsWith("/" + file, StringComparison.Ordinal));

    /// <summary>Each folder has its own bundle. Only Character, FX and the like have one bundle each for all their small subfolders.</summary>
    BundleWriter BundleFor(string path)
    {
        string folder = path[..Math.Max(0, path.LastIndexOf('/'))];
        string name = folder.Split('/')[0] is "Character" or "FX" or "Weapons" or "SpriteAtlas" or "Props" ? folder.Split('/')[0]
            : folder.Replace('/', '_');
        name = (name.Length == 0 ? "common" : name.ToLowerInvariant()) + ".u";
        if (!m_BundleOf.TryAdd(Assets.Root + path, name)) throw new ContentException($"content/{path}: there are two of it");
        return Bundle(name);
    }

    BundleWriter Bundle(string name)
    {
        if (!m_Bundles.TryGetValue(name, out var bundle)) m_Bundles.Add(name, bundle = new());
        return bundle;
    }

    public void Write(ContentFolder content, string output)
    {
        string folder = Directory.CreateDirectory(Path.Combine(output, Platform)).FullName;
        var files = new SortedDictionary<string, byte[]>(StringComparer.Ordinal) { [Platform] = Manifest(), ["ResMap.xml"] = ResMap() };
        foreach (var (name, bundle) in m_Bundles.AsParallel().Select(b => (b.Key, b.Value.ToFile()))) files.Add(name, bundle);

        var written = new HashSet<string>();
        void Store(string name, byte[] bytes)
        {
            written.Add(name);
            string file = Path.Combine(folder, name);
            if (!File.Exists(file) || new FileInfo(file).Length != bytes.Length) File.WriteAllBytes(file, bytes);
        }

        var list = new XElement("Files");
        foreach (var (name, bytes) in files)
        {
            string digest = MD5.GetMD5(bytes);
            Store($"{digest}.{name}", bytes);
            list.Add(new XElement("File", new XAttribute("FileName", name), new XAttribute("MD5", digest), new XAttribute("FileSize", bytes.Length)));
        }
        byte[] version = Cache.Bytes(new XDocument(list).ToString());
        string mapDigest = MD5.GetMD5(files["ResMap.xml"]);
        File.WriteAllBytes(Path.Combine(folder, ResVersion + ".VersionMD5.xml"), version);
        File.WriteAllBytes(Path.Combine(folder, mapDigest + ".ResMap.xml"), files["ResMap.xml"]);
        written.UnionWith([ResVersion + ".VersionMD5.xml", mapDigest + ".ResMap.xml"]);
        foreach (var old in Directory.EnumerateFiles(folder).Where(file => !written.Contains(Path.GetFileName(file)))) File.Delete(old);

        CopyFolder(content, output, "Global", "*");
        CopyFolder(content, output, "Language", "launcher_*.json");   // the launcher shows texts before any bundle is open
        WriteBuild(output, MD5.GetMD5(version), mapDigest);
    }

    /// <summary>Lists all bundles, but no dependencies between them: bundles need only each other's pages, and the game opens all of them.</summary>
    byte[] Manifest()
    {
        var writer = new BundleWriter();
        writer.AddTable("AssetBundleManifest", AssetKind.Manifest, [.. m_Bundles.Keys.Select(name => KeyValuePair.Create(name, ""))]);
        return writer.ToFile();
    }

    byte[] ResMap() => Cache.Bytes(new XDocument(new XElement("Files",
        m_BundleOf.OrderBy(entry => entry.Key, StringComparer.Ordinal)
            .Select(entry => new XElement("File", new XAttribute("Res", entry.Key), new XAttribute("AssetName", entry.Value))))).ToString());

    static void CopyFolder(ContentFolder content, string output, string name, string which)
    {
        string to = Directory.CreateDirectory(Path.Combine(output, name)).FullName;
        foreach (var file in Directory.EnumerateFiles(content.FullPath(name), which))
            File.Copy(file, Path.Combine(to, Path.GetFileName(file)), overwrite: true);
    }

    /// <summary>
    /// Changed content counts as another build. Its first start takes the packaged resources instead of those that were downloaded before.
    /// </summary>
    static void WriteBuild(string output, string digest, string mapDigest)
    {
        string file = Path.Combine(output, "Global", "AppBuild.xml"), mark = Path.Combine(output, "Global", "build.digest");
        if (File.Exists(file) && File.Exists(mark) && File.ReadAllText(mark) == digest) return;
        long now = DateTimeOffset.UtcNow.ToUnixTimeSeconds();
        File.WriteAllText(file, new XDocument(new XElement("Files", new XElement("File",
            new XAttribute("Platform", Platform), new XAttribute("Version", "1.0.0"), new XAttribute("Code", now), new XAttribute("Timestamp", now),
            new XAttribute("ResVersion", ResVersion), new XAttribute("ResMap", mapDigest)))).ToString());
        File.WriteAllText(mark, digest);
    }
}
