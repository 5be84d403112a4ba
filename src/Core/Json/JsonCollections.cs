using System.Globalization;
using System.Text.Json;

sealed class JsonList<T> : JsonShape<List<T>?>
{
    readonly JsonShape<T> m_Item = Of<T>();

    public override List<T>? Read(ref Utf8JsonReader reader)
    {
        if (reader.TokenType == JsonTokenType.Null) return null;
        if (reader.TokenType != JsonTokenType.StartArray) throw Misfit(ref reader);
        var list = new List<T>();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) list.Add(m_Item.Read(ref reader));
        return list;
    }
}

sealed class JsonArray<T> : JsonShape<T[]?>
{
    readonly JsonList<T> m_List = new();

    public override T[]? Read(ref Utf8JsonReader reader) => m_List.Read(ref reader)?.ToArray();
}

/// <summary>Keys that are numbers or enumeration members are quoted numbers in the text.</summary>
sealed class JsonDictionary<D, K, V> : JsonShape<D?> where D : class, IDictionary<K, V>, new() where K : notnull
{
    readonly JsonShape<V> m_Value = Of<V>();

    public override D? Read(ref Utf8JsonReader reader)
    {
        if (reader.TokenType == JsonTokenType.Null) return null;
        if (reader.TokenType != JsonTokenType.StartObject) throw Misfit(ref reader);
        var map = new D();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var key = Key(reader.GetString()!);
            reader.Read();
            map[key] = m_Value.Read(ref reader);
        }
        return map;
    }

    static K Key(string text)
    {
        if (text is K key) return key;
        if (!long.TryParse(text, CultureInfo.InvariantCulture, out long number)) throw new JsonException($"\"{text}\" is no {typeof(K).Name}");
        return typeof(K).IsEnum ? (K)Enum.ToObject(typeof(K), number) : (K)Convert.ChangeType(number, typeof(K), CultureInfo.InvariantCulture);
    }
}
