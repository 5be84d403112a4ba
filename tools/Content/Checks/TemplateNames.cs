using System.Text.RegularExpressions;

/// <summary>
/// Checks that all sounds and texts named in templates and animators exist. In the game a missing sound is silent, and a missing text shows its key.
/// </summary>
static partial class TemplateNames
{
    public static void Check(ContentFolder content, Package package, TableSet set, Faults faults)
    {
        var texts = new TextNames(set);
        foreach (string file in content.Files(".xml"))
        {
            var lines = content.ReadText(file).Split('\n');
            for (int i = 0; i < lines.Length; i++)
            {
                foreach (Match sound in Named().Matches(lines[i]))
                    if (!package.HasNamed(Path.GetFileName(sound.Value))) faults.Warn($"content/{file}", i + 1, $"there is no sound {sound.Value}");
                foreach (Match name in Names().Matches(lines[i]))
                    if ((name.Groups[1].Value == "key" || texts.LooksLikeText(name.Groups[2].Value)) && !texts.Has(name.Groups[2].Value))
                        faults.Warn($"content/{file}", i + 1, $"there is no text {name.Groups[2].Value}");
            }
        }
    }

    /// <summary>Finds only sounds whose names are written out. Other names come from the parameters of widgets.</summary>
    [GeneratedRegex("""(?<=["|])[\w/]+\.(ogg|mp3)(?=["|])""")]
    private static partial Regex Named();

    [GeneratedRegex("""([\w.]+)="([^"$.]+)(?=")""")]
    private static partial Regex Names();
}
