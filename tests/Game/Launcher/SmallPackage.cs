/*
 * Collects assets in memory and writes them as a folder of bundles, with a manifest, a map from
 * assets to bundles and a version list. Add stores an asset and maps it, and nothing reaches the
 * disk before Write. Stored names begin with a hash of the content, so callers need the dictionary
 * that Write returns to find a file.
 */
using System.Text;
using System.Xml.Linq;
using Engine;

/// <summary>Writes a package like the content tool, but only with what a test has added.</summary>
sealed class SmallPackage
{
    public const string Root = "Assets/Resources/SeparateAssetBundle/";

    /// <summary>
    /// Sorted by name, so the order of the Add calls doesn't change the order in the manifest.
    /// </summary>
    readonly SortedDictionary<string, BundleWriter> _bundles = [];
    readonly List<(string Asset, string Bundle)> _map = [];

    public void Add(string bundle, string path, byte[] bytes)
    {
        if (!_bundles.TryGetValue(bundle, out var writer)) _bundles.Add(bundle, writer = new BundleWriter());
        writer.Add(Root + path, AssetKind.Data, bytes);
        Map(path, bundle);
    }

    public void Add(string bundle, string path, string text) => Add(bundle, path, Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Called alone, it lists an asset without storing any bytes for it.
    /// </summary>
    public void Map(string path, string bundle) => _map.Add((Root + path, bundle));

    /// <summary>Returns each file's stored name by its own name.</summary>
    public Dictionary<string, string> Write(string folder, string version)
    {
        Directory.CreateDirectory(folder);
        var manifest = new BundleWriter();
        manifest.AddTable("AssetBundleManifest", AssetKind.Manifest, [.. _bundles.Keys.Select(name => KeyValuePair.Create(name, ""))]);
        var files = new Dictionary<string, byte[]>
        {
            ["Android"] = manifest.ToFile(),
            ["ResMap.xml"] = Encoding.UTF8.GetBytes(new XElement("Files",
                _map.Select(entry => new XElement("File", new XAttribute("Res", entry.Asset), new XAttribute("AssetName", entry.Bundle))))
                .ToString()),
        };
        // A bundle named "Android" or "ResMap.xml" would replace the entry made above.
        foreach (var (name, bundle) in _bundles) files[name] = bundle.ToFile();

        // Needs the finished bytes of each file. "runlet.u" becomes its hash, a dot and
        // "runlet.u".
        var stored = files.ToDictionary(file => file.Key, file => $"{MD5.GetMD5(file.Value)}.{file.Key}");
        foreach (var (name, bytes) in files) File.WriteAllBytes(Path.Combine(folder, stored[name]), bytes);
        // The first 32 characters of a stored name are its hash, so nothing is hashed twice. The
        // list itself is named by version, as in "1.0.0.VersionMD5.xml", and isn't among the
        // returned names.
        File.WriteAllText(Path.Combine(folder, version + ".VersionMD5.xml"), new XElement("Files", files.Select(file =>
            new XElement("File", new XAttribute("FileName", file.Key), new XAttribute("MD5", stored[file.Key][..32]),
                new XAttribute("FileSize", file.Value.Length)))).ToString());
        return stored;
    }
}
