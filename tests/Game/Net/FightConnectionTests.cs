using System.Net.Sockets;
using System.Text;
using FightNet;
using Google.Protobuf;
using Protobuf;
using Xunit;

namespace NetTests;

public sealed class FightConnectionTests : IDisposable
{
    readonly GameRun _game = new();

    /// <summary>Keeps all that the connection reports.</summary>
    sealed class Listener : SocketResponseHandler
    {
        public readonly List<string> Heard = [];

        public void OnConnectSuccess(string msg) => Heard.Add(msg);
        public void OnConnectError(string msg) => Heard.Add(msg);
        public void OnConnectClose(string msg) => Heard.Add(msg);
        public void OnReceiveMessage(byte[] bodyData) =>
            Heard.Add("record " + RespOrPushMessage.Parser.ParseFrom(bodyData).Response.RespHeader.Record);
    }

    public FightConnectionTests()
    {
        var settings = Path.Combine(_game.Folder, "FightServer.json");
        File.WriteAllText(settings, """{"Key":"Wq7;Rt2+Kd5=Hn8?","IV":"Zb4%Xo9!Gv3^Jp6~","UniqueToken":"907531"}""");
        FightFrame.Load(settings);
    }

    public void Dispose() => _game.Dispose();

    static GameSocketManager Fight => App.GameSocketManager;

    static byte[] ReadFrame(NetworkStream stream)
    {
        var prefix = new byte[5];
        int count = 0;
        do stream.ReadExactly(prefix, count, 1);
        while (!VarintUtil.IsVarintEnd(prefix[count++]));
        var body = new byte[VarintUtil.GetVarintValue(prefix)];
        stream.ReadExactly(body);
        return body;
    }

    /// <summary>Answers so many requests, each with its record number, and then closes the connection.</summary>
    static FakePeer Server(int answers, Action<SocketReqMessage>? hear = null) => new(stream =>
    {
        for (int i = 0; i < answers; i++)
        {
            var request = SocketReqMessage.Parser.ParseFrom(FightFrame.Unpack(ReadFrame(stream)));
            hear?.Invoke(request);
            stream.Write(FightFrame.Pack(new RespOrPushMessage { Response =
                new() { RetCode = 200, RespHeader = new() { Record = request.Header.Record } } }.ToByteArray()));
        }
    });

    Listener Connect(int port, Listener? listener = null)
    {
        listener ??= new Listener();
        Fight.SocketUrl = "127.0.0.1";
        Fight.Port = port;
        Fight.StartConnect(listener);
        return listener;
    }

    void PumpUntil(Listener listener, string last) => _game.Wait(() =>
    {
        Fight.Update(0.05f);
        return listener.Heard.LastOrDefault() == last;
    });

    /// <summary>An answer's time is negative if the device's clock was set back. The fight's page would show it until the end of the duel.</summary>
    [Fact]
    public void ANegativeTimeDoesntSpoilTheAverage()
    {
        var times = new Kx.Battle.NetDelayManage();
        foreach (long time in (long[])[20, -3_600_000, 40]) times.RequestResp([time]);
        Assert.Equal(20, times.avgDelay);
    }

    [Fact]
    public void SpeaksTheFramesOfTheProductionServer()
    {
        var heartbeat = Convert.FromHexString("0a2f08031203312e301a02716f22057a685f636e2a06393037353331420e0a0474696d65120631323334353548914e50015200");
        Assert.Equal((char)0x58 + "gLtIMOC51jbhG+ywKeytZyLOhKdLc8FRiN/+a+awu1iKDk4EY+EbXufa/O4Gf5RUPJWb4g/jUPWpXbcoI0g7AA==",
            Encoding.Latin1.GetString(FightFrame.Pack(heartbeat)));
        Assert.Equal((char)0x18 + "X6MVtLhKfs3jtF15HsT9iQ==", Encoding.Latin1.GetString(FightFrame.Pack([])));
        Assert.Equal([0x80, 0x01], FightFrame.Pack(new byte[90])[..2]);
        Assert.Equal("08ffffffffffffffffff01", Convert.ToHexStringLower(new RespHeaderMessage { Record = -1 }.ToByteArray()));
    }

