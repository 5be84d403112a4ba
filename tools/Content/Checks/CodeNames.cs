using System.Text.RegularExpressions;

/// <summary>Checks the texts that the game's code names. They must exist, and a text with places for values must get values.</summary>
static partial class CodeNames
{
    /// <summary>In these folders of src/Application and src/Game, names like those of texts mean requests and reports.</summary>
    static readonly string[] s_otherFolders = ["Net", "Analytics"];

    /// <summary>The beginnings of names that mean reports in the other folders.</summary>
    static readonly string[] s_reports = ["set_", "store_", "fight_settle"];

    [GeneratedRegex("""(?:\b(GetText|SetKey)\()?\$?"([A-Za-z]+_\w*)(["{])\s*([+)]?)""")]
    private static partial Regex Named();

    public static void Check(TableSet set, Faults faults)
    {
        string sources = Path.GetFullPath(Path.Combine(set.Content.Root, "..", "src"));
        if (!Directory.Exists(sources)) return;
        var texts = new TextNames(set);
        foreach (string file in ((string[])["Application", "Game"])
            .SelectMany(project => Directory.EnumerateDirectories(Path.Combine(sources, project)))
            .Where(folder => !s_otherFolders.Contains(Path.GetFileName(folder)))
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories)))
        {
            string[] lines = File.ReadAllLines(file);
            for (int i = 0; i < lines.Length; i++)
                foreach (string fault in FaultsOf(lines[i], texts)) faults.Warn(file, i + 1, fault);
        }
    }

    public static IEnumerable<string> FaultsOf(string line, TextNames texts)
    {
        foreach (Match named in Named().Matches(line))
        {
            string asks = named.Groups[1].Value, name = named.Groups[2].Value, next = named.Groups[4].Value;
            if (asks != "GetText" && (!texts.LooksLikeText(name) || s_reports.Any(name.StartsWith))) continue;
            if (texts.Fault(name, isBeginning: named.Groups[3].Value == "{" || next == "+") is { } fault) yield return fault;
            else if (asks.Length > 0 && next == ")" && texts.NeedsValues(name)) yield return $"the text {name} needs values";
        }
    }
}
