using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace QoCore;

/// <summary>
/// A TCP client for messages that begin with their length. One background thread connects, another one reads. What they report is kept until the main
/// thread calls <see cref="Update"/>. A failed attempt to connect is repeated up to ten times, but a connection that has ended isn't opened again.
/// </summary>
public sealed class KXSocket
{
    const int LongestFrame = 1 << 20;
    const int m_MaxReconnectCount = 10;
    const float m_RetryTime = 1;

    readonly SocketInfo m_Info;
    readonly Lock m_Gate = new();
    readonly ConcurrentQueue<byte[]> m_OnMessageQueue = new();

    // Background threads and the main thread change these fields, so m_Gate must be locked for that, except for m_Refused. Never connect, read or
    // write a socket while it's locked.
    SocketWorker? m_ConnectThread, m_ReceiveThread;
    Socket? m_Socket;
    string? m_OnOpenMsg, m_OnErrorMsg, m_OnCloseMsg;
    int m_ReconnectCount;
    float m_RetryTimer = m_RetryTime;
    bool m_NeedReConnect, m_ConnectFlag, m_IsConnecting;
    volatile bool m_Refused;

    public KXSocket(SocketInfo info) => m_Info = info;

    public KXSocket Start()
    {
        Connect();
        return this;
    }

    public bool IsConnecting()
    {
        lock (m_Gate) return m_IsConnecting;
    }

    /// <summary>Whether the server's machine has answered that nothing listens on this port.</summary>
    public bool IsRefused => m_Refused;

    /// <summary>
    /// Calls the callbacks for what has happened since the last call: connected, messages in their order, error, closed. Then repeats a failed
    /// attempt to connect, if that is due.
    /// </summary>
    public void Update(float deltaTime)
    {
        bool ended;
        lock (m_Gate) ended = m_OnCloseMsg != null; // if the connection ends after this line, the next call reports that, after the last messages
        if (Take(ref m_OnOpenMsg) is { } opened) m_Info.onOpen?.Invoke(opened);
        while (m_OnMessageQueue.TryDequeue(out var body)) m_Info.onMessage?.Invoke(body);
        if (Take(ref m_OnErrorMsg) is { } error) m_Info.onError?.Invoke(error);
        if (ended && Take(ref m_OnCloseMsg) is { } closed) m_Info.onClose?.Invoke(closed);

        lock (m_Gate)
        {
            if (!m_NeedReConnect || (m_RetryTimer -= deltaTime) >= 0) return;
            m_NeedReConnect = false;
        }
        ReConnect();
    }

    string? Take(ref string? slot)
    {
        lock (m_Gate)
        {
            var text = slot;
            slot = null;
            return text;
        }
    }

    public void ReConnect()
    {
        CloseCurrentSocket();
        lock (m_Gate) m_ReconnectCount++;
        Connect();
    }

    /// <summary>Sends a whole message. Returns the number of its bytes, or -1 if it couldn't be sent.</summary>
    public int Send(byte[] bytes)
    {
        Socket? socket;
        lock (m_Gate) socket = m_Socket;
        if (socket == null)
        {
            LogUtil.Instance?.Log(this, "socket is null!");
            return -1;
        }
        string reason = "only a part could be written";
        try
        {
            if (socket.Send(bytes) == bytes.Length) return bytes.Length;
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            reason = e.Message;
        }
        // If the server has got only a part of this message, it would misread all later ones. So the connection is closed.
        lock (m_Gate)
        {
            if (m_Socket != socket) return -1;
            m_ReceiveThread?.Stop();
            DealThreadMessage(ThreadMessageConst.kThreadSocketClose, "do send socket close:" + reason);
        }
        CloseCurrentSocket();
        return -1;
    }

    /// <summary>Ends the connection and its threads without calling any callback.</summary>
    public void Close()
    {
        lock (m_Gate)
        {
            m_ConnectFlag = false;
            m_NeedReConnect = false;
            m_ConnectThread?.Stop();
            m_ReceiveThread?.Stop();
            m_ConnectThread = m_ReceiveThread = null;
        }
        CloseCurrentSocket();
    }

    void CloseCurrentSocket()
    {
        Socket? socket;
        lock (m_Gate)
        {
            m_IsConnecting = false;
            socket = m_Socket;
            m_Socket = null;
        }
        socket?.Dispose();
    }

    void Connect()
    {
        lock (m_Gate)
        {
            m_ConnectThread?.Stop();
            m_ConnectThread = new SocketWorker(m_Gate, DealThreadMessage);
            try
            {
                m_ConnectThread.Start("fight connect", DoConnect);
            }
            catch (Exception e)
            {
                DealThreadMessage(ThreadMessageConst.kThreadSocketError, "connect socket error:" + e.Message);
            }
        }
    }