    [Fact]
    public void LogsInBeatsAndConnectsAnewAfterACut()
    {
        var requests = new List<SocketReqMessage>();
        using var server = Server(2, requests.Add);
        var listener = Connect(server.Port);
        PumpUntil(listener, "SOCKET_CONNECT");
        Assert.True(Fight.Send(1, RequestType.kLogin, new LoginParams { SecretKeyMD5 = "0123456789abcdef" }) > 0);
        PumpUntil(listener, "record 1");
        Fight.Send(2, RequestType.kHeartbeat, new ClientHeartbeatParams());
        PumpUntil(listener, "SOCKET_CLOSE");
        Assert.Equal(["SOCKET_CONNECT", "record 1", "record 2", "SOCKET_CLOSE"], listener.Heard);
        Assert.Equal((3, "1.0", "qo", "907531", 1),
            (requests[0].Header.ProtocolVersion, requests[0].Header.ClientVersion, requests[0].Header.Pf, requests[0].Header.Uk,
            requests[0].Header.Others.Count));
        Assert.Equal(SocketReqMessage.ApiParamsOneofCase.ClientHeartbeatParams, requests[1].ApiParamsCase);
        Assert.DoesNotContain("0123456789abcdef", _game.Log);

        Fight.CloseConncet();
        Assert.Equal(-1, Fight.Send(3, RequestType.kHeartbeat, null));
        PumpUntil(Connect(server.Port, listener), "SOCKET_CONNECT");
    }

    [Fact]
    public void ASecondConnectionHearsNothingOfTheFirst()
    {
        using var server = Server(1);
        var first = Connect(server.Port);
        PumpUntil(first, "SOCKET_CONNECT");
        Fight.Send(1, RequestType.kHeartbeat, null);
        Fight.StartConnect(new Listener()); // refused, because a connection is open
        Fight.CloseConncet();
        var second = Connect(server.Port);
        PumpUntil(second, "SOCKET_CONNECT");
        Fight.Send(7, RequestType.kHeartbeat, null);
        PumpUntil(second, "SOCKET_CLOSE");
        Assert.Equal(["SOCKET_CONNECT"], first.Heard);
        Assert.Equal(["SOCKET_CONNECT", "record 7", "SOCKET_CLOSE"], second.Heard);
    }

    [Theory]
    [InlineData("a length of nothing", "00")]
    [InlineData("a length without an end", "ffffffffffff")]
    [InlineData("a length beyond reason", "ffffff7f")]
    [InlineData("a cut frame", "184142")]
    public void ABadFrameEndsTheConnection(string what, string hex)
    {
        using var server = new FakePeer(stream =>
        {
            stream.Write(FightFrame.Pack(new RespOrPushMessage { Response = new() { RespHeader = new() { Record = 5 } } }.ToByteArray()));
            stream.Write([4, .. "????"u8]); // not base64: it's dropped, but the connection stays
            stream.Write(FightFrame.Pack(new RespOrPushMessage { Response = new() { RespHeader = new() { Record = 6 } } }.ToByteArray()));
            stream.Write(Convert.FromHexString(hex));
        });
        var listener = new Listener();
        var channel = new SocketChannel("127.0.0.1", server.Port, listener);
        _game.Wait(() =>
        {
            channel.Update(0.05f);
            return listener.Heard.LastOrDefault() == "SOCKET_CLOSE";
        });
        Assert.Equal(["SOCKET_CONNECT", "record 5", "record 6", "SOCKET_CLOSE"], listener.Heard);
        Assert.True(_game.Errors.Count == 1, what);
        channel.CloseChannel();
        Assert.Equal(-1, channel.SendMessage([]));
    }

    [Fact]
    public void GivesUpAfterElevenAttempts()
    {
        int port;
        using (var gone = new FakePeer(_ => { })) port = gone.Port;
        var listener = new Listener();
        var channel = new SocketChannel("localhost", port, listener);
        _game.Wait(() =>
        {
            channel.Update(1.1f);
            return listener.Heard.LastOrDefault() == "SOCKET_NOCONNECT";
        });
        Assert.Equal(10, listener.Heard.Count(msg => msg == "SOCKET_START_RECONNECT"));
        Assert.Equal(11, listener.Heard.Count);
        channel.CloseChannel();
    }

    [Theory]
    [InlineData("127.0.0.1", true)]
    [InlineData("10.0.0.300", false)]
    [InlineData("fight.example", false)]
    public void KnowsAddressesFromNames(string host, bool address) => Assert.Equal(address, KXSocket.IsIP(host));
}
