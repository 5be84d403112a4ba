using System.Globalization;

/// <summary>Merges dictionaries, and copies typed values out of a parsed JSON object.</summary>
public static class DictUtil
{
    public static void OverrideKey<K, V>(IDictionary<K, V> dict, K key, V val) where K : notnull => dict[key] = val;

    public static void AddAndOverride<K, V>(IDictionary<K, V> old, IDictionary<K, V> toAdd) where K : notnull
    {
        foreach (var (key, value) in toAdd) OverrideKey(old, key, value);
    }

    /// <summary>Keys that are already there keep their values.</summary>
    public static void Append<K, V>(IDictionary<K, V> old, IDictionary<K, V> toAdd) where K : notnull
    {
        foreach (var (key, value) in toAdd) old.TryAdd(key, value);
    }

    public static void CopyObject(out long value, IDictionary<string, object?> dict, string key, long defaultValue = 0) =>
        value = dict.TryGetValue(key, out var found) ? Convert.ToInt64(found, CultureInfo.InvariantCulture) : defaultValue;

    public static void CopyObject(out int value, IDictionary<string, object?> dict, string key, int defaultValue = 0) =>
        value = dict.TryGetValue(key, out var found) ? Convert.ToInt32(found, CultureInfo.InvariantCulture) : defaultValue;

    public static void CopyObject(out float value, IDictionary<string, object?> dict, string key, float defaultValue = 0) =>
        value = dict.TryGetValue(key, out var found) ? Convert.ToSingle(found, CultureInfo.InvariantCulture) : defaultValue;

    /// <summary>Gives null when the value isn't a text, and the default only when the key is missing.</summary>
    public static void CopyObject(out string? value, IDictionary<string, object?> dict, string key, string? defaultValue = null) =>
        value = dict.TryGetValue(key, out var found) ? found as string : defaultValue;

    public static void CopyObject(out bool value, IDictionary<string, object?> dict, string key, bool defaultValue = false) =>
        value = dict.TryGetValue(key, out var found) ? Convert.ToBoolean(found, CultureInfo.InvariantCulture) : defaultValue;
}
