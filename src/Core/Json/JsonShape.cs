using System.Collections.Concurrent;
using System.Text.Json;

/// <summary>Reads values of one type. A read begins with the reader on the value's first token and leaves it on the last one.</summary>
abstract class JsonShape
{
    static readonly ConcurrentDictionary<Type, JsonShape> s_shapes = new();

    public abstract object? ReadObject(ref Utf8JsonReader reader);

    public static JsonShape<T> Of<T>() => (JsonShape<T>)Of(typeof(T));

    /// <summary>
    /// Makes a type's shape at its first use. Records ask for the shapes of their fields only when they read, because a record may contain its own
    /// type.
    /// </summary>
    public static JsonShape Of(Type type) => s_shapes.GetOrAdd(type, Make);

    static JsonShape Make(Type type)
    {
        if (JsonScalars.Find(type) is { } scalar) return scalar;
        if (type.IsEnum) return New(typeof(JsonEnum<>), type);
        if (Nullable.GetUnderlyingType(type) is { } inner) return New(typeof(JsonNullable<>), inner);
        if (type.IsArray) return New(typeof(JsonArray<>), type.GetElementType()!);
        if (type.IsGenericType)
        {
            var kind = type.GetGenericTypeDefinition();
            var arguments = type.GetGenericArguments();
            if (kind == typeof(List<>)) return New(typeof(JsonList<>), arguments);
            if (kind == typeof(Dictionary<,>) || kind == typeof(OrderedDictionary<,>)) return New(typeof(JsonDictionary<,,>), [type, .. arguments]);
        }
        return New(typeof(JsonRecord<>), type);
    }

    static JsonShape New(Type kind, params Type[] arguments) => (JsonShape)Activator.CreateInstance(kind.MakeGenericType(arguments))!;
}

abstract class JsonShape<T> : JsonShape
{
    public abstract T Read(ref Utf8JsonReader reader);

    public override object? ReadObject(ref Utf8JsonReader reader) => Read(ref reader);

    protected static JsonException Misfit(ref Utf8JsonReader reader) =>
        new($"{reader.TokenType} at byte {reader.TokenStartIndex} doesn't fit {typeof(T).Name}");
}
