using FightNet;
using Google.Protobuf;

namespace Kx.Battle;

public enum NetWorkActionType { kShowNetWorkBusy = 1, kHideNetWorkBusy = 2, kSendHeartBeat = 3 }

/// <summary>
/// The requests to the fight server that are still open. Says when the player should see that the connection is busy, and when it has been
/// silent for so long that a heartbeat is due. Both run on fixed steps, one for each picture, and on real time where pictures take longer:
/// the fight server takes who is silent for gone.
/// </summary>
public sealed class NetManage : HashObject
{
    public enum NetStatus { kNone = -1, kBusy = 0, kSending = 1, kIdle = 2 }

    public delegate void SocketEvent(NetWorkActionType type);

    const float m_HeartTime = 8, m_DelayTime = 1;

    sealed record NetTypeInfo(int record, RequestType type, long sendTime);

    // Kind and body of each open request, by its number.
    readonly Dictionary<int, NetTypeInfo> m_TypeDicts = [];
    readonly Dictionary<int, IMessage> m_MessageDicts = [];
    NetStatus m_NetStatus = NetStatus.kNone;
    float HeartTime = m_HeartTime, DelayTime = m_DelayTime;

    /// <summary>The link is kept up only as long as the fight needs it.</summary>
    public bool NeedNet { get; private set; } = true;

    public bool IsSilent { get; private set; }

    /// <summary>Number of the last request.</summary>
    public int SeRecord { get; private set; }

    /// <summary>Number of the request that was answered last.</summary>
    public int ReRecord { get; set; }

    public SocketEvent? SocketEventHandler;

    /// <summary>For tools that measure the connection. The game doesn't use it.</summary>
    public float BandwidthTime;

    static long Now => Engine.Time.UtcMilliseconds;

    public void Update(float deltaTime)
    {
        if (m_NetStatus == NetStatus.kSending && (DelayTime -= deltaTime) < 0)
        {
            SocketEventHandler?.Invoke(NetWorkActionType.kShowNetWorkBusy);
            m_NetStatus = NetStatus.kBusy;
        }
        else if (m_NetStatus == NetStatus.kIdle && (HeartTime -= deltaTime) < 0) SocketEventHandler?.Invoke(NetWorkActionType.kSendHeartBeat);
    }

    /// <summary>Before each request is sent.</summary>
    public void AddMessage(RequestType type, IMessage body)
    {
        SeRecord++;
        m_TypeDicts[SeRecord] = new(SeRecord, type, Now);
        m_MessageDicts[SeRecord] = body;
        if (m_NetStatus != NetStatus.kBusy) m_NetStatus = NetStatus.kSending;
        (DelayTime, HeartTime) = (m_DelayTime, m_HeartTime);
    }

    /// <summary>The running fight stands still, since nothing comes: the player sees why, also when he has asked for nothing.</summary>
    public void Silence()
    {
        if (IsSilent) return;
        (IsSilent, m_NetStatus) = (true, NetStatus.kBusy);
        SocketEventHandler?.Invoke(NetWorkActionType.kShowNetWorkBusy);
    }

    /// <summary>Any message shows that the line stands.</summary>
    public void Receive()
    {
        if (m_NetStatus == NetStatus.kBusy) SocketEventHandler?.Invoke(NetWorkActionType.kHideNetWorkBusy);
        (IsSilent, m_NetStatus) = (false, NetStatus.kIdle);
    }

    /// <returns>What the request that was answered last is about; null if it isn't open any more.</returns>
    public RequestType? RemoveMesage()
    {
        m_MessageDicts.Remove(ReRecord);
        if (!m_TypeDicts.Remove(ReRecord, out var info)) return null;
        long delay = Now - info.sendTime;
        LogUtil.Instance?.Log("delayTime=", delay);
        if (delay < 0) LogUtil.Error("get socket delay time error:", delay);
        // The first one waits for the login.
        if (ReRecord != 1) App.EventManager.Fire("GE:NetTime", delay);
        return info.type;
    }

    /// <summary>Whether one is open without which the other player waits for ever. The server takes these twice, too.</summary>
    public bool HadMessage() => m_TypeDicts.Values.Any(IsNeeded);

    static bool IsNeeded(NetTypeInfo info) => info.type is RequestType.kPlayReady or RequestType.kFightEnd;

    /// <summary>Those again, since they may have been lost with the line before. False when this line takes none, either.</summary>
    public bool ReSend(GameSocketManager socket) => m_TypeDicts.Values.Where(IsNeeded).All(info => ReSend(info.record, socket));

    public bool ReSend(int record, GameSocketManager socket)
    {
        if (m_TypeDicts.TryGetValue(record, out var info)) return socket.Send(record, info.type, m_MessageDicts[record]) >= 0;
        LogUtil.Error("resend socket message error! SeRecord:", record);
        return false;
    }

    /// <summary>The server couldn't read something: tells the log what was on its way, and starts counting anew.</summary>
    public void SendUnReceiveMessageToLogcenter(GameSocketManager socket, DecodeFaildPush message)
    {
        if (m_TypeDicts.Count == 0) return;
        var open = m_TypeDicts.Values.Select(info =>
            $"record:{info.record}, message:{GameSocketManager.Describe(socket.GetSocketReqMessage(SeRecord, info.type, m_MessageDicts[info.record]))}\n");
        LogUtil.Error($"message.DecodeFaildPush.Type:{message.Type}\n{string.Concat(open)}");
        Forget();
    }

    /// <summary>The link has ended and isn't opened again.</summary>
    public void Clear()
    {
        NeedNet = false;
        if (m_NetStatus == NetStatus.kBusy) SocketEventHandler?.Invoke(NetWorkActionType.kHideNetWorkBusy);
        SocketEventHandler = null;
        (IsSilent, m_NetStatus) = (false, NetStatus.kNone);
        Forget();
    }

    void Forget()
    {
        m_TypeDicts.Clear();
        m_MessageDicts.Clear();
        SeRecord = ReRecord = 0;
    }
}

/// <summary>How long the fight server's answers take. Very long ones count as none in the average: they are cuts, not delays.</summary>
public sealed class NetDelayManage
{
    const int avgCritical = 3000;

    readonly Hearing m_Hearing = new();
    int delayTotal, requestCount;

    public int maxDelay { get; private set; }

    public int minDelay { get; private set; } = int.MaxValue;

    public int avgDelay => requestCount == 0 ? 0 : delayTotal / requestCount;

    public void Register() => m_Hearing.Hear("GE:NetTime", RequestResp);

    public void Unregister() => m_Hearing.End();

    public void RequestResp(object?[] args)
    {
        int delay = (int)(long)args[0]!;
        requestCount++;
        if (delay < avgCritical) delayTotal += delay;
        maxDelay = Math.Max(maxDelay, delay);
        minDelay = Math.Min(minDelay, delay);
    }
}
