using System.Collections;
using System.Globalization;
using System.Text.Json;

/// <summary>Reads JSON as maps, lists, texts, booleans, long, double and null, and writes these and records.</summary>
static class JsonTree
{
    public static readonly JsonReaderOptions Options = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    public static object? Read(ReadOnlySpan<byte> utf8)
    {
        var reader = new Utf8JsonReader(utf8, Options);
        try
        {
            reader.Read();
            object? value = Value(ref reader);
            reader.Read();   // throws if anything comes after the value
            return value;
        }
        catch (InvalidOperationException e) { throw new JsonException("half a character stands in a text", e); }
    }

    public static object? Value(ref Utf8JsonReader reader)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                var map = new JsonMap();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                {
                    string key = reader.GetString()!;
                    reader.Read();
                    map[key] = Value(ref reader);
                }
                return map;
            case JsonTokenType.StartArray:
                var list = new List<object?>();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) list.Add(Value(ref reader));
                return list;
            case JsonTokenType.String: return reader.GetString();
            case JsonTokenType.Number: return reader.TryGetInt64(out long whole) ? (object)whole : reader.GetDouble();
            case JsonTokenType.True: return true;
            case JsonTokenType.False: return false;
            default: return null;
        }
    }

    /// <summary>Whole numbers keep all their digits, unlike in the text that the game server gets.</summary>
    public static void Write(Utf8JsonWriter writer, object? value)
    {
        switch (value)
        {
            case null: writer.WriteNullValue(); break;
            case string text: writer.WriteStringValue(text); break;
            case bool flag: writer.WriteBooleanValue(flag); break;
            case float or double or decimal: writer.WriteNumberValue(Convert.ToDouble(value, CultureInfo.InvariantCulture)); break;
            case Enum or IConvertible: writer.WriteNumberValue(Convert.ToInt64(value, CultureInfo.InvariantCulture)); break;
            case IDictionary map:
                writer.WriteStartObject();
                foreach (DictionaryEntry entry in map)
                {
                    writer.WritePropertyName(Convert.ToString(entry.Key, CultureInfo.InvariantCulture)!);
                    Write(writer, entry.Value);
                }
                writer.WriteEndObject();
                break;
            case IList list:
                writer.WriteStartArray();
                foreach (object? item in list) Write(writer, item);
                writer.WriteEndArray();
                break;
            default:
                writer.WriteStartObject();
                foreach (var field in JsonRecord.FieldsOf(value.GetType()))
                {
                    writer.WritePropertyName(field.Name);
                    Write(writer, field.GetValue(value));
                }
                writer.WriteEndObject();
                break;
        }
    }

    public static object? FromRecord(object? value)
    {
        switch (value)
        {
            case null or IConvertible: return value;
            case IDictionary map:
                var copy = new OrderedDictionary<object, object?>();
                foreach (DictionaryEntry entry in map) copy.Add(entry.Key, FromRecord(entry.Value));
                return copy;
            case IList list: return list.Cast<object?>().Select(FromRecord).ToList();
            default:
                var fields = new JsonMap();
                foreach (var field in JsonRecord.FieldsOf(value.GetType())) fields.Add(field.Name, FromRecord(field.GetValue(value)));
                return fields;
        }
    }
}
