using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Linq;

/// <summary>
/// The copyright notices and licences of all packages from which something is shipped to players. Some packages don't have these texts themselves. So
/// the text files beside this one are standard licences, named as in SPDX, and notices of single packages, named like the package.
/// </summary>
static partial class Notices
{
    const string Line = "\n================================================================================\n";

    /// <summary>Called when the game is published, with the list of all shipped files. A missing text is printed as a build error.</summary>
    public static int Write(string list, string own, string target)
    {
        try
        {
            File.WriteAllText(target, Of(File.ReadLines(list), own));
            return 0;
        }
        catch (ContentException e)
        {
            Console.Error.WriteLine($"{target}: error NOTICES: {e.Message}");
            return 1;
        }
    }

    /// <param name="shipped">The paths from which the shipped files are taken, also those that are embedded in others.</param>
    /// <param name="own">The folder of the game's own files.</param>
    public static string Of(IEnumerable<string> shipped, string own)
    {
        var text = new StringBuilder("This game contains work of others. Their notices and licences follow.\n");
        var licences = new SortedSet<string>(StringComparer.Ordinal);
        foreach (string package in shipped.Select(file => PackageOf(file, own)).OfType<string>().Distinct().Order(StringComparer.Ordinal))
            Add(text, package, licences);
        foreach (string licence in licences)
            text.Append(Line).Append(Text(licence) ?? throw Missing(licence, "a licence of a package that is shipped"));
        return text.ToString();
    }

    /// <summary>The folder of the package that has the file. Null for the game's own.</summary>
    static string? PackageOf(string file, string own)
    {
        for (string? folder = Path.GetDirectoryName(file); folder != null; folder = Path.GetDirectoryName(folder))
            if (Directory.EnumerateFiles(folder, "*.nuspec").Any()) return folder;
        return file.StartsWith(own, StringComparison.Ordinal) ? null : throw new ContentException($"{file} is shipped, but belongs to no package");
    }

    static void Add(StringBuilder text, string package, SortedSet<string> licences)
    {
        var about = XDocument.Load(Directory.GetFiles(package, "*.nuspec")[0]).Descendants().ToLookup(element => element.Name.LocalName);
        string id = about["id"].First().Value;
        text.Append(Line).Append($"{id} {about["version"].First().Value}\n{about["copyright"].Concat(about["authors"]).First().Value}\n");
        var licence = about["license"].FirstOrDefault();
        bool isFile = licence?.Attribute("type")?.Value == "file";
        var files = Directory.GetFiles(package).Where(file => NoticeFile().IsMatch(Path.GetFileName(file))).ToHashSet();
        if (isFile) files.Add(Path.Combine(package, licence!.Value));
        if (licence != null && !isFile)
        {
            text.Append($"Licence: {licence.Value}\n");
            licences.UnionWith(LicenceName().Matches(licence.Value).Select(name => name.Value));
        }
        string? more = Text(id);
        if (licence == null && files.Count == 0 && more == null) throw Missing(id, "a package that is shipped");
        foreach (string notice in files.Order(StringComparer.Ordinal).Select(File.ReadAllText)) text.Append('\n').Append(notice.Trim()).Append('\n');
        if (more != null) text.Append('\n').Append(more);
    }

    static string? Text(string name)
    {
        using var text = typeof(Notices).Assembly.GetManifestResourceStream($"Notices/{name}");
        return text == null ? null : new StreamReader(text).ReadToEnd();
    }

    static ContentException Missing(string name, string what) =>
        new($"{name} is {what}, and its text is missing: add it as tools/Content/Notices/{name}.txt");

    [GeneratedRegex("^(licen[sc]e|copying|notice|third-?party)", RegexOptions.IgnoreCase)]
    private static partial Regex NoticeFile();

    [GeneratedRegex(@"\b(?!(AND|OR|WITH)\b)[\w.+-]+")]
    private static partial Regex LicenceName();
}