    void DoConnect(SocketWorker worker)
    {
        Socket? socket = null;
        try
        {
            socket = ConnectToAny(IsIP(m_Info.url) ? [IPAddress.Parse(m_Info.url)] : Dns.GetHostAddresses(m_Info.url, AddressFamily.InterNetwork));
            socket.SendTimeout = 1;
            socket.NoDelay = true;
            if (!worker.Raise(ThreadMessageConst.kThreadSocketConnect, socket)) socket.Dispose();
        }
        catch (Exception e)
        {
            socket?.Dispose();
            m_Refused = e is SocketException { SocketErrorCode: SocketError.ConnectionRefused };
            worker.Raise(ThreadMessageConst.kThreadSocketError, "Do connect socket error:" + e.Message);
        }
    }

    Socket ConnectToAny(IPAddress[] addresses)
    {
        Exception failure = new SocketException((int)SocketError.HostNotFound);
        foreach (var address in addresses)
        {
            var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
            try
            {
                socket.Connect(address, m_Info.port);
                return socket;
            }
            catch (Exception e)
            {
                socket.Dispose();
                failure = e;
            }
        }
        throw failure;
    }

    /// <summary>Whether the host consists of numbers from 0 to 255 with points between them. If not, it's a name to look up.</summary>
    public static bool IsIP(string host) => host.Split('.').All(part => int.TryParse(part, out int number) && number is >= 0 and <= 255);

    /// <summary>Runs while m_Gate is locked, on the thread that has something to report.</summary>
    void DealThreadMessage(string code, object argument)
    {
        switch (code)
        {
            case ThreadMessageConst.kThreadSocketConnect:
                OnConnect((Socket)argument);
                return;
            case ThreadMessageConst.kThreadReceiveMessage:
                m_OnMessageQueue.Enqueue((byte[])argument);
                return;
        }
        LogUtil.Instance?.Warn(this, argument);
        if (code == ThreadMessageConst.kThreadSocketClose) OnClose();
        else if (code == ThreadMessageConst.kThreadSocketError) OnError();
    }

    void OnConnect(Socket socket)
    {
        m_ReconnectCount = 0;
        m_Socket = socket;
        (m_IsConnecting, m_Refused) = (true, false);
        m_ReceiveThread?.Stop();
        m_ReceiveThread = new SocketWorker(m_Gate, DealThreadMessage);
        try
        {
            m_ReceiveThread.Start("fight receive", worker => DoReceive(worker, socket));
        }
        catch (Exception e)
        {
            DealThreadMessage(ThreadMessageConst.kThreadException, "receive socket error:" + e.Message);
        }
        m_OnOpenMsg = m_ConnectFlag ? SocketConst.kSocketReConnect : SocketConst.kSocketConnect;
        m_ConnectFlag = true;
    }

    void OnError()
    {
        if (m_ReconnectCount >= m_MaxReconnectCount)
        {
            m_OnErrorMsg = SocketConst.kSocketNoConnect;
            return;
        }
        m_RetryTimer = m_RetryTime;
        m_NeedReConnect = true;
        m_OnErrorMsg = SocketConst.kSocketStartReConnect;
    }

    void OnClose()
    {
        LogUtil.Instance?.Warn(this, "instance closed.");
        m_IsConnecting = false;
        m_OnCloseMsg = SocketConst.kSocketClose;
    }

    static void DoReceive(SocketWorker worker, Socket socket)
    {
        try
        {
            while (ReadFrame(socket) is { } body)
                if (!worker.Raise(ThreadMessageConst.kThreadReceiveMessage, body)) return;
            worker.Raise(ThreadMessageConst.kThreadSocketClose, "server close socket");
        }
        catch (Exception e)
        {
            worker.Raise(ThreadMessageConst.kThreadSocketClose, "do receive socket close:" + e.Message);
        }
    }

    /// <summary>Reads one message. Returns null if the server has ended the connection, either by a message of length 0 or by closing it.</summary>
    static byte[]? ReadFrame(Socket socket)
    {
        var prefix = new byte[5];
        int count = 0;
        do
        {
            if (count == prefix.Length) throw new InvalidDataException("the frame's length has no end");
            if (socket.Receive(prefix, count, 1, SocketFlags.None) == 0) return null;
        }
        while (!VarintUtil.IsVarintEnd(prefix[count++]));

        long length = VarintUtil.GetVarintValue(prefix);
        if (length == 0) return null;
        if (length > LongestFrame) throw new InvalidDataException($"a frame of {length} bytes is too long");

        var body = new byte[length];
        for (int have = 0; have < body.Length;)
        {
            int got = socket.Receive(body, have, body.Length - have, SocketFlags.None);
            if (got == 0) return null;
            have += got;
        }
        return body;
    }
}
