using System.Net;
using System.Text;
using Engine;
using Xunit;

namespace EngineTests;

public sealed class HostTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("engine").FullName;

    HostOptions Options => new() { DataFolder = _folder };

    public void Dispose()
    {
        Host.Current?.Dispose();
        Directory.Delete(_folder, true);
    }

    [Fact]
    public void PreferencesOutliveARunAndKeepTheirKind()
    {
        string id;
        using (var host = new HeadlessHost(Options))
        {
            id = host.DeviceId;
            Preferences.Set("a:&$%*#", 7);
            Preferences.Set("f", 0.1f);
            Preferences.Set("s", "5");
            host.Step();
            Preferences.Set("gone", 1);
            Preferences.Delete("gone");
            Log.Error("something");
        }
        File.WriteAllText(Path.Combine(_folder, "preferences.json.new"), "{ cut o");
        using var again = new HeadlessHost(Options);
        Assert.Equal(id, again.DeviceId);
        Assert.Equal((7, 0.1f, "5"), (Preferences.GetInt("a:&$%*#"), Preferences.GetFloat("f"), Preferences.GetString("s")));
        Assert.Equal((-1, "x"), (Preferences.GetInt("s", -1), Preferences.GetString("f", "x")));
        Assert.False(Preferences.Has("gone"));
        Assert.StartsWith("ERROR", File.ReadAllText(Path.Combine(_folder, "game.previous.log")));
    }

    [Fact]
    public void TheLogDoesNotGrowWithoutEnd()
    {
        using var host = new HeadlessHost(Options);
        string line = new('x', 1 << 20);
        for (int i = 0; i < 50; i++) Log.Info(line);
        Log.Info("the last");
        Assert.InRange(Directory.GetFiles(_folder, "game*.log").Sum(static file => new FileInfo(file).Length), 1 << 20, 40 << 20);
        using var log = new StreamReader(new FileStream(Log.Place, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        Assert.EndsWith("the last", log.ReadToEnd().TrimEnd());
    }

    /// <summary>With low graphics, texts must stay readable, also if the player makes the window smaller while he plays.</summary>
    [Fact]
    public void ASmallWindowIsDrawnWithMoreOfItsPixels()
    {
        using var host = new HeadlessHost(Options);
        Camera.RenderScale = 0.4f;
        Assert.Equal([0.4f, 0.5f, 1], new[] { 1080, 720, 300 }.Select(width =>
        {
            host.Resize(width, width * 16 / 9);
            return Camera.RenderScale;
        }));
        Camera.RenderScale = 1;
    }

    [Fact]
    public void AnIdThatCantBeKeptLastsForTheRun()
    {
        Directory.CreateDirectory(Path.Combine(_folder, "device.id"));
        using var host = new HeadlessHost(Options);
        Assert.Equal(32, host.DeviceId.Length);
        Assert.Equal(host.DeviceId, host.DeviceId);
    }

    [Fact]
    public void AnswersComeWithinAFrameOfTheMainThread()
    {
        using var host = new HeadlessHost(Options);
        using var port = new KeptPort();
        using var server = new HttpListener();
        string url = $"http://127.0.0.1:{port.Number}/";
        server.Prefixes.Add(url);
        server.Start();
        server.BeginGetContext(r =>
        {
            var context = server.EndGetContext(r);
            context.Response.StatusCode = 404;
            context.Response.Close(Encoding.UTF8.GetBytes("no " + context.Request.Headers["X-Test"]), false);
        }, null);
        var answers = new List<(WebAnswer Answer, int Thread)>();
        Web.Post(url, [1], "application/json;charset=UTF-8", 5, a =>
            answers.Add((a, Environment.CurrentManagedThreadId)), new Dictionary<string, string> { ["X-Test"] = "luck" });
        Web.Get("http://127.0.0.1:1/", 5, a => answers.Add((a, Environment.CurrentManagedThreadId)));
        Assert.Empty(answers);
        for (int i = 0; i < 500 && answers.Count < 2; i++)
        {
            Thread.Sleep(10);
            host.Step();
        }
        Assert.All(answers, a => Assert.Equal(Environment.CurrentManagedThreadId, a.Thread));
        Assert.Contains(answers, a => a.Answer is { Status: 404, Ok: false, Text: "no luck" });
        Assert.Contains(answers, a => a.Answer is { Status: 0, Error.Length: > 0 });
    }
}
