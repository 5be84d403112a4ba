using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Small values with text keys, which are kept in preferences.json from run to run. A value that is read as another type than it was stored gives the
/// default. Changes are written at the end of the frame.
/// </summary>
public static partial class Preferences
{
    static readonly JsonSerializerOptions s_readable = new() { WriteIndented = true };

    /// <summary>Each value begins with its type: "s:", "i:" or "f:".</summary>
    static Dictionary<string, string> s_values = [];
    static string s_file = "";
    static bool s_changed;

    public static string GetString(string key, string fallback = "") => Get(key, "s:") ?? fallback;
    public static int GetInt(string key, int fallback = 0) =>
        int.TryParse(Get(key, "i:"), CultureInfo.InvariantCulture, out int value) ? value : fallback;
    public static float GetFloat(string key, float fallback = 0) =>
        float.TryParse(Get(key, "f:"), CultureInfo.InvariantCulture, out float value) ? value : fallback;
    public static void Set(string key, string value) => Put(key, "s:" + value);
    public static void Set(string key, int value) => Put(key, "i:" + value.ToString(CultureInfo.InvariantCulture));
    public static void Set(string key, float value) => Put(key, "f:" + value.ToString("R", CultureInfo.InvariantCulture));
    public static bool Has(string key) => s_values.ContainsKey(key);
    public static void Delete(string key) => s_changed |= s_values.Remove(key);

    public static void DeleteAll()
    {
        s_changed |= s_values.Count > 0;
        s_values.Clear();
    }

    /// <summary>Writes changes at once, instead of at the end of the frame.</summary>
    public static void Save()
    {
        if (!s_changed) return;
        s_changed = false;
        if (s_file.Length == 0) return;
        try { AtomicFile.Write(s_file, JsonSerializer.Serialize(s_values, s_readable)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error($"{s_file} can't be written", e); }
    }

    internal static void Open(string folder)
    {
        s_values = [];
        s_changed = false;
        s_file = folder.Length == 0 ? "" : Path.Combine(folder, "preferences.json");
        if (!File.Exists(s_file)) return;
        try { s_values = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(s_file)) ?? []; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException) { Log.Error($"{s_file} can't be read; starting without it", e); }
    }

    static string? Get(string key, string kind) =>
        s_values.TryGetValue(key, out var value) && value.StartsWith(kind, StringComparison.Ordinal) ? value[2..] : null;

    static void Put(string key, string value)
    {
        if (s_values.TryGetValue(key, out var old) && old == value) return;
        s_values[key] = value;
        s_changed = true;
    }
}
