/// <summary>Only logs what happens on a connection to the fight server.</summary>
public sealed class GameSocketResponseHandler : SocketResponseHandler
{
    void Log(params object?[] line) => LogUtil.Instance?.Log([this, .. line]);

    public void OnConnectSuccess(string msg) => Log("客户端连接上服务器", msg); // "connected"

    public void OnConnectError(string msg) => Log("客户端发生错误", msg); // "an error"

    public void OnConnectClose(string msg) => Log("客户端连接异常关闭", msg); // "the connection was closed unexpectedly"

    public void OnReceiveMessage(byte[] bodyData) => Log("客户端收到消息"); // "a message has come"

    public void DealWithHeader() { }
}
