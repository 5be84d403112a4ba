using FightNet;
using Google.Protobuf;

namespace Kx.Battle;

public enum NetWorkActionType { kShowNetWorkBusy = 1, kHideNetWorkBusy = 2, kSendHeartBeat = 3 }

/// <summary>
/// Keeps the requests to the fight server that aren't answered yet. It also says when the player should see that the connection is busy, and when a
/// heartbeat is due, because the fight server thinks that a silent player has left. Both come sooner than the constants say, because each drawn frame
/// counts as 0.05 seconds or more.
/// </summary>
public sealed class NetManage : HashObject
{
    public enum NetStatus { kNone = -1, kBusy = 0, kSending = 1, kIdle = 2 }

    public delegate void SocketEvent(NetWorkActionType type);

    const float m_HeartTime = 8, m_DelayTime = 1;

    sealed record NetTypeInfo(int record, RequestType type, long sendTime);

    // The open requests by their number: here their kind and time, below the messages themselves.
    readonly Dictionary<int, NetTypeInfo> m_TypeDicts = [];
    readonly Dictionary<int, IMessage> m_MessageDicts = [];
    NetStatus m_NetStatus = NetStatus.kNone;
    float HeartTime = m_HeartTime, DelayTime = m_DelayTime;

    /// <summary>Whether the fight still needs the connection. Only then a lost one is opened again.</summary>
    public bool NeedNet { get; private set; } = true;

    public bool IsSilent { get; private set; }

    /// <summary>Whether nothing is being asked, so that the server has nothing to answer.</summary>
    public bool IsIdle => m_NetStatus == NetStatus.kIdle;

    /// <summary>The number of the newest request.</summary>
    public int SeRecord { get; private set; }

    /// <summary>The number of the request that was answered last.</summary>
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

    /// <summary>Called before each request is sent.</summary>
    public void AddMessage(RequestType type, IMessage body)
    {
        SeRecord++;
        m_TypeDicts[SeRecord] = new(SeRecord, type, Now);
        m_MessageDicts[SeRecord] = body;
        if (m_NetStatus != NetStatus.kBusy) m_NetStatus = NetStatus.kSending;
        (DelayTime, HeartTime) = (m_DelayTime, m_HeartTime);
    }

    /// <summary>
    /// Shows the player that the connection is busy, even if no request is open. Called when the running fight stands still because the server is
    /// silent.
    /// </summary>
    public void Silence()
    {
        if (IsSilent) return;
        (IsSilent, m_NetStatus) = (true, NetStatus.kBusy);
        SocketEventHandler?.Invoke(NetWorkActionType.kShowNetWorkBusy);
    }

    /// <summary>Called for every message from the server, because each one shows that the connection works.</summary>
    public void Receive()
    {
        if (m_NetStatus == NetStatus.kBusy) SocketEventHandler?.Invoke(NetWorkActionType.kHideNetWorkBusy);
        (IsSilent, m_NetStatus) = (false, NetStatus.kIdle);
    }

    /// <returns>The kind of the request that was answered last, or null if it wasn't open any more.</returns>
    public RequestType? RemoveMesage()
    {
        m_MessageDicts.Remove(ReRecord);
        if (!m_TypeDicts.Remove(ReRecord, out var info)) return null;
        long delay = Now - info.sendTime;
        LogUtil.Instance?.Log("delayTime=", delay);
        if (delay < 0) LogUtil.Error("get socket delay time error:", delay);
        // The first request is the login. Its time doesn't count.
        if (ReRecord != 1) App.EventManager.Fire("GE:NetTime", delay);
        return info.type;
    }

    /// <summary>Whether "ready" or the fight's result is still unanswered. Both can be sent again, because the server accepts them twice.</summary>
    public bool HadMessage() => m_TypeDicts.Values.Any(IsNeeded);

    static bool IsNeeded(NetTypeInfo info) => info.type is RequestType.kPlayReady or RequestType.kFightEnd;

    /// <summary>
    /// Sends "ready" and the fight's result again if they are still unanswered, because they may have been lost with the last connection. Returns
    /// false if the new connection can't send them, either.
    /// </summary>
    public bool ReSend(GameSocketManager socket) => m_TypeDicts.Values.Where(IsNeeded).All(info => ReSend(info.record, socket));

    public bool ReSend(int record, GameSocketManager socket)
    {
        if (m_TypeDicts.TryGetValue(record, out var info)) return socket.Send(record, info.type, m_MessageDicts[record]) >= 0;
        LogUtil.Error("resend socket message error! SeRecord:", record);
        return false;
    }

    /// <summary>Called when the server couldn't read a message. Logs all open requests, forgets them and numbers the next ones from 1.</summary>
    public void SendUnReceiveMessageToLogcenter(GameSocketManager socket, DecodeFaildPush message)
    {
        if (m_TypeDicts.Count == 0) return;
        var open = m_TypeDicts.Values.Select(info =>
            $"record:{info.record}, message:{GameSocketManager.Describe(socket.GetSocketReqMessage(SeRecord, info.type, m_MessageDicts[info.record]))}\n");
        LogUtil.Error($"message.DecodeFaildPush.Type:{message.Type}\n{string.Concat(open)}");
        Forget();
    }

    /// <summary>Forgets all requests. Called when the connection has ended and won't be opened again.</summary>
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

/// <summary>
/// Measures how long the fight server's answers take. In the average, very long times count as 0, because the connection was cut then. So do
/// negative times, which come when the device's clock is set back.
/// </summary>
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
        if (delay is >= 0 and < avgCritical) delayTotal += delay;
        maxDelay = Math.Max(maxDelay, delay);
        minDelay = Math.Min(minDelay, delay);
    }
}
