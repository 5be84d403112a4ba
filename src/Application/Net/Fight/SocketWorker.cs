namespace QoCore;

/// <summary>
/// One background thread of a socket. What it reports passes through the owner's lock, so that a stopped worker is never heard again,
/// however far it had come. A read that blocks ends when the owner closes the socket.
/// </summary>
public sealed class SocketWorker(Lock gate, Action<string, object> report)
{
    bool m_Stopped;

    public void Start(string name, Action<SocketWorker> work) => new Thread(() => work(this)) { IsBackground = true, Name = name }.Start();

    public void Stop()
    {
        lock (gate) m_Stopped = true;
    }

    /// <summary>False when the worker had been stopped: nobody took the message.</summary>
    public bool Raise(string code, object argument)
    {
        lock (gate)
        {
            if (m_Stopped) return false;
            report(code, argument);
            return true;
        }
    }
}
