using Xunit;

namespace NetTests;

public sealed class HttpTests : IDisposable
{
    readonly GameRun _game = new();
    readonly List<(string Target, string Body)> _requests = [];
    readonly List<string> _heard = [];
    FakePeer? _server;

    sealed class SampleInfo : IInfo;

    public void Dispose()
    {
        _server?.Dispose();
        _game.Dispose();
    }

    static GameHttpManager Server => App.GameHttpManager;

    void Answer(Func<int, string?> answer)
    {
        _server = FakePeer.Http((target, body) =>
        {
            lock (_requests)
            {
                _requests.Add((target, body));
                return answer(_requests.Count);
            }
        });
        App.GlobalData.Init("test", new JsonMap { ["test"] = new JsonMap { ["HttpUrl"] = $"http://127.0.0.1:{_server.Port}/api" } });
    }

    SampleInfo Hold(string key)
    {
        var holder = new SampleInfo { ServerKey = key };
        Server.AddGameDataHandler(key, holder);
        Server.RegisterSettedInfo(key, key + "Setted");
        Server.RegisterChangedInfo(key, key + "Changed");
        foreach (var name in new[] { key + "Setted", key + "Changed" }) App.EventManager.Add(name, _ => _heard.Add(name));
        return holder;
    }

    /// <summary>Runs one request to its end. Returns "yes", or the reason of the refusal.</summary>
    string Ask(Func<Promise<JsonMap>> request)
    {
        string? outcome = null;
        request().Then(_ => outcome = "yes", e => outcome = e.Message);
        _game.Wait(() => outcome != null);
        return outcome!;
    }

    [Fact]
    public void SignsWhatTheServerReads()
    {
        var header = new QOHeader { Version = "1.0.3", PlatformFinder = "local" };
        header.AddOthersInfo("time", 1700000000L);
        var parameters = new JsonMap { ["nickname"] = "Red Fox" };
        Assert.Equal("aidctcvlangnicknamenotifypfskstvuser_changename170000000011redfoxtruelocal01.0.3",
            RequestSignature.PreImage(header.HeaderData, parameters, "user_changeName", ""));
        Assert.Equal("275f268f9ab62a446e2049f637949574", RequestSignature.Sign(header.HeaderData, parameters, "user_changeName", ""));
    }

    [Fact]
    public void AnAnswerFillsHoldersAndFiresInItsOrder()
    {
        Answer(_ => FakePeer.Ok("""[{"errCode":0,"ts":1800000000,"st":41,"uk":"token"},[{"retCode":200,"info":{"b":{"n":1},"a":2,"timeZoned":1800003600},"changeInfo":{"b":{"n":3}}}]]"""));
        var (a, b) = (Hold("a"), Hold("b"));
        App.EventManager.Add("GE:AllDataHandler", _ => _heard.Add("all"));
        App.EventManager.Add("GE:AfterHttpReqResolved", _ => _heard.Add("after"));
        Server.ShopBuy("101", "2").Then(_ => _heard.Add("caller"));
        Assert.Equal("yes", Ask(() => Server.UserHeart()));

        Assert.Equal(["bSetted", "aSetted", "bChanged", "all", "caller", "after"], _heard.Take(6));
        Assert.Equal((2L, 3L), (a.ServerData, ((JsonMap)b.ServerData!)["n"]));
        Assert.InRange(App.TimeManager.HttpSerMilliTimeStamp, 1800000000_000, 1800000010_000);
        Assert.InRange(App.TimeManager.HttpSerMilliTimeStampWithZone, 1800003600_000, 1800003610_000);

        Assert.StartsWith("/api?medhod=store_buy&uid=", _requests[0].Target);
        Assert.EndsWith("""[{"method":"store_buy", "params":{"goodsId":101, "storeclassId":2}}]]""", _requests[0].Body);
        Assert.Contains("\"st\":0, ", _requests[0].Body); // requests have no number before there is a token
        Ask(() => Server.UserHeart());
        Assert.Contains("\"st\":42, \"aid\":\"1\", \"lang\":\"\", \"pf\":\"local\", \"uk\":\"token\", \"notify\":true, \"sig\":\"",
            _requests[2].Body);
    }

    const string Good = """[{"errCode":0,"ts":1},[{"retCode":200,"info":{}}]]""";

