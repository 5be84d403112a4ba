using System.Diagnostics;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;
using Server;

/// <summary>
/// What the server needs for a signed request, against an endpoint that does nothing, both over HTTP. The client's own work isn't counted.
/// </summary>
static class ServerAnswer
{
    const int Requests = 400, FirstOnes = 1000;

    public static Row MeasureReading() => Measure("the game server's answer", _ => ("user_heart", []));

    /// <summary>Each of these changes the player, who is stored before the answer leaves.</summary>
    public static Row MeasureSaving() => Measure("the same with a transaction", n => ("weapon_choose", [("weaponId", 1001001 + n % 2 * 1000)]));

    static Row Measure(string cost, Func<int, (string Method, (string, object?)[] Parameters)> request)
    {
        string folder = Directory.CreateTempSubdirectory("bench").FullName;
        using var servers = LocalServers.Start(new ServerOptions { DataFolder = folder });
        using var http = new HttpClient();
        var player = new Player(http, servers.GameUrl);
        double answer = Middle(n => player.Write(request(n).Method, request(n).Parameters), body => Post(http, servers.GameUrl, body));

        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        var empty = builder.Build();
        empty.Urls.Add("http://127.0.0.1:0");
        empty.MapPost("/", () => Results.Ok());
        empty.StartAsync().Wait();
        double floor = Middle(_ => "{}", body => Post(http, empty.Urls.First(), body));
        empty.StopAsync().Wait();
        return new(cost, answer, "an empty endpoint", floor, 1.5);
    }

    static double Middle(Func<int, string> write, Action<string> send)
    {
        var times = new double[Requests];
        for (int i = -FirstOnes; i < Requests; i++)
        {
            string body = write(i + FirstOnes);
            long start = Stopwatch.GetTimestamp();
            send(body);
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

        (JsonMap Header, JsonMap Result) Call(string method, params (string Key, object? Value)[] parameters)
        {
            var answer = (List<object?>)QOJson.Decode(Post(m_Http, m_Url, Write(method, parameters)))!;
            return ((JsonMap)answer[0]!, (JsonMap)((List<object?>)answer[1]!)[0]!);
        }

        /// <summary>The next request, signed.</summary>
        public string Write(string method, (string Key, object? Value)[] parameters)
        {
            JsonMap call = [], header = new()
            {
                ["v"] = "1.0", ["st"] = m_Token.Length > 0 ? ++m_Number : 0, ["notify"] = true, ["sig"] = "",
                ["others"] = new JsonMap { ["time"] = DateTimeOffset.UtcNow.ToUnixTimeSeconds() },
            };
            foreach (var (key, value) in parameters) call[key] = value;
            if (m_Token.Length > 0) header["uk"] = m_Token;
            header["sig"] = RequestSignature.Sign(header, call, method, m_Secret);
            return QOJson.Encode(new object[] { header, new object[] { new JsonMap { ["method"] = method, ["params"] = call } } });
        }
    }
}
