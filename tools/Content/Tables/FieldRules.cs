using System.Globalization;
using System.Text.Json;

/// <summary>Checks every value against the description of its field in Config/tables.txt.</summary>
sealed class FieldRules(TableSet set)
{
    const double LargestWholeFloat = 1 << 24;
    static readonly string[] s_ownable =
        ["weapon", "fightprop", "clothset", "clothpartauto", "avatar", "equipexp", "rewardbox", "droneprop", "iapitem"];
    static readonly string[] s_curve = ["weightedMode", "inTangent", "outTangent", "inWeight", "outWeight"];

    public static void Check(TableSet set)
    {
        var rules = new FieldRules(set);
        foreach (var (name, table) in set.Layout.Tables)
            if (table.IsSingle) rules.CheckRecord(name, "", table, set.Table(name));
            else
                foreach (var record in set.RecordsOf(name)) rules.CheckRecord(name, record.Name, table, record.Value);
    }

    void CheckRecord(string table, string id, TableLayout.Table layout, JsonElement record)
    {
        string Where(string field) => id.Length == 0 ? field : $"{id}.{field}";
        foreach (var value in record.EnumerateObject())
        {
            if (value.Name == "serverId" && id.Length > 0)
                set.Must(value.Value.ValueKind == JsonValueKind.String && value.Value.GetString() == id,
                    table, Where(value.Name), $"must be \"{id}\"");
            else if (!layout.Fields.TryGetValue(value.Name, out var field)) set.Must(false, table, Where(value.Name), "is unknown to the game");
            else if (field.Default is { } ownValue && JsonElement.DeepEquals(value.Value, ownValue))
                set.Must(false, table, Where(value.Name), $"is {ownValue} by itself: leave it out");
            else CheckValue(table, Where(value.Name), field, value.Value);
        }
        set.Must(id.Length == 0 || record.TryGetProperty("serverId", out _), table, id, "needs its serverId");
        foreach (var (name, field) in layout.Fields)
            set.Must(!field.Required || record.TryGetProperty(name, out _), table, Where(name), "is missing");
    }

    void CheckValue(string table, string where, TableField field, JsonElement value)
    {
        void Must(bool holds, string fault) => set.Must(holds, table, where, fault);
        if (EntriesOf(Must, field, value) is not var (type, entries)) return;
        var numbers = new List<double>();
        foreach (var entry in entries)
        {
            if (!Fits(type, entry))
            {
                Must(false, $"{entry} is not of the type {type}" + (type == "ms" ? " (steps of 50)" : ""));
                return;
            }
            string text = entry.ToString();
            if (double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number)) numbers.Add(number);
            Must(!(number < field.Low || number > field.High), $"{text} is not within {field.Low}..{field.High}");
            Must(field.Type != "[f]" || Math.Abs(number) < LargestWholeFloat, $"{text} is too large for a list of numbers");
            Must(field.In.Length == 0 || text is "-1" or "0" or "" || field.In.Any(other => set.HasId(other, text)),
                $"{text} is not in {string.Join(" or ", field.In)}");
            if (field.IsText) set.NeedText(table, where, text);
        }
        Must(!field.Rising || numbers.Zip(numbers.Skip(1)).All(pair => pair.First <= pair.Second), "must not fall");
    }

    /// <summary>Returns the type of the entries, and the entries of a list, the values of a map, or the single value. Null after a fault.</summary>
    (string Type, List<JsonElement> Entries)? EntriesOf(Action<bool, string> must, TableField field, JsonElement value)
    {
        if (field.Type[0] is not ('[' or '{')) return (field.Type, [value]);
        bool isList = field.Type[0] == '[';
        if (value.ValueKind != (isList ? JsonValueKind.Array : JsonValueKind.Object))
        {
            must(false, isList ? "must be a list" : "must be a map");
            return null;
        }
        if (isList)
        {
            int count = value.GetArrayLength();
            must(field.Count is null || count == field.Count, $"has {count} entries, not {field.Count}");
            must(!(count < field.AtLeast), $"needs at least {field.AtLeast} entries");
            return (field.Type[1..^1], [.. value.EnumerateArray()]);
        }
        string[] types = field.Type[1..^1].Split(':');
        foreach (var entry in value.EnumerateObject())
        {
            if (entry.Name == "-1") continue;   // -1 stands for no item
            must(int.TryParse(entry.Name, NumberStyles.None, CultureInfo.InvariantCulture, out int id),
                $"has the key {entry.Name}, which must be a number");
            must(types[0] != "item" || TableSet.Resources.Contains(id) || s_ownable.Any(table => set.HasId(table, entry.Name)),
                $"names {entry.Name}, which nobody can own");
        }
        return (types[1], [.. value.EnumerateObject().Select(entry => entry.Value)]);
    }

    bool Fits(string type, JsonElement value)
    {
        if (set.Layout.Numbers.TryGetValue(type, out var numbers)) return IsWhole(value, out long number) && numbers.Contains((int)number);
        return type switch
        {
            "i" or "item" => IsWhole(value, out long number) && number is >= int.MinValue and <= int.MaxValue,
            "ms" => IsWhole(value, out long number) && number is >= int.MinValue and <= int.MaxValue && number % 50 == 0,
            "l" => IsWhole(value, out _),
            "f" => value.ValueKind == JsonValueKind.Number,
            "b" => value.ValueKind is JsonValueKind.True or JsonValueKind.False,
            "s" => value.ValueKind == JsonValueKind.String,
            "curve" => value.ValueKind == JsonValueKind.Object && value.EnumerateObject().All(part => s_curve.Contains(part.Name)),
            _ => throw new ContentException($"content/Config/tables.txt(1): there is no type {type}"),
        };
    }

    static bool IsWhole(JsonElement value, out long number)
    {
        number = 0;
        return value.ValueKind == JsonValueKind.Number && value.TryGetInt64(out number);
    }
}
