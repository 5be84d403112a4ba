using Kx.Battle;
using Protobuf;

namespace Server;

/// <summary>Who fights, and with what.</summary>
public sealed record FightPlayer(long Uid, string SecretMD5, PlayerInfo Info, PlayerStatusInfo Status, int Power = 0);

/// <summary>
/// One fight between two players: both enter, both are ready, then frames of 50 ms run, and each input is sent to both with the frame on
/// which it counts. Both clients compute the winner. The word of one alone counts only when the other is gone, or when the time is up. Who
/// stays away in the middle for as long as he would have had to enter has lost.
/// </summary>
public sealed class FightRoom
{
    const int FrameTime = 50;

    /// <summary>Milliseconds without a frame: this machine has slept, or its clock was set ahead.</summary>
    const int Standstill = 1000;

    static int s_lastId;

    readonly Lock m_Gate = new();
    readonly FightSeat[] m_Seats;
    readonly List<(int Frame, FightMsg Message)> m_Messages = [];
    readonly List<FightMsg> m_New = [];
    readonly MatchSuccessPush m_Match;
    readonly int m_Patience;
    readonly int? m_ForfeitAfter;
    readonly SteadyClock m_Clock;
    readonly long m_Opened;
    readonly Timer m_Timer;
    long m_TickedAt;
    StartFightPush? m_Start;
    FightEndPush? m_End;
    int m_Frame; // the last one that was sent: clients may have simulated it, so nothing is added to it any more

    /// <param name="seconds">The fight's length; a fight that isn't decided by then is a draw.</param>
    /// <param name="entryTime">Milliseconds that the players have to enter and be ready.</param>
    /// <param name="patience">Milliseconds for who is cut off to come back, and for both to say who won once the time is up.</param>
    /// <param name="forfeitAfter">Milliseconds after which who isn't there has lost. Without it, a fight that doesn't begin has no winner.</param>
    public FightRoom(FightPlayer first, FightPlayer second, int seed, int seconds = 120, int entryTime = 25_000, int patience = 5000,
        int? forfeitAfter = null, SteadyClock? clock = null)
    {
        m_Clock = clock ?? SteadyClock.Shared;
        m_Opened = m_TickedAt = Now;
        m_Seats = [new(first, patience, m_Clock), new(second, patience, m_Clock)];
        m_Patience = patience;
        m_ForfeitAfter = forfeitAfter;
        Players = [first, second];
        Seconds = seconds;
        EntryTime = entryTime;
        Id = Interlocked.Increment(ref s_lastId);
        m_Match = new MatchSuccessPush { RoomId = Id, MatchTimeStamp = m_Opened, RandomSeed = seed };
        foreach (var player in Players) // the order is the order of the players in the simulation
        {
            m_Match.PlayerInfos.Add(player.Uid, player.Info);
            m_Match.PlayerStatusInfoList.Add(player.Uid, player.Status);
        }
        m_Timer = new Timer(_ => Tick(), null, FrameTime, FrameTime);
    }

    public int Id { get; }
    public FightPlayer[] Players { get; }
    public int Seconds { get; }
    public int EntryTime { get; }

    /// <summary>The winner's uid; null is a draw. Comes inside the room's lock.</summary>
    public event Action<long?>? Decided;

    internal event Action? Closed;

    long Now => m_Clock.Now;

    internal void Stop() => m_Timer.Dispose();

    /// <summary>After each login, also in the middle of the fight: the client gets all that he needs to go on.</summary>
    internal void Enter(FightClient client)
    {
        lock (m_Gate)
        {
            SeatOf(client.Uid).Enter(client);
            client.Push(new ServerPushMessage { MatchSuccessPush = m_Match });
            if (m_Start != null) client.Push(new ServerPushMessage { StartFightPush = m_Start });
            if (m_End != null) client.Push(new ServerPushMessage { FightEndPush = m_End });
        }
    }

    internal void Leave(FightClient client)
    {
        lock (m_Gate) SeatOf(client.Uid).Leave(client);
    }

    /// <summary>He fights somewhere else now: the other one has won.</summary>
    internal void Abandon(long uid)
    {
        lock (m_Gate)
            if (m_End == null) End(m_Start == null && m_ForfeitAfter == null ? null : Players.First(player => player.Uid != uid).Uid);
    }

    FightSeat SeatOf(long uid) => m_Seats[0].Player.Uid == uid ? m_Seats[0] : m_Seats[1];

    internal BattleNetSystemRetCode Handle(FightClient client, SocketReqMessage request)
    {
        lock (m_Gate)
        {
            var seat = SeatOf(client.Uid);
            seat.Hear();
            if (request.ClientHeartbeatParams != null) return BattleNetSystemRetCode.SUCCESS;
            if (m_End != null) return BattleNetSystemRetCode.FIGHT_ALREADY_ENDED;
            switch (request.ApiParamsCase)
            {
                case SocketReqMessage.ApiParamsOneofCase.PlayerReadyParams:
                    if (request.PlayerReadyParams.RoomId != Id) return BattleNetSystemRetCode.FIGHT_ROOM_NOT_EXISTS;
                    if (seat.IsReady) return BattleNetSystemRetCode.FIGHT_PLAYER_ALREADY_READY;
                    seat.IsReady = true;
                    if (Array.TrueForAll(m_Seats, each => each.IsReady)) StartFight();
                    return BattleNetSystemRetCode.SUCCESS;
                case SocketReqMessage.ApiParamsOneofCase.FightSyncParams:
                    if (request.FightSyncParams.RoomId != Id) return BattleNetSystemRetCode.FIGHT_ROOM_NOT_EXISTS;
                    if (m_Start == null) return BattleNetSystemRetCode.FIGHT_NOT_STARTED_YET;
                    return request.FightSyncParams.FightMsg.Count == 0 ? Catch(seat, request.FightSyncParams.Frame)
                        : Take(seat, request.FightSyncParams.FightMsg);
                case SocketReqMessage.ApiParamsOneofCase.FightResultParams:
                    if (m_Start == null) return BattleNetSystemRetCode.FIGHT_NOT_STARTED_YET;
                    seat.Winner ??= request.FightResultParams.WinPlayerId;
                    return BattleNetSystemRetCode.SUCCESS;
                default:
                    return BattleNetSystemRetCode.FIGHT_NO_FIGHT_MSG_HANDLER;
            }
        }
    }

