using System.Diagnostics;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;
using Server;

/// <summary>A signed request with its transaction, against an endpoint that does nothing, both over HTTP.</summary>
static class ServerAnswer
{
    const int Requests = 400;

    public static Row Measure()
    {
        string folder = Directory.CreateTempSubdirectory("bench").FullName;
        using var servers = LocalServers.Start(new ServerOptions { DataFolder = folder });
        using var http = new HttpClient();
        var player = new Player(http, servers.GameUrl);
        double answer = Middle(() => player.Call("user_heart"));

        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        var empty = builder.Build();
        empty.Urls.Add("http://127.0.0.1:0");
        empty.MapPost("/", () => Results.Ok());
        empty.StartAsync().Wait();
        double floor = Middle(() => Post(http, empty.Urls.First(), "{}"));
        empty.StopAsync().Wait();
        return new("the game server's answer", answer, "an empty endpoint", floor, 1.5);
    }

    static double Middle(Action request)
    {
        var times = new double[Requests];
        for (int i = -50; i < Requests; i++)
        {
            long start = Stopwatch.GetTimestamp();
            request();
            if (i >= 0) times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return times.Order().ElementAt(Requests / 2);
    }

    static string Post(HttpClient http, string url, string body)
    {
        using var answer = http.PostAsync(url, new StringContent(body, Encoding.UTF8, "application/json")).Result.EnsureSuccessStatusCode();
        return answer.Content.ReadAsStringAsync().Result;
    }

    sealed class Player
    {
        readonly HttpClient m_Http;
        readonly string m_Url, m_Secret = "", m_Token = "";
        long m_Number;

        public Player(HttpClient http, string url)
        {
            (m_Http, m_Url) = (http, url);
            var (header, result) = Call("login_getUid", ("openId", ""), ("udid", "bench"));
            (m_Secret, m_Token) = ((string)((JsonMap)((JsonMap)result["info"]!)["platUserInfo"]!)["secretKey"]!, (string)header["uk"]!);
            Call("login");
        }

        public (JsonMap Header, JsonMap Result) Call(string method, params (string Key, object? Value)[] parameters)
        {
            JsonMap call = [], header = new() { ["v"] = "1.0", ["st"] = m_Token.Length > 0 ? ++m_Number : 0, ["notify"] = true, ["sig"] = "", ["others"] = new JsonMap { ["time"] = DateTimeOffset.UtcNow.ToUnixTimeSeconds() } };
            foreach (var (key, value) in parameters) call[key] = value;
            if (m_Token.Length > 0) header["uk"] = m_Token;
            header["sig"] = RequestSignature.Sign(header, call, method, m_Secret);
            var answer = (List<object?>)QOJson.Decode(Post(m_Http, m_Url, QOJson.Encode(new object[] { header, new object[] { new JsonMap { ["method"] = method, ["params"] = call } } })))!;
            return ((JsonMap)answer[0]!, (JsonMap)((List<object?>)answer[1]!)[0]!);
        }
    }
}
