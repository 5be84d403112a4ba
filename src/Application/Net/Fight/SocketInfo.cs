namespace QoCore;

/// <summary>Where a framed connection goes and who hears of it. The callbacks run on the main thread, inside the pump.</summary>
public sealed class SocketInfo
{
    public string url = "";
    public int port;
    public Action<string>? onOpen;
    public Action<byte[]>? onMessage;
    public Action<string>? onError;
    public Action<string>? onClose;
}

/// <summary>What the open, error and close callbacks are told.</summary>
public static class SocketConst
{
    public const string kSocketConnect = "SOCKET_CONNECT";
    public const string kSocketReConnect = "SOCKET_RECONNECT";
    public const string kSocketStartReConnect = "SOCKET_START_RECONNECT";
    public const string kSocketNoConnect = "SOCKET_NOCONNECT";
    public const string kSocketClose = "SOCKET_CLOSE";
}

/// <summary>What the worker threads of a socket report to their owner.</summary>
public static class ThreadMessageConst
{
    public const string kThreadSocketConnect = "THREAD_SOCKET_CONNECT";
    public const string kThreadSocketError = "THREAD_SOCKET_ERROR";
    public const string kThreadException = "THREAD_EXCEPTION";
    public const string kThreadReceiveMessage = "THREAD_RECEIVE_MESSAGE";
    public const string kThreadSocketClose = "THREAD_SOCKET_CLOSE";
}
