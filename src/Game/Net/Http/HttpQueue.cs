namespace QoCore;

/// <summary>One request at a time: the next leaves when the completion of the one before has run.</summary>
public sealed class HttpQueue(QOHeader header)
{
    readonly Queue<HttpChannel> m_Channels = new();
    HttpChannel? m_InFlight;

    public void AddChannel(string url, string method, JsonMap parameters, HttpResponseHandler handler, HttpPriority priority,
        Action<int, object?> callback) =>
        AddHttpChannel(new HttpChannel(url, method, parameters, header, handler, priority, (channel, code, value) =>
        {
            try
            {
                callback(code, value);
            }
            finally
            {
                OnHttpChannelComplete(channel);
            }
        }));

    void AddHttpChannel(HttpChannel channel)
    {
        m_Channels.Enqueue(channel);
        Execute();
    }

    void Execute()
    {
        if (m_InFlight != null || !m_Channels.TryDequeue(out var channel)) return;
        m_InFlight = channel;
        header.St++;
        channel.Send(showNetWorkMask: true);
    }

    void OnHttpChannelComplete(HttpChannel channel)
    {
        if (m_InFlight != channel) return;
        m_InFlight = null;
        Execute();
    }

    /// <summary>What waits is never sent, and the answer under way reaches nobody.</summary>
    public void Drop()
    {
        m_Channels.Clear();
        m_InFlight?.Drop();
        m_InFlight = null;
    }
}
