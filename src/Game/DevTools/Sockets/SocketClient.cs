using FightNet;

namespace QoCore;

/// <summary>For the scenes that test sockets: when their client has connected, the game's own fight connection sends a login.</summary>
public sealed class ClientSocketResponseHandler : SocketResponseHandler
{
    public void OnConnectSuccess(string msg)
    {
        Log.Info("客户端连接上服务器"); // "connected to the server"
        var secret = MD5.GetMD5(App.ModelManager.GetModel<PlatUserModel>().SecretKey);
        App.GameSocketManager.Send(1, RequestType.kLogin, new LoginParams { SecretKeyMD5 = secret });
    }

    public void OnReceiveMessage(byte[] bodyData) => Log.Info("客户端收到消息"); // "a message has come"

    public void OnConnectError(string msg)
    {
        Log.Info("客户端发生错误"); // "the client has an error"
        App.GameSocketManager.CloseConncet();
    }

    public void OnConnectClose(string msg)
    {
        Log.Info("客户端连接异常关闭"); // "the client's connection was lost"
        App.GameSocketManager.CloseConncet();
    }
}

/// <summary>The client's buttons in the scene that tests sockets.</summary>
public sealed class SocketClient : Component
{
    public const int Port = 6000;

    public Label? text;

    SocketChannel? m_SocketChannel;

    public void StartClient()
    {
        text.Say("客户端", "Client");
        OnConnectedToServer();
    }

    public void OnConnectedToServer() => m_SocketChannel ??= new SocketChannel("127.0.0.1", Port, new ClientSocketResponseHandler());

    public void SendMsg()
    {
        if (m_SocketChannel is { } channel && !channel.IsConnecting()) Log.Info("还未连接上服务器"); // "not connected to the server yet"
    }

    public void CloseClient()
    {
        m_SocketChannel?.CloseChannel();
        m_SocketChannel = null;
    }

    protected override void Update() => m_SocketChannel?.Update(Time.Delta);
}
