using FightNet;
using Google.Protobuf;

namespace Kx.Battle;

/// <summary>
/// The connection of a fight between two devices, which both simulate it. The player's hits and prop uses go to the fight server, which sends them to
/// both devices with the frame on which they count. Everything else that the player does is applied at once. What the server sends is handled in
/// Online/BattleNetSystem.Messages.cs.
/// </summary>
public sealed partial class BattleNetSystem : SocketResponseHandler
{
    readonly FightWorld m_FightWorld;
    readonly NetManage m_NetManage = new();
    readonly Queue<ServerPushMessage> m_ServerPushMsgQueue = [];
    readonly string m_SecretKey;
    GameSocketManager? m_SocketManager;
    int m_ServerRoomId = -1;
    long m_DeltaToServerTime, m_HeardAt = LocalTime;

    /// <summary>
    /// Whether the fight server has begun the fight. After a restart of the game, this device may still be loading the street then.
    /// </summary>
    bool m_HasBegun;

    /// <summary>The server's message that says who fights whom. The stage is made from it.</summary>
    public MatchSuccessPush? CurMatchSuccessPush { get; private set; }

    /// <summary>The number of the fight server's frame in its last message.</summary>
    public int LatestFrameId { get; private set; }

    /// <summary>Whether the fight has ended before it began, because the opponent didn't come.</summary>
    public bool IsOpponentMissing { get; private set; }

    /// <summary>Whether the fight has ended before it began, because the opponent was ready and this player wasn't.</summary>
    public bool IsTooLate { get; private set; }

    public NetDelayManage NetDelayManage { get; } = new();

    public delegate void OnLoginSuccessDelegate();

    /// <summary>Fires after each login, also after a reconnect.</summary>
    public event OnLoginSuccessDelegate? OnLoginSuccessCb;

    static long LocalTime => Engine.Time.UtcMilliseconds;

    long ServerTimestamp
    {
        get => LocalTime + m_DeltaToServerTime;
        set => m_DeltaToServerTime = value - LocalTime;
    }

    public BattleNetSystem(FightWorld world)
    {
        m_FightWorld = world;
        var player = App.ModelManager.GetModel<PlatUserModel>();
        m_SecretKey = MD5.GetMD5(player.SecretKey);
        world.BattleModel.SelfUserId = player.Uid;
        m_NetManage.SocketEventHandler = NetEventHandle;
        NetDelayManage.Register();
        StartSocket();
    }

    void StartSocket()
    {
        (m_LinkedAt, m_IsCut, m_IsLoggedIn) = (LocalTime, false, false);
        var match = App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo;
        m_SocketManager = App.GameSocketManager;
        (m_SocketManager.SocketUrl, m_SocketManager.Port) = (match.host, match.port);
        m_SocketManager.StartConnect(this);
    }

    void CloseSocket()
    {
        m_SocketManager?.CloseConncet();
        m_SocketManager = null;
    }

    /// <summary>
    /// Ends the connection, so that <see cref="Update"/> opens a new one. Drops unhandled messages, because the server sends them again after the
    /// next login.
    /// </summary>
    void Reconnect()
    {
        m_ServerPushMsgQueue.Clear();
        m_SocketManager?.CloseConncet();
        m_IsCut = true;
    }

    void EndLink()
    {
        m_NetManage.Clear();
        CloseSocket();
    }

    /// <summary>Ends the connection for good. Called when the fight is over.</summary>
    public void Close()
    {
        EndLink();
        m_ServerPushMsgQueue.Clear();
        NetDelayManage.Unregister();
        OnLoginSuccessCb = null;
    }

    /// <summary>Called once in every drawn frame.</summary>
    public void Update(FightWorld world)
    {
        m_SocketManager?.Update(Engine.Time.FixedDelta);
        if (world.IsLeft) return;
        m_NetManage.Update(MathF.Max(Engine.Time.FixedDelta, Engine.Time.RealDelta));
        DealWithPushes();
        world.BattleModel.NetWorkLag = NetDelayManage.avgDelay;
        CheckSilence();
    }

