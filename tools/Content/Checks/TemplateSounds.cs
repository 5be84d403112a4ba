using System.Text.RegularExpressions;

/// <summary>
/// The sounds that templates and animators name are there: for the build they are mere texts, and in the game a slip is only silent.
/// </summary>
static partial class TemplateSounds
{
    public static void Check(ContentFolder content, Package package, Faults faults)
    {
        foreach (string file in content.Files(".xml"))
        {
            var lines = content.ReadText(file).Split('\n');
            for (int i = 0; i < lines.Length; i++)
                foreach (Match sound in Named().Matches(lines[i]))
                    if (!package.HasNamed(Path.GetFileName(sound.Value))) faults.Warn($"content/{file}", i + 1, $"there is no sound {sound.Value}");
        }
    }

    /// <summary>Whole values only: parameters of widgets stand for the rest.</summary>
    [GeneratedRegex("""(?<=["|])[\w/]+\.(ogg|mp3)(?=["|])""")]
    private static partial Regex Named();
}
