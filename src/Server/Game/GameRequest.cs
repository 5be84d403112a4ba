using System.Text.Json;

namespace Server;

/// <summary>A client's request: [header, [{"method", "params"}]]. The values in it are checked when they are used.</summary>
sealed class GameRequest
{
    public required JsonMap Header { get; init; }
    public required string Method { get; init; }
    public required JsonMap Params { get; init; }

    /// <summary>The application's version, as "1.0.0".</summary>
    public string Version => Header.GetValueOrDefault("v") as string ?? "0.0.0";

    /// <summary>Names the session; empty before login.</summary>
    public string Token => Header.GetValueOrDefault("uk") as string ?? "";

    /// <summary>The request's number in its session. A client that got no answer sends the request again with the same number.</summary>
    public long Number => Header.GetValueOrDefault("st") is long number ? number : 0;

    public bool IsSignedWith(string secret) =>
        Header.GetValueOrDefault("others") is JsonMap others && others.ContainsKey("time") &&
        Header.GetValueOrDefault("sig") as string == RequestSignature.Sign(Header, Params, Method, secret);

    /// <summary>Returns null if the text isn't a request.</summary>
    public static GameRequest? Read(string body)
    {
        try
        {
            if (QOJson.Decode(body) is not List<object?> { Count: 2 } parts || parts[0] is not JsonMap header) return null;
            if (parts[1] is not List<object?> { Count: 1 } calls || calls[0] is not JsonMap call) return null;
            return call.GetValueOrDefault("method") is string method && call.GetValueOrDefault("params") is JsonMap parameters
                ? new() { Header = header, Method = method, Params = parameters } : null;
        }
        catch (JsonException) { return null; }
    }
}
