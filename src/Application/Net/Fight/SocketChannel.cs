namespace QoCore;

/// <summary>
/// One connection to the fight server, for whole messages. It connects when it's made, and can't be opened again after <see cref="CloseChannel"/>.
/// </summary>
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

    /// <summary>Returns the number of bytes that were sent, or -1 if nothing was sent.</summary>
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

/// <summary>Exists only for code that asks for a manager of this name. The game itself uses <see cref="GameSocketManager"/>.</summary>
public sealed class SocketManager : HashObject;
