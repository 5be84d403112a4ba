using System.Globalization;
using System.Xml;
using System.Xml.Linq;

/// <summary>
/// The list of all files of a resource version, stored as "1.0.25.VersionMD5.xml". The stored name of each file, here and on the content server,
/// begins with its digest and a point.
/// </summary>
public static class VersionFile
{
    public static string NameOf(string version) => version + ".VersionMD5.xml";

    public static string PathOf(string version) => Path.Combine(Host.Current.WritableFolder, Path.GetFileName(NameOf(version)));

    /// <summary>Returns null if the file is missing or damaged, or if an entry has no valid file name or digest.</summary>
    public static Dictionary<string, AssetBundleFileInfo>? ReadMD5File(string file)
    {
        if (!File.Exists(file)) return null;
        try
        {
            using var reader = XmlReader.Create(file);
            var files = new Dictionary<string, AssetBundleFileInfo>();
            foreach (var entry in XDocument.Load(reader).Root!.Elements())
            {
                string name = Text(entry, "FileName"), digest = Text(entry, "MD5");
                if (name.Length == 0 || name != Path.GetFileName(name) || digest.Length != 32 || !digest.All(char.IsAsciiHexDigit))
                    throw new FormatException($"\"{digest}.{name}\" is no file's name");
                files.TryAdd(name, new(digest, uint.Parse(Text(entry, "FileSize"), CultureInfo.InvariantCulture)));
            }
            return files;
        }
        catch (Exception e) when (e is XmlException or FormatException or OverflowException or IOException)
        {
            LogUtil.Error("the version file can't be read:", Path.GetFileName(file), e.Message);
            return null;
        }
    }

    /// <summary>
    /// Whether all files are on this device. The file that names each asset's bundle must be a downloaded one, the others may be in the package.
    /// </summary>
    public static bool AreHere(Dictionary<string, AssetBundleFileInfo> files) => files.All(file =>
    {
        string name = StoredName(file.Key, file.Value), copy = Path.Combine(Host.Current.WritableFolder, name);
        return file.Key == "ResMap.xml" ? GameAbLoader.IsIntact(copy)
            : File.Exists(copy) || File.Exists(Path.Combine(Host.Current.PackageFolder, App.PlatformStr, name));
    });

    static string Text(XElement entry, string name) => (string?)entry.Attribute(name) ?? "";

    public static string StoredName(string name, AssetBundleFileInfo info) => info.Md5 + "." + name;

    public static Dictionary<string, string> BundleMap(Dictionary<string, AssetBundleFileInfo> files) =>
        files.ToDictionary(file => file.Key, file => StoredName(file.Key, file.Value));
}
