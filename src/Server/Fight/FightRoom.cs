using Protobuf;

/// <summary>Who fights, and with what.</summary>
public sealed record FightPlayer(long Uid, string SecretMD5, PlayerInfo Info, PlayerStatusInfo Status, int Power = 0);

/// <summary>
/// One fight between two players: both enter, both are ready, then frames of 50 ms run, and each input is sent to both with the frame on
/// which it counts. Both clients compute the winner; the fight is decided when they agree, or when only one is left to say so.
/// </summary>
public sealed class FightRoom
{
    const int FrameTime = 50;

    /// <summary>How long the second client may take to say who won.</summary>
    const int AgreeTime = 5000;

    static int s_lastId;

    readonly Lock _gate = new();
    readonly FightClient?[] _clients = new FightClient?[2];
    readonly bool[] _ready = new bool[2];

    /// <summary>Hears of each frame. A connection does so from its first request for a sync on, or it would get inputs twice.</summary>
    readonly bool[] _live = new bool[2];
    readonly long?[] _winners = new long?[2];
    readonly List<(int Frame, FightMsg Message)> _messages = [];
    readonly List<FightMsg> _new = [];
    readonly MatchSuccessPush _match;
    readonly long _opened = Now;
    readonly Timer _timer;
    StartFightPush? _start;
    FightEndPush? _end;
    long _firstResult;
    int _frame; // the last one that was sent: clients may have simulated it, so nothing is added to it any more

    /// <param name="seconds">The fight's length; a fight that isn't decided by then is a draw.</param>
    /// <param name="entryTime">Milliseconds that the players have to enter and be ready.</param>
    public FightRoom(FightPlayer first, FightPlayer second, int seed, int seconds = 120, int entryTime = 60_000)
    {
        Players = [first, second];
        Seconds = seconds;
        EntryTime = entryTime;
        Id = Interlocked.Increment(ref s_lastId);
        _match = new MatchSuccessPush { RoomId = Id, MatchTimeStamp = _opened, RandomSeed = seed };
        foreach (var player in Players) // the order is the order of the players in the simulation
        {
            _match.PlayerInfos.Add(player.Uid, player.Info);
            _match.PlayerStatusInfoList.Add(player.Uid, player.Status);
        }
        _timer = new Timer(_ => Tick(), null, FrameTime, FrameTime);
    }

    public int Id { get; }
    public FightPlayer[] Players { get; }
    public int Seconds { get; }
    public int EntryTime { get; }

    /// <summary>The winner's uid; null is a draw.</summary>
    public event Action<long?>? Decided;

    internal event Action? Closed;

    static long Now => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    internal void Stop() => _timer.Dispose();

    /// <summary>After each login, also in the middle of the fight: the client gets all that he needs to go on.</summary>
    internal void Enter(FightClient client)
    {
        lock (_gate)
        {
            int side = Side(client);
            if (_clients[side] != client) _clients[side]?.Close(); // the same player's earlier connection
            _clients[side] = client;
            _live[side] = false;
            client.Push(new ServerPushMessage { MatchSuccessPush = _match });
            if (_start != null) client.Push(new ServerPushMessage { StartFightPush = _start });
            if (_end != null) client.Push(new ServerPushMessage { FightEndPush = _end });
        }
    }

    internal void Leave(FightClient client)
    {
        lock (_gate)
            if (_clients[Side(client)] == client) _clients[Side(client)] = null;
    }

    int Side(FightClient client) => Players[0].Uid == client.Uid ? 0 : 1;

