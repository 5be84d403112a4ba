using System.Globalization;

namespace QoCore;

/// <summary>
/// An answer of the game server. All of it is checked before any of it is used, so that it can't be applied only in part. If a check fails, the
/// properties that were read until then keep their values.
/// </summary>
public sealed class HttpAnswer
{
    public JsonMap Header { get; private set; } = [];
    public int ErrCode { get; private set; }
    public int RetCode { get; private set; }

    /// <summary>The method's result, which the caller gets. Empty if <see cref="ErrCode"/> isn't 0.</summary>
    public JsonMap Result { get; private set; } = [];

    /// <summary>Complete data by server key. Empty unless the method has succeeded.</summary>
    public JsonMap Info { get; private set; } = [];

    /// <summary>Changed parts of data by server key, or null if the answer has none.</summary>
    public JsonMap? ChangeInfo { get; private set; }

    public void Read(string text, string method)
    {
        var body = List(QOJson.Decode(text), "answer");
        var header = Map(body.Count > 0 ? body[0] : null, "header");
        int errCode = (int)Number(header, "errCode");
        Number(header, "ts");
        if (header.ContainsKey("st")) Number(header, "st");
        Header = header;
        ErrCode = errCode;
        if (errCode != 0) return;

        var results = List(body.Count > 1 ? body[1] : null, "results");
        var result = Map(results.Count > 0 ? results[0] : null, "result");
        if (result.GetValueOrDefault("method") is string other && other != method) throw new FormatException($"this answers {other}");
        Result = result;
        RetCode = (int)Number(result, "retCode");
        if (RetCode != Codes.Success) return;

        Info = Map(result.GetValueOrDefault("info"), "info");
        foreach (var key in Info.Keys.Where(IsZoneTime)) Number(Info, key);
        if (result.TryGetValue("changeInfo", out var changes)) ChangeInfo = Map(changes, "changeInfo");
    }

    /// <summary>Whether the value under this key is the current time in the time zone of the player's server.</summary>
    public static bool IsZoneTime(string key) => key.Contains("time", StringComparison.Ordinal);

    public static long Number(JsonMap map, string key) =>
        map.GetValueOrDefault(key) is { } value and not bool ? Convert.ToInt64(value, CultureInfo.InvariantCulture)
            : throw new FormatException($"\"{key}\" is no number");

    static List<object?> List(object? value, string what) => value as List<object?> ?? throw new FormatException($"the {what} is no list");

    static JsonMap Map(object? value, string what) => value as JsonMap ?? throw new FormatException($"the {what} is no map");
}
