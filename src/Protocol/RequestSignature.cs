using System.Globalization;

using System.Text;

namespace QoCore;

/// <summary>
/// Signs a request to the game server with the MD5 of a text. The text has all keys of header and parameters in alphabetical order, the method, the
/// time, all values in the same order and the player's secret, in lower case and without blanks. Neither this text nor the secret may be logged.
/// </summary>
public static class RequestSignature
{
    public static string Sign(JsonMap header, JsonMap parameters, string method, string secret) =>
        MD5.GetMD5(PreImage(header, parameters, method, secret));

    public static string PreImage(JsonMap header, JsonMap parameters, string method, string secret)
    {
        var values = new JsonMap();
        var keys = new List<string>(); // has a key twice if header and parameters share it
        foreach (var (key, value) in header.Where(entry => entry.Key is not ("others" or "sig")).Concat(parameters))
        {
            values[key] = value;
            keys.Add(key);
        }
        keys.Sort(StringComparer.OrdinalIgnoreCase);

        var time = ((JsonMap)header["others"]!)["time"];
        var text = new StringBuilder().AppendJoin("", keys).Append(method).Append(Convert.ToString(time, CultureInfo.InvariantCulture));
        foreach (var key in keys)
            if (values[key] is { } value) text.Append(QOJson.Encode(value).Replace("\"", ""));
        return text.Append(secret).Replace(" ", "").ToString().ToLowerInvariant();
    }
}
