using Kx.Battle;
using Protobuf;

namespace Server;

/// <summary>A player of a fight, with login data and equipment.</summary>
public sealed record FightPlayer(long Uid, string SecretMD5, PlayerInfo Info, PlayerStatusInfo Status, int Power = 0);

/// <summary>
/// One fight between two players. When both have entered and are ready, logic frames of 50 ms run, and each input is sent to both players with the
/// frame in which it counts. Both clients compute the winner. The result of one client is enough when the other player is gone or the time is up. A
/// player who leaves the fight and stays away for longer than <see cref="EntryTime"/> has lost.
/// </summary>
public sealed class FightRoom
{
    const int FrameTime = 50;

    /// <summary>Milliseconds without a tick after which this machine must have slept, or its clock was set ahead.</summary>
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
    readonly Timer m_Timer;
    long m_TickedAt;

    /// <summary>The time from which the players' <see cref="EntryTime"/> is counted: when the room was opened, or later after a standstill.</summary>
    long m_Opened;

    /// <summary>The time until which both games can name the winner: some seconds after the fight's end, or after a standstill.</summary>
    long m_LastWord;
    StartFightPush? m_Start;
    FightEndPush? m_End;
    int m_Frame; // the last logic frame that was sent; clients may have simulated it, so no input can be added to it

    /// <param name="seconds">The fight's length. If neither game reports a winner soon after it, the fight is a draw.</param>
    /// <param name="entryTime">
    /// Milliseconds in which both players have to enter and be ready. A player who leaves a running fight has as long to come back.
    /// </param>
    /// <param name="patience">
    /// Milliseconds after which a disconnected player counts as gone, so that the other game's result is enough. After the time is up, both games
    /// have as long to report the winner.
    /// </param>
    /// <param name="forfeitAfter">
    /// Milliseconds after which a player who hasn't come has lost. If null, a fight that doesn't begin has no winner.
    /// </param>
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
        foreach (var player in Players) // the simulation uses the same order of players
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

    /// <summary>
    /// The players who were still there when the fight ended before it had begun. Null for any other fight, and in a brawl, where such a fight has a
    /// winner.
    /// </summary>
    public IReadOnlyList<long>? StoodUp { get; private set; }

    /// <summary>Fires with the winner's uid, or null for a draw, while the room's lock is held.</summary>
    public event Action<long?>? Decided;

    internal event Action? Closed;

    long Now => m_Clock.Now;

    internal void Stop() => m_Timer.Dispose();

    /// <summary>
    /// Called after each login, also during the fight. Sends the fight's description, and its start and its end if it has got that far.
    /// </summary>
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

    /// <summary>Called when the player has joined another fight. The opponent wins this one, if it has begun or can be forfeited.</summary>
    internal void Abandon(long uid)
    {
        lock (m_Gate)
        {
            SeatOf(uid).HasLeft = true;
            if (m_End == null) End(m_Start == null && m_ForfeitAfter == null ? null : Players.First(player => player.Uid != uid).Uid);
        }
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
                    return request.FightSyncParams.FightMsg.Count == 0 ? SendInputsAfter(seat, request.FightSyncParams.Frame)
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
        m_LastWord = m_Start.EndTime + m_Patience;
        Push(new ServerPushMessage { StartFightPush = m_Start });
    }

    BattleNetSystemRetCode SendInputsAfter(FightSeat seat, int frame)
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

    /// <summary>
    /// Doesn't count a standstill as silence of the players. Otherwise the first one who is heard again would win, a fight for which both still load
    /// the street would be called off, and one whose end was slept through would be a draw.
    /// </summary>
    void ForgiveStandstill()
    {
        long passed = Now - m_TickedAt;
        m_TickedAt += passed;
        if (passed <= Standstill) return;
        m_Opened += passed;
        m_LastWord = Math.Max(m_LastWord, Now + m_Patience);
        foreach (var seat in m_Seats) seat.Forgive(passed);
    }

    void AwaitPlayers()
    {
        long waited = Now - m_Opened;
        if (waited > m_ForfeitAfter && Only(seat => !seat.IsGone) is { } present) End(present);
        else if (waited > EntryTime) End(m_ForfeitAfter == null ? null : Only(seat => seat.IsReady));
    }

    /// <summary>Null when the condition is true for both players, or for none.</summary>
    long? Only(Predicate<FightSeat> isTrue) =>
        isTrue(m_Seats[0]) == isTrue(m_Seats[1]) ? null : Array.Find(m_Seats, isTrue)!.Player.Uid;

    void Decide()
    {
        var said = m_Seats.Where(seat => seat.Winner != null).Select(seat => seat.Winner).ToList();
        if (said.Count == 2) End(said[0] == said[1] ? said[0] : null);
        else if (Now > m_LastWord || said.Count == 1 && m_Seats.Any(seat => seat is { Winner: null, IsGone: true }))
            End(said.FirstOrDefault());
        else if (Array.Exists(m_Seats, seat => seat.Winner == null && seat.IsGoneFor(EntryTime)) && Only(seat => !seat.IsGone) is { } present) End(present);
    }

    /// <summary>
    /// The only player who was ready for a fight that never began. Its end names this player. Otherwise the other one, who came too late, would be told
    /// that the opponent has left.
    /// </summary>
    long? WaitedInVain => m_Start == null ? Only(static seat => seat is { IsReady: true, HasLeft: false }) : null;

    void End(long? winner)
    {
        if (m_Start == null && m_ForfeitAfter == null) StoodUp = [.. m_Seats.Where(seat => !seat.IsGone).Select(seat => seat.Player.Uid)];
        int side = Array.FindIndex(Players, player => player.Uid == winner);
        m_End = side < 0
            ? new FightEndPush { RoomId = Id, FightEndType = 2, WinnerSide = -1, WinnerUid = (int)(WaitedInVain ?? -1) }
            : new FightEndPush { RoomId = Id, FightEndType = 0, WinnerSide = Players[side].Info.PlayerSide, WinnerUid = (int)Players[side].Uid };
        Push(new ServerPushMessage { FightEndPush = m_End });
        Stop();
        Decided?.Invoke(side < 0 ? null : winner);
        _ = Task.Delay(m_Patience).ContinueWith(_ => Closed?.Invoke(), TaskScheduler.Default); // players who reconnect now still get the result
    }
}
