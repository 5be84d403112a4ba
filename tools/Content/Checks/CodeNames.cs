using System.Text.RegularExpressions;

/// <summary>Checks the texts whose keys are written in the game's code. They must exist, and a text with placeholders must get values.</summary>
static partial class CodeNames
{
    [GeneratedRegex("""\bGetText\((\$?)"([^"{]+)(?:\{[^"]*)?"\s*([),+])""")]
    private static partial Regex Asks();

    public static void Check(TableSet set, Faults faults)
    {
        string sources = Path.GetFullPath(Path.Combine(set.Content.Root, "..", "src"));
        if (!Directory.Exists(sources)) return;
        var texts = set.Language.Concat(set.LauncherLanguage).DistinctBy(text => text.Key).ToDictionary();
        foreach (string file in ((string[])["Application", "Game"])
            .SelectMany(project => Directory.EnumerateFiles(Path.Combine(sources, project), "*.cs", SearchOption.AllDirectories)))
        {
            string[] lines = File.ReadAllLines(file);
            for (int i = 0; i < lines.Length; i++)
                foreach (Match ask in Asks().Matches(lines[i]))
                    if (Fault(texts, ask.Groups[2].Value, ask.Groups[1].Length > 0 || ask.Groups[3].Value == "+",
                        ask.Groups[3].Value == ")") is { } fault)
                        faults.Warn(file, i + 1, fault);
        }
    }

    static string? Fault(Dictionary<string, string> texts, string key, bool isBeginning, bool withoutValues)
    {
        if (isBeginning) return texts.Keys.Any(text => text.StartsWith(key, StringComparison.Ordinal)) ? null : $"no text begins with {key}";
        if (!texts.TryGetValue(key, out var text)) return $"there is no text {key}";
        return withoutValues && text.Contains("{0}", StringComparison.Ordinal) ? $"the text {key} needs values: \"{text}\"" : null;
    }
}
