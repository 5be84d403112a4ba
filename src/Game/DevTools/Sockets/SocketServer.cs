namespace QoCore;

/// <summary>Passes the events of a test server to a handler at once, on the thread on which they happen.</summary>
public sealed class ServerSocketChannel
{
    readonly KXSocketServer m_QoSocket;
    SocketResponseHandler? m_Handler;

    public ServerSocketChannel(string url, int port, SocketResponseHandler handler)
    {
        m_Handler = handler;
        m_QoSocket = new KXSocketServer(new SocketInfo
        {
            url = url,
            port = port,
            onOpen = msg => m_Handler?.OnConnectSuccess(msg),
            onMessage = body => m_Handler?.OnReceiveMessage(body),
            onError = msg => m_Handler?.OnConnectError(msg),
            onClose = msg => m_Handler?.OnConnectClose(msg),
        }) { NeedReconnect = true };
        m_QoSocket.Start();
    }

    public bool IsConnecting() => m_QoSocket.IsConnecting();

    public void SendMessage(byte[] bodyData) => m_QoSocket.Send([.. BitConverter.GetBytes(bodyData.Length), .. bodyData]);

    public void CloseChannel()
    {
        m_Handler = null;
        m_QoSocket.Close();
    }
}

public sealed class ServerSocketResponseHandler : SocketResponseHandler
{
    public Action<byte[]>? messageCallback;

    public void OnConnectSuccess(string msg) => Log.Info("服务器初始化成功"); // "the server listens"
    public void OnReceiveMessage(byte[] bodyData) { }
    public void OnConnectError(string msg) => Log.Info("服务器发生错误"); // "the server has an error"
    public void OnConnectClose(string msg) => Log.Info("服务器连接异常关闭"); // "the server's connection was lost"
}

/// <summary>The server's buttons in the scene that tests sockets.</summary>
public sealed class SocketServer : Component
{
    public Label? text;

    ServerSocketChannel? m_SocketChannel;

    public void StartServer()
    {
        text.Say("服务端", "Server");
        OnConnectedToServer();
    }

    public void OnConnectedToServer() =>
        m_SocketChannel ??= new ServerSocketChannel("127.0.0.1", SocketClient.Port,
            new ServerSocketResponseHandler { messageCallback = sendMessage });

    public void SendMsg()
    {
        if (m_SocketChannel is { } channel && !channel.IsConnecting()) Log.Info("还未连接上客户端"); // "not connected to a client yet"
    }

    public void sendMessage(byte[] bodyData) => m_SocketChannel?.SendMessage(bodyData);

    public void CloseServer()
    {
        m_SocketChannel?.CloseChannel();
        m_SocketChannel = null;
    }

    protected override void OnDestroy() => CloseServer();
}
