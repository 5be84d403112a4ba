using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>Gives a method tables: for a parameter <c>Dictionary&lt;string, T&gt;</c> the records of the table in content/Config that has its name.</summary>
static class Tables
{
    static readonly JsonSerializerOptions s_format = new(JsonSerializerDefaults.Web) { NumberHandling = JsonNumberHandling.AllowReadingFromString };

    static readonly string s_folder = typeof(Tables).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(data => data.Key == "Tables").Value!;

    public static IEnumerable<byte[]> UsedBy(MethodInfo method) =>
        method.GetParameters().Where(IsTable).Select(FileOf).Where(File.Exists).Select(File.ReadAllBytes);

    public static object? ValueFor(ParameterInfo parameter) =>
        IsTable(parameter) ? JsonSerializer.Deserialize(File.ReadAllBytes(FileOf(parameter)), parameter.ParameterType, s_format) : null;

    static bool IsTable(ParameterInfo parameter) =>
        parameter.ParameterType is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(Dictionary<,>);

    static string FileOf(ParameterInfo parameter) => Path.Combine(s_folder, parameter.Name + ".json");
}
