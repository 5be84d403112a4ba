using System.Numerics;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

using JsonAttribute = Drawing.JsonAttribute;

/// <summary>Writes what the methods return.</summary>
static class DataMethods
{
    static readonly JsonSerializerOptions s_format = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new Rounded<double>(), new Rounded<float>(), new JsonStringEnumConverter(JsonNamingPolicy.CamelCase) },
    };

    public static IEnumerable<Piece> PiecesOf(MethodInfo method) =>
        [new(method.GetCustomAttribute<JsonAttribute>()!.Name + ".json", () =>
            JsonSerializer.SerializeToUtf8Bytes(Piece.CallWithNeeds(method), s_format))];

    /// <summary>Three decimals are finer than anybody sees, and keep the files small.</summary>
    sealed class Rounded<T> : JsonConverter<T> where T : IFloatingPoint<T>
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => T.CreateChecked(reader.GetDouble());

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(Math.Round(double.CreateChecked(value), 3) + 0.0);   // + 0.0 because -0 would be written with its sign
    }
}
