using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Where a piece of XML comes from. The path of its file is needed for messages and for the names of files beside it. In a widget's file, the
/// parameters replace the $names in the text.
/// </summary>
/// <param name="use">The element that uses the widget, and the source of that element.</param>
sealed partial class Source(string path, IReadOnlyDictionary<string, string>? parameters = null, (XElement Element, Source Source)? use = null)
{
    public string Path { get; } = path;

    /// <summary>Gets each fault in a template as "content/FILE(LINE): what is wrong". The build collects them.</summary>
    public static Action<string> Report { get; set; } = message => Log.Error(message);

    /// <summary>Reports a fault. If a widget got the wrong text as a parameter, the fault is reported where the widget is used.</summary>
    public void Fault(XObject? at, string message)
    {
        if (use is var (element, user) && at is XAttribute { Value: var text } && ParameterName().Match(text) is { Success: true } name
            && element.Attribute(NameOf(name)) is { } given)
            user.Fault(given, message);
        else Report($"content/{System.IO.Path.ChangeExtension(Path, ".xml")}({(at is IXmlLineInfo { } line && line.HasLineInfo() ? line.LineNumber : 1)}): {message}");
    }

    public string Text(XAttribute a) => parameters == null || !a.Value.Contains('$') ? a.Value : ParameterName().Replace(a.Value, m =>
    {
        if (parameters.TryGetValue(NameOf(m), out var value)) return value;
        Fault(a, $"there is no parameter {m.Value}");
        return "";
    });

    public string? Text(XElement e, string attribute) => e.Attribute(attribute) is { } a ? Text(a) : null;

    /// <summary>$name, or $(name) if letters follow it.</summary>
    [GeneratedRegex(@"\$(?:\((\w+)\)|(\w+))")]
    private static partial Regex ParameterName();

    static string NameOf(Match parameter) => parameter.Groups[1].Value + parameter.Groups[2].Value;

    public static XElement Parse(string path, string xml)
    {
        try { return XDocument.Parse(xml, LoadOptions.SetLineInfo).Root!; }
        catch (XmlException e)
        {
            Report($"content/{System.IO.Path.ChangeExtension(path, ".xml")}({e.LineNumber}): {e.Message}");
            throw;
        }
    }

    /// <summary>Returns "; is it X?" with the known name that was probably meant, or "" if no name is similar.</summary>
    public static string Guess(string wrong, IEnumerable<string> known)
    {
        var near = known.Distinct().Select(k => (Name: k, Far: Distance(wrong, k))).Where(k => k.Far <= Math.Max(2, wrong.Length / 3))
            .OrderBy(k => k.Far).FirstOrDefault();
        return near.Name == null ? "" : $"; is it {near.Name}?";
    }

    static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (int i = 1; i <= a.Length; i++)
        {
            int corner = row[0];
            row[0] = i;
            for (int k = 1; k <= b.Length; k++)
            {
                int cost = char.ToLowerInvariant(a[i - 1]) == char.ToLowerInvariant(b[k - 1]) ? 0 : 1;
                (corner, row[k]) = (row[k], Math.Min(Math.Min(row[k], row[k - 1]) + 1, corner + cost));
            }
        }
        return row[^1];
    }
}
