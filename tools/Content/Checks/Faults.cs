using System.Text.RegularExpressions;

/// <summary>
/// The faults that authors and programmers have to mend. They are printed like build errors, with file and line, so that the build shows them.
/// </summary>
sealed class Faults
{
    readonly SortedSet<(string File, int Line, string What)> m_Errors = [], m_Warnings = [];

    public IEnumerable<(string File, int Line, string What)> Errors => m_Errors;

    /// <summary>Warnings don't count, because the game still runs with them.</summary>
    public int Count => m_Errors.Count;

    public void Add(string file, int line, string what) => m_Errors.Add((file, line, what));

    public void Warn(string file, int line, string what) => m_Warnings.Add((file, line, what));

    public void Add(ContentException e)
    {
        var parts = Regex.Match(e.Message, @"^(.+?)(?:\((\d+)\))?: (.+)$", RegexOptions.Singleline);
        if (parts.Success)
            Add(parts.Groups[1].Value,
                parts.Groups[2].Success ? int.Parse(parts.Groups[2].ValueSpan, System.Globalization.CultureInfo.InvariantCulture) : 1,
                parts.Groups[3].Value);
        else Add("content", 1, e.Message);
    }

    /// <summary>Prints the faults. While a game runs, warnings are left out, because they would be repeated after each change.</summary>
    public void Tell(bool withWarnings)
    {
        foreach (var (file, line, what) in m_Errors) Console.Error.WriteLine($"{file}({line}): error CONTENT: {what}");
        if (!withWarnings) return;
        foreach (var (file, line, what) in m_Warnings) Console.WriteLine($"{file}({line}): warning CONTENT: {what}");
    }
}
