using System.Net;
using System.Net.Sockets;

namespace QoCore;

/// <summary>
/// A small server for trying <see cref="KXSocket"/> on one machine. A message is sent as its length in four bytes, lowest byte first, followed by the
/// plain body. Callbacks run on worker threads, not on the main thread.
/// </summary>
public sealed class KXSocketServer(SocketInfo info)
{
    const int m_DataLengthByteCount = 4, LongestFrame = 1 << 20, m_MaxReconnectCount = 10;

    readonly Lock m_Gate = new();
    readonly List<SocketWorker> m_Workers = [];
    Socket? m_Listener, m_Socket;
    int m_ReconnectCount;
    bool m_ConnectFlag;

    /// <summary>Whether the server listens again after an error or a lost connection.</summary>
    public bool NeedReconnect { get; set; }

    public void Start() => Run("test listen", DoListen);

    public bool IsConnecting()
    {
        lock (m_Gate) return m_Socket is { Connected: true };
    }

    /// <summary>Sends to the client that connected last.</summary>
    public void Send(byte[] bytes)
    {
        Socket? socket;
        lock (m_Gate) socket = m_Socket;
        socket?.Send(bytes);
    }

    public void Close()
    {
        m_ConnectFlag = false;
        Release();
    }

    void Run(string name, Action<SocketWorker> work)
    {
        var worker = new SocketWorker(m_Gate, (_, _) => { });
        lock (m_Gate) m_Workers.Add(worker);
        worker.Start(name, work);
    }

    void Release()
    {
        lock (m_Gate)
        {
            foreach (var worker in m_Workers) worker.Stop();
            m_Workers.Clear();
            m_Listener?.Dispose();
            m_Socket?.Dispose();
            m_Listener = m_Socket = null;
        }
    }

    void DoListen(SocketWorker worker)
    {
        var listener = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            listener.Bind(new IPEndPoint(IPAddress.Parse(info.url), info.port));
            Engine.Log.Info("连接上了00000");   // "connected"
            listener.Listen(10);
        }
        catch (SocketException e)
        {
            listener.Dispose();
            Engine.Log.Warning("Do connect socket error:" + e.Message);
            info.onError?.Invoke(Again() ? SocketConst.kSocketStartReConnect : SocketConst.kSocketNoConnect);
            return;
        }
        lock (m_Gate) m_Listener = listener;
        m_ReconnectCount = 0;
        info.onOpen?.Invoke(m_ConnectFlag && NeedReconnect ? SocketConst.kSocketReConnect : SocketConst.kSocketConnect);
        m_ConnectFlag = true;
        try
        {
            while (worker.Raise("", ""))
            {
                var client = listener.Accept();
                lock (m_Gate) m_Socket = client;
                Run("test receive", receiver => Recevied(receiver, client));
            }
        }
        catch (SocketException) { } // the listener was closed
        catch (ObjectDisposedException) { }
    }

    void Recevied(SocketWorker worker, Socket client)
    {
        string reason = "the client has closed";
        try
        {
            using var stream = new NetworkStream(client);
            var prefix = new byte[m_DataLengthByteCount];
            while (true)
            {
                stream.ReadExactly(prefix);
                uint length = BitConverter.ToUInt32(prefix);
                if (length > LongestFrame) throw new IOException($"a frame of {length} bytes is too long");
                var body = new byte[length];
                stream.ReadExactly(body);
                info.onMessage?.Invoke(body);
            }
        }
        catch (IOException e)
        {
            reason = e.Message;
        }
        catch (ObjectDisposedException) { }
        if (!worker.Raise("", "")) return; // the server itself has closed the connection
        Engine.Log.Warning("do receive socket close:" + reason);
        Engine.Log.Warning("WebSocket instance closed.");
        info.onClose?.Invoke(Again() ? SocketConst.kSocketStartReConnect : SocketConst.kSocketClose);
    }

    bool Again()
    {
        if (!NeedReconnect) return false;
        Release();
        if (++m_ReconnectCount >= m_MaxReconnectCount)
        {
            m_ReconnectCount = 0;
            return false;
        }
        Start();
        return true;
    }
}
