using System.Diagnostics;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Threading.Channels;
using Google.Protobuf;
using Kx.Battle;
using Protobuf;

namespace Server;

/// <summary>One connection to the fight server. Before a successful login all other requests are refused.</summary>
sealed class FightClient(FightServer server, TcpClient tcp)
{
    const int LongestFrame = 1 << 16, MostWaiting = 4096;
    static readonly TimeSpan Silence = TimeSpan.FromSeconds(60); // clients send a heartbeat every few seconds

    readonly Channel<RespOrPushMessage> m_Out = Channel.CreateBounded<RespOrPushMessage>(MostWaiting);
    FightRoom? m_Room;

    public long Uid { get; private set; }

    /// <summary>When the connection was made, as a timestamp of the stopwatch.</summary>
    public long Since { get; } = Stopwatch.GetTimestamp();

    public async Task Run()
    {
        using (tcp)
        {
            tcp.NoDelay = true;
            var stream = tcp.GetStream();
            var writing = Write(stream);
            try
            {
                while (await ReadFrame(stream) is { } text) Handle(text);
            }
            catch (Exception e) when (e is IOException or InvalidDataException or OperationCanceledException or ObjectDisposedException) { }
            m_Room?.Leave(this);
            m_Out.Writer.TryComplete();
            await writing;
        }
    }

    /// <summary>Never waits. A client that doesn't read its messages is disconnected.</summary>
    public void Send(RespOrPushMessage message)
    {
        message.ServerInfo = new ServerInfo { TimeMillis = SteadyClock.Milliseconds };
        if (!m_Out.Writer.TryWrite(message)) Close();
    }

    public void Close() => m_Out.Writer.TryComplete();

    /// <summary>
    /// Called when the player has entered the fight again. If that was another game with the same account, this one hears it and ends. A game that has
    /// only connected again no longer listens here.
    /// </summary>
    public void Replace()
    {
        Send(new RespOrPushMessage { Response = new() { RetCode = (int)BattleNetSystemRetCode.ERROR_UID_VALID_FAIL } });
        Close();
    }

    public void Push(ServerPushMessage push) => Send(new RespOrPushMessage { Push = { push } });

    async Task Write(NetworkStream stream)
    {
        try
        {
            await foreach (var message in m_Out.Reader.ReadAllAsync()) await stream.WriteAsync(FightFrame.Pack(message.ToByteArray()));
        }
        catch (Exception e) when (e is IOException or ObjectDisposedException) { }
        tcp.Close();
    }

    static async Task<byte[]?> ReadFrame(NetworkStream stream)
    {
        using var patience = new CancellationTokenSource(Silence);
        var prefix = new byte[5];
        int count = 0;
        do
        {
            if (count == prefix.Length) throw new InvalidDataException("a length without an end");
            if (await stream.ReadAsync(prefix.AsMemory(count, 1), patience.Token) == 0) return null;
        }
        while (!VarintUtil.IsVarintEnd(prefix[count++]));
        long length = VarintUtil.GetVarintValue(prefix);
        if (length is 0 or > LongestFrame) return null;
        var text = new byte[length];
        await stream.ReadExactlyAsync(text, patience.Token);
        return text;
    }

    void Handle(byte[] text)
    {
        SocketReqMessage request;
        try
        {
            request = SocketReqMessage.Parser.ParseFrom(FightFrame.Unpack(text));
        }
        catch (Exception e) when (e is FormatException or CryptographicException or InvalidProtocolBufferException)
        {
            Push(new ServerPushMessage { DecodeFaildPush = new() { Type = e.GetType().Name } });
            return;
        }
        int record = request.Header?.Record ?? 0;
        var code = request.LoginParams != null ? Login(request) : m_Room == null ? BattleNetSystemRetCode.ERROR_UID_VALID_FAIL : m_Room.Handle(this, request);
        Send(new RespOrPushMessage { Response = new() { RetCode = (int)code, RespHeader = new() { Record = record } } });
        if (code == BattleNetSystemRetCode.SUCCESS && request.LoginParams != null) m_Room!.Enter(this);
    }

    BattleNetSystemRetCode Login(SocketReqMessage request)
    {
        long uid = request.Header?.Uid ?? 0;
        if (server.RoomOf(uid) is not { } room) return BattleNetSystemRetCode.FIGHT_USER_NOT_IN_ROOM;
        byte[] known = Convert.FromHexString(room.Players.First(player => player.Uid == uid).SecretMD5), given;
        try { given = Convert.FromHexString(request.LoginParams.SecretKeyMD5); }
        catch (FormatException) { return BattleNetSystemRetCode.ERROR_INCORRECT_SECRET_KEY; }
        if (!CryptographicOperations.FixedTimeEquals(known, given)) return BattleNetSystemRetCode.ERROR_INCORRECT_SECRET_KEY;
        (m_Room, Uid) = (room, uid);
        return BattleNetSystemRetCode.SUCCESS;
    }
}
