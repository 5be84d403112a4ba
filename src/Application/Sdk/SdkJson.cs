using System.Globalization;

namespace RoRid.Api;

/// <summary>
/// Converts records to the JSON that the native SDK expects: without blanks, with empty texts instead of null, and without collections.
/// </summary>
public static class SdkJson
{
    /// <summary>Returns null for an empty text.</summary>
    public static T? Read<T>(string? json) where T : class => string.IsNullOrEmpty(json) ? null : JsonMapper.ToObject<T>(json);

    public static string Write(object record) => QOJson.Encode(Fields(record), compact: true);

    public static JsonMap Fields(object record)
    {
        var fields = new JsonMap();
        foreach (var field in record.GetType().GetFields())
        {
            if (field.FieldType == typeof(string)) fields[field.Name] = field.GetValue(record) ?? "";
            else if (field.FieldType.IsValueType) fields[field.Name] = field.GetValue(record);
        }
        return fields;
    }

    /// <summary>Both values are written as texts, the count as well.</summary>
    public static JsonMap Item(string? id, int count) => new()
    {
        ["item_id"] = id ?? "", ["item_cnt"] = count.ToString(CultureInfo.InvariantCulture),
    };
}

public static class JsonHelper
{
    public class Wrapper<T> { public T[]? array; }

    public static T[]? getJsonArray<T>(string json) => JsonMapper.ToObject<Wrapper<T>>("{ \"array\": " + json + "}").array;

    public static string arrayToJson<T>(T[] array) => QOJson.Encode(JsonMapper.ToTree(new Wrapper<T> { array = array }), compact: true);
}
