using FightNet;
using Google.Protobuf;

/// <summary>
/// The game's connection to the fight server. Set the address, call <see cref="StartConnect"/>, and then <see cref="Update"/> once a frame.
/// Everything that happens on the connection is told to the handler during <see cref="Update"/>.
/// </summary>
public sealed class GameSocketManager : HashObject
{
    const int m_St = 0;

    SocketChannel? m_SocketChannel;
    string? m_SocketUrl;
    int m_Port = -1;
    SocketHeader m_SocketHeader = null!;
    ReqHeaderMessage m_HeaderMessage = null!;

    public string? SocketUrl { set => m_SocketUrl = value; }

    public int Port { set => m_Port = value; }

    public int St() => m_St;

    /// <summary>Does nothing if the address is missing, or if an earlier connection wasn't ended with <see cref="CloseConncet"/>.</summary>
    public void StartConnect(SocketResponseHandler responseHandler)
    {
        LogUtil.Instance?.Log(this, "StartConnect host=", m_SocketUrl, " port=", m_Port);
        if (m_SocketChannel != null || m_SocketUrl == null || m_Port == -1) return;
        m_SocketHeader = new SocketHeader();
        m_HeaderMessage = new ReqHeaderMessage();
        m_SocketChannel = new SocketChannel(m_SocketUrl, m_Port, responseHandler);
    }

    public void Update(float deltaTime) => m_SocketChannel?.Update(deltaTime);

    public bool IsRefused => m_SocketChannel is { IsRefused: true };

    /// <summary>Returns the number of bytes that were sent, or -1 if nothing was sent.</summary>
    public int Send(int record, RequestType type, IMessage? body)
    {
        if (m_SocketChannel == null) return -1;
        var message = GetSocketReqMessage(record, type, body);
        LogUtil.Instance?.Log(this, "socketReqMessage:", Describe(message));
        return m_SocketChannel.SendMessage(message.ToByteArray());
    }

    /// <summary>Text for the log. The login's secret is left out, because anybody who knows it can log in.</summary>
    public static string Describe(SocketReqMessage message)
    {
        if (message.LoginParams == null) return message.ToString();
        var shown = message.Clone();
        shown.LoginParams.SecretKeyMD5 = "***";
        return shown.ToString();
    }

    /// <summary>Puts header and body into one message. A body that doesn't belong to the type is left out.</summary>
    public SocketReqMessage GetSocketReqMessage(int record, RequestType type, IMessage? body)
    {
        SetHeaderMessage();
        m_HeaderMessage.Record = record;
        var message = new SocketReqMessage { Header = m_HeaderMessage };
        switch (type)
        {
            case RequestType.kLogin: message.LoginParams = body as LoginParams; break;
            case RequestType.kPlayReady: message.PlayerReadyParams = body as PlayerReadyParams; break;
            case RequestType.kShoot or RequestType.kRefillBullet or RequestType.kUseProp or RequestType.kSyncFrame:
                message.FightSyncParams = body as FightSyncParams;
                break;
            case RequestType.kFightEnd: message.FightResultParams = body as FightResultParams; break;
            case RequestType.kHeartbeat: message.ClientHeartbeatParams = body as ClientHeartbeatParams; break;
        }
        return message;
    }

    void SetHeaderMessage()
    {
        m_HeaderMessage.ProtocolVersion = m_SocketHeader.ProtocolVersion;
        m_HeaderMessage.ClientVersion = m_SocketHeader.ClientVersion;
        m_HeaderMessage.Pf = m_SocketHeader.PlatformFinder;
        m_HeaderMessage.Lang = m_SocketHeader.Language;
        m_HeaderMessage.Uk = m_SocketHeader.UniqueToken;
        m_HeaderMessage.Maintenance = m_SocketHeader.Maintenance;
        m_HeaderMessage.Uid = m_SocketHeader.Uid;
        m_HeaderMessage.Others.TryAdd("time", "123455");   // a fixed value, not a time; the fight server doesn't read it
    }

    /// <summary>Ends the connection. Before the next one the address must be set again.</summary>
    public void CloseConncet()
    {
        LogUtil.Instance?.Log(this, "CloseConncet");
        Clear();
    }

    public void Clear()
    {
        m_SocketChannel?.CloseChannel();
        m_SocketChannel = null;
        m_SocketUrl = null;
        m_Port = -1;
    }

    public override void Recycle() => Clear();
}
