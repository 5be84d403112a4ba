using System.Text.Json;

/// <summary>All tables and texts that the rules check. The rules report their faults here, too.</summary>
sealed class TableSet
{
    /// <summary>Items that a player can own, but that no table lists.</summary>
    public const int Coins = 2001001, Diamonds = 2001002, Experience = 2001003;
    public static readonly int[] Resources = [Coins, Diamonds, Experience, 2001004, 2001005, 2012001, 2012002, 2012003];

    readonly Faults m_Faults;

    public readonly ContentFolder Content;
    public readonly TableLayout Layout;
    public readonly Dictionary<string, TableText> Texts = [];
    public readonly ConfigTables Records = new();

    /// <summary>The game's texts by key. The launcher has its own ones.</summary>
    public readonly Dictionary<string, string> Language = [], LauncherLanguage = [];

    public TableSet(ContentFolder content, Faults faults)
    {
        (Content, m_Faults) = (content, faults);
        Layout = new(content.ReadText("Config/tables.txt"));
        foreach (var (name, record) in ConfigTables.Types)
        {
            string file = $"Config/{name}.json";
            if (!File.Exists(content.FullPath(file))) throw new ContentException($"content/{file}(1): the game starts only with all tables");
            byte[] json = content.Read(file);
            try
            {
                Texts[name] = new(json, where => faults.Add($"content/{file}", 1, $"{where} stands there twice"));
                Records.Add(record, name, json);
            }
            catch (JsonException e) { throw new ContentException($"content/{file}({e.LineNumber + 1}): {e.Message}"); }
            catch (InvalidDataException e) { throw new ContentException($"content/{file}(1): {e.Message}"); }
        }
        foreach (string file in content.Files(".json").Where(file => file.StartsWith("Language/", StringComparison.Ordinal)))
            foreach (var entry in content.ReadJson(file).EnumerateObject())
                (file.Contains("launcher", StringComparison.Ordinal) ? LauncherLanguage : Language)[entry.Name] = TextOf(file, entry);
    }

    string TextOf(string file, JsonProperty entry)
    {
        if (entry.Value.ValueKind == JsonValueKind.Object && entry.Value.TryGetProperty("content", out var text)
            && text.ValueKind == JsonValueKind.String
            && entry.Value.EnumerateObject().All(part => part.Name is "content" or "font" or "fontSize"))
            return text.GetString()!;
        m_Faults.Add("content/" + file, 1, $$"""{{entry.Name}} must be {"content": "…"}""");
        return "";
    }

    /// <param name="where">The record's id, with ".FIELD" if the fault is in a field. For a single record only the field.</param>
    public void Must(bool holds, string table, string where, string fault)
    {
        if (!holds) m_Faults.Add($"content/Config/{table}.json", Texts[table].LineOf(where), $"{where} {fault}");
    }

    public void NeedText(string table, string where, string? key) =>
        Must(key != null && Language.ContainsKey(key), table, where, $"needs the text {key}, which isn't there");

    public JsonElement Table(string name) => Texts[name].Content;

    /// <summary>Returns all entries but the notes, whose names begin with a letter.</summary>
    public IEnumerable<JsonProperty> RecordsOf(string table) =>
        Table(table).EnumerateObject().Where(record => record.Name.Length == 0 || !char.IsAsciiLetter(record.Name[0]));

    public bool HasId(string table, string id) => Texts.TryGetValue(table, out var text) && text.Content.TryGetProperty(id, out _);
}
