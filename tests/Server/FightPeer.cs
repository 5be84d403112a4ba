using System.Net.Sockets;
using Google.Protobuf;
using Protobuf;
using Xunit;

/// <summary>Behaves like a player's game towards the fight server.</summary>
sealed class FightPeer(int port, long uid) : IDisposable
{
    readonly TcpClient _tcp = new("127.0.0.1", port) { ReceiveTimeout = 5000 };
    readonly Queue<ServerPushMessage> _pushes = new();
    int _record;

    public int Ask(Action<SocketReqMessage> fill)
    {
        var request = new SocketReqMessage { Header = new() { Uid = uid, Record = ++_record } };
        fill(request);
        _tcp.GetStream().Write(FightFrame.Pack(request.ToByteArray()));
        while (true)
            if (Read().Response is { } response)
            {
                Assert.Equal(_record, response.RespHeader.Record);
                return response.RetCode;
            }
    }

    public int Login(string secret) => Ask(request => request.LoginParams = new() { SecretKeyMD5 = secret });

    public int Sync(int room, int frame, params FightMsg[] messages) => Ask(request => request.FightSyncParams = new()
    {
        RoomId = room, Frame = frame, FightMsg = { messages },
    });

    public RespOrPushMessage Read()
    {
        var stream = _tcp.GetStream();
        var prefix = new byte[5];
        int count = 0;
        do stream.ReadExactly(prefix, count, 1);
        while (!VarintUtil.IsVarintEnd(prefix[count++]));
        var text = new byte[VarintUtil.GetVarintValue(prefix)];
        stream.ReadExactly(text);
        var message = RespOrPushMessage.Parser.ParseFrom(FightFrame.Unpack(text));
        foreach (var push in message.Push) _pushes.Enqueue(push);
        return message;
    }

    /// <summary>Waits for the next push in which `find` finds something.</summary>
    public T Next<T>(Func<ServerPushMessage, T?> find) where T : class
    {
        while (true)
        {
            while (_pushes.TryDequeue(out var push))
                if (find(push) is { } found) return found;
            Read();
        }
    }

    public void Dispose() => _tcp.Dispose();
}
