using System.Collections.Concurrent;
using System.Reflection;
using System.Text;
using System.Text.Json;

static class JsonRecord
{
    static readonly ConcurrentDictionary<Type, FieldInfo[]> s_fields = new();

    /// <summary>The fields of base classes come first.</summary>
    public static FieldInfo[] FieldsOf(Type type) => s_fields.GetOrAdd(type, Find);

    static FieldInfo[] Find(Type type)
    {
        var own = type.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Where(f => !f.IsInitOnly && !f.IsDefined(typeof(NonSerializedAttribute)));
        return type.BaseType == null ? [] : [.. FieldsOf(type.BaseType), .. own];
    }
}

/// <summary>Reads a class or struct with public fields.</summary>
sealed class JsonRecord<T> : JsonShape<T?>
{
    sealed class Field(FieldInfo info)
    {
        public readonly byte[] Name = Encoding.UTF8.GetBytes(info.Name);
        public readonly FieldInfo Info = info;
        public JsonShape Shape => m_Shape ??= Of(Info.FieldType);
        JsonShape? m_Shape;
    }

    readonly Field[] m_Fields = JsonRecord.FieldsOf(typeof(T)).Select(f => new Field(f)).ToArray();

    public override T? Read(ref Utf8JsonReader reader)
    {
        if (reader.TokenType == JsonTokenType.Null) return default;
        if (reader.TokenType != JsonTokenType.StartObject) throw Misfit(ref reader);
        object record = Activator.CreateInstance<T>()!;
        int next = 0;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var field = Find(ref reader, ref next);
            reader.Read();
            if (field == null) reader.Skip();
            else if (reader.TokenType != JsonTokenType.Null || !field.Info.FieldType.IsValueType)
                field.Info.SetValue(record, field.Shape.ReadObject(ref reader));
        }
        return (T)record;
    }

    /// <summary>
    /// The search begins after the field that was found last, because most texts have the fields in the order of their declaration.
    /// </summary>
    Field? Find(ref Utf8JsonReader reader, ref int next)
    {
        for (int i = 0; i < m_Fields.Length; i++)
        {
            int at = (next + i) % m_Fields.Length;
            if (!reader.ValueTextEquals(m_Fields[at].Name)) continue;
            next = at + 1;
            return m_Fields[at];
        }
        return null;
    }
}