    void DealWithPushes()
    {
        while (m_ServerPushMsgQueue.TryDequeue(out var push)) DealWithPushMessage(push);
    }

    /// <summary>
    /// Reconnects or gives up when the server has been silent for too long, because a broken connection doesn't always report its end. Time in which
    /// the game stood still doesn't count, and neither does a change of the device's clock.
    /// </summary>
    void CheckSilence()
    {
        const long noticed = 2000, quiet = 3000, longestGap = 5000, pause = 1000, betweenTries = 1000;
        long now = LocalTime, passed = now - m_LookedAt;
        m_LookedAt = now;
        if (passed is < 0 or > pause) (m_HeardAt, m_LinkedAt) = (m_HeardAt + passed, m_LinkedAt + passed);
        if (!m_NetManage.NeedNet) return;
        if (now - m_HeardAt > noticed && m_FightWorld.FightStatus == FightStatus.kFighting) m_NetManage.Silence();
        if (now - m_HeardAt > LongestSilence) GiveUp();
        else if (m_IsCut)
        {
            if (now - m_LinkedAt >= betweenTries) StartSocket();
        }
        else if (now - Math.Max(m_HeardAt, m_LinkedAt) > longestGap) Reconnect();
        else if (now - m_HeardAt > quiet && m_NetManage.IsIdle) SendHeartbeat();   // on a slow machine the regular one would come too late
    }

    long m_LookedAt = LocalTime, m_LinkedAt;
    bool m_IsCut, m_IsLoggedIn;

    public void HandleInput(BattleInputAction input)
    {
        var model = m_FightWorld.BattleModel;
        if (ServerTimestamp >= m_FightWorld.StageConfig!.fightEndTime) return;
        if (input.elemInsId != model.SelfPlayerElemInsId || ProtoConvertUtil.InputActionToProto(Stamped(input, model)) is not { } message)
        {
            model.AddInputAction(input);
            return;
        }
        SendPlayerInput(input.type == BattleInputActionType.UseProp ? RequestType.kUseProp : RequestType.kShoot, message);
    }

    static BattleInputAction Stamped(BattleInputAction input, BattleModel model)
    {
        if (input.frameId == 0) input.frameId = model.FrameId;
        return input;
    }

    void SendPlayerInput(RequestType type, FightMsg message) =>
        Send(type, new FightSyncParams { RoomId = m_ServerRoomId, Frame = -1, FightMsg = { message } });

    public void SendReady() => Send(RequestType.kPlayReady, new PlayerReadyParams { RoomId = m_ServerRoomId });

    public void SendSyncFrame() => Send(RequestType.kSyncFrame, new FightSyncParams { RoomId = m_ServerRoomId, Frame = LatestFrameId });

    public void SendFightResult() => Send(RequestType.kFightEnd, new FightResultParams
    {
        WinPlayerId = m_FightWorld.BattleModel.Result.winnerUserId,
    });

    void SendLogin() => Send(RequestType.kLogin, new LoginParams { SecretKeyMD5 = m_SecretKey, LoginType = 0 });

    void SendHeartbeat() => Send(RequestType.kHeartbeat, new ClientHeartbeatParams());

    void Send(RequestType type, IMessage body)
    {
        if (m_SocketManager == null) return;
        LogUtil.Instance?.Log("Send ", type);
        m_NetManage.AddMessage(type, body);
        // Before the login the server refuses all other requests. "Ready" and the fight's result are sent again after it, because the opponent waits
        // for them.
        if (m_IsLoggedIn || type == RequestType.kLogin) m_SocketManager.Send(m_NetManage.SeRecord, type, body);
    }

    void NetEventHandle(NetWorkActionType type)
    {
        switch (type)
        {
            case NetWorkActionType.kShowNetWorkBusy when m_NetManage.IsSilent: App.GameUIManager.ShowNetWorkBusy(); break;
            case NetWorkActionType.kShowNetWorkBusy: App.GameUIManager.ShowNetWorkMask(); break;
            case NetWorkActionType.kHideNetWorkBusy: App.GameUIManager.HideNetWorkBusy(); break;
            case NetWorkActionType.kSendHeartBeat: SendHeartbeat(); break;
        }
    }
}
