using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

/// <summary>
/// Fills records from JSON by the exact names of their public fields. A missing key keeps the field's default, an unknown key is ignored. Servers and
/// tables aren't strict about types, so a number may be written as text and a flag as a number. Maps keep the order of the text.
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
        reader.Read();   // throws if anything comes after the value
        return value;
    }

    /// <summary>Reads only those entries of a JSON object whose names are wanted, and skips the others.</summary>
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
        reader.Read();   // throws if anything comes after the object
        return map;
    }

    public static object? ToObject(Type type, ReadOnlySpan<byte> utf8)
    {
        var reader = new Utf8JsonReader(utf8, JsonTree.Options);
        reader.Read();
        return JsonShape.Of(type).ReadObject(ref reader);
    }

    /// <summary>Fills a record from a result of <see cref="QOJson.Decode"/>.</summary>
    public static T FromTree<T>(object? tree)
    {
        var bytes = new ArrayBufferWriter<byte>(1024);
        Write(bytes, tree);
        return ToObject<T>(bytes.WrittenSpan);
    }

    /// <summary>Writes records with their public fields. Whole numbers keep all their digits, unlike in <see cref="QOJson.Encode"/>.</summary>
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

    /// <summary>
    /// Returns the record's public fields as maps and lists, in the order of their declaration, ready for <see cref="QOJson.Encode"/>.
    /// </summary>
    public static object? ToTree(object? record) => JsonTree.FromRecord(record);
}
