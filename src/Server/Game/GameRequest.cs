using System.Text.Json;

namespace Server;

/// <summary>What a client has sent: [header, [{"method", "params"}]]. Everything in it is checked when it is read.</summary>
sealed class GameRequest
{
    public required JsonMap Header { get; init; }
    public required string Method { get; init; }
    public required JsonMap Params { get; init; }

    /// <summary>Of the application: "1.0.0".</summary>
    public string Version => Header.GetValueOrDefault("v") as string ?? "0.0.0";

    /// <summary>The session; empty before login.</summary>
    public string Token => Header.GetValueOrDefault("uk") as string ?? "";

    /// <summary>The request's number in its session. A client that got no answer asks again with the same.</summary>
    public long Number => Header.GetValueOrDefault("st") is long number ? number : 0;

    public bool IsSignedWith(string secret) =>
        Header.GetValueOrDefault("others") is JsonMap others && others.ContainsKey("time") &&
        Header.GetValueOrDefault("sig") as string == RequestSignature.Sign(Header, Params, Method, secret);

    /// <summary>Null when the text isn't one.</summary>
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
