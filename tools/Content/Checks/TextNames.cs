/// <summary>
/// Knows which texts there are. It takes a name for that of a text if both begin with the same word, such as "ui_" or "task_", because code and
/// templates hand on such names in many ways before the game looks the text up.
/// </summary>
sealed class TextNames(IReadOnlyDictionary<string, string> texts)
{
    readonly HashSet<string> m_Words = [.. texts.Keys.Select(FirstWord)];

    public TextNames(TableSet set) : this(set.Language.Concat(set.LauncherLanguage).DistinctBy(text => text.Key).ToDictionary()) { }

    static string FirstWord(string name) => name.Split('_')[0];

    public bool LooksLikeText(string name) => name.Contains('_') && m_Words.Contains(FirstWord(name));

    public bool Has(string name) => texts.ContainsKey(name);

    /// <summary>Whether the text has places for values.</summary>
    public bool NeedsValues(string name) => texts.TryGetValue(name, out string? text) && text.Contains("{0}", StringComparison.Ordinal);

    /// <summary>Returns what is wrong with a name in code. Code may add a number or another word to it.</summary>
    /// <param name="isBeginning">Whether it certainly adds something, which can then be anything.</param>
    public string? Fault(string name, bool isBeginning)
    {
        if (Has(name)) return null;
        var longer = texts.Keys.Where(text => text.StartsWith(name, StringComparison.Ordinal));
        if (longer.Any(text => isBeginning || text[name.Length] is '_' or (>= '0' and <= '9'))) return null;
        return isBeginning ? $"no text begins with {name}" : $"there is no text {name}";
    }
}