    internal FightCode Handle(FightClient client, SocketReqMessage request)
    {
        lock (_gate)
        {
            int side = Side(client);
            if (request.ClientHeartbeatParams != null) return FightCode.Success;
            if (_end != null) return FightCode.Ended;
            switch (request.ApiParamsCase)
            {
                case SocketReqMessage.ApiParamsOneofCase.PlayerReadyParams:
                    if (request.PlayerReadyParams.RoomId != Id) return FightCode.NoRoom;
                    if (_ready[side]) return FightCode.AlreadyReady;
                    _ready[side] = true;
                    if (_ready[0] && _ready[1]) StartFight();
                    return FightCode.Success;
                case SocketReqMessage.ApiParamsOneofCase.FightSyncParams:
                    if (request.FightSyncParams.RoomId != Id) return FightCode.NoRoom;
                    if (_start == null) return FightCode.NotStarted;
                    return request.FightSyncParams.FightMsg.Count == 0 ? Catch(side, request.FightSyncParams.Frame)
                        : Take(client, request.FightSyncParams.FightMsg);
                case SocketReqMessage.ApiParamsOneofCase.FightResultParams:
                    if (_start == null) return FightCode.NotStarted;
                    _winners[side] ??= request.FightResultParams.WinPlayerId;
                    if (_firstResult == 0) _firstResult = Now;
                    return FightCode.Success;
                default:
                    return FightCode.BadInput;
            }
        }
    }

    void StartFight()
    {
        long now = Now;
        _start = new StartFightPush { RoomId = Id, InitFrameTime = now, RandomSeed = _match.RandomSeed, EndTime = now + Seconds * 1000L };
        Push(new ServerPushMessage { StartFightPush = _start });
    }

    /// <summary>Everything after the frame that the client has.</summary>
    FightCode Catch(int side, int frame)
    {
        _clients[side]?.Push(Sync(_live[side] ? [] : _messages.Where(entry => entry.Frame > frame)));
        _live[side] = true;
        return FightCode.Success;
    }

    FightCode Take(FightClient client, IReadOnlyCollection<FightMsg> messages)
    {
        if (!messages.All(message => FightInput.IsSound(message, client.Uid))) return FightCode.BadInput;
        _new.AddRange(messages);
        return FightCode.Success;
    }

    ServerPushMessage Sync(IEnumerable<(int Frame, FightMsg Message)> entries)
    {
        var push = new FightMsgSyncPush { CurFrame = _frame };
        foreach (var (frame, message) in entries)
        {
            push.FightMsg.Add(message);
            push.FightMsgFrame.Add(frame);
        }
        return new ServerPushMessage { FightMsgSyncPush = push };
    }

    void Push(ServerPushMessage push)
    {
        foreach (var client in _clients) client?.Push(push);
    }

    void Tick()
    {
        lock (_gate)
        {
            if (_end != null) return;
            if (_start == null)
            {
                if (Now - _opened > EntryTime) End(null);
                return;
            }
            int frame = (int)((Now - _start.InitFrameTime) / FrameTime) + 1;
            if (frame <= _frame) return;
            _frame = frame;
            var entries = _new.ConvertAll(message => (frame, message));
            _new.Clear();
            _messages.AddRange(entries);
            for (int side = 0; side < 2; side++)
                if (_live[side]) _clients[side]?.Push(Sync(entries));
            Decide();
        }
    }

    void Decide()
    {
        var said = _winners.Where(winner => winner != null).ToList();
        bool late = Now > _start!.EndTime + AgreeTime;
        if (said.Count == 2) End(said[0] == said[1] ? said[0] : null);
        else if (said.Count == 1 && Now - _firstResult > AgreeTime) End(said[0]);
        else if (late) End(null);
    }

    void End(long? winner)
    {
        int side = Array.FindIndex(Players, player => player.Uid == winner);
        _end = side < 0
            ? new FightEndPush { RoomId = Id, FightEndType = 2, WinnerSide = -1, WinnerUid = -1 }
            : new FightEndPush { RoomId = Id, FightEndType = 0, WinnerSide = Players[side].Info.PlayerSide, WinnerUid = (int)Players[side].Uid };
        Push(new ServerPushMessage { FightEndPush = _end });
        Stop();
        _ = Task.Run(() => Decided?.Invoke(side < 0 ? null : winner));
        _ = Task.Delay(AgreeTime).ContinueWith(_ => Closed?.Invoke(), TaskScheduler.Default); // who reconnects now still hears the end
    }
}
