namespace QoCore;

/// <summary>One request at a time: the next leaves when the completion of the one before has run.</summary>
public sealed class HttpQueue(QOHeader header)
{
    readonly Queue<HttpChannel> m_Channels = new();
    HttpChannel? m_InFlight;

    /// <summary>The pages that are covered; others may have come since, and nothing covers those.</summary>
    object? m_Covered;

    public void AddChannel(string url, string method, JsonMap parameters, HttpResponseHandler handler, HttpPriority priority,
        Action<int, object?> callback) =>
        AddHttpChannel(new HttpChannel(url, method, parameters, header, handler, priority, Cover, (channel, code, value) =>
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
        Cover();
    }

    void Execute()
    {
        if (m_InFlight != null || !m_Channels.TryDequeue(out var channel)) return;
        m_InFlight = channel;
        header.St++;
        channel.Send();
    }

    void OnHttpChannelComplete(HttpChannel channel)
    {
        if (m_InFlight != channel) return;
        m_InFlight = null;
        Execute();
        Cover();
    }

    /// <summary>
    /// Who has pressed something waits for the answer, also while others' requests go first: a second press would ask for it twice.
    /// The question whether to go on without the server must lie free, whoever waits behind it.
    /// </summary>
    void Cover()
    {
        var pages = App.GameUIManager;
        bool covers = m_InFlight is { IsAsking: false } && m_Channels.Prepend(m_InFlight).Any(channel => channel.Priority == HttpPriority.High);
        if (covers == (m_Covered == pages.Era)) return;
        m_Covered = covers ? pages.Era : null;
        if (covers) pages.ShowNetWorkMask();
        else pages.HideNetWorkBusy();
    }

    /// <summary>What waits is never sent, and the answer under way reaches nobody.</summary>
    public void Drop()
    {
        m_Channels.Clear();
        m_InFlight?.Drop();
        m_InFlight = null;
    }
}
