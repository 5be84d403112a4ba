namespace QoCore;

/// <summary>
/// One background thread of a <see cref="KXSocket"/>. It reports only while it holds the socket's lock, so it reports nothing more once it was
/// stopped. Stopping doesn't end a read that waits for data; closing the socket does.
/// </summary>
public sealed class SocketWorker(Lock gate, Action<string, object> report)
{
    bool m_Stopped;

    public void Start(string name, Action<SocketWorker> work) => new Thread(() => work(this)) { IsBackground = true, Name = name }.Start();

    public void Stop()
    {
        lock (gate) m_Stopped = true;
    }

    /// <summary>Returns false if the thread was stopped before. The message isn't delivered then.</summary>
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
