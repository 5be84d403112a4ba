namespace QoCore;

/// <summary>
/// The address to which a <see cref="KXSocket"/> connects, and its callbacks. These run on the main thread, during <see cref="KXSocket.Update"/>.
/// </summary>
public sealed class SocketInfo
{
    public string url = "";
    public int port;
    public Action<string>? onOpen;
    public Action<byte[]>? onMessage;
    public Action<string>? onError;
    public Action<string>? onClose;
}

/// <summary>The texts that the callbacks for open, error and close get.</summary>
public static class SocketConst
{
    public const string kSocketConnect = "SOCKET_CONNECT";
    public const string kSocketReConnect = "SOCKET_RECONNECT";
    public const string kSocketStartReConnect = "SOCKET_START_RECONNECT";
    public const string kSocketNoConnect = "SOCKET_NOCONNECT";
    public const string kSocketClose = "SOCKET_CLOSE";
}

/// <summary>The kinds of messages with which the background threads of a <see cref="KXSocket"/> report to it.</summary>
public static class ThreadMessageConst
{
    public const string kThreadSocketConnect = "THREAD_SOCKET_CONNECT";
    public const string kThreadSocketError = "THREAD_SOCKET_ERROR";
    public const string kThreadException = "THREAD_EXCEPTION";
    public const string kThreadReceiveMessage = "THREAD_RECEIVE_MESSAGE";
    public const string kThreadSocketClose = "THREAD_SOCKET_CLOSE";
}
