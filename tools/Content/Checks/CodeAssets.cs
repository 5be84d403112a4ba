using Engine;

/// <summary>
/// Checks that all assets named in the game's code exist: whole paths, beginnings of paths whose rest is known later, and file names without a
/// folder.
/// </summary>
static class CodeAssets
{
    static readonly string[] s_endings = [".prefab", ".controller", ".asset", ".png", ".shader", ".ogg", ".mp3"];

    /// <summary>
    /// Assets that may be missing. Only some languages have a font or pictures of their own, and loose pictures of clothes are there only while
    /// somebody draws them.
    /// </summary>
    static readonly string[] s_optional = [Assets.Root + "Font/", Assets.Root + "Sprites/Location/", Assets.Root + "Textures/Cloth/"];

    public static void Check(Package package, Faults faults)
    {
        foreach (string assembly in (string[])["Application.dll", "Game.dll", "Hotfix.dll"])
            foreach (var text in CodeTexts.Of(Path.Combine(AppContext.BaseDirectory, assembly)))
                if (!IsThere(package, text.Text) && !s_optional.Any(text.Text.StartsWith))
                    faults.Warn(text.File, text.Line, $"there is no asset {text.Text}");
    }

    static bool IsThere(Package package, string text)
    {
        bool whole = s_endings.Any(ending => text.Length > ending.Length && text.EndsWith(ending, StringComparison.Ordinal))
            && !text.Contains(' ') && !text.Contains('{');
        if (text.StartsWith(Assets.Root, StringComparison.Ordinal))
            return whole ? package.Has(text[Assets.Root.Length..]) : package.HasAny(text.Split('{')[0]);
        if (!whole || text[0] is '/' or '_' || text.Contains("://")) return true;
        return text.Contains('/') ? package.Has(text) : package.HasNamed(text);
    }
}