    [Theory]
    [InlineData("garbage", "<html>")]
    [InlineData("half of it", """[{"errCode":0,"ts":5},[{"retCode":200,"info":{"a":""")]
    [InlineData("no header", "[]")]
    [InlineData("no clock", """[{"errCode":0},[{"retCode":200,"info":{"a":1}}]]""")]
    [InlineData("no result", """[{"errCode":0,"ts":5}]""")]
    [InlineData("another's answer", """[{"errCode":0,"ts":5},[{"method":"login","retCode":200,"info":{"a":1}}]]""")]
    [InlineData("changes that are none", """[{"errCode":0,"ts":5,"uk":"x"},[{"retCode":200,"info":{"a":1},"changeInfo":7}]]""")]
    [InlineData("a zone's clock that is none", """[{"errCode":0,"ts":5,"uk":"x"},[{"retCode":200,"info":{"a":1,"time":"soon"}}]]""")]
    public void AnUnreadableAnswerChangesNothing(string what, string body)
    {
        Answer(n => FakePeer.Ok(n == 1 ? body : Good));
        var a = Hold("a");
        Ask(() => Server.UserHeart());
        Assert.True(a.ServerData == null && _heard.Count == 0 && Server.Uk == "", what);
        Assert.Contains("httpchannel response error:", Assert.Single(_game.Errors));
        Assert.Equal("yes", Ask(() => Server.UserHeart())); // the next request isn't held up
    }

    [Theory]
    [InlineData("""[{"errCode":106,"ts":5},[]]""", "GE:GameUpdate", """{"CostMs":""")]
    [InlineData("""[{"errCode":207,"ts":5},[]]""", "GE:RepeatLogin", """{"CostMs":""")]
    [InlineData("""[{"errCode":500,"ts":5},[]]""", null, """{"CostMs":""")]
    [InlineData("""[{"errCode":0,"ts":5},[{"retCode":680321}]]""", "GE:Relogin", """{"retCode":680321, "CostMs":""")]
    [InlineData("""[{"errCode":0,"ts":5},[{"retCode":681001}]]""", null, """{"retCode":681001, "CostMs":""")]
    public void ARefusalIsAnEventAndARejection(string body, string? expected, string reason)
    {
        Answer(_ => FakePeer.Ok(body));
        foreach (var name in new[] { "GE:GameUpdate", "GE:RepeatLogin", "GE:Relogin", "GE:ChangeServer" })
            App.EventManager.Add(name, _ => _heard.Add(name));
        Assert.StartsWith(reason, Ask(() => Server.UserHeart()));
        Assert.Equal(expected == null ? [] : [expected], _heard);
    }

    [Fact]
    public void ThreeTriesWithOneNumberThenAFailure()
    {
        Answer(n => n < 4 ? null : "HTTP/1.1 503 Busy\r\nContent-Length: 0\r\n\r\n");
        Server.Uk = "token";
        Assert.StartsWith("\"", Ask(() => Server.UserHeart()));
        Assert.Equal(3, _requests.Count);
        Assert.All(_requests, request => Assert.Contains("\"st\":1, ", request.Body));
        Assert.Equal("\"HTTP status 503\"", Ask(() => Server.ShopBuy("1", "1"))); // no page can ask whether to try again, so the answer is no
        Assert.Equal(0, Server.NetworkLag);
    }

    [Fact]
    public void ASlowServerIsGivenUp()
    {
        Answer(_ =>
        {
            Thread.Sleep(400);
            return null;
        });
        App.HttpRequest.Timeout = 0.05f;
        Assert.Equal("\"timeout\"", Ask(() => Server.UserHeart()));
    }

    [Fact]
    public void ARelaunchForgetsAnswersOnTheirWay()
    {
        Answer(_ => FakePeer.Ok("""[{"errCode":0,"ts":5,"uk":"old"},[{"retCode":200,"info":{}}]]"""));
        Server.UserHeart().Then(_ => _heard.Add("old"));
        Server.UserHeart().Then(_ => _heard.Add("waiting"));
        App.ReleaseAllManager();
        App.NecessaryManagerInit();
        _game.Wait(() => _requests.Count == 1);
        for (int i = 0; i < 30; i++, Thread.Sleep(1)) _game.Host.Step();
        Assert.Empty(_heard);
        Assert.Equal("", Server.Uk);
        Assert.Equal("yes", Ask(() => Server.UserHeart()));
        Assert.Equal(2, _requests.Count);
    }

    [Fact]
    public void WhatCantBeWrittenFailsAlone()
    {
        Answer(_ => FakePeer.Ok(Good));
        Assert.Contains("can't be written", Ask(() => Server.PostRequestAsync("x", new JsonMap { ["bad"] = new object() }, HttpPriority.Low)));
        Assert.Equal("yes", Ask(() => Server.UserHeart()));
    }

    [Fact]
    public void TheLagFollowsNewSamplesByAThird()
    {
        var seen = new List<int>();
        foreach (int ms in new[] { 90, 120, 150, 60 })
        {
            Server.RecordOneNetworkLag(ms);
            seen.Add(Server.NetworkLag);
        }
        Assert.Equal([90, 105, 120, 100], seen);
    }
}
