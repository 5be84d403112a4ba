namespace QoCore;

/// <summary>One connection to the fight server: whole messages in and out. Connects when it is made, is never opened again once closed.</summary>
public sealed class SocketChannel
{
    SocketResponseHandler? m_Handler;
    KXSocket? m_QoSocket;

    public SocketChannel(string url, int port, SocketResponseHandler? handler)
    {
        m_Handler = handler;
        m_QoSocket = new KXSocket(new SocketInfo
        {
            url = url,
            port = port,
            onOpen = msg => m_Handler?.OnConnectSuccess(msg),
            onMessage = OnReceiveMessage,
            onError = msg => m_Handler?.OnConnectError(msg),
            onClose = msg => m_Handler?.OnConnectClose(msg),
        }).Start();
    }

    public void Update(float deltaTime) => m_QoSocket?.Update(deltaTime);

    public bool IsConnecting() => m_QoSocket?.IsConnecting() ?? false;

    public bool IsRefused => m_QoSocket is { IsRefused: true };

    /// <summary>The number of bytes on the wire, or -1.</summary>
    public int SendMessage(byte[] bodyData) => m_QoSocket?.Send(FightFrame.Pack(bodyData)) ?? -1;

    public void CloseChannel()
    {
        m_Handler = null;
        m_QoSocket?.Close();
        m_QoSocket = null;
    }

    void OnReceiveMessage(byte[] text)
    {
        if (m_Handler == null) return;
        byte[] message;
        try
        {
            message = FightFrame.Unpack(text);
        }
        catch (Exception e) when (e is FormatException or System.Security.Cryptography.CryptographicException)
        {
            LogUtil.Error(this, "a frame of the fight server is unreadable:", e.Message);
            return;
        }
        m_Handler.OnReceiveMessage(message);
    }
}

/// <summary>For code that names a manager of sockets. The game's own one is <see cref="GameSocketManager"/>.</summary>
public sealed class SocketManager : HashObject;
