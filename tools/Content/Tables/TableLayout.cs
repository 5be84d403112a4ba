/*
 * Reads the description of the tables, a text page, into objects that tell which fields each table
 * has and which values they allow. TableLayout goes through the page line by line: a heading opens
 * a table or a shared group, the indented lines below it become its TableField objects, and lists
 * of numbers go to Numbers. Shared fields are copied into their tables at the end. Nothing is
 * checked against the tables here; malformed numbers or defaults throw while the page is read.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

/// <summary>A field's description in Config/tables.txt: its type, followed by its marks. That file explains both.</summary>
sealed class TableField
{
    public readonly string Type;
    public readonly bool Required, Rising, IsText;
    /// <summary>
    /// Null if the description gives no default.
    /// </summary>
    public readonly JsonElement? Default;
    /// <summary>
    /// Null means that this end of the range is open.
    /// </summary>
    public readonly double? Low, High;
    /// <summary>
    /// "#3" sets Count, for exactly three, and "#3+" sets AtLeast.
    /// </summary>
    public readonly int? Count, AtLeast;

    /// <summary>The names of the tables in which the value must be an id. 0, -1 and "" are allowed, too.</summary>
    public readonly string[] In = [];

    public TableField(string[] words)
    {
        // "s=abc!" becomes "s" and "abc", and the mark at the end makes the field required. The
        // limit of 2 leaves further equals signs in the default.
        string[] type = words[0].TrimEnd('!').Split('=', 2);
        Type = type[0];
        Required = words[0].EndsWith('!');
        // A default of type s is taken as it stands, without quotes. Any other must be valid JSON.
        if (type.Length == 2) Default = Type == "s" ? JsonSerializer.SerializeToElement(type[1]) : JsonDocument.Parse(type[1]).RootElement;
        foreach (string word in words.Skip(1))
            if (word == "rising") Rising = true;
            else if (word == "@") IsText = true;
            else if (word[0] == '>') In = word[1..].Split(',');
            else if (word[0] == '#' && word[^1] == '+') AtLeast = Number(word[1..^1]);
            else if (word[0] == '#') Count = Number(word[1..]);
            else if (word.Split("..") is [var low, var high]) (Low, High) = (End(low), End(high));
    }

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// "1.." gives Low 1 and no High, because the text after the dots is empty.
    /// </summary>
    static double? End(string text) => text.Length == 0 ? null : double.Parse(text, CultureInfo.InvariantCulture);
}

/// <summary>The file Config/tables.txt: every table with its fields, and the lists of allowed numbers by name.</summary>
sealed class TableLayout
{
    public sealed class Table(string[] words)
    {
        public readonly bool IsSingle = words.Contains("single");
        public readonly string? Shares = After(words, "with");
        /// <summary>
        /// "ids 100..199" gives the two numbers 100 and 199.
        /// </summary>
        public readonly int[]? Ids = After(words, "ids")?.Split("..").Select(id => int.Parse(id, CultureInfo.InvariantCulture)).ToArray();
        public readonly Dictionary<string, TableField> Fields = [];

        /// <summary>
        /// Returns the word that follows the given one, or null if that isn't there. The keyword
        /// must not be the last word.
        /// </summary>
        static string? After(string[] words, string word) => Array.IndexOf(words, word) is var at and >= 0 ? words[at + 1] : null;
    }

    public readonly Dictionary<string, Table> Tables = [];
    public readonly Dictionary<string, HashSet<int>> Numbers = [];

    public TableLayout(string page)
    {
        // Groups are kept until the whole page is read, so a table may stand above the group that
        // it shares.
        var shared = new Dictionary<string, Dictionary<string, TableField>>();
        // The fields of the latest heading, to which indented lines are added. Null until the
        // first heading.
        Dictionary<string, TableField>? fields = null;
        foreach (string line in page.Split('\n'))
        {
            // Cuts off the note after " -- ", so its words can't be taken for marks.
            string[] words = line.Split(" -- ")[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (Regex.Match(line, @"^(\w+) = (\d.*)") is { Success: true } list)
                Numbers[list.Groups[1].Value] =
                    [.. list.Groups[2].Value.Split(", ").Select(entry => int.Parse(entry.Split(' ')[0], CultureInfo.InvariantCulture))];
            else if (Regex.IsMatch(line, @"^\w+ (Tbl|Shop|IAP)\w+")) fields = (Tables[words[0]] = new(words)).Fields;
            else if (line.Contains(" shared by ", StringComparison.Ordinal)) fields = shared[words[0]] = [];
            else if (line.StartsWith("  ", StringComparison.Ordinal) && fields != null) fields[words[0]] = new(words[1..]);
        }
        // Add throws if a table already has a field of that name, so a table can't redefine a
        // shared field.
        foreach (var table in Tables.Values)
            foreach (var (name, field) in table.Shares == null ? [] : shared[table.Shares]) table.Fields.Add(name, field);
    }
}
