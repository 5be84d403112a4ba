using System.Globalization;
using System.Text.Json;

delegate T JsonRead<T>(ref Utf8JsonReader reader);

/// <summary>Reads numbers, texts and booleans, and whatever comes for a field of type object.</summary>
sealed class JsonScalar<T>(JsonRead<T> read) : JsonShape<T>
{
    public override T Read(ref Utf8JsonReader reader) => read(ref reader);
}

static class JsonScalars
{
    public static JsonShape? Find(Type type) => Type.GetTypeCode(type) switch
    {
        _ when type.IsEnum => null,
        TypeCode.Int32 => new JsonScalar<int>((ref Utf8JsonReader r) =>
            r.TokenType == JsonTokenType.Number && r.TryGetInt32(out int whole) ? whole : (int)Whole(ref r, int.MinValue, int.MaxValue)),
        TypeCode.Int64 => new JsonScalar<long>((ref Utf8JsonReader r) => Whole(ref r, long.MinValue, long.MaxValue)),
        TypeCode.Single => new JsonScalar<float>((ref Utf8JsonReader r) =>
            r.TokenType == JsonTokenType.Number ? r.GetSingle() : (float)Fraction(ref r)),
        TypeCode.Double => new JsonScalar<double>(Fraction),
        TypeCode.Boolean => new JsonScalar<bool>(Flag),
        TypeCode.String => new JsonScalar<string?>(Text),
        _ => type == typeof(object) ? new JsonScalar<object?>(JsonTree.Value) : null,
    };

    static long Whole(ref Utf8JsonReader r, long min, long max)
    {
        if (r.TokenType == JsonTokenType.Number && r.TryGetInt64(out long whole) && whole >= min && whole <= max) return whole;
        double rounded = Math.Round(Fraction(ref r));
        return rounded >= min && rounded <= max && Math.Abs(rounded) < long.MaxValue ? (long)rounded
            : throw Misfit(ref r, "whole number of this size");
    }

    static double Fraction(ref Utf8JsonReader r) => r.TokenType switch
    {
        JsonTokenType.Number => r.GetDouble(),
        JsonTokenType.True => 1,
        JsonTokenType.False or JsonTokenType.Null => 0,
        JsonTokenType.String when double.TryParse(r.GetString(), CultureInfo.InvariantCulture, out double number) => number,
        _ => throw Misfit(ref r, "number"),
    };

    static bool Flag(ref Utf8JsonReader r) => r.TokenType switch
    {
        JsonTokenType.String when bool.TryParse(r.GetString(), out bool flag) => flag,
        _ => Fraction(ref r) != 0,
    };

    static string? Text(ref Utf8JsonReader r) => r.TokenType switch
    {
        JsonTokenType.String => r.GetString(),
        JsonTokenType.Null => null,
        JsonTokenType.True => "true",
        JsonTokenType.False => "false",
        JsonTokenType.Number => System.Text.Encoding.ASCII.GetString(r.ValueSpan),
        _ => throw Misfit(ref r, "text"),
    };

    static JsonException Misfit(ref Utf8JsonReader r, string wanted) => new($"{r.TokenType} at byte {r.TokenStartIndex} is no {wanted}");
}

sealed class JsonEnum<T> : JsonShape<T> where T : struct, Enum
{
    static readonly JsonShape<int> s_number = JsonShape.Of<int>();

    public override T Read(ref Utf8JsonReader reader) => (T)Enum.ToObject(typeof(T), s_number.Read(ref reader));
}

sealed class JsonNullable<T> : JsonShape<T?> where T : struct
{
    public override T? Read(ref Utf8JsonReader reader) => reader.TokenType == JsonTokenType.Null ? null : Of<T>().Read(ref reader);
}
