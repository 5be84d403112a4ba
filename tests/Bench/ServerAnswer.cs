using System.Diagnostics;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Server;

/// <summary>
/// Compares the game server's answer to a signed request with a minimal HTTP endpoint, which reads, signs and answers the request and stores as much
/// as the server does. The client's own work isn't counted.
/// </summary>
static class ServerAnswer
{
    const int Requests = 400, FirstOnes = 1000;

    /// <summary>The lengths of a stored player and of a stored answer, in characters.</summary>
    const int PlayerLength = 4000, AnswerLength = 400;

    public static Row MeasureReading() => Measure("the game server's answer", stores: false, _ => ("user_heart", []));

    /// <summary>Each request changes the player's gun, so the server stores the player before it answers.</summary>
    public static Row MeasureSaving() => Measure("the same with a transaction", stores: true, n => ("weapon_choose", [("weaponId", 1001001 + n % 2 * 1000)]));

    static Row Measure(string cost, bool stores, Func<int, (string Method, (string, object?)[] Parameters)> request)
    {
        string folder = Directory.CreateTempSubdirectory("bench").FullName;
        using var servers = LocalServers.Start(new ServerOptions { DataFolder = folder });
        using var http = new HttpClient();
        var player = new Player(http, servers.GameUrl);
        double answer = Middle(n => player.Write(request(n).Method, request(n).Parameters), body => Post(http, servers.GameUrl, body));

        using var database = stores ? OpenDatabase(Path.Combine(folder, "floor.db")) : null;
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        var least = builder.Build();
        least.Urls.Add("http://127.0.0.1:0");
        least.MapPost("/", async (HttpRequest asked) =>
        {
            using var reader = new StreamReader(asked.Body);
            return Results.Text(Answer(await reader.ReadToEndAsync(), database), "application/json");
        });
        least.StartAsync().Wait();
        double floor = Middle(n => player.Write(request(n).Method, request(n).Parameters), body => Post(http, least.Urls.First(), body));
        least.StopAsync().Wait();
        return new(cost, answer, stores ? "reading, signing, two rows" : "reading and signing", floor, 2);
    }

    static string Answer(string body, SqliteConnection? database)
    {
        var request = (List<object?>)QOJson.Decode(body)!;
        var (header, call) = ((JsonMap)request[0]!, (JsonMap)((List<object?>)request[1]!)[0]!);
        header["sig"] = RequestSignature.Sign(header, (JsonMap)call["params"]!, (string)call["method"]!, "");
        if (database != null) Store(database);
        return QOJson.Encode(request);
    }

    static SqliteConnection OpenDatabase(string file)
    {
        var database = new SqliteConnection($"Data Source={file}");
        database.Open();
        Run(database, "PRAGMA journal_mode=WAL; PRAGMA synchronous=NORMAL; CREATE TABLE kept (id INTEGER PRIMARY KEY, text TEXT)");
        return database;
    }

    static void Store(SqliteConnection database)
    {
        using var transaction = database.BeginTransaction();
        Run(database, "REPLACE INTO kept VALUES (1, $text)", new('p', PlayerLength));
        Run(database, "REPLACE INTO kept VALUES (2, $text)", new('a', AnswerLength));
        transaction.Commit();
    }

    static void Run(SqliteConnection database, string statement, string text = "")
    {
        using var command = database.CreateCommand();
        command.CommandText = statement;
        command.Parameters.AddWithValue("$text", text);
        command.ExecuteNonQuery();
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

        /// <summary>Returns the next request, signed.</summary>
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