    void StartFight()
    {
        long now = Now;
        m_Start = new StartFightPush { RoomId = Id, InitFrameTime = now, RandomSeed = m_Match.RandomSeed, EndTime = now + Seconds * 1000L };
        Push(new ServerPushMessage { StartFightPush = m_Start });
    }

    /// <summary>Everything after the frame that the client has.</summary>
    BattleNetSystemRetCode Catch(FightSeat seat, int frame)
    {
        seat.Client?.Push(Sync(seat.IsLive ? [] : m_Messages.Where(entry => entry.Frame > frame)));
        seat.IsLive = true;
        return BattleNetSystemRetCode.SUCCESS;
    }

    BattleNetSystemRetCode Take(FightSeat seat, IReadOnlyCollection<FightMsg> messages)
    {
        if (!messages.All(message => FightInput.IsSound(message, seat.Player.Uid))) return BattleNetSystemRetCode.FIGHT_NO_FIGHT_MSG_HANDLER;
        if (!seat.MaySend(messages))
        {
            seat.Client?.Close();
            return BattleNetSystemRetCode.FIGHT_NO_FIGHT_MSG_HANDLER;
        }
        m_New.AddRange(messages);
        return BattleNetSystemRetCode.SUCCESS;
    }

    ServerPushMessage Sync(IEnumerable<(int Frame, FightMsg Message)> entries)
    {
        var push = new FightMsgSyncPush { CurFrame = m_Frame };
        foreach (var (frame, message) in entries)
        {
            push.FightMsg.Add(message);
            push.FightMsgFrame.Add(frame);
        }
        return new ServerPushMessage { FightMsgSyncPush = push };
    }

    void Push(ServerPushMessage push)
    {
        foreach (var seat in m_Seats) seat.Client?.Push(push);
    }

    void Tick()
    {
        lock (m_Gate)
        {
            if (m_End != null) return;
            ForgiveStandstill();
            if (m_Start == null)
            {
                AwaitPlayers();
                return;
            }
            int frame = (int)((Now - m_Start.InitFrameTime) / FrameTime) + 1;
            if (frame <= m_Frame) return;
            foreach (var seat in m_Seats) seat.NextFrames(frame - m_Frame);
            m_Frame = frame;
            var entries = m_New.ConvertAll(message => (frame, message));
            m_New.Clear();
            m_Messages.AddRange(entries);
            foreach (var seat in m_Seats)
                if (seat.IsLive) seat.Client?.Push(Sync(entries));
            Decide();
        }
    }

    /// <summary>Nobody was heard then. Otherwise the first who speaks again would have won.</summary>
    void ForgiveStandstill()
    {
        long passed = Now - m_TickedAt;
        m_TickedAt += passed;
        if (passed > Standstill)
            foreach (var seat in m_Seats) seat.Forgive(passed);
    }

    void AwaitPlayers()
    {
        long waited = Now - m_Opened;
        if (waited > m_ForfeitAfter && Only(seat => !seat.IsGone) is { } present) End(present);
        else if (waited > EntryTime) End(m_ForfeitAfter == null ? null : Only(seat => seat.IsReady));
    }

    /// <summary>Null when it's true of both, or of none.</summary>
    long? Only(Predicate<FightSeat> isTrue) =>
        isTrue(m_Seats[0]) == isTrue(m_Seats[1]) ? null : Array.Find(m_Seats, isTrue)!.Player.Uid;

    void Decide()
    {
        var said = m_Seats.Where(seat => seat.Winner != null).Select(seat => seat.Winner).ToList();
        if (said.Count == 2) End(said[0] == said[1] ? said[0] : null);
        else if (Now > m_Start!.EndTime + m_Patience || said.Count == 1 && m_Seats.Any(seat => seat is { Winner: null, IsGone: true }))
            End(said.FirstOrDefault());
        else if (Array.Exists(m_Seats, seat => seat.Winner == null && seat.IsGoneFor(EntryTime)) && Only(seat => !seat.IsGone) is { } present) End(present);
    }

    void End(long? winner)
    {
        int side = Array.FindIndex(Players, player => player.Uid == winner);
        m_End = side < 0
            ? new FightEndPush { RoomId = Id, FightEndType = 2, WinnerSide = -1, WinnerUid = -1 }
            : new FightEndPush { RoomId = Id, FightEndType = 0, WinnerSide = Players[side].Info.PlayerSide, WinnerUid = (int)Players[side].Uid };
        Push(new ServerPushMessage { FightEndPush = m_End });
        Stop();
        Decided?.Invoke(side < 0 ? null : winner);
        _ = Task.Delay(m_Patience).ContinueWith(_ => Closed?.Invoke(), TaskScheduler.Default); // who reconnects now still hears the end
    }
}
