using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

/// <summary>
/// Fills records from JSON by the exact names of their public fields: a missing key keeps the field's default, an unknown one is ignored.
/// Servers and tables are loose with types, so a number may come as text and a flag as a number. Maps keep the order of the text.
/// </summary>
public static class JsonMapper
{
    public static T ToObject<T>(string text) => ToObject<T>(Encoding.UTF8.GetBytes(text));

    /// <summary>Throws a JsonException when the text is broken or a value doesn't fit its field.</summary>
    public static T ToObject<T>(ReadOnlySpan<byte> utf8)
    {
        var reader = new Utf8JsonReader(utf8, JsonTree.Options);
        reader.Read();
        T value = JsonShape.Of<T>().Read(ref reader);
        reader.Read();   // anything behind the value is an error
        return value;
    }

    /// <summary>The entries of an object whose names are wanted; what the others hold is passed over.</summary>
    public static Dictionary<string, T> ToMap<T>(ReadOnlySpan<byte> utf8, Predicate<string> wanted)
    {
        var reader = new Utf8JsonReader(utf8, JsonTree.Options);
        if (!reader.Read() || reader.TokenType != JsonTokenType.StartObject) throw new JsonException("the text holds no object");
        var map = new Dictionary<string, T>();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            string name = reader.GetString()!;
            reader.Read();
            if (wanted(name)) map[name] = JsonShape.Of<T>().Read(ref reader);
            else reader.Skip();
        }
        reader.Read();   // anything behind the object is an error
        return map;
    }

    public static object? ToObject(Type type, ReadOnlySpan<byte> utf8)
    {
        var reader = new Utf8JsonReader(utf8, JsonTree.Options);
        reader.Read();
        return JsonShape.Of(type).ReadObject(ref reader);
    }

    /// <summary>Fills a record from what <see cref="QOJson.Decode"/> gave.</summary>
    public static T FromTree<T>(object? tree)
    {
        var bytes = new ArrayBufferWriter<byte>(1024);
        Write(bytes, tree);
        return ToObject<T>(bytes.WrittenSpan);
    }

    /// <summary>Exact text: whole numbers keep all their digits. Records are written by their public fields.</summary>
    public static string ToText(object? value)
    {
        var bytes = new ArrayBufferWriter<byte>(1024);
        Write(bytes, value);
        return Encoding.UTF8.GetString(bytes.WrittenSpan);
    }

    static void Write(IBufferWriter<byte> bytes, object? value)
    {
        using var writer = new Utf8JsonWriter(bytes, new JsonWriterOptions { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });
        JsonTree.Write(writer, value);
    }

    /// <summary>The record's public fields as maps and lists, in the order of declaration, ready for <see cref="QOJson.Encode"/>.</summary>
    public static object? ToTree(object? record) => JsonTree.FromRecord(record);
}
