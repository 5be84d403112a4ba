using System.Text.Json;

/// <summary>A table as its authors wrote it: its records, and the line of each record and field.</summary>
sealed class TableText
{
    readonly Dictionary<string, int> m_Lines = [];

    public JsonElement Content { get; }

    /// <param name="twice">Called with each name that is there twice, because only the last one would count.</param>
    public TableText(byte[] json, Action<string> twice)
    {
        Content = JsonDocument.Parse(json).RootElement;
        var reader = new Utf8JsonReader(json);
        var path = new Stack<string>();
        int line = 1, counted = 0, unnamed = 0;
        string name = "";
        while (reader.Read())
        {
            if (reader.TokenType == JsonTokenType.PropertyName)
            {
                name = reader.GetString()!;
                int at = (int)reader.TokenStartIndex;
                line += json.AsSpan(counted, at - counted).Count((byte)'\n');
                counted = at;
                string where = string.Join('.', path.Reverse().Skip(1).Append(name));
                if (!m_Lines.TryAdd(where, line)) twice(where);
            }
            else if (reader.TokenType is JsonTokenType.StartObject or JsonTokenType.StartArray)
            {
                path.Push(name.Length > 0 ? name : $"#{unnamed++}");   // objects in a list have no name
                name = "";
            }
            else if (reader.TokenType is JsonTokenType.EndObject or JsonTokenType.EndArray) path.Pop();
        }
    }

    /// <summary>
    /// Returns the line of a record or of one of its fields ("1001001.name"). For a missing field it's the record's line, for a missing record 1.
    /// </summary>
    public int LineOf(string where)
    {
        while (true)
        {
            if (m_Lines.TryGetValue(where, out int line)) return line;
            int dot = where.LastIndexOf('.');
            if (dot < 0) return 1;
            where = where[..dot];
        }
    }
}
